namespace Talmoria;

/// <summary>The lesson that the player is taking.</summary>
public sealed partial class TutorialManage : Component
{
    private static Instance<TutorialManage> instance;

    public static TutorialManage? Instance => instance.Value;

    public bool isTutorial { get; set; }

    /// <summary>The lesson tells about burnt food; all stations wait.</summary>
    public bool TutorialBurn { get; set; }

    /// <summary>Guests may come to the counter during the lesson.</summary>
    public bool CusCanGoToBar { get; set; }

    protected override void OnEnable() => instance.Set(this);

    protected override void OnDisable() => instance.Clear(this);
}
