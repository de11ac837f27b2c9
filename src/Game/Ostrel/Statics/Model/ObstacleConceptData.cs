/*
 * Indexes the rows by the number of their ground while the table is parsed; GetData casts the
 * ground's enum to that number, and for a ground without a row it logs an error and answers null.
 */
using Engine;

namespace Ostrel.Statics;

/// <summary>The look of the obstacles on a ground.</summary>
public sealed class ObstacleConceptData : Data
{
    public int field_ground_type;
    public int obstacle_concept;

    public EObstacleConcept ObstacleConcept => (EObstacleConcept)obstacle_concept;

    private static RowIndex<ObstacleConceptData> Concepts => Host.Current.Get<RowIndex<ObstacleConceptData>>();

    public static ObstacleConceptData? GetData(EFieldGroundType groundType)
    {
        if (Concepts.TryFind((int)groundType, out var concept)) return concept;
        Host.Current.Log.Error($"{groundType}타입의 지형지물 컨셉 데이터가 없습니다.");
        return null;
    }

    public override void ParseJson() => Concepts.Add(field_ground_type, this);
}
