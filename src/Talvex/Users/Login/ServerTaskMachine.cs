namespace BrakmorTolvin.Talvex;

/// <summary>Runs steps one after the other, at most one a frame, until one has no follower for its outcome.</summary>
public sealed class ServerTaskMachine
{
    private readonly List<ServerTask> m_tasks = [];
    private ServerTask? m_currentTask;
    private Action<ServerTaskMachine>? m_finished;

    /// <summary>How the flow has ended.</summary>
    public enum Result
    {
        Success = 0,
        Failure = 1,
        Undetermined = 2,
    }

    public Result TaskResult { get; private set; } = Result.Undetermined;

    /// <summary>What the steps hand on: "user", "service" and "token".</summary>
    public ValueMap MachineMetaData { get; private set; } = [];

    /// <summary>How the last call about the account went; none after a login that succeeded.</summary>
    public ResponseStatus<Error>? RelevantResponseStatus { get; set; }

    public void AddServerTask(ServerTask task) => m_tasks.Add(task);

    public void AddServerTasks(params ServerTask[] tasks) => m_tasks.AddRange(tasks);

    /// <summary>Each step follows the success of the one before it.</summary>
    public void AddLinearSuccessServerTasks(params ServerTask[] tasks)
    {
        AddServerTasks(tasks);
        for (int index = 1; index < tasks.Length; index++)
        {
            tasks[index - 1].OnSuccess = tasks[index];
        }
    }

    public void LinkServerTask(ServerTask source, ServerTask? success, ServerTask? failure) =>
        (source.OnSuccess, source.OnFailure) = (success, failure);

    /// <param name="systemRun">Frames drive the machine; otherwise the caller does, with <see cref="Update"/>.</param>
    public void Begin(Action<ServerTaskMachine>? taskMachineResult, ValueMap? machineMetaData = null, bool systemRun = true)
    {
        m_finished = taskMachineResult;
        TaskResult = Result.Undetermined;
        MachineMetaData = machineMetaData ?? [];
        m_tasks[0].Start(this);
        m_currentTask = m_tasks[0];
        if (systemRun)
        {
            ServerTaskMachineRunner.Instance.RunTaskMachine(this);
        }
    }

    public void Update()
    {
        if (m_currentTask is not { } task)
        {
            return;
        }

        if (task.CurrentState == ServerTask.State.Active)
        {
            task.Update(this);
        }

        if (task.CurrentState is not (ServerTask.State.Success or ServerTask.State.Failure))
        {
            return;
        }

        bool failed = task.CurrentState == ServerTask.State.Failure;
        ServerTask? next = failed ? task.OnFailure : task.OnSuccess;
        if (next is null)
        {
            TaskResult = failed ? Result.Failure : Result.Success;
        }

        task.Finish(this);
        m_currentTask = next;
        if (next is not null)
        {
            next.Start(this);
        }
        else
        {
            m_finished?.Invoke(this);
        }
    }
}

/// <summary>Gives every running machine its turn in each frame.</summary>
public sealed class ServerTaskMachineRunner : Singleton<ServerTaskMachineRunner>
{
    private readonly List<ServerTaskMachine> m_machines = [];

    public void RunTaskMachine(ServerTaskMachine machine) => m_machines.Add(machine);

    protected override void OnCreated()
    {
        base.OnCreated();
        Object.Name = "Server Task Machine Runner";
    }

    protected override void OnFrame()
    {
        bool isAnyDone = false;

        // A machine may begin another one.
        for (int index = 0; index < m_machines.Count; index++)
        {
            ServerTaskMachine machine = m_machines[index];
            try
            {
                machine.Update();
            }
            finally
            {
                isAnyDone |= machine.TaskResult != ServerTaskMachine.Result.Undetermined;
            }
        }

        if (isAnyDone)
        {
            m_machines.RemoveAll(static machine => machine.TaskResult != ServerTaskMachine.Result.Undetermined);
        }
    }
}
