/*
 * Dresses one posing snake in skin after skin and films each through its studio's camera. The base
 * class runs CaptureAll or CaptureGrade once loading is over and the grade folders exist; both
 * hand a filter to Capture. Capture fills _dataArr before anything else, because TryRefreshSkin
 * looks up ids there and finds none until then.
 */
using System.Collections;
using Coilrun.Skin;
using Engine;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.Preview;

/// <summary>Writes a picture of every skin into a folder.</summary>
public sealed class SkinCaptureHelper : CaptureHelper<ESkinGrade>
{
    private static readonly LogClassPrinter Printer = new("SkinCaptureHelper", "#122122");

    private SkinData[] _dataArr = [];

    /// <summary>What poses for the pictures, set by the template.</summary>
    public SkinPreview? SkinPreview { get; init; }

    protected override string FolderName => "skin_thumbnail";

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

    protected override IEnumerator CaptureAll() => Capture(static _ => true);

    protected override IEnumerator CaptureGrade(ESkinGrade grade) => Capture(row => row.grade == (int)grade);

    private IEnumerator Capture(Func<SkinData, bool> isWanted)
    {
        _dataArr = DataBase.GetValues<SkinData>(DataBase.TYPE_BY.ID);
        if (_dataArr.Length == 0) Printer.Error("Capture", "스킨 데이터가 없습니다.");
        foreach (var row in _dataArr.Where(isWanted))
        {
            // A skin that can't be shown is passed over, and the rest go on. One that was shown
            // proves that SkinPreview was there, hence the "!". The yield hands over to the
            // picture routine before the next row dresses the same snake.
            if (TryRefreshSkin(row.id) is { } skin)
                yield return ScreenShotUtil.Co_SaveScene(FolderOf(skin.Grade), skin.MaterialName, SkinPreview!.Studio.Camera, Resolution);
        }

        Printer.Log("Start", "Skin Capture가 완료되었습니다.");
    }
}
