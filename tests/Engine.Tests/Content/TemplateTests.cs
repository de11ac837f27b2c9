/*
 * Writes small XML templates into a temporary folder, loads them through the content store and
 * checks the objects that come out. The store returns a pattern that stays asleep outside the
 * scene, and Copy makes the living object from it. Many tests are about what a name in a template
 * refers to, before and after copying. Probe notes its state at waking, and Board shows how a view
 * gets hold of its elements.
 */
using System.Numerics;
using Engine.Content;
using Engine.Motion;

namespace Engine.Tests.Content;

public sealed class TemplateTests : IDisposable
{
    private readonly SampleContent _content = new();

    public void Dispose() => _content.Dispose();

    [Fact]
    public void Attributes_set_a_component_before_it_wakes()
    {
        _content.Write("Field/Item.xml", """
            <Object layer="Item">
              <Probe radius="2.5" size="1 2 3" tint="ink 0.5" ease="out-quad" open="true" steps="1, 2.5, 4"/>
              <Object id="Inner" position="0 1 0" rotation="0 90 0" scale="2" active="false"/>
            </Object>
            """);

        // Has to come before the template is loaded, so that layer="Item" can be turned into 4.
        _content.Host.Contacts.Layers.Name(4, "Item");
        var pattern = _content.Store.Get<Probe>("Field/Item")!;
        // The template says 2.5, but the pattern hasn't woken, so OnCreated has noted nothing yet.
        // It isn't among the roots of the scene either.
        Assert.Equal(0, pattern.RadiusAtWaking);
        Assert.Empty(_content.Host.Roots);

        var made = pattern.SceneObject.Copy();
        var probe = made.Get<Probe>()!;
        Assert.Equal(2.5f, probe.RadiusAtWaking);
        Assert.Equal(new Vector3(1, 2, 3), probe.Size);
        // The theme of SampleContent gives ink as #22305A. Half of 255 is 127.5, which comes out
        // as 128, or 80 in hexadecimal.
        Assert.Equal("#22305A80", probe.Tint.ToString());
        Assert.Equal(EEase.OutQuad, probe.Ease);
        Assert.True(probe.IsOpen);
        Assert.Equal([1, 2.5f, 4], probe.Steps);
        // The root has no id, so it is named after its file.
        Assert.Equal("Item", made.Name);
        Assert.Equal(4, made.Layer);
        var inner = made.Transform.Find("Inner")!;
        // A single number scales all three axes.
        Assert.Equal(new Vector3(2), inner.LocalScale);
        Assert.Equal(90, inner.LocalEuler.Y, 3);
        Assert.False(inner.SceneObject.ActiveSelf);
    }

    /// <summary>
    /// The spelling with hyphens and that of the C# member have to give the same value, even where
    /// the member has an underscore.
    /// </summary>
    [Theory]
    [InlineData("out-back", "button-click")]
    [InlineData("OutBack", "Button_Click")]
    public void The_name_of_an_enum_may_be_copied_from_code(string ease, string moment)
    {
        _content.Write("Item.xml", $"""<Object><Probe ease="{ease}" moment="{moment}"/></Object>""");
        var probe = _content.Store.Get<Probe>("Item")!;
        Assert.Equal((EEase.OutBack, Probe.EMoment.Button_Click), (probe.Ease, probe.Moment));
    }

    [Fact]
    public void References_mean_the_elements_of_the_same_copy_and_the_nearest_ones()
    {
        // Each use of Slot has to find its own Mark and Other. With partner="Slot" the template
        // names itself, which means the root of the same copy.
        _content.Write("Slot.xml", """<Object><Probe target="Mark" points="Mark, Other" partner="Slot"/><Object id="Mark"/><Object id="Other"/></Object>""");
        _content.Write("Board.xml", """
            <Object>
              <Probe partner="Second" target="Slot"/>
              <Use template="Slot" id="First"/>
              <Use template="Slot" id="Second" position="5 0 0"/>
            </Object>
            """);

        var pattern = _content.Store.Get<SceneObject>("Board")!;
        var board = pattern.Copy();
        var second = board.Transform.Child(1);
        Assert.Same(second.Get<Probe>(), board.Get<Probe>()!.Partner);
        Assert.Same(second.Child(0).SceneObject, second.Get<Probe>()!.Target);
        Assert.Equal(second.Children, second.Get<Probe>()!.Points);
        Assert.Same(second.Get<Probe>(), second.Get<Probe>()!.Partner);
        Assert.Equal(5, second.LocalPosition.X);
        // Both uses have ids of their own, so Board has no element called Slot. The name then
        // means the template, and the reference leads to its pattern, not to a copy.
        Assert.Same(_content.Store.Get<SceneObject>("Slot"), board.Get<Probe>()!.Target);
    }

    [Fact]
    public void A_name_means_the_element_that_the_same_template_calls_so()
    {
        // Left means the inner object in Clock but the whole clock in View. Each Probe has to get
        // the one that is meant in the template where its attribute is written.
        _content.Write("Clock.xml", """<Object><Probe partner="Left"/><Object id="Left"><Probe radius="1"/></Object></Object>""");
        _content.Write("View.xml", """<Object><Probe partner="Left"/><Use template="Clock" id="Left"/></Object>""");
        var view = _content.Store.Get<SceneObject>("View")!;
        var clock = view.Transform.Child(0).Get<Probe>()!;
        Assert.Same(clock, view.Get<Probe>()!.Partner);
        Assert.Equal(1, clock.Partner!.Radius);
    }

    [Fact]
    public void What_a_use_holds_goes_into_the_slot_and_belongs_to_the_view_around_it()
    {
        _content.Write("Card.xml", """<Board><Object id="Lamp"><Probe radius="1"/></Object><Object id="Face" slot="true"/><Object id="Edge"/></Board>""");
        // The root of Titled is itself a Card. Its Face takes in Title and Body, and Body in turn
        // is the slot for whoever uses Titled.
        _content.Write("Titled.xml", """<Use template="Card"><Object id="Title"/><Object id="Body" slot="true"/></Use>""");
        _content.Write("View.xml", """
            <Board>
              <Use template="Titled">
                <Object id="Lamp"><Probe radius="2"/></Object>
                <Use template="Card"><Object id="Deep"/></Use>
              </Use>
            </Board>
            """);

        var view = _content.Store.Get<Board>("View")!;
        // This Lamp is written in View and belongs to it, though it sits deep inside the Card,
        // which keeps its own Lamp with radius 1.
        Assert.Equal(2, view.Lamp!.Radius);
        var card = view.Transform.Child(0);
        Assert.Equal(["Lamp", "Face", "Edge"], card.Children.Select(child => child.SceneObject.Name));
        Assert.Equal(1, card.Get<Board>()!.Lamp!.Radius);
        Assert.Equal(["Title", "Body"], card.Find("Face")!.Children.Select(child => child.SceneObject.Name));
        Assert.Same(view.Lamp.Transform, card.Find("Face/Body/Lamp"));
        // A Use without an id is named after its template, hence "Card" in the path.
        Assert.NotNull(card.Find("Face/Body/Card/Face/Deep"));
    }

    [Fact]
    public void An_element_that_is_not_what_its_view_expects_is_named()
    {
        _content.Write("Board.xml", "<Board>\n  <Object id=\"Lamp\"/>\n</Board>");
        // Board asks for a Probe on Lamp when it is bound. As the element has none, the whole
        // template gives nothing, and the log names the line of the element.
        Assert.Null(_content.Store.Get<Board>("Board"));
        Assert.Equal($"{_content.NameOf("Board.xml")}:2: Lamp has no Probe", Assert.Single(_content.Lines));
    }

    [Fact]
    public void A_branch_of_a_living_object_can_be_copied()
    {
        // The Probe of Row refers to Title, which lies outside the row, and to Cell, which lies
        // inside.
        _content.Write("List.xml", """
            <Object>
              <Object id="Title"/>
              <Object id="Row" active="false"><Probe target="Title" partner="Cell"/><Object id="Cell"><Probe radius="7"/></Object></Object>
            </Object>
            """);

        var list = _content.Store.Get<SceneObject>("List")!.Copy();
        var row = list.Transform.Find("Row")!.SceneObject;
        // Only the row is copied: its reference to Cell must lead to the new Cell, while the one
        // to Title stays with the Title of the list.
        var copy = row.Copy();
        Assert.False(copy.ActiveSelf);
        // The copy is as inactive as its row, so it is activated before the test reads what Cell
        // noted at waking.
        copy.SetActive(true);
        var probe = copy.Get<Probe>()!;
        Assert.Same(copy.Transform.Child(0).Get<Probe>(), probe.Partner);
        Assert.Equal(7, probe.Partner!.RadiusAtWaking);
        Assert.Same(list.Transform.Child(0).SceneObject, probe.Target);
    }

    [Fact]
    public void An_object_made_by_code_can_be_copied_too()
    {
        using var host = TestHost.Start();
        // No template stands behind this object, so the copy has to take layer, active flag,
        // positions, settings and children from the object itself.
        var made = new SceneObject("Made", active: false) { Layer = 3 };
        var inner = new SceneObject("Inner", made.Transform);
        inner.Transform.LocalPosition = Vector3.One;
        inner.Add<Probe>().Size = new Vector3(5);
        made.Add<Probe>().Size = new Vector3(4);

        var copy = made.Copy();
        Assert.Equal((3, false, new Vector3(4)), (copy.Layer, copy.ActiveSelf, copy.Get<Probe>()!.Size));
        Assert.NotSame(inner, copy.Transform.Child(0).SceneObject);
        Assert.Equal(Vector3.One, copy.Transform.Child(0).LocalPosition);
        Assert.Equal(new Vector3(5), copy.Transform.Child(0).Get<Probe>()!.Size);
    }

    /// <summary>
    /// The reason is compared only as the beginning of the message; the empty one leaves the
    /// wording open and checks just the place. A number such as "3" isn't accepted for an enum, and
    /// "Broken" is the very file under test, which therefore uses itself.
    /// </summary>
    [Theory]
    [InlineData("<Object>\n  <Prob/>\n</Object>", 2, "there is no component Prob")]
    [InlineData("<Object><Probe\n radius=\"wide\"/></Object>", 2, "radius: expected a number, not \"wide\"")]
    [InlineData("<Object>\n\n<Probe colour=\"ink\"/></Object>", 3, "Probe has no \"colour\"")]
    [InlineData("<Object><Probe tint=\"pink\"/></Object>", 1, "tint: expected a colour of the theme or #RRGGBB, not \"pink\"")]
    [InlineData("<Object><Probe ease=\"3\"/></Object>", 1, "ease: expected")]
    [InlineData("<Object><Probe partner=\"Nobody\"/></Object>", 1, "partner: there is no element and no template \"Nobody\"")]
    [InlineData("<Object>\n<Use template=\"Broken\"/></Object>", 2, "the template \"Broken\" uses itself")]
    [InlineData("<Object><Object slot=\"true\"/>\n<Object slot=\"true\"/></Object>", 2, "only one element can be the slot")]
    [InlineData("<Object>\n</Objekt>", 2, "")]
    public void A_broken_template_gives_none_and_one_line_with_its_place(string text, int line, string reason)
    {
        _content.Write("Broken.xml", text);
        Assert.Null(_content.Store.Get<SceneObject>("Broken"));
        // Asking again for another type has to fail as well, yet the log still holds a single
        // line.
        Assert.Null(_content.Store.Get<Probe>("Broken"));
        Assert.StartsWith($"{_content.NameOf("Broken.xml")}:{line}: {reason}", Assert.Single(_content.Lines));
    }

    private sealed class Board : Component, IBoundView
    {
        public Probe? Lamp { get; private set; }

        /// <summary>
        /// Finds the Probe by the id of its element. The elements handed in are those of this view,
        /// not those of views nested in it.
        /// </summary>
        public void Bind(ViewElements elements) => Lamp = elements.Find<Probe>("Lamp");
    }
}
