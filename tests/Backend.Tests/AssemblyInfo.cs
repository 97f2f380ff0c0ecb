// The engine has one world and one clock in a process, so tests take turns.
[assembly: CollectionBehavior(DisableTestParallelization = true)]
