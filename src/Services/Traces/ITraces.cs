namespace Services.Traces;

/// <summary>Measures how long things take on the computers of players.</summary>
public interface ITraces
{
    ITrace Create(string name);
}
