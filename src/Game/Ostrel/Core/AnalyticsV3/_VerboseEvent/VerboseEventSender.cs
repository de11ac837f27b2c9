/*
 * Registers the custom event adapter as the only one for verbose events.
 */
namespace Ostrel.Core.AnalyticsV3;

public sealed class VerboseEventSender() : ParamEventSender<VerboseEventAdapter>("AnalyticsV3.VerboseEvent.Sender"), IVerboseEventSender
{
    protected override void TryAppendAdapters() => Append(new VerboseEventAdapter_CustomEvent());
}
