using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp.Syntax;

namespace Engine.Bindings;

/// <summary>A class of the program with the name of its base class.</summary>
internal sealed record DerivedClass(string Name, string Namespace, string Base)
{
    public string FullName => Namespace.Length == 0 ? Name : $"{Namespace}.{Name}";

    /// <summary>True for a view that derives from its own binding class.</summary>
    public bool IsBound => Base == BindingName;

    public string BindingName => Name + "_Base";

    public static DerivedClass? Read(SyntaxNode node)
    {
        if (node is not ClassDeclarationSyntax declared || declared.BaseList?.Types.FirstOrDefault() is not { } first)
            return null;
        string name = first.Type is QualifiedNameSyntax qualified ? qualified.Right.Identifier.Text : first.Type.ToString();
        var spaces = declared.Ancestors().OfType<BaseNamespaceDeclarationSyntax>().Reverse();
        return new DerivedClass(declared.Identifier.Text, string.Join(".", spaces.Select(space => space.Name)), name);
    }
}
