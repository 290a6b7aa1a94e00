using Talmoria.Engine;

namespace Talmoria.Tests;

/// <summary>A level after something in its kitchen was upgraded.</summary>
public sealed class UpgradeKitchenTests : ResultsFixture
{
    private const int Oven = 2;
    private const int Plates = 9;

    [Fact]
    public void The_kitchen_has_what_was_bought_and_shows_it_off_once()
    {
        var shining = Start(static () =>
        {
            ManageUpgrade.UpgradeRes(Oven, 1);
            ManageUpgrade.UpgradeRes(Plates, 1);
        });
        Assert.Equal((3f, 12f, 2), (Common.TimeCookDonut, Common.TimeBurntDonut, shining));
        Assert.Equal(
            (4, 3),
            (ManageRestarant.Instance!.LstPan1.Count(static oven => oven.ActiveSelf), ManageRestarant.Instance.lstStorage1.Count(static plate => plate.ActiveSelf)));
        shining = Start(static () => ManageUpgrade.UpgradeRes(Oven, 1));
        Assert.Equal((2f, 0, 3), (Common.TimeCookDonut, shining, DataManager.GetInstance().GetEffectUpgradeData(1, Oven)));
    }

    [Fact]
    public void Each_upgrade_has_a_place_that_lights_up_for_it()
    {
        AnyContent.Use();
        ConnectDB.LoadDataGame();
        for (var restaurant = 1; restaurant <= 8; restaurant++)
        {
            var kitchen = KitchenContent.CreateKitchen(restaurant, Scenes.Current.Add("Canvas"))!;
            Assert.Equal(ConnectDB.GetUpgradeRes(restaurant).Count, kitchen.GetAll<EffectUpgrade>().Count());
            kitchen.Destroy();
        }
    }

    [Fact]
    public void After_a_loss_the_kitchen_can_be_upgraded_for_the_next_try()
    {
        Begin(9, static () =>
        {
            foreach (var lesson in (string[])["TUTORIAL_UPGRADE", "TUTORIAL_UPGRADEDONE"]) DataManager.GetInstance().SetTutorial(lesson, 1);
            DataManager.GetInstance().GetDataWorld(1).UnlockState = 9;
        });
        var level = Level;
        Level.TestButton(2);
        Assert.True(Game.RunUntil(static () => GameLoop.Find<LevelFailed>() != null, 20));
        Tap(GameLoop.Find<LevelFailed>()!.btnUpgrade);
        Assert.Equal(Oven, InfoUpgrade.Instance!.IDItem);
        Tap(InfoUpgrade.Instance.btnUpgrade);
        Tap(UpgradeController.Instance!.btnClose);
        Tap(GameLoop.Find<LevelFailed>()!.btnRetry);
        WaitForWayOut(level);
        Assert.True(Game.RunUntil(static () => GameSetting.isStartGame && Level.time > 0, 8));
        Assert.Equal((4, 3f), (ManageRestarant.Instance!.LstPan1.Count(static oven => oven.ActiveSelf), Common.TimeCookDonut));
    }

    [Fact]
    public void A_delivery_for_another_restaurant_changes_that_kitchen()
    {
        ConnectDB.LoadDataGame();
        GameSetting.GoTo(1, 1);
        ManageUpgrade.UpgradeRes(Oven, 3);
        Assert.Equal((3f, 12f, 1), (Common.Res3_TimeCookCrab, Common.Res3_TimeBurntCrab, GameSetting.IDRestaurant));
        Assert.Equal((2, 1), (DataManager.GetInstance().GetItemUpgradeData(3, Oven), DataManager.GetInstance().GetItemUpgradeData(1, Oven)));
    }

    [Fact]
    public void A_kitchen_is_the_same_wherever_the_player_is()
    {
        AnyContent.Use();
        ConnectDB.LoadDataGame();
        for (var restaurant = 2; restaurant <= 8; restaurant++) Assert.Equal(Look(restaurant, restaurant), Look(restaurant, 1));
    }

    private (string, string)[] Look(int restaurant, int place)
    {
        GameSetting.GoTo(1, place);
        var kitchen = KitchenContent.CreateKitchen(restaurant, Scenes.Current.Add("Canvas"))!;
        kitchen.SetActive(true);
        Game.Step(2);
        (string, string)[] look = [
            .. kitchen.GetAll<Rig>().Select(static figure => (figure.DataName, figure.Animation)),
            .. kitchen.GetAll<Image>().Select(static image => (image.PictureName, ""))];
        kitchen.Destroy();
        Game.Step();
        return look;
    }

    // Returns how many things have shone until the first guests may come.
    private int Start(Action upgrade)
    {
        Open(9, upgrade);
        var shining = 0;
        Assert.True(Game.RunUntil(() =>
        {
            shining = Math.Max(shining, GameLoop.All<EffectUpgrade>().Sum(static thing => thing.GameObject.GetAll<Effect>().Count()));
            return Level.time > 0;
        }, 8));
        return shining;
    }
}
