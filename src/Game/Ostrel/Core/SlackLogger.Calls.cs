using System.Collections;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;
using Ostrel.BuildTools;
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

    private static IEnumerator Co_Post<T>(string path, T request, string what, Action<SlackResponse?> done) =>
        Co_Call(HttpMethod.Post, path, WebUtil.Json(JsonSerializer.Serialize(request, Json)), what, done);

    /// <param name="method">What is done there.</param>
    /// <param name="path">Below the chat's address.</param>
    /// <param name="body">What is sent, if anything.</param>
    /// <param name="what">For the log.</param>
    /// <param name="done">Told none unless the chat says that it worked.</param>
    private static IEnumerator Co_Call(HttpMethod method, string path, HttpContent? body, string what, Action<SlackResponse?> done) =>
        WebUtil.Co_Send(method, BuildSetting.SLACK_URL + path, body, answer => done(Read(answer, what)), BuildSetting.SLACK_TOKEN);

    private static SlackResponse? Read(WebAnswer answer, string what)
    {
        try
        {
            if (answer.IsSuccess && JsonSerializer.Deserialize<SlackResponse>(answer.Text, Json) is { Ok: true } response)
            {
                Tell($"{what} success.");
                return response;
            }

            Tell($"{what} failed. {(answer.IsSuccess ? answer.Text : answer.Error)}");
        }
        catch (JsonException e)
        {
            Tell($"response parsing failed. {e.Message}");
        }

        return null;
    }

    private sealed record SlackMessage(
        string Channel, string Text, string Username, string IconEmoji, string? ThreadTs, SlackAttachment[] Attachments);

    private sealed record SlackAttachment(string Color, string Title, string Text);

    private sealed record CompleteUploadRequest(FileInfo[] Files, string InitialComment, string ThreadTs, string Channels, string ChannelId);

    private sealed record FileInfo(string Id, string Title);

    /// <param name="Ok">Whether it did what it was asked.</param>
    /// <param name="Ts">Of a message: what its thread is called.</param>
    /// <param name="UploadUrl">Where a file goes.</param>
    /// <param name="FileId">What it will be called.</param>
    private sealed record SlackResponse(bool Ok, string? Ts, string? UploadUrl, string? FileId);
}
