namespace Talmoria;

/// <summary>A booster that can be chosen for a level.</summary>
public sealed class BoosterSlot : Component
{
    /// <summary>How a slot looks.</summary>
    public enum Look
    {
        /// <summary>There are some: their number is shown.</summary>
        Owned,

        /// <summary>There are none left: a plus leads to more.</summary>
        Empty,
        Chosen,

        /// <summary>For a while it costs nothing.</summary>
        Infinite,
        Locked,
    }

    public Image Back { get; set; } = null!;

    public Image Icon { get; set; } = null!;

    public Image Lock { get; set; } = null!;

    public Image Badge { get; set; } = null!;

    public Label Count { get; set; } = null!;

    public Button Button { get; set; } = null!;

    /// <summary>Shows a booster.</summary>
    public void Show(int booster, Look look, int count = 0)
    {
        Icon.PictureName = RewardPictures.Of(booster);
        Icon.GameObject.SetActive(look != Look.Locked);
        Lock.GameObject.SetActive(look == Look.Locked);
        Back.PictureName = look switch
        {
            Look.Chosen => "ui/boost/slot_chosen",
            Look.Infinite => "ui/boost/slot_infinite",
            Look.Locked => "ui/boost/slot_locked",
            _ => "ui/boost/slot",
        };
        Badge.PictureName = look switch
        {
            Look.Owned => "ui/boost/count",
            Look.Chosen => "ui/boost/chosen",
            Look.Infinite => "ui/boost/infinite",
            _ => "ui/boost/plus",
        };
        Badge.GameObject.SetActive(look != Look.Locked);
        Count.GameObject.SetActive(look == Look.Owned);
        Count.Text = count > 99 ? "99+" : count.ToString(System.Globalization.CultureInfo.InvariantCulture);
    }
}
