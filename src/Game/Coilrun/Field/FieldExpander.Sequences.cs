/*
 * Runs the growth of the arena as routines on the match's owner. Co_Watch looks once a frame
 * whether the player has outgrown the map, then runs the long or the short sequence and cleans up
 * with End. Both sequences hold the match, take the new map step, show the effect, move snakes,
 * arena and items outwards, and then fill the new land. Take has to come before the effect and
 * Grow, since these read the scale and ratio that it sets. StopExpand may break in at any moment
 * and does the same cleaning up.
 */
using System.Collections;
using System.Numerics;
using Coilrun.Util;
using Engine;
using Engine.Motion;
using Engine.UI;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.Field;

/// <summary>The moment in which the arena grows. The match holds its breath for it.</summary>
public sealed partial class FieldExpander
{
    private const string PATH_VIEW = "Field/FieldExpanderView";
    private const string PATH_VIEW_2 = "Field/FieldExpanderView2";
    private const float AfterEffect = 0.2f; // seconds

    private Routine? _coExpand;
    private FieldExpanderView? _fieldExpanderView;
    private FieldExpanderView2? _fieldExpanderView2;

    /// <summary>From the announcement until the match goes on.</summary>
    public bool IsExpanding { get; private set; }

    /// <summary>How often it grew in this match.</summary>
    public int SessionViewCount { get; private set; }

    /// <summary>Lets the arena grow whenever the player has outgrown it, and shows all of it.</summary>
    public void StartExpand1(GrowingMatch match) =>
        _coExpand = match.Owner.StartRoutine(Co_Watch(match, levelsLate: 0, Co_DoExpand1));

    /// <summary>The same for players who know it: the camera stays with their snake.</summary>
    public void StartExpand2(GrowingMatch match) =>
        _coExpand = match.Owner.StartRoutine(Co_Watch(match, levelsLate: 1, Co_DoExpand));

    /// <summary>The match is over, or only a duel is left of it.</summary>
    public void StopExpand(GrowingMatch match)
    {
        // A stopped routine does not reach its own End, so End is called here when a growth was
        // under way. Otherwise the match would stay paused and the camera locked.
        _coExpand?.Stop();
        _coExpand = null;
        if (IsExpanding) End(match);
        HideFieldExpanderView();
    }

    /// <summary>
    /// Forgets the views as well as hiding them, so the next growth opens a new one.
    /// </summary>
    public void HideFieldExpanderView()
    {
        _fieldExpanderView?.Hide();
        _fieldExpanderView2?.Hide();
        (_fieldExpanderView, _fieldExpanderView2) = (null, null);
    }

    private static EFieldFXType EffectOf(EStageType stageType)
    {
        switch (stageType)
        {
            case EStageType.White_Field or EStageType.Snow_Land:
                return EFieldFXType.Expand_Blue;
            case EStageType.Grassland or EStageType.Green_Forest or EStageType.Winterland or EStageType.Mossy_Woods
                or EStageType.Water_Land:
                return EFieldFXType.Expand_Green;
            case EStageType.Sand_Desert or EStageType.Honey_Comb or EStageType.Dark_Realm or EStageType.Diamond_Land:
                return EFieldFXType.Expand_Yellow;
            // A stage type that is not listed above is logged but still gets an effect, so the
            // growth goes on.
            default:
                Printer.Error("SpawnExpandFX", $"[맵확장 이펙트 타입 오류] 스테이지 타입 : {stageType}, 기본 이펙트 출력");
                return EFieldFXType.Expand_Yellow;
        }
    }

    // Whoever is in a passage or away for a moment gets his growth when he is back.
    private static bool CanGrow(GrowingMatch match) =>
        !match.Pause.IsPaused && match.Snakes.Player is { IsDead: false, IsPassing: false };

    /// <summary>
    /// levelsLate puts off the start: with a first step that ends at level 875, 0 starts the growth
    /// at level 875 and 1 at level 876. The sequences choose the new step by the full level, so the
    /// delay affects the start and not the size.
    /// </summary>
    private IEnumerator Co_Watch(GrowingMatch match, int levelsLate, Func<GrowingMatch, IEnumerator> doExpand)
    {
        while (true)
        {
            // Stands before the check, so that the continue below also waits a frame instead of
            // spinning within one.
            yield return null;
            if (!CanGrow(match) || !IsOutgrownAt(match.Snakes.Player.BaseStat.Level - levelsLate)) continue;
            // Set before the sequence holds the match, so a stop during the announcement is
            // cleaned up too.
            IsExpanding = true;
            match.ShowNumbers(false);
            yield return doExpand(match);
            SessionViewCount++;
            match.Snakes.Boss?.ShowAccessory();
            End(match);
        }
    }

    /// <summary>
    /// The long form: it announces, steps back to show the whole arena, grows it about the middle
    /// and returns to the player. Pace stretches the configured times, and the waits use the same
    /// products as the tweens they wait for.
    /// </summary>
    private IEnumerator Co_DoExpand1(GrowingMatch match)
    {
        const float Pace = FieldExpanderConfig.LongFormPace;
        var timing = FieldExpanderConfig.Instance;
        HideFieldExpanderView();
        _fieldExpanderView = ObjectUtil.OpenView<FieldExpanderView>(PATH_VIEW);
        _fieldExpanderView?.ReadyToPlayStep();
        _fieldExpanderView?.PlayStep_1(0, 0.5f);
        yield return Co_HoldBreath(match, 0.35f);
        LockSize();
        yield return CoroutineUtil.WaitForSeconds(timing.StartExpandWaitTime_Case_2 * Pace);

        match.Snakes.Boss?.HideAccessory();
        // Looked up after the hold, as the player may have gained levels meanwhile, but not taken
        // yet: the zoom needs the coming step's ratio while the map still has its old size. From
        // the first step at level 875 this is index 1, whose 5.5 makes the picture 6.5 times the
        // target size.
        int index = FindIndex(match.Snakes.Player.BaseStat.Level);
        StartExpandZoomOut(
            timing.ZoomOutDelay_Case_2 * Pace, timing.ZoomOutDuration_Case_2 * Pace,
            _scaleTable[index].ZoomOutAddOrthoSizeRatio, timing.ZoomOutEaseType_Case_2);
        yield return CoroutineUtil.WaitForSeconds((timing.ZoomOutDelay_Case_2 + timing.ZoomOutDuration_Case_2) * Pace);

        _fieldExpanderView?.PlayStep_2(0, 0.5f);
        yield return CoroutineUtil.WaitForSeconds(timing.ExpandDelay_Case_2 * Pace);
        // From here on the map counts as grown. Going from scale 1 to 2 sets ScaleRatio to 2, by
        // which everything below moves.
        Take(index);
        SpawnExpandFX(match, new Vector3(0, timing.ExpandFXSpawnPosY_Case_2, 0));
        yield return CoroutineUtil.WaitForSeconds(AfterEffect);
        Grow(match, Vector3.Zero, timing.ExpandDuration_Case_2 * Pace, timing.ExpandEaseType_Case_2);
        yield return CoroutineUtil.WaitForSeconds(timing.ExpandDuration_Case_2 * Pace);
        // Comes after the wait, when the movement has had its full time and the land has its new
        // size.
        match.Arena.Spawner.FillNewLand(match.Snakes.Player);

        _fieldExpanderView?.PlayStep_3(0, 0.5f);
        _fieldExpanderView?.PlayStep_4(0.5f, 0.2f);
        // A routine of its own, so that the cloud moves while the camera zooms in.
        match.Owner.StartRoutine(Co_ExpandCloud(
            match.Arena.Cloud, timing.FocusToPlayerDelay_Case_2 * Pace,
            timing.FocusToPlayerDuration_Case_2 * Pace, timing.ZoomInEaseType_Case_2));
        StartExpandZoomIn(timing.ZoomInDelay_Case_2 * Pace, timing.ZoomInDuration_Case_2 * Pace, timing.ZoomInEaseType_Case_2);
        // Waits for the longer of the two and a tenth more, because End stops the camera's tween:
        // ends at 2 and 3 seconds give a wait of 3.3 at a pace of 1.
        yield return CoroutineUtil.WaitForSeconds(1.1f * Pace * Math.Max(
            timing.FocusToPlayerDelay_Case_2 + timing.FocusToPlayerDuration_Case_2,
            timing.ZoomInDelay_Case_2 + timing.ZoomInDuration_Case_2));
    }

    /// <summary>
    /// The short form has no zoom out. It grows the map about the player's head, the one point that
    /// ExpandPosition leaves in place: with the head at x 10 and a ratio of 2, an item at 14 goes
    /// to 18.
    /// </summary>
    private IEnumerator Co_DoExpand(GrowingMatch match)
    {
        var timing = FieldExpanderConfig.Instance;
        // Before the hold, since the snake can still grow during it and would change the size of
        // the picture.
        LockSize();
        ShowFieldExpanderView2(timing);
        yield return Co_HoldBreath(match, timing.PreDelay);

        match.Snakes.Boss?.HideAccessory();
        if (timing.IsDebug) yield return Co_WaitForInput();
        Take(FindIndex(match.Snakes.Player.BaseStat.Level));
        var center = match.Snakes.Player.HeadPosition;
        SpawnExpandFX(match, center with { Y = 0 });
        Grow(match, center, timing.ExpandDuration, timing.ExpandEaseType);
        if (timing.IsDebug) yield return Co_WaitForInput();
        StartExpandField(0, timing.CameraLockDuration, timing.ExpandEaseType);
        // Both started together, so the longer one decides when the land is filled and the match
        // goes on.
        yield return CoroutineUtil.WaitForSeconds(Math.Max(timing.ExpandDuration, timing.CameraLockDuration));
        match.Arena.Spawner.FillNewLand(match.Snakes.Player);
    }

    /// <summary>
    /// The view is kept from one growth to the next: Init runs when it is opened, the reset and the
    /// play on every growth.
    /// </summary>
    private void ShowFieldExpanderView2(FieldExpanderConfig timing)
    {
        if (_fieldExpanderView2 is null)
        {
            _fieldExpanderView2 = ObjectUtil.OpenView<FieldExpanderView2>(PATH_VIEW_2);
            _fieldExpanderView2?.Init();
        }

        _fieldExpanderView2?.ReadyToPlayStep();
        _fieldExpanderView2?.Play(timing.TextDuration, timing.TextInterval1, timing.TextInterval2, null);
    }

    private static IEnumerator Co_WaitForInput()
    {
        bool isPressed = false;
        Host.Current.Pointer.KeyPressed += Look;
        while (!isPressed) yield return null;
        Host.Current.Pointer.KeyPressed -= Look;

        // Once true it stays true, even if another key follows before the routine looks again.
        void Look(EKey key) => isPressed |= key == EKey.V;
    }

    // Until then the match goes on: the player may die, or the time may be over.
    private static IEnumerator Co_HoldBreath(GrowingMatch match, float seconds)
    {
        yield return CoroutineUtil.WaitForSeconds(seconds);
        while (!CanGrow(match)) yield return null;
        // CanGrow is false while the match is paused, so the pause must follow the loop above. End
        // undoes both this and the camera lock.
        match.Pause.Set(EPauseCause.Growth, true);
        CameraManager.Instance.LockedPosition = true;
    }

    private IEnumerator Co_ExpandCloud(FieldCloud? cloud, float delay, float duration, EEase easeType)
    {
        yield return CoroutineUtil.WaitForSeconds(delay);
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.DynamicBalance_Map_ZoomIn);
        if (!cloud.IsGone()) cloud.StartExpandField(Vector3.Zero, ScaleRatio, duration, easeType, null);
    }

    private void SpawnExpandFX(GrowingMatch match, Vector3 place)
    {
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.DynamicBalance_Map_Expand);
        FieldFXPool.Instance.TrySpawnFX(EffectOf(match.StageType), place, new Vector3(CurrMapScale), force: true);
    }

    /// <summary>
    /// Expects Take to have run. Boss and arena parts may be null and are passed over; the others
    /// get the same centre, ratio, time and easing, so that they stay in step.
    /// </summary>
    private void Grow(GrowingMatch match, Vector3 center, float duration, EEase easeType)
    {
        var (snakes, arena) = (match.Snakes, match.Arena);
        snakes.NormalizeScaleLevel(CurrScaleLevelMax);
        foreach (IMovable? snake in (IEnumerable<IMovable?>)[snakes.Player, .. snakes.Enemies, snakes.Boss])
            snake?.StartExpandField(center, ScaleRatio, duration, CurrSpeedScale, easeType, null);
        foreach (IExpanderable? thing in (IEnumerable<IExpanderable?>)[arena.BossPath, arena.Wall, arena.Ground, arena.Spawner])
            thing?.StartExpandField(center, ScaleRatio, duration, easeType, null);
        MoveItems(center, ScaleRatio, duration, easeType);
    }

    // One movement for all of them. A thousand, one for each, took most of a megabyte.
    private static void MoveItems(Vector3 center, float scaleRatio, float duration, EEase easeType)
    {
        // Copied once at the start, so each frame reckons from the first position and no error
        // adds up. Life is noted too: an item whose Life has changed since is left alone, so one
        // that was used again is not pulled to its old place.
        var items = FieldItemPool.Instance.GetActives().Select(static item => (Item: item, item.Life, Start: item.Transform.Position)).ToArray();
        Tween.Number(0, 1, duration, progress =>
        {
            // At a ratio of 2 and half the progress this is 1.5, so an item 10 from the centre
            // stands at 15. The clamp keeps an easing that overshoots from carrying items past
            // their goal.
            float ratio = float.Lerp(1, scaleRatio, Math.Clamp(progress, 0, 1));
            foreach (var (item, life, start) in items)
                if (item.Life == life) item.Transform.Position = ExpanderUtil.ExpandPosition(start, center, ratio);
        }).Ease(easeType);
    }

    private void End(GrowingMatch match)
    {
        IsExpanding = false;
        // Stopped before the release, or the tween would go on writing the camera's place and size
        // against the normal following.
        _cameraMove?.Stop();
        ReleaseCamera();
        match.ShowNumbers(true);
        match.Pause.Set(EPauseCause.Growth, false);
    }
}
