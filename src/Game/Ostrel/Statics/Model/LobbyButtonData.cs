/*
 * Indexes the lobby's buttons by button_type while the table is parsed, for lookup by enum through
 * GetData or as a whole through DataDict. The row only describes the condition of a button, as a
 * type, a comparison and a value; it doesn't evaluate it.
 */
using Engine;

namespace Ostrel.Statics;

/// <summary>When a button of the lobby opens.</summary>
public sealed class LobbyButtonData : Data, IComparable<LobbyButtonData>
{
    /// <summary>Their features open them, when their event begins.</summary>
    public static readonly IReadOnlySet<ELobbyButtonType> CUSTOM_HANDLED_TYPES =
        new HashSet<ELobbyButtonType> { ELobbyButtonType.Restaurant, ELobbyButtonType.Piggybank };

    public int button_type;
    public string activate_key = "";
    public int condition_type;
    public int comparison_type;
    /// <summary>
    /// Kept as text, so whoever checks the condition has to parse it to suit condition_type.
    /// </summary>
    public string condition_value = "";
    public int order;
    public bool show_open_ani;

    /// <summary>The rows by the number of their button.</summary>
    public static IReadOnlyDictionary<int, LobbyButtonData> DataDict => Buttons.All;

    public ELobbyButtonType ButtonType => (ELobbyButtonType)button_type;

    public EConditionType ConditionType => (EConditionType)condition_type;

    public EComparisonType ComparisonType => (EComparisonType)comparison_type;

    private static RowIndex<LobbyButtonData> Buttons => Host.Current.Get<RowIndex<LobbyButtonData>>();

    /// <summary>
    /// A button without a row is logged as an error and gives null, so callers need a check.
    /// </summary>
    public static LobbyButtonData? GetData(ELobbyButtonType type)
    {
        if (Buttons.TryFind((int)type, out var row)) return row;
        Host.Current.Log.Error($"LobbyButtonData.GetData - {type} not found");
        return null;
    }

    /// <summary>
    /// Sorting a list of rows puts the lowest order first.
    /// </summary>
    public int CompareTo(LobbyButtonData? other) => other is null ? 1 : order.CompareTo(other.order);

    public override void ParseJson() => Buttons.Add(button_type, this);
}
