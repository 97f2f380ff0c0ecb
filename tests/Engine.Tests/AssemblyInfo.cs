// The engine has one world and one clock in a process, so tests run serially.
[assembly: CollectionBehavior(DisableTestParallelization = true)]
