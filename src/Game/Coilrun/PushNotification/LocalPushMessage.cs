using Engine;

namespace Coilrun.PushNotification;

/// <summary>What a reminder says: any of its titles over any of its texts.</summary>
public sealed record LocalPushMessage(IReadOnlyList<string> Titles, IReadOnlyList<string> Messages)
{
    public string DrawTitle() => Draw(Titles);

    public string DrawMessage() => Draw(Messages);

    private static string Draw(IReadOnlyList<string> texts) =>
        texts.Count == 1 ? texts[0] : texts[Host.Current.Chance.Range(0, texts.Count)];
}
