using System.Numerics;
using Engine.UI;

namespace Coilrun.WebIndexing;

/// <summary>The question with coins for the first yes.</summary>
public sealed class WebIndexing_Reward_View : ConsentView
{
    public Text Reward { get; init; } = null!;

    /// <summary>Where the coins fly from.</summary>
    public Vector3 AgreeButtonPos => BTN_Agree.Transform.Position;

    /// <inheritdoc cref="ConsentView.Init"/>
    public void Init(Action agree, Action disagree, Action showPublicWebData, int reward)
    {
        Init(agree, disagree, showPublicWebData);
        Reward.Value = $"{reward}";
    }
}
