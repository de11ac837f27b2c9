/*
 * Fills a ranking card and moves it when its racer changes place. SetView dresses the card and
 * leaves the place to SetRank, which also decides where the points stand. For a climb the card
 * offers the parts: EscapeFromParent lifts it out of the list, StartRankScoreChange counts,
 * MoveToPoint sets it down and StartViewTween marks the arrival. The caller sets their order and
 * can wait on the tweens that the two moves return.
 */
using System.Numerics;
using Coilrun.Profile;
using Coilrun.Profile.UI;
using Engine;
using Engine.Content;
using Engine.Lettering;
using Engine.Motion;
using Engine.Overlay;
using Engine.UI;

namespace Coilrun.SessionEvent.Restaurant.UI;

/// <summary>One racer in the ranking, served on a plate.</summary>
public sealed class RestaurantRankCardPanel : RestaurantRankCardPanel_Base
{
    private const string PATH = "SessionEvent/Restaurant/IMG_";
    private const int Medals = 3;
    private const float FlashTime = 0.1f; // seconds
    private const float Flashed = 1.5f;
    private const float Lifted = 1.05f;

    /// <summary>
    /// Where the points stand when there is a reward, as the template has it.
    /// </summary>
    private Vector2 _scorePlace;

    /// <summary>Set by the template like what follows.</summary>
    public ProfileBadge ProfileBadge { get; init; } = null!;

    public RankRewardUI RewardUI { get; init; } = null!;

    /// <summary>Where the points stand when the place wins nothing.</summary>
    public Vector2 NoRewardPosition { get; init; }

    public RectTransform Place => (RectTransform)Transform;

    /// <param name="data">The racer.</param>
    /// <param name="profile">His picture.</param>
    /// <param name="reward">What his place wins, if anything.</param>
    public void SetView(RankCardData data, ProfileInst? profile, RewardUIModel? reward)
    {
        // Picks the set of pictures: for the player's own card the background is IMG_PlayerBG, for
        // others IMG_AIBG.
        string kind = data.IsPlayerCard ? "Player" : "AI";
        IMG_Background.Picture = Host.Content.Get<Picture>($"{PATH}{kind}BG");
        IMG_Thumbnail_BG.Picture = Host.Content.Get<Picture>($"{PATH}{kind}Thumbnail");
        IMG_ScoreBG.Picture = Host.Content.Get<Picture>($"{PATH}{kind}Score");
        TMP_Name.Value = RichText.Plain(data.Name);
        // Without a profile the badge keeps what it showed before.
        if (profile is not null) ProfileBadge.SetProfileData(profile);
        SetScore(data.Score);
        SetRank(data.Rank, reward);
    }

    /// <summary>The same racer in another place.</summary>
    public void SetRank(int rank, RewardUIModel? reward)
    {
        WriteRank(rank);
        // Both places are set outright, so a card can win a reward and lose it again without
        // drifting.
        IMG_ScoreBG.Place.AnchoredPosition = reward is null ? NoRewardPosition : _scorePlace;
        RewardUI.SceneObject.SetActive(reward is not null);
        if (reward is not null) RewardUI.SetView(reward);
    }

    /// <summary>Leaves the list, to float over the others.</summary>
    public Tween EscapeFromParent(Transform parent, float endPointY, float duration)
    {
        // Keeps the card where it is seen while the parent changes, so it doesn't jump. The end
        // point is then measured in the new parent.
        Transform.SetParent(parent, keepWorldPlace: true);
        this.ScaleTo(Lifted, duration).Ease(EEase.OutExpo);
        return Place.AnchorYTo(endPointY, duration).Ease(EEase.OutExpo);
    }

    /// <summary>Counts place and points while the card floats.</summary>
    public void StartRankScoreChange(RankCardData start, RankCardData end, float duration)
    {
        // Writes the number and the medal on the way: from 5 to 2 the medal appears once the count
        // gets to 3. The reward isn't touched, that takes SetRank.
        Tween.Count(start.Rank, end.Rank, duration, rank => WriteRank((int)rank)).Ease(EEase.OutExpo).TiedTo(this);
        Tween.Count(start.Score, end.Score, duration, score => SetScore((int)score)).Ease(EEase.OutExpo).TiedTo(this);
    }

    /// <summary>Makes room in the list.</summary>
    public void MoveDown(float distance, float duration) =>
        Place.AnchorYTo(Place.AnchoredPosition.Y - distance, duration).Ease(EEase.OutExpo);

    /// <summary>Comes to rest in the list.</summary>
    public Tween MoveToPoint(Transform parent, Vector2 endPoint, float duration)
    {
        Transform.SetParent(parent, keepWorldPlace: true);
        // Undoes the lift to 1.05 from EscapeFromParent.
        this.ScaleTo(1, duration);
        return Place.AnchorTo(endPoint, duration);
    }

    /// <summary>It has arrived in its new place.</summary>
    public void StartViewTween()
    {
        // Two yoyo loops go there and back, so card, medal and reward end at the scale they had.
        this.ScaleTo(0.96f, 0.05).Loop(ELoop.Yoyo, 2);
        IMG_RankBG.ScaleTo(1.8f, 0.1).Loop(ELoop.Yoyo, 2);
        // SetRank hides the reward of a place that wins nothing, and then there is nothing to
        // bounce.
        if (RewardUI.IsActiveAndEnabled) RewardUI.ScaleTo(1.8f, 0.1).Loop(ELoop.Yoyo, 2);
        IMG_Flash.SceneObject.SetActive(true);
        IMG_Flash.ScaleTo(Flashed, FlashTime);
        IMG_Flash.FadeTo(0, FlashTime);
    }

    /// <summary>
    /// Has to be read before SetRank first moves the points, or the place without a reward could be
    /// taken for this one.
    /// </summary>
    protected override void OnCreated() => _scorePlace = IMG_ScoreBG.Place.AnchoredPosition;

    private void WriteRank(int rank)
    {
        // Ranks up to 3 get a medal picture, the twinkle and the light lettering; from 4 on only
        // the number is left.
        bool hasMedal = rank <= Medals;
        IMG_RankBG.SceneObject.SetActive(hasMedal);
        GO_Twinkle.SetActive(hasMedal);
        if (hasMedal) IMG_RankBG.Picture = Host.Content.Get<Picture>($"Icon/Medal/ICN_Medal_{rank}");
        TMP_RankNumber.Style = Host.Content.Theme.Find<TextStyle>(hasMedal ? "heading-light" : "heading");
        TMP_RankNumber.Value = $"{rank}";
    }

    private void SetScore(int score) => TMP_Score.Value = $"{score}";
}
