/*
 * Builds the tile of a thing and all the signs that its states switch between. Create stores the
 * restaurant, id and rows first, because Build reads them for the picture, the level text and the
 * glint. Build derives its places from the tile's size, measured from the centre with up as
 * positive. The signs for price, delivery, level and maximum share the plate on the lower edge,
 * where Show leaves one of them active; PlacePrice then fits coin and number into the width that
 * is left.
 */
using System.Globalization;

namespace Talmoria;

public sealed partial class ItemUpgradeHandlde
{
    private const float Edge = 14;
    private const float GainsEdge = 22;
    private const float StarSize = 30;
    private const float PlateHeight = 46;
    private const float ShelfHeight = 44;
    private const float Shine = 12;
    private const float RoomForLongGains = 230;
    /// <summary>
    /// A tile has to be wider than this to tell the delivery time beside the price; at exactly 180
    /// it gets the van instead.
    /// </summary>
    private const float RoomForDelivery = 180;
    private const float CoinSize = 32;
    private const float PlateEdge = 6;
    private const float WidestPrice = 90;

    /// <summary>Makes the tile of a thing.</summary>
    public static ItemUpgradeHandlde Create(GameObject parent, int restaurant, int item, List<ItemUpgrade> rows, Vector2 size)
    {
        var cell = parent.Fill("ui/upgrade/niche", 0, 0, size.X, size.Y);
        cell.GameObject.Name = $"Thing{item}";
        return cell.GameObject.Add<ItemUpgradeHandlde>(tile =>
        {
            (tile.Restaurant, tile.id, tile.Rows) = (restaurant, item, rows);
            tile.Build(cell.GameObject, size);
            cell.MakeButton(tile.OnClickUpgradeButton);
        });
    }

    // In the middle of what the time of a delivery leaves free.
    private void PlacePrice(float taken)
    {
        // A tile 200 wide with nothing taken has 160 free, so the text gets its full 90. The
        // coin's centre is then at -45 and the text's at 16, which makes a block from -61 to 61.
        // Whatever is taken on the right moves both left by half of it.
        var free = GameObject.Size.X - 2 * (Edge + PlateEdge) - taken;
        var textWidth = Math.Min(free - CoinSize, WidestPrice);
        imgCoin.GameObject.AnchoredPosition = new Vector2(-(taken + textWidth) / 2, 0);
        txtPrice.GameObject.AnchoredPosition = new Vector2((CoinSize - taken) / 2, 0);
        txtPrice.GameObject.Size = txtPrice.GameObject.Size with { X = textWidth };
    }

    private void Build(GameObject cell, Vector2 size)
    {
        // For a height of 300 the bottom is -136 and the stars stand at -72. The picture's room
        // reaches from their upper edge at -57 to 136, so it is 193 high with its middle at 39.5.
        var bottom = -size.Y / 2 + Edge;
        var stars = bottom + PlateHeight + StarSize / 2 + 3;
        light = cell.Fill("ui/panel/cell_shining", 0, 0, size.X + 2 * Shine, size.Y + 2 * Shine).GameObject;
        var room = new Vector2(size.X - 2 * Edge, size.Y / 2 - Edge - stars - StarSize / 2);
        var middle = size.Y / 2 - Edge - room.Y / 2;
        light.Picture("ui/panel/light_burst", 0, middle, Math.Min(room.X, room.Y * 1.1f)).GameObject.Add<Turning>();
        light.SetActive(false);
        cell.Fill("ui/upgrade/shelf", 0, stars, size.X - 8, ShelfHeight);
        objUnlockItem = cell.Area("Thing", 0, middle, room.X, room.Y);
        imgItem = objUnlockItem.Icon(PictureOf(Restaurant, Rows[0], Level), 0, 0, room.X, room.Y);
        ObjLockItem = cell.Area("Gift", 0, middle, 1, 1).Add<Rig>(rig => (rig.DataName, rig.StartingAnimation, rig.TakesTaps) = ("rigs/unbox", "idle", false));
        // The box keeps its full size from a room of 130 upwards and shrinks below that: 104 gives
        // 0.8.
        ObjLockItem.GameObject.LocalScale = new Vector2(Math.Min(1, room.Y / 130));
        ObjStar = cell.Area("Stars", 0, stars, 1, 1);
        // Added from left to right, so the index equals the level already reached: at level 1 the
        // star that blinks for a delivery is imgStar[1], the middle one.
        for (var i = 0; i < 3; i++) imgStar.Add(ObjStar.Picture("ui/star_empty", (i - 1) * (StarSize + 1), 0, StarSize));
        BtnUpgrade = cell.Fill("ui/button/wide_green", 0, bottom + PlateHeight / 2, size.X - 2 * Edge, PlateHeight, PlateHeight / Theme.ButtonHeight);
        btnPrice = BtnUpgrade.MakeButton(OnClickPrice);
        var plate = BtnUpgrade.GameObject;
        // Covers the plate from one side by the share of the price that the player has; ShowMeans
        // sets that share and hides it when the thing is affordable.
        saved = plate.Fill("ui/button/wide_green_disabled", 0, 0, size.X - 2 * Edge, PlateHeight, PlateHeight / Theme.ButtonHeight);
        saved.Fill = FillKind.Horizontal;
        ObjPrice = plate.Area("Price", 0, 2, 1, 1);
        imgCoin = ObjPrice.Icon("ui/reward/coin", 0, 0, CoinSize, CoinSize);
        txtPrice = ObjPrice.Text("", 0, 0, 0, 34, 26, "Green");
        // Starts one delivery width before the plate's inner right edge, the same width that
        // PlacePrice is told to leave free.
        deliveryTime = ObjPrice.Area("Delivery", size.X / 2 - Edge - GainSign.DeliveryWidth - PlateEdge, 0, 1, 1);
        glint = plate.Picture("fx/glint", 10 - plate.Size.X / 2, 10, 44).GameObject;
        glint.LocalScale = Vector2.Zero;
        // The wait depends on the id, so that neighbours don't twinkle in step: id 3 waits 2.2
        // seconds.
        glint.TweenSequence().Wait(1 + 0.4f * id).Then(glint.TweenScale(1, 0.3f)).Then(glint.TweenScale(0, 0.3f)).Forever();
        gains = cell.Area("Gains", 10 - size.X / 2, size.Y / 2 - 30, 1, 1);
        ObjPriceGem = cell.Area("Gems", 26 - size.X / 2, size.Y / 2 - 26, 1, 1);
        ObjPriceGem.Icon("ui/reward/gem", 0, 0, 28, 28);
        txtPriceGem = ObjPriceGem.Text("", 32, 0, 34, 28, 22, "Purple");
        ObjLevel = plate.Area("Level", 0, 2, 1, 1);
        ObjLevel.Icon("ui/lock", 30 - size.X / 2, 0, 24, 28);
        ObjLevel.Text(string.Format(CultureInfo.InvariantCulture, Localization.Translate("Level1"), Rows[0].levelUnlock), 14, 0, size.X - 2 * Edge - 40, 32, 22, "Plum");
        onItsWay = plate.Area("OnItsWay", 0, 2, 1, 1);
        onItsWay.Icon("rigs/car/van", -27, 0, 50, 36);
        txtTimeLeft = onItsWay.Text("", 26, 0, 54, 34, 23, "Blue");
        ObjMax = plate.Term("Upgrade/Max", 0, 2, size.X - 2 * Edge - 16, 34, 24, "Orange").GameObject;
        ObjRecomemend = cell.Picture("ui/button/arrow_up", size.X / 2 - 6, size.Y / 2 + 4, 46).GameObject;
        ObjRecomemend.TweenScale(1.15f, 0.6f).Forever(true);
        // Its pulse is set up once here, and Recommend only switches it on or off.
        ObjRecomemend.SetActive(false);
    }
}
