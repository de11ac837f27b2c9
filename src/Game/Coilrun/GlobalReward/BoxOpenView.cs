using Coilrun.Util;
using Engine;
using Engine.Overlay;
using Engine.UI;
using Ostrel.Util;

namespace Coilrun.GlobalReward;

/// <summary>A box comes, shakes and bursts open.</summary>
public sealed class BoxOpenView : BoxOpenView_Base
{
    private const string PATH_REWARD_BOX = "GlobalReward/RewardBox";
    private const string PATH_REWARD_BOX_ICON = "GlobalReward/BoxIcon/";

    // Longer than what it held needs to come.
    private const float LeaveTime = 0.25f; // seconds

    private Action? _gone;

    /// <param name="boxType">Names the pictures of the box.</param>
    /// <param name="doneCallback">Called when the box is open and the view has gone, at once without a box.</param>
    public void Init(ERewardBoxType boxType, Action doneCallback)
    {
        _gone = doneCallback;
        var content = Host.Content;
        if (ObjectUtil.OpenView<RewardBox>(PATH_REWARD_BOX, RTF_Box, Leave) is not { } box) return;
        box.Init(content.Get<Picture>($"{PATH_REWARD_BOX_ICON}{boxType}_T"), content.Get<Picture>($"{PATH_REWARD_BOX_ICON}{boxType}_B"));
        box.Open(Leave);
    }

    /// <summary>Who has seen enough boxes needn't wait for this one.</summary>
    public override void OnButtonEvent(Button button)
    {
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Base_Button_Click);
        if (button == BTN_Skip) Leave();
    }

    protected override void OnDestroyed() => _gone?.Invoke();

    private void Leave() => TemporaryViewHelper.FadeAway(this, LeaveTime);
}
