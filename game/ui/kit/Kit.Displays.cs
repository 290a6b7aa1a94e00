namespace Talmoria;

public static partial class Kit
{
    private const float CounterHeight = 51;

    /// <summary>A number on a dark pill with its picture: coins, hearts, time.</summary>
    public static IconCounter Counter(this GameObject parent, string icon, float x, float y, float width, string text = "0", Action? plus = null, float height = CounterHeight)
    {
        var scale = height / CounterHeight;
        var root = parent.Area("Counter", x, y, width, height);
        root.Fill("ui/pill", 0, 0, width, height, scale);
        var picture = root.Icon(icon, -width / 2 + 9 * scale, scale, 56 * scale, 56 * scale);
        var right = plus == null ? 10 : 30;
        var left = 38;
        var label = root.Text(text, (left - right) / 2f * scale, height * TextLift, width - (left + right) * scale, height * 0.7f, 25 * scale, "Plum");
        var button = plus == null ? null : root.RoundButton("ui/boost/plus", width / 2 - 12 * scale, scale, 35 * scale, plus);
        return new IconCounter(root, picture, label, button);
    }

    /// <summary>A bar that fills from the left, with a text on it.</summary>
    public static ProgressView Progress(this GameObject parent, float x, float y, float width, Tone tone = Tone.Gold, float part = 0, string text = "")
    {
        const float height = 34;
        const float inset = 7;
        var frame = parent.Fill("ui/panel/bar_m", x, y, width, height);
        var fill = frame.GameObject.Fill("ui/panel/bar_m_fill_" + Theme.NameOf(tone), 0, 0, width - 2 * inset, height - 2 * inset);
        fill.Fill = FillKind.Horizontal;
        var label = frame.GameObject.Text(text, 0, height * TextLift, width - 30, height, 20, "Plum");
        var bar = frame.GameObject.Add<ProgressBar>(view => view.Bar = fill);
        bar.Value = part;
        return new ProgressView(bar, fill, label);
    }

    /// <summary>A reward on a small card with its count on the lower edge.</summary>
    public static RewardCell Reward(this GameObject parent, int type, string count, float x, float y, float size = 76)
    {
        var back = parent.Fill("ui/panel/cell", x, y, size, size, size / 101);
        back.GameObject.Name = "Reward";
        var icon = back.GameObject.Icon(RewardPictures.Of(type), 0, size * 0.06f, size * 0.68f, size * 0.68f);
        var label = back.GameObject.Text(count, 0, -size * 0.41f, size * 1.15f, size * 0.36f, size * 0.29f, "Brown");
        return new RewardCell(back.GameObject, back, icon, label);
    }

    /// <summary>A reward on a large card, with room for its count below the picture.</summary>
    public static RewardCell BigReward(this GameObject parent, int type, string count, float x, float y, float width = 109)
    {
        var back = parent.Picture("stage/cell", x, y, width);
        back.GameObject.Name = "Reward";
        var icon = back.GameObject.Icon(RewardPictures.Of(type), 0, width * 0.15f, width * 0.55f, width * 0.55f);
        var label = back.GameObject.Text(count, 0, -width * 0.3f, width * 0.9f, width * 0.34f, width * 0.24f, "Brown");
        return new RewardCell(back.GameObject, back, icon, label);
    }

    /// <summary>A booster slot; <see cref="BoosterSlot.Show"/> fills it.</summary>
    public static BoosterSlot Booster(this GameObject parent, int booster, float x, float y, float size = 85, Action? click = null)
    {
        var back = parent.Fill("ui/boost/slot", x, y, size, size, size / 100);
        var root = back.GameObject;
        root.Name = "Booster";
        var badge = root.Icon("ui/boost/count", size * 0.36f, -size * 0.39f, size * 0.46f, size * 0.41f);
        var slot = root.Add<BoosterSlot>(slot =>
        {
            slot.Back = back;
            slot.Button = back.MakeButton(click);
            slot.Icon = root.Icon("ui/boost/boost_1", 0, size * 0.02f, size * 0.74f, size * 0.74f);
            slot.Lock = root.Icon("ui/boost/lock", 0, size * 0.13f, size * 0.46f, size * 0.46f);
            slot.Lock.GameObject.Text("", 0, size * -0.41f, size * 0.8f, size * 0.28f, size * 0.23f, "Plum").GameObject.Add<UnlockLevelSign>(sign => sign.Booster = booster);
            slot.Badge = badge;
            slot.Count = badge.GameObject.Text("", 0, 1, size * 0.4f, size * 0.36f, size * 0.22f, "Pink");
        });
        badge.GameObject.Index = root.Children.Count;
        slot.Show(booster, BoosterSlot.Look.Owned);
        return slot;
    }

    /// <summary>A light line of a list, with a picture at the left and a text; returns the text.</summary>
    public static Label Row(this GameObject parent, string icon, string text, float x, float y, float width, float height = 84, string picture = "ui/panel/row")
    {
        var row = parent.Fill(picture, x, y, width, height);
        row.GameObject.Name = "Row";
        row.GameObject.Icon(icon, -width / 2 + height * 0.67f, height * 0.02f, height * 0.82f, height * 0.82f);
        var left = height * 1.33f;
        return row.GameObject.Text(text, left / 2 - 8, height * TextLift, width - left - 24, height * 0.8f, Theme.RowTextSize, align: HorizontalAlign.Left);
    }

    /// <summary>A card with a head for its name; returns the card.</summary>
    public static GameObject Card(this GameObject parent, Tone tone, string head, float x, float y, float width, float height)
    {
        var card = parent.Fill("ui/panel/card_" + Theme.NameOf(tone), x, y, width, height).GameObject;
        var label = card.Text(head, 0, 0, width - 40, 34, 24, Theme.TextOn(tone));
        label.GameObject.Anchor = new Vector2(0.5f, 1);
        label.GameObject.AnchoredPosition = new Vector2(0, -24);
        return card;
    }

    /// <summary>A ring that turns for as long as something is on its way, but for these real seconds at most; 0 sets no limit.</summary>
    public static LoadSocial Waiting(this GameObject parent, float x, float y, float seconds = 0, float size = 90)
    {
        var ring = parent.Picture("ui/waiting", x, y, size).GameObject;
        ring.Name = "Waiting";
        ring.Add<Turning>(static turning => turning.DegreesPerSecond = -300);
        var sign = ring.Add<LoadSocial>();
        if (seconds > 0) sign.SefDestroyLoad(seconds);
        return sign;
    }
}
