using BrakmorTolvin.Engine;

namespace BrakmorTolvin.Core;

/// <summary>Applies the build's log settings before any other manager of its scene wakes.</summary>
[ExecutionOrder(ExecutionOrder.LogInitializer)]
public sealed class AutoConsoleLogInitializer : Component
{
    protected override void OnCreated()
    {
        foreach (ConsoleLogConfig config in ConfigManager.Instance.GetConfig<LogConfigCollection>()?.AllConfigs ?? [])
        {
            Log.CreateOrGetCategoryWithLogger<ConsoleLogger>(config);
        }
    }
}
