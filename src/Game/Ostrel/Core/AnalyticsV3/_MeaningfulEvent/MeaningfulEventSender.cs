/*
 * Registers the custom event, game statistics and analytics adapters, in that order, with the base
 * sender for meaningful events.
 */
namespace Ostrel.Core.AnalyticsV3;

public sealed class MeaningfulEventSender()
    : ParamEventSender<MeaningfulEventAdapter>("AnalyticsV3.MeaningfulEvent.Sender"), IMeaningfulEventSender
{
    protected override void TryAppendAdapters() => Append(
        new MeaningfulEventAdapter_CustomEvent(),
        new MeaningfulEventAdapter_GameStats(),
        new MeaningfulEventAdapter_Analytics());
}
