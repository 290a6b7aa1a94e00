using Talmoria.Engine;

namespace Talmoria.Tests;

public sealed class EffectsDayTests : PopupFixture
{
    // The game begins on 2 January 2030 at 12:00.
    [Theory]
    [InlineData(null, false, true)]
    [InlineData("not a time", false, true)]
    [InlineData("2030/01/02 00:00:01", false, false)]
    [InlineData("2030/01/01 23:59:59", true, true)]
    [InlineData("2029/12/31 23:00:00", true, true)]
    [InlineData("2029/01/02 12:00:00", true, true)]
    [InlineData("2031/05/01 08:00:00", false, false)]
    public void A_new_day_begins_with_its_date(string? last, bool isNewDay, bool isWritten)
    {
        if (last != null) StoredSettings.SetText(PlayerPrefKey.LAST_TIME_LOGIN, last);
        StoredSettings.SetInt(PlayerPrefKey.FREE_SPIN, 1);
        GameController.Ensure();
        Assert.Equal(isNewDay, !StoredSettings.Has(PlayerPrefKey.FREE_SPIN));
        Assert.Equal(isWritten ? "2030/01/02 12:00:00" : last, StoredSettings.GetText(PlayerPrefKey.LAST_TIME_LOGIN));
    }
}
