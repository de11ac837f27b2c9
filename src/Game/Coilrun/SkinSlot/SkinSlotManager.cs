using Coilrun.GlobalReward;
using Coilrun.Skin;
using Coilrun.SkinShop;
using Coilrun.Util;
using Engine;
using Ostrel.Core;
using Ostrel.LaunchOps.Ads;
using Ostrel.LaunchOps.Analytics;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.SkinSlot;

/// <summary>A roulette of three skins, of which the player takes one. There is one at a time.</summary>
public static class SkinSlotManager
{
    private const string PATH_SKIN_SLOT_VIEW = "SkinSlot/SkinSlotView";
    private const int SLOT_COUNT = 3;

    private static readonly LogClassPrinter Printer = new("SkinSlotManager", "#231111");

    // Where an older version of the game kept the cards that lay open, whatever they were for.
    private static readonly SaveFile<List<int>> Dealt = new("skin_slot_cards");

    /// <param name="stage">The harder it is, the better the skins.</param>
    /// <param name="sourceInfo">What gives the skin.</param>
    /// <param name="doneCallback">Called when the player has his skin and has seen it, or at once without any.</param>
    /// <param name="draw">
    /// Keeps the cards that lie open. Who ends the game at them finds the same ones again, neither better nor worse.
    /// </param>
    public static void Show(int stage, SourceInfo sourceInfo, Action? doneCallback, SkinDraw? draw = null)
    {
        var open = Host.Current.Get<Roulette>();
        if (!open.View.IsGone())
        {
            Printer.Log("Show", "SkinSlotView 중복 출력 요청");
            doneCallback?.Invoke();
            return;
        }

        if (GetGachaData(stage, draw?.Skins is [_, ..] kept ? kept : TakeDealt(), seen: []) is not { } skins)
        {
            Printer.Error("Show", $"스테이지 {stage}의 데이터가 없습니다.");
            doneCallback?.Invoke();
            return;
        }

        open.RerollRVCount = 0;
        // A game that is just ending asks nothing more.
        open.View = Host.Current.HasQuit ? null : ObjectUtil.OpenView<SkinSlotView>(PATH_SKIN_SLOT_VIEW);
        if (open.View is null)
        {
            GetSkin(skins[SLOT_COUNT / 2].ID);
            return;
        }

        open.View.Init(() => RefreshSlot(stage, draw), GetSkin);
        open.Deal(skins, draw, showFX: true);

        void GetSkin(int skinID)
        {
            SkinShopManager.Instance.ShowSkinRewardView(skinID, sourceInfo, OnGetReward, open.View?.Stage);
            AnalyticsHelper.SendCustomEvent_SlotMachineRVStatus(skinID, open.RerollRVCount);
        }

        // First the view, so that whoever waits can open the next one. That of the skin still covers it.
        void OnGetReward()
        {
            ObjectUtil.SafeDestroy(open.View);
            open.View = null;
            doneCallback?.Invoke();
        }
    }

    private static void RefreshSlot(int stage, SkinDraw? draw) => VideoOffer.Watch(ERewardedPlacement.SkinSlot, isEarned =>
    {
        var open = Host.Current.Get<Roulette>();
        if (open.View.IsGone()) return;
        if (!isEarned || GetGachaData(stage, kept: [], open.Cards) is not { } skins)
        {
            open.View.KeepSlot();
            return;
        }

        open.RerollRVCount++;
        open.Deal(skins, draw, showFX: false);
    });

    private static List<int> TakeDealt()
    {
        var dealt = Dealt.Load();
        if (dealt.Count > 0) Dealt.Delete();
        return dealt;
    }

    /// <summary>Three skins for a stage, the best in the middle, or none.</summary>
    /// <param name="kept">Those that were dealt before. One that he got elsewhere meanwhile gives way to another.</param>
    /// <param name="seen">Those that he doesn't want. They come again only where there are too few others.</param>
    private static List<SkinItem>? GetGachaData(int stage, IReadOnlyList<int> kept, IReadOnlyList<int> seen)
    {
        var skins = kept.Where(static id => SkinManager.Instance.Contains(id) && !SkinShopManager.Instance.HasSkin(id))
            .Select(SkinManager.Instance.GetSkinItem).OfType<SkinItem>().ToList();
        if (skins.Count == SLOT_COUNT) return skins;
        var rows = SkinSlotData.GetDataList(Math.Max(1, stage));
        if (rows is null)
        {
            Printer.Log("GetGachaData", $"스테이지: {stage}의 데이터가 없어 마지막 스테이지 데이터로 대체합니다");
            rows = SkinSlotData.GetLastDataList();
        }

        if (rows is null || rows.Count < SLOT_COUNT)
        {
            Printer.Log("GetGachaData", $"스테이지: {stage}의 데이터가 슬롯 카운트 수 보다 적습니다.");
            return null;
        }

        // Skins that he has just seen only fill up what is left, and those that he owns come last of all.
        var spare = rows.FindAll(row => IsOwned(row) || IsSeen(row));
        spare.Shuffle();
        var leftOut = spare.OrderByDescending(IsOwned).ThenByDescending(IsSeen).Take(rows.Count - SLOT_COUNT);
        var picker = new WeightedRandomPicker<SkinSlotData>();
        foreach (var row in rows.Except(leftOut))
            if (!skins.Exists(skin => skin.ID == row.skin_id)) picker.Add(row, row.prob);
        while (skins.Count < SLOT_COUNT)
        {
            if (picker.RandomPick() is not { } row) return null;
            if (!SkinManager.Instance.Contains(row.skin_id) || SkinManager.Instance.GetSkinItem(row.skin_id) is not { } skin)
            {
                Printer.Error("GetGachaData", $"{row.skin_id}의 스킨 아이템이 없습니다.");
                return null;
            }

            picker.Remove(row);
            skins.Add(skin);
        }

        skins.Sort();
        return [skins[1], skins[2], skins[0]];

        static bool IsOwned(SkinSlotData row) => SkinShopManager.Instance.HasSkin(row.skin_id);
        bool IsSeen(SkinSlotData row) => seen.Contains(row.skin_id);
    }

    private sealed class Roulette
    {
        public SkinSlotView? View { get; set; }

        /// <summary>How often a video paid for other cards.</summary>
        public int RerollRVCount { get; set; }

        /// <summary>The skins that lie open.</summary>
        public IReadOnlyList<int> Cards { get; private set; } = [];

        public void Deal(List<SkinItem> skins, SkinDraw? draw, bool showFX)
        {
            Cards = skins.ConvertAll(static skin => skin.ID);
            View?.RefreshSlot(skins, showFX);
            draw?.Keep(Cards);
        }
    }
}
