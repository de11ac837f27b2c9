using System.Collections;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;
using Engine;
using Ostrel.BuildTools;
using Ostrel.Core.Slack;
using Ostrel.Util;

namespace Ostrel.Core;

/// <summary>How the chat is spoken to.</summary>
public static partial class SlackLogger
{
    private static readonly JsonSerializerOptions Json = new()
    {
        PropertyNamingPolicy = JsonNamingPolicy.SnakeCaseLower,
        DefaultIgnoreCondition = JsonIgnoreCondition.WhenWritingNull,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
    };

    /// <param name="message">What is posted.</param>
    /// <param name="what">For the log.</param>
    /// <param name="done">Told what its thread is called, if the chat took it.</param>
    private static IEnumerator Co_SendMessage(SlackMessage message, string what, Action<string> done) =>
        Co_Post("/api/chat.postMessage", message, answer =>
        {
            var response = Read<SlackResponse>(answer, "", $"{what} failed. ");
            if (response is { Ok: true, Ts: { } ts })
            {
                Tell($"{what} success.");
                done(ts);
            }
            else if (response is not null)
            {
                Tell($"{what} failed. {answer.Text}");
            }
        });

    private static IEnumerator Co_Post<T>(string path, T request, Action<WebAnswer> done) =>
        WebUtil.Co_Send(HttpMethod.Post, BuildSetting.SLACK_URL + path, WebUtil.Json(JsonSerializer.Serialize(request, Json)), done, BuildSetting.SLACK_TOKEN);

    /// <returns>None when no answer came, or none that can be read; the log tells why.</returns>
    private static T? Read<T>(WebAnswer answer, string function, string failure)
        where T : class
    {
        if (!answer.IsSuccess)
        {
            Tell(failure + answer.Error, function);
            return null;
        }

        try
        {
            return JsonSerializer.Deserialize<T>(answer.Text, Json);
        }
        catch (JsonException e)
        {
            Tell($"response parsing failed. {e.Message}", function);
            return null;
        }
    }

    private static void Tell(string text, string function = "") =>
        Host.Current.Log.Info(function.Length > 0 ? $"[SlackLogger.{function}] {text}" : $"[SlackLogger] {text}");
}
