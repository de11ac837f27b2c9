using System.Numerics;
using Engine.UI;

namespace Coilrun.StepUp;

/// <summary>What a panel shows, and what its buttons do.</summary>
/// <param name="inst">The gift.</param>
/// <param name="getReward">Takes it for videos. Told from where it comes, and what to call when it can't be had now.</param>
/// <param name="getRewardFree">Takes it when it costs nothing.</param>
/// <param name="showRewardInfo">Tells what it may hold, in a bubble at the first place that hangs in the second.</param>
public sealed class StepUpPanelContext(
    StepUpRewardInst inst,
    Action<StepUpRewardInst, Vector3, Action>? getReward,
    Action<StepUpRewardInst, Vector3>? getRewardFree,
    Action<StepUpRewardInst, RectTransform, RectTransform>? showRewardInfo)
{
    public StepUpRewardInst Inst => inst;

    /// <param name="buttonPos">From where it flies.</param>
    /// <param name="refused">Called when the player keeps waiting for it: no video came, or he left it.</param>
    public void GetReward(Vector3 buttonPos, Action refused)
    {
        if (inst.RVCount != 0) getReward?.Invoke(inst, buttonPos, refused);
        else getRewardFree?.Invoke(inst, buttonPos);
    }

    public void ShowRewardInfo(RectTransform rtf) => showRewardInfo?.Invoke(inst, rtf, rtf);
}
