namespace System.Runtime.CompilerServices;

/// <summary>Lets the compiler build records for the old framework that compilers load generators in.</summary>
internal static class IsExternalInit;
