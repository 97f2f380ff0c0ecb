namespace Backend.Tests;

public sealed class RequestsTests : BackendTest
{
    [Fact]
    public void Responses_arrive_one_frame_later_and_in_order()
    {
        EmbeddedBackend backend = OpenLoggedIn();
        List<string> heard = [];
        backend.GetTime(_ =>
        {
            heard.Add("time");
            backend.GetTime(_ => heard.Add("asked meanwhile"), Fail);
        }, Fail);
        backend.GetTitleData(_ => heard.Add("title data"), Fail);
        Assert.Empty(heard);

        backend.Pump();
        Assert.Equal(["time", "title data"], heard);
        backend.Pump();
        Assert.Equal(["time", "title data", "asked meanwhile"], heard);
    }

    [Fact]
    public void Acknowledged_writes_survive_a_restart()
    {
        EmbeddedBackend backend = Open();
        LoginResult first = LogIn(backend);
        Write(backend, "money", "{\"interestRate\":0.08}");
        Write(backend, "player", "Ann");
        Ask(backend, (ok, fail) => backend.RemoveUserData(["player", "never there"], ok, fail));
        RunForAnswer(backend, "UpdateUserCurrency", new Dictionary<string, int> { ["CN"] = 25, ["GM"] = -3 });
        backend.Dispose();

        backend = Open();
        Assert.Equal(first with { NewlyCreated = false }, LogIn(backend));
        PlayerData data = Read(backend);
        Assert.Equal(new() { ["money"] = "{\"interestRate\":0.08}" }, data.UserData);
        Assert.Equal(new() { ["CN"] = 25, ["FD"] = 0, ["GM"] = -3, ["LS"] = 0, ["PF"] = 0, ["TF"] = 0, ["TP"] = 0 }, data.Currencies);
    }

    [Fact]
    public void More_than_ten_keys_are_refused_as_a_whole()
    {
        EmbeddedBackend backend = OpenLoggedIn();
        var eleven = Enumerable.Range(0, 11).ToDictionary(key => $"{key}", key => "1");
        Assert.Equal(BackendErrorCode.TooManyKeys, AskForError(backend, fail => backend.WriteUserData(eleven, () => { }, fail)).Code);
        Assert.Empty(Read(backend).UserData);
    }

    [Fact]
    public void Requests_before_login_are_refused()
    {
        EmbeddedBackend backend = Open();
        Assert.Equal(
            BackendErrorCode.NotLoggedIn,
            AskForError(backend, fail => backend.GetPlayerData(PlayerDataParts.UserData, _ => { }, fail)).Code);
        Assert.Equal(BackendErrorCode.AccountNotFound,
            AskForError(backend, fail => backend.LoginDevice(Device, "os", "model", create: false, _ => { }, fail)).Code);
    }

    [Fact]
    public void A_social_account_belongs_to_one_household_until_it_is_moved()
    {
        EmbeddedBackend backend = Open();
        LoginResult other = LogIn(backend, "another computer");
        Ask(backend, (ok, fail) => backend.LinkSocial("ann", force: false, ok, fail));
        Ask(backend, backend.UnlinkDevice);
        LoginResult own = LogIn(backend);
        Assert.NotEqual(other.PlayerId, own.PlayerId);
        Assert.Equal(
            BackendErrorCode.SocialAccountLinkedElsewhere,
            AskForError(backend, fail => backend.LinkSocial("ann", force: false, () => { }, fail)).Code);

        Ask(backend, (ok, fail) => backend.LinkSocial("ann", force: true, ok, fail));
        Assert.Equal(
            BackendErrorCode.AccountAlreadyLinked,
            AskForError(backend, fail => backend.LinkSocial("ann", force: false, () => { }, fail)).Code);
        Assert.Equal(own.PlayerId, Ask<LoginResult>(backend, (ok, fail) => backend.LoginSocial("ann", create: false, ok, fail)).PlayerId);

        Ask(backend, backend.UnlinkSocial);
        Assert.Equal(
            BackendErrorCode.AccountNotFound,
            AskForError(backend, fail => backend.LoginSocial("ann", create: false, _ => { }, fail)).Code);
        Assert.Equal(
            BackendErrorCode.InvalidSocialToken,
            AskForError(backend, fail => backend.LoginSocial("no token!", create: false, _ => { }, fail)).Code);
    }

    [Fact]
    public void Fault_switches_fail_delay_or_drop_the_next_request()
    {
        EmbeddedBackend backend = OpenLoggedIn();
        backend.Faults.FailNext(RequestKind.WriteUserData, BackendErrorCode.ServiceUnavailable);
        Assert.Equal(503, AskForError(backend, fail => backend.WriteUserData(new() { ["a"] = "1" }, () => { }, fail)).HttpCode);

        int answers = 0;
        backend.Faults.DelayNext(RequestKind.WriteUserData, Now.AddSeconds(20));
        backend.WriteUserData(new() { ["b"] = "1" }, () => answers++, Fail);
        backend.Pump();
        Assert.Equal(0, answers);
        Now = Now.AddSeconds(20);
        backend.Pump();
        Assert.Equal(1, answers);

        backend.Faults.LoseNext(RequestKind.WriteUserData);
        backend.WriteUserData(new() { ["c"] = "1" }, () => answers++, Fail);
        backend.Pump();
        Assert.Equal(1, answers);
        Assert.Equal(["b", "c"], Read(backend).UserData.Keys);
    }

    [Fact]
    public void Time_never_goes_back()
    {
        EmbeddedBackend backend = OpenLoggedIn();
        DateTime told = Ask<DateTime>(backend, backend.GetTime);
        Now = Now.AddHours(-5);
        backend.Dispose();

        backend = Open();
        Assert.Equal(told, Ask<DateTime>(backend, backend.GetTime));
        Now = Now.AddMinutes(3);
        Assert.Equal(told.AddMinutes(3), Ask<DateTime>(backend, backend.GetTime));
        Now = told.AddDays(1);
        Assert.Equal(Now, Ask<DateTime>(backend, backend.GetTime));
    }

    [Fact]
    public void A_disk_that_hangs_while_the_game_restarts_does_not_lock_it_out()
    {
        using var answer = new ManualResetEventSlim();
        BackendSettings settings = Settings with { UseWorkerThread = true, LongestFarewell = TimeSpan.Zero };
        EmbeddedBackend hanging = Open(settings with
        {
            UtcNow = () =>
            {
                answer.Wait();
                return Now;
            },
        });
        hanging.LoginDevice(Device, "os", "model", create: true, _ => { }, Fail);
        Assert.True(SpinWait.SpinUntil(() => File.Exists(Path.Combine(DataFolder, "game.lock")), TimeSpan.FromMinutes(1)));
        hanging.Dispose();

        EmbeddedBackend next = Open(settings with { LongestFarewell = TimeSpan.FromMinutes(1) });
        LoginResult? known = null;
        next.LoginDevice(Device, "os", "model", create: false, login => known = login, Fail);
        answer.Set();
        Assert.True(SpinWait.SpinUntil(() =>
        {
            next.Pump();
            return known is not null;
        }, TimeSpan.FromMinutes(1)), next.Problem?.ToString());
    }

    private static void Fail(BackendError error) => Assert.Fail(error.FullText);
}
