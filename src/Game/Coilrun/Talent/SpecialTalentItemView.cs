namespace Coilrun.Talent;

/// <summary>A flower beside the stalk, for gems.</summary>
public sealed class SpecialTalentItemView : TalentItemView;
