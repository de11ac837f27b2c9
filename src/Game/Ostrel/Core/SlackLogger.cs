using System.Collections;
using System.Globalization;
using Engine;
using Engine.Drawing;
using Ostrel.BuildTools;
using Ostrel.Core.DevTester;
using Ostrel.Core.Slack;
using Ostrel.Util;

namespace Ostrel.Core;

/// <summary>Can tell the developers' chat what went wrong, with the calls that led there and a picture of the screen.</summary>
public static partial class SlackLogger
{
    private const string PLATFORM_TYPE = "Desktop";
    private const double TimeToDraw = 2; // seconds

    public static string SlackChannelId => BuildSetting.SLACK;

    public static string SlackUserId => BuildSetting.DEVELOPER_ID;

    private static string IconEmoji => $":{BuildSetting.CODE}:";

    /// <summary>Hears of every error of a development build.</summary>
    public static void Send(ELogKind logType, string condition, string stackTrace)
    {
        // Whoever develops sees his errors anyway. A build for many testers would start Co_Send here.
    }

    /// <summary>An alert, and in its thread everything else.</summary>
    public static IEnumerator Co_Send(ELogKind logType, string condition, string stackTrace)
    {
        if (BuildSetting.SLACK_URL.Length == 0) yield break;
        string? threadTs = null;
        yield return Co_SendMessage(MakeAlert(logType, condition), "Send message", ts => threadTs = ts);
        if (threadTs is null) yield break;
        bool isSent = false;
        yield return Co_SendMessage(MakeReply(threadTs, stackTrace), "Send thread message", _ => isSent = true);
        if (isSent) yield return Co_SendScreenshot(threadTs);
    }

    /// <param name="fileName">Under which it will show.</param>
    /// <param name="fileSize">In bytes.</param>
    /// <param name="done">Told whether there is a place for the file, its address and its id.</param>
    public static IEnumerator Co_GetUploadUrl(string fileName, int fileSize, Action<bool, string, string> done)
    {
        const string Function = "GetUploadUrl";
        SlackUploadUrlResponse? response = null;
        if (fileName.Length > 0 && fileSize > 0)
        {
            Tell($"Begin. {fileName} {fileSize}", Function);
            string address = $"{BuildSetting.SLACK_URL}/api/files.getUploadURLExternal?filename={WebUtil.Escape(fileName)}&length={fileSize}";
            yield return WebUtil.Co_Send(
                HttpMethod.Get, address, null, answer => response = Read<SlackUploadUrlResponse>(answer, Function, ""), BuildSetting.SLACK_TOKEN);
        }

        // Whoever knows the address may upload there, so the log doesn't tell it.
        if (response is { Ok: true, UploadUrl: { Length: > 0 } url, FileId: { Length: > 0 } id })
        {
            Tell($"End. {fileName} {fileSize}", Function);
            done(true, url, id);
        }
        else
        {
            Tell($"Failed to get upload url. {fileName} {fileSize} {response?.Error}", Function);
            done(false, "", "");
        }
    }

    // The address is one for this file alone, so nobody asks who sends it.
    public static IEnumerator UploadFileData(string uploadUrl, byte[] fileData, string fileName, Action<bool> done)
    {
        var file = new ByteArrayContent(fileData);
        file.Headers.ContentType = new("image/png");
        var form = new MultipartFormDataContent { { file, "file", fileName } };
        return WebUtil.Co_Send(HttpMethod.Post, uploadUrl, form, answer =>
        {
            Tell(answer.IsSuccess ? $"Upload file success. {fileName}" : $"Upload file failed. {fileName} {answer.Error}", nameof(UploadFileData));
            done(answer.IsSuccess);
        });
    }

    /// <summary>Shows an uploaded file in a thread.</summary>
    public static IEnumerator CompleteFileUpload(string fileId, string fileName, string message, string threadTs, Action<bool> done)
    {
        var request = new CompleteUploadRequest([new(fileId, fileName)], message, threadTs, SlackChannelId, SlackChannelId);
        return Co_Post("/api/files.completeUploadExternal", request, answer =>
        {
            const string Failure = "Failed to complete file upload. ";
            var response = Read<SlackFileResponse>(answer, nameof(CompleteFileUpload), Failure);
            bool isDone = response is { Ok: true };
            if (isDone) Tell($"Complete file upload success. {fileName}", nameof(CompleteFileUpload));
            else if (response is not null) Tell(Failure + answer.Text, nameof(CompleteFileUpload));
            done(isDone);
        });
    }

    /// <summary>Counts nothing and tells nothing but that this version has failed.</summary>
    public static void SendErrorEvent()
    {
        if (BuildSetting.TEST_LOG_URL.Length == 0) return;
        string address = $"{BuildSetting.TEST_LOG_URL}/error_log/{NameOf(BuildSetting.ProductName)}/desktop/{NameOf(BuildSetting.Version)}.json";
        App.Coroutine(WebUtil.Co_Send(HttpMethod.Put, address, WebUtil.Json("1"), static _ => { }));

        static string NameOf(string text) => WebUtil.Escape(DevTesterManager.DotToUnderScope(text));
    }

    private static SlackMessage MakeAlert(ELogKind logType, string condition)
    {
        string audience = BuildSetting.IS_DeployAll ? "QA" : "DEV";
        string others = string.Concat(BuildSetting.EX_DEVELOPER_IDS.Select(static id => $" <@{id}>"));
        return new SlackMessage(
            SlackChannelId,
            $"`Alert!`  `{audience}`  `{PLATFORM_TYPE}`  `v{BuildSetting.Version}`\n\n<@{SlackUserId}>{others}\n\n  ",
            BuildSetting.ProductName,
            IconEmoji,
            Attachments: [new SlackAttachment(Color: "ff5040", Title: $"🚨{logType}:", Text: $"```{condition}```")]);
    }

    private static SlackMessage MakeReply(string threadTs, string stackTrace)
    {
        var device = Host.Current.Device;
        string data = $"\n`Tester Name:`  {Known(DevTesterManager.DisplayName)}"
            + $"\n`Ad Id:`      {Known(DevTesterManager.AdId)}"
            + $"\n`Device Name:` {Known(Environment.MachineName)}"
            + $"\n`Device Model:` {Known(device.Model)}"
            + $"\n`Operating System:` {Known(device.OperatingSystem)}"
            + "\n                    ";
        return new SlackMessage(
            SlackChannelId,
            "\n\n  ",
            BuildSetting.ProductName,
            IconEmoji,
            threadTs,
            [
                new SlackAttachment(Color: "5040ff", Title: "📄 Callstack", Text: $"```{stackTrace}```"),
                new SlackAttachment(Color: "50ff40", Title: "🔍 Additional Data", Text: data),
            ]);

        static string Known(string text) => text.Length > 0 ? text : "Unknown";
    }

    private static IEnumerator Co_SendScreenshot(string threadTs)
    {
        var host = Host.Current;
        string name = string.Create(CultureInfo.InvariantCulture, $"{BuildSetting.ProductName}_screenshot_{host.Clock.LocalNow:yyyyMMddHHmmss}.png").Replace(' ', '_');
        Texture? screen = null;
        host.Front.DrawList.Read(drawn => screen = drawn);
        yield return CoroutineUtil.WaitForSecondsOrUntil(TimeToDraw, () => screen is not null);
        if (screen is null)
        {
            Tell("Failed to make a Screenshop");
            yield break;
        }

        byte[] file = screen.ToPng();
        var (url, id) = ("", "");
        yield return Co_GetUploadUrl(name, file.Length, (_, newUrl, newId) => (url, id) = (newUrl, newId));
        if (url.Length == 0) yield break;
        bool isUploaded = false;
        yield return UploadFileData(url, file, name, isDone => isUploaded = isDone);
        if (isUploaded) yield return CompleteFileUpload(id, name, "Screenshot", threadTs, static _ => { });
        Tell("End");
    }
}
