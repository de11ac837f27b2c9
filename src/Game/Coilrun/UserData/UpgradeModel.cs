/*
 * Stores three upgrade counts, reached by property or by EUpgradeType. AddValue goes through
 * SetValue, and each assignment, also from loading or migration, passes the clamp in the property.
 */
using Ostrel.Core;
using Ostrel.Statics;

namespace Coilrun.UserData;

/// <summary>How often the player bought each upgrade.</summary>
public sealed class UpgradeModel() : BaseModel("model_upgrade")
{
    // Far more than anybody can pay for. Beyond it no match could be played.
    private const int Most = 10_000;

    /// <summary>
    /// 12,000 is stored as 10,000 and -3 as 0, so callers needn't check the range.
    /// </summary>
    public int Level { get; private set => field = Math.Clamp(value, 0, Most); }

    public int Speed { get; private set => field = Math.Clamp(value, 0, Most); }

    public int Item { get; private set => field = Math.Clamp(value, 0, Most); }

    public int GetValue(EUpgradeType type) => type switch
    {
        EUpgradeType.Level => Level,
        EUpgradeType.Speed => Speed,
        EUpgradeType.Item => Item,
        _ => 0,
    };

    /// <summary>
    /// An unlisted type reads as 0 and changes nothing in SetValue.
    /// </summary>
    public void AddValue(EUpgradeType type, int amount, bool autoSave) => SetValue(type, GetValue(type) + amount, autoSave);

    public void SetValue(EUpgradeType type, int amount, bool autoSave)
    {
        if (type == EUpgradeType.Level) Level = amount;
        else if (type == EUpgradeType.Speed) Speed = amount;
        else if (type == EUpgradeType.Item) Item = amount;
        // With false the change stays in memory until something else saves the model, which lets a
        // caller group several changes.
        if (autoSave) TrySaveData();
    }

    protected override void Exchange(SaveText text)
    {
        Level = text.Value("level", Level);
        Speed = text.Value("speed", Speed);
        Item = text.Value("item", Item);
    }

    protected override void CreateDefaultData() => Level = Speed = Item = 0;

    protected override void MigrateData(PlayerData playerData)
    {
        Level = playerData.Whole("upgrade_button_1");
        Speed = playerData.Whole("upgrade_button_2");
        Item = playerData.Whole("upgrade_button_3");
    }
}
