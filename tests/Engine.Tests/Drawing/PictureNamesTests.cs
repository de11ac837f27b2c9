/*
 * Checks that a names file maps icon names to drawings and models, and that a missing picture is
 * logged once. SampleContent holds the files and collects the logged lines.
 */
using Engine.Overlay;
using Engine.Tests.Content;

namespace Engine.Tests.Drawing;

public sealed class PictureNamesTests : IDisposable
{
    private readonly SampleContent _content = new();

    public void Dispose() => _content.Dispose();

    [Fact]
    public void Names_show_the_drawing_or_model_of_their_line_and_a_missing_one_is_told_once()
    {
        _content
            .Write("Icons/coin.svg", """<svg width="20" height="20"><rect width="20" height="20"/></svg>""")
            .Write("Models/Feed.model", "[Berry]\nball #FF0000\n")
            .Write("Icons/names.txt", "// a note\nReward/Gold   Icons/coin\nReward/Berry  Models/Feed/Berry\nReward/Gem  Icons/gem // soon");
        Assert.Same(Find("Icons/coin"), Find("Icon/Reward/Gold"));
        Assert.Same(Find("Models/Feed/Berry"), Find("Icon/Reward/Berry"));
        Assert.Empty(_content.Lines);

        // Both lookups run in each round, as the first gives null. Four failures must leave two
        // lines, one for each name.
        for (int i = 0; i < 2; i++) Assert.Null(Find("Icon/Reward/Gem") ?? Find("Icon/Reward/Box"));
        Assert.Equal(2, _content.Lines.Count);
        Assert.Equal($"{_content.NameOf("Icons/names.txt")}:4: there is no picture Icons/gem", _content.Lines[0]);
        Assert.Contains("Reward/Box", _content.Lines[1]);
    }

    private Picture? Find(string path) => _content.Store.Get<Picture>(path);
}
