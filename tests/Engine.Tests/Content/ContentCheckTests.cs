/*
 * Writes faulty content into a temporary folder and checks that ContentCheck names each fault by
 * file and line. Sign supplies the settings this needs: names to be looked up, singly and in a
 * list, and a reference to an element. The files are written first, since the check runs over the
 * host that reads them.
 */
using Engine.Content;
using Engine.Drawing;

namespace Engine.Tests.Content;

public sealed class ContentCheckTests : IDisposable
{
    private readonly SampleContent _content = new();

    public void Dispose() => _content.Dispose();

    [Fact]
    public void Every_fault_is_named_by_file_and_line()
    {
        // Kit is sound by itself, as its Sign may go without a text. B2 brings in the wrong one,
        // so the message gives the line in Kit and names B2 as its user.
        _content
            .Write("A.xml", "<Object>\n  <Sign text=\"HELLO\" pictures=\"a, b\" board=\"Board\"/>\n  <Object id=\"Board\"/>\n</Object>")
            .Write("B.xml", "<Object>\n\n  <Sign text=\"HELO\"/></Object>")
            .Write("B2.xml", "<Object><Use template=\"Kit\" text=\"HELO\"/></Object>")
            .Write("C.xml", "<Objekt/>")
            .Write("Kit.xml", "<Sign board=\"Board\"><Object id=\"Board\"/></Sign>")
            .Write("D.sond", "")
            .Write("Models/Feed.model", "[Bad]\nball\n")
            .Write("Models/Worn.model", "[Hat]\n");
        var check = new ContentCheck(_content.Host);
        // The word is the one in the Names attribute on Sign; the function tells which names
        // exist.
        check.Know("text", key => key == "HELLO");
        check.Know("picture", name => name == "a");

        Assert.Equal(
            [
                $"{_content.NameOf("D.sond")}: nothing reads files with this ending",
                $"{_content.NameOf("A.xml")}:2: Sign names the picture \"b\", which does not exist",
                $"{_content.NameOf("B.xml")}:3: Sign names the text \"HELO\", which does not exist",
                $"{_content.NameOf("B.xml")}:3: Sign needs \"board\"",
                $"{_content.NameOf("Kit.xml")}:1: Sign in B2 names the text \"HELO\", which does not exist",
                $"{_content.NameOf("C.xml")}:1: there is no component Objekt",
                $"{_content.NameOf("Models/Feed.model")}:2: 'ball' has no colour",
            ],
            check.Run());
        // A part with nothing in it is no fault and still gives a mesh, found without the folder
        // Models in its path.
        Assert.NotNull(_content.Store.Get<Mesh>("Worn/Hat"));
    }

    [Theory]
    [InlineData("A.clip", "[A]\nscale\n0 1\n0,5 2")]
    [InlineData("A.clip", "[A]\nscale\n0 1\n1 0,5")]
    [InlineData("A.particles", "[A]\nrate 2\n\nlife 0,5")]
    [InlineData("Sounds/A.sound", "[A]\npluck C5\n\npluck C5 long 0,5")]
    [InlineData("Models/A.model", "[A]\nball white\n\nball white size 0,5")]
    [InlineData("Models/A.model", "[A]\n\n\ncolours main #FF0000 gloss 0,5")]
    [InlineData("Models/A.model", "[A]\n\n\nball white+ink:7,5")]
    [InlineData("A.xml", "<Object>\n\n\n<Probe radius=\"0,5\"/></Object>")]
    [InlineData("A.xml", "<Object>\n\n\n<Probe steps=\"1, 0,5\"/></Object>")]
    [InlineData("A.xml", "<Object>\n\n\n<Probe way=\"0 0,5 1 2 0, 1 1\"/></Object>")]
    [InlineData("A.xml", "<Object>\n\n\n<Probe tint=\"ink 0,5\"/></Object>")]
    [InlineData("theme.xml", "<Theme>\n\n\n<Text name=\"a\" size=\"0,5\"/></Theme>")]
    public void A_decimal_comma_is_a_fault_everywhere(string file, string text)
    {
        _content.Write(file, text);
        Assert.StartsWith($"{_content.NameOf(file)}:4: ", Assert.Single(new ContentCheck(_content.Host).Run()));
    }

    private sealed class Sign : Component
    {
        [Names("text")]
        public string? Text { get; init; }

        [Names("picture")]
        public IReadOnlyList<string> Pictures { get; init; } = [];

        /// <summary>
        /// Has to be given, as the message for B.xml shows, while Text and Pictures may be left
        /// out.
        /// </summary>
        public SceneObject Board { get; init; } = null!;
    }
}
