namespace Ostrel.Util;

/// <summary>A pool as its items see it.</summary>
public interface IPoolBase
{
    bool Contains(object item);

    void Return(object item);

    void Terminate(object item);
}
