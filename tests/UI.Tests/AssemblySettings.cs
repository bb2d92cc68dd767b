// The interface lives on one thread and shares its working lists.
[assembly: CollectionBehavior(DisableTestParallelization = true)]
