namespace Talmoria;

/// <summary>The packs that are offered for a time.</summary>
public static partial class IAP
{
    /// <summary>A pack of the table "IAPPack".</summary>
    public sealed class IAPObject
    {
        public int ID { get; set; }

        public string Lable { get; set; } = "";

        /// <summary>The kinds and amounts of its contents, as JSON arrays.</summary>
        public string LstIDBoost { get; set; } = "";

        public string LstReward { get; set; } = "";

        public int LevelUnlock { get; set; }

        public int TimeCountDown { get; set; }

        public int Bonus { get; set; }

        /// <summary>1 when the offer may open by itself.</summary>
        public int ShowPopup { get; set; }

        /// <summary>The contents once the offer has read them.</summary>
        public List<int> LstBoost { get; set; } = [];

        public List<int> LstQuantityReward { get; set; } = [];
    }
}
