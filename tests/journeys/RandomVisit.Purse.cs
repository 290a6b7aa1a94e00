using Talmoria.Engine;

namespace Talmoria.Tests;

// Whatever happens, gems and coins come and go only as the game notes it.
internal sealed partial class RandomVisit
{
    private (int Player, int Gems, int Coins)? purse;
    private int notesRead;

    private void CheckPurse()
    {
        var notes = ((RecordedAnalytics)Services.Analytics).Events;
        var (gems, coins) = (Noted("GemChange"), Noted("CoinChange"));
        notesRead = notes.Count;
        var now = (Player: DataLoginUtils.SyncUserId, Gems: GameConstan.GetGem(), Coins: MapData.map.Keys.Sum(DataManager.GetInstance().GetWorldmapCoins));
        if (purse is { } before && before.Player == now.Player && (before.Gems + gems, before.Coins + coins) != (now.Gems, now.Coins))
        {
            Assert.Fail($"{before} became {now}, though the game has noted {gems} gems and {coins} coins");
        }
        purse = now;

        int Noted(string change) => notes.Skip(notesRead).Where(note => note.Name == change)
            .Sum(static note => note.Parameters.Where(static part => part.Name == "value_change_new").Sum(static part => (int)part.Value));
    }
}
