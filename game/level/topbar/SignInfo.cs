namespace Talmoria;

/// <summary>What stands on the bar tells in a small bubble what it means.</summary>
internal static class SignInfo
{
    public static Button InfoButton(this GameObject thing)
    {
        thing.Add<PressArea>();
        return thing.Add<Button>(button => button.PressScale = 1);
    }

    public static void Explain(this Button button, string term) => button.Click = () => Show(button.GameObject, Localization.Translate(term));

    public static void Show(GameObject thing, string text) => UIGameplayManager.Instance?.initPopUpWarning(2, thing, text, new Vector2(0, -60));
}
