namespace Engine.Bindings;

/// <summary>The elements that a view, or a group in it, binds: one field for each id.</summary>
internal sealed class Scope
{
    public List<Field> Fields { get; } = [];

    public Field? this[string id] => Fields.Find(field => field.Id == id);

    /// <summary>Joins what another template of the same view, or another row of the same list, binds.</summary>
    public void Join(Scope other)
    {
        foreach (var field in Fields) field.IsOptional |= other[field.Id] is null;
        foreach (var field in other.Fields)
        {
            if (this[field.Id] is not { } own)
            {
                field.IsOptional = true;
                Fields.Add(field);
            }
            else
            {
                own.IsOptional |= field.IsOptional;
                if (field.Group is not null) own.Group!.Join(field.Group);
            }
        }
    }
}
