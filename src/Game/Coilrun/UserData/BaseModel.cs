using Engine;
using Ostrel.Core;

namespace Coilrun.UserData;

/// <summary>
/// A part of the player's progress that many features read, with a file of its own. It names each of its values once, for loading
/// and saving alike. To add one: a class like <see cref="StageModel"/>, and its property in <see cref="UserDataManager"/>. What
/// only one feature needs is a <see cref="SaveFile{T}"/>.
/// </summary>
public abstract class BaseModel
{
    // Name and content, as in all versions of the game.
    private const bool USE_ENCODE = true;

    /// <param name="fileName">Under which it is kept.</param>
    protected BaseModel(string fileName) => FileName = fileName;

    /// <summary>While set, nothing is written. Only the developer tools switch it.</summary>
    public static bool SkipSave_Cheat
    {
        get => Host.Current.Get<Switch>().IsOff;
        set => Host.Current.Get<Switch>().IsOff = value;
    }

    protected string FileName { get; }

    /// <summary>
    /// Takes the saved values, or those of the first version, or the usual ones. False when what had to be saved couldn't be.
    /// </summary>
    public bool Open(PlayerData? playerData)
    {
        if (TryLoadData()) return true;
        // A file that could only be read in part must leave nothing behind.
        CreateDefaultData();
        if (playerData is not null && !IsExistFile()) MigrateData(playerData);
        return TrySaveData();
    }

    public bool IsExistFile() => FileSaveUtil.Exists(FileName, USE_ENCODE);

    /// <summary>False when nothing usable was saved.</summary>
    public bool TryLoadData() => FileSaveUtil.Load(FileName, USE_ENCODE, USE_ENCODE, text => SaveText.Read(text, Exchange));

    /// <summary>True when it stands on the disk.</summary>
    public bool TrySaveData() => !SkipSave_Cheat && SaveData();

    /// <summary>Writes the file, whatever the developer tools say.</summary>
    protected bool SaveData() => FileSaveUtil.Save(FileName, SaveText.Write(Exchange), USE_ENCODE, USE_ENCODE);

    protected abstract void Exchange(SaveText text);

    protected abstract void CreateDefaultData();

    /// <summary>Takes over what the first version had saved; the usual values are set already.</summary>
    protected abstract void MigrateData(PlayerData playerData);

    private sealed class Switch
    {
        public bool IsOff { get; set; }
    }
}
