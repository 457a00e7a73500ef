/*
 * Runs tweens for a counted number of frames and checks the value and the callbacks at each point.
 * The fixture holds a position tween from 0 to 100 that lasts 0.5 seconds, which is 30 frames, so
 * one frame moves it by 3.33. The tests turn it round, reset it, finish it early, replace it or
 * hide it, and compare X with what the frames add up to. Later ones cover the other kinds of
 * tween, methods named by a template, curves and easings.
 */
#include "engine/reflect/Type.h"
#include "engine/ui/Listener.h"
#include "engine/ui/Sprite.h"
#include "engine/ui/Tween.h"
#include "tests/engine/ui/UiTest.h"

namespace {
class TweenTest : public UiTest {
protected:
    void SetUp() override {
        UiTest::SetUp();
        node = Node::Make("node", panel);
        tween = node->Add<TweenPosition>();
        // An enabled tween plays by itself, so it is switched off to wait for the test.
        tween->Enabled(false);
        tween->to = {100, 0, 0};
        tween->duration = 0.5f;
        tween->SetOnFinished([this] { Hear("finished"); });
    }
    void TearDown() override {
        node = nullptr;
        tween = nullptr;
        UiTest::TearDown();
    }
    float X() const { return node->Position().x; }

    Ref<Node> node;
    Ref<TweenPosition> tween;
};

TEST_F(TweenTest, PlaysBothWaysFromWhereItIs) {
    Listener::Of(MakeArea("button", panel, {}, 100, 100))->onClick = [this](Ref<Node>) { tween->PlayForward(); };
    Tap({});
    EXPECT_EQ(X(), 0);  // no time has passed yet in the frame in which it began
    Frames(15);
    EXPECT_NEAR(X(), 50, 0.01);
    tween->PlayReverse();
    // 6 frames take back 20 of the 50. From 30 to 100 there are then 21 frames to go, so after 20
    // nothing may be heard yet.
    Frames(6);
    EXPECT_NEAR(X(), 30, 0.01);
    tween->PlayForward();
    Frames(20);
    EXPECT_EQ(heard, "");
    Frames();
    EXPECT_EQ(X(), 100);
    EXPECT_EQ(TakeHeard(), "finished");
    // At its end the tween switches itself off, and PlayReverse wakes it again.
    EXPECT_FALSE(tween->Enabled());
    Frames(60);
    tween->PlayReverse();
    Frames(30);
    EXPECT_EQ(X(), 0);
    EXPECT_EQ(TakeHeard(), "finished");
}

TEST_F(TweenTest, ResetCallsNobodyAndFinishCallsOnce) {
    tween->PlayForward();
    Frames(20);
    // The reset also stops the motion: 60 frames later the node is still at its start.
    tween->ResetToBeginning();
    EXPECT_EQ(X(), 0);
    Frames(60);
    EXPECT_EQ(X(), 0);
    EXPECT_EQ(heard, "");

    tween->PlayForward();
    tween->FinishNow();
    // The tween is at its end already, so the second call tells nobody. After a reset it can
    // finish again, even if it was not played in between.
    tween->FinishNow();
    EXPECT_EQ(X(), 100);
    EXPECT_EQ(TakeHeard(), "finished");
    tween->ResetToBeginning();
    tween->FinishNow();  // without having played
    EXPECT_EQ(X(), 100);
    EXPECT_EQ(heard, "finished");
}

TEST_F(TweenTest, RestartsInItsOwnFinishCallbackWithNewEnds) {
    int steps = 0;
    // Steps to 100, 200, 300 and 400. The new start has to be taken from the old end before that
    // is moved on.
    tween->SetOnFinished([&] {
        if (++steps == 4) return;
        tween->from = tween->to;
        tween->to.x += 100;
        tween->duration = steps == 2 ? 0 : 0.1f;  // one step of no length
        tween->ResetToBeginning();
        tween->PlayForward();
    });
    tween->PlayForward();
    // The steps last 0.5, 0.1, 0 and 0.1 seconds. The one of no length still takes one frame, so a
    // chain of such steps cannot run on within a single frame.
    Frames(30 + 6 + 1 + 6);
    EXPECT_EQ(steps, 4);
    EXPECT_EQ(X(), 400);
}

TEST_F(TweenTest, StandsStillWhileHidden) {
    tween->PlayForward();
    Frames(15);
    panel->Active(false);
    Frames(60);
    EXPECT_NEAR(X(), 50, 0.01);
    EXPECT_EQ(heard, "");
    panel->Active(true);
    // 15 frames are left of the motion, and one is spare for rounding. The 60 hidden ones do not
    // count.
    Frames(16);
    EXPECT_EQ(X(), 100);
    EXPECT_EQ(TakeHeard(), "finished");
    // It does not play again when it is shown the next time.
    panel->Active(false);
    panel->Active(true);
    Frames(60);
    EXPECT_EQ(heard, "");
}

TEST_F(TweenTest, EnabledOneOfATemplatePlaysAtOnceAndHoldsItsStart) {
    tween->from = {-300, 0, 0};
    tween->delay = 0.2f;
    tween->Enabled(true);
    // The copy takes over the ends, the delay and the enabled state, but not the callback. The
    // original is hidden so that it cannot finish and be heard.
    Ref<Node> copy = Node::Copy(node, panel);
    node->Active(false);
    // The delay lasts 12 frames, so after 11 the copy still holds its start. After 27 it is 15
    // frames into the motion, halfway between -300 and 100, and after 42 it has arrived.
    Frames(11);
    EXPECT_EQ(copy->Position().x, -300);
    Frames(16);
    EXPECT_NEAR(copy->Position().x, -100, 0.1);
    Frames(15);
    EXPECT_EQ(copy->Position().x, 100);
    EXPECT_EQ(heard, "");  // whoever listens to the original did not ask about the copy
}

TEST_F(TweenTest, BeginReplacesAMotionUnderWay) {
    // Begin takes up the tween that the node already has, so setting the callback replaces the one
    // of the fixture.
    TweenPosition::Begin(node, 1, {100, 0, 0})->SetOnFinished([this] { Hear("first"); });
    Frames(30);
    // The first motion is halfway, at 50. The new one starts there and ends at the same x, so just
    // y moves, and "first" is not heard.
    Ref<TweenPosition> second = TweenPosition::Begin(node, 0.5f, {50, 80, 0});
    second->SetOnFinished([this] { Hear("second"); });
    EXPECT_EQ(second, tween);
    Frames(15);
    EXPECT_NEAR(node->Position().y, 40, 0.01);
    EXPECT_NEAR(X(), 50, 0.01);
    Frames(60);
    EXPECT_EQ(node->Position(), Vector3(50, 80));
    EXPECT_EQ(TakeHeard(), "second");

    // Of no length: there at once, and the callback that is set after it still comes.
    TweenPosition::Begin(node, 0, {7, 7, 0})->SetOnFinished([this] { Hear("third"); });
    EXPECT_EQ(node->Position(), Vector3(7, 7));
    Frames();
    EXPECT_EQ(heard, "third");
}

TEST_F(TweenTest, NobodyHearsFromADestroyedNode) {
    tween->PlayForward();
    Frames(29);
    panel->Destroy();  // in the frame in which it would end
    Frames(2);
    EXPECT_FALSE(tween);
    EXPECT_EQ(heard, "");
}

TEST_F(TweenTest, RepeatsInBothStyles) {
    tween->style = Tween::Style::Loop;
    tween->PlayForward();
    // One and a half rounds: the second one also runs forward and is halfway.
    Frames(45);
    EXPECT_NEAR(X(), 50, 0.1);
    EXPECT_TRUE(tween->Forward());
    tween->style = Tween::Style::PingPong;
    // 10 of the 20 frames would pass the end by a third and...
    Frames(20);
    EXPECT_NEAR(X(), 83.3, 0.1);
    EXPECT_FALSE(tween->Forward());
    Frames(60);
    EXPECT_EQ(heard, "");
}

class Marker : public Component {
public:
    // How often the named method was called on this component.
    int finished = 0;
};

TEST_F(TweenTest, CallsAMethodThatATemplateNames) {
    // The method has no parameters, so the dispatcher ignores its places and just counts.
    static constexpr auto finish = [](int, Object* self, void* const*, void*) {
        ++static_cast<Marker*>(self)->finished;
    };
    static const Method methods[] = {{"FinishTween", "", &TypeOf<Marker>(), finish}};
    static const TypeTable table{.name = "Marker", .base = &TypeOf<Component>(), .methods = methods};
    static const bool registered = Type::Register(TypeOf<Marker>(), table);
    ASSERT_TRUE(registered);
    // One on the node of the tween and one on its parent, to tell who is called. Without an
    // eventReceiver it is the node itself.
    Ref<Marker> own = node->Add<Marker>(), other = panel->Add<Marker>();
    tween->callWhenFinished = "FinishTween";
    tween->PlayForward();
    tween->FinishNow();
    tween->eventReceiver = panel;
    tween->PlayReverse();
    tween->FinishNow();
    EXPECT_EQ(own->finished, 1);
    EXPECT_EQ(other->finished, 1);
    // The callback set in code is called in addition to the named method, both times.
    EXPECT_EQ(heard, "finished finished");
}

TEST_F(TweenTest, EveryKindRunsFromTheCurrentValueToItsEnd) {
    Ref<Sprite> sprite = node->Add<Sprite>();
    sprite->Size(10, 20);
    sprite->FillAmount(0);
    node->Scale({2, 2, 1});
    node->Rotation(10);
    TweenScale::Begin(node, 0.5f, {4, 1, 1});
    TweenRotation::Begin(node, 0.5f, 50);
    TweenWidth::Begin(node, 0.5f, 21);
    TweenHeight::Begin(node, 0.5f, 0);
    TweenFill::Begin(node, 0.5f, 1);
    TweenColor::Begin(node, 0.5f, {0, 0.5f, 1, 1});
    Frames(15);
    EXPECT_NEAR(node->Scale().x, 3, 0.001);
    EXPECT_NEAR(node->Rotation(), 30, 0.01);
    // Halfway between 10 and 21 is 15.5, which is rounded to 16, since sizes are whole numbers.
    EXPECT_EQ(sprite->Width(), 16);
    EXPECT_EQ(sprite->Height(), 10);
    EXPECT_NEAR(sprite->FillAmount(), 0.5, 0.001);
    // The green part starts at 1, the tint of a new sprite, and is halfway to 0.5.
    EXPECT_NEAR(sprite->Tint().g, 0.75, 0.001);
    Frames(16);
    EXPECT_EQ(node->Scale(), Vector3(4, 1, 1));
    EXPECT_EQ(node->Rotation(), 50);
    EXPECT_EQ(sprite->Width(), 21);
    EXPECT_EQ(sprite->Height(), 0);
    EXPECT_EQ(sprite->FillAmount(), 1);
    EXPECT_EQ(sprite->Tint(), (Color{0, 0.5f, 1, 1}));

    // A group without a widget of its own fades what hangs below it.
    Ref<Node> group = Node::Make("group", panel);
    Ref<Widget> left = MakeArea("left", group, {}, 10, 10)->Get<Widget>(),
                right = MakeArea("right", group, {}, 10, 10)->Get<Widget>();
    TweenAlpha::Begin(group, 0.5f, 0);
    TweenAlpha::Begin(panel, 0.5f, 0.5f);
    Frames(15);
    // The panel fades at the same time, but a widget reports its own alpha without that of the
    // panel.
    EXPECT_NEAR(left->Alpha(), 0.5, 0.001);
    Frames(16);
    EXPECT_EQ(left->Alpha() + right->Alpha(), 0);
    EXPECT_EQ(panel->Get<ClipPanel>()->Alpha(), 0.5f);
}

TEST(CurveTest, RunsThroughItsKeys) {
    // A key holds its place, its value and the slopes before and after it. Outside the keys the
    // curve keeps the value of the nearest one.
    Curve curve{{{0, 0, 0, 1}, {0.5f, 2, 0, 0}, {1, 1, 0, 0}}};
    EXPECT_EQ(curve.At(-1), 0);
    EXPECT_EQ(curve.At(0.5f), 2);
    EXPECT_EQ(curve.At(2), 1);
    EXPECT_FLOAT_EQ(curve.At(0.75f), 1.5f);     // flat at both keys
    // The middle between 0 and 2 is 1. The slope of 1 at the start adds 0.125 of itself times the
    // 0.5 between the keys, which is 0.0625.
    EXPECT_FLOAT_EQ(curve.At(0.25f), 1.0625f);  // steeper at its start
    Curve line{{{0, 0, 1, 1}, {1, 1, 1, 1}}};
    for (float x : {0.1f, 0.4f, 0.9f}) EXPECT_FLOAT_EQ(line.At(x), x);
}

TEST_F(TweenTest, EasingsBeginAndEndWhereTheyShould) {
    using Ease = Tween::Ease;
    for (Ease ease : {Ease::Linear, Ease::In, Ease::Out, Ease::InOut, Ease::BounceIn, Ease::BounceOut}) {
        tween->ease = ease;
        // Brings the tween back from the end at which the easing before it has left it.
        tween->ResetToBeginning();
        EXPECT_NEAR(X(), 0, 0.001);
        tween->PlayForward();
        Frames(15);
        // Halfway in time the slow starters are still below 45 and the fast ones above 55, while
        // Linear and InOut must lie between.
        bool late = ease == Ease::In || ease == Ease::BounceIn, early = ease == Ease::Out || ease == Ease::BounceOut;
        EXPECT_EQ(X() < 45, late) << static_cast<int>(ease);
        EXPECT_EQ(X() > 55, early) << static_cast<int>(ease);
        Frames(16);
        EXPECT_NEAR(X(), 100, 0.001);
    }
}
}
