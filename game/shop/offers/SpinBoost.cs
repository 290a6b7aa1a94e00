namespace Talmoria;

/// <summary>A small wheel that can be turned as often as the player likes; what it shows comes with the pack.</summary>
public sealed class SpinBoost : Component
{
    private const float SpinTime = 6;
    private const float RewardRadius = 88;
    private const float RewardSize = 50;
    private const float CountRadius = 51;

    // Where the wheel stops for each reward.
    private static readonly float[] spinAray = [-2844.5f, -2988, -2916, -3132, -3060];

    private readonly List<GameObject> segments = [];
    private IReadOnlyList<(REWARD_TYPE Type, int Quantity)> rewards = [];
    private List<int> percent = [];
    private GameObject Wheel = null!;
    private GameObject spokes = null!;
    private Rig anim = null!;
    private Rig objChoose = null!;
    private Button btnSpin = null!;
    private SoundSource sound = null!;
    private int look;
    private int index;

    /// <summary>What it shows.</summary>
    public (REWARD_TYPE Type, int Quantity) Reward => rewards.ElementAtOrDefault(index);

    public bool IsSpinning { get; private set; }

    /// <summary>It has begun or ended to turn.</summary>
    public Action? Changed { get; set; }

    /// <summary>A wheel in the look of a pack: 1 to 3.</summary>
    public static SpinBoost Create(GameObject parent, float x, int look, SpinBoostData data)
    {
        var root = parent.Area("SpinBoost", x, 26, 340, 340);
        return root.Add<SpinBoost>(spin =>
        {
            (spin.look, spin.rewards) = (look, RewardList.Of(data.LstIDBoost.Take(spinAray.Length), data.Quantity));
            spin.percent = [.. data.Percent.Take(spin.rewards.Count)];
            spin.Wheel = root.Picture($"feature/spin/wheel_pack_{look}", 0, 0, 300).GameObject;
            spin.objChoose = root.Figure("feature/spin/choose", $"idle{look}", 0.865f);
            spin.spokes = root.Area("Rewards", 0, 0, 1, 1);
            for (var i = 0; i < spin.rewards.Count; i++) spin.AddSegment(i);
            spin.anim = root.Figure("feature/spin/frame", "idle", 0.63f);
            root.Picture("feature/spin/hub", 0, 0, 54);
            spin.btnSpin = root.WideButton("SpinWheel/Spin", 0, -196, 170, Tone.Orange, 62, spin.DoSpin);
            spin.sound = root.Add<SoundSource>(source => (source.Clip, source.Loop) = (Sounds.Get("Sounds/snd_BoosterSpin"), true));
            spin.Wheel.LocalRotation = spin.spokes.LocalRotation = spinAray[0] % 360;
        });
    }

    /// <summary>Turns the wheel to a reward by its chance; the first one takes what the others leave.</summary>
    public void DoSpin()
    {
        if (IsSpinning || segments.Count == 0) return;
        AudioManage.instance.PlayButtonNormalClick();
        GameSetting.AddScoreDailyTask(DailyTaskId.WheelSpins, 1);
        index = OfferKit.Pick(percent.Skip(1).Reverse(), Chance.Range(1, 101)) is { } fromEnd ? percent.Count - 1 - fromEnd : 0;
        SetSpinning(true);
        Hurry.While(this, () => IsSpinning);
        anim.SetAnimation("quay");
        sound.Play();
        Turn(spokes);
        Turn(Wheel).OnDone(ShowReward);
    }

    // A wheel that is hidden while it turns has stopped when it comes back.
    protected override void OnDisable()
    {
        if (!IsSpinning) return;
        Tweens.KillAll(Wheel);
        Tweens.KillAll(spokes);
        Wheel.LocalRotation = spokes.LocalRotation = spinAray[index];
        anim.SetAnimation("idle");
        SetSpinning(false);
    }

    private void AddSegment(int number)
    {
        var spoke = spokes.Area("Segment", 0, 0, 1, 1);
        spoke.LocalRotation = -spinAray[number];
        var (type, quantity) = rewards[number];
        segments.Add(spoke.Icon(RewardPictures.Of((int)type), 0, RewardRadius, RewardSize, RewardSize).GameObject);
        spoke.Text(OfferKit.Count(type, quantity), 0, CountRadius, 62, 28, 21, "Plum");
    }

    private Tween Turn(GameObject turned)
    {
        turned.LocalRotation %= 360;
        return turned.TweenRounds(spinAray[index], SpinTime).Ease(Ease.OutCirc).RealTime();
    }

    private void ShowReward()
    {
        SetSpinning(false);
        anim.SetAnimation("stop");
        objChoose.SetAnimation($"lv{look}");
        var won = segments[index];
        won.TweenScale(1.2f, 1).Ease(Ease.InOutBack).RealTime().OnDone(() =>
        {
            won.TweenScale(1, 0.5f).Ease(Ease.InOutBack).RealTime();
            anim.SetAnimation("idle");
            objChoose.SetAnimation($"idle{look}");
        });
    }

    private void SetSpinning(bool isSpinning)
    {
        IsSpinning = isSpinning;
        btnSpin.Interactable = !isSpinning;
        objChoose.GameObject.SetActive(!isSpinning);
        if (!isSpinning) sound.Stop();
        Changed?.Invoke();
    }
}
