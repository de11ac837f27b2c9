/*
 * Checks in which order the autoplay manager plays what is on the screen, and what holds it back.
 * Put adds Player components that write their name into _played when the manager plays them and
 * then report that they are done, at once or, if slow, when the test calls Finish. The manager
 * asks through a callback whether the screen is blocked, which the tests steer with _isBlocked.
 */
using Engine;
using Engine.UI;
using Ostrel.AutoPlay;
using Ostrel.Core;

namespace Game.Tests.Ostrel.AutoPlay;

public sealed class AutoPlayManagerTests : IDisposable
{
    private const double Moment = 0.3; // seconds: long enough for one act, too short for two

    private readonly Host _host = TestHost.Start();
    private readonly List<string> _played = [];
    private bool _isBlocked;

    public AutoPlayManagerTests()
    {
        new SceneObject(nameof(App)).Add<App>();
        AutoPlayManager.Instance.Init(EDefaultType.Autoplay, () => _isBlocked);
        _host.Step(1 / 60.0);
    }

    public void Dispose() => _host.Dispose();

    [Fact]
    public void What_lies_on_top_comes_first()
    {
        // The lower one is put first, so playing in order of creation would be noticed.
        Put("below", 10);
        var above = Put("above", 20);
        _host.Run(Moment);
        Assert.Equal(["above"], _played);
        above.SceneObject.Destroy();
        _host.Run(Moment);
        Assert.Equal(["above", "below"], _played);
    }

    [Fact]
    public void Whoever_is_not_ready_holds_up_what_he_covers()
    {
        Put("below", 10);
        var above = Put("above", 20);
        above.IsReady = false;
        // A whole second, enough for several acts: the one below is not played in place of the one
        // that is not ready.
        _host.Run(1);
        Assert.Empty(_played);
        above.IsReady = true;
        _host.Run(Moment);
        Assert.Equal(["above"], _played);
    }

    [Fact]
    public void Of_equals_each_waits_for_the_one_before_it()
    {
        var first = Put("first", 10);
        Put("second", 10);
        // Keeps its done callback back, so the second one must still be waiting after 5 seconds.
        first.IsSlow = true;
        _host.Run(5);
        Assert.Equal(["first"], _played);
        first.Finish();
        // Two frames after the callback are enough for the next one's turn.
        _host.Step(1 / 60.0);
        _host.Step(1 / 60.0);
        Assert.Equal(["first", "second"], _played);
    }

    [Fact]
    public void Whoever_went_with_the_one_before_him_is_left_out()
    {
        var first = Put("first", 10);
        var second = Put("second", 10);
        // The second one is destroyed while the first is being played, before that one reports
        // that it is done. The manager must not play what no longer exists.
        first.Played = second.SceneObject.Destroy;
        _host.Run(Moment);
        Assert.Equal(["first"], _played);
    }

    [Fact]
    public void A_blocked_screen_and_another_mode_let_nothing_be_played()
    {
        Put("view", 10);
        _isBlocked = true;
        _host.Run(1);
        Assert.Empty(_played);
        // Unblocked again, so that only the mode None can be what holds the view back.
        _isBlocked = false;
        AutoPlayManager.Instance.SetDefaultType(EDefaultType.None);
        _host.Run(1);
        Assert.Empty(_played);
    }

    [Fact]
    public void Its_key_ends_it_and_its_button_begins_it_again()
    {
        Put("view", 10);
        _host.Pointer.Press(EKey.Shift3);
        _host.Run(1);
        Assert.Empty(_played);
        Assert.Equal(EDefaultType.None, AutoPlayManager.Instance.DefaultType);
        AutoPlayManager.Instance.SetActive(true);
        _host.Run(1);
        // The list holds a single entry at the end, so the second after SetActive and the moment
        // after this click bring just one act between them.
        _host.FindAll<AutoPlayView>()[0].OnClick();
        _host.Run(Moment);
        Assert.Equal(["view"], _played);
    }

    private Player Put(string name, int order)
    {
        var view = new SceneObject(name).Add<Player>();
        (view.Order, view.Log) = (order, _played);
        return view;
    }

    private sealed class Player : Component, IAutoPlayable
    {
        private Action? _done;

        public int Order { get; set; }

        public List<string> Log { get; set; } = [];

        public bool IsReady { get; set; } = true;

        public bool IsSlow { get; set; }

        public Action? Played { get; set; }

        int IAutoPlayable.GetOrder() => Order;

        bool IAutoPlayable.IsReady() => IsReady;

        void IAutoPlayable.AutoPlay(Action doneCallback)
        {
            // Played runs before the callback is kept and called, so whatever it destroys is gone
            // when the manager looks for the next one.
            Log.Add(Name);
            Played?.Invoke();
            _done = doneCallback;
            if (!IsSlow) Finish();
        }

        public void Finish() => _done?.Invoke();
    }
}
