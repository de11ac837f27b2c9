using System.Text.Json.Serialization;
using Ostrel.Core;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.SessionEvent.Piggybank;

/// <summary>Until when a full piggy bank can be broken, and when the next one comes.</summary>
public sealed class PiggybankTimeController
{
    private static readonly LogClassPrinter Printer = new("PiggybankTimeController", "#111111");
    private static readonly SaveFile<Deadlines> Saved = new("time_pb");

    private readonly Deadlines _ends = Saved.Load();

    public TimeSpan GetLeftPurchaseTime() => Until(_ends.Purchase);

    public TimeSpan GetLeftLastOfferTime() => Until(_ends.LastOffer);

    public TimeSpan GetLeftBreakTime() => Until(_ends.Break);

    /// <summary>It is full: last offer and break follow the time in which it can be broken.</summary>
    public void OnChargeComplete(PiggybankTimeData times)
    {
        _ends.Purchase = User.LocalNow + times.PurchaseTime;
        SetBreak(_ends.Purchase, times);
    }

    /// <summary>All is broken: the break begins now.</summary>
    public void OnPurchaseComplete(PiggybankTimeData times) => SetBreak(User.LocalNow, times);

    private static TimeSpan Until(DateTime end) => end > User.LocalNow ? end - User.LocalNow : TimeSpan.Zero;

    private void SetBreak(DateTime begin, PiggybankTimeData times)
    {
        (_ends.LastOffer, _ends.Break) = (begin + times.LastOfferTime, begin + times.BreakTime);
        Saved.Save(_ends);
        Printer.Log(
            "SaveTimeData", $"보상구매 종료 시간 : {_ends.Purchase}, 오퍼팝업 종료 시간 : {_ends.LastOffer}, 휴식타임 종료 시간 : {_ends.Break}");
    }

    private sealed class Deadlines
    {
        [JsonPropertyName("k_p_e_t")]
        public DateTime Purchase { get; set; }

        [JsonPropertyName("K_l_o_e_t")]
        public DateTime LastOffer { get; set; }

        [JsonPropertyName("k_b_e_t")]
        public DateTime Break { get; set; }
    }
}
