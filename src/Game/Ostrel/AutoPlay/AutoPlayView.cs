using Engine;
using Engine.UI;
using Ostrel.Util;

namespace Ostrel.AutoPlay;

/// <summary>A small button that lets the game play itself. It blinks as long as that lasts.</summary>
public sealed class AutoPlayView : AutoPlayView_Base
{
    private const double BlinkTime = 1; // seconds

    private Func<bool> _getIsPlaying = static () => false;
    private Action<bool>? _play;
    private bool _isPlaying;
    private TweenUtil.Token[] _tweeners = [];

    /// <summary>Takes the touches that miss the button while it plays. Set by the template like what follows.</summary>
    public Box BlockImage { get; init; } = null!;

    public IReadOnlyList<Image> Graphics { get; init; } = null!;

    public Color ColorForReady { get; init; }

    public Color ColorForPlaying { get; init; }

    /// <param name="getIsPlaying">Asked when the button first shows.</param>
    /// <param name="play">Told when that is to change.</param>
    public void Init(Func<bool> getIsPlaying, Action<bool> play) => (_getIsPlaying, _play) = (getIsPlaying, play);

    public override void OnButtonEvent(Button button) => OnClick();

    public void OnClick()
    {
        _isPlaying = !_isPlaying;
        RefreshUI();
    }

    public void RefreshUI()
    {
        _play?.Invoke(_isPlaying);
        BlockImage.IsTouchable = _isPlaying;
        for (int i = 0; i < Graphics.Count; i++)
        {
            _tweeners[i].Stop();
            Graphics[i].Color = _isPlaying ? ColorForPlaying : ColorForReady;
            if (_isPlaying) _tweeners[i] = TweenUtil.LoopColor(Graphics[i], default, new TweenUtil.Params(IsYoyo: true, BlinkTime));
        }
    }

    protected override void Start()
    {
        _tweeners = new TweenUtil.Token[Graphics.Count];
        _isPlaying = _getIsPlaying();
        RefreshUI();
    }
}
