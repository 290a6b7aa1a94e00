namespace Talmoria;

/// <summary>The packs that the map offers one after the other.</summary>
public static partial class FeaturePackData
{
    /// <summary>A pack of the table "FeaturePack".</summary>
    public sealed class FeatureData
    {
        public int ID { get; set; }

        public int Gem { get; set; }

        /// <summary>Minutes of free hearts.</summary>
        public int IH { get; set; }

        public int Coin { get; set; }

        public List<int> LstIDBoost { get; set; } = [];

        public List<int> LstQuantityReward { get; set; } = [];

        public int LevelUnlock { get; set; }

        /// <summary>Hours that the offer lasts.</summary>
        public int TimeCountDown { get; set; }

        public int Bonus { get; set; }
    }
}
