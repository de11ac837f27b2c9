/*
 * Opens the log with 34 entries: 30 similar steps, then a warning and an error among further info
 * lines, so that length, kinds and a long stack trace show together.
 */
using Engine;
using Ostrel.Util;

namespace Samples.Ostrel.Util;

internal sealed class LogViewSample() : Sample<LogView>("Ostrel/LogView")
{
    /// <summary>
    /// The error is one entry of several lines. The raw string drops the common indentation and
    /// keeps the trace's own.
    /// </summary>
    protected override void Fill(LogView view) => view.Show(
    [
        .. Enumerable.Range(1, 30).Select(static number => new LogLine(ELogKind.Info, $"[Ostrel.App.Start] Step {number} took 0.012 s")),
        new(ELogKind.Info, "[Ostrel.RemoteConfig.Init] 설치 날짜: 2026-12-24"),
        new(ELogKind.Warning, "Not Found RemoteConfig : C_E_SHOP_EXTRA_MINUTE"),
        new(ELogKind.Error, """
            Coilrun.Field.FieldManager on FieldManager: System.InvalidOperationException: Sequence contains no elements
               at System.Linq.ThrowHelper.ThrowNoElementsException()
               at Coilrun.Field.FieldManager.FindNearest(Vector3 place) in /home/developer/coilrun/src/Game/Coilrun/Field/FieldManager.cs:line 214
            """),
        new(ELogKind.Info, "[Ostrel.UserDataManager.Save] saved"),
    ]);
}
