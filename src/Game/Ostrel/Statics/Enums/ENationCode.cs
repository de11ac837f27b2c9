namespace Ostrel.Statics;

/// <summary>Nations by their numeric country code (ISO 3166-1).</summary>
public enum ENationCode
{
    Unknown = 0,
    KR = 410,
    CH = 156,
    US = 840,
    CA = 124,
    BR = 76,
    VN = 704,
    JP = 392,
    RU = 643,
    DE = 276,
    AR = 32,
    GB = 826,
    IN = 356,
    FR = 250,
    TR = 792,
    ID = 360,
    TW = 158,
    AU = 36,
}
