/*
 * Tests the question that comes before the wheel when the system has not granted a permission. A
 * press on the launcher opens the question, a yes passes the request on to
 * PermissionsManager.Platform, and the wheel opens only if that agrees too.
 */
namespace BrakmorTolvin.Game.Tests;

public sealed class PermissionsPopupTests : PlayedScreen
{
    [Theory]
    [InlineData(true, true)]
    [InlineData(true, false)]
    [InlineData(false, true)]
    public void The_wheel_waits_for_the_systems_permission_and_no_closes_it_just_once(bool says, bool isAllowed)
    {
        PopupLauncher launcher = Controls.Buttons[(int)HudScreen.Wheel];
        MessageBox question = PermissionsSettingsPopup.Instance.Box;
        PermissionsManager.Platform = new StrictSystem(isAllowed);
        try
        {
            Press(launcher);
            Game.Play(1);
            Assert.True(question.Popup.IsOpen);
            Press(question.Buttons[says ? 0 : 1]);
            Game.Play(1);
            bool isOpen = says && isAllowed;
            Assert.Equal((isOpen, isOpen, false), (launcher.GetPopup()!.IsOpen, launcher.Button!.IsOn, Controls.IsInputBlocked));
            if (!isOpen)
            {
                // StrictSystem still reports the permission as missing, yet the second press opens
                // the wheel without asking again.
                Press(launcher);
                Game.Play(1);
                Assert.Equal((true, false), (launcher.GetPopup()!.IsOpen, question.Popup.IsOpen));
            }
        }
        finally
        {
            // The platform is static, so it is put back even after a failed assertion, or later
            // tests would meet StrictSystem.
            PermissionsManager.Platform = new PermissionsPlatform();
        }
    }

    private sealed class StrictSystem(bool isAllowed) : PermissionsPlatform
    {
        public override bool IsPermissionAllowed(PermissionsManager.Permission permission) => false;

        public override Task<bool> RequestPermissions(IReadOnlyList<PermissionsManager.Permission> permissions) =>
            Task.FromResult(isAllowed);
    }
}
