/*
 * Tests that a long list builds cards only for rows near the view and keeps those it has made, and
 * that the culling helper judges visibility by overlap. The list test scrolls to the end and back
 * while recording which rows the callback fills.
 */
using Coilrun.Field;
using Engine;
using Engine.UI;
using Ostrel.UI;
using Ostrel.UI.Culling;
using Ostrel.Util;

namespace Game.Tests.Ostrel.UI;

public sealed class LongListTests
{
    [Fact]
    public void A_list_makes_only_what_is_seen_and_keeps_it()
    {
        using var host = TestHost.Start();
        var list = ObjectUtil.LoadAndInstantiate<LongList>("UI/Kit/LongList", null)!;
        var filled = new List<int>();
        list.Show<RankingCardView>(300, "Field/UI/RankingCard", 76, (_, row) => filled.Add(row));
        host.Run(0.1);
        int inView = filled.Count;
        Assert.InRange(inView, 5, 20);
        Assert.Equal(Enumerable.Range(0, inView), filled);

        // Position 0 is the end of the list and 1 its start.
        list.View.Position = 0;
        host.Run(0.1);
        Assert.Equal(299, filled[^1]);
        // The jump may fill about one more view, not the rows in between: with 10 in view, 15 to
        // 22 fills in total.
        Assert.InRange(filled.Count, inView + 5, (2 * inView) + 2);
        Assert.InRange(host.FindAll<RankingCardView>().Count(card => card.SceneObject.ActiveInHierarchy), 5, inView + 1);

        list.View.Position = 1;
        host.Run(0.1);
        // Back at the start no row is filled a second time.
        Assert.Equal(filled.Distinct(), filled);
    }

    [Theory]
    [InlineData(0, 0, 100, 100, true)]
    [InlineData(0, 150, 100, 100, false)]
    [InlineData(0, 149, 100, 100, true)]
    [InlineData(0, 0, 100, 0, false)]
    public void An_element_is_in_view_when_it_overlaps_the_viewport(float x, float y, float width, float height, bool isVisible)
    {
        using var host = TestHost.Start();
        var canvas = new SceneObject("Canvas", null, true, new RectTransform()).Transform;
        // Places are measured from their centres: half of 100 plus half of 200 is 150, where the
        // edges merely touch, so 149 is visible and 150 isn't. An element without height is never
        // in view.
        Assert.Equal(isVisible, UICullingHelper.CalculateVisibility(Place(x, y, width, height), Place(0, 0, 200, 200)));
        Assert.False(UICullingHelper.CalculateVisibility(Place(0, 0, 9, 9), null));

        RectTransform Place(float left, float bottom, float wide, float high) => new SceneObject("Place", canvas, true, new RectTransform
        {
            AnchoredPosition = new(left, bottom),
            SizeOffset = new(wide, high),
        }).Transform as RectTransform ?? throw new InvalidOperationException();
    }
}
