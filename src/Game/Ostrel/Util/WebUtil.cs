using System.Collections;
using System.Net.Http.Headers;
using System.Text;

namespace Ostrel.Util;

/// <summary>Requests to the services of the developers' tools. Players' games send none.</summary>
public static class WebUtil
{
    private static readonly TimeSpan LongestWait = TimeSpan.FromSeconds(15);

    public static HttpContent Json(string text) => new StringContent(text, Encoding.UTF8, "application/json");

    /// <summary>A text as a part of an address, where its own signs mean nothing.</summary>
    public static string Escape(string text) => Uri.EscapeDataString(text);

    /// <summary>For a routine, which goes on once the answer is there, or can't be expected any more.</summary>
    /// <param name="method">What is done there.</param>
    /// <param name="address">The address of the service.</param>
    /// <param name="body">What is sent, if anything.</param>
    /// <param name="done">Called exactly once.</param>
    /// <param name="token">Shows who asks; none for a service that anybody may ask.</param>
    public static IEnumerator Co_Send(HttpMethod method, string address, HttpContent? body, Action<WebAnswer> done, string token = "")
    {
        var answer = Task.Run(() => Send(method, address, body, token));
        while (!answer.IsCompleted) yield return null;
        done(answer.Result);
    }

    private static async Task<WebAnswer> Send(HttpMethod method, string address, HttpContent? body, string token)
    {
        try
        {
            using var client = new HttpClient { Timeout = LongestWait };
            using var request = new HttpRequestMessage(method, address) { Content = body };
            if (token.Length > 0) request.Headers.Authorization = new AuthenticationHeaderValue("Bearer", token);
            using var answer = await client.SendAsync(request).ConfigureAwait(false);
            string text = await answer.Content.ReadAsStringAsync().ConfigureAwait(false);
            return new WebAnswer((int)answer.StatusCode, text, answer.IsSuccessStatusCode ? "" : $"HTTP {(int)answer.StatusCode}");
        }
        catch (Exception e)
        {
            // An address may be wrong in many ways, too.
            return new WebAnswer(0, "", e.Message);
        }
    }
}
