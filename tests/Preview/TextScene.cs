/*
 * Lays out one page of text samples, from the top down: scripts, rimmed numbers, wrapped
 * paragraphs, fitted labels and anchors, inline markup, then turned, sized and shifted words.
 * Compose calls the Add methods in that order, and each puts its block at fixed coordinates under
 * the same canvas, so a block that grows can run into the next one. Write makes the labels and
 * AddCard the cards behind them, which are added first. AddRich alone uses a SmartText, with tags
 * of another form.
 */
using System.Numerics;
using BrakmorTolvin.Art;
using BrakmorTolvin.Engine;
using BrakmorTolvin.UI;
using SkiaSharp;

namespace BrakmorTolvin.Preview;

/// <summary>Every script, style, alignment and way of fitting a text.</summary>
internal static class TextScene
{
    private static readonly (string Name, string Text)[] s_scripts =
    [
        ("Latin", "Žluťoučký kůň — ¡Qué año! Đặng ß œ Ğış €"),
        ("Greek", "Κέρδισε 250 διαμάντια σήμερα!"),
        ("Cyrillic", "Съешь ещё этих мягких булок, Їжак"),
        ("Hebrew", "שלום, 25 יהלומים (חדש!) בשבילך"),
        ("Arabic", "اجمع الأرباح الآن 25 (جديد!) لا إله"),
        ("Thai", "รับเพชรฟรีทุกวัน ที่นี่ ปู่ น้ำ ผู้"),
        ("Hindi", "मुफ़्त हीरे प्राप्त करें, श्रेणी क्षत्रिय र्कि"),
        ("Chinese", "收集利润，升级房间！获得免费钻石"),
        ("Japanese", "利益を集めて、部屋をアップグレード！"),
        ("Korean", "수익을 모아 방을 업그레이드하세요!"),
    ];

    public static void Compose()
    {
        SceneObject top = Canvas.Create("Text");
        AddCard(top, 10, 10, 700, 1260, Theme.Cream);
        // Rows are 34 apart. The tenth begins at 24 + 9 * 34 = 330 and ends at 360, just above the
        // card of numbers at 370; an eleventh would run into it.
        for (int index = 0; index < s_scripts.Length; index++)
        {
            Write(top, 24, 24 + index * 34, 110, 30, s_scripts[index].Name, Theme.Type.Smallest, Theme.MutedText, TextAnchor.MiddleLeft);
            Write(top, 124, 24 + index * 34, 570, 30, s_scripts[index].Text, Theme.Type.Name, Theme.Ink, TextAnchor.MiddleLeft);
        }

        AddNumbers(top);
        AddWrapped(top);
        AddFitted(top);
        AddRich(top);
        AddTurned(top);
    }

    private static void AddNumbers(SceneObject top)
    {
        AddCard(top, 20, 370, 680, 150, Theme.DeepPlum);
        // Three labels share this one look, so its rim is measured from the Cash size for the two
        // Title lines as well.
        var rim = new LetterLook(Theme.RimOf(Theme.Purple), Theme.Type.Rim(Theme.Type.Cash), 3);
        Write(top, 30, 376, 660, 60, "999.99 Quinquagintillion", Theme.Type.Cash, Theme.GoldOnDark, TextAnchor.MiddleCentre).Look = rim;
        // This line and the next are right-aligned in boxes of the same x and width, so their ends
        // must meet, and a difference between narrow and wide digits shows on the left.
        Write(top, 30, 436, 330, 40, "111.11 T", Theme.Type.Title, Colour.White, TextAnchor.MiddleRight).Look = rim;
        Write(top, 30, 472, 330, 40, "808.08 T", Theme.Type.Title, Colour.White, TextAnchor.MiddleRight).Look = rim;
        Write(top, 380, 436, 300, 40, "+12.5 M / s", Theme.Type.Price, Theme.GainOnDark, TextAnchor.MiddleLeft);
        Write(top, 380, 472, 300, 40, "<size=30>Big</size> <color=#f8e16b>gold</color> <b>bold</b> <i>slanted</i>", Theme.Type.Body,
            Colour.White, TextAnchor.MiddleLeft);
    }

    private static void AddWrapped(SceneObject top)
    {
        // Thai is written without spaces between words, so its sample carries zero-width spaces
        // (U+200B) to mark where a line may break. The Chinese one has no such marks, and the
        // Arabic one runs from right to left.
        string[] texts =
        [
            "The raccoon professor needs a bigger laboratory before the comet comes.",
            "教授在彗星到来之前需要一个更大的实验室，请尽快升级 10 级的房间！",
            "ศาสตราจารย์\u200Bต้องการ\u200Bห้องทดลอง\u200Bที่\u200Bใหญ่ขึ้น\u200Bก่อนที่\u200Bดาวหาง\u200Bจะมาถึง\u200Bโลก\u200Bของเรา",
            "يحتاج البروفيسور إلى مختبر أكبر قبل أن يصل المذنب إلى الأرض.",
        ];
        for (int index = 0; index < texts.Length; index++)
        {
            // Cards 165 wide stand 171 apart, so four reach from 20 to 698.
            float x = 20 + index * 171;
            AddCard(top, x, 530, 165, 130, 0xFFFFFF);
            TextAnchor anchor = index is 0 or 3 ? TextAnchor.UpperLeft : TextAnchor.MiddleCentre;
            Write(top, x + 10, 538, 145, 114, texts[index], Theme.Type.Body, Theme.Ink, anchor).Overflow = HorizontalWrapMode.Wrap;
        }
    }

    private static void AddFitted(SceneObject top)
    {
        // The words get longer while the place stays 145 wide, so the samples go from one that
        // needs little room to one that has to shrink or be cut. SmallestSize sets the limit for
        // shrinking.
        string[] texts = ["Kaufen", "Jetzt aufwerten", "Geschwindigkeitsverbesserung", "Geschwindigkeitsverbesserung kaufen und behalten"];
        for (int index = 0; index < texts.Length; index++)
        {
            float x = 20 + index * 171;
            AddCard(top, x, 670, 165, 56, Theme.Green);
            Label label = Write(top, x + 10, 670, 145, 52, texts[index], Theme.Type.Price, Colour.White, TextAnchor.MiddleCentre);
            label.Look = new LetterLook(Theme.RimOf(Theme.Green), Theme.Type.Rim(Theme.Type.Price), 2);
            label.SmallestSize = 12;
        }

        for (int anchor = 0; anchor < 9; anchor++)
        {
            float x = 20 + anchor * 76;
            AddCard(top, x, 736, 70, 70, 0xFFFFFF);
            // The loop number itself is cast to the anchor and written out, so "Ag4" shows the
            // anchor whose value is 4.
            Write(top, x + 4, 740, 62, 62, "Ag" + anchor, Theme.Type.Body, Theme.Ink, (TextAnchor)anchor);
        }
    }

    private static void AddRich(SceneObject top)
    {
        // The circle of radius 9 leaves one unit free inside the 20 by 20 box, room for its
        // smoothed edge.
        var coin = new Picture("Text coin", new Box(0, 0, 20, 20), static canvas =>
        {
            using var paint = new SKPaint { IsAntialias = true, Color = new SKColor(0xFFFFC928) };
            canvas.DrawCircle(10, 10, 9, paint);
        });
        AddCard(top, 20, 816, 680, 120, Theme.Plum);
        top.AddRect("Rich", 36, 824, 648, 104).Add<SmartText>(text =>
        {
            // The key has to match the name in the img tag of the text below, or the tag finds no
            // picture.
            text.imageSet = new InlineImageSet(new AInlineImageSet.InlineImageInfo
            {
                Key = "coin",
                Image = coin,
                MatchingGlyphHeight = 20,
                Pivot = new Vector2(0, 0.85f)
            });
            text.fontSize = 22;
            text.alignment = TextAnchor.MiddleCentre;
            // A bare less-than sign would look like the start of a tag, so the text writes it as a
            // tag of its own, between the 3 and the 4.
            text.text = "Collect <img=coin/> <c=#FFC928>250 coins</c>, <s=1.6><b>twice</b></s> the <i>usual</i> price, 3 <lt/> 4, before the <c=lime>green</c> lamp goes out and <s=0.7>nobody</s> sees.";
        });
    }

    private static void AddTurned(SceneObject top)
    {
        for (int index = 0; index < 5; index++)
        {
            Label label = Write(top, 20 + index * 136, 960, 130, 60, "Turned", Theme.Type.Price, Theme.Red, TextAnchor.MiddleCentre);
            // The angle goes from 0 to 48 and the scale from 0.7 to 1.7. Both are set on the
            // object, while the label keeps its box of 130 by 60.
            label.Object.Angle = index * 12;
            label.Object.Scale = new Vector2(0.7f + index * 0.25f);
        }

        for (int size = 10; size <= 46; size += 4)
        {
            // Sizes 10 to 30 fill the first row and 34 to 46 the second. The division is between
            // whole numbers and exact, as sizes go up by 4: size 18 is in column 2, at 20 + 2 *
            // 112 = 244.
            float x = size < 34 ? 20 + (size - 10) / 4 * 112 : 20 + (size - 34) / 4 * 170;
            Write(top, x, size < 34 ? 1060 : 1100, 110, 40, "Size " + size, size, Theme.Ink, TextAnchor.MiddleLeft);
        }

        for (int step = 0; step < 8; step++)
        {
            // Each copy begins an eighth of a unit further past a whole number than the one
            // before: 20.125, 105.25, 190.375 and so on up to 616. Thin letters make uneven
            // placing between whole units easy to see.
            Write(top, 20.125f + step * 85.125f, 1160, 80, 30, "lill Will", Theme.Type.Body, Theme.Ink, TextAnchor.MiddleLeft);
        }
    }

    private static Label Write(SceneObject parent, float x, float y, float width, float height, string text, float size, Colour colour,
        TextAnchor anchor)
    {
        return parent.AddRect("Text", x, y, width, height).Add<Label>(label =>
            (label.Text, label.Size, label.Colour, label.Alignment) = (text, size, colour, anchor));
    }

    private static void AddCard(SceneObject parent, float x, float y, float width, float height, Colour colour)
    {
        // The name holds the width and height that the painting depends on. The colour is left out
        // because the card is painted white and the sprite adds it, so cards of equal name have
        // equal drawings.
        var picture = new Picture($"Text card {width} {height}", new Box(0, 0, width, height), canvas =>
        {
            using var paint = new SKPaint { IsAntialias = true, Color = SKColors.White };
            canvas.DrawRoundRect(0, 0, width, height, 14, 14, paint);
        });
        var item = new SceneObject("Card", parent) { Position = new Vector2(x, y) };
        item.Add<Sprite>(sprite => (sprite.Picture, sprite.Colour) = (picture, colour));
    }
}
