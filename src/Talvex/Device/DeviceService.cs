/*
 * Reports the device each time the user service announces an authenticated user. Once the backend
 * has accepted that report, the service starts listening for the push token and tries to send it.
 * If the token isn't there yet, the DeviceRegistered event leads to the same sending method later.
 * Two flags keep repeated logins from attaching the listener or sending the token again.
 */
namespace BrakmorTolvin.Talvex;

/// <summary>Tells the backend, after every login, which device the player uses, and once where push messages reach it.</summary>
public sealed class DeviceService : PlayerService
{
    public const string SetURL = "/device/set";
    public const string PushURL = "/device/register/apn";
    public const string DeviceIDType = "odin1_id";
    public const string PushChannel = "fcm";

    private bool m_pushTokenSent;
    /// <summary>
    /// Without it each further login would add the handler once more, and one event would call it
    /// several times.
    /// </summary>
    private bool m_attachedToPushService;

    public override void Start(ARequestManager<Error> requestManager, IOnlineServiceManager serviceManager)
    {
        base.Start(requestManager, serviceManager);
        m_userService?.LoginChanged += OnLoginChanged;
    }

    public override void Stop()
    {
        m_userService?.LoginChanged -= OnLoginChanged;
        CoreObjectManager.PushMessages?.DeviceRegistered -= OnDeviceRegistered;
    }

    public async Task RegisterDeviceInformation()
    {
        // Without a device ID there is nothing to register, and push messages aren't set up
        // either.
        if (Parameters.UDID.Length == 0)
        {
            return;
        }

        IResponse<Error>? response = await m_requestManager.PostAsync(CallOfDevice(SetURL)
            .SetArgument("device_type", Parameters.DeviceType)
            .SetArgument("device", Parameters.DeviceName)
            .SetArgument("os_version", Parameters.OsVersion)
            .SetArgument("locale", Parameters.Locale)
            .SetArgument("carrier", Parameters.Carrier)
            .SetArgument("security_score", Parameters.SecurityScore));
        // The push token follows only when the backend has taken the device and the game has push
        // messages.
        if (response is not { IsSuccessful: true } || CoreObjectManager.PushMessages is not { } push)
        {
            return;
        }

        if (!m_attachedToPushService)
        {
            m_attachedToPushService = true;
            push.DeviceRegistered += OnDeviceRegistered;
        }

        // The device may have got its token before the handler was attached, in which case no
        // event would come, so it is tried at once.
        if (!m_pushTokenSent)
        {
            await RegisterPushTokenInformation();
        }
    }

    public async Task RegisterPushTokenInformation()
    {
        // The token is empty until the device is registered. Returning here leaves m_pushTokenSent
        // false, so a later event or login tries again.
        if (CoreObjectManager.PushMessages is not { PushToken: { Length: > 0 } token } || Parameters.UDID.Length == 0)
        {
            return;
        }

        await m_requestManager.PostAsync(CallOfDevice(PushURL).SetArgument("push_token", token).SetArgument("channel", PushChannel));
        m_pushTokenSent = true;
    }

    private Request CallOfDevice(string url) => CallForPlayer(url)
        .SetArgument("device_id_type", DeviceIDType)
        .SetArgument("device_identifier", Parameters.UDID);

    /// <summary>
    /// Also called for a logout or a user who isn't authenticated, and then sends nothing.
    /// </summary>
    private void OnLoginChanged(User? user)
    {
        if (user is { IsAuthenticated: true })
        {
            RegisterDeviceInformation().Forget();
        }
    }

    /// <summary>
    /// The argument isn't used: the token is read from PushToken, which must therefore be set
    /// before the event is raised.
    /// </summary>
    private void OnDeviceRegistered(string token)
    {
        if (!m_pushTokenSent)
        {
            RegisterPushTokenInformation().Forget();
        }
    }
}
