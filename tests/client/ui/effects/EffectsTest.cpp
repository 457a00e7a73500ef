/*
 * Plays small effects and tweens over simulated time and checks what they show at chosen moments
 * and when they report their end. Make puts a component on a new node below the panels' centre; a
 * test then sets its fields, starts it and lets time pass with Seconds or Frames. Moments are
 * picked a little before and after an expected change, so that frame lengths don't matter. Effects
 * that remove themselves are watched through their Ref, which turns false once the component is
 * gone.
 */
#include "client/legacy/AttackLightConfig.h"
#include "client/legacy/HideEft.h"
#include "client/legacy/LightBase.h"
#include "client/legacy/NumberEffect.h"
#include "client/legacy/TweenNumber.h"
#include "client/ui/effects/DeleteEft.h"
#include "client/ui/effects/FlyEffect.h"
#include "client/ui/effects/NormalEffect.h"
#include "client/ui/rewards/ZuanShiEffect.h"
#include "client/ui/tweens/TweenController.h"
#include "client/ui/tweens/TweenOffset.h"
#include "client/ui/tweens/TweenPositionBezier.h"
#include "engine/figure/ParticleEffect.h"
#include "engine/storage/Files.h"
#include "tests/client/ui/PanelsTest.h"

class EffectsTest : public PanelsTest {
public:
    template <class T>
    Ref<T> Make() {
        return Node::Make("effect", panels->center)->Add<T>();
    }
};

TEST_F(EffectsTest, ACurveLeadsPastItsControlPoints) {
    Ref<TweenPositionBezier> curve = Make<TweenPositionBezier>();
    curve->from = {0, 0, 0};
    curve->to = {100, 0, 0};
    int finished = 0;
    curve->SetOnFinish([&] { ++finished; });
    curve->PlayForward();
    Seconds(0.5f);
    EXPECT_NEAR(curve->GetNode()->Position().x, 50, 3);
    Seconds(0.6f);
    EXPECT_EQ(curve->GetNode()->Position().x, 100);
    EXPECT_EQ(finished, 1);
    // The curve has already ended by itself, so finishing it again must not call the listener a
    // second time.
    curve->Finish();
    EXPECT_EQ(finished, 1);

    Ref<Node> control = Node::Make("control", panels->center);
    control->Position({50, 100, 0});
    curve->controlTrans->Add(control);
    curve->PlayReverse();
    // One control point makes a quadratic curve. Halfway, the weights are 1/4, 1/2 and 1/4, so x =
    // 0.5 * 50 + 0.25 * 100 = 50 and y = 0.5 * 100 = 50.
    EXPECT_EQ(curve->Calculate(0.5f), Vector3(50, 50, 0));
    Seconds(0.5f);
    EXPECT_NEAR(curve->GetNode()->Position().y, 50, 3);
    curve->ResetToBeginning();  // counts as an end
    EXPECT_EQ(finished, 2);
    EXPECT_FALSE(curve->Enabled());

    // Eleven control points on the line still give the line.
    for (int i = 0; i < 11; ++i) curve->control->Add({(i + 1) * 100 / 12.0f, 0, 0});
    // Takes out the entry that was in the list before the loop. The eleven left stand at equal
    // distances between 0 and 100, and for such points a Bezier curve gives x = 100 * t.
    curve->control->RemoveAt(0);
    for (float t : {0.1f, 0.5f, 0.9f}) EXPECT_NEAR(curve->Calculate(t).x, t * 100, 0.01f);
    // The number chosen comes first, then the number to choose from: 5 out of 12 give 792.
    // Choosing 3 out of 2 gives 0 instead of failing, and 2 out of 5 in order give 5 * 4 = 20.
    EXPECT_EQ(TweenPositionBezier::Combinations(5, 12), 792);
    EXPECT_EQ(TweenPositionBezier::Combinations(3, 2), 0);
    EXPECT_EQ(TweenPositionBezier::Arrangement(2, 5), 20);
}

TEST_F(EffectsTest, CoinsBurstOutAndLand) {
    Files::Write(storage + "/app/coin.ui", "coin: Sprite size=20x20\n");
    Files::Write(storage + "/app/flash.ui", "flash: Sprite size=20x20\n");
    Ref<ZuanShiEffect> swarm = Make<ZuanShiEffect>();
    swarm->path2 = "coin";
    swarm->path3 = "flash";
    swarm->num = 6;
    swarm->duration = 0.6f;
    swarm->destroyDelay = 0.5f;
    swarm->lineDuration = 0.3f;
    swarm->lineDurationRange = 0.1f;
    int finished = 0;
    Vector3 target{300, 500, 0};
    swarm->Create({0, 0, 0}, target, [&] { ++finished; });
    // Counts the coins still in the air by name, since the flash hangs below the same node.
    auto coins = [&] {
        int flying = 0;
        for (int i = 0; i < swarm->GetNode()->ChildCount(); ++i) flying += swarm->GetNode()->Child(i)->Name() == "coin";
        return flying;
    };
    EXPECT_EQ(coins(), 6);
    EXPECT_EQ(swarm->GetNode()->Child(0)->Position(), Vector3(40, -40, 0));
    Seconds(swarm->totalTime + 0.1f);
    ASSERT_TRUE(swarm);
    EXPECT_EQ(coins(), 0);
    EXPECT_LT(Distance(swarm->obj3->Position(), target), 1);
    // The coins have landed and the flash is at the target, but the end is reported later, when
    // destroyDelay has passed and the effect removes itself.
    EXPECT_EQ(finished, 0);
    Seconds(swarm->destroyDelay);
    EXPECT_FALSE(swarm);
    EXPECT_EQ(finished, 1);

    // The same coins again; a panel that closes early ends them too.
    Ref<ZuanShiEffect> second = Make<ZuanShiEffect>();
    second->path2 = "coin";
    second->num = 6;
    second->duration = 1;
    second->Create({0, 0, 0}, target, [&] { ++finished; });
    Seconds(0.5f);
    // Destroyed halfway through its second of flight, the effect still has to call its listener,
    // as whoever waits for the coins would otherwise wait forever.
    second->GetNode()->Destroy();
    Frames();
    EXPECT_EQ(finished, 2);
    // Waits past the time the coins would have landed, so that a leftover step touching the
    // destroyed node would show up among the problems.
    Seconds(2);
    EXPECT_TRUE(problems.empty());
}

TEST_F(EffectsTest, APictureFliesInEvenSteps) {
    Ref<FlyEffect> flight = Make<FlyEffect>();
    flight->tex = flight->GetNode()->Add<Image>();
    std::string told;
    flight->Create(
        nullptr, 0.5f, {0, 0, 0}, {100, 0, 0}, [&](Value word) { told = word.Get<std::string>(); },
        std::string("there"));
    Seconds(0.25f);
    EXPECT_NEAR(flight->GetNode()->WorldPosition().x, 50, 5);
    Seconds(0.3f);
    EXPECT_NEAR(flight->GetNode()->WorldPosition().x, 100, 5);
    // The flight takes 0.5 seconds and 0.55 have passed: the picture has arrived, but the word is
    // passed on a moment later, together with the effect's removal.
    EXPECT_EQ(told, "");
    Seconds(0.1f);
    EXPECT_EQ(told, "there");
    EXPECT_FALSE(flight);
}

TEST_F(EffectsTest, NumbersRollUp) {
    Ref<Label> label = Make<Label>();
    // A round lasts 4 * 0.52 = 2.08 seconds, so the next one starts at another fraction of a
    // second. The steps must come out the same wherever in a second the count begins.
    for (int moment = 0; moment < 20; ++moment) {  // the clock's fractions differ each time
        TweenNumber::Begin(label, 10, 13);
        EXPECT_EQ(label->GetText(), "10");
        std::vector<std::string> shown;
        for (int half = 0; half < 4; ++half) {
            Seconds(0.52f);
            shown.push_back(label->GetText());
        }
        EXPECT_EQ(shown, (std::vector<std::string>{"+11", "+12", "+13", "+13"}));
    }
    TweenNumber::Begin(label, 0, 1000);
    Seconds(0.5f);
    // The text may begin with a plus sign, which stoi accepts.
    EXPECT_NEAR(std::stoi(label->GetText()), 330, 40);
    Seconds(1.5f);
    EXPECT_EQ(label->GetText(), "+1000");
    // A target below the start isn't counted down to: the label keeps its first number, without a
    // plus sign.
    TweenNumber::Begin(label, 5, 2);
    Seconds(1);
    EXPECT_EQ(label->GetText(), "5");
}

TEST_F(EffectsTest, AWindowMovesWithItsContent) {
    Ref<ClipPanel> window = Make<ClipPanel>();
    Ref<TweenOffset> tween = window->GetNode()->Add<TweenOffset>();
    int finished = 0;
    tween->to = {0, 100};
    tween->SetOnFinished([&] { ++finished; });
    tween->PlatForward();
    Seconds(0.5f);
    EXPECT_NEAR(window->ClipOffset().y, 50, 4);
    tween->Stop();
    float stopped = window->ClipOffset().y;
    Seconds(1);
    EXPECT_EQ(window->ClipOffset().y, stopped);
    // Stopping isn't an end, so the listener hears nothing until the second run gets to 100.
    EXPECT_EQ(finished, 0);
    tween->PlatForward();
    Seconds(1.1f);
    EXPECT_NEAR(window->ClipOffset().y, 100, 4);
    EXPECT_EQ(finished, 1);
}

TEST_F(EffectsTest, SeveralTweensPlayAsOne) {
    Ref<TweenAlpha> late = Make<TweenAlpha>();
    Ref<TweenPosition> longer = late->GetNode()->Add<TweenPosition>();
    late->delay = 0.2f;
    late->duration = 0.5f;
    longer->duration = 0.6f;
    longer->to = {10, 0, 0};
    // The node stays inactive until tws is filled, so the controller becomes active with its
    // tweens already known.
    late->GetNode()->Active(false);
    Ref<TweenController> all = late->GetNode()->Add<TweenController>();
    all->tws = late->GetNode()->GetBelow<Tween>();
    late->GetNode()->Active(true);
    // The longest tween decides, its delay included: 0.2 + 0.5 = 0.7 is more than the 0.6 of the
    // other.
    EXPECT_FLOAT_EQ(all->GetDuration(), 0.7f);
    all->PlayForward();
    all->Finish();
    EXPECT_EQ(late->GetNode()->Position().x, 10);
    all->ResetToBeginning();
    EXPECT_EQ(late->GetNode()->Position().x, 0);
}

TEST_F(EffectsTest, EffectsEndInTime) {
    Ref<HideEft> hidden = Make<HideEft>();
    // The second showing proves that the two seconds are counted anew whenever the node becomes
    // active.
    for (int showing = 0; showing < 2; ++showing) {
        hidden->GetNode()->Active(true);
        Seconds(1.9f);
        EXPECT_TRUE(hidden->GetNode()->Active());
        Seconds(0.2f);
        EXPECT_FALSE(hidden->GetNode()->Active());
    }

    Ref<DeleteEft> flying = Make<DeleteEft>();
    flying->deleteTime = 1;
    Frames();
    Ref<Node> target = Node::Make("target", panels->center);
    target->Position({150, 200, 0});
    flying->ChangeTime(flying->GetNode(), target);
    // The target is 250 units away, 150 across and 200 up, and a flight of 100 units a second
    // takes 2.5 seconds.
    EXPECT_EQ(flying->deleteTime, 2.5f);
    Seconds(0.5f);
    flying->ResetDeleteTime();
    // Since ChangeTime 2.9 seconds have now passed, more than deleteTime, so the effect lives on
    // just because the reset began the count again.
    Seconds(2.4f);
    EXPECT_TRUE(flying);
    Seconds(0.2f);
    EXPECT_FALSE(flying);
}

TEST_F(EffectsTest, LightsFlashWithTheirAnimation) {
    Ref<LightBase> flash = Make<LightBase>(), stays = Make<LightBase>();
    // Both times count from PlayLight, so this light shines from 0.3 to 0.5 seconds and not for
    // half a second.
    flash->delayTime = 0.3f;
    flash->lightTime = 0.5f;
    stays->delayTime = 0.5f;  // goes out before it comes on
    stays->lightTime = 0.3f;
    Ref<AttackLightConfig> lights = Make<AttackLightConfig>();
    // Names and lights belong together by index: "attack" has the first two lights and "jump" the
    // empty third, which has to be passed over.
    lights->animationNames->AddAll(
        New<List<std::string>>(std::initializer_list<std::string>{"attack", "attack", "jump"}));
    lights->lights->Add(flash);
    lights->lights->Add(stays);
    lights->lights->Add(nullptr);
    Frames();
    lights->PlayLight("jump");
    lights->PlayLight("attack");
    std::string seen;
    for (int i = 0; i < 4; ++i) {
        seen += std::string(flash->GetNode()->Active() ? "x" : "-") + (stays->GetNode()->Active() ? "x " : "- ");
        Seconds(0.2f);
        Frames();
    }
    // The samples lie near 0, 0.2, 0.4 and 0.6 seconds. The first light is seen at 0.4 and is out
    // at 0.6; the second comes on at 0.5, after its time to go out, and so stays on.
    EXPECT_EQ(seen, "-- -- x- -x ");

    Ref<ParticleEffect> sparks = Node::Make("sparks", stays->GetNode())->Add<ParticleEffect>();
    sparks->duration = sparks->startLifetime = 0.1f;
    Seconds(0.5f);
    EXPECT_FALSE(sparks->Playing());
    stays->lightTime = 2;
    lights->PlayLight("attack");
    // The light's delay of 0.5 has just passed and the sparks last 0.1 seconds, so this moment
    // falls within their new burst.
    Seconds(0.55f);
    EXPECT_TRUE(sparks->Playing()) << "again, although its light still shone";
    stays->StopPlay();
    EXPECT_FALSE(stays->GetNode()->Active());
}

TEST_F(EffectsTest, ANumberShowsItsFirstDigits) {
    Ref<NumberEffect> number = Make<NumberEffect>();
    for (int place = 0; place < 3; ++place) number->nums->Add(Node::Make("digit", number->GetNode())->Add<Sprite>());
    auto shown = [&](int value) {
        number->Create(value);
        std::string names;
        for (const Ref<Sprite>& digit : *number->nums) names += digit->SpriteName() + " ";
        return names;
    };
    EXPECT_EQ(shown(12345), "cri_1 cri_2 cri_3 ");
    // The minus sign takes a place of its own, and the place left over gets an empty name, hence
    // the two spaces at the end.
    EXPECT_EQ(shown(-4), "cri_- cri_4  ");
}

TEST_F(EffectsTest, AHerosEffectGetsItsPlaceAndQueue) {
    Files::Write(storage + "/app/Effects/heroEffects/revive.ui",
                 "revive: Widget\n    glow: Sprite\n    sparks: Sprite depth=2\n");
    // The effect object itself is dropped at once; the node it made stays below the centre and is
    // found there by name.
    New<NormalEffect>("revive", panels->center, 5, 60, 2, 3012, 0);
    Ref<Node> effect = panels->center->Find("revive");
    ASSERT_TRUE(effect);
    EXPECT_EQ(effect->Position(), Vector3(5, 60, 0));
    Ref<Sprite> glow = effect->Find("glow")->Get<Sprite>(), sparks = effect->Find("sparks")->Get<Sprite>();
    EXPECT_EQ(glow->RenderQueue(), 3012);
    // A part's queue is the given one plus its depth: 3012 + 2 = 3014.
    EXPECT_EQ(sparks->RenderQueue(), 3014);
    New<NormalEffect>("nothing", panels->center, 0, 0, 1, 0, 0);
    EXPECT_TRUE(Logged("no res :Effects/heroEffects/nothing"));
}
