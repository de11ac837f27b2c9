using Services.Ads;
using Services.CustomEvents;

namespace Services.GameStats;

/// <summary>Compares how a game does from version to version.</summary>
public interface IGameStats
{
    /// <param name="build">The version of the game.</param>
    /// <param name="ads">Whose paid ads it hears of by itself.</param>
    void Start(string build, IAdNetwork ads);

    /// <summary>A group of players, in whose light all later events are seen.</summary>
    void SetDimension(int number, string value);

    /// <param name="status">The status of the step.</param>
    /// <param name="step">Its name.</param>
    /// <param name="score">What was reached in it; none for one that begins.</param>
    void SendProgress(EProgressStatus status, string step, int? score = null);

    /// <param name="id">Parts of a name, from the general to the special, with colons between them.</param>
    /// <param name="fields">More about it.</param>
    void SendDesign(string id, IReadOnlyDictionary<string, object>? fields = null);

    /// <param name="currency">The currency of the price.</param>
    /// <param name="amount">The price in hundredths.</param>
    /// <param name="itemType">What was sold.</param>
    /// <param name="itemId">The one that was sold.</param>
    /// <param name="cartType">Where it was sold.</param>
    void SendBusiness(string currency, int amount, string itemType, string itemId, string cartType);
}
