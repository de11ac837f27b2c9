/*
 * Checks that traces are kept by name and that neither an unknown name nor a failing service
 * throws into the game. Open starts the game with the given Service and then empties its calls and
 * the warnings, so that a test sees only its own. Service hands out numbered Noted traces which
 * all write into its one list of calls.
 */
using Coilrun;
using Engine;
using Ostrel.Core.Performance;
using Services;
using Services.Traces;

namespace Game.Tests.Ostrel.Core;

/// <summary>Traces are begun and ended by different callbacks, which never fail for it.</summary>
public sealed class PerformanceTracesTests : IDisposable
{
    private readonly Host _host = TestHost.Start();
    /// <summary>
    /// The host goes on adding to this list, so it shows the warnings of the moment.
    /// </summary>
    private readonly List<string> _warnings;

    public PerformanceTracesTests() => _warnings = _host.Lines(ELogKind.Warning);

    public void Dispose() => _host.Dispose();

    [Fact]
    public void A_name_that_is_started_again_begins_a_new_trace()
    {
        var service = new Service();
        Open(service);
        // The second start gets trace 2, as the first one was stopped. Cancelling drops it without
        // a call to the service, so there is no "2 stop".
        PerformanceTraces.StartTrace("opening");
        PerformanceTraces.StopTrace("opening");
        PerformanceTraces.StartTrace("opening");
        PerformanceTraces.CancelTrace("opening");
        Assert.Equal(["1 start", "1 stop", "2 start"], service.Calls);

        // After the cancelling the name is unknown: both calls only warn and don't reach the
        // service.
        PerformanceTraces.StopTrace("opening");
        PerformanceTraces.PutAttribute("opening", "key", "value");
        Assert.Equal(["Trace 'opening' does not exist.", "Trace 'opening' does not exist."], _warnings);
    }

    [Fact]
    public void A_service_that_fails_costs_warnings_only()
    {
        Open(new Service { IsBroken = true });
        PerformanceTraces.StartTrace("opening");
        PerformanceTraces.IncrementMetric("opening", "views", 1);
        PerformanceTraces.StopTrace("opening");
        // Three calls give four warnings, and none of the exceptions gets out.
        Assert.Equal(4, _warnings.Count);
        PerformanceTraces.StopTrace("opening");
        Assert.Equal("Trace 'opening' does not exist.", _warnings[^1]);
    }

    // The start has traces of its own.
    private void Open(Service service)
    {
        Boot.Start(new OutsideServices { Traces = service });
        // Has to follow the start, whose traces would otherwise take the first numbers and fill
        // the list.
        service.Reset();
        _warnings.Clear();
    }

    private sealed class Service : ITraces
    {
        private int _count;

        public bool IsBroken { get; init; }

        public List<string> Calls { get; } = [];

        public void Reset()
        {
            _count = 0;
            Calls.Clear();
        }

        /// <summary>
        /// Names a trace by its number, so that two traces begun under one name can be told apart
        /// in Calls.
        /// </summary>
        public ITrace Create(string name) =>
            IsBroken ? throw new InvalidOperationException("out of order") : new Noted($"{++_count}", Calls);
    }

    private sealed class Noted(string name, List<string> calls) : ITrace
    {
        public void Start() => calls.Add($"{name} start");

        public void Stop() => calls.Add($"{name} stop");

        public void PutAttribute(string key, string value) => calls.Add($"{name} {key}={value}");

        public void IncrementMetric(string name, int amount) => calls.Add($"{name} {amount}");
    }
}
