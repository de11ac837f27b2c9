using System.Collections.Immutable;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp.Syntax;

namespace Engine.Bindings;

/// <summary>
/// Makes the binding class of every view: a class <c>ReviveView : ReviveView_Base</c> finds in its base one field for each
/// element that its templates name. The base stands in the namespace of the view.
/// </summary>
[Generator]
public sealed class BindingGenerator : IIncrementalGenerator
{
    public void Initialize(IncrementalGeneratorInitializationContext context)
    {
        var templates = context.AdditionalTextsProvider
            .Where(static file => file.Path.EndsWith(".xml", StringComparison.Ordinal))
            .Select(TemplateFile.Read)
            .Collect();
        var classes = context.SyntaxProvider
            .CreateSyntaxProvider(
                static (node, _) => node is ClassDeclarationSyntax { BaseList: not null },
                static (found, _) => DerivedClass.Read(found.Node))
            .Where(static found => found is not null)
            .Select(static (found, _) => found!)
            .Collect();

        var bindings = templates.Combine(classes).Select(static (input, _) => new BindingReader(input.Left, input.Right));
        context.RegisterSourceOutput(bindings.SelectMany(static (reader, _) => reader.Problems), static (output, problem) =>
            output.ReportDiagnostic(problem.ToDiagnostic()));
        // Compared as text, so that an edit makes only those classes anew that it changes.
        context.RegisterSourceOutput(bindings.SelectMany(static (reader, _) => Write(reader)), static (output, file) =>
            output.AddSource(file.Name, file.Code));
    }

    private static ImmutableArray<(string Name, string Code)> Write(BindingReader reader) =>
        [.. reader.Views.Select(view => ($"{view.Key.FullName}_Base.g.cs", BindingWriter.Write(view.Key, view.Value)))];
}
