/*
 * Keeps one FrameItem for each frame id in a dictionary that the host holds. Init has to run
 * before the lookups, since GetFrameItem logs an error and answers null for an id that isn't
 * there.
 */
using Coilrun.Frame;
using Engine;

namespace Ostrel.Statics;

/// <summary>A frame around the profile picture.</summary>
public sealed class FrameData : Data
{
    public string frame_path = "";
    public int grade;
    public int is_hidden;
    public int type;

    public string FramePath => frame_path;

    public EFrameGrade Grade => (EFrameGrade)grade;

    public bool IsHidden => is_hidden == 1;

    public EFrameType Type => (EFrameType)type;

    private static Dictionary<int, FrameItem> Items => Host.Current.Get<Dictionary<int, FrameItem>>();

    /// <summary>Makes the frame of every row.</summary>
    public static void Init(List<FrameData> dataList)
    {
        // Frames of an earlier list go first. If an id comes twice, the later row replaces the
        // earlier one.
        Items.Clear();
        foreach (var row in dataList) Items[row.id] = new FrameItem(row);
    }

    /// <summary>
    /// A new list, so changing it leaves Items alone.
    /// </summary>
    public static List<FrameItem> GetFrameList() => [.. Items.Values];

    public static FrameItem? GetFrameItem(int frameID)
    {
        if (Items.TryGetValue(frameID, out var item)) return item;
        Host.Current.Log.Error($"FrameItem is not found: {frameID}");
        return null;
    }

    /// <summary>Any frame, each equally likely; 0 when there are none.</summary>
    public static int GetRandomFrameID() => Items.Keys.ElementAtOrDefault(Host.Current.Chance.Range(0, Items.Count));
}
