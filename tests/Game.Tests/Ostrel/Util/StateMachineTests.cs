/*
 * Checks a state machine with keys of one letter. Its states write each start and end into a
 * shared list, which shows the order of the calls, and one state asks for the next from within its
 * update.
 */
using Engine;
using Ostrel.Util.SimpleFSM;

namespace Game.Tests.Ostrel.Util;

public sealed class StateMachineTests : IDisposable
{
    private readonly Host _host = TestHost.Start();
    private readonly List<string> _told = [];

    public void Dispose() => _host.Dispose();

    [Fact]
    public void States_hand_over_to_each_other()
    {
        var machine = new SimpleStateMachine<char>();
        // The key 'c' is known but has no state, 'x' is unknown: both changes log an error and
        // leave 'b' running.
        machine.Init(
            new() { ['a'] = new State('a', _told), ['b'] = new State('b', _told), ['c'] = null }, new SceneObject().Add<Owner>());
        Assert.Null(machine.CurrentState);
        machine.ChangeState('a');
        machine.Update();
        machine.ChangeState('c');
        machine.ChangeState('x');
        Assert.Equal('b', machine.CurrentStateKey);
        // The first state has none before it and is given the default key, \0. The old state ends
        // before the new one starts.
        Assert.Equal(["a starts after \0", "a ends before b", "b starts after a"], _told);
        Assert.Equal(2, _host.Log.ErrorCount);
    }

    private sealed class Owner : Component;

    private sealed class State(char key, List<string> told) : SimpleState<char>
    {
        public override char StateKey => key;

        protected override void _Start(char preStateKey, object? startParam) => told.Add($"{key} starts after {preStateKey}");

        protected override void _Update() => ChangeState('b');

        protected override void _Finish(char nextStateKey) => told.Add($"{key} ends before {nextStateKey}");
    }
}
