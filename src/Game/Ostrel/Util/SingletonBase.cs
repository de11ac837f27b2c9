using Engine;

namespace Ostrel.Util;

/// <summary>A manager of which there is one for the whole run, made when first asked for.</summary>
public abstract class SingletonBase<T>
    where T : SingletonBase<T>, new()
{
    /// <summary>The one of the running host, so that every test starts with a fresh one.</summary>
    public static T Instance => Host.Current.Get<T>();
}
