namespace Services.Analytics;

/// <summary>A stretch of time that is being measured. Disposing it ends the measurement.</summary>
public interface ITrace : IDisposable
{
    void PutAttribute(string key, string value);

    void IncrementMetric(string name, int amount);
}
