using System.Numerics;
using Coilrun.Util;
using Engine;
using Engine.Motion;
using Engine.UI;

namespace Coilrun.GoldRush;

/// <summary>The banner of the gold rush: it flies across the match and tells what to hunt, while the play goes on below it.</summary>
public sealed class GoldRushView : GoldRushView_Base
{
    private const float ANI_PLAY_TIME = 1.5f; // seconds; the flights take shares of it
    private const float FadeTime = 0.24f;
    private const float BeforeInfo = 0.5f;
    private const float InfoTime = 0.6f;
    private const float ReadTime = 0.7f;
    private const float LeaveTime = 0.9f;
    private const float Turn = 360; // degrees

    private Action? _doneCallback;

    /// <summary>Fades all of it. Set by the template like the next ones.</summary>
    public CanvasGroup CanvasGroup { get; init; } = null!;

    public RectTransform CanvasRTF { get; init; } = null!;

    /// <summary>They let the text shine.</summary>
    public IReadOnlyList<UIHighlighter> BonusInfoHighliters { get; init; } = [];

    /// <summary>Plays it once. Then the view is gone.</summary>
    public void Init(Action? doneCallback)
    {
        _doneCallback = doneCallback;
        CanvasRTF.Rebuild();
        var info = RTF_BonusInfo;
        float infoRest = info.AnchoredPosition.X;
        var flyIn = FlyIn();
        info.AnchoredPosition = info.AnchoredPosition with { X = -Beyond(info) };
        info.SceneObject.SetActive(false);
        new Sequence()
            .Append(flyIn)
            .Append(FlyOut())
            .Interval(BeforeInfo)
            .Call(() =>
            {
                CanvasGroup.Alpha = 1;
                info.SceneObject.SetActive(true);
            })
            .Append(info.AnchorXTo(infoRest, InfoTime).Ease(EEase.OutExpo))
            .Call(() =>
            {
                foreach (var highlighter in BonusInfoHighliters) highlighter.Do_Highlight(loop: false);
            })
            .Interval(ReadTime)
            .Append(info.AnchorXTo(Beyond(info), LeaveTime).Ease(EEase.InExpo))
            .Join(FadeTo(0, LeaveTime).Ease(EEase.InExpo))
            .Call(SceneObject.Destroy);
    }

    protected override void OnDestroyed() => _doneCallback?.Invoke();

    // Where an element in the middle has to be so that nothing of it shows.
    private float Beyond(RectTransform place) => (CanvasRTF.Size.X + place.Size.X) / 2;

    /// <summary>Puts everything beside the screen and lets it fly to the place that it has in the template.</summary>
    private Sequence FlyIn()
    {
        const float BandTime = ANI_PLAY_TIME * 0.25f, WordTime = ANI_PLAY_TIME * 0.5f, CoinTime = ANI_PLAY_TIME * 0.75f;
        float leftAngle = IMG_LeftCoin.Place.LocalEuler.Z, rightAngle = IMG_RightCoin.Place.LocalEuler.Z;
        var sequence = new Sequence()
            .Append(FlyFrom(IMG_BG, side: 1, height: 1.5f, BandTime))
            .Join(FlyFrom(IMG_Gold, side: -1, height: 1, WordTime))
            .Join(FlyFrom(IMG_Rush, side: 1, height: 1, WordTime))
            .Join(FlyFrom(IMG_LeftCoin, side: -1, height: 0.7f, CoinTime))
            .Join(FlyFrom(IMG_RightCoin, side: 1, height: 1.3f, CoinTime))
            .Join(SpinTo(IMG_LeftCoin, leftAngle, CoinTime))
            .Join(SpinTo(IMG_RightCoin, rightAngle, CoinTime))
            .Join(IMG_GoldSnake.ScaleTo(1, CoinTime).Ease(EEase.OutExpo));
        IMG_LeftCoin.Place.LocalEuler = Vector3.Zero;
        IMG_RightCoin.Place.LocalEuler = new Vector3(0, 0, Host.Chance.Range(-Turn, Turn));
        IMG_GoldSnake.Place.LocalScale = Vector3.Zero;
        return sequence;
    }

    /// <summary>On to the other side. It has faded before most of it is there.</summary>
    private Sequence FlyOut()
    {
        const float BandTime = ANI_PLAY_TIME * 0.4f, WordTime = ANI_PLAY_TIME * 0.6f, CoinTime = ANI_PLAY_TIME * 0.8f;
        return new Sequence()
            .Append(FlyTo(IMG_BG, side: -1, height: 0.1f, BandTime))
            .Join(FlyTo(IMG_Gold, side: 1, height: 1, WordTime))
            .Join(FlyTo(IMG_Rush, side: -1, height: 1, WordTime))
            .Join(FlyTo(IMG_LeftCoin, side: 1, height: 1.7f, CoinTime))
            .Join(FlyTo(IMG_RightCoin, side: -1, height: 0.3f, CoinTime))
            .Join(SpinTo(IMG_LeftCoin, 0, CoinTime))
            .Join(SpinTo(IMG_RightCoin, Turn / 2, CoinTime))
            .Join(IMG_GoldSnake.ScaleTo(0, WordTime).Ease(EEase.OutExpo))
            .Join(FadeTo(0, FadeTime).Ease(EEase.Linear));
    }

    private Tween FlyFrom(Image element, int side, float height, float seconds)
    {
        var place = element.Place;
        var rest = place.AnchoredPosition;
        place.AnchoredPosition = new Vector2(side * Beyond(place), rest.Y * height);
        return place.AnchorTo(rest, seconds).Ease(EEase.OutExpo);
    }

    // To be called while the element still waits beside the screen: heights are shares of the one there.
    private Tween FlyTo(Image element, int side, float height, float seconds) =>
        element.Place.AnchorTo(new Vector2(side * Beyond(element.Place), element.Place.AnchoredPosition.Y * height), seconds)
            .Ease(EEase.OutExpo);

    private Tween FadeTo(float alpha, float seconds) =>
        Tween.Number(1 - alpha, alpha, seconds, value => CanvasGroup.Alpha = value).TiedTo(this);

    private static Tween SpinTo(Image element, float angle, float seconds) =>
        element.SpinTo(new Vector3(0, 0, angle), seconds).Ease(EEase.OutExpo);
}
