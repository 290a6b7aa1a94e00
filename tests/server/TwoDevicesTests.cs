using Talmoria.Engine;

namespace Talmoria.Tests;

/// <summary>Weeks of a player who takes now this device and now that one, and plays by taps.</summary>
public sealed class TwoDevicesTests : VisitsFixture
{
    private static readonly string[] Devices = ["cook", "tablet"];

    private int stars;

    protected override string Summary => $"{Stars} stars, {Wallet.Gems} gems, {GameConstan.GetCoin()} coins";

    private static int Stars => Enumerable.Range(1, 60).Sum(static level => DataManager.GetInstance().GetLevelStage(1, level));

    [Fact]
    public void Each_visit_goes_on_where_the_last_one_ended()
    {
        Visit("cook", 1);
        SignIn();
        House.Push();
        House.CopyAccount("cook", "tablet");
        House.Play("tablet");
        House.LogIn();
        SignIn();
        Assert.True(House.Game.RunUntil(() => Stars == stars, 30));
        for (var visit = 0; visit < (LongRun.IsOn ? 60 : 6); visit++)
        {
            House.Time.Move(TimeSpan.FromHours(Chance.Next(1, 60)));
            Visit(Devices[Chance.Next(2)], Chance.Next(3));
            Expect(stars, Stars, "stars");
            if (House.Game.RunUntil(static () => !DataSyncUtils.IsNeedSync() && DataLoginUtils.SyncAllDatas == 0, 60)) continue;
            Assert.Fail(Tell("the save doesn't reach the server"));
        }
    }

    protected override void CountWin()
    {
        if (stars > 0) Expect(stars + 1, Stars, "stars after a win");
        stars = Stars;
    }

    protected override bool Collect(ButtonMap map) => false;

    private void SignIn()
    {
        var isDone = false;
        APIServerManager.Instance!.LoginByFacebook(result => isDone = result == SignInResult.Done);
        Assert.True(House.Game.RunUntil(() => isDone && DataLoginUtils.SyncLoginType == 1, 10));
    }
}
