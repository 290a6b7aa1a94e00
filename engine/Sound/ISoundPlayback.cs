namespace Talmoria.Engine;

/// <summary>One sound on its way to the ears of the player.</summary>
internal interface ISoundPlayback
{
    /// <summary>Whether it begins again by itself until it is ended.</summary>
    bool Loops { get; }

    void Change(float volume, float speed);

    void Hold(bool hold);

    void End();
}
