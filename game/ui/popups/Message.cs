namespace Talmoria;

/// <summary>Tells of a trouble in a small window.</summary>
public sealed class Message : PopupBase
{
    private Label title = null!;
    private Label text = null!;

    public void Tell(string titleTerm, string textTerm)
    {
        title.Bind(titleTerm);
        text.Bind(textTerm);
    }

    [Template("Prefabs/Message")]
    private static GameObject Build() => Popup.Window<Message>("Message", 460, 300, static (window, message) =>
    {
        message.title = window.Title("");
        window.Face("error", 340);
        window.Close(message.Hide);
        message.text = window.Panel.Text("", 0, 27, 400, 84, 30);
        window.PopIn(window.Panel.WideButton("OK", 0, -60, 200, click: Kit.Closing(message.Hide)));
    });
}
