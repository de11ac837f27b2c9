using Engine;

namespace Ostrel.Analytics.DeviceInfo;

/// <summary>Asks a web service in which country this computer is.</summary>
internal static class CountryLookup
{
    private const int LongestAnswer = 64; // bytes

    private static readonly TimeSpan LongestWait = TimeSpan.FromSeconds(10);

    /// <summary>Two letters. Whatever else a network answers, such as its page to sign in, is none.</summary>
    public static bool IsCountry(string text) => text.Length == 2 && text.All(char.IsAsciiLetter);

    /// <param name="address">Answers with the country alone.</param>
    /// <param name="onAnswer">Told between two frames; none when nobody could tell. Closing the game doesn't wait for it.</param>
    public static void Start(string address, Action<string?> onAnswer)
    {
        var host = Host.Current;
        Task.Run(async () =>
        {
            string? code = null;
            try
            {
                using var client = new HttpClient { Timeout = LongestWait, MaxResponseContentBufferSize = LongestAnswer };
                string answer = (await client.GetStringAsync(address).ConfigureAwait(false)).Trim();
                code = IsCountry(answer) ? answer : throw new InvalidDataException("the answer is no country");
            }
            catch (Exception e)
            {
                host.Log.Error($"Error fetching country code: {e.Message}");
            }

            host.Post(() => onAnswer(code));
        });
    }
}
