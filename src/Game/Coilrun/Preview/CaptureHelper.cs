using System.Collections;
using Ostrel.Core;
using Ostrel.Util;

namespace Coilrun.Preview;

/// <summary>Writes a picture of everything in a catalogue into a folder, for whoever needs them outside the game.</summary>
/// <typeparam name="TGrade">Each grade has a folder of its own.</typeparam>
public abstract class CaptureHelper<TGrade> : BehaviourBase
    where TGrade : struct, Enum
{
    /// <summary>Only things of this grade are wanted; unknown stands for all.</summary>
    public TGrade Grade { get; set; }

    /// <summary>Width and height of the pictures.</summary>
    public int Resolution { get; set; } = 512;

    /// <summary>Where the folder of the pictures is made.</summary>
    public string OutputFolder { get; set; } = "";

    public bool IsDone { get; private set; }

    protected abstract string FolderName { get; }

    protected sealed override IEnumerator? Co_Start()
    {
        while (!Loader.IsDone) yield return null;
        foreach (var grade in Enum.GetValues<TGrade>().Where(static grade => !IsUnknown(grade))) Directory.CreateDirectory(FolderOf(grade));
        yield return IsUnknown(Grade) ? CaptureAll() : CaptureGrade(Grade);
        IsDone = true;
    }

    protected abstract IEnumerator CaptureAll();

    protected abstract IEnumerator CaptureGrade(TGrade grade);

    protected string FolderOf(TGrade grade) => Path.Combine(OutputFolder, FolderName, grade.ToString());

    private static bool IsUnknown(TGrade grade) => EqualityComparer<TGrade>.Default.Equals(grade, default);
}
