using Coilrun.Skin;
using Coilrun.SkinShop;
using Coilrun.UserData;
using Coilrun.Util;
using Ostrel.LaunchOps.Analytics;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.SkinSlot;

/// <summary>Three skins come out of a roulette, and the player takes one. Until he can choose, it is the best of them.</summary>
public static class SkinSlotManager
{
    private const int SLOT_COUNT = 3;

    private static readonly LogClassPrinter _printer = new("SkinSlotManager", "#231111");

    /// <param name="stage">The harder it is, the better the skins.</param>
    /// <param name="sourceInfo">What gives the skin.</param>
    /// <param name="doneCallback">Called when the player has seen it, or at once without any.</param>
    public static void Show(int stage, SourceInfo sourceInfo, Action? doneCallback)
    {
        if (Draw(stage) is { } skins)
        {
            var best = skins.MaxBy(static skin => skin.Grade)!;
            SkinShopManager.Instance.ShowSkinRewardView_Immediate(best.ID, sourceInfo, doneCallback);
            return;
        }

        _printer.Log("Show", $"스테이지 {stage}의 데이터가 없습니다.");
        doneCallback?.Invoke();
    }

    private static List<SkinItem>? Draw(int stage)
    {
        var rows = SkinSlotData.GetDataList(Math.Max(1, stage)) ?? SkinSlotData.GetLastDataList();
        if (rows is null || rows.Count < SLOT_COUNT) return null;
        // Skins that he owns only fill up what is left.
        var owned = rows.Where(static row => SkinShopManager.Instance.HasSkin(row.skin_id)).ToList();
        owned.Shuffle();
        var picker = new WeightedRandomPicker<SkinSlotData>();
        foreach (var row in rows.Except(owned.Take(rows.Count - SLOT_COUNT))) picker.Add(row, row.prob);
        var skins = new List<SkinItem>();
        while (skins.Count < SLOT_COUNT)
        {
            if (picker.RandomPick() is not { } row || SkinManager.Instance.GetSkinItem(row.skin_id) is not { } skin) return null;
            picker.Remove(row);
            skins.Add(skin);
        }

        return skins;
    }
}
