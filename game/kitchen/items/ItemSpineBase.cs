namespace Talmoria;

/// <summary>An animated part of a kitchen whose looks its kitchen decides.</summary>
public class ItemSpineBase : KitchenThing
{
    public Rig? itemEffect;
    public string animPrefix = "";
    public FoodType itemType;
    public SoundSource? dozadudSound;

    public virtual int GetCurrentItemLevel() => 1;

    public virtual string GetPrefixAnimationName() => "";

    public virtual void ClickRecycle()
    {
        AudioManage.instance.PlaySoundTrash();
        itemEffect?.SetAnimation("active", false, 2);
    }

    public virtual void InitStartingAnim() { }

    /// <summary>Plays a sound of its own after some seconds.</summary>
    public void PlayDozadudSound(SoundClip? clip, bool loop, float delay)
    {
        if (dozadudSound == null) return;
        dozadudSound.Clip = clip;
        dozadudSound.Loop = loop;
        dozadudSound.PlayDelayed(delay);
    }

    public void StopDozadudSound() => dozadudSound?.Stop();

    protected override void OnWake() => dozadudSound = Get<SoundSource>();
}
