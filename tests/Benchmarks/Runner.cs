using Engine;

namespace Benchmarks;

/// <summary>Carries routines.</summary>
internal sealed class Runner : Component;
