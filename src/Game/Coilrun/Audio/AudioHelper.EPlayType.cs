namespace Coilrun.Audio;

public static partial class AudioHelper
{
    /// <summary>How a sound effect behaves when others follow it closely.</summary>
    public enum EPlayType
    {
        Unknown = 0,
        Normal = 1,
        Block = 2,
        Block_With_Pitch = 3,
    }
}
