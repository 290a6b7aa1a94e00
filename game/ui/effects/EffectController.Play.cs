namespace Talmoria;

// Effects that play at one place.
public sealed partial class EffectController
{
    /// <summary>Shoots confetti from both lower corners of the screen.</summary>
    public static void ShootConfetti(GameObject parent)
    {
        Effects.Play("confetti_cannon_left", new Vector2(-Screen.Size.X / 2, -Screen.Height / 2), parent);
        Effects.Play("confetti_cannon_right", new Vector2(Screen.Size.X / 2, -Screen.Height / 2), parent);
    }

    /// <summary>A chest or gift opens, and coins of the present world fly out of it.</summary>
    public static void OpenChest(Vector2 place, GameObject parent)
    {
        Effects.Play("chest_open", place, parent);
        Effects.Play(OfWorld("chest_coins"), place, parent);
    }

    // Each world has its own coins.
    private static string OfWorld(string coins) => GameSetting.IDWorldMap == 2 ? $"{coins}_world2" : coins;

    /// <summary>Plays an effect on a thing.</summary>
    public void RunEffect(GameObject posShow, string name, Action action, bool Destroy) => RunEffectTransForm(posShow.Position, name, action, Destroy);

    /// <summary>Plays an effect at a place counted from the middle of the scene.</summary>
    public void RunEffectRectTransForm(Vector2 posShow, string name, Action action, bool isDestroy)
    {
        if (Find(name) != null) RunEffectTransForm(ParentEffect!.ToCanvas(posShow), name, action, isDestroy);
    }

    /// <summary>Plays an effect at a place on the canvas: one round, or on and on. The callback comes at once.</summary>
    public void RunEffectTransForm(Vector2 posShow, string name, Action action, bool isDestroy)
    {
        if (Show(name, posShow) is not { } effect) return;
        if (isDestroy) StartRoutine(DesTroyEffect(effect.GetInChildren<Effect>()!.Data!.Length, effect));
        action();
    }
}
