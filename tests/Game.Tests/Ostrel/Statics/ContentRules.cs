namespace Game.Tests.Ostrel.Statics;

/// <summary>What the tables promise each other. A new table adds its lines here.</summary>
internal static class ContentRules
{
    public static void Check(ContentCheck check)
    {
        StagesCountUp(check, "StageData", "stage", "ct_group");
    }

    /// <summary>Every row of one table that names a row or group of another finds it there; 0 names none.</summary>
    private static void Points(ContentCheck check, string from, string column, string to, string target)
    {
        var known = check[to].Rows.Select(row => row.Int(target)).ToHashSet();
        foreach (var row in check[from].Rows.Where(row => row.Int(column) != 0 && !known.Contains(row.Int(column))))
            check.Fault(row, $"{column} {row.Int(column)} is no {target} of {to}");
    }

    /// <summary>The stages of each group are 1, 2, 3 and so on, without gaps.</summary>
    private static void StagesCountUp(ContentCheck check, string table, string column, string? group = null)
    {
        foreach (var rows in check[table].Rows.GroupBy(row => group is null ? 0 : row.Int(group)))
        {
            var stages = rows.Select(row => row.Int(column)).Where(stage => stage > 0).ToHashSet();
            for (int stage = 1; stage < stages.Max(); stage++)
                if (!stages.Contains(stage)) check.Fault(check[table], $"stage {stage} is missing in group {rows.Key}");
        }
    }
}
