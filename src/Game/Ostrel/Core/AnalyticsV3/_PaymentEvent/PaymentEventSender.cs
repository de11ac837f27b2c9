/*
 * Counts real-money purchases and hands them to the payment adapters. Purchase checks the
 * transaction id against a saved list before it updates the player's totals and fans out;
 * VerbosePurchase does neither the check nor the totals.
 */
namespace Ostrel.Core.AnalyticsV3;

public sealed class PaymentEventSender() : BaseEventSender<PaymentEventAdapter>("AnalyticsV3.PaymentEvent.Sender"), IPaymentEventSender
{
    private const string SAVE_FILE = "a3_am_pes";

    // The purchases that were reported at any time, oldest first.
    private List<string>? _usedTransactionIds;

    public void Purchase(PaymentPurchaseInfo info)
    {
        var printer = Printer.GetFuncPrinter(nameof(Purchase));
        if (!TryUse(info.TransactionId))
        {
            printer.Stop($"Already used transaction id. {info.TransactionId}");
            printer.Stop("Already purchased payload");
            return;
        }

        // Reached only with a new id, so a repeated one changes no totals and isn't reported.
        User.PurchaseCount++;
        User.TotalIapRev += (float)info.Price;
        User.Save();
        printer.Proc($"Update user info. purchaseCount: {User.PurchaseCount},  totalIaaRev: {User.TotalIapRev}");
        FanOut($"{info}", info, static (adapter, info) => adapter.Purchase(info));
    }

    public void VerbosePurchase(PaymentPurchaseInfo info) =>
        FanOut($"{info}", info, static (adapter, info) => adapter.VerbosePurchase(info));

    protected override void TryAppendAdapters() => Append(
        new PaymentEventAdapter_Attribution(),
        new PaymentEventAdapter_CustomEvent(),
        new PaymentEventAdapter_GameStats(),
        new PaymentEventAdapter_Analytics());

    /// <summary>
    /// Loads the list on first use and saves it whole after each new id. With "A,B" saved, "B"
    /// gives false, while "C" gives true and leaves "A,B,C". An id mustn't contain a comma, which
    /// would split it at the next load.
    /// </summary>
    private bool TryUse(string transactionId)
    {
        _usedTransactionIds ??= [.. FileSaveUtil.Load(SAVE_FILE, true, true).Split(',', StringSplitOptions.RemoveEmptyEntries)];
        if (_usedTransactionIds.Contains(transactionId)) return false;
        _usedTransactionIds.Add(transactionId);
        FileSaveUtil.Save(SAVE_FILE, string.Join(',', _usedTransactionIds), true, true);
        return true;
    }
}
