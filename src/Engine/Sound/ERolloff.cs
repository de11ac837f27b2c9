namespace Engine.Sound;

/// <summary>How a sound gets quieter on its way.</summary>
public enum ERolloff
{
    /// <summary>Half as loud at twice the distance.</summary>
    Logarithmic = 0,

    /// <summary>Evenly, down to nothing at the largest distance.</summary>
    Linear = 1,

    /// <summary>Not at all: whoever plays it turns it down himself.</summary>
    Custom = 2,
}
