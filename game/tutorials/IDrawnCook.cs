namespace Talmoria;

/// <summary>A screen on which the cook or another host is drawn already, so that nobody else has to come to speak there.</summary>
internal interface IDrawnCook
{
    BubbleShape Bubble { get; }

    /// <summary>The middle of the bubble beside them.</summary>
    Vector2 PlaceOfSpeech { get; }

    /// <summary>Whether they can speak of a thing: it stands on their screen, and nothing lies in between.</summary>
    bool CanSpeakOf(GameObject thing);
}
