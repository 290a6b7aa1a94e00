namespace Talmoria.Engine;

/// <summary>What is asked of an address.</summary>
public enum WebMethod
{
    Get,

    /// <summary>Only the length of what a Get would bring.</summary>
    Head,

    /// <summary>Sends fields as a form.</summary>
    Post,

    Delete,
}
