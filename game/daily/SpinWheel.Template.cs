/*
 * Builds the wheel's popup and fills the fields that the rest of the class works with. Build lays
 * the backdrop first, then the cook, the stand with the wheel, the column with the button, and the
 * close button. Many labels are made empty here: UpdateUISpinWheel writes them when the popup is
 * enabled and after each spin. Wheel has to be set before OnWake runs, since FillWheel hangs the
 * prizes on it.
 */
namespace Talmoria;

public sealed partial class SpinWheel
{
    private const float StandScale = 0.88f;
    private const float StandHeight = 30;
    private const float ColumnX = 446;
    private const float BlinkTime = 0.8f;

    private GameObject lamps = null!;

    // The stand's lamps take turns.
    private void Blink() => lamps.SetActive(!lamps.ActiveSelf);

    [Template("Prefabs/SpinWheel")]
    private static GameObject Build()
    {
        Pictures.Load("feature");
        var root = new GameObject("SpinWheel");
        root.Stretch();
        return root.Add<SpinWheel>(popup =>
        {
            var back = root.Picture("feature/spin/backdrop", 0, 0);
            back.TakesTaps = true;
            back.GameObject.Add<FillsScreen>();
            back.HidesAllBelow = true;
            root.Add<StripTicket>(static ticket => ticket.Coins = ticket.Gems = true);
            popup.BuildCook(root);
            var main = root.Area("Main", 0, 0, 1, 1);
            main.Add<NarrowFit>(static fit => fit.Width = Screen.NormalWidth);
            popup.BuildWheel(main.Area("Stand", 0, StandHeight, 1, 1));
            popup.BuildColumn(main);
            // DoSpin hides this button and Clam brings it back, so it can't close the popup while
            // a prize is pending.
            popup.btnClose = main.CloseButton(592, 312, popup.Close);
            popup._audioSource = root.Add<SoundSource>(static sound => sound.Clip = Sounds.Get("Sounds/snd_WheelSpin"));
        }).GameObject;
    }

    // She stands on the lower edge, however high the screen is.
    private void BuildCook(GameObject root)
    {
        var floor = root.Area("Floor", 0, 0, 1, 1);
        floor.Anchor = new Vector2(0.5f, 0);
        floor.Add<NarrowFit>(static fit => fit.Width = Screen.NormalWidth);
        cook = floor.Area("Cook", -456, 0, 1, 1).Add<Rig>(static cook => (cook.DataName, cook.StartingAnimation) = ("characters/cook", "idle"));
        cook.GameObject.LocalScale = new Vector2(0.9f);
    }

    private void BuildWheel(GameObject stand)
    {
        // The scale holds for all that is placed on the stand: a text at -284 lies at -284 * 0.88
        // + 30, about -220, in Main.
        stand.LocalScale = new Vector2(StandScale);
        stand.Picture("feature/spin/stand_1", 0, -36.7f);
        // Lies exactly over the first picture of the stand, so that switching it on and off looks
        // like lamps changing.
        lamps = stand.Picture("feature/spin/stand_2", 0, -36.7f).GameObject;
        // Only this picture turns, with the prizes as its children. The ring and the hub are its
        // siblings and keep their angle.
        Wheel = stand.Picture("feature/spin/wheel", 0, 0).GameObject;
        ring = stand.Figure("feature/spin/frame", "idle", 1);
        stand.Picture("feature/spin/hub", 0, 0);
        txtToday = stand.Text("", 0, -284, 250, 44, 28, "Plum");
        // Shares its place with txtToday. UpdateUISpinWheel shows this one when the price is gems
        // and the other one otherwise, never both.
        objSpinGems = stand.Area("Price", 0, -284, 1, 1);
        objSpinGems.Term("SpinWheel/Spin", -42, 0, 140, 44, 30, "Plum");
        objSpinGems.Icon("ui/reward/gem", 50, 0, 36, 36);
        txtSpinGems = objSpinGems.Text("", 92, 0, 46, 44, 30, "Plum");
    }

    private void BuildColumn(GameObject main)
    {
        main.Fill("ui/panel/ribbon_pink", ColumnX, 190, 340, 92, 1.2f).GameObject.Term("SpinWheel/Title", 0, 8, 236, 52, 34, "Pink");
        // Seen only while the next spin costs gems; the term below is then changed to tell whether
        // a video or a free spin comes next.
        objWait = main.Fill("ui/panel/inner", ColumnX, -82, 250, 124).GameObject;
        txtWait = objWait.Term("SpinWheel/NextFree", 0, 32, 226, 34, 23).GameObject.Get<Localize>()!;
        objWait.Time(static () => WheelSpins.UntilNext, 0, -20, 200, 48);
        btnSpin = main.WideButton("", ColumnX, 64, 270, Tone.Green, 88, ClickSpin);
        var button = btnSpin.GameObject;
        // The button has two faces in one place: this text for a spin that is free or brought by a
        // video, and objSpinCoins with icon and text for the other prices.
        txtFree = button.Text("", 0, 3, 236, 66, 34, Theme.TextOn(Tone.Green));
        objSpinCoins = button.Area("Price", 0, 0, 1, 1);
        imgIconbtnSpin = objSpinCoins.Icon("ui/reward/gem", -66, 3, 56, 56);
        txtCoins = objSpinCoins.Text("", 30, 3, 140, 66, 36, Theme.TextOn(Tone.Green));
    }
}
