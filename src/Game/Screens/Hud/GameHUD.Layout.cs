/*
 * Builds the HUD's widgets and hands them to the code that switches them later. Create makes the
 * canvas, adds the HUD, the menu controller and the slide animation, then calls Layout. Layout has
 * one method build each group, stacks the groups on the canvas and registers those that slide away
 * with HudDisplay. The builders store widgets in fields that SetHUD and the event handlers use
 * without null checks, so a builder that is dropped or leaves its field unset breaks them.
 */
using Engine;
using Engine.Interface;
using Engine.Text;

/// <content>Each group is anchored to its own edge, so that the centre stays clear at any window size.</content>
public sealed partial class GameHUD
{
    private Label coins = null!, _coinMax = null!, _StatsText = null!;
    /// <summary>
    /// The icon is the whole notice, switched by whether there is something to answer; the face is
    /// its visible child, which BlinkIcons turns on and off.
    /// </summary>
    private SceneObject _emailIcon = null!, _emailFace = null!;
    private SceneObject _phoneIcon = null!, _phoneFace = null!;
    private SceneObject _StatsObj = null!;
    /// <summary>
    /// The group of buttons that open the inventory, not the InventoryBar itself.
    /// </summary>
    private SceneObject _inventoryBar = null!;
    private SceneObject _pantryButton = null!;
    /// <summary>
    /// SetHUD switches these three together, on for a trip and off elsewhere.
    /// </summary>
    private SceneObject _tripBar = null!, _tripSpace = null!, _tripTools = null!;
    private SceneObject _offers = null!;
    private SceneObject _resortGroup = null!;
    private SceneObject _furnSetsButton = null!;
    private Badge _menuNotification = null!, _storeNotification = null!;
    private Button _storeButton = null!, _bankButton = null!, _decorated = null!;
    private FamilyTripIcon _gotoTripButton = null!;
    private ScoldButton _scold = null!;
    private PraiseButton _praise = null!;

    /// <summary>Creates a scene's HUD, including the selection panel.</summary>
    public static GameHUD Create(Transform? parent = null) => World.Compose(() =>
    {
        Canvas canvas = Kit.Canvas("HUD", order: 0);
        if (parent is not null)
            canvas.Transform.SetParent(parent, keepWorldPlace: false);
        GameHUD hud = canvas.Owner.Add<GameHUD>();
        NewMenuController menus = canvas.Owner.Add<NewMenuController>();
        menus.profileMenu = ProfileMenu.Create(parent).Owner;
        menus.petProfileMenu = PetProfileMenu.Create(parent).Owner;
        hud.Layout(canvas, canvas.Owner.Add<HudDisplay>());
        return hud;
    });

    private void Layout(Canvas canvas, HudDisplay display)
    {
        // Kept in locals because each group is needed twice: as a child of the canvas and, for
        // most, in a HudDisplay group.
        RectTransform money = Money(), news = News(), tools = Tools(), hand = Hand(), offers = Offers();
        var panel = VillagerSelectionAndReportController.Make(this);
        var trip = TripBar.Create();
        _tripBar = trip.Owner;
        TodoListIcon todo = TodoListIcon.Make().Pin(1, 1, -22, -102, 250, 190);
        // Ends decorating. It isn't registered with HudDisplay, as it has to stay in view while
        // the rest is slid away.
        _decorated = Kit.Button("uiSettingsDone", Theme.Teal, static () => InventoryBar.SetOpen(false), "check-light", 24);
        canvas.With(
            Stats(),
            offers,
            trip.Fill().Hidden(),
            panel,
            hand,
            tools,
            InventoryBar.Make(),
            money,
            news,
            todo,
            _decorated.Pin(1, 1, -32, -22, 200, 64).Hidden());
        // Add records the present position as the resting place, so the elements must be pinned
        // before this. Money isn't added, which keeps the balances in view when the HUD hides.
        display.TopRight.Add(news);
        display.Right.Add(todo);
        // The list is 250 wide and 22 from the edge, so it must travel more than 272 to disappear;
        // the default of 160 would leave part of it on screen.
        display.Right.Offset = 300;
        display.Left.Add(offers);
        display.BotLeft.Add(hand);
        display.Bottom.Add(panel);
        display.BotRight.Add(tools);
    }

    private RectTransform Money()
    {
        Panel food = Balance("food", Currency.Food, 100), petFood = Balance("petfood", Currency.PetFood, 100);
        RectTransform bar = Kit.Group(
            Balance("coin", Currency.Coins, 150).At(34, 18, 150, 34),
            food.At(205, 18, 102, 34),
            petFood.At(328, 18, 102, 34),
            _coinMax = Kit.Text("", 15, Theme.White, TextAlign.Centre).Outlined().At(34, 60, 150, 20),
            ApprovalDisplay.Create().At(500, 18, 124, 34),
            Saving().At(436, 12, 46, 46)).Pin(0, 1, 0, 0, 620, 90);
        bar.Owner.Add<CurrencyTopBar>().m_holderFood = food.Owner;
        return bar;
    }

    /// <summary>
    /// The place given here is provisional, since Money positions each pill again.
    /// </summary>
    private Panel Balance(string icon, string currency, float width)
    {
        Panel pill = Kit.Pill(icon, out Label value);
        // Coins are written by UpdateCurrencyDisplay, which also handles their maximum; other
        // currencies get a component of their own for their label.
        if (currency == Currency.Coins)
            coins = value;
        else
            pill.Owner.Add(new CurrencyDisplay { m_currency = currency, m_text = value });
        return pill.At(0, 0, width, 34);
    }

    private static RectTransform Saving()
    {
        Image wheel = Kit.Pinwheel().Fill().Hidden();
        RectTransform place = Kit.Group(wheel);
        // The pinwheel must carry a Turning component, because the result is taken as not null.
        place.Owner.Add(new SavingIndicator { m_loadingIndicator = wheel.Owner, m_loadingTween = wheel.Owner.Get<Turning>()! });
        return place;
    }

    private RectTransform News()
    {
        Block mail = Notice("mail", Theme.Sky, "uiHudMail", out _emailFace);
        Block phone = Notice("phone", Theme.Mustard, "uiHudPhone", out _phoneFace);
        _emailIcon = mail.Owner;
        _phoneIcon = phone.Owner;
        // The controller is looked up at the click rather than now, and without one the click does
        // nothing. Mail and phone start hidden until their handlers show them.
        return Kit.Group(
            Kit.Round("menu", Theme.Coral, 28, () => NewMenuController.instance?.openMenuMenu()).Tooltip("uiHudMenu")
                .With(_menuNotification = Kit.Badge().Pin(1, 1, 8, 8, 24, 24).Hidden()).Pin(1, 1, -18, -20, 56, 56),
            mail.Pin(1, 1, -88, -20, 56, 56).Hidden(),
            phone.Pin(1, 1, -158, -20, 56, 56).Hidden()).Pin(1, 1, 0, 0, 240, 100);
    }

    // An email or phone notice. It isn't clickable: someone in the house has to answer.
    private static Block Notice(string icon, Colour colour, string name, out SceneObject face)
    {
        Panel look = Kit.Surface(Surfaces.Button(colour, 28, WidgetState.Rest), Kit.Picture(icon).Middle(38, 38)).Fill();
        face = look.Owner;
        // The tooltip stays while the face blinks.
        Block notice = Kit.Make<Block>("Notice").With(look).Tooltip(name);
        // With a clear block nothing is left to see while the face is off.
        notice.Colour = Colour.Clear;
        return notice;
    }

    private RectTransform Offers()
    {
        StackLayout column = Kit.Column(10);
        // Set before the offers are created, because they receive it. SetHUD later finds
        // ComboToast and FirstTimeOffer through this object.
        _offers = column.Owner;
        // On a trip, the funds and points are above.
        RectTransform space = Kit.Group().PreferredSize(100, 72);
        _tripSpace = space.Owner;
        return column.With(
            space.Hidden(),
            _gotoTripButton = FamilyTripIcon.Create(),
            ComboToast.Create(_offers),
            FirstTimeOffer.Create(_offers),
            VideoAd.Make()).Pin(0, 1, 0, -92, 100, 360).Rect();
    }

    private RectTransform Hand()
    {
        _praise = HeldTool<PraiseButton>("praise", Theme.Teal, "uiHudPraise");
        _scold = HeldTool<ScoldButton>("scold", Theme.Coral, "uiHudScold");
        Button tab = Kit.Arrow(-1).Tooltip("uiHudToolBar");
        RectTransform bar = Kit.Group(
            _praise.Pin(0, 0, 10, 118, 64, 64),
            _scold.Pin(0, 0, 10, 34, 64, 64),
            tab.Pin(0, 0, 76, 88, 36, 40).Scaled(0.7f)).Fill();
        bar.Owner.Add(new ToolBar { Tab = tab });
        // HudDisplay slides this outer group, while the ToolBar component sits on the inner one.
        return Kit.Group(bar).Pin(0, 0, 0, 0, 110, 200);
    }

    // A ring highlights the tool while the player holds it.
    private static T HeldTool<T>(string icon, Colour colour, string words) where T : ClickableItem, new()
    {
        // Reaches 9 beyond the 64-unit button on each side, 82 across, so a corner radius of 41
        // makes it a circle.
        Panel ring = Kit.Tray(Theme.Glow, 41).Fill(-9, -9, -9, -9).Hidden();
        // Made before the button, whose click handler is a method of this item.
        T item = Kit.Make<T>(words);
        Button button = Kit.Round(icon, colour, 32, item.OnPointerClick, 0.72f).Tooltip(words).Fill();
        item.status = words;
        item.container = ring.Owner;
        item.item = button.Face().Icon;
        button.Owner.Add(new ToolDrag { Tool = item });
        return item.With(ring, button);
    }

    private RectTransform Tools()
    {
        // The tooltip explains why the store is closed: SetHUD enables it only on a trip, when the
        // button can't be pressed.
        _storeButton = Kit.Round("store", Theme.Mustard, 40, () => NewMenuController.instance?.openStoreMenu(), 0.725f)
            .Tooltip("uiHudStoreAway");
        _bankButton = Kit.Round("bank", Theme.Rose, 29, () => NewMenuController.instance?.openBankMenu(), 0.76f);
        RectTransform things = InventoryButtons();
        Button home = Kit.Round("home", Theme.Sky, 29, GoHomeHandler, 0.76f);
        Button sets = Captioned(Kit.Round("furniture-sets", Theme.Plum, 29, OpenFurnitureSetsFT, 0.76f), "uiSetsTitle");
        _inventoryBar = things.Owner;
        _resortGroup = home.Owner;
        _furnSetsButton = sets.Owner;
        // Sits in the same place as the decorate button. SetHUD shows this group only on a trip
        // and the inventory buttons only off one, so they don't overlap.
        RectTransform trip = Kit.Group(sets.Pin(1, 0, -199, 44, 58, 58)).Fill().Hidden();
        _tripTools = trip.Owner;
        // Bank and home share a place as well: home shows only at the resort, where the bank is
        // hidden.
        return Kit.Group(
            Captioned(_storeButton, "uiHudStore")
                .With(_storeNotification = Kit.Badge(13).Pin(1, 1, 4, 4, 26, 26).Hidden())
                .Pin(1, 0, -20, 44, 80, 80),
            Captioned(_bankButton, "uiHudBank").Pin(1, 0, -123, 44, 58, 58),
            things,
            trip,
            Captioned(home, "uiHudHome").Pin(1, 0, -123, 44, 58, 58).Hidden()).Pin(1, 0, 0, 0, 420, 160);
    }

    private RectTransform InventoryButtons()
    {
        Button furniture = Kit.Round("hub-furniture", Theme.Oak, 29, static () => InventoryBar.SetOpen(true), 0.76f);
        Button pantry = Kit.Round("tab-FoodAndMedicine", Theme.Leaf, 29, OpenPantry, 0.76f);
        // Kept apart from its group because the resort has the decorate button but no pantry.
        _pantryButton = pantry.Owner;
        return Kit.Group(
            Captioned(furniture, "uiHudDecorate").Pin(1, 0, -199, 44, 58, 58),
            Captioned(pantry, "uiHudPantry").Pin(1, 0, -275, 44, 58, 58)).Fill();

        static void OpenPantry() => InventoryBar.Instance.ChangeTab(InventoryTabData.FoodAndMedicine);
    }

    /// <summary>
    /// The caption key also names the button. The text lies 10 to 30 units below the button, so one
    /// pinned 44 above the screen's edge has its caption end 14 above it.
    /// </summary>
    private static Button Captioned(Button button, string caption) =>
        button.Named(caption).With(Kit.Text(caption, 16, Theme.White, TextAlign.Centre).Outlined().Pin(0.5f, 0, 0, -30, 110, 20));

    private Panel Stats()
    {
        Panel sheet = Kit.Tray(Theme.Night.WithAlpha(0.8f), 14, _StatsText = Kit.Paragraph("", 15, Theme.White).Fill(14, 12, 14, 12));
        // Lets clicks through to whatever the sheet covers.
        sheet.TakesPointer = false;
        _StatsObj = sheet.Owner;
        return sheet.At(110, 100, 520, 230).Hidden();
    }
}
