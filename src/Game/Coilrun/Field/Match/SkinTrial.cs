using System.Collections;
using System.Numerics;
using Coilrun.FreeSkinTrial;
using Coilrun.Skin;
using Coilrun.Snake;
using Engine;
using Ostrel.Util;

namespace Coilrun.Field;

/// <summary>Puts a skin on the player that he found in the arena, until the match is over.</summary>
/// <param name="owner">Runs its routine.</param>
public sealed class SkinTrial(Component owner, PlayerSnake player, MatchPause pause)
{
    private const double DressingTime = 2.6; // seconds

    private static readonly Vector3 Up = new(0, 2, 0);

    private Routine? _dressing;

    // It is on its way to him.
    private SkinItem? _skinToTry;

    public void Begin()
    {
        var trials = FreeSkinTrialManager.Instance;
        if (trials.GetRandomSkinItem(player.EquipSkinID) is not { } skin) return;
        trials.SetDailyTrialCountUp();
        player.SetFreeSkinFlag(true, skin.ID);
        _skinToTry = skin;
        _dressing = owner.StartRoutine(Co_EquipSkin(skin));
    }

    /// <summary>Whoever has only just found it wears it at once.</summary>
    public void PutOn()
    {
        if (_skinToTry is { } skin) player.TryOn(skin);
        _skinToTry = null;
    }

    /// <summary>Who doesn't wear it by now never will.</summary>
    public void Stop() => _dressing?.Stop();

    private IEnumerator Co_EquipSkin(SkinItem skin)
    {
        var scale = player.BaseStat.Scale;
        var effect = FieldFXPool.Instance.Spawn(
            EFieldFXType.FreeSkinEquip, player.HeadPosition - Up, scale * 2, Quaternion.Identity);
        if (effect is FreeSkinTrialEquipFX dressing)
        {
            dressing.Show(skin);
            dressing.SetFollowTF(player.BaseInfo.HeadTF, scale);
        }

        yield return CoroutineUtil.WaitForSeconds(DressingTime);
        while (pause.IsPaused || player.IsDead) yield return null;
        FieldFXPool.Instance.TrySpawnFX(
            EFieldFXType.FreeSkinItemGet, player.HeadPosition + Up, player.BaseStat.Scale * 2.5f, force: false);
        PutOn();
    }
}
