namespace Talmoria;

/// <summary>How a kitchen keeps its drinks.</summary>
public enum TypeJuice
{
    /// <summary>One machine with a moving nozzle fills cup after cup.</summary>
    Type1,

    /// <summary>Each drink has its own station.</summary>
    Type2,

    /// <summary>Each drink has its own station, which is animated itself.</summary>
    Type3,
}
