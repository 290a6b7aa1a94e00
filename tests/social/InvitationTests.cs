using Talmoria.Engine;

namespace Talmoria.Tests;

public sealed class InvitationTests : PopupFixture
{
    [Theory]
    [InlineData(true, "f1 f2")]
    [InlineData(false, "")]
    public void Friends_who_dont_play_yet_are_invited_by_who_signs_in(bool signsIn, string invited)
    {
        var network = new RecordedSocialNetwork { Next = signsIn ? new SocialPlayer("7", "Otto", "", "") : null };
        network.Answers["me/invitable_friends"] = """{"data":[{"id":"f1","name":"Ana"},{"name":"nobody"},{"id":"f2","name":"Ben"}]}""";
        Services.SocialNetwork = network;
        AppRequests.Invite();
        Assert.Equal(invited, string.Join(' ', network.Asked.Select(static asked => asked.Recipient)));
    }
}
