namespace Talmoria;

/// <summary>The sixteen people who come to the shops, in a new order every time all of them have been there.</summary>
public static class People
{
    private const float Size = 0.95f;

    /// <summary>How much higher children stand to look over the counter.</summary>
    private const float ChildStep = 35;

    private static readonly string[] Names =
    [
        "student", "photographer", "teacher", "grandma", "grandpa", "girl", "boy", "builder",
        "nurse", "jogger", "banker", "painter", "gardener", "rocker", "captain", "tailor",
    ];

    private static readonly List<string> Waiting = [];

    /// <summary>Makes a guest the next person who isn't there already.</summary>
    public static void Dress(CustomerObject guest)
    {
        if (Waiting.Count < Names.Length / 2)
        {
            var next = Names.Except(Waiting).ToArray();
            Chance.Shuffle(next);
            Waiting.AddRange(next);
        }
        var name = Waiting.Find(static person => !GameSetting.LstCustomerCreate.Exists(present => present.isActive && present.ObjSkeleton.DataName == NameOf(person))) ?? Waiting[0];
        Waiting.Remove(name);
        guest.ObjSkeleton.DataName = NameOf(name);
        guest.ObjSkeleton.GameObject.LocalScale = new Vector2(Size);
        guest.ObjSkeleton.GameObject.LocalPosition = new Vector2(0, name is "girl" or "boy" ? ChildStep : 0);
    }

    private static string NameOf(string person) => "characters/" + person;

    [OnGameStart]
    private static void Reset() => Waiting.Clear();
}
