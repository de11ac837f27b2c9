/*
 * Grades log messages; Host.Forward picks the Log method by it.
 */
namespace Engine;

public enum ELogKind
{
    Info,
    Warning,
    Error,
}
