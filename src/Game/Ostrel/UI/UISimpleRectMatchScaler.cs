using System.Numerics;
using Engine;
using Engine.UI;

namespace Ostrel.UI;

/// <summary>Scales its element once so that it fits its parent.</summary>
public sealed class UISimpleRectMatchScaler : Component
{
    public EMatchMode MatchMode { get; init; } = EMatchMode.Expand;

    protected override void Start()
    {
        if (Transform is not RectTransform place) Fail("이 오브젝트가 RectTransform 을 가지고 있지 않습니다.");
        else if (place.Parent is null) Fail("부모를 찾을 수 없습니다.");
        else if (place.Parent is not RectTransform parent) Fail("부모가 RectTransform 을 가지고 있지 않습니다.");
        else Fill(place, parent);
    }

    private void Fill(RectTransform place, RectTransform parent)
    {
        // Whatever takes the size of its content has it only now.
        parent.Rebuild();
        var ratio = parent.Size / place.Size;
        place.LocalScale = new Vector3(MatchMode switch
        {
            EMatchMode.Width => ratio.X,
            EMatchMode.Height => ratio.Y,
            _ => MathF.Min(ratio.X, ratio.Y),
        });
    }

    private void Fail(string what) => Host.Log.Error($"[UISimpleRectMatchScaler.Start] {what} name: {Name}");
}
