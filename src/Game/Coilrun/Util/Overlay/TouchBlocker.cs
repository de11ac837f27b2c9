using Engine;
using Engine.Content;
using Engine.UI;

namespace Coilrun.Util;

/// <summary>Lies over everything and takes every press, as long as it exists.</summary>
[OwnPlace(typeof(RectTransform))]
public sealed class TouchBlocker : Component
{
    public static bool IsActive => Host.Current.Get<Counter>().Count > 0;

    protected override void OnCreated() => Host.Get<Counter>().Count++;

    protected override void OnDestroyed() => Host.Get<Counter>().Count--;

    private sealed class Counter
    {
        public int Count { get; set; }
    }
}
