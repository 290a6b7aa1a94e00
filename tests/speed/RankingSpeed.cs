using System.Numerics;
using Talmoria.Engine;

namespace Talmoria.Speed;

/// <summary>Scrolls through the ranking of a tournament with thirty rivals, their faces and frames.</summary>
internal sealed class RankingSpeed() : ScreenSpeed("ranking")
{
    private const int Cooks = 31;

    private ScrollView? list;

    protected override void Open()
    {
        GameSetting.EventInfo = new EventTournamentInfo { id = 1, status = 1, max_user = Cooks, time_to = GameSetting.ConvertTimeToString(TimeUtils.GetStableServerTime().AddDays(2)) };
        GameSetting.ItemsLeaderB = [.. Enumerable.Range(1, Cooks).Select(static place => new DataItemLeaderBoard { user_id = place, score = 1320 - place * 41 })];
        Scenes.Load("SceneMap1");
    }

    protected override void MoveTo(float part)
    {
        if (list == null)
        {
            UIController.Instance!.InitPopupLeaderBroad();
            var ranking = EventLeaderboard.Instance!;
            ranking.Show(GameSetting.ItemsLeaderB.ToDictionary(static row => row.user_id, static row => new CookProfile { name = $"Cook {row.user_id}", avatar_id = 1 + row.user_id % 30, avatar_frame = 1 + row.user_id % 16 }));
            list = ranking.GameObject.GetInChildren<ScrollView>()!;
        }
        list.JumpTo(new Vector2(0, list.Range.Y * part));
    }
}
