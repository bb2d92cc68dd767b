namespace BrakmorTolvin.Engine;

/// <summary>The loudspeaker. It asks the mixer for what comes next, on a thread of its own, until it is disposed of.</summary>
public interface ISoundDevice : IDisposable
{
    /// <summary>False when the machine has nothing to play on.</summary>
    bool Start(SoundMixer mixer);
}
