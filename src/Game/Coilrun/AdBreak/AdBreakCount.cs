using Ostrel.Core;

namespace Coilrun.AdBreak;

/// <summary>How many breaks this player has ever seen, of either kind.</summary>
public static class AdBreakCount
{
    private const string TOTAL_ROUND_FILE_NAME = "t_r_f";
    private const string TOTAL_ROUND_KEY = "t_r_k";

    public static int Load()
    {
        int count = 0;
        FileSaveUtil.Load(
            TOTAL_ROUND_FILE_NAME, true, true, text => SaveText.Read(text, saved => count = saved.Whole(TOTAL_ROUND_KEY, 0)));
        return count;
    }

    public static void Save(int count) => FileSaveUtil.Save(
        TOTAL_ROUND_FILE_NAME, SaveText.Write(text => text.Whole(TOTAL_ROUND_KEY, count)), true, true);
}
