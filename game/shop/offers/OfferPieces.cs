namespace Talmoria;

/// <summary>What the windows of packs share.</summary>
internal static class OfferPieces
{
    private const float CellDelay = 0.05f;

    /// <summary>Turning light behind something precious.</summary>
    public static Image Rays(this GameObject parent, float x, float y, float width, float alpha = 0.75f)
    {
        var rays = parent.Picture("ui/panel/light_burst", x, y, width);
        rays.Alpha = alpha;
        rays.GameObject.Add<Turning>();
        return rays;
    }

    /// <summary>A picture that swells and shrinks a little, as if it breathed.</summary>
    public static Image Breathing(this GameObject parent, string picture, float x, float y, float width)
    {
        var stand = parent.Area("Stand", x, y, 1, 1);
        stand.Add<Breathing>();
        return stand.Picture(picture, 0, 0, width);
    }

    /// <summary>A moving figure at the middle of its parent.</summary>
    public static Rig Figure(this GameObject parent, string data, string animation, float scale)
    {
        var figure = parent.Area(data[(data.LastIndexOf('/') + 1)..], 0, 0, 1, 1);
        figure.LocalScale = new Vector2(scale);
        return figure.Add<Rig>(rig => (rig.DataName, rig.StartingAnimation) = (data, animation));
    }

    /// <summary>A clock with the time that is left; it goes when that is over.</summary>
    public static Countdown Time(this GameObject parent, Func<TimeSpan> left, float x, float y, float width = 190, float height = 42)
    {
        var clock = parent.Counter("ui/clock", x, y, width, "", height: height);
        return clock.Root.Add<Countdown>(time => (time.Text, time.Left, time.Format, time.Ended) = (clock.Text, left, TimeLeft.Clock, () => clock.Root.SetActive(false)));
    }

    /// <summary>Rewards on small cards in centred rows.</summary>
    public static IEnumerable<RewardCell> Rewards(
        this GameObject parent, IReadOnlyList<(REWARD_TYPE Type, int Quantity)> rewards, float x, float y, float size, float gap = 10, int rows = 1)
    {
        var perRow = (rewards.Count + rows - 1) / rows;
        return [.. rewards.Select((reward, i) =>
        {
            var (row, column) = (i / perRow, i % perRow);
            var inRow = Math.Min(perRow, rewards.Count - row * perRow);
            var place = new Vector2(x + (column - (inRow - 1) / 2f) * (size + gap), y + ((rows - 1) / 2f - row) * (size + 8));
            var cell = parent.Reward((int)reward.Type, "", place.X, place.Y, size);
            cell.Root.Add<ItemBoost>(item => (item.typeBoost, item.numberBoost, item.imgBoost) = (reward.Type, cell.Count, cell.Icon))
                .SetNumberBoost(OfferKit.Count(reward.Type, reward.Quantity));
            return cell;
        })];
    }

    /// <summary>What a further helping of a pack holds, and when the pack is whole again: below it, unless the card has another place for that.</summary>
    public static GameObject FurtherHelping(this GameObject card, float x, float y, float size, float width, float textSize = 20, float? textY = null, string style = "Ink")
    {
        var (type, quantity) = Helping.Further[0];
        var helping = card.Area("Further", x, y, 1, 1);
        helping.Picture(RewardPictures.Of((int)type), -size * 0.4f, 0, size);
        helping.Text(OfferKit.Count(type, quantity), size * 0.62f, 0, size * 0.8f, size, size * 0.72f, "Brown", HorizontalAlign.Left);
        helping.Term("Shop/FullTomorrow", 0, textY ?? -size / 2 - textSize, width, textSize * 1.5f, textSize, style);
        return helping;
    }

    /// <summary>A card of the daily offer, with light behind its picture.</summary>
    public static GameObject OfferCard(this GameObject parent, Tone tone, string name, string picture, float x)
    {
        var card = parent.Card(tone, "", x, -12, 330, 408);
        card.GetInChildren<Label>()!.Bind(name);
        card.Rays(0, 92, 260);
        card.Breathing("feature/offer/" + picture, 0, 94, 190);
        return card;
    }

    /// <summary>What lies over a card whose pack was taken, and keeps taps from it.</summary>
    public static GameObject TakenCover(this GameObject card)
    {
        var cover = card.Fill("ui/panel/inner", 0, -17, 290, 356);
        (cover.GameObject.Name, cover.Alpha, cover.TakesTaps) = ("Taken", 0.86f, true);
        cover.GameObject.Picture("ui/boost/chosen", 0, 26, 110);
        cover.GameObject.Term("DailyOffer/Tomorrow", 0, -62, 250, 40, 25);
        return cover.GameObject;
    }

    /// <summary>Lets elements pop up one after the other.</summary>
    public static void OneByOne(this EFPopupBtn entrance, float after, params IEnumerable<Component> elements)
    {
        foreach (var element in elements)
        {
            element.GameObject.GetOrAdd<CanvasGroup>();
            entrance.Btn.Add(new ButtonEF { Btn = element.GameObject, MoveType = MoveType.Show, duration = after, durationShowFull = CellDelay });
            after += CellDelay;
        }
    }
}
