/*
 * Fetches the remote values during the start and writes them into the RemoteConfig rows of
 * DataBase, so the tables have to be loaded before. Apply then sets the player's A/B test, and
 * OverrideTest may put another in its place.
 */
using System.Collections;
using System.Text.Json;
using Ostrel.BuildTools;
using Ostrel.Core.AnalyticsV3;
using Ostrel.Statics;

namespace Ostrel.Core;

/// <summary>The values that the makers change without an update, and the test that a player takes part in.</summary>
public sealed partial class App
{
    private const int RemoteConfigTimeout = 17; // seconds

    // A late answer still counts; only the start doesn't wait for it.
    private IEnumerator Co_FetchRemoteConfig()
    {
        bool isDone = false;
        _services.RemoteConfiguration.Fetch(values =>
        {
            Apply(values);
            isDone = true;
        });
        for (float elapsed = 0; elapsed < RemoteConfigTimeout && !isDone; elapsed += Host.Clock.DeltaTime) yield return null;
        _services.Analytics.SetUserProperty("version", BuildSetting.Version);
        ReportCampaign();
    }

    private void Apply(IReadOnlyDictionary<string, string> values)
    {
        foreach (var (key, value) in values)
        {
            // A key without a row in the table is skipped.
            if (DataBase.Get<RemoteConfig>(key) is not { } row) continue;
            Host.Log.Info($"Update Remote {key} : {value}");
            row.value = value;
        }

        SetABStatus(values.GetValueOrDefault(RemoteConfig.TestKey, ""), values);
        // Comes after the regular test, so that an override is set last and wins.
        if (values.GetValueOrDefault(RemoteConfig.TestingKey) is { Length: > 0 } testing) OverrideTest(testing, values);
    }

    // For those who try another group than their own.
    private void OverrideTest(string testing, IReadOnlyDictionary<string, string> values)
    {
        // Text that isn't JSON throws JsonException; JSON whose root isn't an object, such as 5,
        // makes TryGetProperty throw InvalidOperationException. Both are logged, and the regular
        // test stays.
        try
        {
            using var json = JsonDocument.Parse(testing);
            if (json.RootElement.TryGetProperty("testGroup", out var group))
                _services.Analytics.SetUserProperty("testGroup", group.ToString());
            if (json.RootElement.TryGetProperty(RemoteConfig.TestKey, out var test)) SetABStatus(test.ToString(), values);
        }
        catch (Exception e) when (e is JsonException or InvalidOperationException)
        {
            Host.Log.Error($"[UpdateRemoteConfig] ABTest Failed Override - remoteValue_TestGroup: {testing}");
        }
    }

    private void SetABStatus(string key, IReadOnlyDictionary<string, string> values)
    {
        // The value under TestKey is itself a key: if it is "test_a", the test's value is looked
        // up under "test_a", first among the fetched values.
        string value = values.GetValueOrDefault(key) ?? key.RemoteConfigAsString();
        Host.Log.Info($"[UpdateRemoteConfig] ABTest - remoteKey_AbTest: {key}, remoteValue_AbTest: {value}");
        // Without a key or a value, AnalyticsManager keeps the status it has.
        if (key.Length == 0 || value.Length == 0) return;
        AnalyticsManager.Instance.SetABStatus(key, value);
    }
}
