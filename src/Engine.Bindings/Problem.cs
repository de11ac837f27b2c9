using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.Text;

namespace Engine.Bindings;

/// <summary>A fault in a template, shown by the build with its file and line.</summary>
/// <param name="File">Empty for a template that isn't there.</param>
internal sealed record Problem(string File, int Line, string Reason)
{
    // A warning: the game can be built beside a template that no view needs, such as an outdated one.
    private static readonly DiagnosticDescriptor Rule =
        new("VIEW001", "Broken template", "{0}", "Content", DiagnosticSeverity.Warning, isEnabledByDefault: true);

    public Diagnostic ToDiagnostic()
    {
        if (File.Length == 0) return Diagnostic.Create(Rule, Location.None, Reason);
        var start = new LinePosition(Math.Max(Line - 1, 0), 0);
        return Diagnostic.Create(Rule, Location.Create(File, default, new LinePositionSpan(start, start)), Reason);
    }
}
