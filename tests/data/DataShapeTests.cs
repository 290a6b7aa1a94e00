using System.Collections;
using System.Globalization;
using System.Text.Json;
using Talmoria.Engine;

namespace Talmoria.Tests;

/// <summary>Every column of a table is one that the game knows, and has its kind.</summary>
public sealed class DataShapeTests : DataFixture
{
    /// <summary>The tables that belong to the game server or to features that read them by names of their own.</summary>
    private static readonly string[] WithoutRecord =
        ["BonusPass*", "IAPPrice", "IAPSpinWheelPack", "KeysIAPBundle", "KeysIAPGem", "ProcessMission*"];

    private static readonly Dictionary<string, Type> Records = new()
    {
        ["Achievement"] = typeof(Dictionary<int, TableAchievement>),
        ["Ads"] = typeof(TableAds),
        ["AdsDecoMission"] = typeof(List<AdsDecoMission>),
        ["AdsType*"] = typeof(Dictionary<int, TableFreeBoostAds>),
        ["BoostShop"] = typeof(Dictionary<int, TableBoostShop>),
        ["BundleNew"] = typeof(Dictionary<int, TableBundle>),
        ["CoinCombo"] = typeof(TableCoinCombo),
        ["CompleteWorld"] = typeof(Dictionary<int, TableCompleteWorld>),
        ["ConfigFood"] = typeof(Dictionary<int, Dictionary<int, List<int>>>),
        ["ControlKey_*"] = typeof(Dictionary<int, TableControlKey>),
        ["ControllModeCus"] = typeof(TableStateMoveCus),
        ["CreateTeam"] = typeof(TableCreateTeam),
        ["Cus_Order*"] = typeof(Dictionary<int, List<TableCusOrder>>),
        ["DailyBonus"] = typeof(Dictionary<int, TableDailyBonus>),
        ["DailyOffer"] = typeof(Dictionary<int, DailyOfferItem>),
        ["DailyOfferStage"] = typeof(Dictionary<int, DailyOfferStage>),
        ["DailyTask"] = typeof(Dictionary<int, List<TableDailyTask>>),
        ["DailyTaskGif"] = typeof(Dictionary<int, List<GiftBoxDaily>>),
        ["DailyTaskRefresh"] = typeof(Dictionary<int, DailyTaskRefresh>),
        ["DownLoadBundle"] = typeof(Dictionary<int, ItemDownload>),
        ["EventTournamentInfo"] = typeof(EventTournamentInfo),
        ["ExchanceCoinShop"] = typeof(List<ItemExchanceCoinData>),
        ["ExtraLevel"] = typeof(Dictionary<int, ExtraLevelDB>),
        ["FBLogin"] = typeof(TableFBLogin),
        ["FeaturePack"] = typeof(Dictionary<int, FeaturePackData.FeatureData>),
        ["FlashSale"] = typeof(Dictionary<int, FlashSaleItem>),
        ["FoodFest"] = typeof(FoodFestData),
        ["GamePlay*"] = typeof(Dictionary<int, TableGameplay>),
        ["GemRestConvert"] = typeof(Dictionary<int, TableConvertGem>),
        ["GetPriceFood"] = typeof(Dictionary<int, Dictionary<int, List<int>>>),
        ["GiftDaily"] = typeof(Dictionary<int, TableDailyGift>),
        ["GiftWeekly"] = typeof(Dictionary<int, TableWeeklyGift>),
        ["GiftboxLandmark"] = typeof(List<GiftboxLandmarkData>),
        ["HandController"] = typeof(Dictionary<string, int>),
        ["IAPCountry"] = typeof(Dictionary<int, AdsCountryItem>),
        ["IAPPack"] = typeof(Dictionary<int, IAP.IAPObject>),
        ["IAP_*"] = typeof(Dictionary<int, PackItem>),
        ["Language"] = typeof(TableLanguage),
        ["Map"] = typeof(Dictionary<int, MapData>),
        ["MissionBig*"] = typeof(Dictionary<int, MissionBigData>),
        ["Mission*"] = typeof(Dictionary<int, MisionData>),
        ["MoreGame"] = typeof(Dictionary<string, MoreGame>),
        ["MoreTutorialGP"] = typeof(List<MyArray>),
        ["NumAvatarFrame"] = typeof(AvatarFrame),
        ["PiggyData"] = typeof(Dictionary<int, PiggyData>),
        ["RateAds"] = typeof(TableRateAds),
        ["RemoteAdsInter"] = typeof(Dictionary<int, ItemAdsInter>),
        ["Restaurant"] = typeof(Dictionary<int, Restaurant>),
        ["Revert_Upgrade"] = typeof(Dictionary<int, RevertUpgrade>),
        ["RewardAdsMap"] = typeof(Dictionary<int, ItemRewardAdsMap>),
        ["RewardAllStar"] = typeof(TableRewardFullStarRes),
        ["RewardWatchVideo"] = typeof(Dictionary<int, TableRewardVideo>),
        ["Reward_Box"] = typeof(Dictionary<int, List<ItemRewardBox>>),
        ["SeasonPass_LastGift*"] = typeof(List<LastGiftSSPData>),
        ["SeasonPass*"] = typeof(Dictionary<int, SeasonPassItemData>),
        ["Shop"] = typeof(Dictionary<int, TableShop>),
        ["SpinWheel"] = typeof(Dictionary<int, SpinWheelData>),
        ["StarterKitNew"] = typeof(Dictionary<int, TableStarterKit>),
        ["StarterPack"] = typeof(Dictionary<int, PackItem>),
        ["TestButton"] = typeof(Dictionary<string, TableTestButton>),
        ["ThanksUpdate"] = typeof(ItemThankUpdate),
        ["Tutorials"] = typeof(List<StepTut>),
        ["TypeUser"] = typeof(Dictionary<int, ItemTypeUser>),
        ["UnlockButton"] = typeof(UnlockButton),
        ["Upgrade*"] = typeof(Dictionary<int, List<ItemUpgrade>>),
        ["Version"] = typeof(TableVersion),
        ["VersionBundle"] = typeof(Dictionary<string, string>),
        ["VersionFile"] = typeof(Dictionary<string, string>),
        ["VolumeMusic"] = typeof(List<TableVolumeMusic>),
        ["WelcomeBack"] = typeof(Dictionary<int, ItemRewardWelcomeback>),
        ["ZoneOffer"] = typeof(Dictionary<int, PackItem>),
    };

    [Fact]
    public void Every_table_has_the_columns_of_its_record()
    {
        foreach (var file in Directory.GetFiles(ContentFolder.File("tables"), "*.json"))
        {
            var name = Path.GetFileNameWithoutExtension(file);
            using var table = JsonDocument.Parse(File.ReadAllText(file));
            if (Records.FirstOrDefault(record => Fits(name, record.Key)).Value is { } type) Compare(name, table.RootElement, type);
            else Rule(WithoutRecord.Any(pattern => Fits(name, pattern)), $"{name}: nothing tells what is in it");
        }
    }

    private static bool Fits(string name, string pattern) => pattern.EndsWith('*') ? name.StartsWith(pattern[..^1], StringComparison.Ordinal) : name == pattern;

    private void Compare(string place, JsonElement value, Type type)
    {
        var isRight = Type.GetTypeCode(type) switch
        {
            TypeCode.Int32 => value.ValueKind == JsonValueKind.Number && value.TryGetInt32(out _),
            TypeCode.Single or TypeCode.Double => value.ValueKind == JsonValueKind.Number,
            TypeCode.String => value.ValueKind == JsonValueKind.String,
            TypeCode.Boolean => value.ValueKind is JsonValueKind.True or JsonValueKind.False,
            _ => value.ValueKind == (type.IsAssignableTo(typeof(IList)) ? JsonValueKind.Array : JsonValueKind.Object),
        };
        Rule(isRight, $"{place}: {value} is no {type.Name}");
        if (!isRight || Type.GetTypeCode(type) != TypeCode.Object) return;
        if (type.IsGenericType && type.GetGenericArguments()[^1] is { IsGenericType: false } row && row != typeof(StepTutorialLevel)) CheckSameColumns(place, value);
        if (value.ValueKind == JsonValueKind.Array)
        {
            foreach (var (i, element) in value.EnumerateArray().Index()) Compare($"{place} [{i}]", element, type.GetGenericArguments()[0]);
            return;
        }
        var members = value.EnumerateObject().ToArray();
        Rule(members.DistinctBy(static member => member.Name).Count() == members.Length, $"{place}: a name stands twice");
        foreach (var member in members)
        {
            var isRow = type.IsAssignableTo(typeof(IDictionary));
            var inner = isRow ? type.GetGenericArguments()[1] : type.GetProperty(member.Name)?.PropertyType;
            Rule(inner != null, $"{place}: nothing reads {member.Name}");
            if (inner != null) Compare($"{place} {member.Name}", member.Value, inner);
            if (isRow && type.GetGenericArguments()[0] == typeof(int)) CheckNumber($"{place} {member.Name}", member);
        }
    }

    private void CheckSameColumns(string place, JsonElement table)
    {
        var rows = table.ValueKind == JsonValueKind.Array ? table.EnumerateArray() : table.EnumerateObject().Select(static row => row.Value);
        var columns = rows.Where(static row => row.ValueKind == JsonValueKind.Object)
            .Select(static row => string.Join(' ', row.EnumerateObject().Select(static column => column.Name).Order()));
        Rule(columns.Distinct().Count() <= 1, $"{place}: some rows lack columns that others have");
    }

    private void CheckNumber(string place, JsonProperty row)
    {
        Rule(int.TryParse(row.Name, NumberStyles.None, CultureInfo.InvariantCulture, out var key), $"{place}: its name is no number");
        if (row.Value.ValueKind == JsonValueKind.Object && (row.Value.TryGetProperty("ID", out var number) || row.Value.TryGetProperty("id", out number)))
        {
            Rule(number.GetInt32() == key, $"{place}: it says that it is {number}");
        }
    }
}
