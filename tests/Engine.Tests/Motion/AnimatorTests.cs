/*
 * Plays a small set of clips on an object with a child and checks what moves, which events are
 * heard and which state follows. The constructor builds the scene and parses the sample; each test
 * then steps the host frame by frame. The frame that starts a clip shows it at time 0 however long
 * that frame is, so most tests spend one step on the start before they count seconds. The
 * remaining tests parse clips of their own for colours and for error messages.
 */
using System.Numerics;
using Engine.Drawing;
using Engine.Motion;

namespace Engine.Tests.Motion;

public sealed class AnimatorTests : IDisposable
{
    /// <summary>
    /// Idle lasts 2 seconds, up to its last key, and loops; Shake lasts 1 second by its 'length',
    /// though its keys end at 0.5. The rule above the first heading belongs to no clip and leads
    /// out of Idle in the tests below.
    /// </summary>
    private const string Sample = """
        when Hurt then Shake

        [Idle]
        loop
        position.y
          0    0
          1    2   linear
          2    0   linear
        event 0.5 7

        [Shake]   // a comment
        length 1
        event 0 1
        event 1 2
        then Idle
        when Calm then Rest
        Jaw rotation
          0    0 0 0
          0.5  0 0 40   linear
        scale
          0    1
          0.5  2 2 1    linear

        [Rest]
        when Step > 2 then Idle
        when not Calm then Shake
        """;

    private readonly Host _host = TestHost.Start();
    private readonly Listener _listener;
    private readonly Animator _animator;
    private readonly Transform _jaw;

    public AnimatorTests()
    {
        var thing = new SceneObject("thing");
        // Clips find this child by its name, as in "Jaw rotation".
        _jaw = new SceneObject("Jaw", thing.Transform).Transform;
        // Neither 0 nor 1, so that a clip which replaced the values instead of adding to the
        // position and multiplying the scale would be caught.
        thing.Transform.LocalPosition = new Vector3(0, 10, 0);
        thing.Transform.LocalScale = new Vector3(3);
        _listener = thing.Add<Listener>();
        _animator = thing.Add<Animator>();
        _animator.Clips = ClipFile.Parse("Sample", Sample);
    }

    public void Dispose() => _host.Dispose();

    [Fact]
    public void A_clip_moves_things_from_where_they_stand_and_leaves_the_rest_alone()
    {
        _host.Step(1);
        _host.Step(0.5);
        // A move from outside on an axis the clip doesn't touch has to last. At 1.5 seconds Idle
        // is halfway from 2 back to 0, so y is 10 + 1 while x keeps its 5.
        _animator.Transform.LocalPosition += new Vector3(5, 0, 0);
        _host.Step(1);
        Assert.Equal(new Vector3(5, 11, 0), _animator.Transform.LocalPosition);
        _animator.Play("Shake");
        // Nine seconds are far more than Shake lasts, yet this frame only starts it. Shake has no
        // position, so y returns to 10.
        _host.Step(9);
        Assert.Equal(new Vector3(5, 10, 0), _animator.Transform.LocalPosition);
        // Halfway to the keys at 0.5: the jaw has turned 20 of 40 degrees, and the scale is 3
        // times 1.5 on x and y.
        _host.Step(0.25);
        Assert.Equal(20, _jaw.LocalEuler.Z, 1e-3);
        Assert.Equal(new Vector3(4.5f, 4.5f, 3), _animator.Transform.LocalScale);
    }

    [Fact]
    public void The_played_state_and_its_time_are_right_from_the_next_frame_on()
    {
        _host.Step(1);
        _host.Step(0.5);
        _host.Step(2);
        // The first step doesn't count, so 2.5 seconds of a 2-second loop have passed: 1.25. Whole
        // rounds stay in the number.
        Assert.Equal(("Idle", 1.25f), (_animator.State, _animator.NormalizedTime));
        _animator.Play("Shake");
        // At double speed a step of 0.25 covers half of Shake, and the second one reaches its end
        // and leads on to Idle.
        _animator.Speed = 2;
        _host.Step(0.1);
        Assert.Equal(("Shake", 0), (_animator.State, _animator.NormalizedTime));
        _host.Step(0.25);
        Assert.Equal(("Shake", 0.5f), (_animator.State, _animator.NormalizedTime));
        _host.Step(0.25);
        Assert.Equal("Idle", _animator.State);
    }

    [Fact]
    public void Events_come_once_each_in_their_order_however_long_the_frames_are()
    {
        _host.Step(1);
        // Brings Idle to 2.5 seconds, past the events at 0.5 and 2.5. The single step of 4 then
        // passes those at 4.5 and 6.5, and must tell of both.
        for (int i = 0; i < 25; i++) _host.Step(0.1);
        Assert.Equal([7, 7], _listener.Heard);
        _host.Step(4);
        Assert.Equal([7, 7, 7, 7], _listener.Heard);
        _listener.Heard.Clear();
        _animator.Play("Shake");
        _host.Step(1);
        Assert.Equal([1], _listener.Heard);
        // Passes the end of Shake by 2 seconds. The event at the very end is still heard, but the
        // time left over isn't played in Idle, or a 7 would follow.
        _host.Step(3);
        Assert.Equal([1, 2], _listener.Heard);
    }

    [Fact]
    public void A_listener_may_change_the_state_or_remove_the_object()
    {
        // The state changes, and later the object goes, in the middle of a call from the animator.
        // Shake's event 1 lies at time 0 and destroys the object, so its event 2 is not heard in
        // the frames that follow.
        _listener.Answer = number =>
        {
            if (number == 7) _animator.Play("Shake");
            else _animator.SceneObject.Destroy();
        };
        for (int i = 0; i < 10; i++) _host.Step(0.4);
        Assert.Equal([7, 1], _listener.Heard);
    }

    [Fact]
    public void Triggers_switches_and_numbers_lead_from_state_to_state()
    {
        _animator.SetTrigger("Hurt");
        Expect("Shake", frames: 1);
        // The second frame shows that the trigger was used up; were it still set, Idle would lead
        // to Shake again.
        Expect("Idle", frames: 2);
        _animator.SetBool("Calm", true);
        _animator.SetTrigger("Hurt");
        Expect("Shake", frames: 1);
        // Shake ends in this frame, but with Calm on its rule to Rest goes ahead of its plain
        // 'then Idle'.
        Expect("Rest", frames: 1);
        _animator.SetInt("Step", 2);
        // 2 is not above 2, so Rest stays until Step is 3.
        Expect("Rest", frames: 2);
        _animator.SetInt("Step", 3);
        Expect("Idle", frames: 1);
        _animator.Play("Rest");
        _animator.SetInt("Step", 0);
        _animator.SetBool("Calm", false);
        Expect("Shake", frames: 1);

        // Steps are 1 second, as long as Shake, so one frame after its start is enough to end it.
        void Expect(string state, int frames)
        {
            for (int i = 0; i < frames; i++) _host.Step(1);
            Assert.Equal(state, _animator.State);
        }
    }

    [Fact]
    public void A_deactivated_object_stands_as_before_and_begins_anew()
    {
        _animator.Play("Shake");
        _animator.SetBool("Calm", false);
        _host.Step(0.1);
        _host.Step(0.3);
        // Shake has been running for 0.3 seconds, so scale and jaw have moved and have something
        // to return to. They go back within the call, with no frame in between.
        _animator.SceneObject.SetActive(false);
        Assert.Equal(new Vector3(3), _animator.Transform.LocalScale);
        Assert.Equal(Quaternion.Identity, _jaw.LocalRotation);
        // A state asked for while the object is inactive doesn't count: it begins with the first
        // clip again.
        _animator.Play("Shake");
        _animator.SceneObject.SetActive(true);
        Assert.Equal("Idle", _animator.State);
    }

    [Fact]
    public void Playing_allocates_nothing()
    {
        // The first run gets whatever is allocated at the start out of the way. The measured 3
        // seconds then hold a loop's end and events as well as plain frames.
        _host.Run(3);
        Assert.Equal(0, Allocations.Of(() => _host.Run(3)));
    }

    [Fact]
    public void Colours_fade_by_clip_and_by_tween()
    {
        var model = _jaw.SceneObject.Add<Model>();
        _animator.Clips = ClipFile.Parse("Sample", "[A]\nJaw color\n0 #FF0000\n1 #0000FF80 linear\n[B]\nJaw alpha\n0 1\n1 0");
        _host.Step(1);
        _host.Step(0.5);
        // Halfway, red and blue are each half of FF, rounded up to 80, and alpha lies between FF
        // and 80, which gives C0.
        Assert.Equal("#800080C0", model.Material.Color.ToString());
        _animator.Play("B");
        _host.Step(1);
        _host.Step(1);
        // B sets only alpha, so the colour is white again and keeps nothing of A. B has ended by
        // now and doesn't hold the alpha against the tween that follows.
        Assert.Equal(Color.White.WithAlpha(0), model.Material.Color);
        model.FadeTo(0.5f, 1);
        _host.Run(1);
        Assert.Equal(Color.White.WithAlpha(0.5f), model.Material.Color);
    }

    [Theory]
    [InlineData("// nothing", "Bad.clip:1: there is no clip")]
    [InlineData("[A]\nscale\n0 1\n0 2", "Bad.clip:4: 0 doesn't lie after")]
    [InlineData("[A]\nscale\n0 1 2", "Bad.clip:3: a key here has a time and 3 numbers")]
    [InlineData("[A]\nscale\n0 1 out-boing", "Bad.clip:3: 'out-boing' is no ease")]
    [InlineData("[A]\nscael\n0 1", "Bad.clip:2: 'scael' names no property")]
    [InlineData("[A]\n0 1", "Bad.clip:2: the key belongs to no property")]
    [InlineData("[A]\n\nthen B", "Bad.clip:3: there is no clip 'B'")]
    [InlineData("[A]\nlength 1\nevent 2 1", "'A' goes on to 2")]
    [InlineData("[A]\nloop", "'A' has no length")]
    [InlineData("[A]\n[A]", "Bad.clip:2: there are two clips 'A'")]
    public void A_broken_file_names_its_line_and_the_reason(string text, string reason) =>
        Assert.Contains(reason, Assert.Throws<FormatException>(() => ClipFile.Parse("Bad.clip", text)).Message);

    private sealed class Listener : Component, IClipListener
    {
        public List<int> Heard { get; } = [];

        public Action<int>? Answer { get; set; }

        public void OnClipEvent(int number)
        {
            // Noted before the answer runs, so a number is kept even if the answer destroys the
            // object.
            Heard.Add(number);
            Answer?.Invoke(number);
        }
    }
}
