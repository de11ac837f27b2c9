/*
 * Checks how the content store finds, lists and lets go of files, each test in a temporary folder
 * of its own.
 */
namespace Engine.Tests.Content;

public sealed class StoreTests : IDisposable
{
    private readonly SampleContent _content = new();

    public void Dispose() => _content.Dispose();

    [Fact]
    public void Finds_by_type_and_path_and_says_nothing_of_what_is_not_there()
    {
        _content.Write("text/versions.json", "{}").Write("Shop/Pack.xml", "<Object/>");
        Assert.Equal("{}", _content.Store.Get<string>("text/versions"));
        // The pack exists, but as a template and not as text: a wrong type gives null, just as a
        // wrong path does.
        Assert.Null(_content.Store.Get<string>("Shop/Pack"));
        Assert.Null(_content.Store.Get<SceneObject>("text/versions"));
        Assert.Null(_content.Store.Get<SceneObject>("nowhere/at/all"));
        Assert.Empty(_content.Lines);
    }

    [Fact]
    public void A_folder_comes_in_the_same_order_everywhere()
    {
        _content.Write("Pic/b.txt", "b").Write("Pic/B.txt", "B").Write("Pic/a/z.txt", "z").Write("Pic/a.txt", "a").Write("Other/c.txt", "c");
        // Capitals come before small letters, and "a" before "a/z". The file in the other folder
        // stays out.
        Assert.Equal(["B", "a", "z", "b"], _content.Store.GetAll<string>("Pic"));
    }

    [Fact]
    public void What_systems_and_editors_leave_behind_is_no_content()
    {
        _content.Write("Pic/a.txt", "a").Write("Pic/._a.txt", "").Write("Pic/.old/a.txt", "").Write(".old/Pic/a.txt", "");
        // A leading dot excludes a file, and everything below a folder that has one.
        Assert.Equal(["Pic/a"], _content.Store.PathsOf(typeof(string)));
    }

    [Fact]
    public void What_is_in_use_stays_the_same_object_when_the_rest_is_let_go()
    {
        _content.Write("a.txt", "text");
        string held = _content.Store.Get<string>("a")!;
        // The variable still refers to the string, so it has to survive this. Unload lets go of it
        // regardless, and the next Get makes a new one.
        _content.Store.UnloadUnused();
        Assert.Same(held, _content.Store.Get<string>("a"));
        _content.Store.Unload(held);
        Assert.NotSame(held, _content.Store.Get<string>("a"));
    }
}
