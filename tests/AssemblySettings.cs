// Engine and game are one per process, so the tests of a project run one after the other.
[assembly: CollectionBehavior(DisableTestParallelization = true)]
