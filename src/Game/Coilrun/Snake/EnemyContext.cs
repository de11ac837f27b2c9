namespace Coilrun.Snake;

/// <summary>What all rivals of a match share.</summary>
/// <param name="DetectIntervalMin">Least seconds for which a rival is blind after it has turned to something.</param>
/// <param name="DetectIntervalMax">Most seconds of that.</param>
/// <param name="DetectIntervalChangeAmount">Multiplies the interval of those that came back.</param>
/// <param name="FixedDetectInterval">Seconds added to the first interval.</param>
/// <param name="WallDetectInterval">Least seconds between two looks for a wall ahead; 0 looks every frame.</param>
/// <param name="OnHitProjectile">Told who shot and who was hit.</param>
/// <param name="GetPlayerScaleValue">The player's size, by which name plates grow.</param>
public sealed record EnemyContext(
    float DetectIntervalMin,
    float DetectIntervalMax,
    float DetectIntervalChangeAmount,
    float FixedDetectInterval,
    float WallDetectInterval,
    Action<ESnakeType, ESnakeType>? OnHitProjectile,
    Func<float> GetPlayerScaleValue);
