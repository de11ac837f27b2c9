namespace Ostrel.Statics;

/// <summary>How the value of a video boost counts.</summary>
public enum ECalculationType
{
    None = 0,
    Plus = 1,
    Percent = 2,
}
