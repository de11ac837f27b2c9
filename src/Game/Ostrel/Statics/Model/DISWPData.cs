namespace Ostrel.Statics;

/// <summary>How far apart the ads between matches are, day by day.</summary>
public sealed class DISWPData : Data
{
    public int group;
    public int day;
    public int order;
    public int count;
    public int interval;
    public int number_of_popup_shown;
    public int reward_amount;
}
