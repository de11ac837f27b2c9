/*
 * Lets a snake stroll by StrollRules alone towards 40 random goals per seed. Every step of 0.05
 * turns the heading, moves the head and checks that it stays in bounds and away from its own body.
 */
using System.Numerics;
using Coilrun.Lobby;

namespace Game.Tests.Coilrun.Lobby;

public sealed class StrollRulesTests
{
    private const float Step = 0.05f;
    private const int BodyLength = 460; // steps
    /// <summary>
    /// The newest 80 points, 80 * 0.05 = 4 units of way, are left out below, since those right
    /// behind the head are bound to be nearer than 2.5.
    /// </summary>
    private const int NeckLength = 80;

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void The_snake_reaches_each_goal_and_meets_neither_a_card_nor_itself(int seed)
    {
        var chance = new Random(seed);
        var (head, heading) = (new Vector2(4.4f, 0), Vector2.UnitY);
        var way = new List<Vector2>();
        for (int goals = 0; goals < 40; goals++)
        {
            var place = new Vector2(8 * chance.NextSingle() - 4, 9 * chance.NextSingle() - 4.5f);
            var goal = StrollRules.KeepOffName(place, StrollRules.MiddleOf(head, heading));
            int steps = 0;
            // A goal counts as reached within 3.6, so one that is already that near takes no step
            // at all.
            for (; Vector2.Distance(head, goal) > 3.6f; steps++)
            {
                var middle = StrollRules.MiddleOf(head, heading);
                heading = StrollRules.Turn(head, heading, StrollRules.MiddleFor(goal, middle), Step);
                head += Step * heading;
                way.Add(head);
                Assert.InRange(head.X, -5.1f, 5.1f);
                Assert.InRange(head.Y, -6.5f, 6.5f);
                // With 1000 points on the way, i runs from 540 to 919.
                for (int i = Math.Max(way.Count - BodyLength, 0); i < way.Count - NeckLength; i++)
                    Assert.True(Vector2.Distance(way[i], head) > 2.5f, $"it meets itself after {goals} goals");
                Assert.True(steps < 2000, $"it never comes to {goal}");
            }
        }
    }
}
