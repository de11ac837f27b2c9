using Coilrun.UserData;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.Talent;

/// <summary>
/// What the player has learned for good. Two tracks of talents are learned from the bottom of a board up: the usual ones for coins,
/// special ones for gems.
/// </summary>
public sealed partial class TalentManager : SingletonBase<TalentManager>
{
    private const string NORMAL_TALENT_VIEW_SAVE_DATA = "no_tavi_sa_da";
    private const string SPECIAL_TALENT_VIEW_SAVE_DATA = "sp_tavi_sa_da";
    private const int FirstRemindedAttempt = 3;

    private static readonly LogClassPrinter Printer = new("TalentManager", "#111111");

    private readonly TalentTrack _normal = new(ETalentType.Normal, NORMAL_TALENT_VIEW_SAVE_DATA);
    private readonly TalentTrack _special = new(ETalentType.Special, SPECIAL_TALENT_VIEW_SAVE_DATA);

    /// <summary>The player hasn't learned anything yet.</summary>
    public bool NeedGuide => _normal.PurchasedCount == 0;

    /// <summary>How many talents were bought in all.</summary>
    public int TotalPurchasedCount => _normal.PurchasedCount + _special.PurchasedCount;

    /// <summary>The stage isn't reached yet.</summary>
    public static bool IsLocked(int stageGroup) => UserDataManager.Stage.CheckEnoughStage(stageGroup);

    public bool IsPurchased(ETalentType type, int viewIndex) => Find(type)?.IsPurchased(viewIndex) == true;

    /// <summary>Everything below it in its track is learned.</summary>
    public bool IsCursor(ETalentType type, int viewIndex) => viewIndex == 0 || IsPurchased(type, viewIndex - 1);

    /// <summary>It may be learned, if the player can pay for it.</summary>
    public bool IsUnlocked(Talent talent) => !IsLocked(talent.StageGroup) && IsCursor(talent.Type, talent.ViewIndex);

    public bool IsPurchasable(Talent talent) => IsUnlocked(talent) && CanPay(talent);

    /// <summary>The next one of a track; none when it is learned to the end, or his stage doesn't open more.</summary>
    public Talent? FindNext(ETalentType type) => Find(type)?.Others.FirstOrDefault(IsUnlocked);

    /// <summary>It is the next one of its track, and the player can pay for it now.</summary>
    public bool HasGreenDot(Talent talent) => !IsPurchased(talent.Type, talent.ViewIndex) && IsPurchasable(talent);

    /// <summary>There is one to point out. Newcomers learn of the board in another way.</summary>
    public bool IsAnyPurchasable() => UserDataManager.Stage.TotalAttempt >= FirstRemindedAttempt && !NeedGuide
        && (_normal.Others.Any(HasGreenDot) || _special.Others.Any(HasGreenDot));

    /// <summary>What all learned talents add to an ability.</summary>
    /// <param name="type">The ability.</param>
    /// <param name="valueType">Whole levels, coins and gems, or per cent: they are never mixed.</param>
    public float GetAbilityValue(EAbilityType type, EAbilityValueType valueType) => _normal.Purchased.Concat(_special.Purchased)
        .Where(talent => talent.Item.AbilityType == type && talent.Item.AbilityValueType == valueType)
        .Sum(static talent => talent.Item.ability_value);

    public void SkipOnboardingForCheat()
    {
        _normal.Add(0);
        Save();
    }

    public void EnableAllTalentsForCheat()
    {
        foreach (var track in (TalentTrack[])[_normal, _special])
            for (int i = 0; i < track.Count; i++) track.Add(i);
        Save();
        Printer.Log("EnableAllTalentsForCheat", $"모든 텔런트 획득 완료 - 일반: {_normal.Count}개, 특별: {_special.Count}개");
    }

    private static bool CanPay(Talent talent) =>
        UserDataManager.Wallet.CheckEnoughPrice(talent.Item.CurrencyType, talent.Item.currency_value);

    private TalentTrack? Find(ETalentType type) => type switch
    {
        ETalentType.Normal => _normal,
        ETalentType.Special => _special,
        _ => null,
    };

    private void Save()
    {
        _normal.Save();
        _special.Save();
    }
}
