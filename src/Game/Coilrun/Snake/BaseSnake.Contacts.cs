/*
 * Turns collider contacts into what happens to this snake. The head handlers identify the touched
 * part, fetch both snakes' states through StatesBefore, let ContactRules judge them and carry out
 * the result in Apply. JudgeBody takes the same path for a touched body part but only returns the
 * verdict, which its caller must act on. The classic handler bypasses states and rules altogether.
 */
using System.Numerics;
using Coilrun.Field;
using Engine.Contacts;

namespace Coilrun.Snake;

public abstract partial class BaseSnake
{
    protected void OnHeadEnterHead(Collider my, Collider other)
    {
        if (SnakePart.Identify(other) is not { } otherPart) return;
        var (self, others) = StatesBefore(my, other, otherPart);
        Apply(ContactRules.HeadMeetsHead(self, others), otherPart);
    }

    protected void OnHeadEnterBody(Collider my, Collider other)
    {
        // A head may cross its own body: parts that share this snake's Transform are ignored.
        if (SnakePart.Identify(other) is not { } otherPart || otherPart.Context.BaseTF == Transform) return;
        var (self, others) = StatesBefore(my, other, otherPart);
        Apply(ContactRules.HeadMeetsBody(self, others), otherPart);
    }

    /// <summary>Any touch of another snake kills.</summary>
    protected void OnEnterPart_Classic(Collider my, Collider other)
    {
        // The pause is checked here because no ContactState, which would carry it, is built on
        // this path.
        if (IsPaused || SnakePart.Identify(other) is not { } otherPart) return;
        if (otherPart.Context.BaseTF != Transform) Die(otherPart.BaseType, otherPart.Context.BaseName);
    }

    /// <summary>What becomes of this snake's body where another head touches it, and the part that is touched.</summary>
    protected (EBodyResult Result, SnakePart? Part, SnakePart? Head) JudgeBody(Collider my, Collider other)
    {
        // Without a verdict the tuple is default, so both parts are null; callers can tell by
        // that.
        var (part, head) = (SnakePart.Identify(my), SnakePart.Identify(other));
        if (part is null || head is null || head.Context.BaseTF == Transform) return default;
        var (self, others) = StatesBefore(my, other, head);
        return (ContactRules.BodyMeetsHead(self, others), part, head);
    }

    /// <param name="force">Also out of sight, and right after another effect.</param>
    protected void ShowCrash(Vector3 position, bool force) =>
        FieldFXPool.Instance.TrySpawnFX(EFieldFXType.Crash, position, BaseStat.Scale * 0.8f, force);

    // Whoever hears of a contact first keeps both states for the other: what it does now must not change the other's verdict.
    private (ContactState Self, ContactState Other) StatesBefore(Collider my, Collider other, SnakePart otherPart)
    {
        long frame = Host.Clock.Frame;
        // One touch can be reported to both snakes in the same frame. If the other side was first,
        // its stored pair is used here instead of live values, which its reaction may have
        // changed, for example by a death or a gained level.
        if (SnakePart.Identify(my) is { } myPart && myPart.Context.Verdict.Take(other, frame, out var self, out var others))
            return (self, others);
        (self, others) = (BaseInfo.ContactState, otherPart.Context.ContactState);
        // The pair is left swapped, since what is self here is the other one there.
        otherPart.Context.Verdict.Leave(my, frame, others, self);
        return (self, others);
    }

    /// <summary>
    /// Acts on this snake alone; the other one's fate is left to its own handler. A result without
    /// a case changes nothing.
    /// </summary>
    private void Apply(EContactResult result, SnakePart otherPart)
    {
        switch (result)
        {
            case EContactResult.ReflectedByShield:
                FieldFXPool.Instance.SpawnShieldFX(this, otherPart.Transform);
                Reflect(otherPart.WorldPos);
                break;
            case EContactResult.Reflected:
                Reflect(otherPart.WorldPos);
                break;
            case EContactResult.EatsDeadHead:
                Host.Log.Warning($"[SnakeHead] 레벨 판정 {otherPart.Context.BaseName}가 이미 사망 상태라 죽지않음 ");
                Eat(ECallbackType.OnEatHead);
                break;
            case EContactResult.EatsHead:
                Eat(ECallbackType.OnEatHead);
                break;
            case EContactResult.EatsBody:
                Eat(ECallbackType.OnEatBody);
                break;
            case EContactResult.Dies:
                Die(otherPart.BaseType, otherPart.Context.BaseName);
                break;
        }
    }

    /// <summary>
    /// What eating brings is decided by the actions registered with On for this callback; with none
    /// registered, only the animation plays.
    /// </summary>
    private void Eat(ECallbackType type)
    {
        Head.TryPlayEatAnimation();
        Invoke(type);
    }
}
