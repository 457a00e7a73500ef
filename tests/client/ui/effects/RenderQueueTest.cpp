/*
 * Checks the order in which widgets and effects of two panels reach the screen, and the queue
 * numbers behind it. The fixture builds its nodes from template text and gives each image a
 * picture named after its node, so that the Order canvas can write down the drawing order as a
 * line of names. Numbers start at 3000 and run on from the first panel into the second. The tests
 * insert effects, move or renumber them, and compare both the names drawn and the numbers given.
 */
#include "client/legacy/ChangeMaterialRQForChildren.h"
#include "client/legacy/UIEffectQueue.h"
#include "client/ui/effects/ChangeRenderQ.h"
#include "client/ui/effects/SelfRenderQueueSorter.h"
#include "engine/assets/Template.h"
#include "engine/figure/Figure.h"
#include "engine/figure/ParticleEffect.h"
#include "tests/GameTest.h"

namespace {
/// Two panels, the first with widgets at three depths.
class RenderQueueTest : public GameTest {
public:
    /// Says whose shapes reach the canvas, in their order: each has a picture of its name.
    class Order : public Canvas {
    public:
        void Begin(const Color&) override {}
        void Clip(float, float, float, float) override {}
        void Draw(const Mesh& mesh, const Matrix&) override {
            for (const Mesh::Batch& batch : mesh.batches) names += batch.picture->name + " ";
        }
        void End() override {}
        std::string names;
    };

    // Makes nodes from template text. Each image gets a one-pixel picture that bears its node's
    // name, as a batch on the canvas can be told by its picture alone.
    Ref<Node> Add(const std::string& text, const Ref<Node>& parent) {
        Ref<Node> made = Template::Read(text, "test.ui")->Instantiate(parent);
        for (const Ref<Image>& image : *made->GetBelow<Image>())
            image->SetPicture(Picture::FromPixels(1, 1, "\xff\xff\xff\xff", image->GetNode()->Name()));
        return made;
    }
    // Lets a frame pass first, because changes to nodes and depths have to reach the panels'
    // meshes before they are painted.
    std::string Drawn() {
        Frames();
        Order order;
        ClipPanel::PaintAll(order);
        return order.names;
    }
    int QueueOf(const std::string& name) {
        Ref<Drawable> drawable = Frame::SceneRoot()->FindBelow(name)->Get<Drawable>();
        return drawable->Panel()->QueueOf(drawable);
    }

    Ref<Node> first =
        Add("first: ClipPanel\n    a5: Image depth=5\n    a10: Image depth=10\n    a20: Image depth=20\n", nullptr);
    Ref<Node> second = Add("second: ClipPanel depth=1\n    b0: Image\n", nullptr);
};
}

TEST_F(RenderQueueTest, AnEffectTakesItsNumbersBetweenTheWidgets) {
    Ref<Node> effect =
        Add("effect: SelfRenderQueueSorter depth=10\n    sparks: Image depth=2\n    glow: Image\n", first);
    for (int frame = 0; frame < 2; ++frame) {  // the second pass meets depths of 0
        EXPECT_EQ(Drawn(), "a5 a10 glow sparks a20 b0 ");
        // The sorter shares depth 10 with a10 and comes after it. Its parts get 3002 plus their
        // depths, which puts sparks at 3004 and leaves 3003 unused. Three widgets and a count of 4
        // make seven numbers, so the second panel begins at 3007.
        for (auto [name, queue] :
             {std::pair{"a5", 3000}, {"a10", 3001}, {"glow", 3002}, {"sparks", 3004}, {"a20", 3005}, {"b0", 3007}})
            EXPECT_EQ(QueueOf(name), queue) << name;
        EXPECT_EQ(first->Get<ClipPanel>()->selfRenderQueueCount, 4);
    }

    Ref<SelfRenderQueueSorter> sorter = effect->Get<SelfRenderQueueSorter>();
    sorter->Depth(9);
    EXPECT_EQ(Drawn(), "a5 glow sparks a10 a20 b0 ") << "none of its parts reaches over the next widget";
    sorter->Depth(-1);
    EXPECT_EQ(Drawn(), "glow sparks a5 a10 a20 b0 ");

    // The sorter leaves the first panel before its node moves and joins again afterwards, so that
    // the first panel gives back its numbers and the second one counts them.
    sorter->Unregister();
    effect->Parent(second);
    sorter->Register();
    // The depth is still -1, so the parts come before b0 in their new panel too.
    EXPECT_EQ(Drawn(), "a5 a10 a20 glow sparks b0 ");
    EXPECT_EQ(first->Get<ClipPanel>()->selfRenderQueueCount, 0);
    // No Unregister this time: a destroyed effect must give its numbers back by itself, and b0
    // returns to 3000 + 3.
    effect->Destroy();
    EXPECT_EQ(Drawn(), "a5 a10 a20 b0 ");
    EXPECT_EQ(QueueOf("b0"), 3003);
    EXPECT_TRUE(problems.empty());
}

TEST_F(RenderQueueTest, SortersAboveAllWidgetsFollowEachOtherAndAFigureTakesOneNumber) {
    Ref<Node> hero = Add("hero: SelfRenderQueueSorter depth=40\n    figure: Figure depth=7\n", first);
    Add("effect: SelfRenderQueueSorter depth=30\n    glow: Image\n    sparks: Image depth=1\n", first);
    // The figure counts as a single part. It gets 3005 despite its depth of 7, and although its
    // sorter was added first, it follows the one with the lower depth.
    hero->Get<SelfRenderQueueSorter>()->CreateSkeletonDepth(hero->GetFirstBelow<Figure>());
    Frames(2);
    EXPECT_EQ(QueueOf("glow"), 3003);
    EXPECT_EQ(QueueOf("figure"), 3005);
    EXPECT_EQ(QueueOf("b0"), 3008);
}

TEST_F(RenderQueueTest, AFixedQueueCountsOnTheWholeScreen) {
    Ref<Node> effect = Add("effect: ChangeRenderQ renderQueue=4000\n    glow: Image\n", first);
    EXPECT_EQ(Drawn(), "a5 a10 a20 b0 glow ");
    effect->Parent(second);
    effect->Get<ChangeRenderQ>()->RenderQueue(3000);
    // The effect belongs to the second panel but is drawn amid the first: at 3000 it shares its
    // number with a5 and comes right after it.
    EXPECT_EQ(Drawn(), "a5 glow a10 a20 b0 ");

    first->Get<ClipPanel>()->queues = ClipPanel::Queues::StartAt;
    // The first panel now takes 3100 to 3102 and b0 follows with 3103, which leaves the effect at
    // 3000 in front of the rest.
    first->Get<ClipPanel>()->startingRenderQueue = 3100;
    EXPECT_EQ(Drawn(), "glow a5 a10 a20 b0 ");
    EXPECT_EQ(QueueOf("b0"), 3103);
}

TEST_F(RenderQueueTest, CopiesOfOneEffectKeepTheirQueuesApart) {
    Ref<Template> original = Template::Read("effect:\n    glow: Image depth=3\n", "effect.ui");
    Ref<Material> shared = original->Original()->GetFirstBelow<Image>()->SharedMaterial();
    Ref<Node> one = original->Instantiate(first), other = original->Instantiate(first);
    one->Add<ChangeRenderQ>()->RenderQueue(3010);
    Ref<ChangeMaterialRQForChildren> change = other->Add<ChangeMaterialRQForChildren>();
    // Two values in a row show that the depth is added to the new queue and not to the result of
    // the last change: 3023, then 3043.
    for (int queue : {3020, 3040}) {
        change->RenderQueue(queue);
        EXPECT_EQ(other->GetFirstBelow<Image>()->RenderQueue(), queue + 3);
    }
    EXPECT_EQ(change->MaxRenderQueue, 3);
    EXPECT_EQ(one->GetFirstBelow<Image>()->RenderQueue(), 3013);
    // The copies were renumbered, but the template's own material must stay untouched, or later
    // copies would start with a foreign queue.
    EXPECT_EQ(shared->renderQueue, Material::NoQueue);
}

TEST_F(RenderQueueTest, AnEffectIsPinnedToAWidgetOnceThatIsDrawn) {
    Ref<Node> node = Add("sparks: ParticleEffect UIEffectQueue rendererOffset=1", second);
    Ref<UIEffectQueue> pin = node->Get<UIEffectQueue>();
    Ref<ParticleEffect> sparks = node->Get<ParticleEffect>();
    pin->basewidget = first->Find("a10")->Get<Widget>();
    // While its panel is inactive the widget isn't drawn and has no number, so the effect can't
    // take one from it yet.
    first->Active(false);
    Frames();
    EXPECT_EQ(sparks->RenderQueue(), Material::NoQueue);
    first->Active(true);
    Frames();
    EXPECT_EQ(sparks->RenderQueue(), 3002);
    // 3001 - 3001 would be queue 0, which isn't taken over: the effect keeps its last number.
    pin->rendererOffset = -3001;
    Frames();
    EXPECT_EQ(sparks->RenderQueue(), 3002);
}
