using Engine;
using Engine.Content;
using Engine.Overlay;
using Engine.UI;

namespace Coilrun.LeaderBoard.UI;

/// <summary>What the best wear beside their names.</summary>
[OwnPlace(typeof(RectTransform))]
public sealed class LeaderBoardMedal : Component
{
    private const int LastTwinkling = 2;

    /// <summary>Set by the template like all below.</summary>
    public Image MedalImage { get; init; } = null!;

    public Text RankText { get; init; } = null!;

    public SceneObject Twinkle { get; init; } = null!;

    /// <summary>From the first place on.</summary>
    public IReadOnlyList<Picture> MedalIconList { get; init; } = [];

    /// <param name="rank">From 1. Places without a medal have none to show.</param>
    public void Init(int rank)
    {
        SceneObject.SetActive(rank <= MedalIconList.Count);
        if (!SceneObject.ActiveSelf) return;
        MedalImage.Picture = MedalIconList[rank - 1];
        RankText.Value = $"{rank}";
        Twinkle.SetActive(rank <= LastTwinkling);
    }
}
