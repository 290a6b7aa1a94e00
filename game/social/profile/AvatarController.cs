namespace Talmoria;

/// <summary>Shows a player's avatar in the player's frame.</summary>
public sealed partial class AvatarController : Component
{
    /// <summary>The avatar that stands for the player's picture in the social network.</summary>
    public const int OwnPicture = 3;

    private const string ContentBundle = "social";
    private const string PictureFolder = "user_datas";

    // An avatar is drawn at 256 picture pixels inside a frame of 320.
    private const float AvatarPart = 0.8f;

    // Avatars that were won can move, each in its own way.
    private static readonly string[] Moves = ["avt1", "avt2", "avt3", "avt1", "avt2", "avt3", "avt1", "avt2", "avt3", "avt11", "avt12", "avt10"];
    private const int FirstMoving = 4;

    private string shownUrl = "";
    private Rig? figure;

    /// <summary>Holds avatar and frame; its size is that of the frame.</summary>
    public GameObject parent { get; set; } = null!;

    /// <summary>Whether avatars that were won move here.</summary>
    public bool IsLively { get; set; }

    public Image? avatar { get; private set; }

    public Image? objFrame { get; private set; }

    /// <summary>Shows an avatar and a frame; 0 stands for the first of them. A picture from the network takes the avatar's place as soon as it is here.</summary>
    public void SetUI(int user_id, int avatar_id, int frame, string avatar_url = "")
    {
        Pictures.Load(ContentBundle);
        var size = parent.Size.X;
        avatar ??= parent.Icon("avatar/AvatarPreview1", 0, 0, size * AvatarPart, size * AvatarPart);
        objFrame ??= parent.Icon("frame/FramePreview1", 0, 0, size, size);
        avatar.PictureName = PictureOf("avatar/AvatarPreview", avatar_id);
        objFrame.PictureName = PictureOf("frame/FramePreview", frame);
        shownUrl = avatar_url;
        ShowMoving(avatar_id);
        Load(avatar_url, picture => ShowPicture(avatar_url, picture));
    }

    /// <summary>Hands over a picture of the network as soon as it is here.</summary>
    public static void Load(string url, Action<Picture> done)
    {
        // The server's own network names its pictures without the server.
        var address = url.StartsWith('/') ? GameSetting.ServerAddress + url : url;
        if (IsTrusted(address)) RemotePictures.Get(address, $"{PictureFolder}/{MyUtils.Md5Sum(url)}.jpg", done);
    }

    /// <summary>Shows the player of this game.</summary>
    public void ShowOwn()
    {
        var social = DataManager.GetInstance().m_DataSocial;
        SetUI(DataLoginUtils.SyncUserId, social.avatarId, social.FrameId, social.avatarId == OwnPicture ? social.avatarUrl : "");
    }

    // A newer version of the game may know more of them than this one.
    private static string PictureOf(string family, int id) => Pictures.Find($"{family}{id}") != null ? $"{family}{id}" : $"{family}1";

    // Other players have named it.
    private static bool IsTrusted(string url) =>
        url.StartsWith("https://", StringComparison.Ordinal) || GameSetting.ServerAddress is { Length: > 0 } home && url.StartsWith(home + "/", StringComparison.Ordinal);

    // A list may have given the place to somebody else in the meantime.
    private void ShowPicture(string url, Picture picture)
    {
        if (!Alive(avatar) || shownUrl != url) return;
        avatar.Picture = picture;
        ShowMoving(OwnPicture);
    }

    private void ShowMoving(int id)
    {
        var move = IsLively ? Moves.ElementAtOrDefault(id - FirstMoving) : null;
        avatar!.GameObject.SetActive(move == null);
        figure?.GameObject.SetActive(move != null);
        if (move == null) return;
        figure ??= CreateFigure();
        var name = $"avatar/AvatarAnim{id}";
        if (figure.DataName == name) return;
        figure.DataName = name;
        figure.SetAnimation(move);
    }

    private Rig CreateFigure()
    {
        var place = parent.Area("Figure", 0, 0, 1, 1);
        place.Index = avatar!.GameObject.Index;
        place.LocalScale = new Vector2(avatar.GameObject.Size.X / Pictures.Get("avatar/AvatarPreview1").Size.X);
        return place.Add<Rig>(static rig => rig.TakesTaps = false);
    }
}
