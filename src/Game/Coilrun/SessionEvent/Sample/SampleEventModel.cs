using Ostrel.Core;

namespace Coilrun.SessionEvent.Sample;

/// <summary>Remembers nothing but how far the player has come, which the base does.</summary>
public sealed class SampleEventModel() : BaseSessionEventModel("model_sample")
{
    protected override void OnCreateDefaultData()
    {
    }

    protected override void OnLoadData(SaveText text)
    {
    }

    protected override void OnSaveData(SaveText text)
    {
    }
}
