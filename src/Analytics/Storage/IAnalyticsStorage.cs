namespace BrakmorTolvin.Telemetry;

/// <summary>The few values that analytics keeps. What is set reaches the disk with <see cref="Flush"/>.</summary>
public interface IAnalyticsStorage
{
    int GetInt(string key, int defaultValue);

    float GetFloat(string key, float defaultValue);

    double GetDouble(string key, double defaultValue);

    string? GetString(string key, string? defaultValue);

    void SetInt(string key, int value);

    void SetFloat(string key, float value);

    void SetDouble(string key, double value);

    void SetString(string key, string value);

    /// <returns>The new value.</returns>
    int IncrementInt(string key, int value);

    /// <inheritdoc cref="IncrementInt"/>
    float IncrementFloat(string key, float value);

    /// <inheritdoc cref="IncrementInt"/>
    double IncrementDouble(string key, double value);

    void Flush();
}
