namespace BrakmorTolvin.Talvex;

/// <summary>Lets a message to another player show up outside their game.</summary>
internal static class PushNote
{
    /// <summary>Adds nothing unless there are a title and a text.</summary>
    public static Request AddPush(this Request request, string? title, string? message, string? deeplink)
    {
        if (string.IsNullOrEmpty(title) || string.IsNullOrEmpty(message))
        {
            return request;
        }

        var push = new ValueMap { ["title"] = title, ["message"] = message };
        if (!string.IsNullOrEmpty(deeplink))
        {
            push["deeplink"] = deeplink;
        }

        return request.SetArgument("push_notification", push);
    }
}
