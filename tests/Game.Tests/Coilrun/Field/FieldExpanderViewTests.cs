/*
 * Plays each of the two announcement views on a stepped clock and checks that the snake's part is
 * seen first and the world's after it. Both tests open their view, start its steps and leave the
 * rest to AssertComeInTurn, which asks IsSeen about both names frame by frame.
 */
using Coilrun.Field;
using Engine;
using Engine.Drawing;
using Engine.UI;
using Ostrel.UI.Culling;
using Ostrel.Util;

namespace Game.Tests.Coilrun.Field;

/// <summary>Both forms say two things in the same place: that the snake has grown, and that the world does.</summary>
public sealed class FieldExpanderViewTests : IDisposable
{
    private readonly Host _host = TestHost.Start().WithTables();

    public void Dispose() => _host.Dispose();

    [Fact]
    public void The_long_form_says_one_thing_after_the_other()
    {
        var view = ObjectUtil.OpenView<FieldExpanderView>("Field/FieldExpanderView")!;
        view.ReadyToPlayStep();
        view.PlayStep_1(0, 0.5f);
        view.PlayStep_2(1, 0.5f);
        AssertComeInTurn();
    }

    [Fact]
    public void The_short_form_says_one_thing_after_the_other()
    {
        var view = ObjectUtil.OpenView<FieldExpanderView2>("Field/FieldExpanderView2")!;
        view.Init();
        view.ReadyToPlayStep();
        view.Play(0.5f, 0.5f, 0.5f, null);
        AssertComeInTurn();
    }

    private void AssertComeInTurn()
    {
        var seen = new List<string>();
        for (double end = _host.Clock.Time + 2; _host.Clock.Time < end;)
        {
            _host.Step(1 / 60.0);
            string now = string.Join(" and ", new[] { "RTF_Snake", "RTF_World" }.Where(IsSeen));
            // A name is noted when the picture changes, not per frame. Both at once would be noted
            // as "RTF_Snake and RTF_World" and fail the comparison.
            if (now.Length > 0 && seen.LastOrDefault() != now) seen.Add(now);
        }

        Assert.Equal(["RTF_Snake", "RTF_World"], seen);
    }

    /// <summary>
    /// A place without a CanvasGroup counts as visible, one that lies off the screen doesn't.
    /// SingleOrDefault throws if two active places share the name.
    /// </summary>
    private bool IsSeen(string name) => _host.FindActive<RectTransform>().SingleOrDefault(place => place.Name == name) is { } place
        && place.Get<CanvasGroup>() is not { Alpha: 0 }
        && UICullingHelper.GetWorldRect(place).Overlaps(new Rect(0, 0, Screen.Width, Screen.Height));
}
