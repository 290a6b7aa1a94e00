namespace Talmoria.Engine;

/// <summary>A component that shows a line of text and knows where its letters stand; an input field writes into it.</summary>
public interface ITextLine
{
    GameObject GameObject { get; }

    string Text { get; set; }

    /// <summary>Whether marks in the text are obeyed instead of shown.</summary>
    bool ReadsTags { get; set; }

    /// <summary>Whether lines that are too long go on in the next one.</summary>
    bool Wraps { get; set; }

    /// <summary>Height of a line in canvas units.</summary>
    float LineHeight { get; }

    /// <summary>Left edge of the letter at an index (UTF-16 units) in the object's own space; behind the last letter for the text's length.</summary>
    float CaretAt(int index);

    /// <summary>The index whose left edge is nearest to a place in the object's own space.</summary>
    int LetterAt(float x);
}
