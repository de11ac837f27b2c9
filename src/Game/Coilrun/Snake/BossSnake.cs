/*
 * Runs a snake of fixed size and level that first patrols outside the walls and later fights a
 * duel. Init builds it with its colliders off and starts it moving after a delay; Co_Patrol then
 * leads the head from corner to corner. ReadyToBossFight ends that, turns the colliders on and
 * places it, and StartBossFight sends it forward. When the arena grows, its size, part distance
 * and places are scaled along, and the patrol shares _startPos with that code.
 */
using System.Collections;
using System.Numerics;
using Coilrun.BossFight;
using Coilrun.Field;
using Coilrun.Snake.Behavior;
using Coilrun.Util;
using Engine;
using Engine.Contacts;
using Engine.Motion;
using Ostrel.Util;

namespace Coilrun.Snake;

/// <summary>The giant that circles the arena until its time comes.</summary>
public sealed class BossSnake : BaseSnake, IBossFighter
{
    private const int INITIAL_BODY_COUNT = 46;
    private const int SCALE_LEVEL = 1500;
    private const float ORIGIN_MOVE_DURATION = 5; // seconds for a side
    private const float DISTANCE_FROM_WALL = 1.5f; // of its size
    private const float START_DELAY = 1; // seconds

    /// <summary>
    /// GetCornerPos reads places 0 to 3, and the patrol wraps its corner index at the count, so
    /// there must be four in the order that Init names.
    /// </summary>
    private IReadOnlyList<Transform> _wallArr = [];
    /// <summary>
    /// The corner that it is heading for. As a field it outlives a single run of the patrol.
    /// </summary>
    private int _wallIndex;
    private Vector3 _startPos; // of the side that it is on

    public override ESnakeType Type => ESnakeType.Boss;

    public int SkinID => Skin.SkinID;

    /// <param name="baseContext">What all snakes of the match share.</param>
    /// <param name="level">It stays the same for the whole match.</param>
    /// <param name="wallArr">Points left, right, beyond and before the arena, around which it circles.</param>
    public void Init(BaseContext baseContext, int level, IReadOnlyList<Transform> wallArr)
    {
        _wallArr = wallArr;
        SetContext(baseContext);
        InitBehavior();
        InitHead();
        // Hooked up before AddBodies, so that bodies added there are reported to the skin too.
        On(ECallbackType.OnAddBody, Skin.AddBodyAccessory);
        SetOrigin(baseContext.Speed, speedScaler: 1);
        GrowFull();
        EquipSkin(baseContext.SkinItem);
        AddBodies(INITIAL_BODY_COUNT);
        Parts.EnableCollider(false);
        Parts.SetLocalPosition(Vector3.Zero);
        Mouth.EnableCollider(false);
        BaseStat.SetLevelForExpander(level);
        // Meets the level that any accessory asks for. The skin was put on before this was set, so
        // RefreshSkin has to dress it again.
        BaseStat.TransformationLevel = int.MaxValue;
        Skin.RefreshSkin();
        NamePlate?.UpdateText($"Lv{level}", bounce: false);
        this.Invoke(CoroutineUtil.WaitForSeconds(START_DELAY), StartMove);
    }

    /// <summary>
    /// Its level is fixed by Init, so eating changes neither level nor size.
    /// </summary>
    public override void LevelUp(bool skipBounce, bool skipUpdateTmp, bool isPlayingInGame)
    {
    }

    public override void Reflect(Vector3 pos)
    {
    }

    public override void TryBounceBody(bool skipBounceSoft, bool skipBounceForce)
    {
    }

    /// <summary>
    /// A body that holds only shows the crash. One that is cut loses its parts from there while the
    /// boss lives; after its death each touch takes a single piece, leaving ink in its place.
    /// </summary>
    public override void OnBodyEnterHead(Collider my, Collider other)
    {
        var (result, part, head) = JudgeBody(my, other);
        if (part is null || head is null) return;
        if (result == EBodyResult.Holds)
        {
            ShowCrash(part.WorldPos, force: false);
        }
        else if (result == EBodyResult.Cut && !IsDead)
        {
            CutBody(part, head.BaseType);
        }
        else if (result == EBodyResult.Cut && part is SnakeBody body)
        {
            // Dead, it is eaten piece by piece.
            FieldFXPool.Instance.TrySpawnInk(
                Skin.ColorType, part.WorldPos with { Y = 0.12f }, BaseStat.Scale * 0.7f, kill: false);
            // It leaves the list before the pool gets it, so that the boss no longer moves a piece
            // that may be handed out again.
            Parts.Remove(part);
            BodyPool.Instance.Return(body);
        }
    }

    public override void Die(ESnakeType killerType, string killerName)
    {
        if (IsDead) return;
        // Counted now, without the head, because OnBodyEnterHead takes parts away once it is dead.
        Parts.LastBodyCount = Parts.PartCount - 1;
        IsDead = true;
        StopRoutines();
        // At its full size the burst would hide the winner.
        FieldFXPool.Instance.TrySpawnInkOnDead(Skin.ColorType, HeadPosition, BaseStat.Scale * 0.2f);
        FadeNamePlate();
        // Only the head vanishes; the bodies stay to be eaten.
        Head.SceneObject.SetActive(false);
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Snake_Boss_Death);
    }

    public void ReadyToBossFight(Vector3 startPos)
    {
        // Comes before the placing, since a patrol still running would set the head back on its
        // way around the arena.
        StopRoutines();
        StopCameraCulling();
        Parts.EnableCollider(true);
        Mouth.EnableCollider(true);
        // Drops what the growing arena has added to its scale and part distance.
        GrowFull();
        Transform.Position = startPos;
        ArrangeParts(startPos, -Vector3.UnitZ);
        EnableNamePlate(true);
        NamePlate?.FaceDuel(IBossFighter.BOSSFIGHT_ROTATION);
    }

    public void StartBossFight(Vector3 endPosition, float duration, Curve ease)
    {
        StartRoutine(Co_Approach(endPosition, duration, ease));
        Parts.StartMoveBody();
    }

    /// <summary>It won the duel.</summary>
    public void OnWin()
    {
        FadeNamePlate();
        CameraManager.Instance.FollowTF = Head.Transform;
    }

    /// <summary>A corner of its way around the arena.</summary>
    public Vector3 GetCornerPos(int index)
    {
        // Read afresh on each call, so the corners move out as the boss grows. With a scale of 4
        // it keeps 6 away: a left wall at -10 puts the left corners at -16.
        float away = DISTANCE_FROM_WALL * BaseStat.Scale.X;
        float left = _wallArr[0].Position.X - away, right = _wallArr[1].Position.X + away;
        float top = _wallArr[2].Position.Z + away, bottom = _wallArr[3].Position.Z - away;
        return index switch
        {
            0 => new Vector3(left, 0, top),
            1 => new Vector3(right, 0, top),
            2 => new Vector3(right, 0, bottom),
            3 => new Vector3(left, 0, bottom),
            _ => throw new ArgumentOutOfRangeException(nameof(index), $"Index {index} 가 정상 범위가 아닙니다."),
        };
    }

    public void HideAccessory() => Head.SetActiveAccessory(false);

    public void ShowAccessory() => Head.SetActiveAccessory(true);

    /// <summary>It grows as a whole: whoever waits outside must look as large as before.</summary>
    public override void StartExpandField(
        Vector3? center, float scaleRatio, float duration, float speedScale, EEase easeType, Action? onComplete)
    {
        // Each step of the tween starts from these values, not from the last step, so the ratios
        // don't multiply up. Halfway to a ratio of 1.5 the factor is 1.25.
        var (scale, distance) = (BaseStat.Scale, Parts.PartDistance);
        Vector3[] places = [.. Parts.Parts.Select(static part => part.WorldPos)];
        // Co_Patrol measures its way from here, so the point has to move out with the arena.
        _startPos = ExpanderUtil.ExpandPosition(_startPos, center, scaleRatio);
        Tween.Number(0, 1, duration, Move).Ease(easeType).TiedTo(this).OnDone(() => onComplete?.Invoke());

        void Move(float progress)
        {
            float ratio = float.Lerp(1, scaleRatio, Math.Clamp(progress, 0, 1));
            Parts.PartDistance = distance * ratio;
            BaseStat.SetScale(scale * ratio);
            Transform.LocalScale = BaseStat.Scale;
            // Pairs places and parts by index, so the body must keep its parts and their order
            // until the tween ends.
            for (int i = 0; i < places.Length; i++) Parts.Parts[i].WorldPos = ExpanderUtil.ExpandPosition(places[i], center, ratio);
            Parts.ResetPath();
        }
    }

    /// <summary>
    /// Scales at once and on top of the present values: two calls with 1.2 make it 1.44 times as
    /// large. Unlike StartExpandField it also changes OriginScale.
    /// </summary>
    public void ApplyExpandField(Vector3? center, float scaleRatio)
    {
        BaseStat.OriginScale *= scaleRatio;
        Parts.PartDistance *= scaleRatio;
        BaseStat.SetScale(BaseStat.Scale * scaleRatio);
        foreach (var part in Parts.Parts) part.ApplyExpandField(center, scaleRatio);
    }

    private void GrowFull()
    {
        // Set from constants and not added to, so it can be called again at any time. The level
        // that Init gets plays no part in the size.
        Parts.PartDistance = FieldConfig.LEVEL_UP_SCALE * SCALE_LEVEL;
        BaseStat.SetScale(Vector3.One + (FieldConfig.LEVEL_UP_SCALE_VECTOR * SCALE_LEVEL));
        Transform.LocalScale = BaseStat.Scale;
    }

    private void InitBehavior()
    {
        var (dynamicMouth, fixedMouth) = (DynamicMouth!, FixedMouth!); // a snake's template has both
        var collision = new SnakeBehavior_Collision(
            new() { [ObjectLayer.Head] = OnHeadEnterHead, [ObjectLayer.Body] = OnHeadEnterBody },
            [],
            [],
            new() { [ObjectLayer.Head] = OnBodyEnterHead });
        // Calling Co_Patrol only makes the iterator; its first line runs when it is first stepped.
        var parts = new SnakeBehavior_Parts(BaseInfo, (int)FieldConfig.MAX_PART_COUNT, Co_Patrol());
        var mouth = new SnakeBehavior_Mouth(BaseInfo, dynamicMouth, fixedMouth, () => false, Head.TryPlayEatAnimation, _ => { });
        var skin = new SnakeBehavior_Skin(() => parts.Parts, () => BaseStat.TransformationLevel, ResetOutlineColor);
        SetBehaviors(parts, collision, mouth, skin);
    }

    private IEnumerator Co_Patrol()
    {
        while (true)
        {
            _startPos = HeadPosition;
            for (float elapsed = 0; elapsed < ORIGIN_MOVE_DURATION;)
            {
                yield return null;
                // Paused time doesn't count, and the yield above still gives up each frame.
                if (IsPaused) continue;
                elapsed += Host.Clock.DeltaTime;
                var corner = GetCornerPos(_wallIndex);
                // Each side takes the same time however long it is: after 2.5 of 5 seconds the
                // head is halfway.
                SetHeadPosition(Vector3.Lerp(_startPos, corner, Math.Clamp(elapsed / ORIGIN_MOVE_DURATION, 0, 1)));
                var way = corner - HeadPosition;
                // On the corner itself there is no way left to look along, so the head keeps its
                // last rotation.
                if (Space.Normalize(way) != Vector3.Zero) SetHeadRotation(Space.Look(way));
            }

            _wallIndex = (_wallIndex + 1) % _wallArr.Count;
        }
    }
}
