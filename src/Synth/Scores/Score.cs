namespace BrakmorTolvin.Synth;

/// <summary>An instrument's place in the ensemble.</summary>
/// <param name="Pan">From -1, left, to 1, right.</param>
/// <param name="Wet">How much of the room is heard, from 0 to 1.</param>
internal sealed record Part(Instrument Instrument, float Volume, float Pan, float Wet, int Octave);

/// <summary>One stroke and when it falls.</summary>
internal readonly record struct Note(int StartFrame, Part Part, Stroke Stroke);

/// <summary>Music ready to be played: every note in order of time, and the room around it.</summary>
/// <param name="Frames">A whole number of blocks for a loop, whose last notes ring on into its beginning.</param>
/// <param name="RoomTime">Seconds until an echo has died away.</param>
/// <param name="Gain">Brings the music to the loudness of all others.</param>
internal sealed record Score(Note[] Notes, int Frames, bool IsLoop, float RoomTime, float Gain)
{
    public double Length => (double)Frames / SoundMixer.Rate;
}
