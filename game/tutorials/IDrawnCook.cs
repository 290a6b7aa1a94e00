namespace Talmoria;

/// <summary>A screen on which the cook is drawn already, so that she needs no second picture when she speaks there.</summary>
internal interface IDrawnCook
{
    BubbleShape Bubble { get; }

    /// <summary>The middle of the bubble beside her.</summary>
    Vector2 PlaceOfSpeech { get; }

    /// <summary>Whether she can speak of a thing herself: it stands on her screen, and nothing lies in between.</summary>
    bool CanSpeakOf(GameObject thing);
}
