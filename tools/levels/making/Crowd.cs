namespace Talmoria.Levels;

/// <summary>Who comes to a level.</summary>
internal enum Crowd
{
    /// <summary>Some want one dish, some two, a few three.</summary>
    Mixed,

    /// <summary>Everybody wants one thing, at once.</summary>
    Hasty,

    /// <summary>Nearly all want to drink, and now and then somebody is very hungry.</summary>
    Thirsty,

    /// <summary>Everybody wants three things and has time for it.</summary>
    Families,

    /// <summary>Most want what is newest.</summary>
    Curious,
}
