namespace Ostrel.Core;

/// <summary>How a saved file writes numbers and switches.</summary>
public enum ESaveStyle
{
    /// <summary>As texts, <c>{"coin":"100", "is_new":"true"}</c>: the way of nearly every file.</summary>
    Quoted,

    /// <summary>As they are, <c>{"coin":100,"is_new":true}</c>.</summary>
    Plain,
}
