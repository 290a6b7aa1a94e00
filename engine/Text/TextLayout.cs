using System.Text;
using HarfBuzz = HarfBuzzSharp;

namespace Talmoria.Engine;

/// <summary>Shapes a text and breaks it into lines. All memory is kept for the next text.</summary>
internal sealed class TextLayout
{
    private const char Ellipsis = '…';
    private const float ThaiHeight = 1.5f;
    private const float NormalHeight = 1.25f;
    private const float Tolerance = 0.001f;
    private const int BalanceSteps = 6;

    private static readonly HarfBuzz.Buffer Buffer = new();
    private static readonly Stack<TextLook> OpenLooks = [];

    private readonly List<TextLook> looks = [];
    private readonly List<TextLine> lines = [];
    private char[] characters = new char[16];
    private byte[] lookOf = new byte[16];
    private byte[] levelOf = new byte[16];
    private TextGlyph[] glyphs = new TextGlyph[16];
    private int length;
    private int glyphCount;

    /// <summary>The text without its tags.</summary>
    public ReadOnlySpan<char> Characters => characters.AsSpan(0, length);

    public Span<TextGlyph> Glyphs => glyphs.AsSpan(0, glyphCount);

    public List<TextLine> Lines => lines;

    public int LetterCount => glyphCount == 0 ? 0 : glyphs[glyphCount - 1].Letter + 1;

    /// <summary>Normal distance of two lines as a fraction of the letter size.</summary>
    public float LineHeight { get; private set; }

    /// <summary>Whether the last lines had to split a word.</summary>
    public bool SplitsWords { get; private set; }

    public TextLook Look(int index) => looks[index];

    /// <summary>Takes a new text. Sizes in tags are meant for this letter size.</summary>
    public void Shape(ReadOnlySpan<char> text, bool heavy, float size, bool readsTags)
    {
        ReadCharacters(text, heavy, readsTags);
        ShapeCharacters(size);
    }

    /// <summary>Keeps only the first characters of the text, with "…" behind them.</summary>
    public void Shorten(int count, float size)
    {
        while (count > 0 && LineBreaks.IsSpace(characters[count - 1])) count--;
        lookOf[count] = lookOf[Math.Max(0, count - 1)];
        characters[count] = Ellipsis;
        length = count + 1;
        ShapeCharacters(size);
    }

    /// <summary>Breaks the text into lines of at most this width; 0 breaks only where the text says so.</summary>
    public void Break(float width)
    {
        lines.Clear();
        SplitsWords = false;
        var marksWords = LineBreaks.MarksWords(Characters);
        var first = 0;
        var pen = 0f;
        var inked = 0f;
        (int At, float Width) word = default, letter = default;
        for (var i = 0; i < glyphCount; i++)
        {
            ref readonly var glyph = ref glyphs[i];
            var at = glyph.Character;
            if (i > first && at != glyphs[i - 1].Character)
            {
                if (characters[at - 1] == '\n') Close(i, inked);
                else if (LineBreaks.MayBreak(Characters, at, marksWords)) word = letter = (i, inked);
                else if (LineBreaks.MaySplit(Characters, at)) letter = (i, inked);
            }
            pen += glyph.Advance;
            if (!LineBreaks.IsSpace(characters[at])) inked = pen;
            if (width <= 0 || inked <= width + Tolerance) continue;
            if (word.At <= first && letter.At <= first) continue;
            if (word.At <= first) SplitsWords = true;
            var (end, endWidth) = word.At > first ? word : letter;
            Close(end, endWidth);
            i = end - 1;
        }
        lines.Add(new TextLine(first, glyphCount, inked, ScaleOf(first, glyphCount)));

        void Close(int end, float endWidth)
        {
            lines.Add(new TextLine(first, end, endWidth, ScaleOf(first, end)));
            first = end;
            pen = inked = 0;
            word = letter = default;
        }
    }

    /// <summary>Makes lines of similar width, as many as before.</summary>
    public void Balance(float width)
    {
        var count = lines.Count;
        if (count < 2 || width <= 0 || SplitsWords || Characters.Contains('\n')) return;
        var low = width / 2;
        var high = width;
        for (var i = 0; i < BalanceSteps; i++)
        {
            var middle = (low + high) / 2;
            Break(middle);
            if (lines.Count > count || SplitsWords) low = middle;
            else high = middle;
        }
        Break(high);
    }

    public float Width
    {
        get
        {
            var widest = 0f;
            foreach (var line in lines) widest = Math.Max(widest, line.Width);
            return widest;
        }
    }

    /// <summary>Height of all lines, where the distance of lines is a multiple of the normal one.</summary>
    public float Height
    {
        get
        {
            var height = 0f;
            foreach (var line in lines) height += line.Scale;
            return height * LineHeight;
        }
    }

    private float ScaleOf(int first, int end)
    {
        var largest = 0f;
        for (var i = first; i < end; i++) largest = Math.Max(largest, glyphs[i].Scale);
        return largest == 0 ? 1 : largest;
    }

    private void ReadCharacters(ReadOnlySpan<char> text, bool heavy, bool readsTags)
    {
        length = 0;
        looks.Clear();
        looks.Add(new TextLook(null, 0, 1, heavy));
        if (characters.Length <= text.Length)
        {
            characters = new char[text.Length + 16];
            lookOf = new byte[text.Length + 16];
            levelOf = new byte[text.Length + 16];
        }
        if (!readsTags || !text.Contains('<'))
        {
            text.CopyTo(characters);
            length = text.Length;
            Array.Clear(lookOf, 0, length);
            return;
        }
        OpenLooks.Clear();
        OpenLooks.Push(looks[0]);
        byte look = 0;
        for (var i = 0; i < text.Length; i++)
        {
            if (text[i] == '<' && TextTags.Read(text[i..], OpenLooks) is var tagLength and > 0)
            {
                i += tagLength - 1;
                look = NumberOf(OpenLooks.Peek());
                continue;
            }
            lookOf[length] = look;
            characters[length++] = text[i];
        }
    }

    private byte NumberOf(TextLook look)
    {
        var number = looks.IndexOf(look);
        if (number >= 0) return (byte)number;
        if (looks.Count > byte.MaxValue) return 0;
        looks.Add(look);
        return (byte)(looks.Count - 1);
    }

    private void ShapeCharacters(float size)
    {
        glyphCount = 0;
        LineHeight = NormalHeight;
        TextDirections.Find(Characters, levelOf.AsSpan(0, length));
        FontFace? face = null;
        var start = 0;
        for (var i = 0; i < length;)
        {
            if (Rune.DecodeFromUtf16(characters.AsSpan(i, length - i), out var letter, out var used) != System.Buffers.OperationStatus.Done) letter = Rune.ReplacementChar;
            if (LineBreaks.IsThai(characters[i])) LineHeight = ThaiHeight;
            var next = Fonts.For(letter, face, looks[lookOf[i]].Heavy);
            if (i > start && (next != face || lookOf[i] != lookOf[start] || levelOf[i] != levelOf[start] || characters[i - 1] == '\n' || characters[i] == '\n'))
            {
                ShapeStretch(face!, start, i, size);
                start = i;
            }
            face = next;
            i += used;
        }
        if (face != null) ShapeStretch(face, start, length, size);
    }

    private void ShapeStretch(FontFace face, int start, int end, float size)
    {
        var look = looks[lookOf[start]];
        var scale = look.Scale * (look.Size > 0 ? look.Size / size : 1);
        Buffer.ClearContents();
        Buffer.AddUtf16(Characters, start, end - start);
        Buffer.GuessSegmentProperties();
        var level = levelOf[start];
        var runsToLeft = level % 2 == 1;
        Buffer.Direction = runsToLeft ? HarfBuzz.Direction.RightToLeft : HarfBuzz.Direction.LeftToRight;
        face.Shape(Buffer);
        var infos = Buffer.GetGlyphInfoSpan();
        var places = Buffer.GetGlyphPositionSpan();
        if (glyphCount + infos.Length > glyphs.Length) Array.Resize(ref glyphs, Math.Max(glyphs.Length * 2, glyphCount + infos.Length));
        for (var at = 0; at < infos.Length; at++)
        {
            var i = runsToLeft ? infos.Length - 1 - at : at;
            var character = (int)infos[i].Cluster;
            var isLineEnd = characters[character] is '\n' or '\r';
            var letter = glyphCount == 0 ? 0 : glyphs[glyphCount - 1].Letter + (glyphs[glyphCount - 1].Character == character ? 0 : 1);
            glyphs[glyphCount++] = new TextGlyph
            {
                Face = face,
                Level = level,
                Id = isLineEnd ? (ushort)0 : (ushort)infos[i].Codepoint,
                Character = character,
                Letter = letter,
                Look = lookOf[start],
                Scale = scale,
                Advance = isLineEnd ? 0 : FontFace.ToEm(places[i].XAdvance) * scale,
                Offset = new Vector2(FontFace.ToEm(places[i].XOffset), FontFace.ToEm(places[i].YOffset)) * scale,
            };
        }
    }
}
