/*
 * Holds a skin's looks and rank as stored; the enum properties are unchecked casts, so an
 * undefined number passes through.
 */
namespace Ostrel.Statics;

/// <summary>A skin for a snake.</summary>
public sealed class SkinData : Data
{
    public string skin_name = "";
    public int grade;
    public int type;
    public string skin_mesh = "";
    public string skin_material = "";
    public int color_type;

    public ESkinGrade Grade => (ESkinGrade)grade;

    public ESkinType Type => (ESkinType)type;

    public EColorType ColorType => (EColorType)color_type;
}
