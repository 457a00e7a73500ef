/*
 * Sends touches to areas and checks who hears of them, in which order and how often. A touch goes
 * to the topmost live area, whose Listener or DragItem reports through Hear; the collected text is
 * then compared as a whole, so that an extra or missing call fails too. The first part covers
 * presses and clicks, the middle one methods that a template names, and the last one drags, which
 * an item, a listener or the scroll view behind them may take. Much of it is about ends: a press
 * or drag must end once, even if its node disappears meanwhile.
 */
#include "engine/reflect/Tables.h"
#include "engine/reflect/Type.h"
#include "engine/ui/DragItem.h"
#include "engine/ui/Listener.h"
#include "engine/ui/ScrollView.h"
#include "tests/Thrown.h"
#include "tests/engine/storage/LogLines.h"
#include "tests/engine/ui/UiTest.h"

namespace {
class TouchesTest : public UiTest {
protected:
    /// Hears all that happens to the node, by its name.
    void Listen(const Ref<Node>& node) {
        // The handlers take the name from the node they are given, so one text tells both who was
        // touched and what happened.
        Ref<Listener> listener = Listener::Of(node);
        listener->onClick = [this](Ref<Node> clicked) { Hear(clicked->Name() + ":click"); };
        listener->onPress = [this](Ref<Node> pressed, bool down) { Hear(pressed->Name() + (down ? ":down" : ":up")); };
    }
    Ref<Node> MakeButton(const std::string& name, Vector2 place, int size = 100, int depth = 0) {
        Ref<Node> node = MakeArea(name, panel, place, size, size, depth);
        Listen(node);
        return node;
    }
};

TEST_F(TouchesTest, ClicksWhereTheFingerWentDownAndUp) {
    MakeButton("a", {0, 0});
    MakeButton("b", {200, 0});
    // A click needs a press and a release on the same area without leaving it for long in between.
    // The way of 12 and -9 is 15 units long and still counts as a tap. An area that the finger
    // merely reaches while down hears nothing, neither b in the third case nor a in the last.
    struct Case {
        std::vector<Vector2> way;
        std::string heard;
    } cases[] = {
        {{{0, 0}, {0, 0}}, "a:down a:up a:click"},
        {{{0, 0}, {12, -9}}, "a:down a:up a:click"},  // unsteady
        {{{0, 0}, {200, 0}}, "a:down a:up"},
        {{{0, 0}, {200, 0}, {0, 0}}, "a:down a:up"},  // came back, but meant something else
        {{{0, 300}, {0, 0}}, ""},
    };
    for (const Case& sample : cases) {
        Press(sample.way.front());
        // The way includes the starting place, so the first move goes nowhere and must not disturb
        // the press.
        for (Vector2 place : sample.way) MoveTo(place);
        Release();
        EXPECT_EQ(TakeHeard(), sample.heard);
    }
}

TEST_F(TouchesTest, TopmostLiveAreaTakesTheTouch) {
    Ref<Node> low = MakeButton("low", {0, 0}, 100, 1);
    Ref<Node> high = MakeButton("high", {0, 0}, 100, 2);
    Tap({0, 0});
    EXPECT_EQ(TakeHeard(), "high:down high:up high:click");
    // The greater depth wins. Changing it counts from the next touch on, as does switching the
    // area off, after which the touch falls through to the area below.
    low->Get<Widget>()->Depth(3);
    Tap({0, 0});
    EXPECT_EQ(TakeHeard(), "low:down low:up low:click");
    low->Get<TouchArea>()->Enabled(false);
    Tap({0, 0});
    EXPECT_EQ(TakeHeard(), "high:down high:up high:click");
    low->Get<TouchArea>()->Enabled(true);
    high->Active(false);
    Tap({0, 0});
    EXPECT_EQ(TakeHeard(), "low:down low:up low:click");
}

TEST_F(TouchesTest, OneHandlerIsReplacedAndOthersStandBesideIt) {
    // Announces the exception that a handler throws below on purpose.
    Thrown::Expect("of no concern to the others");
    Ref<Listener> listener = Listener::Of(MakeArea("a", panel, {}, 100, 100));
    auto say = [this](const char* what) { return Listener::Click([this, what](Ref<Node>) { Hear(what); }); };
    // The variables are kept because removal needs the handler that was added; a new one with the
    // same body would be another handler.
    Listener::Click second = say("second"), third = say("third");
    listener->AddClick([this, listener, third](Ref<Node>) {
        Hear("first");
        // Removes a handler that is still to come in the same click. It must not be called any
        // more, and the one between them must not be skipped.
        listener->RemoveClick(third);
        throw std::runtime_error("of no concern to the others");
    });
    listener->AddClick(second);
    listener->AddClick(third);
    listener->onClick = say("old");
    // Assigning replaces the former handler, so "old" is not heard. This one runs before the added
    // ones, although it was set after them.
    listener->onClick = say("own");
    LogLines log;
    Tap({});
    EXPECT_EQ(TakeHeard(), "own first second");
    // The exception ends up in the log and stops neither the remaining handlers nor the touch.
    EXPECT_TRUE(log.Has("of no concern"));
    listener->RemoveClick(second);
    // The first handler now removes one that is gone already, which must do no harm.
    Tap({});
    EXPECT_EQ(TakeHeard(), "own first");
}

TEST_F(TouchesTest, EveryClickIsToldAfterItsHandlersAlsoAMiss) {
    MakeButton("a", {0, 0});
    // Has no listener, yet a click on it is told to those who hear of every click.
    MakeArea("cover", panel, {200, 0}, 100, 100);
    // The node is null when the tap hit nothing.
    Listener::Click every = [this](Ref<Node> node) { Hear("[" + (node ? node->Name() : "nothing") + "]"); };
    Listener::AddEveryClick(every);
    Tap({0, 0});
    Tap({200, 0});
    Tap({0, 300});
    Press({0, 300});
    // A press that is cancelled is not a click, not even a miss, so the release after it adds no
    // further "[nothing]".
    Touches::Cancel();
    Release();
    // This handler belongs to no node and holds a pointer to the test, so it is taken out before
    // the test ends.
    Listener::RemoveEveryClick(every);
    Tap({0, 300});
    EXPECT_EQ(heard, "a:down a:up a:click [a] [cover] [nothing]");
}

TEST_F(TouchesTest, HandlersMayDestroyWhatWasTouched) {
    Ref<Node> window = Node::Make("window", panel);
    Ref<Node> button = MakeArea("close", window, {}, 100, 100);
    Listener::Of(button)->onClick = [&](Ref<Node>) {
        window->Destroy();
        // The new button lies under the finger while the old click is still being told, but hears
        // of nothing before the next tap.
        MakeButton("next", {0, 0});
        Hear("closed");
    };
    // Runs after the window has been destroyed and must still be able to read the name of the node
    // it is given.
    Listener::Of(button)->AddClick([&](Ref<Node> node) { Hear("after " + node->Name()); });
    Tap({});
    EXPECT_EQ(TakeHeard(), "closed after close");
    // A reference to a destroyed node tests as false.
    EXPECT_FALSE(window);
    Tap({});
    EXPECT_EQ(TakeHeard(), "next:down next:up next:click");
}

TEST_F(TouchesTest, EveryPressEnds) {
    // The three ways to lose a press under the finger. In each case "up" must come exactly once
    // and without a click, and the later release must be silent.
    struct Case {
        const char* name;
        std::function<void(Ref<Node>)> end;
    } cases[] = {
        {"hidden", [](Ref<Node> node) { node->Parent()->Active(false); }},
        {"destroyed", [](Ref<Node> node) { node->Parent()->Destroy(); }},
        {"cancelled", [](Ref<Node>) { Touches::Cancel(); }},
    };
    for (const Case& sample : cases) {
        Ref<Node> window = Node::Make("window", panel);
        Ref<Node> button = MakeArea("a", window, {}, 100, 100);
        Listen(button);
        Press({});
        sample.end(button);
        // Gives the touches time to notice that the node is gone.
        Frames(2);
        EXPECT_EQ(TakeHeard(), "a:down a:up") << sample.name;
        Release();
        EXPECT_EQ(TakeHeard(), "") << sample.name;
        // In the destroyed case the window is gone already. In the others it has to be removed, so
        // that the next case has the place to itself.
        if (window) window->Destroy();
        Frames();
    }
}

// ---- what a template names

class Responder : public Component {
public:
    // The argument with which the bound method was last called, or null.
    Ref<Node> clicked;
};

TEST_F(TouchesTest, TemplateBindsAClickToAMethod) {
    // Stands in for a generated dispatcher: places holds one pointer per argument, here to a
    // Ref<Node>. It captures nothing, so it can be stored as a plain function pointer.
    static constexpr auto click = [](int, Object* self, void* const* places, void*) {
        static_cast<Responder*>(self)->clicked = *static_cast<Ref<Node>*>(places[0]);
    };
    static const FieldKind* const kinds[] = {&detail::KindFor<Ref<Node>>::kind};
    static const Method methods[] = {{.name = "BtnClick",
                                      .parameters = "Ref<Node>",
                                      .owner = &TypeOf<Responder>(),
                                      .dispatcher = click,
                                      .kinds = kinds,
                                      .count = 1,
                                      .required = 1}};
    static const TypeTable table{.name = "Responder", .base = &TypeOf<Component>(), .methods = methods};
    // Being static, it registers the type once per process, even if the test is run repeatedly.
    // The tables are static as well, since the type may refer to them for as long as it lives.
    static const bool registered = Type::Register(TypeOf<Responder>(), table);
    ASSERT_TRUE(registered);

    Ref<Responder> responder = panel->Add<Responder>();
    Ref<Node> button = MakeArea("a", panel, {}, 100, 100);
    Ref<Listener> listener = Listener::Of(button);
    listener->boundTarget = responder;
    listener->boundMethod = "BtnClick";
    Tap({});
    EXPECT_EQ(responder->clicked, button);

    // Code comes before the template.
    responder->clicked = nullptr;
    listener->onClick = [this](Ref<Node>) { Hear("code"); };
    Tap({});
    EXPECT_EQ(heard, "code");
    EXPECT_FALSE(responder->clicked);

    // With no handler in code the name counts again. The misspelt one is looked up, not found, and
    // logged together with its type.
    listener->onClick = nullptr;
    listener->boundMethod = "BtnClik";
    LogLines log;
    Tap({});
    EXPECT_TRUE(log.Has("Responder.BtnClik"));
    // The second tap must not add to the log, or a wrong template would fill it with the same
    // line.
    std::string once = log.Text();
    Tap({});
    EXPECT_EQ(log.Text(), once);
}

// ---- items

class Item : public DragItem {
public:
    // Must be set before the first touch, because calling an empty std::function throws. MakeItem
    // does so.
    std::function<void(const std::string&)> hear;
    // If false, the base class does not learn of the start. The drag still begins and ends, but
    // the item stays in its place.
    bool follows = true;
    // Runs after the base class has started the drag, so a test can end or decline the drag from
    // within its own start.
    std::function<void()> atStart;

    void OnPress(bool down) override { hear(down ? "press" : "unpress"); }
    void OnClick() override { hear("tap"); }
    void OnDragStart() override {
        hear("start");
        if (follows) DragItem::OnDragStart();
        if (atStart) atStart();
    }
    void OnDragMove(Vector2 step) override { DragItem::OnDragMove(step); }
    void OnDragRelease() override { hear("drop"); }
};

class DragItemTest : public TouchesTest {
protected:
    Ref<Item> MakeItem(const Ref<Node>& parent) {
        // Depth 5 puts the item above the areas of depth 0 that the tests lay under it.
        Ref<Node> node = MakeArea("item", parent, {}, 100, 100, 5);
        Ref<Item> item = node->Add<Item>();
        item->hear = [this](const std::string& what) { Hear(what); };
        return item;
    }
};

TEST_F(DragItemTest, StaysUnderTheFingerAndIsClickedByATapOnly) {
    panel->Scale({0.5f, 0.8f, 1});
    Ref<Item> item = MakeItem(panel);
    Listen(item->GetNode());
    DragTo({0, 0}, {100, 80});
    // The finger moves in screen units and the node in those of its scaled parent: 100 / 0.5 = 200
    // and 80 / 0.8 = 100.
    EXPECT_EQ(item->GetNode()->Position(), Vector3(200, 100));
    EXPECT_TRUE(item->Dragging());
    Release();
    EXPECT_FALSE(item->Dragging());
    // The item hears of each event before the listener on the same node does. The drop comes last,
    // and no tap follows such a long way.
    EXPECT_EQ(TakeHeard(), "press item:down start unpress item:up drop");

    // A small way is enough to drag it, and may still be a tap of an unsteady finger.
    DragTo({100, 80}, {100, 88});
    Release();
    EXPECT_EQ(item->GetNode()->Position(), Vector3(200, 110));
    EXPECT_EQ(TakeHeard(), "press item:down start unpress item:up drop tap item:click");
    Tap({100, 80});
    EXPECT_EQ(TakeHeard(), "press item:down unpress item:up tap item:click");

    // It only follows when it wants to.
    item->follows = false;
    DragTo({100, 88}, {-200, 300});
    EXPECT_EQ(item->GetNode()->Position(), Vector3(200, 110));
    Release();
    EXPECT_EQ(TakeHeard(), "press item:down start unpress item:up drop");
}

TEST_F(DragItemTest, DragEndsExactlyOnce) {
    struct Case {
        const char* name;
        std::function<void(Ref<Item>)> end;
    } cases[] = {
        {"switched off", [](Ref<Item> item) { item->Enabled(false); }},
        {"hidden", [](Ref<Item> item) { item->GetNode()->Active(false); }},
        {"destroyed", [](Ref<Item> item) { item->GetNode()->Destroy(); }},
    };
    for (const Case& sample : cases) {
        // The drag is ended once by the start callback itself, while the touch is still being
        // handled, and once between two moves. What is heard must be the same.
        for (bool atStart : {false, true}) {
            Ref<Item> item = MakeItem(panel);
            if (atStart) item->atStart = [&] { sample.end(item); };
            Press({});
            MoveTo({50, 0});
            if (!atStart) sample.end(item);
            Frames(2);
            EXPECT_EQ(TakeHeard(), "press start unpress drop") << sample.name;
            // The finger is still down, but its touch has no item any more, so neither the move
            // nor the release may be told.
            MoveTo({100, 0});
            Release();
            EXPECT_EQ(TakeHeard(), "") << sample.name;
            if (item) item->GetNode()->Destroy();
            Frames();
        }
    }
    // Leaving the window drops the item where it is.
    MakeItem(panel);
    Press({});
    MoveTo({50, 0});
    Touches::Cancel();
    Release();
    EXPECT_EQ(TakeHeard(), "press start unpress drop");
}

TEST_F(DragItemTest, ADragThatIsBrokenOffEndsWhereItBegan) {
    const struct {
        const char* what;
        void (*breakOff)(Ref<Node>);
    } cases[] = {{"another window", [](Ref<Node>) { Touches::Cancel(); }},
                 {"hidden", [](Ref<Node> node) { node->Active(false); }},
                 {"panel closed", [](Ref<Node> node) { node->Parent()->Destroy(); }}};
    for (const auto& [what, breakOff] : cases) {
        Ref<Item> item = MakeItem(Node::Make("inner", panel));
        // Begins at a place that the item does not take, so that a drop which is not told at all
        // fails as well.
        Vector3 dropped(1, 1);
        // The node is read while the drop is told, so it must still be there at that moment, even
        // when its parent is being destroyed.
        item->hear = [&dropped, node = item->GetNode().Get()](const std::string& heard) {
            if (heard == "drop") dropped = node->Position();
        };
        DragTo({0, 0}, {100, 80});
        EXPECT_NE(item->GetNode()->Position(), Vector3()) << what;
        breakOff(item->GetNode());
        Frames();
        // By the time the drop is told, the item is back at its start, so a handler that looks
        // where it was dropped finds no new place.
        EXPECT_EQ(dropped, Vector3()) << what;
        Release();
        if (item) item->GetNode()->Destroy();
        Frames();
    }
}

TEST_F(DragItemTest, ItemThatDeclinesScrollsTheViewBehindIt) {
    Ref<ClipPanel> clip = panel->Get<ClipPanel>();
    clip->BaseClipRegion({0, 0, 400, 400});
    panel->Add<ScrollView>()->movement = ScrollView::Movement::Both;
    // Larger than the window in both directions, which gives the view room to scroll.
    MakeArea("map", panel, {}, 2000, 2000);
    Ref<Item> item = MakeItem(panel);
    // takesDrags is looked at after the start has been told, so an item can decide there. When it
    // declines, it hears its drop and the view takes over the same drag with its full way.
    item->atStart = [&] { item->takesDrags = false; };
    DragTo({0, 0}, {60, 30});
    EXPECT_EQ(panel->Position(), Vector3(60, 30));
    EXPECT_EQ(item->GetNode()->Position(), Vector3());
    Release();
    EXPECT_EQ(TakeHeard(), "press start unpress drop");  // and no tap

    item->atStart = [&] { item->takesDrags = true; };
    // The panel has moved by 60 and 30 and the item with it, so the finger has to go down there.
    // Now the item moves within the panel, and the panel stays.
    DragTo({60, 30}, {90, 30});
    Release();
    EXPECT_EQ(panel->Position(), Vector3(60, 30));
    EXPECT_EQ(item->GetNode()->Position(), Vector3(30, 0));
}

TEST_F(TouchesTest, ListenerHearsOfDragsOrTakesThem) {
    panel->Get<ClipPanel>()->BaseClipRegion({0, 0, 400, 400});
    panel->Add<ScrollView>()->movement = ScrollView::Movement::Both;
    Ref<Node> map = MakeArea("map", panel, {}, 2000, 2000);
    Ref<Listener> listener = Listener::Of(map);
    listener->onDragStart = [this](Ref<Node>) { Hear("start"); };
    listener->onDragEnd = [this](Ref<Node>) { Hear("end"); };
    listener->onClick = [this](Ref<Node>) { Hear("click"); };
    // Without onDrag the listener is merely told of the start and the end, and the view scrolls.
    DragTo({0, 0}, {60, 30});
    Release();
    Tap({0, 0});
    EXPECT_EQ(TakeHeard(), "start end click");
    EXPECT_EQ(panel->Position(), Vector3(60, 30));

    // Setting onDrag makes the listener take the drag: the map moves by the steps, and the view
    // behind it stands still.
    listener->onDrag = [](Ref<Node> node, Vector2 step) { node->Position(node->Position() + step); };
    DragTo({0, 0}, {-40, 10});
    Release();
    EXPECT_EQ(TakeHeard(), "start end");
    EXPECT_EQ(panel->Position(), Vector3(60, 30));
    EXPECT_EQ(map->Position(), Vector3(-40, 10));
}
}
