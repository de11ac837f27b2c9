namespace Coilrun.GlobalReward;

/// <summary>One thing in a bubble: a picture with its amount, or a text.</summary>
public sealed class RewardInfoPanel : RewardInfoPanel_Base
{
    /// <summary>The width of the longest line.</summary>
    public float TextWidth => MathF.Max(TMP_Value.PreferredSize.X, TMP_Desc.PreferredSize.X);

    /// <param name="face">What it shows.</param>
    /// <param name="showLine">Something stands to its left.</param>
    public void Init(RewardFace face, bool showLine)
    {
        IMG_Icon.Picture = face.Picture;
        TMP_Value.Value = face.Amount;
        GO_Line.SetActive(showLine);
    }

    public void Init(string text)
    {
        TMP_Desc.Value = text;
        IMG_Icon.SceneObject.SetActive(false);
        GO_Line.SetActive(false);
    }
}
