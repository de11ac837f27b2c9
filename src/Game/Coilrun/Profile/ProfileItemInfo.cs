using System.Text.Json.Serialization;
using Ostrel.Statics;

namespace Coilrun.Profile;

/// <summary>The saved choice of a picture. Skins and feed looks may have the same number.</summary>
public sealed record ProfileItemInfo(
    [property: JsonPropertyName("type")] EProfileItemType Type, [property: JsonPropertyName("id")] int ID);
