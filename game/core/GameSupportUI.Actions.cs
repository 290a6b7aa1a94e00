namespace Talmoria;

public static partial class GameSupportUI
{
    /// <summary>Shows an image wholly, or hides it.</summary>
    public static void OnSetAlphaImage(Image image, int alpha) => image.Alpha = alpha;

    /// <summary>Lets a text count from one number to another, between two other texts.</summary>
    public static void OnPlayCountEffect(int countFrom, int countTo, float timeCount, Label label, string strLeft = "", string strRight = "", Action? callback = null)
    {
        label.Text = $"{strLeft}{countFrom}{strRight}";
        label.GameObject.TweenInt(countFrom, countTo, timeCount, number => label.Text = $"{strLeft}{number}{strRight}").RealTime().OnDone(() => callback?.Invoke());
    }

    /// <summary>Gives an area its click, unless it has one already.</summary>
    public static void OnInitButton(PressArea trigger, Action callback) => trigger.Click ??= callback;

    public static bool OnGetNetworkStatus() => GameConstan.HasInternet();
}
