/*
 * Checks what boxes, wheels, piggy banks, step-up rewards and skin trials may pay out. Check calls
 * CheckShares for each table at the start, to find percentages of coins that lose a coin to
 * rounding; CheckBoxes and CheckOffers run later, once the basic checks have passed. CheckOffers
 * also sends the piggy bank's parts through CheckShare, so both ways of paying by percentage meet
 * the same test.
 */
using Ostrel.Statics;

namespace Game.Tests.Ostrel.Statics;

// Boxes and offers.
internal sealed partial class TableRules
{
    private const int PiecesOfWheel = 8;

    // A box draws an amount and names no id, so it can't hold one certain skin, and passes and frames have their own ways.
    private static readonly HashSet<int> BoxRewards = [1, 2, 3, 4, 5, 6, 7, 8, 11, 12, 13, 14];

    private void CheckShares(TableFile table)
    {
        // Tables whose row class has no RewardType pay nothing that this check could judge.
        if (table.RowClass.GetProperty("RewardType") is not { } type) return;
        // Amounts are found by column name, so a new amount column is covered if its name contains
        // "value". condition_value is left out because it is a goal to reach, not a payment.
        var amounts = table.Columns().Keys.Where(static column => column.Contains("value") && column != "condition_value").ToList();
        // The type is compared by name, so the check isn't tied to one of the reward enumerations.
        foreach (var row in table.Rows.Where(row => type.GetValue(table.Decode(row))?.ToString() is "Coin_UpgradeBased" or "Coin_StageBased"))
            foreach (string amount in amounts) CheckShare(row, amount);
    }

    private void CheckShare(TableRow row, string column)
    {
        // ComesOut tries 2,500 to 52,000 coins in steps of 500. A whole percentage of these is a
        // whole number, 50 % of 2,500 being 1,250, so a mismatch can come only from single
        // precision.
        if (!ComesOut(row.Int(column))) check.Fault(row, $"{row.Int(column)} % come out a coin short");
    }

    // Of what the first hundred stages are worth, in the single precision of the game.
    private static bool ComesOut(int percent) =>
        Enumerable.Range(5, 100).Select(static step => step * 500L)
            .All(coins => (long)MathF.Floor(percent * 0.01f * coins) * 100 == percent * coins);

    private void CheckBoxes()
    {
        Each("GlobalBoxRewardData", row => BoxRewards.Contains(row.Int("reward_type")), "no box can hold it");
        Each("GlobalBoxRewardData", row => row.Int("value_min") <= row.Int("value_max"), "the amounts are no range");
        EachGroup("PublicBoxRewardData", "box_group_id", rows => rows.Count == PublicBoxRewardData.REWARD_COUNT, "a box has two rewards");
        Each("PublicBoxRewardData", IsPaidAtOnce, "attendance can't pay this reward");
        Each("PublicBoxRewardData", row => !row.Gives(EPublicRewardType.Box), "a box in a box");
        PointsToPublicReward("PublicBoxRewardData");
    }

    private void CheckOffers()
    {
        HasRowForEach<ELuckyspinGrade>("LuckyspinRouletteData", "grade");
        Points("LuckyspinRouletteData", "reward_group_id", "LuckyspinItemData", "reward_group_id");
        Distinct("LuckyspinItemData", "unique_id");
        CountsUp("LuckyspinItemData", "order", per: "reward_group_id");
        EachGroup(
            "LuckyspinItemData", "reward_group_id", rows => rows.Count == PiecesOfWheel, $"a wheel has {PiecesOfWheel} pieces");
        Points("LuckyspinItemData", "reward_value", "SkinData", "id", row => row.Gives(ELuckyspinReward.Skin));
        Points("LuckyspinItemData", "reward_value", "SkinGachaGroupData", "id", row => row.Gives(ELuckyspinReward.Skin_Random));

        CountsUp("PiggybankRVData", "round");
        CountsUp("PiggybankIAPData", "round");
        CountsUp("PiggybankRVData", "purchase_order", per: "round");
        // The shares of a round must add up to 100, as 30, 30 and 40 do. That says nothing about
        // rounding, so the loop below tests them one by one.
        EachGroup(
            "PiggybankRVData", "round", rows => rows.Sum(row => row.Int("reward_divide_per")) == 100, "the parts are no whole");
        foreach (var piggy in check["PiggybankRVData"].Rows) CheckShare(piggy, "reward_divide_per");
        CountsUp("PiggybankTimeData", "purchase_type");
        // The configured count is looked up as a round number. With a count of 3, finding round 3
        // is enough, because CountsUp above reports a missing 1 or 2. A value that is no whole
        // number makes int.Parse throw.
        var count = check["RemoteConfig"].Rows.First(row => row.Text("key") == RemoteConfig.PB_COUNT);
        foreach (string table in new[] { "PiggybankRVData", "PiggybankIAPData" })
            if (!Numbers(table, "round").Contains(int.Parse(count.Text("value")))) check.Fault(count, $"{table} has fewer rounds");

        CountsUp("StepUpRewardData", "stage");
        Points("StepUpRewardData", "sub_reward_group", "SubStepUpRewardData", "sub_reward_group");
        CountsUp("SubStepUpRewardData", "order", per: "sub_reward_group");
        HasRowForEach<EStepUpRewardType>("StepUpRewardConfig", "reward_type");
        Each("SubStepUpRewardData", IsCaptionTrue, "the caption shows one amount, but there are several");
        HasRowForEach<EStepUpBoxType>("StepUpBoxProbData", "type");
        Points("StepUpBoxProbData", "reward_group", "StepUpBoxRewardData", "reward_group");
        Each("StepUpBoxRewardData", row => BoxRewards.Contains(row.Int("reward_type")), "no box can hold it");

        Each("FreeSkinTrialGoupData", CanBeKept, "nobody can keep the skin at this price");
    }

    // Gems are asked for in full or not at all, and only where the shop asks for gems.
    private bool CanBeKept(TableRow trial)
    {
        // Read from the JSON as a float, so that a fraction such as 0.5 reaches the checks below
        // and is refused there.
        float value = trial.Json.GetProperty("currency_value").GetSingle();
        // Here the value must be a whole number from 1 up: 2 passes, 0 and 1.5 don't.
        if (trial.Int("currency_type") == (int)EFreeSkinCurrencyType.RV) return value >= 1 && float.IsInteger(value);
        // CheckPointers has already matched the skin ids of trials, other than 0, with
        // SkinShopData, so First finds its row.
        int currency = check["SkinShopData"].Rows.First(row => row.Int("skin_id") == trial.Int("skin_id")).Int("price_type");
        // A price of 0 suits a skin that the shop sells for Gem or RV, a price of 1 only one sold
        // for Gem.
        return value switch
        {
            0 => currency is (int)ECurrencyType.Gem or (int)ECurrencyType.RV,
            1 => currency == (int)ECurrencyType.Gem,
            _ => false,
        };
    }

    /// <summary>
    /// A fixed amount passes at once. A range from 5 to 10 needs the mark [m] in the description
    /// that StepUpRewardConfig has for this reward type.
    /// </summary>
    private bool IsCaptionTrue(TableRow step) =>
        step.Int("reward_value_min") == step.Int("reward_value_max")
        || check["StepUpRewardConfig"].Rows
            .First(row => row.Int("reward_type") == step.Int("reward_type"))
            .Text("desc").Contains("[m]");

    // Whoever grants these waits for an answer, which coins by percentage never give.
    private static bool IsPaidAtOnce(TableRow row) =>
        !row.Gives(EPublicRewardType.Unknown) && !row.Gives(EPublicRewardType.Coin_UpgradeBased)
            && !row.Gives(EPublicRewardType.Coin_StageBased);

    /// <summary>
    /// reward_value is a skin id or a box group depending on the reward type, so the two lookups
    /// are filtered. Rows of other types are not looked up.
    /// </summary>
    private void PointsToPublicReward(string table)
    {
        Points(table, "reward_value", "SkinData", "id", row => row.Gives(EPublicRewardType.TargetSkin_ID));
        Points(table, "reward_value", "PublicBoxRewardData", "box_group_id", row => row.Gives(EPublicRewardType.Box));
    }
}
