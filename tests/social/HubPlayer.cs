using Talmoria.Engine;

namespace Talmoria.Tests;

/// <summary>A player in the social hub, who goes by what stands on the screen. All steps also work in a second game.</summary>
public static class HubPlayer
{
    private const double Patience = 10;

    /// <summary>Logs in and opens the hub; the text is the player's name.</summary>
    public static string Open(HeadlessGame game, string name)
    {
        AnyContent.Use();
        var canvas = Scenes.Current.Add("Canvas");
        canvas.Stretch();
        UIController.AddTo(canvas, STATUSGAME.SceneMap);
        (DataManager.GetInstance().m_DataCurrency.Gems, DataManager.GetInstance().m_DataCurrency.TotalStars) = (50, 40);
        GameConstan.AddHeart(-3, false);
        GameSetting.SetTutorial(PlayerPrefKey.TUTORIAL_ASKHEART, 1);
        APIServerManager.Instance!.DoLogin();
        Assert.True(game.RunUntil(static () => APIServerManager.Instance!.isLogin, 30));
        GameSetting.SendProfile(new ChangeProfileParam { fullname = name });
        Assert.True(game.RunUntil(static () => DataLoginUtils.SyncAllDatas == 0 && !DataSyncUtils.IsNeedSync(), 60));
        Assert.True(game.WaitFor(static () => GameSocketManager.Instance!.IsOpen && SocialDataManager.GetMyTeamData != null, Patience));
        UIController.Instance!.InitPopupUISocial();
        game.Run(1);
        return "";
    }

    /// <summary>Presses the button that says this, as soon as that can be done.</summary>
    public static string Press(HeadlessGame game, string text)
    {
        GameObject? button = null;
        Assert.True(game.WaitFor(() => (button = ButtonOf(text)) != null, Patience), $"there is no button \"{text}\" among {Shown}");
        // What has just opened still grows.
        game.Run(0.5);
        Taps.Press(ButtonOf(text) ?? button!);
        game.Step(2);
        return "";
    }

    /// <summary>Presses a button so often, and so fast, that the last tap meets what has come into its place.</summary>
    public static string PressHastily(HeadlessGame game, string text)
    {
        Assert.True(game.WaitFor(() => ButtonOf(text) != null, Patience), $"there is no button \"{text}\" among {Shown}");
        game.Run(0.5);
        var button = ButtonOf(text)!;
        var place = button.ToCanvas(button.Rect.Center);
        game.Tap(place);
        Assert.True(game.WaitFor(() => ButtonOf(text) == null, Patience));
        game.Tap(place);
        return "";
    }

    /// <summary>Presses the first button of this name that can be pressed.</summary>
    public static string PressPicture(HeadlessGame game, string name)
    {
        game.Run(0.5);
        Taps.Press(GameLoop.All<Button>().First(button => button.Name == name && Taps.CanPress(button.GameObject)));
        game.Step(2);
        return "";
    }

    /// <summary>Waits until this stands on the screen.</summary>
    public static string See(HeadlessGame game, string text)
    {
        Assert.True(game.WaitFor(() => Labels.Any(label => label.Text.Contains(text, StringComparison.Ordinal)), Patience), $"\"{text}\" isn't among {Shown}");
        return "";
    }

    /// <summary>Waits until this is gone from the screen.</summary>
    public static string Miss(HeadlessGame game, string text)
    {
        Assert.True(game.WaitFor(() => !Labels.Any(label => label.Text.Contains(text, StringComparison.Ordinal)), Patience), $"\"{text}\" is still among {Shown}");
        return "";
    }

    /// <summary>Writes into the first field of the screen.</summary>
    public static string Write(HeadlessGame game, string text)
    {
        InputField? field = null;
        Assert.True(
            game.WaitFor(() => (field = GameLoop.All<InputField>().FirstOrDefault(static field => Taps.CanPress(field.GameObject))) != null, Patience),
            $"there is nothing to write into among {Shown}");
        Taps.Press(field!);
        game.Step(2);
        game.Type(text);
        game.Strike(Key.Enter);
        return "";
    }

    /// <summary>Lets some seconds pass without doing anything.</summary>
    public static string Wait(HeadlessGame game, string seconds)
    {
        game.Run(double.Parse(seconds, System.Globalization.CultureInfo.InvariantCulture));
        return "";
    }

    private static IEnumerable<Label> Labels => GameLoop.All<Label>().Where(static label => label.GameObject.ActiveInHierarchy && label.Text.Length > 0);

    private static string Shown => string.Join(" | ", Labels.Select(static label => label.Text));

    private static GameObject? ButtonOf(string text) =>
        Labels.Where(label => label.Text.StartsWith(text, StringComparison.Ordinal))
            .Select(static label => label.GameObject.GetInParents<Button>())
            .FirstOrDefault(static button => button is { Interactable: true } && Taps.CanPress(button.GameObject))?.GameObject;
}
