namespace Backend;

public sealed partial class EmbeddedBackend
{
    internal const string LastTime = "last_time";
    private const string TimeOffset = "time_offset";
    private const string Boot = "boot";
    private const string LastUptime = "last_uptime";

    private static readonly TimeSpan s_longestWrongRun = TimeSpan.FromDays(365);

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
        long now = _settings.UtcNow().Ticks;
        long offset = (TimeByUptime(store) - now) ?? OffsetByWallClock(store, now);
        store.WriteMeta(TimeOffset, offset);
        store.WriteMeta(LastTime, now + offset);
        return new DateTime(now + offset, DateTimeKind.Utc);
    }

    /// <returns>Null if the machine was started anew since the last answer.</returns>
    private long? TimeByUptime(PlayerStore store)
    {
        Uptime uptime = _settings.Uptime();
        long passed = uptime.Elapsed.Ticks - store.ReadMeta(LastUptime);
        bool isSameBoot = uptime.Boot != 0 && uptime.Boot == store.ReadMeta(Boot) && passed >= 0;
        store.WriteMeta(Boot, uptime.Boot);
        store.WriteMeta(LastUptime, uptime.Elapsed.Ticks);
        return isSameBoot ? store.ReadMeta(LastTime) + passed : null;
    }

    /// <summary>If the wall clock was set back, time continues from the last value until the wall clock has caught up.</summary>
    private static long OffsetByWallClock(PlayerStore store, long now)
    {
        long behind = Math.Max(store.ReadMeta(LastTime) - now, 0);
        long elapsed = store.ReadMeta(TimeOffset) - behind;

        // A clock that has made up most of its lag, or years of it, was corrected: that is no time that passed.
        bool hasRun = elapsed > 0 && elapsed <= Math.Min(behind, s_longestWrongRun.Ticks);
        return hasRun ? behind + elapsed : behind;
    }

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
