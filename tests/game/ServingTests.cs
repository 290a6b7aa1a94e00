namespace Talmoria.Tests;

/// <summary>Who gets a dish that several guests want.</summary>
public sealed class ServingTests : TopBarFixture
{
    [Theory]
    [InlineData(30, 38, false)]
    [InlineData(30, 40, true)]
    [InlineData(38, 30, false)]
    public void Of_guests_with_nearly_the_same_patience_the_one_goes_first_who_lacks_nothing_else(float hungry, float nearlyDone, bool isHungryFirst)
    {
        Play(static () => GameSetting.TIME_CUS = 60);
        var (wantsTwo, wantsOne) = (Seat(hungry, 2, 3), Seat(nearlyDone, 2));
        Level.ServeCustomer(2, Level.GameObject, null, null, true, true, true, null);
        Assert.Equal((isHungryFirst, !isHungryFirst), (wantsTwo.ProductID.Count == 1, wantsOne.ProductID.Count == 0));
    }
}
