namespace Talmoria;

/// <summary>The decoration area that is shown: its objects, and what the player has made of them.</summary>
public sealed partial class DecorateController : Component
{
    private const float ListDelay = 2;
    private const float FinaleTime = 3;
    private const int FirstBuilds = 4;

    private static Instance<DecorateController> instance;

    private DecorateScenery scenery = null!;
    private GameObject fake = null!;

    public static DecorateController? Instance => instance.Value;

    /// <summary>The area: 1 or 2.</summary>
    public int IDDecorate { get; set; } = 1;

    /// <summary>The objects in the order of their missions.</summary>
    public List<itemDecorate> lstClone { get; } = [];

    /// <summary>Tells a new player that an object can be tapped, until that has happened or the view moves.</summary>
    public GameObject? Arrow { get; private set; }

    public itemDecorate ObjectOf(int mission) => lstClone[mission - 1];

    /// <summary>Shows every object as it is saved, and drops what was only tried.</summary>
    public void UpdateItemDecorate()
    {
        foreach (var (shown, saved) in lstClone.Zip(dataDecorates))
        {
            shown.option = saved.option;
            shown.GameObject.SetActive(saved.active);
            shown.UpdateUI();
        }
    }

    /// <summary>Lets the player see what the last build has changed around the objects. When nothing is left to build, congratulations follow.</summary>
    public void RefreshScenery()
    {
        ShowScenery(true);
        if (MissionController.processMissions.TrueForAll(static mission => mission.Builted)) Delay(static () => UIController.Instance?.InitCongratDecorate(), FinaleTime);
    }

    /// <summary>Takes over an area that was just built.</summary>
    public void Take(int area, List<itemDecorate> objects, DecorateScenery changing, GameObject settling)
    {
        (IDDecorate, scenery, fake) = (area, changing, settling);
        lstClone.AddRange(objects);
    }

    protected override void OnWake()
    {
        instance.Set(this);
        LoadMissions(IDDecorate);
        LoadObjects();
        LoadBigMission();
        UpdateItemDecorate();
        ShowScenery(false);
        if (MissionController.processMissions.Count(static mission => mission.Builted) is >= 1 and <= FirstBuilds)
        {
            Arrow = lstClone.First(static item => item.GameObject.ActiveSelf).Point();
        }
    }

    protected override void OnStart()
    {
        EventDispatcher.Instance.Dispatch(EventName.ActiveDecorate, true);
        // Whoever has found the way here needs no invitation.
        GameSetting.SetTutorial(PlayerPrefKey.TUTORIAL_DECORATE_MAP, 1);
        UIMapHandle.Instance?.CheckShowTutDecorate();
        StartRoutine(ShowPPMisssionNew());
    }

    protected override void OnDestroy()
    {
        instance.Clear(this);
        MissionController.UserinteractMission = false;
    }

    private void ShowScenery(bool isSeen) =>
        scenery.Refresh([.. MissionController.processMissions.Where(static mission => mission.Builted).Select(static mission => mission.ID)], lstClone.Count, isSeen);

    // The list of missions opens by itself, unless a lesson does it.
    private IEnumerator<Wait> ShowPPMisssionNew()
    {
        yield return Wait.For(StartRoutine(LetLook()));
        yield return Wait.Until(static () => !MapCourse.IsAiming);
        if (UIMapHandle.Instance is not { CheckFirstShowMission: true } map) yield break;
        map.CheckFirstShowMission = false;
        MissionController.Offer();
        UIController.Instance?.IgnoreLateTaps();
    }

    // Whoever taps has seen enough.
    private IEnumerator<Wait> LetLook()
    {
        var end = Clock.UnscaledTime + ListDelay;
        fake.SetActive(true);
        fake.Get<PressArea>()!.Click = () => end = 0;
        yield return Wait.Until(() => Clock.UnscaledTime >= end);
        fake.SetActive(false);
    }
}
