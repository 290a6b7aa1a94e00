using System.Text.Json.Nodes;

namespace Talmoria.GameServer;

/// <summary>How far a save has come, and which one of two goes on. The game and its server read every save in this way.</summary>
public sealed record StorageData
{
    private const int Worlds = 3;

    /// <summary>The newest open world.</summary>
    public int mapId { get; init; } = 1;

    /// <summary>The highest open level there.</summary>
    public int levelId { get; init; } = 1;

    public int coins { get; init; }

    public int playerGem { get; init; }

    /// <summary>The coins with which a world begins.</summary>
    public static int FirstCoins(int world) => world == 1 ? 200 : 0;

    /// <summary>Reads a save by its parts.</summary>
    public static StorageData Of(Func<string, JsonObject?> part)
    {
        for (var id = Worlds; ; id--)
        {
            var world = part($"world{id}_i");
            var level = Texts.Number(world?["unlock"]);
            if (level <= 0 && id > 1) continue;
            return new StorageData { mapId = id, levelId = Math.Max(1, level), coins = Texts.Number(world?["map_coin"], FirstCoins(id)), playerGem = Texts.Number(part("cr_i")?["pg"]) };
        }
    }

    /// <summary>Whether this save, the server's, replaces the one of a device. Whoever has just played has spent something, so that after a push only levels count.</summary>
    public bool Replaces(StorageData own, SaveMoment moment) => (mapId, levelId).CompareTo((own.mapId, own.levelId)) switch
    {
        > 0 => true,
        < 0 => false,
        _ => moment switch
        {
            SaveMoment.Start => playerGem > own.playerGem,
            SaveMoment.Map => playerGem > own.playerGem || coins > own.coins,
            _ => false,
        },
    };
}
