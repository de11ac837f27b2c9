/*
 * Loads and saves one number in a small save file; both ways have to use the same file name, key
 * and flags.
 */
using Ostrel.Core;

namespace Coilrun.Field;

/// <summary>In how many matches the player has seen the arena grow.</summary>
public sealed partial class FieldExpander
{
    private const string FILE_NAME = "db_f_e_s";
    private const string KEY_EXPAND_SCORE = "expand_score";

    public static int LoadScore()
    {
        // Remains 0 when Load does not run the callback that fills it.
        int score = 0;
        FileSaveUtil.Load(FILE_NAME, true, true, text => SaveText.Read(text, save => score = save.Value(KEY_EXPAND_SCORE, score)));
        return score;
    }

    public static void SaveScore(int score) =>
        FileSaveUtil.Save(FILE_NAME, SaveText.Write(save => save.Value(KEY_EXPAND_SCORE, score)), true, true);
}
