using System.Text.Json.Nodes;

namespace Talmoria.ContentTool.Pictures;

/// <summary>A rig after all its bases have been merged into it.</summary>
internal sealed record Rig(string Name, JsonObject Data, IReadOnlyDictionary<string, string> Swap)
{
    public string File => Name + ".json";

    public JsonObject Parts => Data["parts"]!.AsObject();

    /// <summary>The objects that name a picture: parts, skins and keys of animations.</summary>
    public IEnumerable<JsonObject> PictureUsers()
    {
        var keys = Data["animations"] is JsonObject animations
            ? animations.SelectMany(animation => animation.Value!["tracks"]!.AsObject()).SelectMany(track => track.Value!.AsArray()).Select(key => key!.AsObject())
            : [];
        var clothes = Data["skins"] is JsonObject skins ? skins.SelectMany(skin => skin.Value!.AsObject()).Select(part => part.Value!.AsObject()) : [];
        return Parts.Select(part => part.Value!.AsObject()).Concat(clothes).Concat(keys).Where(user => user.ContainsKey("svg"));
    }
}
