using System.Numerics;
using Talmoria.Engine;

namespace Talmoria.Tests;

/// <summary>A decoration area and a player who works on it by real taps.</summary>
public abstract class DecorationFixture : IDisposable
{
    private const double LongestWait = 10;

    protected HeadlessGame Game { get; } = new();

    protected static DecorateController Area => DecorateController.Instance!;

    protected static DataCurrency Wallet => DataManager.GetInstance().m_DataCurrency;

    protected static DataDecorateSync Saved => DataManager.GetInstance().m_DataDecorate;

    protected static int Built => MissionController.processMissions.Count(static mission => mission.Builted);

    public void Dispose()
    {
        Game.Dispose();
        GC.SuppressFinalize(this);
    }

    /// <summary>Opens an area for a player who has come far enough; the list of missions doesn't open by itself.</summary>
    protected void Open(int area = 1, int cards = 100, int gems = 100, bool opensList = false)
    {
        ConnectDB.LoadDataGame();
        GameData.OnSetLevelUnlock(1, 40);
        GameSetting.SetTutorial(PlayerPrefKey.TUTORIAL_DECORATE, 1);
        GameSetting.GoTo(1);
        (Wallet.TotalCard, Wallet.Gems) = (cards, gems);
        Enter(area, opensList);
    }

    protected void Enter(int area, bool opensList = false)
    {
        Game.Load(DecorateScene.Of(area));
        UIMapHandle.Instance!.CheckFirstShowMission = opensList;
        Game.Run(2.5);
    }

    protected void Tap(GameObject target)
    {
        Assert.True(Game.RunUntil(() => Taps.CanPress(target), LongestWait), $"{target.Name} can't be tapped");
        Taps.Press(target);
        Game.Step(3);
    }

    /// <summary>Taps a place of an object where it shows something.</summary>
    protected void TapObject(int mission, int frames = 1)
    {
        var point = PointOf(Area.ObjectOf(mission));
        Pointer.Press(point);
        Game.Step(frames);
        Pointer.Release(point);
        Game.Step(3);
    }

    /// <summary>Begins a mission of the list; the choice of looks is open then.</summary>
    protected void Begin(int row = 0)
    {
        UIController.Instance!.InitMissionNew();
        Game.Run(0.5);
        Tap(MissionController.Instance!.lstItemmissionClone[row].btnDoit.GameObject);
        Assert.True(Game.RunUntil(static () => SelectOptionController.Instance != null, LongestWait));
        Game.Run(1);
    }

    protected void TryLook(int look) => Tap(Looks.GetAll<Button>().ElementAt(look - 1).GameObject);

    protected void Decide()
    {
        Tap(Looks.GetAll<Button>().First(static button => button.Name == "round_green").GameObject);
        Game.Run(1.5);
    }

    private static GameObject Looks => SelectOptionController.Instance!.GameObject;

    private static Vector2 PointOf(itemDecorate item)
    {
        var picture = item.GameObject.GetAll<Image>().First(static image => image.TapsPictureOnly);
        var rect = picture.GameObject.Rect;
        var places = from y in Enumerable.Range(1, 19) from x in Enumerable.Range(1, 19) select picture.GameObject.ToCanvas(rect.At(new Vector2(x, y) / 20));
        return places.First(place => HitTest.At(place) == picture);
    }
}
