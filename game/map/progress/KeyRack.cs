using System.Globalization;

namespace Talmoria;

/// <summary>Shows what waits behind the gate and how near that is: the keys of the last levels fly into their places, and an empty place tells where the next one lies.</summary>
public sealed class KeyRack : Component
{
    private const int Places = 10;
    private const float Width = 664;
    private const float Height = 240;
    private const float Step = 60;
    private const float PlaceSize = 56;
    private const float KeySize = 44;
    private const float PlaceHeight = 32;
    private const float EdgeDistance = 8;
    private const float TopBarHeight = 62;
    private const float LowFoot = -160;
    private const float ShineHeight = 110;
    private const float ShineSize = 700;
    private const float TimeToPrize = 0.6f;
    private const float TimeToSee = 0.5f;
    private const float FlightTime = 0.3f;
    private const float Stagger = 0.07f;

    private readonly List<GameObject> keys = [];
    private MapSight? sight;
    private GameObject? shine;

    /// <summary>The player knows how little is missing for the present gate, and where it lies.</summary>
    public static bool IsSeen => GameSetting.HasTutorial(PlayerPrefKey.TUTORIAL_COLLECT_KEY) && StoredSettings.GetInt(LastGate) >= KeyLock.Level;

    // The board hides nothing of what waits there.
    private float Rest => sight?.GameObject.LocalPosition.Y < LowFoot ? (Screen.Height - Height) / 2 - TopBarHeight : (Height - Screen.Height) / 2 + EdgeDistance;

    private static string LastGate => $"KeyRack{GameSetting.IDWorldMap}";

    /// <summary>Leads to the level that has the next key.</summary>
    public GameObject WayOn { get; private set; } = null!;

    /// <summary>The player has tapped the place of a missing key, which tells its level.</summary>
    public Action<int>? Chosen { get; set; }

    /// <summary>Remembers that for the present gate.</summary>
    public static void See()
    {
        GameSetting.SetTutorial(PlayerPrefKey.TUTORIAL_COLLECT_KEY, 1);
        StoredSettings.SetInt(LastGate, KeyLock.Level);
    }

    public static KeyRack Create(GameObject parent)
    {
        var board = parent.Fill("ui/panel", 0, 0, Width, Height).GameObject;
        return board.Add<KeyRack>(rack =>
        {
            board.Text(KeyLock.MissingKeys == 1 ? Localization.Translate("LastKey") : Tutkey.MissingText(KeyLock.MissingKeys), 0, 86, Width - 60, 46, 34, "Pink");
            for (var place = 0; place < Places; place++) rack.AddPlace(KeyLock.Level - Places + place, (place - (Places - 1) / 2f) * Step);
            var wayOn = string.Format(CultureInfo.InvariantCulture, Localization.Translate("WinKey"), GameSetting.LevelFindKey);
            rack.WayOn = board.IconButton("ui/reward/key", wayOn, 0, -70, 620, height: 74).GameObject;
            rack.WayOn.LocalScale = Vector2.Zero;
            rack.WayOn.SetActive(false);
        });
    }

    /// <summary>Goes to the gate, lets the keys come and then offers the way on.</summary>
    public IEnumerator<Wait> Fill()
    {
        Hurry.While(this, () => !WayOn.ActiveSelf);
        yield return Wait.Seconds(TimeToPrize);
        sight?.Foresee();
        Shine();
        yield return Wait.Seconds(TimeToSee);
        GameObject.TweenAnchoredY(Rest, FlightTime).Ease(Ease.OutBack);
        yield return Wait.Seconds(FlightTime);
        foreach (var key in keys)
        {
            var place = key.LocalPosition;
            key.Position = TopBarMap.Instance?.imgKey.GameObject.Position ?? key.Position;
            key.SetActive(true);
            key.TweenLocalPosition(place, FlightTime).OnDone(Land);
            yield return Wait.Seconds(Stagger);
        }
        yield return Wait.Seconds(FlightTime);
        WayOn.SetActive(true);
        WayOn.TweenScale(1, FlightTime).Ease(Ease.OutBack);
    }

    // The buttons of the map don't answer meanwhile.
    protected override void OnEnable()
    {
        ButtonMap.Instance?.HideNavi();
        sight = ManageLevel.Instance?.BehindGate;
        GameObject.AnchoredPosition = new Vector2(0, Math.Sign(Rest) * (Height + Screen.Height) / 2);
        if (sight != null) CameraMapManager.Instance.Show(sight.GameObject.LocalPosition, TimeToPrize);
    }

    protected override void OnDisable()
    {
        shine?.Destroy();
        ButtonMap.Instance?.ShowNavi();
        sight?.WakeUp();
    }

    private void Shine()
    {
        if (sight?.GameObject is not { Parent: { } ground } prize) return;
        shine = ground.Area("Shine", 0, 0, 0, 0);
        shine.LocalPosition = prize.LocalPosition + new Vector2(0, ShineHeight);
        shine.Picture("ui/panel/light_burst", 0, 0, ShineSize).GameObject.Add<Turning>();
        shine.Index = prize.Index;
        Effects.Play("fireworks", shine.Position, GameObject.Parent!);
    }

    private static void Land() => AudioManage.instance.PlayCollectKey();

    private void AddPlace(int level, float x)
    {
        var place = GameObject.Area($"Key{level}", x, PlaceHeight, 0, 0);
        var cell = place.Picture("stage/cell", 0, 0, PlaceSize);
        if (GameSetting.CheckKeyDone(GameSetting.IDWorldMap, level))
        {
            var key = place.Picture("ui/reward/key", 0, 0, KeySize).GameObject;
            key.SetActive(false);
            keys.Add(key);
            return;
        }
        var missing = place.Picture("ui/reward/key", 0, 0, KeySize);
        (missing.Color, missing.Alpha) = (Theme.Dark, 0.3f);
        cell.MakeButton(() => Chosen?.Invoke(level));
        missing.GameObject.Add<ZoomBtn>();
        place.Text($"{level}", 0, -11, PlaceSize, 32, 28, "Brown");
    }
}
