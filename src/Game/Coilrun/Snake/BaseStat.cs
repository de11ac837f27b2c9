using System.Numerics;

namespace Coilrun.Snake;

/// <summary>The growth numbers of one snake: level, speed and size.</summary>
public sealed class BaseStat
{
    private const float FirstSpeedCap = 25;
    private const float SpeedCapPerTransformation = 10;

    public BaseStat(
        float levelUpSpeed,
        float levelUpScale,
        Vector3 levelUpScaleVector,
        float growMaxScale,
        Func<int> getScaleLevelMax,
        string? debugHeader = null)
    {
        LevelUpSpeed = levelUpSpeed;
        LevelUpScale = levelUpScale;
        LevelUpScaleVector = levelUpScaleVector;
        GrowMaxScale = growMaxScale;
        GetScaleLevelMax = getScaleLevelMax;
        DebugHeader = debugHeader;
        Level = 1;
        ScaleLevel = 1;
        SetLevelForExpander(1);
    }

    /// <summary>Speed gained with each growth step.</summary>
    public float LevelUpSpeed { get; }

    /// <summary>Distance between parts gained with each growth step.</summary>
    public float LevelUpScale { get; }

    /// <summary>Size gained with each growth step.</summary>
    public Vector3 LevelUpScaleVector { get; }

    /// <summary>Where growth ends in matches whose map doesn't grow.</summary>
    public float GrowMaxScale { get; }

    public Func<int> GetScaleLevelMax { get; }

    public string? DebugHeader { get; }

    public int Level { get; private set; }

    /// <summary>Growth steps that the map has allowed so far.</summary>
    public int ScaleLevel { get; set; }

    /// <summary>How fast the visible size follows <see cref="Scale"/>, per second.</summary>
    public float UpdateScaleSpeed { get; private set; } = 5;

    /// <summary>The moving speed before items and boosts.</summary>
    public float SpeedOutput { get; private set; }

    public float SpeedInput { get; private set; }

    /// <summary>The map's share of the speed.</summary>
    public float SpeedScaler { get; private set; }

    /// <summary>Applied last, over everything else.</summary>
    public float SpeedMultiplier { get; set; } = 1;

    public float OriginSpeed { get; set; }

    public Vector3 OriginScale { get; set; }

    public Vector3 Scale { get; private set; }

    /// <summary>How often the snake has changed its form; each change raises the speed cap.</summary>
    public int TransformationLevel { get; set; }

    private float SpeedCap => CapAt(TransformationLevel);

    public static float CalculateCurrentSpeed(float speed, float levelUpSpeed, int transformationLevel) =>
        Math.Min(speed + levelUpSpeed, CapAt(transformationLevel));

    /// <summary>One step of speed. The gain is scaled with the map, and so is the whole.</summary>
    public void UpdateSpeed()
    {
        SpeedInput = Math.Min(SpeedInput + LevelUpSpeed * SpeedScaler, SpeedCap);
        SpeedOutput = SpeedScaler * SpeedInput;
    }

    public void UpdateSpeedScaler(float speedInput, float speedScaler)
    {
        SpeedScaler = speedScaler;
        SpeedInput = speedInput;
        SpeedOutput = speedInput * speedScaler;
    }

    /// <summary>Takes the speed factor of a map that has grown.</summary>
    public void ApplyExpandFieldSpeedScale(float speedScale) => UpdateSpeedScaler(Math.Min(SpeedInput, SpeedCap), speedScale);

    public void SetScale(Vector3 scale) => Scale = scale;

    public void SetUpdateScaleSpeed(float updateScaleSpeed) => UpdateScaleSpeed = updateScaleSpeed;

    /// <summary>Sets the level; the growth steps follow as far as the map allows.</summary>
    public void SetLevelForExpander(int level)
    {
        int gained = level - Level;
        Level = level;
        ScaleLevel = Math.Min(GetScaleLevelMax(), ScaleLevel + gained);
    }

    private static float CapAt(int transformationLevel) => transformationLevel * SpeedCapPerTransformation + FirstSpeedCap;
}
