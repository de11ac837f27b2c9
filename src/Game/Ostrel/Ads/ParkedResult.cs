namespace Ostrel.Ads;

/// <summary>
/// One request and its answer. The answer may come at any time, from anywhere; it waits here until the manager hands it over.
/// What comes for a request that has been answered is dropped.
/// </summary>
internal sealed class ParkedResult<T>
{
    private Action<T>? _callback;
    private T? _result;
    private bool _isWaiting;
    private int _request;

    public bool IsOpen => _callback is not null;

    /// <summary>Opens a request and gives what answers it.</summary>
    public Action<T> Open(Action<T> callback)
    {
        int request = ++_request;
        _callback = callback;
        _isWaiting = false;
        return result =>
        {
            if (request != _request || _isWaiting || !IsOpen) return;
            (_result, _isWaiting) = (result, true);
        };
    }

    /// <summary>True once for each answer.</summary>
    public bool TryTake(out T result)
    {
        result = _result!;
        if (!_isWaiting) return false;
        _isWaiting = false;
        _request++;
        return true;
    }

    /// <summary>Nobody is answered, and the next request may come.</summary>
    public void Forget()
    {
        _callback = null;
        _isWaiting = false;
        _request++;
    }

    /// <summary>Answers whoever asked. He may ask again from inside his callback.</summary>
    public void HandOver(T result)
    {
        var callback = _callback;
        _callback = null;
        callback?.Invoke(result);
    }
}
