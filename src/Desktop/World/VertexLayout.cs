using Raylib_cs;

namespace Desktop.World;

/// <summary>Tells the bound vertex array how the values lie in the bound buffer, one after the other.</summary>
/// <param name="stride">Bytes of one whole value.</param>
/// <param name="isPerCopy">True when a value belongs to a copy, not to a corner.</param>
/// <param name="first">The value that the first corner or copy takes.</param>
internal struct VertexLayout(int stride, bool isPerCopy, int first = 0)
{
    private const int Float = 0x1406;
    private const int Byte = 0x1401;

    private int _offset = first * stride;

    public void Floats(uint place, int count)
    {
        Add(place, count, Float, isNormalized: false);
        _offset += count * sizeof(float);
    }

    /// <summary>Four bytes that the shader sees as 0 to 1.</summary>
    public void Color(uint place)
    {
        Add(place, 4, Byte, isNormalized: true);
        _offset += sizeof(uint);
    }

    private readonly void Add(uint place, int count, int type, bool isNormalized)
    {
        Rlgl.SetVertexAttribute(place, count, type, isNormalized, stride, _offset);
        Rlgl.EnableVertexAttribute(place);
        if (isPerCopy) Rlgl.SetVertexAttributeDivisor(place, 1);
    }
}
