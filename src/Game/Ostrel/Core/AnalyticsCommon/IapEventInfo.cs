using Engine;
using Engine.Content;

namespace Ostrel.Core.AnalyticsCommon;

/// <summary>The token of a kind of purchase.</summary>
public sealed class IapEventInfo : Component
{
    [WrittenAs("action")]
    public EIapActionStyle ActionStyleEnum { get; init; }

    [WrittenAs("token")]
    public string EventToken { get; init; } = "";
}
