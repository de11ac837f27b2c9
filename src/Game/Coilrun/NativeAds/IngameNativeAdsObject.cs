using System.Numerics;
using Engine;
using Ostrel.Ads.Native;

namespace Coilrun.NativeAds;

/// <summary>A board that stands at the edge of the arena, or in the duel, and keeps beside what it follows.</summary>
public sealed class IngameNativeAdsObject : Component
{
    private const float OBJECT_SCALE = 6;
    private const float BottomRoom = 8; // in board sizes: it must not hide the arena behind it
    private const float LeastScale = 0.25f;
    private const float HeadScale = 6.5f; // of a snake beside a board of size 1

    private static readonly Vector3 Lean = new(10, 0, 0);

    private Transform? _spawnPoint;
    private Transform? _followTarget;
    private Vector3 _followOffset;
    private EAnchorType _anchorType;

    public enum EAnchorType
    {
        None = 0,
        Top = 1,
        Bottom = 2,
    }

    /// <summary>Finds its picture. Set by the template like the setting below.</summary>
    public NativeAdBinder NativeBinder { get; init; } = null!;

    /// <summary>All that is seen of it.</summary>
    public Transform Root { get; init; } = null!;

    /// <summary>Stands at its place from now on and moves sideways with the player's head.</summary>
    public void OnStartGame(EAnchorType anchor, Transform followTarget, Transform spawnPoint)
    {
        (_anchorType, _followTarget, _spawnPoint) = (anchor, followTarget, spawnPoint);
        Transform.Euler = Lean;
        Root.LocalScale = new Vector3(OBJECT_SCALE);
        Follow();
    }

    /// <summary>Stands in the duel, at the place that the fight has for it.</summary>
    public void SetupForBossFight(Transform spawnPoint)
    {
        (_anchorType, _followTarget) = (EAnchorType.None, null);
        Root.LocalScale = Vector3.One;
        Transform.LocalScale = new Vector3(spawnPoint.LocalScale.X);
        Transform.Position = spawnPoint.Position;
        Transform.Rotation = spawnPoint.Rotation;
    }

    public void SetFollowTarget(Transform followTarget, Vector3 offset) => (_followTarget, _followOffset) = (followTarget, offset);

    protected override void LateUpdate() => Follow();

    private void Follow()
    {
        if (_followTarget.IsGone()) return;
        if (_anchorType == EAnchorType.None)
        {
            Transform.Position = _followTarget.Position + _followOffset;
            return;
        }

        if (_spawnPoint.IsGone()) return;
        float scale = MathF.Max(LeastScale, _followTarget.WorldScale.Y / HeadScale);
        float room = _anchorType == EAnchorType.Bottom ? OBJECT_SCALE * BottomRoom * scale : 0;
        var place = _spawnPoint.Position;
        Transform.Position = new Vector3(_followTarget.Position.X, place.Y, place.Z - room);
        Transform.LocalScale = new Vector3(scale);
    }
}
