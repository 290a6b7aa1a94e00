using Talmoria.Engine;

namespace Talmoria.Tests;

/// <summary>Popups that open by themselves once. Whoever has come far has seen them.</summary>
public static class SeenPopups
{
    /// <summary>The settings that remember it.</summary>
    private static readonly string[] Marks = ["isShowSP", "isShowDaily"];

    public static void Remember()
    {
        foreach (var mark in Marks) StoredSettings.SetInt(mark, 1);
    }
}
