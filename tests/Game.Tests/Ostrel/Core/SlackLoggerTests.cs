/*
 * Checks the web requests by which SlackLogger reports an error, with a LocalService in place of
 * Slack. Start gives the game settings that point to that service, and the tests run SlackLogger's
 * coroutines in the game until they are done, then look at the requests that arrived.
 */
using System.Collections;
using Engine;
using Engine.Drawing;
using Ostrel.Core;

namespace Game.Tests.Ostrel.Core;

/// <summary>What a report of an error consists of, were one sent.</summary>
public sealed class SlackLoggerTests
{
    [Fact]
    public void A_report_is_an_alert_with_everything_else_in_its_thread()
    {
        // Declared on its own because the answer below needs the address of the very service it
        // belongs to. It is set by the time a request comes.
        LocalService? service = null;
        using var _ = service = new LocalService(request => request.Split('?')[0] switch
        {
            "POST /api/chat.postMessage" => """{"ok":true,"ts":"12.5"}""",
            "GET /api/files.getUploadURLExternal" => $$"""{"ok":true,"upload_url":"{{service!.Address}}/put","file_id":"F1"}""",
            "POST /put" => "OK",
            _ => """{"ok":true}""",
        });
        using var game = Start(service);
        bool isDone = false;
        App.Coroutine(Co_Send());
        // No window draws here, so each round hands a picture of one pixel to whoever waits for a
        // screenshot. Without it the report would not get its picture.
        game.RunUntil(() =>
        {
            // In place of a window.
            game.Host.DrawList.TakeReaders()?.Invoke(new Texture(1, 1, [1, 2, 3, 255]));
            return isDone;
        });

        string[] requests = [.. service.Requests];
        // In order: the alert, the details in its thread, the question for a place to upload to,
        // the upload and its completion.
        Assert.Equal(5, requests.Length);
        // The token goes with each request but the upload itself, whose address came out of an
        // answer.
        Assert.All(requests, request => Assert.Equal(!request.StartsWith("POST /put"), request.Contains("\nAuthorization: Bearer secret\n")));
        Assert.Contains("<@U1> <@U2> <@U3>", requests[0]);
        Assert.Contains("```It \\\"broke\\\"```", requests[0]);
        Assert.DoesNotContain("thread_ts", requests[0]);
        // The "ts" from the answer to the alert ties the details, and later the file, to its
        // thread.
        Assert.Contains("\"thread_ts\":\"12.5\"", requests[1]);
        Assert.Contains("```at Snake.Grow```", requests[1]);
        // The machine of DevToolHost has an empty model, which is shown as Unknown.
        Assert.Contains("`Device Model:` Unknown", requests[1]);
        Assert.Contains("name=file; filename=Coilrun_screenshot_", requests[3]);
        Assert.Contains("\"thread_ts\":\"12.5\",\"channels\":\"C1\",\"channel_id\":\"C1\"", requests[4]);

        IEnumerator Co_Send()
        {
            yield return SlackLogger.Co_Send(ELogKind.Error, "It \"broke\"", "at Snake.Grow");
            isDone = true;
        }
    }

    [Fact]
    public void Names_of_files_stay_in_their_place_in_an_address()
    {
        using var service = new LocalService(static _ => """{"ok":false,"error":"invalid"}""");
        using var game = Start(service);
        // Stays null until the callback has come, which tells a refusal from no answer yet.
        bool? hasPlace = null;
        App.Coroutine(SlackLogger.Co_GetUploadUrl("a&length=1 #.png", 7, (isDone, _, _) => hasPlace = isDone));
        game.RunUntil(() => hasPlace is not null);
        // Unescaped, the name would add a length of its own to the query and cut off the rest at
        // the #. The service's "ok":false arrives as false.
        Assert.Equal((false, "GET /api/files.getUploadURLExternal?filename=a%26length%3D1%20%23.png&length=7"), (hasPlace, Assert.Single(service.Short)));
    }

    /// <summary>
    /// The developer and the two others, parted by a comma and a space, become the three mentions
    /// at the head of the alert.
    /// </summary>
    private static DevToolHost Start(LocalService service) => new(new()
    {
        ["IS_DEV"] = "1",
        ["SLACK_URL"] = service.Address,
        ["SLACK_TOKEN"] = "secret",
        ["SLACK"] = "C1",
        ["DEVELOPER_ID"] = "U1",
        ["EX_DEVELOPER_IDS"] = "U2, U3",
    });
}
