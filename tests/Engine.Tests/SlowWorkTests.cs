/*
 * Checks that work handed to a host's SlowWork runs in the order given, is finished by the time
 * the host is disposed, and goes on after a piece of it has thrown.
 */
namespace Engine.Tests;

public sealed class SlowWorkTests
{
    [Fact]
    public void Work_is_done_in_its_order_and_all_of_it_before_the_end()
    {
        var done = new List<int>();
        using (var host = TestHost.Start())
        {
            for (int i = 0; i < 1000; i++)
            {
                // Each closure needs a copy of its own, since all rounds of the loop share i.
                int number = i;
                host.SlowWork.Do(() => done.Add(number));
            }
        }

        Assert.Equal(Enumerable.Range(0, 1000), done);
    }

    [Fact]
    public void A_failure_is_told_and_stops_nothing_else()
    {
        using var host = new Host(new HostOptions());
        bool isDone = false;
        host.SlowWork.Do(static () => throw new InvalidOperationException("full"));
        host.SlowWork.Do(() => isDone = true);
        host.SlowWork.Finish();
        Assert.Equal((true, 1), (isDone, host.Log.ErrorCount));
    }
}
