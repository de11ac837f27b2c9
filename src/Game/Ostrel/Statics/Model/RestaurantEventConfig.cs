/*
 * Pairs the keys of the restaurant event's settings with a row type that holds one setting as
 * plain text. Nothing here parses, splits or checks that text, so whoever reads a setting has to
 * turn it into numbers and decide what a malformed one means.
 */
namespace Ostrel.Statics;

/// <summary>The numbers of the restaurant event. Some hold several, joined by commas.</summary>
public sealed class RestaurantEventConfig : Data
{
    /// <summary>
    /// The text of a key, not the constant's name, is what a lookup at run time sees, so the two
    /// can't be changed as if they were one.
    /// </summary>
    public const string MF_SCORES = "MF_SCORES";
    public const string SCORE_EAT_FEED = "SCORE_EAT_FEED";
    public const string SCORE_EAT_BODY = "SCORE_EAT_BODY";
    public const string SCORE_EAT_HEAD = "SCORE_EAT_HEAD";
    public const string AI_COUNT = "AI_COUNT";
    public const string REVIVE_AMOUNT = "REVIVE_AMOUNT";
    public const string REVIVE_FIRST_PRICE = "REVIVE_FIRST_PRICE";
    public const string REVIVE_SECOND_PRICE = "REVIVE_SECOND_PRICE";
    public const string START_AI_UPDATE_AMOUNT = "START_AI_UPDATE_AMOUNT";
    public const string START_AI_UPDATE_SCORE = "START_AI_UPDATE_SCORE";
    public const string AI_UPDATE_INTERVAL = "AI_UPDATE_INTERVAL";
    public const string AI_UPDATE_COUNT = "AI_UPDATE_COUNT";
    public const string AI_UPDATE_HOW_MANY = "AI_UPDATE_HOW_MANY";
    public const string AI_UPDATE_SCORE_MULTIPLY = "AI_UPDATE_SCORE_MULTIPLY";
    public const string AI_UPDATE_MULTIPLY_WEIGHT = "AI_UPDATE_MULTIPLY_WEIGHT";
    public const string AI_UPDATE_ADD_WEIGHT = "AI_UPDATE_ADD_WEIGHT";
    public const string LOW_AI_AMOUNT = "LOW_AI_AMOUNT";
    public const string AI_SCORE_1_AMOUNT = "AI_SCORE_1_AMOUNT";
    public const string AI_SCORE_2_AMOUNT = "AI_SCORE_2_AMOUNT";
    public const string SCORE_2_TRY_COUNT = "SCORE_2_TRY_COUNT";

    /// <summary>
    /// A row that is given no value keeps an empty text rather than null.
    /// </summary>
    public string value = "";
}
