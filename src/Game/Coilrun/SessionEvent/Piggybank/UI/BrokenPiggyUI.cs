using Coilrun.Util;
using Engine;
using Engine.Content;
using Engine.Motion;
using Engine.UI;

namespace Coilrun.SessionEvent.Piggybank.UI;

/// <summary>One blow, pieces everywhere.</summary>
[OwnPlace(typeof(RectTransform))]
public sealed class BrokenPiggyUI : Component
{
    private static readonly string[] Parts = ["Nose", "Ear", "Ear", "Slot", "Cheek", "Cheek", "Foot", "Foot"];
    private static readonly string[] SmallParts = ["Chip1", "Chip2"];

    public IReadOnlyList<Image> Pieces { get; init; } = [];

    public IReadOnlyList<Image> SmallPieces { get; init; } = [];

    public Animator PiecesAnimator { get; init; } = null!;

    public Animator HitAnimator { get; init; } = null!;

    public HammerUI HammerUI { get; init; } = null!;

    /// <param name="grade">Of the piggy that it hits.</param>
    /// <param name="onSwingDone">Called once, when the hammer lands or is taken away.</param>
    public void Show(PiggybankModel.ERewardGrade grade, Action onSwingDone)
    {
        SetPieceSprites(grade);
        SceneObject.SetActive(true);
        HammerUI.PlaySwing(() =>
        {
            onSwingDone();
            if (!IsActiveAndEnabled) return;
            HitAnimator.Play("Hit");
            PiecesAnimator.Play("PiecesBroken");
            SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Piggy_Break);
        });
    }

    public void Hide() => SceneObject.SetActive(false);

    private void SetPieceSprites(PiggybankModel.ERewardGrade grade)
    {
        for (int i = 0; i < Pieces.Count; i++) Pieces[i].Picture = PiggyPictures.Find(grade, Parts[i % Parts.Length]);
        for (int i = 0; i < SmallPieces.Count; i++) SmallPieces[i].Picture = PiggyPictures.Find(grade, SmallParts[i % SmallParts.Length]);
    }
}
