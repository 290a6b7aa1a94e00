namespace Talmoria;

/// <summary>What belongs to no single object of a decoration area: the ground, which recovers with every object that is built, and what each complete phase takes away and brings.</summary>
public sealed class DecorateScenery : Component
{
    private const float GroundTime = 1;
    private const float Stagger = 0.08f;
    private const float PopTime = 0.4f;

    private readonly List<Image> grounds = [];
    private readonly List<Phase> phases = [];

    private sealed record Phase(int[] Missions, GameObject[] Leaves, GameObject[] Comes)
    {
        public bool IsComplete { get; set; }
    }

    /// <summary>Lays the ground below everything else.</summary>
    public void AddGround(GameObject area, DecorateGround ground)
    {
        var place = new GameObject("Ground", area) { LocalPosition = new Vector2(ground.x, ground.y), LocalScale = new Vector2(ground.s) };
        Lay(place);
        // Mirrored, it goes on below the edge, for objects that stand there while the player chooses their look.
        var beyond = place.Area("Beyond", 0, -place.Children[0].Size.Y, 0, 0);
        beyond.LocalScale = new Vector2(1, -1);
        Lay(beyond);

        void Lay(GameObject at)
        {
            at.Picture(MapThing.NameOf(ground.old), 0, 0);
            grounds.Add(at.Picture(MapThing.NameOf(ground.svg), 0, 0));
        }
    }

    /// <summary>Adds what a phase changes; people come last.</summary>
    public void AddPhase(DecoratePhase phase, Func<DecorateThing, GameObject> create) =>
        phases.Add(new Phase(phase.missions, [.. phase.leaves.Select(create)], [.. phase.comes.OrderBy(static thing => thing.rig.Length > 0).Select(create)]));

    /// <summary>Shows what the missions that are built have made of the place, at once or so that the player sees it happen.</summary>
    public void Refresh(IReadOnlyCollection<int> built, int all, bool isSeen)
    {
        var care = (float)built.Count / Math.Max(1, all);
        foreach (var ground in grounds)
        {
            if (isSeen) ground.TweenAlpha(care, GroundTime);
            else ground.Alpha = care;
        }
        foreach (var phase in phases)
        {
            var wasComplete = phase.IsComplete;
            phase.IsComplete = phase.Missions.All(built.Contains);
            if (isSeen && phase.IsComplete && !wasComplete)
            {
                StartRoutine(Change(phase));
                continue;
            }
            foreach (var thing in phase.Leaves) thing.SetActive(!phase.IsComplete);
            foreach (var thing in phase.Comes) thing.SetActive(phase.IsComplete);
        }
    }

    private static IEnumerator<Wait> Change(Phase phase)
    {
        foreach (var thing in phase.Leaves)
        {
            thing.TweenScale(0, PopTime).Ease(Ease.InBack).OnDone(() => thing.SetActive(false));
            yield return Wait.Seconds(Stagger);
        }
        foreach (var thing in phase.Comes)
        {
            var scale = thing.LocalScale;
            thing.LocalScale = Vector2.Zero;
            thing.SetActive(true);
            thing.TweenScale(scale, PopTime).Ease(Ease.OutBack);
            yield return Wait.Seconds(Stagger);
        }
    }
}
