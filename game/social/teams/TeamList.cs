namespace Talmoria;

/// <summary>Teams that the server names, on a wooden board. Only the answer to the last question is shown.</summary>
internal sealed class TeamList
{
    private const float Border = 44;

    private readonly GameObject board;
    private readonly RecyclingList rows;
    private readonly GameObject nothing;
    private readonly bool isRanking;
    private List<TeamData> teams = [];
    private int asked;

    public TeamList(GameObject parent, float x, float y, float width, float height, bool isRanking = false)
    {
        this.isRanking = isRanking;
        board = parent.Fill("ui/panel/board", x, y, width, height).GameObject;
        rows = board.List(0, 0, width - 2 * Border + 8, height - 2 * Border + 12, ItemTeamAbout.Height);
        rows.Padding = 4;
        nothing = board.Icon("feature/empty/nothing_found", 0, 0, 250, height - 130).GameObject;
        nothing.SetActive(false);
    }

    public bool IsEmpty => teams.Count == 0;

    /// <summary>Takes all teams away; answers that are still to come count no more.</summary>
    public void Clear()
    {
        asked++;
        Show([]);
    }

    /// <summary>Asks the server for teams; the callback gets their number, or -1 when there was no answer.</summary>
    public void Load(string protocol, IEnumerable<(string, object)> fields, Action<int>? done = null)
    {
        Clear();
        var request = asked;
        var waiting = board.Waiting(0, 0, 5);
        APIServerManager.Instance?.SendPostAPI(protocol, fields, reply => End(reply.IsSucessRequest() ? reply.Read<List<TeamData>>() ?? [] : null), _ => End(null));

        void End(List<TeamData>? found)
        {
            if (Alive(waiting)) waiting.GameObject.Destroy();
            if (request != asked || !Alive(rows)) return;
            if (found != null) Show(found);
            nothing.SetActive(found is []);
            done?.Invoke(found?.Count ?? -1);
        }
    }

    private void Show(List<TeamData> found)
    {
        teams = found;
        nothing.SetActive(false);
        rows.Begin(teams.Count, index =>
        {
            var row = rows.Take(ItemTeamAbout.Path);
            row?.Get<ItemTeamAbout>()!.ShowItemTeam(isRanking ? index + 1 : 0, teams[index]);
            return row;
        });
    }
}
