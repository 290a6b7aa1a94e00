namespace Talmoria;

/// <summary>Shows a player's avatar in the player's frame.</summary>
public sealed partial class AvatarController : Component
{
    private const string ContentBundle = "social";

    // An avatar is drawn at 256 picture pixels inside a frame of 320.
    private const float AvatarPart = 0.8f;

    /// <summary>Holds avatar and frame; its size is that of the frame.</summary>
    public GameObject parent { get; set; } = null!;

    public Image? avatar { get; private set; }

    public Image? objFrame { get; private set; }

    /// <summary>Shows an avatar and a frame; 0 stands for the first of them.</summary>
    public void SetUI(int user_id, int avatar_id, int frame, string avatar_url = "")
    {
        Pictures.Load(ContentBundle);
        var size = parent.Size.X;
        avatar ??= parent.Icon("avatar/AvatarPreview1", 0, 0, size * AvatarPart, size * AvatarPart);
        objFrame ??= parent.Icon("frame/FramePreview1", 0, 0, size, size);
        avatar.PictureName = $"avatar/AvatarPreview{Math.Max(1, avatar_id)}";
        objFrame.PictureName = $"frame/FramePreview{Math.Max(1, frame)}";
    }
}
