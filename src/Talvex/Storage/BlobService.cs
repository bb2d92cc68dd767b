/*
 * Asks the backend for new blobs, lists the player's blobs and deletes them. GetNewBlob and
 * GetBlobs return null without sending anything when nobody is logged in, and turn the answer's
 * maps into BlobDescription objects. DeleteBlobs posts straight away and reports only whether the
 * call succeeded.
 */
namespace BrakmorTolvin.Talvex;

/// <summary>Something that the backend keeps for the player.</summary>
public sealed record BlobDescription(string Path, int ID)
{
    /// <summary>
    /// Both fields are required: a map with a path but no id gives null, while an id of 0 is
    /// accepted.
    /// </summary>
    public static BlobDescription? CreateFromDataTree(ValueMap? data) =>
        Helpers.TryGetTypedValue(data, "path", out string? path) && Helpers.TryGetTypedValue(data, "id", out int id)
            ? new BlobDescription(path, id) : null;

    public override string ToString() => $"[BlobDescription: Path={Path}, ID={ID}]";
}

/// <summary>Gets the player room for their things in the cloud.</summary>
public sealed class BlobService : PlayerService
{
    /// <summary>None when nobody is logged in or the call failed.</summary>
    public async Task<BlobDescription?> GetNewBlob(string type, AWSServicesService.CognitoAuthDetails awsAuth) => !IsPlayerLoggedIn ? null
        : BlobDescription.CreateFromDataTree((await m_requestManager.PostAsync(CallForPlayer("/blob/get_new")
            .SetArgument("type", type).SetArgument("aws_identity", awsAuth.IdentityID))).GetData());

    /// <inheritdoc cref="GetNewBlob"/>
    public async Task<IReadOnlyList<BlobDescription>?> GetBlobs(string? type = null)
    {
        if (!IsPlayerLoggedIn)
        {
            return null;
        }

        IResponse<Error>? response = await m_requestManager.PostAsync(CallForPlayer("/blob/get").SetText("type", type));
        // Entries that can't be read are dropped, so three entries of which one lacks its id give
        // two. An empty list means that there are no blobs, null that no list came.
        return Helpers.TryGetTypedValue(response.GetData(), "blobs", out List<object?>? blobs)
            ? [.. blobs.Select(static blob => BlobDescription.CreateFromDataTree(blob as ValueMap)).OfType<BlobDescription>()] : null;
    }

    /// <param name="specificIds">None for all of the type.</param>
    public async Task<bool> DeleteBlobs(string type, List<int>? specificIds = null, List<int>? excludedIds = null)
    {
        Request request = CallForPlayer("/blob/delete").SetArgument("type", type);
        // Null leaves the field out of the request, but an empty list is still sent.
        if (specificIds is not null)
        {
            request.SetArgument("ids", specificIds);
        }

        if (excludedIds is not null)
        {
            request.SetArgument("excluded_ids", excludedIds);
        }

        return await m_requestManager.PostAsync(request) is { IsSuccessful: true };
    }
}
