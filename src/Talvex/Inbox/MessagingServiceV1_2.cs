namespace BrakmorTolvin.Talvex.Deprecated.V1_2;

/// <summary>An older inbox, whose marks and sending are the business of the one before it.</summary>
public sealed class MessagingService : ANewerMessagingService
{
    public override string ServiceVersionString => "v1.2";

    protected override IMessagingService Marks => OldMessagingService;

    public Task<bool> MarkMessageRead(Message message) => OldMessagingService.MarkMessageRead(message);
}
