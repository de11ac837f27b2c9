using Coilrun.Util;
using Ostrel.Core;
using Ostrel.LaunchOps.Ads;
using Ostrel.Statics;
using Ostrel.Util;
using Ostrel.Util.STM;

namespace Coilrun.BoostItem;

/// <summary>The boosts that the player owns and can take into a match, and those that a video gives him during one.</summary>
public sealed class BoostItemManager : SingletonBase<BoostItemManager>
{
    private static readonly LogClassPrinter _printer = new("BoostItemManager", "#555555");

    // By name, so that a kind which this version doesn't know costs nobody the others.
    private static readonly SaveFile<Dictionary<string, int>> Saved = new("boost_item_save_data", ESaveStyle.Plain);

    private readonly Dictionary<EBoostType, int> _itemCountDict = [];
    private bool _isRequestedRV;

    public BoostItemManager()
    {
        var saved = Saved.Load();
        foreach (var type in Enum.GetValues<EBoostType>())
            if (type != EBoostType.Unknown) _itemCountDict[type] = Math.Max(0, saved.GetValueOrDefault(type.ToString()));
    }

    /// <summary>
    /// A video for a boost loads or runs. Until its answer every other video is refused, so whoever offers one waits for that.
    /// </summary>
    public bool IsWatching => _isRequestedRV;

    public int GetItemCount(EBoostType type) => _itemCountDict.GetValueOrDefault(type);

    /// <summary>Gives some, or takes them with a count below 0.</summary>
    public void AddItemCount(EBoostType type, int count)
    {
        if (!_itemCountDict.TryGetValue(type, out int owned))
        {
            _printer.Error("AddItemCount", $"{type}타입이 없습니다.");
            return;
        }

        _itemCountDict[type] = (int)Math.Clamp((long)owned + count, 0, int.MaxValue);
        _printer.Log("AddItemCount", $"{type}타입 부스트를 {count}개 추가하여 현재 {_itemCountDict[type]}개 입니다.");
        Save();
    }

    /// <summary>Shows a video for a boost during a match.</summary>
    /// <param name="type">The boost, which the caller gives.</param>
    /// <param name="doneCallback">Told whether he has earned it; at once when no video can come.</param>
    public void TryBoost_RV(EBoostType type, Action<bool> doneCallback)
    {
        if (type == EBoostType.Unknown || _isRequestedRV)
        {
            _printer.Log("TryBoost_RV", _isRequestedRV ? "광고 시청이 요청된 상태입니다." : "Unknown 타입입니다.");
            doneCallback(false);
            return;
        }

        _printer.Log("TryBoost_RV", $"{type}타입 광고형 부스트 시청을 요청");
        _isRequestedRV = true;
        AdsHelper.RewardedVideo.Show(GetRewardPlacement(type), isEarned =>
        {
            _isRequestedRV = false;
            if (!isEarned)
            {
                SimpleToastMessage.Show(LocaleKey.FAIL_SHOW_AD.Locale());
                SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Base_Toast_Message_Show);
            }

            doneCallback(isEarned);
        });
    }

    public static ERewardedPlacement GetRewardPlacement(EBoostType type) => type switch
    {
        EBoostType.Magnet => ERewardedPlacement.Boost_Magnet,
        EBoostType.Speed => ERewardedPlacement.Boost_Speed,
        EBoostType.Level => ERewardedPlacement.Boost_Level,
        _ => throw new ArgumentException($"{type}을 변환할 수 없습니다."),
    };

    private void Save() => Saved.Save(_itemCountDict.ToDictionary(static pair => pair.Key.ToString(), static pair => pair.Value));
}
