using Engine.Motion;

namespace Ostrel.Util.SimpleTF;

/// <summary>A curve with a name.</summary>
public sealed record CurveInfo(string Key, Curve Curve);
