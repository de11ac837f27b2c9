/*
 * Pairs a first opening with its event token; both are set only at creation, and the token is
 * otherwise empty.
 */
using Engine;
using Engine.Content;

namespace Ostrel.Core.AnalyticsCommon;

/// <summary>The token of a first time.</summary>
public sealed class FirstOpenEventInfo : Component
{
    [WrittenAs("style")]
    public EFirstOpenStyle FirstOpenStyleEnum { get; init; }

    [WrittenAs("token")]
    public string EventToken { get; init; } = "";
}
