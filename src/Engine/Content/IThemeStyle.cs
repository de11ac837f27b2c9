namespace Engine.Content;

/// <summary>A look with a name that the theme file describes.</summary>
public interface IThemeStyle
{
    string Name { get; }
}
