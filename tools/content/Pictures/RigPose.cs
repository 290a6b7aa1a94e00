using System.Text.Json.Nodes;

namespace Talmoria.ContentTool.Pictures;

/// <summary>Lets a figure wait in its own pose: the section "pose" turns parts otherwise than its base does while it idles, and when a gesture begins and ends.</summary>
internal static class RigPose
{
    private const string Waiting = "idle";
    private const float StartOfGesture = 0.12f;

    public static void Apply(JsonObject data, string file)
    {
        if (data["pose"] is not JsonObject pose) return;
        data.Remove("pose");
        foreach (var (part, turned) in pose)
        {
            if (data["parts"]![part] is not { } rest) throw new ContentException(file, $"the pose turns \"{part}\", which is no part");
            var by = (float)turned! - ((float?)rest["rot"] ?? 0);
            foreach (var (name, animation) in data["animations"]!.AsObject())
            {
                if (name == Waiting || !((bool?)animation!["loop"] ?? false)) Turn(animation!, part, by, name == Waiting);
            }
        }
    }

    private static void Turn(JsonNode animation, string part, float by, bool isWaiting)
    {
        var tracks = animation["tracks"]!.AsObject();
        var isStill = tracks[part] == null;
        if (isStill) tracks[part] = new JsonArray(new JsonObject { ["t"] = 0f, ["rot"] = 0f });
        var end = (float)animation["length"]!;
        foreach (var key in tracks[part]!.AsArray())
        {
            var time = (float)key!["t"]!;
            if (key["rot"] is { } angle && (isWaiting || isStill || time < StartOfGesture || time >= end)) key["rot"] = (float)angle + by;
        }
    }
}
