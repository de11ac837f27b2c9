namespace Services.Traces;

/// <summary>A stretch of time that is being measured. One that is never stopped gives no result.</summary>
public interface ITrace
{
    void Start();

    void Stop();

    void PutAttribute(string key, string value);

    void IncrementMetric(string name, int amount);
}
