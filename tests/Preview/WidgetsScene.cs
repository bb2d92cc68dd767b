/*
 * Builds one page of interface widgets and keeps many of them moving. Compose makes the object
 * pools and the page, and then each Add method fills its own band of the page at fixed
 * coordinates. Movement comes from Mover components: Act is given a turn number and switches
 * between states, while Move is given a time and sets a value from it. The nested types at the end
 * serve the portraits in AddRest: Faces draws an icon on a stage away from the page, FaceData says
 * which icon, and TextureView shows the resulting texture.
 */
using System.Numerics;
using BrakmorTolvin.Art;
using BrakmorTolvin.Core;
using BrakmorTolvin.Game;
using BrakmorTolvin.UI;

using State = BrakmorTolvin.UI.SuperButtonVisual.SelectionState;

namespace BrakmorTolvin.Preview;

/// <summary>
/// The library's widgets in all their states: texts, fields, layered buttons, images, masks and effects. Many of them move.
/// </summary>
internal static class WidgetsScene
{
    private static readonly Plate s_green = Buttons.Raised(Theme.Green, 56);
    /// <summary>
    /// The sliced bars in AddImages take their picture, border and overhang from this plate.
    /// </summary>
    private static readonly Plate s_bar = Buttons.Raised(Theme.Purple, 50);
    private static readonly Plate s_card = Panels.Card(Colours.White);

    /// <summary>A ribbon with a jewel in its middle, which must stay round.</summary>
    private static readonly Picture s_ribbon = new("Ribbon with jewel", new Box(0, 0, 120, 44), static canvas =>
    {
        using var paint = new SkiaSharp.SKPaint { IsAntialias = true, Color = new SkiaSharp.SKColor(0xFF7A5FC0) };
        canvas.DrawRoundRect(0, 8, 120, 28, 14, 14, paint);
        paint.Color = new SkiaSharp.SKColor(0xFFFFB52E);
        // The jewel spans 40 to 80 across. The side borders of 36 used in AddImages leave a middle
        // part from 36 to 84, which holds it whole.
        canvas.DrawCircle(60, 22, 20, paint);
    });

    public static void Compose()
    {
        // The pool manager is made before the page, so that it is there when the widgets are
        // built.
        new SceneObject("ObjectPools").Add<ObjectPoolManager>();
        SceneObject page = Ui.Page("Widgets").Fill(Panels.Card(Theme.Cream));
        AddFades(page);
        AddFields(page);
        AddButtons(page);
        AddImages(page);
        AddMasks(page);
        AddEffects(page);
        AddRest(page);
    }

    private static void AddFades(SceneObject page)
    {
        Fade<SmartTextFadeFX>(16, "Letters come");
        Fade<SmartTextScaleFadeFX>(246, "They grow");
        Fade<SmartTextSlideFadeFX>(476, "They rise");
        SmartText shadow = Rich(page, 16, 56, 330, "A shadow <c=#B5650A>follows</c> the letters");
        shadow.Object.Add<SmartTextShadow>(static shadow => (shadow.EffectDistance, shadow.EffectColor) = (new(3, 3), new(0, 0, 0, 90)));
        Rich(page, 356, 56, 340, "A text in colours").Object.Add<UIGradient>(static gradient =>
            (gradient.StartColour, gradient.EndColour) = (Theme.Red, Theme.Blue));

        // One label with an effect of type T and a controller that plays it. The effect and the
        // controller sit on the label's own object, and the controller is handed the effect
        // directly.
        void Fade<T>(float x, string text) where T : SmartTextFadeFX, new()
        {
            SmartText label = Rich(page, x, 16, 228, text);
            T fade = label.Object.Add<T>();
            SmartTextFadeController controller = label.Object.Add<SmartTextFadeController>(controller =>
                (controller.FadeFX, controller.ShowTiming, controller.HideTiming) = (fade, 12, 12));
            label.Object.Add<Mover>(mover =>
            {
                mover.Every = 2.5f;
                mover.Act = turn =>
                {
                    // Even turns show the letters and odd turns hide them, so with a turn each 2.5
                    // a full round takes 5.
                    if (turn % 2 == 0)
                    {
                        controller.ShowFade();
                    }
                    else
                    {
                        controller.HideFade();
                    }
                };
            });
        }
    }

    private static void AddFields(SceneObject page)
    {
        page.Field(16, 100, 220, 50, "Misc_Ok");
        page.Field(250, 100, 220, 50, "Misc_Ok").text = "Doc Rummage";
        SmartTextInputField secret = page.Field(484, 100, 220, 50, "Misc_Ok");
        (secret.text, secret.contentType) = ("raccoon", SmartTextInputField.ContentType.Password);
        // The last argument makes this the field for several lines. Its text mixes a line break,
        // Hebrew within English and an Arabic line with digits, so that the caret and the
        // selection meet both directions.
        SmartTextInputField lines = page.Field(16, 162, 454, 118, "Misc_Ok", true);
        lines.text = "The raccoon digs on, and שלום עולם stays where it is.\nالأرباح 25 (جديد) and so on";
        SmartTextInputField edited = page.Field(484, 162, 220, 50, "Misc_Ok");
        edited.text = "The end of a long text is seen";
        // A single mover on the page serves both fields, so that they take the focus in turn and
        // do not compete for it.
        page.Add<Mover>(mover =>
        {
            mover.Every = 1;
            mover.Act = turn =>
            {
                // A round has four turns: turn 0 activates the first field, turn 1 selects in it,
                // turn 2 activates the second and turn 3 moves its caret. In the first field, 4 to
                // 40 runs from "raccoon" to "stays", right across the Hebrew words.
                SmartTextInputField field = turn % 4 < 2 ? lines : edited;
                field.ActivateInputField();
                if (turn % 4 == 1)
                {
                    (field.selectionAnchorPosition, field.selectionFocusPosition) = (4, 40);
                }
                else if (turn % 4 == 3)
                {
                    // With the caret behind the last letter, the field has to scroll to the end of
                    // a text too long for it.
                    field.caretPosition = field.text.Length;
                }
            };
        });
    }

    private static void AddButtons(SceneObject page)
    {
        // One configuration serves all six buttons. Its layers are added below in the order plate,
        // text, icon, before the first button receives it.
        var config = new SuperButtonConfig();
        SceneObject templates = page.AddRect("Templates");
        // The layers under this object are templates, so it stays inactive and they are not shown
        // themselves.
        templates.Active = false;
        Layer("Plate", static layer =>
        {
            // Each look has states that turn it on and, if given, states that turn it off even so.
            // A toggle that is on loses the green look and gets the amber one; while it is also
            // pressed, the amber goes too and the pressed look stands alone.
            Look(Buttons.Pressed(Theme.Green, 56), State.Pressed);
            Look(Buttons.Raised(Theme.Amber, 56), State.ToggleOn, State.Pressed);
            Look(Buttons.Raised(Theme.Grey, 56), State.Disabled);
            Look(s_green, State.Normal | State.Highlighted | State.Selected, State.ToggleOn);

            void Look(Plate plate, State state, State off = State.None) =>
                layer.AddRect("Look").Fill(plate).Add<ButtonStateToggleVisual>(visual => (visual.State, visual.ExplicitOff) = (state, off));
        });
        // The text is empty because each button supplies its own through SetContent.
        Layer("Text", static layer => layer.Text(0, 0, 108, 52, "", TextStyle.On(Theme.Green, 20)).Object.Add<SuperButtonTextHandler>());
        Layer("Icon", static layer => layer.Picture(16, 10, Icons.Picture(Icon.Coin, 30)).Object.Add<SuperButtonImageHandler>());
        SuperToggleGroup group = page.Add<SuperToggleGroup>();
        string[] names = ["Plain", "Off", "Held", "One", "Two", "Coin"];
        for (int index = 0; index < names.Length; index++)
        {
            SceneObject item = page.AddRect("Button", 16 + index * 116, 296, 108, 56);
            // Buttons 3 and 4 are toggles and share a group, which the next line sets for them
            // alone. SetUp takes the base type, so it fits both kinds.
            SuperButton button = index is 3 or 4 ? item.Add<SuperToggle>(SetUp) : item.Add<SuperButton>(SetUp);
            (button as SuperToggle)?.Group = group;
            button.SetContent(new SuperButtonText(names[index]));
            button.Interactable = index != 1;
            // The pointer enters and goes down but is never lifted here, which keeps this button
            // in its pressed look.
            if (index == 2)
            {
                button.OnPointerEnter();
                button.OnPointerDown();
            }

            if (index == 5)
            {
                // This button has been given its text already and now gets an image too, for the
                // layer with the image handler.
                button.SetContent(new SuperButtonImage(Icons.Picture(Icon.Coin, 30)));
            }
        }

        void SetUp(SuperButton button) => button.Config = config;

        void Layer(string name, Action<SceneObject> fill)
        {
            SceneObject layer = templates.AddRect(name);
            fill(layer);
            config.SortedVisuals.Add(layer.Add<SuperButtonVisual>());
        }
    }

    private static void AddImages(SceneObject page)
    {
        for (int index = 0; index < 4; index++)
        {
            var direction = (ImageSlicedFilled.FillDirection)index;
            SceneObject bar = page.AddRect("Bar", 16 + index * 174, 372, 166, 50);
            ImageSlicedFilled image = bar.Add<ImageSlicedFilled>(image =>
                (image.Picture, image.Border, image.Overhang, image.Direction) = (s_bar.Picture, s_bar.Border, s_bar.Overhang, direction));
            // Half a sine around a half keeps the amount between 0 and 1. The direction's hash
            // shifts the phase, so that the bars do not fill in step.
            bar.Add<Mover>(mover => mover.Move = time => image.FillAmount = .5f + .5f * MathF.Sin(time + direction.GetHashCode()));
        }

        for (int index = 0; index < 3; index++)
        {
            page.AddRect("Extended", 16 + index * 232, 434, 222, 44).Add<ImageSlicedExtended>(image =>
            {
                (image.Picture, image.Border) = (s_ribbon, new Box(36, 0, 36, 0));
                // At a width of 222 the borders leave 150 for a middle part painted 48 wide. The
                // first ribbon stretches it and the jewel with it; the other two keep its size and
                // place it at .5 and .8.
                image.KeepCenterSize = index == 0 ? ImageSlicedExtended.SlicedKeepCenterSize.None
                    : ImageSlicedExtended.SlicedKeepCenterSize.KeepHorizontal;
                (image.KeepCenterPositionX, image.FillCenter) = (index == 1 ? .5f : .8f, true);
            });
        }
    }

    private static void AddMasks(SceneObject page)
    {
        // Solid up to .6 of the radius, which is 36 units, then fading to nothing at 60. Clamp
        // carries the transparent end on into the corners.
        Picture ring = new("Ring", new Box(0, 0, 120, 120), static canvas =>
        {
            using var paint = new SkiaSharp.SKPaint
            {
                Shader = SkiaSharp.SKShader.CreateRadialGradient(
                    new(60, 60), 60, [SkiaSharp.SKColors.White, SkiaSharp.SKColors.White, SkiaSharp.SKColors.Transparent], [0, .6f, 1],
                    SkiaSharp.SKShaderTileMode.Clamp),
            };
            canvas.DrawPaint(paint);
        });
        for (int index = 0; index < 5; index++)
        {
            SceneObject place = page.AddRect("Mask", 16 + index * 140, 506, 128, 128);
            SoftMask mask = place.Add<SoftMask>(mask =>
            {
                // The five masks are a ring, the ring inverted, a sliced card, no sprite at all,
                // and a ring that holds a second one. The modes and borders of the unsliced ones
                // are left at their default.
                mask.Sprite = index == 3 ? null : index == 2 ? s_card.Picture : ring;
                (mask.SpriteBorderMode, mask.SpriteBorder) = index == 2 ? (SoftMask.BorderMode.Sliced, s_card.Border) : default;
                mask.InvertMask = index == 1;
            });
            SceneObject inside = place;
            if (index == 4)
            {
                // Shifted by 20, the inner ring covers the outer one only in part, and what is
                // inside has to pass through both.
                inside = place.AddRect("Inner", 20, 0, 128, 128);
                inside.Add<SoftMask>(inner => inner.Sprite = ring);
            }

            // The picture sticks out 10 beyond the place on each side, so the edge one sees is the
            // mask's and not its own.
            SceneObject picture = inside.AddRect("Picture", -10, -10, 148, 148).Fill(Panels.Card(Theme.Blue));
            picture.Add<SoftMaskable>();
            Sprite icon = picture.Icon(74, 74, 110, Icon.Mutant + index);
            // The icon is drawn by an object of its own and gets its own SoftMaskable, besides the
            // one on the picture.
            icon.Object.Add<SoftMaskable>();
            icon.Object.Add<Mover>(mover => mover.Move = time => icon.Object.Angle = time * 40);
        }
    }

    private static void AddEffects(SceneObject page)
    {
        Show<UIDesaturate>(0, static (effect, time) => effect.Desaturate = .5f + .5f * MathF.Sin(time * 2));
        // Nothing is set here, so the effect shows with the values it starts with.
        Show<UIDesaturate>(1, static (_, _) => { });
        Show<UIReplaceColour>(2, static (effect, _) => effect.ReplaceColour = Theme.Plum);
        for (int mode = 0; mode < 4; mode++)
        {
            // The function below runs again and again after the loop has ended. A for loop has one
            // variable for all rounds, so without this copy the four sheens would all read 4.
            int own = mode;
            // Modes 0 to 2 go through three blends; mode 3 has blend 0 again, but masked. The
            // remainder of the time by 1 runs the sheen from 0 towards 1 and starts it over.
            Show<UISheen>(3 + mode, (effect, time) =>
            {
                (effect.Blend, effect.SheenMasked, effect.SheenValue) = ((UISheen.BlendMode)(own % 3), own == 3, time % 1);
                (effect.SheenThickness, effect.SheenColour) = (30, Colour.White.WithAlpha(.8f));
            });
        }

        for (int angle = 0; angle < 7; angle++)
        {
            // Seven angles from 0 to 270. Multiplying with a white card leaves the gradient's own
            // colours to be seen.
            page.Plate(16 + angle * 99, 752, 90, 60, Panels.Card(Colours.White)).Add<UIGradient>(gradient =>
                (gradient.StartColour, gradient.EndColour, gradient.Angle, gradient.Blend) =
                    (Theme.Amber, Theme.Purple, angle * 45, UIGradient.VertexColourBlend.Multiply));
        }

        // Puts the effect on the card and a second one on the icon, each driven by its own mover,
        // so both a sliced plate and a plain picture are tried. Seven columns of 90, 99 apart, end
        // at 700.
        void Show<T>(int column, Action<T, float> move) where T : UIMaterialModifierHandler, new()
        {
            SceneObject item = page.AddRect("Effect", 16 + column * 99, 648, 90, 90).Fill(Panels.Card(Theme.Green));
            T effect = item.Add<T>();
            item.Add<Mover>(mover => mover.Move = time => move(effect, time));
            T other = item.Icon(45, 43, 64, Icon.Chest).Object.Add<T>();
            other.Object.Add<Mover>(mover => mover.Move = time => move(other, time));
        }
    }

    private static void AddRest(SceneObject page)
    {
        // A dark page with a hole.
        SceneObject shaded = page.Card(16, 828, 330, 200);
        shaded.Figure(165, 190, Raccoon.Figure(RaccoonPose.Greeting), .5f);
        SceneObject hole = shaded.AddRect("Hole", 105, 30, 0, 0);
        hole.Add<Sprite>(static sprite => sprite.Picture = Tiles.Tile(Theme.Gold, 120));
        // The tile serves as the shape of the hole and is not itself drawn.
        hole.Add<InverseStencilMaskHole>(static hole => hole.HidesGraphics = true);
        // Added after the figure and the hole, so that it covers the figure. An alpha of 200 out
        // of 255 leaves what lies beneath faintly visible.
        shaded.AddRect("Shade").Add<InverseStencilMaskFill>(static fill => fill.Colour = new Colour(36, 22, 64, 200));

        // Faces that a stage of their own draws.
        var stage = new SceneObject("Stage") { Position = new Vector2(-5000) };
        // The stage stands far off the page, so its sprites are not seen there. With a limit of
        // one portrait a frame, the three faces need at least three frames to appear.
        Faces faces = stage.Add<Faces>(faces =>
        {
            (faces.Camera, faces.MaxPortraitRenderPerFrame) = (stage.Add<PortraitCamera>(), 1);
            // The name has to match the one asked for in GetPortraitTexture, and the size equals
            // that of the views on the page.
            faces.SizeProfiles.PortraitSizes.Add(new("Card", 110, 110));
        });
        for (int index = 0; index < 3; index++)
        {
            // Steps of 3 give each portrait another icon and so another key, or they would count
            // as the same face.
            PortraitTextureData portrait = faces.GetPortraitTexture(new FaceData(Icon.Leaf + index * 3), "Card", true)!;
            page.AddRect("Portrait", 360 + index * 116, 828, 110, 110).Add<TextureView>(view => view.Texture = portrait.Texture);
        }

        SceneObject timer = page.Well(360, 950, 344, 40);
        SmartText time = Rich(timer, 0, 0, 344, "");
        // The picture set is in place before the timer text is added, which writes a glyph before
        // the time.
        time.imageSet = new InlineImageSet(new AInlineImageSet.InlineImageInfo
        { Key = "Timer", Image = Icons.Picture(Icon.Clock, 24), MatchingGlyphHeight = 22, Pivot = new Vector2(0, .8f) });
        // The end lies 3725 seconds after now on the game's clock, which is 1 hour, 2 minutes and
        // 5 seconds, so hours, minutes and seconds are all in use.
        time.Object.Add<TimerLocaliseText>(static text => (text.Mode, text.UseShort) = (TimerLocaliseText.TimerUIMode.GlyphPrefix, true))
            .SetTimer(new OfflineTimeModel(Time.UtcNow.ToEpochTimestamp() + 3725));
        page.Text(360, 996, 160, 32, "", TextStyle.Body).Object.Add<FPSCounter>();
        Label console = page.Well(16, 1044, 688, 220).Text(12, 8, 664, 200, "",
            TextStyle.Body with { Wraps = true, Anchor = TextAnchor.UpperLeft });
        // The label is both the place for the log's text and the way to its panel, the well it was
        // put into.
        console.Object.Add<ConsoleViewer>(viewer => (viewer.Text, viewer.Panel, viewer.MaxLogs) = (console, console.Object.Parent!, 8));
    }

    private static SmartText Rich(SceneObject parent, float x, float y, float width, string text) =>
        parent.AddRect("Rich", x, y, width, 36).Add<SmartText>(label =>
            (label.text, label.fontSize, label.color, label.alignment) = (text, 22, Theme.Ink, TextAnchor.MiddleCentre));

    /// <summary>
    /// Tells the portrait manager which face is wanted. The icon is the key as well as the order,
    /// so two values with the same icon are the same portrait.
    /// </summary>
    private readonly record struct FaceData(Icon Icon) : IPortraitVisualData<FaceData, Icon>
    {
        public Icon GetHash() => Icon;

        public int CompareTo(FaceData other) => Icon.CompareTo(other.Icon);
    }

    /// <summary>
    /// Supplies what the base class draws: a fixed background and one subject whose picture changes
    /// with each face. The base class decides when to call the overrides.
    /// </summary>
    private sealed class Faces : APortraitManager<Faces, FaceData, Icon>
    {
        private Sprite m_back = null!;
        private Sprite m_subject = null!;

        protected override void OnCreated()
        {
            base.OnCreated();
            // The back is created before the subject, to lie behind it. Its offset of -95 is half
            // of 190, which centres the tile on the stage.
            m_back = new SceneObject("Back", Object).Add<Sprite>(static sprite =>
                (sprite.Picture, sprite.Offset) = (Tiles.Tile(Theme.Purple, 190), new Vector2(-95)));
            m_subject = new SceneObject("Subject", Object).Add<Sprite>();
        }

        /// <summary>
        /// The back is the same for each face, so just the subject is exchanged before it is shown.
        /// </summary>
        protected override void OnPrepareAndShowBackground(FaceData visualData) =>
            m_subject.Picture = Icons.Picture(visualData.Icon, 130);

        protected override void OnShowPortrait() => m_subject.Enabled = true;

        /// <summary>
        /// The subject alone is switched off; the back stays enabled between portraits.
        /// </summary>
        protected override void OnHidePortrait() => m_subject.Enabled = false;
    }

    /// <summary>
    /// Draws a texture over the object's rectangle. It needs an object made with a rectangle, and a
    /// texture set before the first drawing, as neither is checked.
    /// </summary>
    private sealed class TextureView : Component, IVisual
    {
        public Texture Texture { get; set; } = null!;

        public void Draw(DrawList list) => list.Add(Texture, Object.Rect!.Box, Object.World, Colour.White);
    }
}
