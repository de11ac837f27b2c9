using Engine;
using Engine.UI;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.StepUp;

/// <summary>How a gift looks, large or small.</summary>
internal static class StepUpFace
{
    private const string PATH_STEPUP_ICON = "StepUp/StepUpIcon_";

    private static readonly LogClassPrinter Printer = new("StepUpFace", "#55C4FF");

    /// <summary>The toy of a gift. One look serves for all coins.</summary>
    public static T? CreateIcon<T>(StepUpRewardInst inst, Transform parent)
        where T : StepUpIcon
    {
        bool isCoin = inst.RewardType is EStepUpRewardType.Coin_Fixed
            or EStepUpRewardType.Coin_UpgradeBased or EStepUpRewardType.Coin_StageBased;
        var icon = ObjectUtil.OpenView<T>(PATH_STEPUP_ICON + (isCoin ? "Gold" : inst.RewardType), parent);
        (icon?.Transform as RectTransform)?.SetFullStretch();
        return icon;
    }

    /// <summary>Writes how much of it there is, as the table wants it.</summary>
    /// <param name="text">Where.</param>
    /// <param name="inst">The gift.</param>
    /// <param name="write">How a number is written.</param>
    public static void Describe(Text text, StepUpRewardInst inst, Func<long, string> write)
    {
        if (StepUpRewardConfig.GetData(inst.RewardType) is not { } config)
        {
            Printer.Error("Describe", $"{inst.RewardType} 데이터가 없습니다.");
            return;
        }

        if (!Color.TryParse(config.desc_color, out var color))
        {
            Printer.Log("Describe", $"#{config.desc_color} 와 매칭되는 색상이 없어 하얀색으로 대체합니다.");
            color = Color.White;
        }

        text.Color = color;
        text.Value = config.desc.Replace("[n]", write(inst.RewardValueMin)).Replace("[m]", write(inst.RewardValueMax));
    }
}
