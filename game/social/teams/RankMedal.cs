namespace Talmoria;

/// <summary>The place in a ranking: the first three have medals of their own.</summary>
internal sealed class RankMedal(GameObject parent, float x, float size)
{
    private const int Medals = 3;

    private static readonly Color[] MedalColors = [UIUtils.HexToColor("F84300"), UIUtils.HexToColor("1C314E"), UIUtils.HexToColor("AA3B17")];

    private readonly Image medal = parent.Icon("feature/tournament/rank_4", x, 0, size, size);
    private readonly Label number = parent.Text("", x, size * 0.13f, size * 0.66f, size * 0.56f, size * 0.4f, "Ink");

    /// <summary>Shows a place from 1 on; 0 shows none.</summary>
    public void Show(int rank)
    {
        medal.GameObject.SetActive(rank > 0);
        number.GameObject.SetActive(rank > 0);
        if (rank <= 0) return;
        medal.PictureName = $"feature/tournament/rank_{Math.Min(rank, Medals + 1)}";
        number.Text = $"{rank}";
        (number.Style, number.Color) = rank <= Medals ? ("Plain", MedalColors[rank - 1]) : ("Ink", Color.White);
    }
}
