/*
 * Gives verbose event adapters a common type and name over ParamEventAdapter.
 */
namespace Ostrel.Core.AnalyticsV3;

public abstract class VerboseEventAdapter() : ParamEventAdapter("AnalyticsV3.VerboseEvent.Adapter");
