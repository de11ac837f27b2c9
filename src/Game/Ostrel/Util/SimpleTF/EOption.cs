namespace Ostrel.Util.SimpleTF;

/// <summary>What of a pose is taken over.</summary>
[Flags]
public enum EOption
{
    Position = 1,
    Rotation = 2,
    Scale = 4,
}
