namespace Coilrun.WebIndexing;

/// <summary>For players who have had their coins.</summary>
public sealed class WebIndexing_NoneReward_View : ConsentView;
