namespace Ostrel.Core.AnalyticsV3;

/// <summary>Only writes into the log what a service would hear.</summary>
public sealed class MeaningfulEventAdapter_Dummy : MeaningfulEventAdapter
{
    public override void Send(
        string eventName,
        AnalyticsStringParamList? stringParamList,
        AnalyticsLongParamList? longParamList,
        AnalyticsDoubleParamList? doubleParamList)
    {
        Note($"eventName: {eventName}");
        var printer = Printer.GetFuncPrinter(nameof(Send));
        stringParamList?.Print(printer, "  - str : {0} = {1}");
        longParamList?.Print(printer, "  - lon : {0} = {1}");
        doubleParamList?.Print(printer, "  - dou : {0} = {1}");
    }
}
