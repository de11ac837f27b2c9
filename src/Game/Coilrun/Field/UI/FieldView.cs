/*
 * Runs the screen during a match in two directions: a frame loop hands the joystick's direction to
 * the context and reads the player's level back, while the match pushes time, ranking, kills and
 * baubles in through the update methods. Init must come first, since it stores the context, builds
 * the navigator and the fader, and registers the panels that slide in and later out. A single
 * flag, set at the end of Init and cleared by OnCloseGame, gates the frame loop, the clock and the
 * ranking. The last shown second and level are kept so that texts and effects react to changes
 * only.
 */
using System.Globalization;
using System.Numerics;
using Coilrun.BossFight;
using Coilrun.CurrencyHUD;
using Coilrun.Util;
using Engine;
using Engine.Content;
using Engine.Lettering;
using Engine.Motion;
using Engine.UI;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.Field;

/// <summary>The screen of a running match: it steers the snake and shows how the match stands.</summary>
public sealed class FieldView : FieldView_Base
{
    private const float ALERT_TIME = 5; // seconds
    private const float SlideTime = 1;
    private const float BannerTime = 0.7f;
    private const float PassedTime = 3;
    private const float BeatTime = 1.2f;
    private const float TipTime = 12;
    private const float HeadRoom = 60; // units round an offer, which is larger than all other panels
    /// <summary>
    /// The bar is capped here until the boss is reached, so a level just below his doesn't look
    /// like a full bar.
    /// </summary>
    private const float NearlyThere = 0.92f; // the end of the bar lies under the boss's level

    /// <summary>
    /// At is the X where a panel rests, and Side is -1 for the left edge or 1 for the right.
    /// SlideIn and OnCloseGame both use Side.
    /// </summary>
    private readonly List<(RectTransform Place, float At, float Side)> _panels = [];
    /// <summary>
    /// The last punch of each place, kept so that a new one can stop it.
    /// </summary>
    private readonly Dictionary<RectTransform, Tween> _punches = [];
    private FieldViewContext? _context;
    private CrownNavigator? _navigator;
    private PanelFader? _fader;
    private Tween? _alertTween;
    /// <summary>
    /// No second of a normal match is -1, so the first time that arrives counts as a change. The
    /// level below starts the same way.
    /// </summary>
    private int _shownSeconds = -1;
    private int _shownLevel = -1;
    private bool _isEnableUpdate;
    private bool _isBossPassed;

    /// <summary>Set by the template like the settings below.</summary>
    public Joystick Joystick { get; init; } = null!;

    public BoostPanel Boosts { get; init; } = null!;

    public CanvasGroup Group { get; init; } = null!;

    /// <summary>Counts the baubles.</summary>
    public ItemHUD ItemHUD { get; init; } = null!;

    public Color PlayerRankBGColor { get; init; }

    public Color EnemyRankBGColor { get; init; }

    /// <summary>The bar's colour while the boss is within reach.</summary>
    public Paint NearPaint { get; init; } = null!;

    public void Init(FieldViewContext context)
    {
        _context = context;
        _navigator = new CrownNavigator(
            context, (RectTransform)Transform, CLS_Navigator.RTF_Self, CLS_Navigator.IMG_Arrow, CLS_Navigator.IMG_Crown);
        // Must exist before the first AddPanel, which hands panels to it and skips that silently
        // while it is null.
        _fader = new PanelFader(context.GetHeadsInView);
        CLS_Boss.TMP_BossLevel.Value = Number(context.BossLevel);
        UpdateKillCount(0);
        TMP_Alert.SceneObject.SetActive(false);
        TMP_TimeOver.SceneObject.SetActive(false);
        TMP_BossFight.SceneObject.SetActive(false);
        TMP_Killer.SceneObject.SetActive(false);
        AddPanel(CLS_LeftTime.RTF_Self, -1);
        AddPanel(CLS_Kill.RTF_Self, 1);
        AddPanel(CLS_Place.RTF_Self, -1);
        AddPanel(CLS_Boss.RTF_Self, 1, staysReadable: true);
        ItemHUD.SceneObject.SetActive(context.ChristmasEventActivated);
        AddPanel((RectTransform)ItemHUD.Transform, 1);
        foreach (var row in LIST_CLS_Rank) AddPanel(row.RTF_Self, -1);
        foreach (var cheat in (Button[])[CLS_LeftTime.BTN_TimeOver, CLS_Kill.BTN_KillSelf, CLS_Boss.BTN_LevelUpSelf])
            cheat.SceneObject.SetActive(context.Cheats is not null);
        // Comes after all AddPanel calls: they note where a panel rests, and this moves the panels
        // away from there.
        SlideIn();
        // Before the first match nothing covers its coming.
        this.FadeIn();
        if (context.Boosts is { } boosts) Boosts.Init(boosts, context.IsPaused);
        // Offers are only faded, not added to the sliding panels; on closing they go with Boosts
        // as a whole.
        foreach (var offer in Boosts.Buttons) _fader.Add((RectTransform)offer.Transform, HeadRoom);
        Joystick.Invites = context.IsNewPlayer;
        CVG_Tip.SceneObject.SetActive(context.IsNewPlayer);
        Tween.Number(1, 0, 0.5, alpha => CVG_Tip.Alpha = alpha).Delay(TipTime).TiedTo(CVG_Tip);
        // Last, so that no frame and no update gets through to a half prepared screen.
        _isEnableUpdate = true;
    }

    /// <summary>Fades, so that another screen can show its own numbers.</summary>
    public void SetVisible(bool isVisible) =>
        Tween.Number(Group.Alpha, isVisible ? 1 : 0, 0.2, alpha => Group.Alpha = alpha).TiedTo(this);

    public void UpdateLeftTime(float leftTime)
    {
        // Rounded to the nearest second, so 65.4 shows as 01:05, and the alert starts once the
        // time has come down to about 5.5. Calls within the same second end at the next line,
        // which makes what follows happen once a second.
        int seconds = (int)MathF.Round(leftTime);
        if (!_isEnableUpdate || seconds == _shownSeconds) return;
        _shownSeconds = seconds;
        CLS_LeftTime.TMP_Timer.Value = TMP_Alert.Value = string.Create(
            CultureInfo.InvariantCulture, $"{seconds / 60:D2}:{seconds % 60:D2}");
        if (seconds is < 0 or > (int)ALERT_TIME)
        {
            HideAlert();
            return;
        }

        ShowAlert();
        // Uses the level that the last frame showed. As this is reached once for each new second
        // from 5 to 0, the badge beats about once a second.
        if (_context is { } context && BossFightRules.IsClose(_shownLevel, context.BossLevel)) Beat();
    }

    public void UpdateRanking(int playerRank, IReadOnlyList<RankedSnake> ranking)
    {
        if (!_isEnableUpdate) return;
        CLS_Place.TMP_Rank.Value = $"{playerRank}<color=#B9C6E6><size=24>/{ranking.Count}</size></color>";
        for (int i = 0; i < LIST_CLS_Rank.Count; i++)
        {
            // The last row belongs to the player as long as he isn't among the others.
            bool isOwnRow = i == LIST_CLS_Rank.Count - 1 && playerRank >= LIST_CLS_Rank.Count;
            // With five rows and the player in place 8, the first four rows show places 1 to 4 and
            // the last shows 8. If he is in place 3, he stands in his own row and the last one is
            // hidden.
            int rank = isOwnRow ? playerRank : i + 1;
            var row = LIST_CLS_Rank[i];
            row.GO_Self.SetActive(rank <= ranking.Count && (i < LIST_CLS_Rank.Count - 1 || isOwnRow));
            // With fewer snakes than rows the row was hidden just above, and reading on would
            // reach past the end of the ranking.
            if (rank > ranking.Count) continue;
            var snake = ranking[rank - 1];
            string place = i == 0 ? $"<color=#ffff00ff>{RankText.Of(rank)}</color> " : RankText.Of(rank) + "  ";
            row.TMP_Desc.Value = place + RichText.Plain(snake.Name);
            row.TMP_Level.Value = Number(snake.Level);
            row.IMG_BG.Fill = rank == playerRank ? PlayerRankBGColor : EnemyRankBGColor;
        }
    }

    public void UpdateKillCount(int count)
    {
        CLS_Kill.TMP_KillCount.Value = $"x{Number(count)}";
        // Init sets the count to 0, which is no kill to celebrate.
        if (count > 0) Punch(CLS_Kill.RTF_Self);
    }

    /// <param name="position">From where the new ones fly into the counter.</param>
    /// <param name="count">All of this match.</param>
    public void UpdateEventItemCount(Vector3 position, int count)
    {
        ItemHUD.SetSpreadPoint(CameraManager.Instance.WorldToScreenPoint(position) with { Z = 0 });
        ItemHUD.Refresh(count, useSkipAnim: false);
    }

    /// <summary>Offers a boost for a video.</summary>
    /// <param name="lifeTime">The seconds for which it can be had.</param>
    public void ShowBoostButton(EBoostType type, float lifeTime) => Boosts.ShowButton(type, lifeTime);

    /// <summary>Says who ate the player.</summary>
    public void ShowKiller(string name)
    {
        TMP_Killer.Value = KillerText.Of(name);
        TMP_Killer.SceneObject.SetActive(true);
        Punch(TMP_Killer.Place);
    }

    public void ShowVictory()
    {
        TMP_Victory.SceneObject.SetActive(true);
        Punch(TMP_Victory.Place);
    }

    /// <param name="onTimeOver">The screen is black.</param>
    /// <param name="onBossFight">It can be seen again, and the duel is announced.</param>
    public void ShowTimeOver(Action onTimeOver, Action onBossFight)
    {
        // Stops the clock, ranking and steering before the banner comes. Without a callback,
        // because the chain below decides when to go on.
        OnCloseGame(null);
        // Each step starts the next: the banner comes in, the screen darkens while it leaves,
        // onTimeOver runs in the dark, the screen clears, and the second banner passes.
        // onBossFight runs only when that one is gone, about 3.15 seconds after the start: four
        // times 0.7 and once 0.35.
        SlideThrough(TMP_TimeOver, BannerTime, () => TemporaryViewHelper.ShowFade(fadeIn: true, BannerTime, () =>
        {
            onTimeOver();
            TemporaryViewHelper.ShowFade(
                fadeIn: false, BannerTime, () => SlideThrough(TMP_BossFight, BannerTime / 2, null, onBossFight));
        }));
    }

    /// <summary>Lets frost grow over the screen, stay for a while and melt.</summary>
    public void FreezeScreen(float freezeTime, float waitingTime, float meltTime, Action? done)
    {
        CVG_Freeze.SceneObject.SetActive(true);
        // The whole takes the sum of the three times; done runs after the frost is hidden again.
        new Sequence().Append(Fade(0, 1, freezeTime)).Interval(waitingTime).Append(Fade(1, 0, meltTime)).TiedTo(this).OnDone(() =>
        {
            CVG_Freeze.SceneObject.SetActive(false);
            done?.Invoke();
        });

        Tween Fade(float from, float to, float time) =>
            Tween.Number(from, to, time, alpha => CVG_Freeze.Alpha = alpha).Ease(AnimationCurveHelper.Preset.EaseIn);
    }

    /// <summary>Everything slides away, and the snake is steered no more.</summary>
    public void OnCloseGame(Action? done)
    {
        // A second call moves nothing again, but still waits and then calls done.
        if (_isEnableUpdate)
        {
            _isEnableUpdate = false;
            foreach (var (place, _, side) in _panels) place.AnchorXTo(side * Canvases.Size.X, SlideTime).Ease(EEase.InExpo);
            HideAlert();
            foreach (var part in (Component[])[CLS_Navigator.GO_Self.Transform, Boosts, Joystick]) part.FadeOut();
        }

        // As long as the panels need to slide out, so done finds them gone.
        this.Invoke(CoroutineUtil.WaitForSeconds(SlideTime), done);
    }

    public override void OnButtonEvent(Button button)
    {
        // Cheat buttons do nothing during a pause, nor without cheats, when Init has hidden them
        // as well.
        if (_context is null || _context.IsPaused()) return;
        if (button == CLS_Kill.BTN_KillSelf) _context.Cheats?.KillSelf();
        else if (button == CLS_Boss.BTN_LevelUpSelf) _context.Cheats?.LevelUpSelf();
        else if (button == CLS_LeftTime.BTN_TimeOver) _context.Cheats?.TimeOver();
    }

    protected override void Update()
    {
        if (!_isEnableUpdate || _context is null) return;
        // Whoever holds a finger down when a pause ends steers on from where it is then.
        Joystick.Enabled = !_context.IsPaused();
        _context.UpdatePlayerDir(Joystick.Direction);
        _navigator?.Update();
        _fader?.Update(Host.Clock.DeltaTime);
        ShowLevel(_context.GetPlayerLevel(), _context.BossLevel);
    }

    private static string Number(int value) => value.ToString(CultureInfo.InvariantCulture);

    /// <summary>
    /// Called each frame, but works only when the level changes. Against a boss of level 50, level
    /// 40 fills the bar to 0.8, level 49 would give 0.98 and is held at 0.92, and from 50 on it is
    /// full.
    /// </summary>
    private void ShowLevel(int level, int bossLevel)
    {
        if (level == _shownLevel) return;
        _shownLevel = level;
        CLS_Boss.TMP_PlayerLevel.Value = Number(level);
        bool isNear = level < bossLevel && BossFightRules.IsClose(level, bossLevel);
        CLS_Boss.SLD_Level.Paint = isNear ? NearPaint : null;
        // The flag lets this happen once a match, even if the level drops below the boss's and
        // passes it again.
        if (level >= bossLevel && !_isBossPassed) ShowBossPassed();
        CLS_Boss.SLD_Level.SlideTo(level >= bossLevel ? 1 : Math.Min((float)level / bossLevel, NearlyThere), 0.25);
    }

    // From here on only death can take the victory away.
    private void ShowBossPassed()
    {
        _isBossPassed = true;
        CLS_Boss.GO_Ahead.SetActive(false);
        CLS_Boss.GO_Passed.SetActive(true);
        CLS_Boss.TMP_Boss.Locale = LocaleKey.BOSS_PASSED;
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Snake_Player_Level_Up);
        Punch(CLS_Boss.RTF_Badge);
        _fader?.Hold(CLS_Boss.RTF_Self, PassedTime);
    }

    // It will be a near thing.
    private void Beat()
    {
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.BossFight_Heartbeat);
        Punch(CLS_Boss.RTF_Badge);
        _fader?.Hold(CLS_Boss.RTF_Self, BeatTime);
    }

    private void Punch(RectTransform place)
    {
        // Only the last punch: the place may still be sliding in.
        if (_punches.TryGetValue(place, out var last)) last.Stop();
        // Changes the scale only, so it can run during a slide, which changes the position. It
        // starts from the scale that a stopped punch left and ends at 1, so quick repeats don't
        // add up.
        _punches[place] =
            new Sequence().Append(place.ScaleTo(1.35f, 0.08)).Append(place.ScaleTo(1, 0.25).Ease(EEase.OutBack)).TiedTo(place);
    }

    private void AddPanel(RectTransform place, float side, bool staysReadable = false)
    {
        // Notes the resting place, so a panel has to be added while it still stands there.
        _panels.Add((place, place.AnchoredPosition.X, side));
        _fader?.Add(place, staysReadable: staysReadable);
    }

    private void SlideIn()
    {
        foreach (var (place, at, side) in _panels)
        {
            // A full canvas width to its own side, to which OnCloseGame sends it back.
            place.AnchoredPosition = place.AnchoredPosition with { X = side * Canvases.Size.X };
            place.AnchorXTo(at, SlideTime).Ease(EEase.OutExpo);
        }
    }

    private void ShowAlert()
    {
        // The alert is asked for with each new second, but its pulse must start only once.
        if (TMP_Alert.SceneObject.ActiveSelf) return;
        CLS_LeftTime.GO_Self.SetActive(false);
        TMP_Alert.SceneObject.SetActive(true);
        TMP_Alert.Transform.LocalScale = Vector3.One;
        // Loops without end, so the tween is kept for HideAlert to stop.
        _alertTween = TMP_Alert.ScaleTo(1.2f, 0.2).Loop(ELoop.Yoyo);
    }

    /// <summary>
    /// Gives the place back to the normal timer. Also runs when no alert was ever shown, hence the
    /// check for null.
    /// </summary>
    private void HideAlert()
    {
        _alertTween?.Stop();
        TemporaryViewHelper.FadeImageOf(TMP_Alert);
        CLS_LeftTime.GO_Self.SetActive(true);
        TMP_Alert.SceneObject.SetActive(false);
    }

    // In from the left, a moment in the middle, out to the right.
    private void SlideThrough(Text banner, float leaveTime, Action? onLeave, Action? onGone = null)
    {
        // A full canvas width, so the banner starts and ends out of sight. onLeave runs as it sets
        // off to the right, alongside that movement, and onGone after it.
        float away = Canvases.Size.X;
        banner.SceneObject.SetActive(true);
        banner.Place.AnchoredPosition = banner.Place.AnchoredPosition with { X = -away };
        new Sequence()
            .Append(banner.Place.AnchorXTo(0, BannerTime).Ease(EEase.OutExpo))
            .Call(() => onLeave?.Invoke())
            .Append(banner.Place.AnchorXTo(away, leaveTime).Ease(EEase.InExpo))
            .Call(() => onGone?.Invoke())
            .TiedTo(this);
    }
}
