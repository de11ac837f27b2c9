using System.Numerics;
using Coilrun.Skin;
using Coilrun.Snake;
using Engine;
using Engine.Drawing;
using Engine.Lettering;
using Engine.Motion;
using Ostrel.Statics;

namespace Coilrun.Field;

/// <summary>The skin that a player is about to try on: it rises from his head, says what it is, and sinks back.</summary>
public sealed class FreeSkinTrialEquipFX : FieldFX
{
    private const float OFFSET_MAX = 5; // times the player's size
    private const float FollowSpeed = 30; // share of the way in a second

    private Transform? _followTF;
    private float _offsetY;

    /// <summary>Set by the template like what follows.</summary>
    public Model Head { get; init; } = null!;

    public SnakeEyes Eyes { get; init; } = null!;

    public WorldText Caption { get; init; } = null!;

    public void Show(SkinItem skin)
    {
        skin.Dress(Head, Eyes, [], 0);
        Caption.Value = LocaleKey.SKIN_TRIAL_PUT_ON.Locale(skin.Name.Locale());
    }

    public void SetFollowTF(Transform followTF, Vector3 playerScale)
    {
        _followTF = followTF;
        float top = playerScale.Y * OFFSET_MAX;
        new Sequence()
            .Append(Tween.Number(0, top, 1, value => _offsetY = value).Ease(EEase.OutBack))
            .Interval(1.3)
            .Append(Tween.Number(top, 0, 0.3, value => _offsetY = value).Ease(EEase.Linear))
            .TiedTo(this);
    }

    // What waits in the pool outlives the match, and must not keep it.
    protected override void OnDisabled() => _followTF = null;

    protected override void Update()
    {
        if (_followTF.IsGone()) return;
        var goal = _followTF.Position + new Vector3(0, _offsetY, 0);
        Transform.Position += (goal - Transform.Position) * Math.Clamp(FollowSpeed * Host.Clock.DeltaTime, 0, 1);
    }
}
