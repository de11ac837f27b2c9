/*
 * Plays the sounds and haptics that a table lists for a moment. Init has to run first: it groups
 * the rows by moment and reads a remote switch. DoFeedback then reaches Play through the shared
 * instance, and Play goes through the rows of that moment.
 */
using Coilrun.Audio;
using Engine;
using Ostrel.Statics;
using Ostrel.Util;
using Services.Haptics;

namespace Coilrun.Util;

/// <summary>Lets a moment be heard and felt. What that means for each moment stands in a table.</summary>
public sealed class SensoryFeedbackManager : SingletonBase<SensoryFeedbackManager>
{
    /// <summary>
    /// Null until Init has run, but empty when the table has no rows, so Play logs an error for the
    /// first and a warning for the second.
    /// </summary>
    private Dictionary<ESensoryFeedbackMoment, List<SensoryFeedbackData>>? _dataDict;
    private bool _newHapticOn;

    public IHaptics Haptics { get; } = new NoHaptics();

    public static void DoFeedback(ESensoryFeedbackMoment moment) => Instance.Play(moment);

    public void Init()
    {
        _dataDict = [];
        var rows = DataBase.GetValues<SensoryFeedbackData>(DataBase.TYPE_BY.ID);
        if (rows.Length == 0)
        {
            Host.Current.Log.Error("SensoryFeedbackManager.Init() : 데이터가 없습니다.");
            return;
        }

        foreach (var group in rows.GroupBy(static row => row.Moment)) _dataDict[group.Key] = [.. group];
        // Read only here, so a later change of the remote value counts from the next Init.
        _newHapticOn = RemoteConfig.NEW_HAPTIC_ON.RemoteConfigAsInt() == 1;
    }

    private void Play(ESensoryFeedbackMoment moment)
    {
        if (_dataDict is null)
        {
            Host.Current.Log.Error("SensoryFeedbackManager.DoFeedback() : 데이터가 초기화되지 않았습니다.");
            return;
        }

        if (!_dataDict.TryGetValue(moment, out var rows))
        {
            Host.Current.Log.Warning($"SensoryFeedbackManager.DoFeedback() : {moment} 데이터가 없습니다.");
            return;
        }

        foreach (var row in rows)
        {
            if (row.sfx_type != 0) AudioHelper.PlaySFX(row.SfxType, row.pitch, row.volume, row.PlayType);
            // A haptic type of -1 means none. Rows marked haptic_by_remote also need the switch;
            // the others ignore it.
            if (row.HapticType != -1 && (!row.haptic_by_remote || _newHapticOn)) Haptics.Play((EHapticPreset)row.HapticType);
        }
    }
}
