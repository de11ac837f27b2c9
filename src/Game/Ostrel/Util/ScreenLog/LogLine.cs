/*
 * Pairs a log text with the kind by which LogView picks its template.
 */
using Engine;

namespace Ostrel.Util;

public readonly record struct LogLine(ELogKind Kind, string Text);
