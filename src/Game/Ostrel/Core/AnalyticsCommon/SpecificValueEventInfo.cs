using Engine;
using Engine.Content;

namespace Ostrel.Core.AnalyticsCommon;

/// <summary>The token of a milestone, such as a stage that was cleared.</summary>
public sealed class SpecificValueEventInfo : Component
{
    [WrittenAs("style")]
    public ESpecificValueStyle ValueStyleEnum { get; init; }

    [WrittenAs("action")]
    public ESpecificActionStyle ActionStyleEnum { get; init; }

    public int Value { get; init; }

    [WrittenAs("token")]
    public string EventToken { get; init; } = "";
}
