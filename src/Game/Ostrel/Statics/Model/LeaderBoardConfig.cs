/*
 * Names the settings of the league as string constants, while a row carries the number of one
 * setting, which is whole and so can't hold a fraction.
 */
namespace Ostrel.Statics;

/// <summary>How the weekly league goes on while the player is away.</summary>
public sealed class LeaderBoardConfig : Data
{
    public const string RESTART_TIME_DAY = "RESTART_TIME_DAY";
    public const string UPDATE_SCORE_INTERVAL = "UPDATE_SCORE_INTERVAL";
    public const string UPDATE_SCORE_MAX_COUNT = "UPDATE_SCORE_MAX_COUNT";
    public const string UPDATE_SCORE_AMOUNT_INIT = "UPDATE_SCORE_AMOUNT_INIT";
    public const string UPDATE_SCORE_OVER_COUNT = "UPDATE_SCORE_OVER_COUNT";
    public const string UPDATE_SCORE_UNDER_COUNT = "UPDATE_SCORE_UNDER_COUNT";

    public int value;
}
