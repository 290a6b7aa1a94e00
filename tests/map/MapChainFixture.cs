using System.Numerics;
using Talmoria.Engine;

namespace Talmoria.Tests;

/// <summary>A player who comes to the map, or back from rounds, while something is due.</summary>
public abstract class MapChainFixture : MapViewFixture
{
    protected static DataManager Data => DataManager.GetInstance();

    protected static void Order(int restaurant, int item) => Deliveries.Order(restaurant, item, new ItemUpgrade());

    // Comes back from the third won round in a row after which nothing has opened.
    protected void Visit(int level, int gate, Action makeDue) => ComeFromRounds(3, level, gate, makeDue);

    protected void ComeFromRounds(int wins, int level, int gate, Action makeDue) => Open(level: level, gate: gate, change: () =>
    {
        LessonPlayer.KnowAll();
        Data.SetTutorial("Tutorial11", 1);
        Data.GetDataRes(2).UnlockRes = "ok";
        // No offer is due; of the day's both packs were taken.
        StoredSettings.SetText("BuyPackUpgrade", "[1,2]");
        PiggyBankManage.CheckPiggyData();
        (Data.m_DataCurrency.BUY_STARERPACK, Data.m_DataCurrency.BUY_WELCOMEPACK, PiggyBankManage.PIGGY_SHOW) = (1, 1, 3);
        WinRounds(wins);
        makeDue();
    });

    protected static void WinRounds(int wins)
    {
        UIMapHandle.isPlayGame = wins > 0;
        for (var i = 0; i < wins; i++) UIMapHandle.CountWin();
    }

    // Closes what opens until the next level is there, and tells what it was.
    protected List<string> CloseAll()
    {
        const double TimeToSee = 0.4;
        var (closed, nextTap) = (new List<string>(), 0.0);
        GameObject? seen = null;
        Assert.True(Game.RunUntil(() =>
        {
            if (IsLevelScreenOpen) return true;
            if (Clock.UnscaledTime < nextTap) return false;
            if (PopupHands.FindWayOut() is not { } close) return false;
            var popup = close.GameObject;
            while (popup.Parent != UIController.Instance!._parent) popup = popup.Parent!;
            if (popup != seen)
            {
                (seen, nextTap) = (popup, Clock.UnscaledTime + TimeToSee);
                return false;
            }
            var name = popup.Name.Replace("(Clone)", "", StringComparison.Ordinal);
            // A button that still grows gets away from under the finger.
            if (closed.LastOrDefault() != name) closed.Add(name);
            Taps.Press(close);
            nextTap = Clock.UnscaledTime + 0.5;
            return false;
        }, 30), $"the map stands still after {string.Join(", ", closed)}");
        return closed;
    }
}
