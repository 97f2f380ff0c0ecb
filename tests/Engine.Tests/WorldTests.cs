/*
 * Tests the life of scene objects: the order of component hooks, scene loading, messages,
 * transforms, routines and await. Components such as Teller write what happens to them into the
 * static s_calls, and Calls joins and empties that list, so each check sees only what came after
 * the one before. World.Tick plays one frame, and much of what a test asks for happens only then.
 * The world is static too, so Dispose clears it after each test.
 */
using System.Collections;
using System.Numerics;

namespace Engine.Tests;

public sealed class WorldTests : IDisposable
{
    /// <summary>
    /// Static because Add&lt;T&gt; creates the components itself, which leaves no way to hand them
    /// a list.
    /// </summary>
    private static readonly List<string> s_calls = [];

    public WorldTests() => s_calls.Clear();

    public void Dispose() => World.Clear();

    private sealed class Teller : Component
    {
        protected internal override void OnWake() => Tell("wake");
        protected internal override void OnEnabled() => Tell("on");
        protected internal override void OnStart() => Tell("start");
        protected internal override void OnFrame() => Tell("frame");
        protected internal override void OnLateFrame() => Tell("late");
        protected internal override void OnDisabled() => Tell("off");
        protected internal override void OnRemoved() => Tell("gone");
        private void Tell(string what) => s_calls.Add($"{Name}.{what}");
    }

    /// <summary>
    /// Empties the list as well, so a call whose result is dropped serves to skip the hooks of the
    /// setup.
    /// </summary>
    private static string Calls()
    {
        string calls = string.Join(' ', s_calls);
        s_calls.Clear();
        return calls;
    }

    /// <summary>
    /// Waking and enabling happen within Add, while OnStart waits for the first tick and doesn't
    /// come again when the object is switched back on.
    /// </summary>
    [Fact]
    public void Component_hooks_run_in_order()
    {
        var a = new SceneObject("a");
        a.Add<Teller>();
        Assert.Equal("a.wake a.on", Calls());
        World.Tick(0.1f);
        Assert.Equal("a.start a.frame a.late", Calls());
        a.SetActive(false);
        World.Tick(0.1f);
        Assert.Equal("a.off", Calls());
        a.SetActive(true);
        World.Tick(0.1f);
        Assert.Equal("a.on a.frame a.late", Calls());
        // Destroy only marks the object: it lives through one more frame and goes at the end of
        // that tick.
        EngineObject.Destroy(a);
        Assert.True(a != null);
        World.Tick(0.1f);
        Assert.Equal("a.frame a.late a.off a.gone", Calls());
        // The variable still holds a reference. The == of engine objects is what makes a destroyed
        // one equal null.
        Assert.True(a == null);
    }

    /// <summary>
    /// Outside a scene load, Add wakes and enables a component in one go. A load holds back
    /// enabling until b is awake too, so a's OnEnabled can count on it.
    /// </summary>
    [Fact]
    public void A_whole_scene_wakes_before_anything_is_enabled_or_started()
    {
        Scenes.Register("both", () =>
        {
            var a = new SceneObject("a");
            a.Add<Teller>();
            new SceneObject("b", a.Transform).Add<Teller>();
        });
        SceneLoad load = Scenes.Load("both");
        World.Tick(0.1f);
        Assert.True(load.IsDone);
        Assert.Equal("a.wake b.wake a.on b.on a.start b.start a.frame b.frame a.late b.late", Calls());
    }

    [Fact]
    public void A_non_additive_load_leaves_only_persistent_objects()
    {
        Scenes.Register("one", () => new SceneObject("one"));
        Scenes.Register("two", () => new SceneObject("two"));
        Scenes.Load("one");
        World.Tick(0.1f);
        // Made by hand and kept, so it survives the later Load("two"), which removes "one".
        World.Keep(new SceneObject("kept"));
        Scenes.LoadAdditive("two");
        World.Tick(0.1f);
        Assert.Equal(["one", "kept", "two"], World.Roots.Select(r => r.Name));
        Assert.True(Scenes.Unload("two"));
        Scenes.Load("two");
        World.Tick(0.1f);
        Assert.Equal(["kept", "two"], World.Roots.Select(r => r.Name));

        // An unknown scene is reported in Error at once, without a tick and without an exception.
        SceneLoad missing = Scenes.Load("nowhere");
        Assert.True(missing.IsDone);
        Assert.Contains("nowhere", missing.Error, StringComparison.Ordinal);
    }

    [Fact]
    public void A_failing_hook_is_logged_and_the_others_still_run()
    {
        var lines = new List<LogLine>();
        // A local function and not a lambda written twice, so that -= finds the same handler that
        // += added.
        void Keep(LogLine line) => lines.Add(line);
        Log.Written += Keep;
        // Comes first, so that its exception would stop the good one if the world let it through.
        new SceneObject("bad").Add<Failing>();
        new SceneObject("good").Add<Teller>();
        World.Tick(0.1f);
        Log.Written -= Keep;
        Assert.Contains("good.frame", Calls(), StringComparison.Ordinal);
        // Single also checks that the one failure is logged just once.
        Assert.Contains("\"bad\"", Assert.Single(lines).Message, StringComparison.Ordinal);
    }

    private sealed class Failing : Component
    {
        protected internal override void OnFrame() => throw new InvalidOperationException("on purpose");
    }

    [Fact]
    public void Messages_reach_every_component_that_has_the_method()
    {
        var a = new SceneObject("a");
        a.Add<Listener>();
        a.Add<Teller>();
        a.Add<Listener>();
        // Drops the hooks that Teller noted while it was added.
        Calls();
        a.Send("Hear", "hello");
        a.Send("Hear");
        // A method that no component has is passed over without an error.
        a.Send("Unknown", 3);
        Assert.Equal("hello hello none none", Calls());
    }

    private sealed class Listener : Component
    {
        /// <summary>
        /// Found by its name although it is private. Sent without a value, it gets null.
        /// </summary>
        private void Hear(string? text) => s_calls.Add(text ?? "none");
    }

    [Fact]
    public void Reparenting_keeps_the_world_position_if_asked()
    {
        Transform parent = new SceneObject("p").Transform;
        parent.LocalPosition = new Vector3(10, 20, 1);
        parent.LocalScale = new Vector3(-2, 2, 1);
        parent.LocalAngles = new Vector3(0, 0, 90);
        Transform child = new SceneObject("c").Transform;
        child.LocalPosition = new Vector3(3, 4, 5);
        // Keeps the place in the world by changing the local one: (3, 4, 5) becomes (8, 3.5, 4)
        // under this parent.
        child.SetParent(parent);
        Near(new Vector3(3, 4, 5), child.Position);
        Near(new Vector3(4, 4, 5), child.ToWorldPoint(Vector3.UnitX));
        // The local values now count as world values, so X is 8 and no longer 3.
        child.SetParent(null, keepWorldPlace: false);
        Assert.NotEqual(3, child.Position.X);
        child.SetParent(parent, keepWorldPlace: false);
        child.LocalPosition = new Vector3(1, 0, 0);
        // (1, 0, 0) is scaled to (-2, 0, 0), turned by 90 degrees to (0, -2, 0) and moved by (10,
        // 20, 1), which gives (10, 18, 1).
        Near(new Vector3(10, 18, 1), child.Position);
        Near(new Vector3(1, 0, 0), parent.ToLocalPoint(child.Position));
        // The child hangs below the parent, so this would close a circle.
        Assert.Throws<InvalidOperationException>(() => parent.SetParent(child));
    }

    /// <summary>
    /// Allows for the rounding that turns and scales bring.
    /// </summary>
    private static void Near(Vector3 expected, Vector3 actual) =>
        Assert.True(Vector3.Distance(expected, actual) < 1e-3, $"expected {expected}, was {actual}");

    [Fact]
    public void Routines_wait_as_requested_and_end_with_their_object()
    {
        var a = new SceneObject("a");
        Teller teller = a.Add<Teller>();
        Calls();
        // Runs up to the first yield at once, without waiting for a tick.
        teller.StartRoutine(Steps());
        Assert.Equal("first", Calls());
        World.Tick(0.1f);
        // After a null the routine goes on between OnFrame and OnLateFrame, after Wait.EndOfFrame
        // once OnLateFrame is through.
        Assert.Equal("a.start a.frame second a.late end-of-frame", Calls());
        World.Tick(0.5f);
        Assert.Equal("a.frame a.late", Calls());
        // The wait began at the end of the first tick, so two ticks of 0.5 s make up its second.
        World.Tick(0.5f);
        Assert.Equal("a.frame after-one-second a.late", Calls());
        // Switching the object off ends the routine at its yield: the finally block runs, the line
        // before it doesn't.
        a.SetActive(false);
        Assert.Equal("a.off cleaned-up", Calls());

        static IEnumerator Steps()
        {
            try
            {
                s_calls.Add("first");
                yield return null;
                s_calls.Add("second");
                yield return Wait.EndOfFrame;
                s_calls.Add("end-of-frame");
                yield return Wait.For(1);
                s_calls.Add("after-one-second");
                yield return null;
                s_calls.Add("never");
            }
            finally
            {
                s_calls.Add("cleaned-up");
            }
        }
    }

    /// <summary>
    /// Yielding an enumerator waits for it as for a routine of its own. Its exception ends Waiting
    /// and lands in plain.Error, while Catch keeps it in its own Error and lets Catching go on.
    /// </summary>
    [Fact]
    public void A_failed_routine_fails_its_waiters_unless_they_catch_it()
    {
        Teller teller = new SceneObject("a").Add<Teller>();
        Calls();
        Routine plain = teller.StartRoutine(Waiting());
        teller.StartRoutine(Catching());
        for (int i = 0; i < 4; i++)
            World.Tick(0.1f);
        Assert.NotNull(plain.Error);
        // Leaves out the hooks of Teller, which all begin with "a.".
        Assert.Equal(["caught on purpose"], s_calls.Where(c => !c.StartsWith("a.", StringComparison.Ordinal)));

        static IEnumerator Failing()
        {
            yield return null;
            throw new InvalidOperationException("on purpose");
        }

        static IEnumerator Waiting()
        {
            yield return Failing();
            s_calls.Add("never");
        }

        static IEnumerator Catching()
        {
            var guarded = new Catch(Failing());
            yield return guarded;
            s_calls.Add("caught " + guarded.Error!.Message);
        }
    }

    [Fact]
    public void Await_continuations_run_on_the_game_thread()
    {
        SynchronizationContext? before = SynchronizationContext.Current;
        MainThread.Install();
        try
        {
            int thread = 0;
            Work();
            // The continuation waits until a tick runs it, so the loop ticks until the thread's
            // number is known. It gives up after 200 rounds instead of hanging.
            for (int i = 0; i < 200 && thread == 0; i++)
            {
                Thread.Sleep(1);
                World.Tick(0.1f);
            }

            Assert.Equal(Environment.CurrentManagedThreadId, thread);

            async void Work()
            {
                // The pause makes it likely that the task is unfinished when awaited. A finished
                // one would go straight on, on this thread, and prove nothing.
                await Task.Run(() => Thread.Sleep(2));
                thread = Environment.CurrentManagedThreadId;
            }
        }
        finally
        {
            // The test thread belongs to the runner, so it gets its former context back.
            SynchronizationContext.SetSynchronizationContext(before);
        }
    }
}
