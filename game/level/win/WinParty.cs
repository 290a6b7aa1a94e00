/*
 * Puts the cook and up to five guests on the stage and plays the WinAct of this win. AddTo builds
 * the figures and a place for props, Invite stores the act and hands out the characters, and Begin
 * brings them in and calls the act's Trick. The trick calls back into methods here such as Juggle
 * or Crown, which add props or start routines. Invite has to run before Begin, since act is null
 * until then.
 */
namespace Talmoria;

/// <summary>The cook celebrates on the stage, and guests who were served celebrate with her, each time in another way.</summary>
public sealed class WinParty : Component
{
    private const float CookX = -435;
    private const float CookScale = 0.88f;
    private const float GuestScale = 0.78f;
    private const float GuestWay = 420;
    private const float GuestRiseTime = 0.4f;
    private const float GuestStagger = 0.1f;
    /// <summary>
    /// An act may name no more places than this, because Begin uses their index for guests. Beside
    /// has three, Row has five.
    /// </summary>
    private const int MostGuests = 5;
    private const float SecondVolley = 1.1f;
    private const float EmblemTime = 0.35f;
    private const float TimeToPose = 1.3f;
    private const float JumpHeight = 44;
    private const float JumpTime = 0.42f;
    private const float JumpStagger = 0.13f;
    private const int Juggled = 3;
    private const float JuggledSize = 2.3f;
    private const float HandsHeight = -10;
    private const float GuestHeight = 270;
    private const float CrownHeight = 384;
    private const float CrownFall = 420;

    private readonly List<Rig> guests = [];

    /// <summary>The cook.</summary>
    public Rig AnimMC = null!;

    private Image spotlight = null!;
    private GameObject cookPlace = null!;
    private GameObject props = null!;
    private GameObject? crown;
    private WinAct act = null!;

    /// <summary>Where confetti is shot.</summary>
    public GameObject Cannons { get; set; } = null!;

    public static WinParty AddTo(GameObject root)
    {
        var stage = root.Area("Stage", 0, 0, 0, 0);
        return stage.Add<WinParty>(party =>
        {
            party.spotlight = stage.Area("Spotlight", CookX, 0, 0, 0).Picture("stage/spotlight", 0, 0);
            party.spotlight.Alpha = 0.6f;
            // The act scales this place, while the cook keeps her own 0.88 inside it: a CookSize
            // of 0.82 shows her at about 0.72 of the stage's scale.
            party.cookPlace = stage.Area("Place", 0, 0, 0, 0);
            party.AnimMC = party.cookPlace.Area("Cook", 0, 0, 0, 0).Add<Rig>(static cook => cook.DataName = "characters/cook");
            party.AnimMC.GameObject.LocalScale = new Vector2(CookScale);
            party.AnimMC.GameObject.SetActive(false);
            var crowd = stage.Area("Guests", 0, 0, 0, 0);
            for (var i = 0; i < MostGuests; i++) party.guests.Add(crowd.Area("Guest", 0, 0, 0, 0).Add<Rig>(static rig => rig.TakesTaps = false));
            // It has the same origin as the guests, so a guest's place can be used for a prop
            // unchanged.
            party.props = crowd.Area("Props", 0, 0, 0, 0);
        });
    }

    /// <summary>Stands on the lower edge of the screen; the light comes from above it.</summary>
    public void Fit(float scale)
    {
        GameObject.LocalScale = new Vector2(scale);
        // Scaling alone would lift the lower edge when scale is below 1; this brings it back. With
        // a height of 1000 and a scale of 0.8 the stage moves by -100.
        GameObject.LocalPosition = new Vector2(0, (scale - 1) * Screen.Height / 2);
        // Both are in the stage's own units, so scale must not be 0. In the example the screen's
        // upper edge lies at 500 * 1.2 / 0.8 = 750, as 750 * 0.8 - 100 = 500. The light begins 40
        // above that and ends 40 above the lower edge.
        var (lamp, floor) = (Screen.Height / 2 * (2 - scale) / scale + 40, 40 - Screen.Height / 2);
        spotlight.GameObject.Size = spotlight.GameObject.Size with { Y = lamp - floor };
        spotlight.GameObject.LocalPosition = new Vector2(0, (lamp + floor) / 2);
    }

    /// <summary>Chooses who comes: whoever was served happily, then others.</summary>
    public void Invite(WinAct act, int star)
    {
        this.act = act;
        cookPlace.LocalScale = new Vector2(act.CookSize);
        // Scaling moves the point CookPlace to CookPlace * CookSize; adding the rest puts it back,
        // so she changes size around that point. Only then does CookHeight lift her.
        cookPlace.LocalPosition = EffectGameWin.CookPlace * (1 - act.CookSize) + new Vector2(0, act.CookHeight);
        // False sorts before true and equal ones keep their order: hungry people go to the end,
        // and the others stay with the happy ones ahead of the regulars.
        var friends = GameSetting.HappyPeople.Concat(People.Regulars(guests.Count * (GameSetting.Num_Levels + star))).Distinct().OrderBy(GameSetting.HungryPeople.Contains);
        foreach (var (guest, person) in guests.Zip(friends))
        {
            guest.DataName = person;
            guest.GameObject.SetActive(false);
        }
    }

    /// <summary>The cook comes, and the guests rise one after the other.</summary>
    public void Begin()
    {
        AnimMC.Initialize();
        AnimMC.GameObject.SetActive(true);
        AnimMC.SetAnimation("character", false);
        for (var i = 0; i < act.Guests.Length; i++)
        {
            var (guest, place) = (guests[i].GameObject, act.Guests[i]);
            guest.SetActive(true);
            guests[i].SetAnimation("happy");
            // Guests to the right of the cook are mirrored: the one at -606 isn't, those at -232
            // and 592 are.
            guest.LocalScale = new Vector2(place.X < CookX ? GuestScale : -GuestScale, GuestScale);
            guest.AnchoredPosition = place - new Vector2(0, GuestWay);
            // Each waits 0.1 seconds longer than the one before, so the fifth has risen after 0.5
            // + 0.4 = 0.9 seconds.
            guest.TweenAnchoredY(place.Y, GuestRiseTime).Ease(Ease.OutBack).Delay(GuestStagger * (i + 1)).RealTime();
        }
        act.Trick?.Invoke(this);
        StartRoutine(CheerOn());
    }

    public void RingClock() => HangUp("ui/clock", 210, 205).Add<EffectClock>();

    public void ShowHearts()
    {
        HangUp(GoalLine.PictureOf(3), 190, 205).Add<ZoomBtn>();
        foreach (var place in act.Guests)
        {
            // Placed by the act and not by the guest, who is still below and on the way up when
            // the trick begins.
            props.Area("Hearts", place.X, place.Y + GuestHeight, 0, 0).Add<Effect>(static hearts => hearts.DataName = "deco_hearts").GameObject.LocalScale = new Vector2(2.4f);
        }
    }

    public void HoldFeast()
    {
        HangUp("stage/trophy_gold", 190, 226).Add<ZoomBtn>();
        Delay(() => EffectController.ShootConfetti(Cannons), SecondVolley);
        JumpInTurn();
    }

    /// <summary>She keeps the dishes in the air that were ordered most.</summary>
    public void Juggle()
    {
        var dishes = GameSetting.MostOrderedDishes(Juggled);
        var hands = props.Area("Juggled", CookX, HandsHeight, 0, 0);
        // Too few dishes are repeated: two give 0, 1, 0. Without a dish the hands stay empty, and
        // Juggling has nothing to move.
        for (var i = 0; i < Juggled && dishes.Length > 0; i++) StatusObject.FillPlace(dishes[i % dishes.Length], hands.Area("Dish", 0, 0, 0, 0), JuggledSize);
        hands.Add<Juggling>();
        // First she must be there herself.
        hands.LocalScale = Vector2.Zero;
        hands.TweenScale(1, EmblemTime).Delay(2 * GuestRiseTime).RealTime();
    }

    public void Crown() => StartRoutine(LetCrownFall());

    /// <summary>All hold still for a moment, then the flash goes off.</summary>
    public void TakePhoto() => StartRoutine(Flash());

    public void JumpInTurn() => StartRoutine(KeepJumping());

    protected override void OnLateFrame()
    {
        if (crown == null) return;
        AnimMC.Carry("hat", crown);
        // Set after Carry, so the crown keeps its own size whatever the rig does to it.
        crown.LocalScale = Vector2.One;
    }

    private IEnumerator<Wait> CheerOn()
    {
        yield return Wait.Seconds(AnimMC.Length("character"));
        AnimMC.SetAnimation("character_loop");
    }

    // What the win was about hangs large above the cook.
    private GameObject HangUp(string picture, float size, float y)
    {
        var emblem = props.Area("Emblem", CookX, y, 0, 0);
        emblem.Picture("fx/glow", 0, 0, size * 1.7f).Alpha = 0.7f;
        emblem.LocalScale = Vector2.Zero;
        emblem.TweenScale(1, EmblemTime).Ease(Ease.OutBack).Delay(GuestRiseTime).RealTime();
        // Returns the picture, not the emblem: the pop scales the emblem, so what a caller adds,
        // such as ZoomBtn, works on the child and doesn't get in its way.
        return emblem.Picture(picture, 0, 0, size).GameObject;
    }

    private IEnumerator<Wait> LetCrownFall()
    {
        yield return Wait.Real(SecondVolley);
        EffectController.ShootConfetti(Cannons);
        crown = AnimMC.GameObject.Area("Crown", 0, 0, 0, 0);
        // Falls inside crown, which follows the hat, so it comes down in the right place even
        // while the cook moves. It starts at 384 + 420 = 804.
        var gold = crown.Picture("stage/crown", 0, CrownHeight + CrownFall, 190).GameObject;
        gold.TweenLocalY(CrownHeight, 0.5f).Ease(Ease.InQuad).OnDone(() => Effects.Play("star_landed", gold.Position, props));
    }

    private IEnumerator<Wait> Flash()
    {
        yield return Wait.Real(TimeToPose);
        var flash = props.Picture("fx/glow", CookX, 0, 1500);
        flash.TweenAlpha(0, 0.6f).RealTime();
        Effects.Play("star_shine", new Vector2(CookX, 200), props);
    }

    private IEnumerator<Wait> KeepJumping()
    {
        // By now the last guest, who needs 0.9 seconds, has risen, and the places read below are
        // the final ones.
        yield return Wait.Real(TimeToPose);
        while (true)
        {
            for (var i = 0; i < act.Guests.Length; i++)
            {
                // A jump ends at the position read here, so the guest must be standing. Five
                // guests take 5 * 0.13 + 0.42 = 1.07 seconds for a round, longer than the 0.42 of
                // a jump.
                guests[i].GameObject.TweenLocalJump(guests[i].GameObject.LocalPosition, JumpHeight, JumpTime).RealTime();
                yield return Wait.Real(JumpStagger);
            }
            yield return Wait.Real(JumpTime);
        }
    }
}
