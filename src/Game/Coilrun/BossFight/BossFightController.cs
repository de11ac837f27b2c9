using System.Numerics;
using Coilrun.Snake;
using Engine;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.BossFight;

/// <summary>Chooses the duel that ends a match, and runs it.</summary>
public sealed class BossFightController(PlayerSnake player, BossSnake boss, CameraManager cameraManager, Func<bool>? isUnLock)
{
    private const string BOSS_FIGHT_DEFAULT_PATH = "BossFight/BossFightType/BossFightDefault";
    private const string BOSS_FIGHT_BALANCE_PATH = "BossFight/BossFightType/BossFightBalanceScale";

    private BossFightBase? _currentBossFight;

    /// <summary>Whether a board keeps beside something in the duel. Like all below, it tells of the one that was set up.</summary>
    public bool NeedFollowAds => GetFollowTarget() is not null;

    public bool DeActiveFieldGround => _currentBossFight?.DeActiveFieldGround ?? false;

    /// <summary>Where a board may stand.</summary>
    public Transform? GetNativeAdsTransform() => _currentBossFight?.NativeAdsTransform;

    /// <summary>What the board follows.</summary>
    public Transform? GetFollowTarget() => _currentBossFight?.FollowTarget;

    /// <summary>How far from what it follows the board stays.</summary>
    public Vector3 GetNativeAdsOffset() => _currentBossFight?.NativeAdsOffset ?? Vector3.Zero;

    /// <summary>New players always get the plain one.</summary>
    public void SetupBossFight()
    {
        if (isUnLock?.Invoke() == true) CreateRandomBossFight();
        else CreateBossFight(EBossFightType.Default);
    }

    public void CreateRandomBossFight() => CreateBossFight(BossFightData.RandomPick());

    public void CreateBossFight(EBossFightType type)
    {
        _currentBossFight = Load(type);
        if (_currentBossFight is null && type != EBossFightType.Default)
        {
            Host.Current.Log.Error($"보스전 타입이 존재하지 않습니다. Default 보스전을 실행합니다.: {type}");
            _currentBossFight = Load(EBossFightType.Default);
        }

        _currentBossFight?.Init(player, boss, cameraManager);
    }

    public void Play(Action? onComplete)
    {
        if (!_currentBossFight.IsGone())
        {
            _currentBossFight.Play(onComplete);
            return;
        }

        Host.Current.Log.Error("BossFightController Not Initialized");
        onComplete?.Invoke();
    }

    public void Release()
    {
        if (_currentBossFight.IsGone()) return;
        _currentBossFight.Release();
        _currentBossFight.SceneObject.Destroy();
        _currentBossFight = null;
    }

    private static BossFightBase? Load(EBossFightType type) => type switch
    {
        EBossFightType.Default => ObjectUtil.LoadAndInstantiate<BossFightBase>(BOSS_FIGHT_DEFAULT_PATH, null),
        EBossFightType.Balance => ObjectUtil.LoadAndInstantiate<BossFightBase>(BOSS_FIGHT_BALANCE_PATH, null),
        _ => null,
    };
}
