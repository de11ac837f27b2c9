using System.Numerics;
using Engine;
using Engine.Drawing;
using Engine.Motion;
using Engine.Overlay;
using Ostrel.Util;

namespace Coilrun.SessionEvent.Restaurant.UI;

/// <summary>What one bite is worth: a number with a small cloche that pops up beside the head, below its name plate, and fades.</summary>
public sealed class RestaurantScorePanel : BehaviourBase
{
    private const float RiseTime = 0.3f; // seconds, like the two below
    private const float NumberFadeTime = 0.2f;
    private const float IconFadeTime = 0.2f;

    // Places around the head, for a snake of scale 1. Whatever its name is, these lie under the plate.
    private const float Low = 1;
    private const float Lowest = 2.5f; // of those that have risen
    private const float Highest = 4;
    private const float Nearest = 3;
    private const float Farthest = 4;
    private const float Nearer = -1; // in front of what lies there

    private Transform? _head;
    private Vector3 _start; // seen from the head, like the next one
    private Vector3 _end;
    private float _age;

    /// <summary>Set by the template like what follows.</summary>
    public WorldPicture NumIcon { get; init; } = null!;

    public WorldPicture Icon { get; init; } = null!;

    /// <param name="head">Has bitten. The number goes with it, or the plate would run over it.</param>
    /// <param name="scale">The scale of the snake.</param>
    /// <param name="scaleAmount">How large the number is beside it.</param>
    /// <param name="scoreSprite">The number.</param>
    public void OnGet(Transform head, Vector3 scale, float scaleAmount, Picture? scoreSprite)
    {
        var chance = Host.Chance;
        float aside = chance.Range(Nearest, Farthest) * (chance.Range(0, 2) == 0 ? -1 : 1);
        _head = head;
        _start = new Vector3(aside, Low, Nearer) * scale;
        _end = new Vector3(aside, chance.Range(Lowest, Highest), Nearer) * scale;
        NumIcon.Picture = scoreSprite;
        Transform.LocalScale = scale * scaleAmount;
        SceneObject.SetActive(true);
        Pose(0);
    }

    public void OnReturn()
    {
        SceneObject.SetActive(false);
        // It waits in its pool longer than the match lasts.
        _head = null;
    }

    // A thousand of these come in a match. Tweens would leave garbage behind each.
    protected override void Update()
    {
        if (_head.IsGone() || _age >= RiseTime + NumberFadeTime + IconFadeTime) OnReturn();
        else Pose(_age + Host.Clock.DeltaTime);
    }

    private void Pose(float age)
    {
        _age = age;
        float risen = EEase.OutExpo.Evaluate(Math.Min(age / RiseTime, 1));
        Transform.Position = _head!.Position + Vector3.Lerp(_start, _end, risen);
        NumIcon.Color = Color.White.WithAlpha(1 - Math.Clamp((age - RiseTime) / NumberFadeTime, 0, 1));
        Icon.Color = Color.White.WithAlpha(1 - Math.Clamp((age - RiseTime - NumberFadeTime) / IconFadeTime, 0, 1));
    }
}
