namespace Talmoria;

/// <summary>The names under which an offer of a level is noted: the booster, the three parts of a payment, and the place of its ad.</summary>
public sealed record OfferNames(string Definition, string ChangeType, string Type, string Detail, string AdPlace, string AdLocation);
