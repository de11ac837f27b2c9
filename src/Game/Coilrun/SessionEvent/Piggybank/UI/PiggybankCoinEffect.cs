using System.Collections;
using System.Numerics;
using Coilrun.Util;
using Engine;
using Engine.Content;
using Engine.Motion;
using Engine.UI;
using Ostrel.Util;

namespace Coilrun.SessionEvent.Piggybank.UI;

/// <summary>A coin on its way into the piggy bank. It can be used again and again.</summary>
[OwnPlace(typeof(RectTransform))]
public sealed class PiggybankCoinEffect : Component
{
    private const float Size = 0.7f;

    private static readonly Vector3 Turned = new(-20.901f, -66.769f, 24.402f);

    private Action? _doneCallback;

    public Image SelfIMG { get; init; } = null!;

    /// <summary>How a curved flight goes on its way.</summary>
    public Curve CurveMove { get; init; } = null!;

    private RectTransform Place => (RectTransform)Transform;

    /// <param name="doneCallback">Called at the end of each flight.</param>
    public void Init(Action doneCallback)
    {
        _doneCallback = doneCallback;
        SceneObject.SetActive(false);
    }

    /// <summary>Bursts out.</summary>
    public void Spawn(Vector2 spawnPoint, Vector2 endPoint, float duration)
    {
        Transform.LocalScale = new Vector3(Size);
        SceneObject.SetActive(true);
        Place.AnchoredPosition = spawnPoint;
        Place.AnchorTo(endPoint, duration).Ease(EEase.OutExpo);
    }

    /// <summary>Flies into the bank.</summary>
    public void StartMove(Vector2 endPoint, float duration, float delay) =>
        Place.AnchorTo(endPoint, duration).Ease(EEase.InCubic).Delay(delay).OnDone(Arrive);

    /// <summary>Flies there in a curve, turning.</summary>
    public IEnumerator MoveAlongBezier(Vector2 spawnPoint, Vector2 middlePoint, Vector2 endPoint, float duration, float delay)
    {
        yield return CoroutineUtil.WaitForSeconds(delay);
        this.TurnTo(Turned, duration).Ease(EEase.InExpo);
        SelfIMG.Color = Color.White;
        yield return SimpleLerp.Co_LerpAnchoredPosition_Bezier(Place, spawnPoint, middlePoint, endPoint, duration, CurveMove);
        Arrive();
    }

    private void Arrive()
    {
        _doneCallback?.Invoke();
        SceneObject.SetActive(false);
    }
}
