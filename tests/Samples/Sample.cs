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
    /// <param name="name">The template's path, or the sample's own name for a template that has several.</param>
    public static Sample? Find(string name)
    {
        string own = $"{name[(name.LastIndexOf('/') + 1)..]}Sample";
        return All().Where(sample => sample.Path == name || sample.GetType().Name == own).MaxBy(sample => sample.GetType().Name == own);
    }

    public static IEnumerable<Sample> All() => typeof(Sample).Assembly.GetTypes()
        .Where(type => type.IsAssignableTo(typeof(Sample)) && !type.IsAbstract)
        .Select(type => (Sample)Activator.CreateInstance(type)!);

    public abstract void Open();
}

/// <inheritdoc/>
public abstract class Sample<TView>(string path) : Sample(path)
    where TView : UIBase
{
    public sealed override void Open() => OpenIn(null);

    /// <summary>Opens it as a part of another sample.</summary>
    public TView OpenIn(Transform? parent)
    {
        var view = ObjectUtil.LoadAndInstantiate<TView>(Path, parent)
            ?? throw new InvalidOperationException($"{Path} can't be opened as a {typeof(TView).Name}. What was logged before says why");
        Fill(view);
        return view;
    }

    /// <summary>Gives the view what it shows. Take long names and large amounts: they must fit too.</summary>
    protected abstract void Fill(TView view);
}
