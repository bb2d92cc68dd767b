// The current language and the default culture belong to the whole process.
[assembly: CollectionBehavior(DisableTestParallelization = true)]
