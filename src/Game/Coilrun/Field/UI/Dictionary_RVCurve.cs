using Coilrun.Util;
using Engine.Motion;
using Ostrel.Statics;

namespace Coilrun.Field;

/// <summary>How fast the arrow of a multiplier wheel is during a sweep, for each kind of movement.</summary>
public sealed class Dictionary_RVCurve(IEnumerable<ERVArrowCurveType> types, IEnumerable<Curve> curves)
    : Dictionary_Serializable<ERVArrowCurveType, Curve>(types, curves);
