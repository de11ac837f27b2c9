using System.Numerics;
using Coilrun.Util;
using Engine.UI;
using Ostrel.AutoPlay;
using Ostrel.Statics;
using Ostrel.UI;

namespace Coilrun.Social;

/// <summary>All channels of the makers.</summary>
public sealed class SocialView : SocialView_Base, IAutoPlayable
{
    public ScreenFrame Frame { get; init; } = null!;

    /// <summary>One for each channel.</summary>
    public IReadOnlyList<Social_Content> Contents { get; init; } = null!;

    Button IAutoPlayable.NextButton => BTN_Close;

    /// <param name="hasChannel">Whether there is anything to open.</param>
    /// <param name="isFollowed">Whether its coins were paid.</param>
    /// <param name="tryGetReward">Opens a channel; says whether there were coins.</param>
    public void Show(
        Func<ESocialPlatform, bool> hasChannel,
        Func<ESocialPlatform, bool> isFollowed,
        Func<ESocialPlatform, ESocialPlacement, Vector3, bool> tryGetReward)
    {
        foreach (var content in Contents)
        {
            content.SceneObject.SetActive(hasChannel(content.Type));
            content.Init(isFollowed(content.Type), tryGetReward);
        }
    }

    public override void OnButtonEvent(Button button)
    {
        if (button != BTN_Close) return;
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Base_Button_Click);
        Frame.Close();
    }
}
