namespace Ostrel.Util;

/// <summary>A pooled item that wants to know what happens to it, and that can give itself back.</summary>
public interface IPoolObject
{
    IPoolBase? OwnPool { get; set; }

    void OnGenerate();

    void OnGet();

    void OnReturn();

    void OnTerminate();
}
