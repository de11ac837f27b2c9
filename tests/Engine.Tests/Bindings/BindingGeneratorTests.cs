/*
 * Runs BindingGenerator over view classes and XML templates held in strings and looks at the
 * diagnostics of the resulting program. Compile does this for each test: it builds a compilation
 * from the program and Widgets, lets the generator add its sources, and boils warnings and errors
 * down to strings such as "Program.cs:4 CS8602". An empty list therefore means that the generated
 * members a view mentions exist with fitting types.
 */
using Engine.Bindings;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.Text;

namespace Engine.Tests.Bindings;

/// <summary>Compiles small programs with templates: what a view can say about its elements is what the compiler accepts.</summary>
public class BindingGeneratorTests
{
    // Stands in for the game's view base and the widgets, which these tests need no more of.
    private const string Widgets = """
        namespace Ostrel.UIv2 { public abstract class UIBase : Engine.Component; }
        namespace Engine.UI
        {
            public class RectTransform : Engine.Transform;
            public class Text : Engine.Component;
            public class Image : Engine.Component;
            public class Button : Engine.Component;
        }
        """;

    [Fact]
    public void A_view_has_a_field_for_each_named_element_and_a_class_for_each_group()
    {
        // Each property declares its type, so a field that is missing or of another type would
        // show up as a compiler error. CLS_Reward also offers GO_Self and RTF_Self, which stand
        // for the group's own element.
        const string view = """
            using System.Collections.Generic;
            using Engine.UI;
            namespace Coilrun.Field;

            public class GameOverView : GameOverView_Base
            {
                public (Engine.SceneObject, Button, RectTransform) Own => (GO_BG, BTN_Buy, RTF_Buy);
                public Text Coin => CLS_Reward.TMP_Coin;
                public (Engine.SceneObject, RectTransform) Group => (CLS_Reward.GO_Self, CLS_Reward.RTF_Self);
                public List<Engine.SceneObject> Blocks => CLS_Roulette.LIST_GO_Block;
                public List<Rank> Rows => LIST_CLS_Rank;
                public Text Level => LIST_CLS_Rank[0].CLS_Card.TMP_Level;
            }
            """;
        // The LIST_ names occur twice and become one list each. One element can carry two names,
        // as BTN_Buy RTF_Buy does, and gives a field for each. The rows get their CLS_Card from
        // another template, Field/Row.
        const string template = """
            <GameOverView order="10">
              <Image id="GO_BG"/>
              <Column>
                <Object id="CLS_Reward"><Text id="TMP_Coin"/></Object>
                <Object id="CLS_Roulette"><Image id="LIST_GO_Block"/><Image id="LIST_GO_Block"/></Object>
                <Use template="Field/Row" id="LIST_CLS_Rank"/>
                <Use template="Field/Row" id="LIST_CLS_Rank"/>
              </Column>
              <Button id="BTN_Buy RTF_Buy"/>
              <Text id="Decoration"/>
            </GameOverView>
            """;
        Assert.Empty(Compile(view, ("Field/UI/GameOverView", template), ("Field/Row", """<Object><Object id="CLS_Card"><Text id="TMP_Level"/></Object></Object>""")));
    }

    /// <summary>
    /// TMP_Name occurs in both cards within Outer. Each card is a view, so the name stays with the
    /// card and doesn't clash in Outer. BigCard has no generated base of its own and gets the
    /// element through Card.
    /// </summary>
    [Fact]
    public void A_view_inside_another_one_keeps_its_elements_to_itself()
    {
        const string views = """
            namespace Coilrun { public class Outer : Outer_Base { public object A => BTN_Go; } }
            namespace Coilrun.Shop { public class Card : Card_Base { public object A => TMP_Name; } public class BigCard : Card; }
            """;
        const string outer = """<Outer><Button id="BTN_Go"/><Use template="Card"/><BigCard><Text id="TMP_Name"/></BigCard></Outer>""";
        Assert.Empty(Compile(views, ("Outer", outer), ("Card", """<Card><Text id="TMP_Name"/></Card>""")));
    }

    /// <summary>
    /// Frame keeps only TMP_Title. BTN_Claim passes through the slots of Sheet and Frame and still
    /// belongs to Gift, and IMG_Icon is found under the id of the Use that holds it. BTN_Close,
    /// which Sheet adds, reaches Gift too, because Sheet has no view class of its own.
    /// </summary>
    [Fact]
    public void What_a_view_puts_into_a_slot_is_its_own()
    {
        const string views = """
            namespace Coilrun
            {
                public class Frame : Frame_Base { public object A => TMP_Title; }
                public class Gift : Gift_Base { public object A => (BTN_Claim, CLS_Card.IMG_Icon, BTN_Close); }
            }
            """;
        const string gift = """
            <Gift>
              <Use template="Sheet">
                <Button id="BTN_Claim"/>
                <Use template="Frame" id="CLS_Card"><Image id="IMG_Icon"/></Use>
              </Use>
            </Gift>
            """;
        Assert.Empty(Compile(
            views,
            ("Gift", gift),
            ("Frame", """<Frame><Text id="TMP_Title"/><Object slot="true"/></Frame>"""),
            ("Sheet", """<Use template="Frame"><Object slot="true"/><Button id="BTN_Close"/></Use>""")));
    }

    /// <summary>
    /// Templates A and B both have Pack as their root, so Pack_Base is made from the two together:
    /// TMP_Price is in both, IMG_Badge only in B and therefore nullable.
    /// </summary>
    [Fact]
    public void What_only_some_templates_have_may_be_missing()
    {
        const string view = """
            public class Pack : Pack_Base
            {
                public int Sure => TMP_Price.GetHashCode();
                public int Unsure => IMG_Badge.GetHashCode();
            }
            """;
        var problems = Compile(view, ("A", """<Pack><Text id="TMP_Price"/></Pack>"""), ("B", """<Pack><Text id="TMP_Price"/><Image id="IMG_Badge"/></Pack>"""));
        Assert.Equal("Program.cs:4 CS8602", Assert.Single(problems));
    }

    /// <summary>
    /// The faults are an unclosed Text, an id used twice without being a list, and an id whose
    /// hyphen can't be part of a C# name. Lines count from 1.
    /// </summary>
    [Theory]
    [InlineData("<Pack>\n<Text></Pack>", 2)]
    [InlineData("<Pack>\n<Text id=\"TMP_A\"/>\n<Text id=\"TMP_A\"/></Pack>", 3)]
    [InlineData("<Pack>\n<Text id=\"TMP_A-B\"/></Pack>", 2)]
    public void The_build_tells_a_broken_template_at_its_line(string template, int line)
    {
        var problems = Compile("public class Pack : Pack_Base;", ("Shop/Pack", template));
        // Further diagnostics may follow from the same fault, so only this one is asked for.
        Assert.Contains($"Pack.xml:{line} VIEW001", problems);
    }

    [Fact]
    public void The_build_tells_a_missing_template_for_its_view_and_for_whoever_uses_it()
    {
        var problems = Compile("public class Pack : Pack_Base; public class Gift : Gift_Base;", ("Gift", "<Gift>\n<Use template=\"Pack\"/></Gift>"));
        Assert.Contains("Gift.xml:2 VIEW001", problems);
        Assert.Contains(":1 VIEW001", problems);
    }

    /// <summary>
    /// Gives warnings and errors as "file:line id". Nullable checks are switched on, without which
    /// CS8602 would never appear.
    /// </summary>
    private static List<string> Compile(string program, params (string Path, string Text)[] templates)
    {
        var options = new CSharpParseOptions(LanguageVersion.Latest);
        // The runtime keeps the paths of the assemblies it can load in this one string.
        // Referencing them all gives the program the framework and the engine.
        string[] assemblies = ((string)AppContext.GetData("TRUSTED_PLATFORM_ASSEMBLIES")!).Split(Path.PathSeparator);
        var compilation = CSharpCompilation.Create(
            "Views",
            [CSharpSyntaxTree.ParseText(program, options, "Program.cs"), CSharpSyntaxTree.ParseText(Widgets, options, "Widgets.cs")],
            assemblies.Select(path => MetadataReference.CreateFromFile(path)),
            new CSharpCompilationOptions(OutputKind.DynamicallyLinkedLibrary, nullableContextOptions: NullableContextOptions.Enable));
        // The updated compilation holds the generated sources, so its diagnostics are the
        // compiler's, while reported holds the generator's own.
        CSharpGeneratorDriver
            .Create([new BindingGenerator().AsSourceGenerator()], templates.Select(one => new TemplateText(one.Path, one.Text)), options)
            .RunGeneratorsAndUpdateCompilation(compilation, out var result, out var reported);
        // CS0436 tells that a type in source hides an imported one of the same name, which the
        // types in Widgets may do; it says nothing about the bindings.
        return
        [
            .. result.GetDiagnostics().Concat(reported)
                .Where(found => found.Severity >= DiagnosticSeverity.Warning && found.Id != "CS0436")
                .Select(found => $"{Path.GetFileName(found.Location.GetLineSpan().Path)}:{found.Location.GetLineSpan().StartLinePosition.Line + 1} {found.Id}"),
        ];
    }

    private sealed class TemplateText(string path, string text) : AdditionalText
    {
        /// <summary>
        /// Turns a short name such as "Field/Row" into "/game/content/Field/Row.xml". The text
        /// comes from memory, so no such file has to exist.
        /// </summary>
        public override string Path => $"/game/content/{path}.xml";

        public override SourceText GetText(CancellationToken cancellationToken = default) => SourceText.From(text);
    }
}
