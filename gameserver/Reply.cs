using System.Text.Json.Nodes;

namespace Talmoria.GameServer;

/// <summary>What a call is answered with. Status 0 means that it was done.</summary>
internal sealed record Reply(int Status, JsonNode? Data = null, string Message = "")
{
    public static Reply Done => new(0);

    public static Reply Refused => new(1);

    /// <summary>There is nothing to tell, and nothing wrong with having asked.</summary>
    public static Reply None => new(1, new JsonObject());

    /// <summary>Tells the player why, by the term of a text.</summary>
    public static Reply RefusedFor(string reason) => new(1, new JsonObject { ["msg"] = reason });

    public static implicit operator Reply(JsonNode data) => new(0, data);

    public string ToJson() => new JsonObject { ["status"] = $"{Status}", ["data"] = Data ?? new JsonObject(), ["msg"] = Message, ["msg_params"] = "{}" }.ToJsonString();
}
