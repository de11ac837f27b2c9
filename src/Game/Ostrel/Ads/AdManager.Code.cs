namespace Ostrel.Ads;

public sealed partial class AdManager
{
    /// <summary>How a rewarded video ended.</summary>
    public enum Code
    {
        NONE = 0,

        /// <summary>It was closed after the reward was earned.</summary>
        REWARED = 1,

        /// <summary>It was closed before the reward was earned.</summary>
        SUCCESS = 2,

        /// <summary>There are no ads, or another one is on its way.</summary>
        FAIL = 3,
        CANCEL = 4,

        /// <summary>It couldn't be shown.</summary>
        LOAD_FAIL = 5,

        /// <summary>None was ready in time.</summary>
        TIME_OUT = 6,
    }

    public enum BannerPosiiton
    {
        TOP = 0,
        BOTTOM = 1,
        TOP_LEFT = 2,
        TOP_RIGHT = 3,
        BOTTOM_LEFT = 4,
        BOTTOM_RIGHT = 5,
    }
}
