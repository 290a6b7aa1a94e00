using System.Globalization;

namespace Talmoria.Engine.Tests;

public sealed class TextLabelTests : UiFixture
{
    private static Label Text(string text, float width = 0, float height = 0, Action<Label>? prepare = null)
    {
        var label = Box("Text", 0, 0, width, height).Add<Label>();
        label.Text = text;
        prepare?.Invoke(label);
        return label;
    }

    [Theory]
    [InlineData("Serve three donuts today", 4, "Serve |three |donuts |today")]
    [InlineData("Free coins\nfor you", 0, "Free coins\n|for you")]
    [InlineData("Bien jou\u00E9\u00A0!", 5, "Bien |jou\u00E9\u00A0!")]
    [InlineData("Double-click -5 now", 5, "Double-|click -5 |now")]
    public void Lines_end_between_words(string text, float width, string lines)
    {
        var layout = new TextLayout();
        layout.Shape(text, true, 20, true);
        layout.Break(width);
        Assert.Equal(lines, string.Join('|', LinesOf(layout)));
    }

    [Theory]
    [InlineData("ครัว\u200B|สะอาด\u200B|พร้อม\u200B|เล่น")]
    [InlineData("ขอบคุณที่|เล่น|เกม |5 |วัน")]
    [InlineData("今|日|は、|暑|い。|ちょっ|と")]
    [InlineData("更|多|「顾|客」|5 |个")]
    [InlineData("更|多|顾\u2060客|来")]
    [InlineData("주방은 |준비됐고")]
    public void Scripts_without_spaces_have_their_own_places_to_end_a_line(string parts)
    {
        var text = parts.Replace("|", "");
        var found = string.Concat(text.Select((letter, i) => LineBreaks.MayBreak(text, i, LineBreaks.MarksWords(text)) ? "|" + letter : letter.ToString()));
        Assert.Equal(parts, found);
    }

    [Theory]
    [InlineData("กี่กี้กำเก่าที่นี้เป็นน้ำ")]
    [InlineData("Vie\u0323\u0302tna\u0301m")]
    public void A_word_without_room_is_split_between_letters_but_never_inside_one(string word)
    {
        var layout = new TextLayout();
        layout.Shape(word, true, 20, true);
        layout.Break(0.1f);
        var lines = LinesOf(layout).ToList();
        Assert.True(layout.SplitsWords && lines.Count > 4);
        Assert.Equal(word, string.Concat(lines));
        Assert.All(lines, line => Assert.True(char.IsLetter(line[0]) && line[0] is not ('า' or 'ำ' or 'ะ') && line[^1] is not ('เ' or 'แ'), line));
    }

    [Theory]
    [InlineData("שלום", "םולש")]
    [InlineData("Anna: שלום!", "Anna: םולש!")]
    [InlineData("שלום Anna 25", "Anna 25 םולש")]
    [InlineData("5 לבבות, 12:30", "12:30 ,תובבל 5")]
    [InlineData("Level 7\nשלב 7", "Level 7\n7 בלש")]
    public void Hebrew_runs_to_the_left_and_numbers_in_it_to_the_right(string text, string seen)
    {
        var label = Text(text, 600, 80, static label => label.Align = HorizontalAlign.Left);
        var lines = label.Arranged.Lines
            .Select(line => label.Arranged.Glyphs[line.First..line.End].ToArray().OrderBy(static glyph => glyph.Place.X))
            .Select(glyphs => string.Concat(glyphs.Select(glyph => text[glyph.Character])));
        Assert.Equal(seen, string.Concat(lines));
        Assert.Equal(-300, label.Arranged.Glyphs.ToArray().Min(static glyph => glyph.Place.X), 3);
    }

    [Fact]
    public void The_caret_goes_to_the_left_in_Hebrew()
    {
        var label = Text("שלום", 200, 30);
        Assert.True(label.CaretAt(0) > label.CaretAt(1) && label.CaretAt(3) > label.CaretAt(4));
        for (var i = 0; i <= 4; i++) Assert.Equal(i, label.LetterAt(label.CaretAt(i) + 0.1f));
    }

    [Fact]
    public void A_letter_that_no_font_has_can_be_seen()
    {
        Text("\uE123", 100, 40);
        var painter = new Painter();
        Draw(painter, 1);
        Assert.Equal(4, painter.VertexCount);
    }

    [EmojiFact]
    public void Emojis_keep_their_colours_and_are_one_letter_however_they_are_composed()
    {
        var label = Text("👩‍🍳👍🏽❤️", 400, 40, static label => (label.Style, label.Color) = ("Plum", Color.Black.WithAlpha(0.5f)));
        var painter = new Painter();
        Draw(painter, 1);
        Assert.Equal(3, label.LetterCount);
        Assert.Equal(Enumerable.Repeat(0x80808080, 12), painter.Vertices[..painter.VertexCount].Select(static corner => corner.Color));
    }

    [Fact]
    public void Best_fit_takes_the_largest_size_that_fits_and_stops_at_the_smallest()
    {
        var label = Text("Continue", 400, 60, label => (label.Size, label.BestFit, label.MinSize) = (40, true, 12));
        Assert.Equal(40, label.FittedSize);
        label.GameObject.Size = new Vector2(100, 60);
        var fitted = label.FittedSize;
        Assert.InRange(fitted, 13, 39);
        label.BestFit = false;
        label.Size = fitted;
        Assert.True(label.Measure().X <= 101);
        label.Size = fitted + 2;
        Assert.True(label.Measure().X > 100);
        label.BestFit = true;
        label.GameObject.Size = new Vector2(5, 60);
        Assert.Equal(12, label.FittedSize);
    }

    [Fact]
    public void Tags_change_letters_without_being_letters_and_unknown_ones_are_text()
    {
        var label = Text("<color=yellow>+5</color> <size=48>x</size><3 <i>");
        Assert.Equal("+5 x<3 <i>".Length, label.LetterCount);
        Assert.False(label.IsLetterVisible(2));
        Assert.True(label.IsLetterVisible(3));
        var tall = label.PreferredSize.Y;
        label.Text = "+5 x<3 <i>";
        Assert.True(tall > label.PreferredSize.Y * 1.9f);
        label.ReadsTags = false;
        label.Text = "<b>me</b>";
        Assert.Equal(9, label.LetterCount);
    }

    [Fact]
    public void The_caret_stands_where_letters_begin()
    {
        var label = Text("Anna", 200, 30, label => label.Align = HorizontalAlign.Left);
        Assert.Equal(-100, label.CaretAt(0));
        for (var i = 0; i <= 4; i++) Assert.Equal(i, label.LetterAt(label.CaretAt(i) + 0.1f));
        label.Text = "";
        Assert.Equal(-100, label.CaretAt(0));
        Assert.Equal(0, label.LetterAt(50));
    }

    [Fact]
    public void A_text_that_is_too_long_can_end_in_dots()
    {
        var label = Text("A very long name of a player", 120, 30, label => (label.Overflow, label.Wraps) = (Overflow.Shorten, false));
        var shown = label.LetterCount;
        Assert.InRange(shown, 5, 20);
        Assert.Equal("A very long name of a player".Length, Text("A very long name of a player").LetterCount);
        label.GameObject.Size = new Vector2(600, 30);
        Assert.Equal("A very long name of a player".Length, label.LetterCount);
    }

    [Fact]
    public void A_running_counter_needs_no_new_pictures_and_hardly_any_memory()
    {
        var label = Text("0123456789", 300, 40, label => label.Style = "Plum");
        var painter = new Painter();
        Draw(painter, 30);
        var numbers = Enumerable.Range(100, 400).Select(number => number.ToString(CultureInfo.InvariantCulture)).ToArray();
        label.Text = numbers[0];
        Draw(painter, 30);
        var images = GlyphAtlas.ImageCount;

        var before = GC.GetAllocatedBytesForCurrentThread();
        foreach (var number in numbers)
        {
            label.Text = number;
            Draw(painter, 1);
        }
        Assert.True((GC.GetAllocatedBytesForCurrentThread() - before) / numbers.Length < 1000);
        Assert.Equal(images, GlyphAtlas.ImageCount);

        before = GC.GetAllocatedBytesForCurrentThread();
        Draw(painter, 100);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    [Fact]
    public void Smoothing_a_letter_mixes_in_nothing_of_what_lies_beside_it()
    {
        var images = Enumerable.Range(20, 60)
            .Select(static glyph => GlyphAtlas.Get(Fonts.Main(true), (ushort)glyph, 30, new GlyphShape(0.1f, true, 0.05f)))
            .Where(static image => image.Uv.Width > 0)
            .ToArray();
        var reach = new Vector2(0.5f / images[0].Page.Width, 0.5f / images[0].Page.Height);
        var areas = images.Select(image => new Rect(image.Uv.X - reach.X, image.Uv.Y - reach.Y, image.Uv.Width + 2 * reach.X, image.Uv.Height + 2 * reach.Y)).ToArray();
        for (var i = 0; i < areas.Length; i++)
        {
            Assert.All(areas[..i], other => Assert.InRange(Math.Min(areas[i].Intersect(other).Width, areas[i].Intersect(other).Height), 0, reach.X / 10));
        }
    }

    [Fact]
    public void A_text_that_was_measured_after_it_had_changed_is_drawn_as_it_is_now()
    {
        var label = Text("Go", 400, 60);
        var painter = new Painter();
        Draw(painter, 2);
        label.Text = "A much longer text";
        Assert.Equal(1, label.LineCount);
        var said = new List<string>();
        var former = Log.Written;
        Log.Written = said.Add;
        Draw(painter, 2);
        Log.Written = former;
        Assert.Empty(said);
    }

    [Theory]
    [InlineData("Lucky wheel", 1)]
    [InlineData("Lucky\nwheel", 1)]
    [InlineData("שלום", 1)]
    [InlineData("<color=red>L</color>ucky", 5)]
    public void A_text_of_one_look_is_drawn_at_once_where_its_letters_would_be(string text, int pictures)
    {
        var painter = new Painter();
        var label = Text(text, 300, 80);
        Draw(painter, 1);
        var (low, high) = Reach(painter);

        label.GameObject.Destroy();
        Text(text, 300, 80, static label => label.IsOnePicture = true);
        Draw(painter, 1);
        Assert.Equal(4 * pictures, painter.VertexCount);
        var joined = Reach(painter);
        Assert.InRange(Vector2.Distance(low, joined.Low), 0, 1.5f);
        Assert.InRange(Vector2.Distance(high, joined.High), 0, 1.5f);

        static (Vector2 Low, Vector2 High) Reach(Painter painter)
        {
            var places = painter.Vertices[..painter.VertexCount].Select(static corner => corner.Position).ToArray();
            return (places.Aggregate(Vector2.Min), places.Aggregate(Vector2.Max));
        }
    }

    private static void Draw(Painter painter, int frames)
    {
        for (var i = 0; i < frames; i++)
        {
            painter.Begin();
            Renderer.Draw(painter);
        }
    }

    private static IEnumerable<string> LinesOf(TextLayout layout)
    {
        for (var i = 0; i < layout.Lines.Count; i++)
        {
            var start = layout.Glyphs[layout.Lines[i].First].Character;
            var end = i + 1 < layout.Lines.Count ? layout.Glyphs[layout.Lines[i + 1].First].Character : layout.Characters.Length;
            yield return layout.Characters[start..end].ToString();
        }
    }
}
