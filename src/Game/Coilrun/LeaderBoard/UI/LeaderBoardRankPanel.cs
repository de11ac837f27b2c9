using System.Collections;
using Coilrun.Util;
using Engine.Content;
using Engine.UI;
using Ostrel.UI.Culling;
using Ostrel.Util;

namespace Coilrun.LeaderBoard.UI;

/// <summary>A row of the ranking. It always knows what it shows, but has a body only once it has come into view.</summary>
[OwnPlace(typeof(RectTransform))]
public sealed class LeaderBoardRankPanel : UICuller
{
    private const string PATH_BODY = "LeaderBoard/LeaderBoardRankPanelBody";

    private RectTransform? _viewport;
    private LeaderBoardRankFace? _face;
    private LeaderBoardRankPanelBody? _viewBody;

    // While the player climbs past it.
    private LeaderBoardRankPanel? _playerPanel;
    private LeaderBoardRankFace? _faceAfter;
    private float _startYPos;
    private float _targetYPos;

    public RectTransform Place => (RectTransform)Transform;

    /// <summary>As it shows now, from 1.</summary>
    public int Rank => _face?.Rank ?? 0;

    /// <summary>Where points arrive; none while it is out of view.</summary>
    public RectTransform? ScoreRTF => IsInView ? _viewBody?.ScoreRTF : null;

    protected override RectTransform RTF => Place;

    protected override RectTransform? Viewport => _viewport;

    private bool IsInView => _viewBody is { IsActiveAndEnabled: true };

    public void Init(RectTransform viewport) => _viewport = viewport;

    public void Refresh(LeaderBoardRankFace face)
    {
        _face = face;
        _viewBody?.Refresh(face);
    }

    /// <summary>Counts up to a new score. Out of view it has it at once.</summary>
    public IEnumerator Co_ShowScore(LeaderBoardRankFace face)
    {
        if (IsInView) yield return _viewBody!.Co_ShowScore(face.Score);
        Refresh(face);
    }

    /// <summary>Turns over to show its new place. Out of view it shows that at once.</summary>
    public IEnumerator Co_Flip(LeaderBoardRankFace face)
    {
        if (IsInView) yield return _viewBody!.Co_Flip(face);
        Refresh(face);
    }

    /// <summary>Makes room for the player: it moves down while his row passes, and shows its own new place then.</summary>
    public void AdaptPlayer(LeaderBoardRankPanel playerPanel, float targetYPos, LeaderBoardRankFace faceAfter)
    {
        (_playerPanel, _faceAfter) = (playerPanel, faceAfter);
        (_startYPos, _targetYPos) = (Place.AnchoredPosition.Y, targetYPos);
    }

    protected override void OnChangeVisible(bool visible)
    {
        if (visible && _viewBody is null && _face is { } face)
        {
            _viewBody = ObjectUtil.OpenView<LeaderBoardRankPanelBody>(PATH_BODY, Transform);
            _viewBody?.Refresh(face);
        }

        _viewBody?.SceneObject.SetActive(visible);
    }

    protected override void OnLateUpdate()
    {
        if (_playerPanel is null || _faceAfter is null) return;
        float passed = Math.Clamp((_playerPanel.Place.AnchoredPosition.Y - _targetYPos) / (_startYPos - _targetYPos), 0, 1);
        Place.AnchoredPosition = Place.AnchoredPosition with { Y = float.Lerp(_startYPos, _targetYPos, passed) };
        if (passed < 1) return;
        _playerPanel = null;
        Refresh(_faceAfter);
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.LeaderBoard_Rank_Change);
    }
}
