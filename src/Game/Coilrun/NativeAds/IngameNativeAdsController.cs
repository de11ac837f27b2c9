using System.Numerics;
using Engine;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.NativeAds;

/// <summary>The boards of one match: two at the edge of the arena, one in the duel. Remote settings switch them.</summary>
/// <param name="parent">Under which they stand; they go with it.</param>
public sealed class IngameNativeAdsController(Transform parent)
{
    private const string PATH_NORTH = "IngameNativeAds/IngameNativeAdsObject_North";
    private const string PATH_SOUTH = "IngameNativeAds/IngameNativeAdsObject_South";
    private const string PATH_BOSS = "IngameNativeAds/IngameNativeAdsObject_Boss";

    private readonly List<IngameNativeAdsObject> _boards = [];

    public void OnStartGame(Transform playerTF, Transform? topSpawnPoint, Transform? botSpawnPoint)
    {
        if (RemoteConfig.NA_INGAME_ON.RemoteConfigAsInt() != 1) return;
        if (topSpawnPoint is not null)
            Create(PATH_NORTH, 0.1f)?.OnStartGame(IngameNativeAdsObject.EAnchorType.Top, playerTF, topSpawnPoint);
        if (botSpawnPoint is not null)
            Create(PATH_SOUTH, 0.2f)?.OnStartGame(IngameNativeAdsObject.EAnchorType.Bottom, playerTF, botSpawnPoint);
    }

    public void OnCloseGame()
    {
        foreach (var board in _boards) ObjectUtil.SafeDestroy(board);
        _boards.Clear();
    }

    /// <param name="spawnPoint">Where the fight has room for a board.</param>
    /// <param name="followTarget">It keeps so far from it.</param>
    public void OnStartBossFight(Transform? spawnPoint, Transform? followTarget, Vector3 offset)
    {
        OnCloseGame();
        if (spawnPoint is null || RemoteConfig.NA_BOSS_ON.RemoteConfigAsInt() != 1) return;
        var board = Create(PATH_BOSS, 0.1f);
        board?.SetupForBossFight(spawnPoint);
        if (followTarget is not null) board?.SetFollowTarget(followTarget, offset);
    }

    private IngameNativeAdsObject? Create(string path, float delay)
    {
        if (ObjectUtil.LoadAndInstantiate<IngameNativeAdsObject>(path, parent) is not { } board) return null;
        board.NativeBinder.DelayTime = delay;
        _boards.Add(board);
        return board;
    }
}
