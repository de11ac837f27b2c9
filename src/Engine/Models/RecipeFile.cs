using Engine.Content;

namespace Engine.Models;

/// <summary>
/// A content file with recipes, each below its name in brackets. Colours before the first name are those that all its recipes
/// have when nobody gives them others. "//" begins a comment.
/// </summary>
internal sealed class RecipeFile
{
    private readonly ContentFile _file;
    private readonly Dictionary<string, List<RecipeLine>> _recipes = [];
    private readonly Dictionary<string, ContentException> _faults = [];

    private RecipeFile(ContentFile file) => _file = file;

    /// <summary>Where it lies below the models' folder, without ending.</summary>
    public string Path => _file.Path[(_file.Path.IndexOf('/') + 1)..];

    public Palette Colors { get; private set; } = Palette.Empty;

    public IReadOnlyCollection<string> Names => _recipes.Keys;

    public static RecipeFile Read(ContentFile source)
    {
        var file = new RecipeFile(source);
        string? recipe = null;
        int number = 0;
        foreach (var raw in source.ReadText().Split('\n'))
        {
            number++;
            string line = raw.Split("//")[0].Trim();
            if (line == "") continue;
            if (line[0] == '[') recipe = file.Begin(line, number);
            else if (recipe is not null) file.Add(recipe, line, number);
            else file.ReadColors(line, number);
        }

        return file;
    }

    /// <exception cref="ContentException">A line of it is wrong.</exception>
    public IReadOnlyList<RecipeLine>? Find(string name) =>
        _faults.TryGetValue(name, out var fault) ? throw fault : _recipes.GetValueOrDefault(name);

    /// <summary>The colours of the file, and what a recipe changes in them before it begins.</summary>
    public Palette ColorsIn(string recipe) =>
        (Find(recipe) ?? []).TakeWhile(static line => line.Word == "colours").Aggregate(Colors, With);

    /// <summary>Some colours with those that a line gives in place of them.</summary>
    public Palette With(Palette colors, RecipeLine line) =>
        Palette.TryParse(line.Subject, out var own, out string reason) ? colors.With(own) : throw Error(line.Number, reason);

    public ContentException Error(int line, string reason) => _file.Error(line, reason);

    private string Begin(string line, int number)
    {
        string name = line.Trim('[', ']');
        if (line[^1] != ']' || name == "") throw Error(number, "a name stands in brackets: [Name]");
        return _recipes.TryAdd(name, []) ? name : throw Error(number, $"there are two recipes '{name}'");
    }

    // A slip spoils only the recipe in which it stands.
    private void Add(string recipe, string line, int number)
    {
        try
        {
            _recipes[recipe].Add(Read(line, number));
        }
        catch (ContentException e)
        {
            _faults.TryAdd(recipe, e);
        }
    }

    private void ReadColors(string line, int number)
    {
        var read = Read(line, number);
        if (read.Word != "colours") throw Error(number, $"'{read.Word}' stands in no recipe, write [Name] above it");
        Colors = With(Colors, read);
    }

    private RecipeLine Read(string line, int number)
    {
        var parts = line.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);
        if (!RecipeWord.All.TryGetValue(parts[0], out var word)) throw Error(number, $"no shape '{parts[0]}'");
        if (parts.Length == 1) throw Error(number, $"'{parts[0]}' has no {word.Subject}");
        if (parts[0] == "colours")
            return new RecipeLine(number, parts[0], line[parts[0].Length..], null, new Dictionary<string, float[]>());

        string? edge = null;
        var settings = new Dictionary<string, float[]>();
        for (int i = 2; i < parts.Length;)
        {
            string setting = parts[i++];
            if (!word.Settings.Contains(setting)) throw Error(number, $"'{parts[0]}' takes no '{setting}'");
            if (setting == "edge")
            {
                edge = i < parts.Length ? parts[i++] : throw Error(number, "'edge' has no colour");
                continue;
            }

            var numbers = new List<float>();
            while (i < parts.Length && WrittenNumber.TryParse(parts[i], out float value))
            {
                numbers.Add(value);
                i++;
            }

            if (RecipeWord.Objection(setting, numbers) is { } objection) throw Error(number, objection);
            if (!settings.TryAdd(setting, [.. numbers])) throw Error(number, $"'{setting}' stands twice");
        }

        if (RecipeWord.MissingIn(parts[0], settings) is { } missing) throw Error(number, $"'{parts[0]}' needs '{missing}'");
        return new RecipeLine(number, parts[0], parts[1], edge, settings);
    }
}
