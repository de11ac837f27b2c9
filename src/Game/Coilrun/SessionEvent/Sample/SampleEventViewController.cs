/*
 * Tells the base class which prefab belongs to each view of the sample event, with the view's type
 * as key.
 */
using Coilrun.SessionEvent.Sample.UI;

namespace Coilrun.SessionEvent.Sample;

public sealed class SampleEventViewController : BaseSessionEventViewController
{
    protected override IReadOnlyDictionary<Type, string> PrefabPaths { get; } = new Dictionary<Type, string>
    {
        [typeof(SampleView)] = "SessionEvent/Sample/SampleView",
        [typeof(SampleButton)] = "SessionEvent/Sample/SampleButton",
    };
}
