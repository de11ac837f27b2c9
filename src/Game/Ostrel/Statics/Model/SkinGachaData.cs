/*
 * Rows join the pool named by their group as they are parsed, and GetList hands back that pool
 * whole, with no draw made here. Both lookups log an error and return null on a miss.
 */
using Engine;
using Ostrel.Util;

namespace Ostrel.Statics;

/// <summary>A skin of a pool from which one is drawn by chance.</summary>
public sealed class SkinGachaData : Data
{
    public int group;
    public int skin_id;
    public int prob;

    private static readonly LogClassPrinter Printer = new("SkinGachaData", "#345890");

    private static RowGroups<SkinGachaData> Pools => Host.Current.Get<RowGroups<SkinGachaData>>();

    public static SkinGachaData? Get(int id)
    {
        if (DataBase.Get<SkinGachaData>(id) is { } row) return row;
        Printer.Error("Get", $"id({id})에 대응되는 데이터가 존재하지 않습니다.");
        return null;
    }

    public static List<SkinGachaData>? GetList(int groupID)
    {
        if (Pools.Find(groupID) is { } rows) return rows;
        Printer.Error("GetList", $"group({groupID})에 대응되는 데이터들이 존재하지 않습니다.");
        return null;
    }

    /// <summary>
    /// Needs group filled in first, since it picks the pool.
    /// </summary>
    public override void ParseJson() => Pools.Add(group, this);
}
