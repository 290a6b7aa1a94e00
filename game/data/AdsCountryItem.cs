namespace Talmoria;

/// <summary>A country in which daily tasks can be changed at the usual price.</summary>
public sealed class AdsCountryItem
{
    public int ID { get; set; }

    public string CountryCode { get; set; } = "";
}
