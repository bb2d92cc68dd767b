/*
 * Checks what the client keeps itself and what it takes from Backend: public texts, the private
 * document, the clock offset and consent. The private document needs InitialiseLocalData before
 * Synchronise can succeed; Synchronise then sends, takes or reports a conflict, and Resolve
 * settles one. Several tests provoke a failure and check that the earlier value is still there.
 */
using BrakmorTolvin.Tests;
using static BrakmorTolvin.Talvex.PrivateUserStateService;

namespace BrakmorTolvin.Talvex.Tests;

public sealed class StateTests : BackendTest
{
    [Fact]
    public void A_public_text_is_seen_by_others()
    {
        FakeAccount player = LogIn(("PublicUserStorage", "1.0"));
        PublicUserStateService states = Service<PublicUserStateService>();
        Assert.Null(states.GetCurrentUserState());
        Assert.True(Run(states.SetCurrentUserState("far")));
        Assert.Equal("far", states.GetCurrentUserState()!.State);
        Assert.Equal("far", Assert.Single(Run(states.FetchStates([player.Id, 7]))!).State);

        PublicUserStorageService stores = Service<PublicUserStorageService>();
        Assert.True(Run(stores.SetCurrentUserStorage("more")));
        Assert.Equal("more", Assert.Single(Run(stores.FetchCurrentUserStorage())!.UserStores).State);
        Backend.Break("", Fault.ServerError);
        Assert.False(Run(stores.SetCurrentUserStorage("lost")));
        // The local copy keeps the last text that Backend accepted.
        Assert.Equal("more", stores.GetCurrentUserStorage()!.State);
        Assert.Null(Run(states.FetchStates([player.Id])));
    }

    [Fact]
    public void The_private_document_travels_and_a_conflict_is_the_games_to_resolve()
    {
        FakeAccount player = LogIn();
        PrivateUserStateService state = Service<PrivateUserStateService>();
        Assert.False(Run(state.Synchronise())!.Success);
        state.InitialiseLocalData();
        state.SetUserStateData("a", 1L);
        Assert.True(Run(state.Synchronise())!.Success);
        Assert.Equal(1L, player.PrivateData["a"]);

        // Another machine was quicker.
        (player.PrivateVersion, player.PrivateData) = (5, new() { ["a"] = 2L });
        state.SetUserStateData("a", 3L);
        // Backend has moved to version 5 since the last synchronisation and the client has a
        // change too, so neither side wins: ServerData holds 2 and the local value stays 3.
        Assert.Equal(SyncState.ConflictedServer, Run(state.Synchronise())!.SyncState);
        Assert.Equal(2L, state.ServerData!["a"]);
        Assert.Equal(3L, state.GetUserStateData("a"));
        Assert.True(Run(state.Resolve(ResolveChoice.Client))!.Success);
        // The client's value goes on top of version 5, which makes 6.
        Assert.Equal((6, 3L), (player.PrivateVersion, player.PrivateData["a"]));

        // What wasn't sent before the end of the program goes out after its next start.
        state.DeleteUserStateData("a");
        state.StoreLocalDataLocally();
        // Start on the same service plays the restart. The deletion must be remembered as an
        // unsent change, or the synchronisation would bring the value 3 back.
        state.Start(CoreObjectManager.ServerConnection!, Manager);
        state.InitialiseLocalData();
        Assert.True(Run(state.Synchronise())!.Success);
        Assert.Empty(player.PrivateData);
    }

    [Fact]
    public void A_machine_without_changes_takes_what_the_backend_has()
    {
        FakeAccount player = LogIn();
        (player.PrivateVersion, player.PrivateData) = (5, new() { ["a"] = 2L });
        PrivateUserStateService state = Service<PrivateUserStateService>();
        state.InitialiseLocalData();
        Backend.Break("/user/state/load", Fault.HotelPage);
        // The spoiled answer to the load has to count as a failure, not as an empty document.
        Assert.False(Run(state.Synchronise())!.Success);
        Backend.Mend();
        Assert.True(Run(state.Synchronise())!.Success);
        // Without local changes version 5 is simply taken over, and the key becomes that version
        // as text.
        Assert.Equal((2L, "5"), (state.GetUserStateData("a"), state.LocalDataKey));
        // There is no conflict to resolve, so this fails and leaves the value alone.
        Assert.False(Run(state.Resolve(ResolveChoice.Server))!.Success);
        Assert.Equal(2L, state.GetUserStateData("a"));
    }

    [Fact]
    public void The_backends_time_goes_on_by_itself()
    {
        Backend.SecondsAhead = 999.6;
        Connect();
        TimeService time = Service<TimeService>();
        Assert.Equal(TimeService.Reliability.NoTime, time.ServerTimeReliability);
        Run(time.Synchronise(false));
        Assert.Equal(TimeService.Reliability.TimeReliable, time.ServerTimeReliability);
        // The range leaves room for rounding and for the time the request takes.
        Assert.InRange(time.LocalToServerOffsetRaw, 998, 1000);
        DateTime before = time.ComputedCurrentServerTime;
        Clock.Advance(TimeSpan.FromMinutes(5));
        // The server time follows Clock with the offset applied, so five minutes pass without
        // another request.
        Assert.Equal(before.AddMinutes(5), time.ComputedCurrentServerTime);

        // The year 9999 is as good as no answer.
        Backend.SecondsAhead = 2.5e11;
        Run(time.Synchronise(true));
        // The senseless answer lowers the reliability but leaves the old offset in use.
        Assert.Equal(TimeService.Reliability.TimeUnreliableDisconnected, time.ServerTimeReliability);
        Assert.InRange(time.LocalToServerOffsetRaw, 998, 1000);
    }

    [Fact]
    public void Consent_is_asked_for_and_kept()
    {
        LogIn();
        ConsentService service = Service<ConsentService>();
        Assert.Null(Run(service.CheckConsentStatus()));
        // The keys are spelled as the service reads them, incenvitised included. The options none
        // and dance are dropped, while the repeated set_consent stays twice; the priority may come
        // as text.
        Backend.Consent = (ValueMap)JSON.Deserialise("""
            {
                "consent": { "name": "law", "priority": "3", "consent_scheme": { "opt": {
                    "incenvitised": true, "scheme_id": "GDPR", "ads_interaction": "set_do_not_sell", "user_action_type": "opt_out",
                    "extra_options": ["set_consent", "none", "dance", "set_consent"] } } },
                "messages": [{ "message_type": "consent_message_default", "message": "May we?" }, { "message": "?" }],
                "status": "needed"
            }
            """)!;
        Consent consent = Run(service.CheckConsentStatus())!;
        Assert.Equal("Consent entity: [Name]: law, [Priority]: 3, [Scheme ID]: GDPR, [User Action Type]: UserCanOptOut, "
            + "[Status]: NoneProvided, [User Action]: None, [Is Incentivised]: True, [Default String]: May we?, "
            + "[Extra options]: SetConsent,SetConsent", consent.ToString());
        Assert.Equal(ConsentAdsInteraction.SetDoNotSell, consent.AdsInteraction);
        Assert.False(Run(service.UpdateConsent(ConsentAction.None)));
        Assert.True(Run(service.UpdateConsent(ConsentAction.OptOut)));
        Assert.Equal(ConsentStatus.Provided, Run(service.CheckConsentStatus())!.Status);

        Backend.Consent["status"] = "dancing";
        // An unknown status throws, whereas the unknown extra option dance was merely skipped.
        Assert.IsType<FormatException>(Record.Exception(() => Run(service.CheckConsentStatus())));
    }
}
