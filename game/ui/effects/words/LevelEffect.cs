namespace Talmoria;

/// <summary>The number of a level that has just opened.</summary>
public sealed class LevelEffect : Component
{
    public Label txtLevel = null!;

    public void SetText(string str) => txtLevel.Text = str;
}
