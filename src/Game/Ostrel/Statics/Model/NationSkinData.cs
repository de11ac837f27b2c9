/*
 * Indexes the rows by nation code while the table is parsed; GetSkinID logs an error and answers 0
 * for a code without a row, so callers must expect 0.
 */
using Engine;

namespace Ostrel.Statics;

/// <summary>The skin in a nation's colours.</summary>
public sealed class NationSkinData : Data
{
    public int nation_code;
    public int skin_id;

    private static RowIndex<NationSkinData> Skins => Host.Current.Get<RowIndex<NationSkinData>>();

    public static int GetSkinID(int nationCode)
    {
        if (Skins.TryFind(nationCode, out var row)) return row.skin_id;
        Host.Current.Log.Error($"국가 코드:{nationCode}에 대한 스킨 ID가 없습니다.");
        return 0;
    }

    public override void ParseJson() => Skins.Add(nation_code, this);
}
