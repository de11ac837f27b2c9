/*
 * Checks the double-ended queue by adding, taking, removing and replacing elements and reading
 * them back by index. A small fixed case covers growth, a long random run compares the deque with
 * a plain list, and the last test covers the empty deque.
 */
using Ostrel.Util;

namespace Game.Tests.Ostrel.Util;

public sealed class ArrayDequeTests
{
    [Fact]
    public void Elements_keep_their_order_through_growth_at_both_ends()
    {
        // With room for one element, adding 'b' already makes the deque grow.
        var deque = new ArrayDeque<char>(1);
        deque.AddLast('a');
        deque.AddLast('b');
        deque.AddFirst('c');
        Assert.Equal("cab", Text(deque));
    }

    /// <summary>The same steps on a plain list must give the same elements, wherever the ring's seam lies.</summary>
    [Fact]
    public void It_behaves_like_a_list_through_any_steps()
    {
        // The fixed seed repeats the same steps in each run, so a failure can be reproduced.
        var random = new Random(5);
        var deque = new ArrayDeque<int>(3);
        var list = new List<int>();
        for (int i = 0; i < 5000; i++)
        {
            // The upper bound is exclusive: an empty list allows only steps 0 and 1, the two that
            // add.
            int step = random.Next(list.Count == 0 ? 2 : 6);
            switch (step)
            {
                case 0: deque.AddFirst(i); list.Insert(0, i); break;
                case 1: deque.AddLast(i); list.Add(i); break;
                case 2: Assert.Equal(list[0], deque.RemoveFirst()); list.RemoveAt(0); break;
                case 3: Assert.Equal(list[^1], deque.RemoveLast()); list.RemoveAt(list.Count - 1); break;
                // Each i is stored at most once, so the item is unique and both removals mean the
                // same place.
                case 4: int item = list[random.Next(list.Count)]; Assert.True(deque.Remove(item)); list.Remove(item); break;
                default: deque.SetElement(list.Count / 2, i); list[list.Count / 2] = i; break;
            }

            Assert.Equal(list, Enumerable.Range(0, deque.Count).Select(deque.GetElement));
        }
    }

    [Fact]
    public void Nothing_can_be_taken_from_an_empty_one()
    {
        var deque = new ArrayDeque<int>(2);
        Assert.False(deque.Remove(1));
        Assert.Equal("Deque is empty", Assert.Throws<InvalidOperationException>(() => deque.RemoveFirst()).Message);
        Assert.Throws<InvalidOperationException>(() => deque.RemoveLast());
        Assert.Throws<InvalidOperationException>(() => deque.First);
    }

    private static string Text(ArrayDeque<char> deque) =>
        new([.. Enumerable.Range(0, deque.Count).Select(deque.GetElement)]);
}
