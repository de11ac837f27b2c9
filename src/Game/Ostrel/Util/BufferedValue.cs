namespace Ostrel.Util;

/// <summary>A value that remembers whether it changed since somebody last took notice.</summary>
public struct BufferedValue<T>(T value)
{
    private T _value = value;

    public bool IsChanged { get; set; } = true;

    public T Value
    {
        readonly get => _value;
        set
        {
            if (EqualityComparer<T>.Default.Equals(_value, value)) return;
            _value = value;
            IsChanged = true;
        }
    }

    public T Confirm()
    {
        IsChanged = false;
        return _value;
    }

    public readonly override string ToString() => $"{_value}, {IsChanged}";
}
