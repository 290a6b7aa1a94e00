using System.Text.Json.Nodes;

namespace Talmoria;

// In which country the player is: it goes along with every login, and teams are ranked by it.
public sealed partial class APIServerManager
{
    private static readonly TimeSpan CountryPatience = TimeSpan.FromSeconds(5);

    /// <summary>Asks the service that knows countries by the network address, if the settings name one, else or without its answer the game server.</summary>
    public void GetCountry(Action? done = null)
    {
        if (StoredSettings.GetText("COUNTRY_SERVICE") is not { Length: > 0 } service)
        {
            AskServerForCountry(done);
            return;
        }
        Services.Web.Send(new WebRequest($"{service}/json?fields=status,country,city,countryCode") { Timeout = CountryPatience }, reply =>
        {
            if (!reply.IsSuccess)
            {
                AskServerForCountry(done);
                return;
            }
            KeepCountry(reply.Text);
            done?.Invoke();
        });
    }

    /// <summary>Asks once more when nobody could tell at the start, and tells the server the answer.</summary>
    public void AskCountryAgain()
    {
        if (GameSetting.COUNTRY_NAME.Length > 0) return;
        GetCountry(() =>
        {
            if (GameSetting.COUNTRY_NAME.Length > 0) DoLogin();
        });
    }

    private static void AskServerForCountry(Action? done) =>
        Services.Web.Send(new WebRequest(GameSetting.SERVER_API_BASE_URL + "country") { Method = WebMethod.Post, Timeout = CountryPatience }, reply =>
        {
            if (reply.IsSuccess) KeepCountry(reply.Text);
            done?.Invoke();
        });

    private static void KeepCountry(string json)
    {
        if (APIResultBase.ParseObject(json) is not { } answer || answer["countryCode"] is not JsonValue code) return;
        if ($"{code}".Length > 0) StoredSettings.SetText("PLAYER_COUNTRY", $"{code}");
        if ($"{answer["country"]}" is not { Length: > 0 } name) return;
        GameSetting.COUNTRY_NAME = name;
        StoredSettings.SetText("country", name);
    }
}
