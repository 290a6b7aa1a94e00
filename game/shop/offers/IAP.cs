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
        public string LstIDBoost { get; set; } = "[]";

        public string LstReward { get; set; } = "[]";

        public int LevelUnlock { get; set; }

        /// <summary>Minutes that the offer lasts.</summary>
        public int TimeCountDown { get; set; }

        public int Bonus { get; set; }

        /// <summary>1 when the offer may open by itself, 2 when it does so every time anew.</summary>
        public int ShowPopup { get; set; }

        private string Mark => $"Buy_{Lable}";

        /// <summary>Whether players have come far enough for it and may still take it.</summary>
        public bool IsOffered() => ShowPopup != 0 && GameData.OnGetLevel(1) >= LevelUnlock && !StoredSettings.Has(Mark);

        public void NoteTaken() => StoredSettings.SetText(Mark, "Ok");

        public void OfferAgain() => StoredSettings.Delete(Mark);

        public Offer ToOffer(string key, string popup) =>
            new(key, popup, $"IAP{Lable}", RewardList.Read(LstIDBoost, LstReward, Lable));
    }

    /// <summary>A pack by its number: 1 no ads, 3 black friday, 4 happy weekend.</summary>
    public static IAPObject Pack(int number) => ConnectDB._objIAP.GetValueOrDefault(number) ?? new IAPObject();
}
