/*
 * Checks an object pool through a small subclass whose items record what happens to them. The pool
 * makes its items up front, hands them out and takes them back; tests compare its counts, the
 * order of reuse and the calls each item hears. _made counts the generated items, which shows
 * whether an item was reused or newly made.
 */
using Engine;
using Ostrel.Util;

namespace Game.Tests.Ostrel.Util;

public sealed class PoolTests : IDisposable
{
    private readonly Host _host = TestHost.Start();
    private int _made;

    public void Dispose() => _host.Dispose();

    [Fact]
    public void The_last_item_back_goes_out_first_and_comes_back_only_once()
    {
        var pool = Pool(2);
        var (a, b) = (pool.Get()!, pool.Get()!);
        pool.Return(a);
        pool.Return(b);
        // The second return of the same item is ignored, or the waiting count would be 3 and b
        // could go out twice.
        pool.Return(b);
        Assert.Equal(2, pool.InactiveCount);
        Assert.Same(b, pool.Get());
        Assert.Equal(2, _made);
    }

    [Fact]
    public void A_full_pool_grows_by_one_or_gives_nothing()
    {
        var pool = Pool(0);
        Assert.Null(pool.Get(increaseCapacity: false));
        Assert.NotNull(pool.Get());
        Assert.Equal(1, pool.Capacity);
    }

    [Fact]
    public void Shrinking_ends_waiting_items_only()
    {
        // Of ten items two are taken and eight wait. Resize(6) ends two of the waiting ones and
        // leaves six beside those in use.
        var pool = Pool(10);
        var inUse = new[] { pool.Get()!, pool.Get()! };
        pool.Resize(6);
        Assert.Equal((2, 6), (pool.ActiveCount, pool.InactiveCount));
        pool.Resize(1);
        // Asking for 1 while two are in use changes nothing.
        Assert.Equal(6, pool.Capacity);
        Assert.All(inUse, item => Assert.False(item.Ended));
    }

    [Fact]
    public void An_item_hears_of_its_life_and_can_give_itself_back()
    {
        var pool = Pool(1);
        var item = pool.Get()!;
        item.OwnPool!.Return(item);
        pool.Clear();
        // A new item is put away before it's first taken, hence "returned" ahead of "taken".
        Assert.Equal(["made", "returned", "taken", "returned", "ended"], item.Told);
        Assert.Null(item.OwnPool);
        Assert.Equal(0, pool.Count);
    }

    [Fact]
    public void An_item_that_cannot_be_made_leaves_the_pool_as_it_was()
    {
        // A generator that throws costs one logged error and a null result; the exception doesn't
        // reach the caller and the count stays 0.
        var pool = new TestPool(new Item(), _ => throw new InvalidOperationException("expected"), 0);
        Assert.Null(pool.Get());
        Assert.Equal(0, pool.Count);
        Assert.Equal(1, _host.Log.ErrorCount);
    }

    /// <summary>
    /// Four is the least, and an exact power of two stays. Above 1 &lt;&lt; 30 the next power
    /// doesn't fit an int, so the longest possible .NET array length is used.
    /// </summary>
    [Theory]
    [InlineData(0, 4)]
    [InlineData(5, 8)]
    [InlineData(1000, 1024)]
    [InlineData(1 << 30, 1 << 30)]
    [InlineData((1 << 30) + 1, 2147483591)]
    public void Storage_grows_in_powers_of_two(int count, int expected) =>
        Assert.Equal(expected, PoolBase<Item>.GetOptimalCapacity(count));

    private TestPool Pool(int capacity) => new(new Item(), _ => new Item { Number = ++_made }, capacity);

    /// <summary>
    /// The pool's own end callback sets Ended, apart from OnTerminate, which writes "ended" to
    /// Told.
    /// </summary>
    private sealed class TestPool(Item origin, Func<Item, Item?> generator, int capacity)
        : PoolBase<Item>(origin, generator, item => item.Ended = true, capacity);

    private sealed class Item : IPoolObject
    {
        public int Number { get; init; }

        public bool Ended { get; set; }

        public List<string> Told { get; } = [];

        public IPoolBase? OwnPool { get; set; }

        public void OnGenerate() => Told.Add("made");

        public void OnGet() => Told.Add("taken");

        public void OnReturn() => Told.Add("returned");

        public void OnTerminate() => Told.Add("ended");
    }
}
