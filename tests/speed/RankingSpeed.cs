using Talmoria.Engine;

namespace Talmoria.Speed;

/// <summary>The ranking of a tournament with thirty rivals, their faces and frames.</summary>
internal sealed class RankingSpeed() : ListSpeed("ranking")
{
    private const int Cooks = 31;

    protected override ScrollView OpenList()
    {
        GameSetting.EventInfo = new EventTournamentInfo { id = 1, status = 1, max_user = Cooks, time_to = GameSetting.ConvertTimeToString(TimeUtils.GetStableServerTime().AddDays(2)) };
        GameSetting.ItemsLeaderB = [.. Enumerable.Range(1, Cooks).Select(static place => new DataItemLeaderBoard { user_id = place, score = 1320 - place * 41 })];
        UIController.Instance!.InitPopupLeaderBroad();
        var ranking = EventLeaderboard.Instance!;
        ranking.Show(GameSetting.ItemsLeaderB.ToDictionary(static row => row.user_id, static row => new CookProfile { name = $"Cook {row.user_id}", avatar_id = 1 + row.user_id % 30, avatar_frame = 1 + row.user_id % 16 }));
        return ranking.GameObject.GetInChildren<ScrollView>()!;
    }
}
