namespace BrakmorTolvin.Synth;

/// <summary>A named sound made of layers that are struck together.</summary>
internal sealed class Instrument(string name)
{
    private readonly List<Layer> m_layers = [];

    public string Name => name;

    public IReadOnlyList<Layer> Layers => m_layers;

    /// <summary>Seconds that a note is heard.</summary>
    public float GetLength(Stroke stroke) => m_layers.Max(layer => layer.GetLength(stroke));

    /// <summary>Adds what a line describes, such as "ring 4 level .2 decay .3".</summary>
    public void AddLayer(string[] words)
    {
        if (words.Length < (words[0] == "noise" ? 3 : 2))
        {
            throw new ScoreException($"\"{words[0]}\" says too little");
        }

        LayerSettings settings = new(words.AsSpan(words[0] == "noise" ? 3 : 2));
        m_layers.Add(words[0] switch
        {
            "ring" => new RingLayer(LayerSettings.ReadNumber(words[1]), settings),
            "wave" => new WaveLayer(words[1], settings),
            _ => new NoiseLayer(words[1], LayerSettings.ReadNumber(words[2]), settings),
        });
        settings.ExpectAllTaken();
    }
}
