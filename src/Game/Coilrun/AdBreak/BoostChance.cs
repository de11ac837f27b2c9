/*
 * Fills the course of AdBreakBase with a drawn weapon. PickReward lets the model draw, OpenView
 * shows the cards of that draw, and ApplyReward hands out the weapon, the levels or both,
 * depending on the video. The weapon comes late, through Co_GiveWeapon and a notice, so each
 * delayed step checks that its match still runs. Once it is equipped, the camera widens for a
 * while, and _coWait tells whether it is wide.
 */
using System.Collections;
using Coilrun.UserData;
using Coilrun.Util;
using Coilrun.Weapon;
using Engine;
using Ostrel.Core;
using Ostrel.LaunchOps.Ads;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.AdBreak;

/// <summary>The break with a reel of weapons. The one at which it stops is fired when the match goes on.</summary>
public sealed class BoostChance : AdBreakBase<BoostChanceView>
{
    private const string PATH_VIEW = "AdBreak/BoostChance/BoostChanceView";
    private const string PATH_NOTICE = "Weapon/WeaponNotice_";
    private const float BeforeWeapon = 0.5f; // seconds
    private const float WideRatio = 1.5f;
    private const float WideTime = 4;

    private BoostChanceModel _model = null!; // there from Init on
    private Routine? _coWait;
    private float _plusSize;

    protected override EAdBreakType Type => EAdBreakType.BoostChance;

    protected override EInterstitialPlacement ContinuePlacement => EInterstitialPlacement.BoostChance;

    protected override ERewardedPlacement VideoPlacement => ERewardedPlacement.BoostChanceUpgrade;

    protected override LogClassPrinter Printer { get; } = new("AdBreakBoostChance", "#fff8dc");

    public override void Init()
    {
        // Comes before base.Init and keeps the model when called again, so the settings it read
        // stay the same.
        _model ??= new BoostChanceModel();
        base.Init();
    }

    public override void OnEndGame()
    {
        // The match may end while the camera is wide, and its size has to be given back then too.
        NarrowCamera();
        base.OnEndGame();
    }

    protected override int? PickReward(int round)
    {
        _model.PickReward(round);
        return _model.RewardData?.id;
    }

    /// <summary>
    /// Doesn't depend on the draw, as the base asks for it before PickReward. With a share of 10
    /// percent and a maximum of 20, level 84 gives 8, level 30 gives the least of 5, and level 300
    /// gives 20.
    /// </summary>
    protected override int GetAddedLevels(int level) => _model.GetRvAddedLevel(level);

    protected override BoostChanceView? OpenView(Transform parent)
    {
        // Nothing was drawn. The base then leaves the break without a screen.
        if (_model.RewardData is not { } drawn) return null;
        var view = ObjectUtil.OpenView<BoostChanceView>(PATH_VIEW, parent);
        view?.Show(new BoostChanceContext
        {
            Cards = [.. _model.RewardDatas.Select(static row =>
                new BoostChanceCard(row.id, BoostChanceWeapon.IsFire(row.RewardType), row.shoot_default_count))],
            WonID = drawn.id,
            Video = _model.Video,
            AddedLevels = AddedLevels,
            HasNoAdsOffer = HasNoAdsOffer,
            HasBanner = BannerHelper.IsBannerVisible,
            OnClickVideo = OnClickVideo,
            OnClickNoADS = OnClickNoADS,
            OnClickContinue = OnClickContinue,
        });
        return view;
    }

    /// <summary>
    /// After a video of an unknown kind the player gets nothing, not even the drawn weapon. A video
    /// for levels alone gives the plain weapon besides them, and going on without a video gives
    /// just the plain weapon.
    /// </summary>
    protected override void ApplyReward(bool isWatched)
    {
        if (isWatched && !Enum.IsDefined(_model.Video)) return;
        // The two kinds form one pattern after "is", so isWatched holds for both.
        bool isUpgrade = isWatched && _model.Video is EBoostChanceVideo.WeaponAndLevels or EBoostChanceVideo.Weapon;
        if (Match is { } match && _model.GetWeapon(isUpgrade) is { } weapon)
        {
            // Protects the player at once, as the weapon comes only after the delay and the
            // notice.
            match.Player.ActiveInvincible();
            App.Coroutine(Co_GiveWeapon(match, weapon, isUpgrade));
        }

        if (isWatched && _model.Video is EBoostChanceVideo.WeaponAndLevels or EBoostChanceVideo.Levels) AddLevels();
    }

    private IEnumerator Co_GiveWeapon(AdBreakMatch match, BoostChanceWeapon weapon, bool isUpgrade)
    {
        yield return CoroutineUtil.WaitForSeconds(BeforeWeapon);
        // Match is null after OnEndGame and another one after a new start. Both count as
        // different, so an old weapon never reaches a new match.
        if (Match != match || match.Player.IsDead) yield break;
        UserDataManager.InGameStatistics.AddCount(weapon.Projectile == EProjectileType.Fire
            ? EAchievementEvent.UseBoostChanceFire
            : EAchievementEvent.UseBoostChanceIce);
        var notice = ObjectUtil.OpenView<WeaponNotice>(PATH_NOTICE + weapon.Projectile);
        notice?.Init(match.Player.BaseInfo.HeadTF, isUpgrade, () =>
        {
            // The duel may have begun in the meantime.
            if (Match != match) return;
            match.Player.EquipShooter(weapon.Projectile, weapon.Shoot, weapon.Count);
            WidenCamera(match);
        });
    }

    // One sees where the shots go.
    private void WidenCamera(AdBreakMatch match)
    {
        // A second weapon within the 4 seconds neither widens the camera further nor prolongs the
        // time.
        if (_coWait is not null) return;
        var camera = CameraManager.Instance;
        // Kept in a field, so that NarrowCamera takes off exactly what was added, even if the
        // target size has changed since. A target size of 10 adds 15.
        _plusSize = camera.TargetOrthographicSize * WideRatio;
        camera.TargetOrthographicSize_Plus += _plusSize;
        _coWait = match.Owner.Invoke(CoroutineUtil.WaitForSeconds(WideTime), NarrowCamera);
    }

    /// <summary>
    /// Called by the timer and by OnEndGame. Whichever comes second finds _coWait empty and takes
    /// nothing off again.
    /// </summary>
    private void NarrowCamera()
    {
        if (_coWait is null) return;
        _coWait.Stop();
        _coWait = null;
        CameraManager.Instance.TargetOrthographicSize_Plus -= _plusSize;
    }
}
