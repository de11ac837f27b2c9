using Engine.Drawing;
using Engine.Models;

namespace Coilrun.Skin;

/// <summary>A head, a tail or a part of the body with all that its snake grows into. Each form is made when it is first seen.</summary>
/// <param name="models">What builds it.</param>
/// <param name="look">The skin.</param>
/// <param name="name">Its recipe, such as "Head" or "Body2".</param>
internal sealed class SkinPart(ModelLibrary models, SkinLook look, string name)
{
    /// <summary>What growth puts on shapes that have nothing of their own for it.</summary>
    private const string SharedGrowth = "Growth";

    private const int LastForm = 5;
    private const char PutOn = '+';
    private const char InPlace = '=';

    // "Body2" grows as "Body" does unless its shape says otherwise.
    private readonly string _kind = name.TrimEnd('1', '2', '3', '4', '5', '6', '7', '8', '9');
    private readonly IReadOnlyCollection<string> _recipes = models.NamesIn(look.File);
    private readonly Mesh?[] _forms = new Mesh?[LastForm + 1];

    /// <param name="form">0 before the first growth; the last form serves all further ones.</param>
    public Mesh? Find(int form)
    {
        form = Math.Clamp(form, 0, LastForm);
        return _forms[form] ??= Build(form);
    }

    private Mesh? Build(int form)
    {
        int renewed = LastGrowth(_recipes, InPlace, 1, form);
        string shape = renewed == 0 ? name : RecipeOf(_recipes, InPlace, renewed)!;
        return models.FindInColorsOf($"{look.File}/{shape}", look.Colors, [.. WhatColoringPutsOn(), .. WhatGrowthPutsOn(renewed, form)]);
    }

    // It comes first, for stripes are painted on the shape's own ball.
    private IEnumerable<string> WhatColoringPutsOn()
    {
        if (look.Recipe is null) yield break;
        string[] names = _kind == "Head" ? [look.Coloring] : [$"{look.Coloring}.{name}", $"{look.Coloring}.{_kind}"];
        if (names.FirstOrDefault(_recipes.Contains) is { } recipe) yield return $"{look.File}/{recipe}";
    }

    private IEnumerable<string> WhatGrowthPutsOn(int renewed, int form)
    {
        bool hasOwn = _recipes.Any(recipe => recipe.Contains(PutOn) && recipe.StartsWith(_kind, StringComparison.Ordinal));
        if (renewed > 0 && !hasOwn) yield break;
        string file = hasOwn ? look.File : SharedGrowth;
        var recipes = hasOwn ? _recipes : models.NamesIn(SharedGrowth);
        int growth = LastGrowth(recipes, PutOn, Math.Max(renewed, 1), form);
        if (growth > 0) yield return $"{file}/{RecipeOf(recipes, PutOn, growth)}";
    }

    // The last one from "first" to "last" that has a recipe for this part, or 0.
    private int LastGrowth(IReadOnlyCollection<string> recipes, char sign, int first, int last)
    {
        int growth = last;
        while (growth >= first && RecipeOf(recipes, sign, growth) is null) growth--;
        return growth < first ? 0 : growth;
    }

    private string? RecipeOf(IReadOnlyCollection<string> recipes, char sign, int growth)
    {
        string own = $"{name}{sign}{growth}", common = $"{_kind}{sign}{growth}";
        return recipes.Contains(own) ? own : recipes.Contains(common) ? common : null;
    }
}
