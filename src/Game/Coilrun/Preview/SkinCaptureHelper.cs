using System.Collections;
using Coilrun.Skin;
using Engine;
using Ostrel.Core;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.Preview;

/// <summary>Writes a picture of every skin into a folder, for whoever needs them outside the game.</summary>
public sealed class SkinCaptureHelper : BehaviourBase
{
    private const string _folderName = "skin_thumbnail";

    private static readonly LogClassPrinter Printer = new("SkinCaptureHelper", "#122122");

    private SkinData[] _dataArr = [];

    /// <summary>What poses for the pictures, set by the template.</summary>
    public SkinPreview? SkinPreview { get; init; }

    /// <summary>Of the skins that are wanted; unknown stands for all.</summary>
    public ESkinGrade Grade { get; set; }

    /// <summary>Width and height of the pictures.</summary>
    public int Resolution { get; set; } = 512;

    /// <summary>Where the folder of the pictures is made.</summary>
    public string OutputFolder { get; set; } = "";

    public bool IsDone { get; private set; }

    /// <summary>Shows a skin, or gives none when there is no such one.</summary>
    public SkinItem? TryRefreshSkin(int skinID)
    {
        if (SkinPreview.IsGone())
        {
            Printer.Log("TryRefreshSkin", "스킨이 바인딩 되어있지 않습니다.");
            return null;
        }

        if (Array.Find(_dataArr, row => row.id == skinID) is not { } data)
        {
            Printer.Log("TryRefreshSkin", $"ID:{skinID} 스킨 데이터가 없습니다.");
            return null;
        }

        var skin = new SkinItem(data);
        SkinPreview.RefreshSkin(skin);
        return skin;
    }

    protected override IEnumerator? Co_Start()
    {
        while (!Loader.IsDone) yield return null;
        foreach (var grade in Enum.GetValues<ESkinGrade>().Where(static grade => grade != ESkinGrade.Unknown)) Directory.CreateDirectory(FolderOf(grade));
        yield return Grade == ESkinGrade.Unknown ? CaptureAllSkin() : CaptureGradeSkin(Grade);
        IsDone = true;
        Printer.Log("Start", "Skin Capture가 완료되었습니다.");
    }

    private string FolderOf(ESkinGrade grade) => Path.Combine(OutputFolder, _folderName, grade.ToString());

    private IEnumerator CaptureAllSkin() => Capture(static _ => true);

    private IEnumerator CaptureGradeSkin(ESkinGrade grade) => Capture(row => row.grade == (int)grade);

    private IEnumerator Capture(Func<SkinData, bool> isWanted)
    {
        _dataArr = DataBase.GetValues<SkinData>(DataBase.TYPE_BY.ID);
        if (_dataArr.Length == 0) Printer.Error("Capture", "스킨 데이터가 없습니다.");
        foreach (var row in _dataArr.Where(isWanted))
        {
            if (TryRefreshSkin(row.id) is { } skin)
                yield return ScreenShotUtil.Co_SaveScene(FolderOf(skin.Grade), skin.MaterialName, SkinPreview!.Studio.Camera, Resolution);
        }
    }
}
