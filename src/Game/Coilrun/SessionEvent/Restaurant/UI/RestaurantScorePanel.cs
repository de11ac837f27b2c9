using System.Numerics;
using Engine;
using Engine.Drawing;
using Engine.Motion;
using Engine.Overlay;
using Ostrel.Util;

namespace Coilrun.SessionEvent.Restaurant.UI;

/// <summary>What one bite is worth: a number with a small cloche that pops up over the snake and fades.</summary>
public sealed class RestaurantScorePanel : BehaviourBase
{
    private const float RiseTime = 0.3f; // seconds, like the two below
    private const float NumberFadeTime = 0.2f;
    private const float IconFadeTime = 0.2f;
    private const float Spread = 2; // to each side, for a snake of scale 1
    private const float Height = 2; // over the place, likewise
    private const float Nearer = -1; // in front of what lies there

    private float _age;
    private float _low;
    private float _high;

    /// <summary>Set by the template like what follows.</summary>
    public WorldPicture NumIcon { get; init; } = null!;

    public WorldPicture Icon { get; init; } = null!;

    public void OnGet(Vector3 pos, Vector3 scale, float scaleAmount, Picture? scoreSprite)
    {
        _low = pos.Y + (Height * scale.Y);
        _high = _low * Host.Chance.Range(3f, 5f);
        NumIcon.Picture = scoreSprite;
        Transform.Position = new Vector3(pos.X + (Host.Chance.Range(-Spread, Spread) * scale.X), _low, pos.Z + Nearer);
        Transform.LocalScale = scale * scaleAmount;
        SceneObject.SetActive(true);
        Pose(0);
    }

    public void OnReturn() => SceneObject.SetActive(false);

    // A thousand of these come in a match. Tweens would leave garbage behind each.
    protected override void Update()
    {
        if (_age >= RiseTime + NumberFadeTime + IconFadeTime) OnReturn();
        else Pose(_age + Host.Clock.DeltaTime);
    }

    private void Pose(float age)
    {
        _age = age;
        float risen = EEase.OutExpo.Evaluate(Math.Min(age / RiseTime, 1));
        Transform.Position = Transform.Position with { Y = float.Lerp(_low, _high, risen) };
        NumIcon.Color = Color.White.WithAlpha(1 - Math.Clamp((age - RiseTime) / NumberFadeTime, 0, 1));
        Icon.Color = Color.White.WithAlpha(1 - Math.Clamp((age - RiseTime - NumberFadeTime) / IconFadeTime, 0, 1));
    }
}
