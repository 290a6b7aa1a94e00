namespace Talmoria;

/// <summary>The kitchen of a restaurant that is described by data alone.</summary>
public sealed class RestaurantHandle : ManageRestarant;
