namespace Coilrun.SessionEvent.Sample;

/// <summary>Remembers nothing but how far the player has come.</summary>
public sealed class SampleEventModel() : BaseSessionEventModel("model_sample");
