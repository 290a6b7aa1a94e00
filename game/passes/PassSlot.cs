namespace Talmoria;

/// <summary>A reward of a pass: not reached, ready to be taken, or taken. What belongs to premium has a lock until that is open.</summary>
public sealed class PassSlot : Component
{
    private const float TakenAlpha = 0.45f;
    private const float LockOpens = 0.5f;
    private const float LockFades = 0.2f;

    private static readonly Vector2 HintAbove = new(0, 105);

    private PassScreen screen = null!;
    private IReadOnlyList<(REWARD_TYPE Type, int Quantity)> rewards = null!;
    private int tier;
    private bool isPremium;
    private GameObject claim = null!;
    private GameObject tick = null!;
    private GameObject? padlock;

    /// <summary>What the player sees of the reward; it flies away when it is taken.</summary>
    public GameObject Shown { get; private set; } = null!;

    /// <summary>It is the gift behind all tiers, which is always celebrated.</summary>
    internal bool IsGift { get; set; }

    /// <summary>It can be taken now.</summary>
    public bool IsReady => screen.Book.IsReached(tier) && !screen.Book.IsTaken(tier, isPremium) && (!isPremium || screen.Book.HasPremium);

    /// <summary>A slot on a frame of its own, as wide as asked for.</summary>
    internal static PassSlot Create(
        GameObject row, PassScreen screen, int tier, bool isPremium, IReadOnlyList<(REWARD_TYPE, int)> rewards, string frame, string parcel, float y,
        float width)
    {
        var back = row.Picture(frame, 0, y + width * 0.066f, width);
        var place = back.GameObject;
        return place.Add<PassSlot>(slot =>
        {
            back.MakeButton(slot.Click);
            // A number stands below its picture, which is smaller for it.
            var number = rewards is [var (single, count)] ? PassArt.Count(single, count) : "";
            var (size, height) = number.Length > 0 ? (width * 0.48f, width * 0.08f) : (width * 0.62f, -width * 0.05f);
            slot.Shown = rewards is [var (type, quantity)] ? place.RewardOf(type, quantity, 0, height, size) : place.Icon(parcel, 0, height, size, size).GameObject;
            if (number.Length > 0) place.Text(number, 0, -width * 0.245f, width * 0.7f, width * 0.22f, width * 0.19f, isPremium ? "Purple" : "Brown");
            var button = place.WideButton("", 0, -width * 0.49f, width * 0.82f, height: width * 0.27f, click: slot.Click);
            button.GameObject.Term("Clam", 0, width * 0.014f, width * 0.72f, width * 0.24f, width * 0.15f, "Green");
            slot.Use(
                screen, tier, isPremium, rewards, slot.Shown, button.GameObject,
                place.Picture("ui/check", width * 0.27f, width * 0.27f, width * 0.37f).GameObject,
                isPremium ? place.Picture(PassArt.Lock, width * 0.34f, width * 0.28f, width * 0.29f).GameObject : null);
        });
    }

    /// <summary>Makes a slot of pictures that stand already.</summary>
    internal void Use(
        PassScreen itsScreen, int itsTier, bool belongsToPremium, IReadOnlyList<(REWARD_TYPE, int)> itsRewards, GameObject shown, GameObject claimButton,
        GameObject takenMark, GameObject? itsLock)
    {
        (screen, tier, isPremium, rewards) = (itsScreen, itsTier, belongsToPremium, itsRewards);
        (Shown, claim, tick, padlock) = (shown, claimButton, takenMark, itsLock);
    }

    /// <summary>Shows how the reward stands now; behind a closed gate it looks as if it weren't reached.</summary>
    public void Refresh(bool isOpen = true)
    {
        var (isReached, isTaken) = (isOpen && screen.Book.IsReached(tier), screen.Book.IsTaken(tier, isPremium));
        claim.SetActive(isReached && !isTaken);
        tick.SetActive(isReached && isTaken);
        foreach (var picture in Shown.GetAll<Image>()) picture.Alpha = isReached && isTaken ? TakenAlpha : 1;
        padlock?.SetActive(!screen.Book.HasPremium);
    }

    /// <summary>Takes the reward, or tells why that can't be done.</summary>
    public void Click()
    {
        AudioManage.instance.PlayButtonNormalClick();
        if (isPremium && !screen.Book.HasPremium) screen.MissPremium(this, screen.Book.IsReached(tier));
        else if (!screen.Book.IsReached(tier)) Hint("claimed");
        else if (screen.Book.IsTaken(tier, isPremium)) Hint("free_lock");
        else if (!screen.IsShowingRewards) Claim();
    }

    /// <summary>Lets a small bubble say why the reward can't be taken.</summary>
    internal void Hint(string term) => screen.Say(GameObject, screen.Book.Hints + term, HintAbove);

    /// <summary>Lets the lock of premium spring open.</summary>
    internal void OpenLock()
    {
        if (padlock is not { ActiveSelf: true }) return;
        padlock.SetActive(false);
        var opening = GameObject.Area("Opening", padlock.AnchoredPosition.X, padlock.AnchoredPosition.Y - padlock.Size.Y / 2, 1, 1);
        opening.LocalScale = new Vector2(padlock.Size.X / PassArt.LockWidth);
        var figure = opening.Add<Rig>(static rig => (rig.DataName, rig.StartingAnimation, rig.StartingLoop) = (PassArt.LockFigure, "unlock", false));
        figure.TweenAlpha(0, LockFades).Delay(LockOpens).OnDone(opening.Destroy);
        AudioManage.instance.PlayRunGem();
    }

    private void Claim()
    {
        var given = screen.Book.Take(tier, isPremium, rewards);
        if (given.Count == 1 && !IsGift) SingleFlight.Fly(Shown, given[0].Type, screen.GameObject);
        else if (given.Count > 0) screen.Present(tier, isPremium, given);
        Refresh();
    }
}
