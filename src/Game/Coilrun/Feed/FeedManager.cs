/*
 * Loads every feed look named in the FeedData table and pairs looks and abilities with their feed
 * ids. Init has to run first: until then the lookups give null. Afterwards an unknown id gives
 * null too.
 */
using Coilrun.CustomShop;
using Coilrun.FeedShop;
using Engine;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.Feed;

/// <summary>All looks that feed can have.</summary>
public sealed class FeedManager : SingletonBase<FeedManager>
{
    private const string PATH_FEED_ITEM = "FeedItem/FeedItem_";

    /// <summary>
    /// Null until Init, which lets GetFeedItemList tell "not loaded" from "no looks".
    /// </summary>
    private Dictionary<int, FeedItem>? _feedItemDict;
    private Dictionary<int, IAbilityData> _abilityDict = [];

    public void Init()
    {
        _feedItemDict = [];
        foreach (var row in DataBase.GetValues<FeedData>(DataBase.TYPE_BY.ID))
        {
            string path = PATH_FEED_ITEM + row.identifier;
            if (Host.Current.Content.Get<FeedItem>(path) is not { } look)
            {
                // A row without its look is logged and left out, so that the others still load.
                Host.Current.Log.Error(path + "에 해당하는 FeedItem이 없습니다.");
                continue;
            }

            look.Init(row.id, row.identifier, (EFeedGrade)row.grade);
            _feedItemDict.Add(row.id, look);
        }

        // Keyed by feed_id, not the row's own id; two rows for one feed would throw.
        _abilityDict = DataBase.GetValues<FeedAbilityData>(DataBase.TYPE_BY.ID)
            .ToDictionary(row => row.feed_id, IAbilityData (row) => row);
    }

    public FeedItem? GetFeedItem(int id) => _feedItemDict?.GetValueOrDefault(id);

    public IAbilityData? GetAbilityData(int feedID) => _abilityDict.GetValueOrDefault(feedID);

    /// <summary>All looks in a new list; none before they were loaded.</summary>
    public List<FeedItem>? GetFeedItemList() => _feedItemDict is null ? null : [.. _feedItemDict.Values];
}
