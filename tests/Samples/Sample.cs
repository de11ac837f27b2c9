using Engine;
using Ostrel.UIv2;
using Ostrel.Util;

namespace Samples;

/// <summary>Opens one template with made-up data, as its manager would with real ones.</summary>
/// <param name="path">Of the template.</param>
public abstract class Sample(string path)
{
    public string Path => path;

    /// <summary>Seconds until everything has arrived at its place.</summary>
    public virtual double TimeToSettle => 1;

    /// <summary>The sample of a template, or none.</summary>
    public static Sample? Find(string path) => All().FirstOrDefault(sample => sample.Path == path);

    public static IEnumerable<Sample> All() => typeof(Sample).Assembly.GetTypes()
        .Where(type => type.IsAssignableTo(typeof(Sample)) && !type.IsAbstract)
        .Select(type => (Sample)Activator.CreateInstance(type)!);

    public abstract void Open();
}

/// <inheritdoc/>
public abstract class Sample<TView>(string path) : Sample(path)
    where TView : UIBase
{
    public sealed override void Open() => Fill(
        ObjectUtil.LoadAndInstantiate<TView>(Path, null) ?? throw new InvalidOperationException($"{Path} can't be opened as a {typeof(TView).Name}. What was logged before says why"));

    /// <summary>Gives the view what it shows. Take long names and large amounts: they must fit too.</summary>
    protected abstract void Fill(TView view);
}
