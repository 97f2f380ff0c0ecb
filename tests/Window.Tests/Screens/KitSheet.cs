using Engine;
using Engine.Interface;

namespace Window.Tests.Screens;

/// <summary>Every part of the kit in its states, to be looked at beside each other.</summary>
internal static class KitSheet
{
    public static void Open()
    {
        Canvas canvas = Kit.Canvas("Kit", "AlertPop");
        World.Compose(() => canvas.With(Kit.Surface(Surfaces.Box(Colour.Parse("#E9D9B8"), 0), Left(), Right()).Fill()));
    }

    private static RectTransform Left()
    {
        RectTransform sheet = Kit.Group().At(0, 0, 640, 720);
        (Colour Colour, string Text)[] buttons =
            [(Theme.Teal, "Adopt"), (Theme.Sand, "Not now"), (Theme.Coral, "Scold"), (Theme.Mustard, "Shop")];
        for (int i = 0; i < 4; i++)
        {
            Button off = Kit.Button(buttons[i].Text, buttons[i].Colour);
            off.Interactable = false;
            sheet.With(Kit.Button(buttons[i].Text, buttons[i].Colour).At(20 + i * 125, 16, 112, 46), off.At(20 + i * 125, 76, 112, 46));
        }

        Button price = Kit.PriceButton("", Theme.Teal), both = Kit.PriceButton("Build it", Theme.Sand);
        price.Face().ShowPrice(640);
        both.Face().ShowPrice(2400, "GM");
        TabRow tabs = Kit.Tabs().At(20, 250, 380, 66), side = Kit.SideTabs().At(430, 240, 200, 140);
        tabs.Show([new("Living", "tab-FurnLiving"), new("Study", "tab-FurnStudy"), new("Sale", "tab-sale", News: 3)]);
        side.Show([new("Bugs", "goal-finds", Share: 0.4f), new("Photos", "video", News: 2, Note: "New")]);
        Badge badge = Kit.Badge().At(372, 190, 24, 24);
        badge.Count = 3;
        Toggle on = Kit.Switch();
        on.SetSilently(true);
        Slider slider = Kit.Slider().At(40, 405, 170, 36);
        slider.Value = 0.6f;
        InputField name = Kit.Field("Your name").At(20, 460, 200, 46), written = Kit.Field().At(240, 460, 200, 46);
        written.SetSilently("Milo Mar");
        ImageStatBar stars = Kit.Stars(18).At(390, 345, 100, 18);
        stars.SetHalfImagesFull(7);
        Stickers likes = Kit.Stickers().At(20, 520, 330, 30);
        likes.Show(["thunder", "soup", "warm bread", "old maps", "geese"]);
        return sheet.With(
            price.At(20, 136, 150, 48),
            Kit.Button("Marry", Theme.Teal, icon: "rings").At(190, 136, 170, 48),
            both.At(380, 136, 230, 48),
            Kit.Round("phone", Theme.Mustard, 28).At(20, 196, 56, 56).Hidden(),
            Kit.Close().At(410, 196, 42, 42),
            Kit.Arrow(-1).At(470, 194, 42, 46),
            Kit.Arrow(1).At(524, 194, 42, 46),
            badge,
            Kit.Round("phone", Theme.Mustard, 28).At(290, 190, 56, 56),
            tabs,
            side,
            Kit.Paper(radius: 0, lip: 0).At(20, 316, 390, 10),
            Kit.Bar().Filled(0.65f).At(20, 346, 160, 14),
            Kit.Bar(Theme.Coral).Filled(0.12f).At(200, 346, 160, 14),
            slider,
            on.At(240, 405, 66, 34),
            Kit.Switch().At(330, 405, 66, 34),
            Timer().At(420, 408, 130, 30),
            Coins().At(570, 405, 64, 34),
            stars,
            name,
            written,
            likes,
            Kit.Chip("Happy", "mood-Happy").At(370, 522, 100, 28),
            Kit.Chip("Starving", "mood-Starving", ChipTone.Bad).At(480, 522, 100, 28),
            Kit.Fact("calendar", "29 years", "Feels like 28").At(20, 566, 300, 54),
            Kit.Fact("heart", "Wants children").At(336, 566, 290, 54),
            Kit.Toast("trophy", "Goal reached: Full house", "120 coins").At(20, 636, 400, 66),
            Kit.Pinwheel().At(450, 636, 66, 66),
            Kit.Medal("gift", Theme.Mustard, 36).At(540, 632, 72, 72));
    }

    private static Panel Timer()
    {
        Panel timer = Kit.Timer(out Label time);
        time.Text = "5 h 20 min";
        return timer;
    }

    private static Panel Coins()
    {
        Panel pill = Kit.Pill("coin", out Label value);
        value.Text = "480";
        return pill;
    }

    private static RectTransform Right()
    {
        RectTransform sheet = Kit.Group().At(640, 0, 640, 720);
        StoreCard main = Kit.StoreCard().Show(Kit.FindPicture("gift"), "Sofa", halfStars: 7).Offer(isForSale: true).OnSale("-50 %");
        main.IsMain = true;
        StoreCard[] cards =
        [
            Kit.StoreCard().Show(Kit.FindPicture("bowl"), "Bed", halfStars: 5).Offer(isForSale: true), main,
            Kit.StoreCard().Show(Kit.FindPicture("cabinet"), "Table", halfStars: 9).Offer(isForSale: false, "generation"),
            Kit.StoreCard().Show(Kit.FindPicture("video"), "Television", "Loud").Offer(isForSale: false),
        ];
        string[] captions = ["420", "640", "Generation 4", "You have this"];
        for (int i = 0; i < 4; i++)
        {
            ButtonFace face = cards[i].Button.Face();
            face.Price!.Text = captions[i];
            if (i > 1)
                face.SetIcon(null);
            sheet.With(cards[i].At(14 + i * 156, 30, 144, 280));
        }

        Panel say = Kit.Bubble(out Label text, 40, 30);
        text.Text = "The cat denies it.";
        return sheet.With(
            Kit.Window(Accent.People, 30).At(20, 340, 130, 70),
            Kit.Window(Accent.Garden, 30).At(170, 340, 130, 70),
            Kit.Ribbon("Post", 470, 336, 160, Theme.Sky, 44, 23),
            Kit.Sign("Goals", 430, 410, 160, 46, 23, hangs: false),
            Kit.Awning("Pets", Theme.Leaf, 20, 490, 600, 40, 23),
            Kit.Portrait(44).At(30, 580, 88, 88),
            Kit.Photo("Milo", 40, contents: Kit.Wallpaper(Colour.Parse("#F9D9A0"), Colour.Parse("#D9A273"))).At(150, 560, 140, 150),
            say.At(320, 580, 300, 64));
    }
}
