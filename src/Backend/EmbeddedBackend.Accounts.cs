namespace Backend;

public sealed partial class EmbeddedBackend
{
    internal const string LastTime = "last_time";
    internal const string TimeOffset = "time_offset";
    private const string Boot = "boot";
    private const string LastUptime = "last_uptime";
    private const string NextFreeze = "next_freeze";

    private static readonly TimeSpan s_longestWrongRun = TimeSpan.FromDays(365);

    /// <summary>How long a machine must have run since it was frozen for days, before it is believed to have been so again.</summary>
    private static readonly TimeSpan s_shortestRun = TimeSpan.FromHours(6);

    /// <summary>An absence of a day brings the household many years, a shorter one only a few.</summary>
    private static readonly TimeSpan s_longestNight = TimeSpan.FromHours(23.5);

    public void LoginDevice(string deviceId, string os, string model, bool create, Action<LoginResult> ok, Action<BackendError> fail) =>
        Send(RequestKind.LoginDevice, fail, () => LogIn(ok, store =>
        {
            if ((store.PlayerOfDevice(deviceId) ?? store.MoveToDevice(deviceId)) is { } known)
                return new LoginResult(known, NewlyCreated: false);

            return create ? new LoginResult(store.CreatePlayer(deviceId), NewlyCreated: true) : throw AccountNotFound();
        }));

    public void LoginSocial(string token, bool create, Action<LoginResult> ok, Action<BackendError> fail) =>
        Send(RequestKind.LoginSocial, fail, () => LogIn(ok, store =>
            new LoginResult(store.PlayerOfSocial(SocialId(token)) ?? throw AccountNotFound(), NewlyCreated: false)));

    public void LinkSocial(string token, bool force, Action ok, Action<BackendError> fail) =>
        Send(RequestKind.LinkSocial, fail, () => InTransaction((store, player) =>
        {
            string socialId = SocialId(token);
            if (!force && store.SocialOf(player) is not null)
                throw new BackendException(BackendErrorCode.AccountAlreadyLinked, "This account is linked already");
            if (!force && store.PlayerOfSocial(socialId) is not null)
                throw new BackendException(BackendErrorCode.SocialAccountLinkedElsewhere, "The social account belongs to another account");

            store.SetSocial(player, socialId);
            return ok;
        }));

    public void UnlinkSocial(Action ok, Action<BackendError> fail) =>
        Send(RequestKind.UnlinkSocial, fail, () => InTransaction((store, player) =>
        {
            store.SetSocial(player, null);
            return ok;
        }));

    public void UnlinkDevice(Action ok, Action<BackendError> fail) =>
        Send(RequestKind.UnlinkDevice, fail, () => InTransaction((store, player) =>
        {
            store.ForgetDevice(player);
            return ok;
        }));

    public void GetTime(Action<DateTime> ok, Action<BackendError> fail) =>
        Send(RequestKind.Time, fail, () =>
        {
            DateTime time = InTransaction(GetServerTime);
            return () => ok(time);
        });

    /// <summary>
    /// The server time, which never goes backwards. As long as the machine runs or sleeps, its uptime tells what has passed since the last
    /// answer; only after another boot the wall clock has to.
    /// </summary>
    private DateTime GetServerTime(PlayerStore store)
    {
        long now = _settings.UtcNow().Ticks, last = store.ReadMeta(LastTime), offset = store.ReadMeta(TimeOffset);
        long byClock = now - (last - offset);
        long time = last + (PassedByUptime(store, now - last, byClock) ?? PassedByClock(now - last, offset, byClock));
        store.WriteMeta(TimeOffset, time - now);
        store.WriteMeta(LastTime, time);
        return new DateTime(time, DateTimeKind.Utc);
    }

    /// <param name="ahead">By how much the wall clock is ahead of the last answer.</param>
    /// <param name="byClock">What has passed by the wall clock.</param>
    /// <returns>Null if the machine was started anew since the last answer.</returns>
    private long? PassedByUptime(PlayerStore store, long ahead, long byClock)
    {
        Uptime uptime = _settings.Uptime();
        long up = uptime.Elapsed.Ticks, passed = up - store.ReadMeta(LastUptime);
        bool isSameBoot = uptime.Boot != 0 && uptime.Boot == store.ReadMeta(Boot) && passed >= 0;
        store.WriteMeta(Boot, uptime.Boot);
        store.WriteMeta(LastUptime, up);
        if (!isSameBoot)
        {
            store.WriteMeta(NextFreeze, 0);
            return null;
        }

        // The clock was days behind when the machine started, or this is a virtual machine that doesn't say so and was put away. Years are
        // a clock that was corrected, and days again and again one that is set ahead for what absences bring.
        bool wasFrozen = byClock - passed >= TimeLeaps.Shortest.Ticks && byClock <= s_longestWrongRun.Ticks;
        if (!wasFrozen || up < store.ReadMeta(NextFreeze))
            return passed;
        store.WriteMeta(NextFreeze, up + s_shortestRun.Ticks);
        // With what wasn't believed before, so that the calendar is right again.
        return ahead > 0 ? ahead : byClock;
    }

    /// <summary>If the wall clock was set back, time continues from the last value until the wall clock has caught up.</summary>
    /// <param name="ahead">By how much the wall clock is ahead of the last answer.</param>
    /// <param name="offset">By how much the last answer was ahead of the wall clock.</param>
    private static long PassedByClock(long ahead, long offset, long byClock)
    {
        if (offset < 0)
            return Math.Max(byClock, 0) + CaughtUp(-offset, byClock);

        // A clock that has made up most of its lag, or years of it, was corrected: that is no time that passed.
        bool hasRun = byClock > 0 && byClock <= Math.Min(-ahead, s_longestWrongRun.Ticks);
        return hasRun ? byClock : Math.Max(ahead, 0);
    }

    /// <summary>
    /// A clock that was corrected in play leaves the answers behind it. The next absences make up for that, but a short one counts at most
    /// double, and no night becomes a day.
    /// </summary>
    private static long CaughtUp(long behind, long absence) => absence >= TimeLeaps.Shortest.Ticks
        ? behind
        : Math.Min(behind, Math.Clamp(s_longestNight.Ticks - absence, 0, Math.Max(absence, 0)));

    private Action LogIn(Action<LoginResult> ok, Func<PlayerStore, LoginResult> findAccount)
    {
        LoginResult result = InTransaction(store =>
        {
            store.AddUnsentToBalances();
            return findAccount(store) with { HasLostChanges = _database.HasLostChanges };
        }, commitsNow: true);
        _player = result.PlayerId;
        _database.RememberAccount(exists: true);
        return () =>
        {
            IsLoggedIn = true;
            ok(result);
        };
    }

    private void ForgetAccount()
    {
        _player = null;
        _database.DeleteCopies();
        if (!InTransaction(store => store.AnyPlayer()))
            _database.RememberAccount(exists: false);
    }

    /// <summary>The simulated social network uses the access token as the account name.</summary>
    private static string SocialId(string token) =>
        !string.IsNullOrWhiteSpace(token) && token.All(sign => char.IsAsciiLetterOrDigit(sign) || sign is '-' or '_' or '.')
            ? token
            : throw new BackendException(BackendErrorCode.InvalidSocialToken, "The access token isn't valid");

    private static BackendException AccountNotFound() => new(BackendErrorCode.AccountNotFound, "There is no such account");
}
