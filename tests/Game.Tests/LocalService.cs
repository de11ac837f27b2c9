using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Game.Tests;

/// <summary>A web service on this computer alone. It answers as it is told and remembers what it was asked.</summary>
internal sealed class LocalService : IDisposable
{
    private readonly TcpListener _listener = new(IPAddress.Loopback, 0);
    private readonly Func<string, string?> _answer;

    /// <param name="answer">What is answered to a request such as "GET /path"; none stands for a service that is out of order.</param>
    public LocalService(Func<string, string?> answer)
    {
        _answer = answer;
        _listener.Start();
        Task.Run(Serve);
    }

    public string Address => $"http://{_listener.LocalEndpoint}";

    /// <summary>Each with its headers and all that was sent.</summary>
    public ConcurrentQueue<string> Requests { get; } = [];

    /// <summary>The requests without headers, as "PUT /path text".</summary>
    public IEnumerable<string> Short => Requests.Select(static request =>
        $"{request[..request.IndexOf(" HTTP/", StringComparison.Ordinal)]} {request[(request.IndexOf("\n\n", StringComparison.Ordinal) + 2)..]}".Trim());

    public void Dispose() => _listener.Dispose();

    private async Task Serve()
    {
        while (true)
        {
            using var client = await _listener.AcceptTcpClientAsync();
            await using var stream = client.GetStream();
            string request = await Read(stream);
            Requests.Enqueue(request);
            string? text = _answer(request[..request.IndexOf(" HTTP/", StringComparison.Ordinal)]);
            string status = text is null ? "500 Out of order" : "200 OK";
            byte[] body = Encoding.UTF8.GetBytes(text ?? "null");
            await stream.WriteAsync(Encoding.ASCII.GetBytes($"HTTP/1.1 {status}\r\nConnection: close\r\nContent-Length: {body.Length}\r\n\r\n"));
            await stream.WriteAsync(body);
        }
    }

    private static async Task<string> Read(NetworkStream stream)
    {
        // One letter a byte, so that lengths fit.
        using var reader = new StreamReader(stream, Encoding.Latin1, leaveOpen: true);
        var request = new StringBuilder();
        int length = 0;
        while (await reader.ReadLineAsync() is { Length: > 0 } line)
        {
            request.Append(line).Append('\n');
            if (line.StartsWith("Content-Length: ", StringComparison.OrdinalIgnoreCase)) length = int.Parse(line[16..]);
        }

        char[] body = new char[length];
        // Asked for nothing, it would wait for something.
        if (length > 0) await reader.ReadBlockAsync(body);
        return request.Append('\n').Append(Encoding.UTF8.GetString(Encoding.Latin1.GetBytes(body))).ToString();
    }
}
