namespace Talmoria;

/// <summary>The sixteen people who come to the shops or pass them, in a new order every time.</summary>
public static class People
{
    private static readonly string[] Names =
    [
        "student", "photographer", "teacher", "grandma", "grandpa", "girl", "boy", "builder",
        "nurse", "jogger", "banker", "gardener", "painter", "rocker", "captain", "tailor",
    ];

    /// <summary>Who comes next; filled up early, so that nobody is back soon.</summary>
    private static readonly List<string> Waiting = [];

    private static readonly List<Rig> Figures = [];

    /// <summary>Children stand on something to look over the counter.</summary>
    public static bool IsChild(Rig figure) => figure.DataName is "characters/girl" or "characters/boy";

    /// <summary>Makes a figure the next person who isn't to be seen already.</summary>
    public static void Dress(Rig figure)
    {
        Figures.RemoveAll(other => other == figure || !Alive(other) || !other.GameObject.ActiveInHierarchy);
        if (Waiting.Count < Names.Length / 2)
        {
            var next = Names.Except(Waiting).ToArray();
            Chance.Shuffle(next);
            Waiting.AddRange(next);
        }
        var name = Waiting.Find(IsAway) ?? Names.First(IsAway);
        Waiting.Remove(name);
        figure.DataName = DataOf(name);
        Figures.Add(figure);
    }

    /// <summary>Reads all figures in the background; until then each is read when it first comes.</summary>
    public static void Prepare() => Rigs.Prepare(Names.Select(DataOf));

    /// <summary>The same person for the same number.</summary>
    public static string Regular(int number) => DataOf(Names[number % Names.Length]);

    /// <summary>All of them, from the one of that number on.</summary>
    public static IEnumerable<string> Regulars(int first) => Names.Select((_, place) => Regular(first + place));

    private static bool IsAway(string name) => !Figures.Exists(figure => figure.DataName == DataOf(name));

    private static string DataOf(string name) => "characters/" + name;

    [OnGameStart]
    private static void Reset()
    {
        Waiting.Clear();
        Figures.Clear();
    }
}
