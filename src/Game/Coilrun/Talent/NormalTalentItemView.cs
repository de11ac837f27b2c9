namespace Coilrun.Talent;

/// <summary>A bud of the beanstalk.</summary>
public sealed class NormalTalentItemView : TalentItemView;
