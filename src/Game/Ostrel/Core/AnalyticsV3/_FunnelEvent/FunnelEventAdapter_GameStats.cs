/*
 * Joins a step as category:eventLog:action, with the action last although it is passed second.
 */
namespace Ostrel.Core.AnalyticsV3;

public sealed class FunnelEventAdapter_GameStats : FunnelEventAdapter
{
    public override void Send(string category, string action, string eventLog) =>
        App.Services.GameStats.SendDesign($"{category}:{eventLog}:{action}");
}
