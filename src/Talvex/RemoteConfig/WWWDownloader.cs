using System.IO.Hashing;

namespace BrakmorTolvin.Talvex;

/// <summary>A finished download: its data, or what went wrong.</summary>
public sealed class PayloadDownload(WebRequest.Result result, string error, byte[]? data) : IDisposable
{
    public WebRequest.Result Result { get; } = result;

    /// <summary>Empty when all went well.</summary>
    public string Error { get; } = error;

    public byte[]? Data { get; private set; } = data;

    /// <summary>Every call opens it anew; none when the data is no archive.</summary>
    public AssetArchive? OpenArchive() => AssetArchive.Open(Data);

    public void Dispose() => Data = null;
}

/// <summary>A download and what the caller wanted it for.</summary>
public readonly record struct DownloadResult(object? Context, PayloadDownload? WebRequest) : IDisposable
{
    public void Dispose() => WebRequest?.Dispose();
}

/// <summary>
/// Downloads what a <see cref="PayloadDescription"/> points to. It may take long but not stand still, and nothing counts whose checksum
/// isn't the one that was told.
/// </summary>
public static class WWWDownloader
{
    private const int MostIdleSeconds = 30;
    private const int MostBytes = 32 << 20;

    public static async Task<DownloadResult> DownloadPayload(PayloadDescription payloadDescription, object? context = null)
    {
        if (payloadDescription.URL.Length == 0)
        {
            Log.Warning(LogID.TALVEX, "[DownloadPayload]: No URL found in payloadDescription for {0}", payloadDescription.Alias);
            return new DownloadResult(context, null);
        }

        if (!Uri.TryCreate(payloadDescription.URL, UriKind.Absolute, out Uri? url)
            || ConnectionConfig.Current is not { } backend || !backend.IsAsSafe(url))
        {
            return new DownloadResult(context, new(Talvex.WebRequest.Result.DataProcessingError, "The address isn't safe.", null));
        }

        bool isArchive = url.AbsolutePath.EndsWith(AssetArchive.FileExtension, StringComparison.OrdinalIgnoreCase);
        if (isArchive && await Task.Run(() => PayloadCache.Read(payloadDescription)) is { } kept && IsWhole(kept, payloadDescription))
        {
            return new DownloadResult(context, new(Talvex.WebRequest.Result.Success, "", kept));
        }

        using var request = new WebRequest(HttpMethod.Get, payloadDescription.URL)
        {
            TimeoutSeconds = MostIdleSeconds,
            RenewsTimeout = true,
            MostBytes = MostBytes,
        };
        await request.Send();
        if (request.Outcome != Talvex.WebRequest.Result.Success)
        {
            return new DownloadResult(context, new(request.Outcome, request.Error, null));
        }

        byte[] data = request.Data!;
        if (!IsWhole(data, payloadDescription))
        {
            return new DownloadResult(context, new(Talvex.WebRequest.Result.DataProcessingError, "The checksum is wrong.", null));
        }

        if (isArchive)
        {
            await Task.Run(() => PayloadCache.Write(payloadDescription, data));
        }

        return new DownloadResult(context, new(Talvex.WebRequest.Result.Success, "", data));
    }

    private static bool IsWhole(byte[] data, PayloadDescription payload) => Crc32.HashToUInt32(data) == payload.CRC;
}
