namespace Coilrun.GlobalEvent;

/// <summary>Somebody who listens for an event.</summary>
/// <param name="IsAccum">He hears how often it happened since the first start.</param>
/// <param name="Invoke">Tells him the number.</param>
internal readonly record struct GlobalEventInst(bool IsAccum, Action<long> Invoke);
