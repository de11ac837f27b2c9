using Ostrel.Util;
using static Coilrun.Field.FieldConfig.MapConfig;

namespace Coilrun.Field;

/// <summary>How large the map of one match is, and from which level on it is larger.</summary>
public sealed partial class FieldExpander
{
    private static readonly LogClassPrinter Printer = new("FieldExpander", "#08a4a7");

    private readonly List<ScaleInfo> _scaleTable;
    private int _currMapConfigIndex;

    public FieldExpander(FieldConfig fieldConfig) => _scaleTable = fieldConfig.Map.GetScaleTable();

    /// <summary>By how much the map grew last.</summary>
    public float ScaleRatio { get; private set; } = 1;

    /// <summary>Compared with the smallest map.</summary>
    public float CurrMapScale => CurrInfo.Scale;

    /// <summary>So many growth steps may a snake show.</summary>
    public int CurrScaleLevelMax => CurrInfo.ScaleLevel;

    /// <summary>What the map does to every snake's speed.</summary>
    public float CurrSpeedScale => CurrInfo.SpeedScale;

    private ScaleInfo CurrInfo => _scaleTable[_currMapConfigIndex];

    /// <summary>Chooses the map with which a match begins.</summary>
    public void InitMapInfo(int playerLevel)
    {
        (_currMapConfigIndex, ScaleRatio) = (0, 1);
        TryRefreshMapInfo(playerLevel);
    }

    /// <summary>False when the map stays as it is. It never gets smaller.</summary>
    public bool TryRefreshMapInfo(int playerLevel)
    {
        int index = FindIndex(playerLevel);
        if (index == _currMapConfigIndex) return false;
        Take(index);
        Printer.Log("Refresh", $"플레이어 레벨 : {playerLevel} / 크기 제한 레벨 : {CurrScaleLevelMax} / 맵 확장 비율 : {ScaleRatio}");
        return true;
    }

    /// <summary>Whether a player of this level has outgrown the map.</summary>
    public bool IsOutgrownAt(int playerLevel) => FindIndex(playerLevel) != _currMapConfigIndex;

    private void Take(int index)
    {
        float before = CurrMapScale;
        _currMapConfigIndex = index;
        ScaleRatio = CurrMapScale / before;
    }

    private int FindIndex(int playerLevel)
    {
        int index = _currMapConfigIndex;
        while (index < _scaleTable.Count - 1 && playerLevel >= _scaleTable[index].Level) index++;
        return index;
    }
}
