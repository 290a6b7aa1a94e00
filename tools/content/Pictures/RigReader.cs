using System.Text.Json.Nodes;

namespace Talmoria.ContentTool.Pictures;

/// <summary>Reads rigs and merges each with the bases that it builds on.</summary>
internal sealed class RigReader(string artFolder)
{
    private static readonly string[] Sections = ["parts", "swap", "animations", "pose"];

    public static bool IsRig(JsonObject data) => data.ContainsKey("parts") || data.ContainsKey("base");

    public Rig Read(string file)
    {
        var data = Merge(file, []);
        var swap = data["swap"] is JsonObject materials ? materials.ToDictionary(pair => pair.Key, pair => (string)pair.Value!) : [];
        data.Remove("swap");
        RigPose.Apply(data, file);
        var rig = new Rig(Path.ChangeExtension(file, null), data, swap);
        Check(rig);
        return rig;
    }

    private JsonObject Merge(string file, HashSet<string> above)
    {
        if (!above.Add(file)) throw new ContentException(file, "is its own base");
        var own = JsonFile.Read(artFolder, file);
        if ((string?)own["base"] is not { } baseFile) return own;
        if (!File.Exists(Path.Combine(artFolder, baseFile))) throw new ContentException(file, $"there is no base \"{baseFile}\"");
        var merged = Merge(baseFile, above);
        foreach (var section in Sections)
        {
            if (own[section] is not JsonObject changes) continue;
            if (merged[section] is not JsonObject target) merged[section] = target = [];
            foreach (var (name, change) in changes)
            {
                if (change == null) target.Remove(name);
                else if (section == "parts" && target[name] is JsonObject part) Apply(change.AsObject(), part);
                else target[name] = change.DeepClone();
            }
        }
        return merged;
    }

    private static void Apply(JsonObject changes, JsonObject part)
    {
        foreach (var (key, value) in changes) part[key] = value?.DeepClone();
    }

    private static void Check(Rig rig)
    {
        foreach (var (name, part) in rig.Parts)
        {
            if ((string?)part!["parent"] is { } parent && !rig.Parts.ContainsKey(parent)) throw new ContentException(rig.File, $"the parent \"{parent}\" of \"{name}\" is missing");
        }
        if (rig.Data["animations"] is not JsonObject animations) return;
        foreach (var (animation, content) in animations)
        {
            if (content!["tracks"] is not JsonObject tracks) throw new ContentException(rig.File, $"the animation \"{animation}\" has no tracks");
            if (tracks.FirstOrDefault(track => !rig.Parts.ContainsKey(track.Key)).Key is { } missing)
            {
                throw new ContentException(rig.File, $"the animation \"{animation}\" moves \"{missing}\", which is no part");
            }
        }
    }
}
