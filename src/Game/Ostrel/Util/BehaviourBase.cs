using Engine;

namespace Ostrel.Util;

/// <summary>The common base of the framework's and the game's components.</summary>
public abstract class BehaviourBase : Component;
