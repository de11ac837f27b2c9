/*
 * Moves spheres and boxes about in a host and checks which contacts are told, to whom and in what
 * order. Ball places a sphere with a Teller, Steps lets the host run, and the Tellers write what
 * they hear into the list _told, so a test can compare the order of messages too. Balls have
 * radius 1 unless a test says otherwise, so two of them touch up to a distance of 2. xUnit makes a
 * new instance for each test case, so neither host nor list is carried over.
 */
using System.Numerics;
using Engine.Contacts;

namespace Engine.Tests.Contacts;

public sealed class ContactTests : IDisposable
{
    /// <summary>
    /// Layers are numbers that also serve as bit positions, as in 1 &lt;&lt; Thing for the mask of
    /// a query.
    /// </summary>
    private const int Seeker = 1;
    private const int Thing = 2;
    private const int Wall = 3;

    private readonly Host _host = TestHost.Start();
    private readonly List<string> _told = [];

    /// <summary>
    /// The first layer searches, the others are what it can find. Thing is only ever found, so two
    /// things don't meet.
    /// </summary>
    public ContactTests() => _host.Contacts.Layers.Search(Seeker, Seeker, Thing, Wall);

    public void Dispose() => _host.Dispose();

    [Fact]
    public void Both_sides_hear_of_a_contact_once_and_of_its_end()
    {
        var head = Ball("head", Seeker, 0);
        Ball("thing", Thing, 1.5f);
        // At 1.5 the balls overlap, at 7 they are 5.5 apart. The extra steps here and at the end
        // prove that a lasting contact or separation isn't told again.
        Steps(3);
        Assert.Equal(["head meets thing", "thing meets head"], _told);
        _told.Clear();
        head.Transform.Position = new Vector3(7, 0, 0);
        Steps(1);
        Assert.Equal(["head leaves thing", "thing leaves head"], _told);
        Steps(3);
        Assert.Equal(2, _told.Count);
    }

    [Theory]
    [InlineData("switched on")]
    [InlineData("grown")]
    [InlineData("activated")]
    public void What_is_already_inside_is_reported_when_a_collider_is(string how)
    {
        var head = Ball("head", Seeker, 0);
        // One condition keeps each pair apart at first: the collider's switch, the object's active
        // flag, or a distance of 4. For "grown" the radii later add up to 3.5 + 1 = 4.5, which
        // reaches.
        var thing = Ball("thing", Thing, how == "grown" ? 4 : 1);
        thing.Enabled = how != "switched on";
        thing.SceneObject.SetActive(how != "activated");
        Steps(2);
        Assert.Empty(_told);
        thing.Enabled = true;
        thing.SceneObject.SetActive(true);
        if (how == "grown") head.Radius = 3.5f;
        Steps(1);
        Assert.Equal(["head meets thing", "thing meets head"], _told);
    }

    [Theory]
    [InlineData("switched off")]
    [InlineData("deactivated")]
    [InlineData("destroyed")]
    public void The_other_side_hears_when_a_collider_is(string how)
    {
        Ball("head", Seeker, 0);
        var thing = Ball("thing", Thing, 1);
        Steps(1);
        _told.Clear();
        if (how == "switched off") thing.Enabled = false;
        else if (how == "deactivated") thing.SceneObject.SetActive(false);
        else thing.SceneObject.Destroy();
        Steps(2);
        // Only the head, which is still there, is asked about; whether the thing hears of the end
        // as well is left open.
        Assert.Equal("head leaves thing", _told[0]);
    }

    [Fact]
    public void Who_dies_of_a_contact_still_lets_the_other_know()
    {
        var weak = Ball("weak", Seeker, 0);
        Ball("strong", Seeker, 1);
        // When strong's turn comes, weak is already inactive; strong has to be told all the same.
        weak.Get<Teller>()!.OnMeet = _ => weak.SceneObject.SetActive(false);
        Steps(1);
        Assert.Equal(["weak meets strong", "strong meets weak"], _told);
    }

    [Theory]
    [InlineData("head")]
    [InlineData("thing")]
    public void What_comes_during_a_pause_and_stays_is_told_when_it_is_over(string paused)
    {
        // During the pause thing comes and stays, passing comes and goes, and old friend has been
        // touching all along. Afterwards only thing is news: passing is never told, and the old
        // contact neither ends nor begins again.
        var head = Ball("head", Seeker, 0);
        var thing = Ball("thing", Thing, 9);
        var passing = Ball("passing", Thing, 9);
        Ball("old friend", Thing, 1);
        Steps(1);
        _told.Clear();
        Pause(true);
        thing.Transform.Position = passing.Transform.Position = Vector3.UnitX;
        Steps(1);
        passing.Transform.Position = new Vector3(9, 0, 0);
        Steps(2);
        Assert.Empty(_told);
        Pause(false);
        Steps(3);
        Assert.Equal(["head meets thing", "thing meets head"], _told);

        void Pause(bool isPaused)
        {
            // Pauses either the searching side or the two that are found; each alone is enough to
            // hold a contact back.
            foreach (var one in paused == "head" ? [head] : new[] { thing, passing }) one.IsPaused = isPaused;
        }
    }

    [Fact]
    public void What_an_answer_pauses_meets_the_rest_afterwards()
    {
        var head = Ball("head", Seeker, 0);
        Ball("first", Thing, 1);
        Ball("second", Thing, 1);
        // The first contact is still told to both sides although head pauses in the midst of it.
        // The second is kept until the pause ends, not lost.
        head.Get<Teller>()!.OnMeet = _ => head.IsPaused = true;
        Steps(2);
        Assert.Equal(["head meets first", "first meets head"], _told);
        head.IsPaused = false;
        Steps(2);
        // Skips the two lines of the first contact, which must not come again.
        Assert.Equal(["head meets second", "second meets head"], _told[2..]);
    }

    [Fact]
    public void Two_mouths_never_eat_the_same_thing()
    {
        // Each mouth is 1.2 away from the thing and touches it, but the two are 2.4 apart and
        // don't touch each other. The first to be told takes the thing away, so the second must
        // not hear of it.
        foreach (string name in new[] { "first", "second" })
            Ball(name, Seeker, name == "first" ? -1.2f : 1.2f).Get<Teller>()!.OnMeet = other => other.SceneObject.SetActive(false);
        Ball("thing", Thing, 0);
        Steps(3);
        Assert.Contains("first meets thing", _told);
        Assert.DoesNotContain("second meets thing", _told);
    }

    [Fact]
    public void A_thing_that_comes_back_in_the_same_place_is_new()
    {
        Ball("head", Seeker, 0);
        var thing = Ball("thing", Thing, 1);
        Steps(1);
        // No step runs between off and on, so the thing is never seen missing, yet the old contact
        // has to end before the new one begins.
        thing.SceneObject.SetActive(false);
        thing.SceneObject.SetActive(true);
        _told.Clear();
        Steps(1);
        Assert.Equal(["head leaves thing", "thing leaves head", "head meets thing", "thing meets head"], _told);
    }

    [Theory]
    [InlineData(5, true)]
    [InlineData(100, false)] // too far for a step: it was put there
    public void Nothing_jumps_through_a_wall_on_its_way(float step, bool isHit)
    {
        // The wall spans 2.45 to 2.55 and the ball reaches 1 to each side, so it touches the wall
        // neither at 0 nor at 5; only the way between gives the contact.
        var head = Ball("head", Seeker, 0);
        var wall = new SceneObject("wall") { Layer = Wall };
        wall.Transform.Position = new Vector3(2.5f, 0, 0);
        wall.Add<BoxCollider>().Size = new Vector3(0.1f, 4, 40);
        Steps(1);
        head.Transform.Position = new Vector3(step, 0, 0);
        Steps(1);
        Assert.Equal(isHit, _told.Contains("head meets wall"));
    }

    [Fact]
    public void Who_is_switched_off_by_one_contact_neither_meets_nor_leaves_the_next()
    {
        var head = Ball("head", Seeker, 0);
        Ball("near", Thing, 0.5f);
        Ball("next", Thing, 0.6f);
        // Both things are in reach, and near is told first. With head switched off next is never
        // met, so there is nothing to leave later either.
        head.Get<Teller>()!.OnMeet = _ => head.Enabled = false;
        Steps(1);
        Assert.Equal(["head meets near", "near meets head"], _told);
        _told.Clear();
        Steps(2);
        Assert.Equal(["head leaves near", "near leaves head"], _told);
    }

    [Fact]
    public void What_an_answer_takes_away_and_brings_back_elsewhere_is_not_met_where_it_was()
    {
        // Both seekers, at -1.2 and 1.2, reach the thing at 0. The answer to the first contact
        // moves it to 50, so the second seeker must not meet it at its old place.
        var thing = Ball("thing", Thing, 0);
        foreach (float x in new[] { -1.2f, 1.2f })
        {
            Ball($"{x}", Seeker, x).Get<Teller>()!.OnMeet = _ =>
            {
                thing.SceneObject.SetActive(false);
                thing.SceneObject.SetActive(true);
                thing.Transform.Position = new Vector3(50, 0, 0);
            };
        }

        Steps(3);
        Assert.Equal(["-1.2 meets thing", "thing meets -1.2", "-1.2 leaves thing", "thing leaves -1.2"], _told);
    }

    [Theory]
    [InlineData("woke there")]
    [InlineData("jumped")]
    [InlineData("was only to be found")]
    public void Nothing_on_the_way_is_touched_by_what(string how)
    {
        // At 0 and at 6 the mover is 3 away from the other, beyond the 2 at which they touch, so
        // only the way could give a contact. As a Thing the mover doesn't search, and its way
        // doesn't count.
        var mover = Ball("mover", how == "was only to be found" ? Thing : Seeker, 0);
        Ball("other", how == "was only to be found" ? Seeker : Thing, 3);
        Steps(1);
        if (how == "woke there")
        {
            mover.SceneObject.SetActive(false);
            mover.SceneObject.SetActive(true);
        }

        mover.Transform.Position = new Vector3(6, 0, 0);
        if (how == "jumped") _host.Contacts.Jumped(mover.Transform);
        Steps(1);
        Assert.Empty(_told);
        // The way back is an ordinary step. Waking or jumping exempts only the one move, so a
        // mover that searches now meets the other.
        mover.Transform.Position = Vector3.Zero;
        Steps(1);
        Assert.Equal(how != "was only to be found", _told.Contains("mover meets other"));
    }

    [Fact]
    public void All_listeners_of_the_nearest_object_that_has_any_hear()
    {
        var head = Ball("head", Seeker, 0).SceneObject;
        // The second Teller on head, besides the one from Ball, so each message to head is written
        // twice.
        head.Add<Teller>().Told = _told;
        // The snout has a collider but no listener, so its contact goes up to head, while the
        // thing is told of the snout itself. The offset puts its sphere at 9, far from head's own.
        new SceneObject("snout", head.Transform) { Layer = Seeker }.Add<SphereCollider>().Offset = new Vector3(9, 0, 0);
        Ball("thing", Thing, 9);
        Steps(1);
        Assert.Equal(["head meets thing", "head meets thing", "thing meets snout"], _told);
    }

    [Fact]
    public void Only_layers_that_meet_are_told()
    {
        // At a distance of 1 these overlap, so only their layers keep them silent.
        Ball("a thing", Thing, 0);
        Ball("another", Thing, 1);
        Steps(1);
        Assert.Empty(_told);
    }

    /// <summary>Whatever the size of the map, the grid finds what a look at every pair finds.</summary>
    [Theory]
    [InlineData(200)]
    [InlineData(12800)]
    public void A_crowd_gives_the_same_contacts_as_a_look_at_every_pair(float halfSize)
    {
        var chance = new Chance(3);
        // Radii grow with the map: 5 for things and 10 for seekers at a half size of 200, 320 and
        // 640 at 12800. The share of touching pairs stays about the same while the lengths differ
        // 64-fold.
        float size = halfSize / 40;
        var seekers = Enumerable.Range(0, 40).Select(i => Place(Ball("s" + i, Seeker, 0, size * 2))).ToList();
        var things = Enumerable.Range(0, 600).Select(i => Place(Ball("t" + i, Thing, 0, size))).ToList();
        for (int round = 0; round < 5; round++)
        {
            foreach (var one in seekers.Concat(things)) Place(one);
            // Short leaps count as steps with all that lies on the way, until the next pass.
            Steps(2);
            var expected = from s in seekers
                           from t in things
                           where Vector3.Distance(s.Transform.Position, t.Transform.Position) <= s.Radius + t.Radius
                           select (s, t);
            // Seekers find each other too, so only touches with things count. The numbers of
            // contacts are compared, not the pairs.
            Assert.Equal(expected.Count(), seekers.Sum(s => s.Touched.Count(touch => touch.Other.SceneObject.Layer == Thing)));
        }

        SphereCollider Place(SphereCollider one)
        {
            one.Transform.Position = new Vector3(chance.Range(-halfSize, halfSize), 0, chance.Range(-halfSize, halfSize));
            return one;
        }
    }

    [Fact]
    public void Queries_find_the_nearest_on_a_ray_and_all_in_a_sphere()
    {
        Ball("behind", Thing, -3);
        Ball("far", Thing, 9);
        var near = Ball("near", Thing, 5);
        // The ball at 5 with radius 1 is hit at 4, before the one at 9. A ray of length 3 ends
        // short of it, and the ball at -3 lies behind the start.
        Assert.True(_host.Contacts.Ray(Vector3.Zero, Vector3.UnitX, 20, 1 << Thing, out var hit));
        Assert.Same(near, hit.Collider);
        Assert.Equal(4, hit.Distance, 0.001f);
        Assert.False(_host.Contacts.Ray(Vector3.Zero, Vector3.UnitX, 3, 1 << Thing, out _));
        var found = new List<Collider>();
        // The sphere covers x from 5 to 9, the balls 4 to 6 and 8 to 10, so both overlap it.
        _host.Contacts.Overlap(new Vector3(7, 0, 0), 2, 1 << Thing, found);
        Assert.Equal(["far", "near"], found.Select(one => one.Name));
    }

    [Fact]
    public void A_pass_allocates_nothing()
    {
        for (int i = 0; i < 300; i++) Ball("t" + i, Thing, i * 1.1f);
        var seekers = Enumerable.Range(0, 20).Select(i => Ball("s" + i, Seeker, i * 9)).ToList();
        // A Teller builds a string for each message, which would count as an allocation.
        foreach (var one in _host.FindAll<Teller>()) one.Destroy();
        // Lists that still grow may allocate, so these passes come before the count. The seekers
        // go 20 frames one way and 20 back; 400 and 200 are whole rounds, so each measured run
        // covers the same ground.
        for (int i = 0; i < 400; i++) Move(i);
        Assert.Equal(0, Allocations.Of(() =>
        {
            for (int i = 0; i < 200; i++) Move(i);
        }));

        void Move(int frame)
        {
            foreach (var one in seekers) one.Transform.Position += new Vector3(frame % 40 < 20 ? 0.3f : -0.3f, 0, 0);
            // Called directly, so that nothing else a step of the host does is counted.
            _host.Contacts.Pass();
        }
    }

    private void Steps(int count)
    {
        for (int i = 0; i < count; i++) _host.Step(0.02);
    }

    private SphereCollider Ball(string name, int layer, float x, float radius = 1)
    {
        var ball = new SceneObject(name) { Layer = layer };
        ball.Transform.Position = new Vector3(x, 0, 0);
        // All balls of a test write into the same list, which keeps their messages in one order.
        ball.Add<Teller>().Told = _told;
        var collider = ball.Add<SphereCollider>();
        collider.Radius = radius;
        return collider;
    }

    private sealed class Teller : Component, IContactListener
    {
        public List<string> Told { get; set; } = [];

        public Action<Collider>? OnMeet { get; set; }

        public void OnContactEnter(Collider mine, Collider other)
        {
            // Noted before the answer runs, so this line comes first whatever OnMeet switches off
            // or moves.
            Told.Add($"{Name} meets {other.Name}");
            OnMeet?.Invoke(other);
        }

        public void OnContactExit(Collider mine, Collider other) => Told.Add($"{Name} leaves {other.Name}");
    }
}
