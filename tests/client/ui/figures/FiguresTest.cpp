/*
 * Tests what moves on the screen as figures, picture animations, particles, bent pages and meshes,
 * along with the small components that drive them. The fixture hangs a figure with known animation
 * lengths below the panels' centre, and Add puts the component to be tested on the same node.
 * Fields are set before the first frame, since the components begin their work from them; then
 * time passes and the test looks at what plays, where it stands or what it draws. Content that is
 * looked up by name is first written to the storage folder as template or figure text.
 */
#include "client/config/StaticDataPool.h"
#include "client/config/StaticHeroPool.h"
#include "client/config/StaticPiFuPool.h"
#include "client/core/Tools.h"
#include "client/legacy/CameraView.h"
#include "client/legacy/DelayShow.h"
#include "client/legacy/DelayShowAnim.h"
#include "client/legacy/DragonEffect.h"
#include "client/legacy/EffectPlayReserve.h"
#include "client/legacy/McActiveView.h"
#include "client/legacy/McAnimation.h"
#include "client/legacy/MetarialChange.h"
#include "client/legacy/ShowAnimation.h"
#include "client/legacy/ShowModelConfig.h"
#include "client/legacy/SkeletonAnimQueue.h"
#include "client/legacy/SwooshTest.h"
#include "client/legacy/TestChangeAnimation.h"
#include "client/legacy/TestComponents.h"
#include "client/prelude.h"
#include "client/ui/effects/PageCurl.h"
#include "client/ui/figures/AnimationCode.h"
#include "client/ui/figures/AnimationFactory.h"
#include "engine/figure/MeshView.h"
#include "engine/figure/ParticleEffect.h"
#include "engine/scene/Input.h"
#include "engine/storage/Files.h"
#include "engine/ui/TouchArea.h"
#include "tests/client/ui/PanelsTest.h"

#include <numbers>

class FiguresTest : public PanelsTest {
public:
    // The tests' waiting times rest on these lengths: 0.6 seconds outlast the short animations but
    // not the long ones.
    static constexpr const char* Fighter = R"(fighter:
    bones:
        body: at=0,0
    Idle: length=1
    Run: length=1
    Attack01: length=1
    Damage: length=0.5
    dead: length=0.5
    Bow: length=0.5
)";

    // The figure is declared further down, yet members are initialized before the constructor's
    // body runs, so it already exists here.
    FiguresTest() { figure->Data(FigureData::Read(Fighter, "fighter")); }

    /// Puts the component on the figure's node as a template would, with its fields set before it starts.
    template <class T>
    Ref<T> Add() {
        return figure->GetNode()->Add<T>();
    }

    Ref<Figure> figure = Node::Make("figure", panels->center)->Add<Figure>();
};

TEST_F(FiguresTest, AFighterComesBackFromWhatEndsByItself) {
    Ref<AnimationCode> code = Add<AnimationCode>();
    Frames();
    EXPECT_EQ(figure->Playing(), "Run");
    code->ChangeState("Damage");
    Seconds(0.6f);
    EXPECT_EQ(figure->Playing(), "Run");
    code->ChangeState("Damage");
    Seconds(0.3f);
    // A second hit falls into the first. If Damage were remembered as the state to return to, the
    // fighter would never get back to Run.
    code->ChangeState("Damage");
    Seconds(0.6f);
    EXPECT_EQ(figure->Playing(), "Run") << "after a hit during a hit";
    code->ChangeSpeed(2);
    code->ChangeState("Attack01");
    // At double speed the attack of one second takes 0.5, so it still plays after 0.4 seconds and
    // is over after 0.6.
    Seconds(0.4f);
    EXPECT_EQ(figure->Playing(), "Attack01");
    Seconds(0.2f);
    EXPECT_EQ(figure->Playing(), "Idle") << "after half its length";
    code->ChangeState("Dance");
    EXPECT_EQ(figure->Playing(), "Idle");
    // A state the figure has no animation for leaves the picture as it is, but is still noted as
    // the last one asked for.
    EXPECT_EQ(code->lastState, "Dance");
    code->ChangeState("Bow");
    EXPECT_FALSE(figure->Looping()) << "one of its own states";
    code->ChangeState("dead");
    // Double speed still holds, so the 0.5 seconds of dying take 0.25, after which the node is
    // switched off.
    Seconds(0.4f);
    EXPECT_FALSE(figure->GetNode()->Active());
}

TEST_F(FiguresTest, MonstersAreMadeForTheirParent) {
    Files::Write(storage + "/app/Model/monster3.ui", "monster3:\n    part:\n        deeper:\n");
    panels->center->Layer(7);
    Ref<Node> monster = AnimationFactory::CreateMonster(3, panels->center, {2, 2, 1}, {10, 20, 0});
    ASSERT_TRUE(monster);
    EXPECT_TRUE(monster->Get<AnimationCode>());
    EXPECT_EQ(monster->Position(), Vector3(10, 20, 0));
    EXPECT_EQ(monster->Scale(), Vector3(2, 2, 1));
    // The parent's layer is handed to the monster's direct children but no deeper, which the next
    // line makes sure of.
    EXPECT_EQ(monster->Child(0)->Layer(), 7);
    EXPECT_NE(monster->Child(0)->Child(0)->Layer(), 7);
    EXPECT_FALSE(AnimationFactory::GetMonsterAnimationModel(4)) << "there is none";
}

TEST_F(FiguresTest, AQueuePlaysEachAnimationAndThenRemovesTheFigure) {
    Ref<SkeletonAnimQueue> queue = Add<SkeletonAnimQueue>();
    // "Missing" isn't in the figure: the queue has to log it and go on with the next entry instead
    // of waiting for an end that can't come.
    for (const char* name : {"Damage", "Missing", "Run", "Attack01"}) {
        Ref<SkeletonAnimRef> entry = New<SkeletonAnimRef>();
        entry->anim = name;
        queue->anims->Add(entry);
    }
    // Run isn't ended by its own length but by stopTime: it starts at 0.5 seconds, repeats for 2.5
    // and gives way to the attack at 3.
    queue->anims->At(2)->playEnd = false;
    queue->anims->At(2)->stopTime = 2.5f;
    Frames();
    EXPECT_EQ(figure->Playing(), "Damage");
    Seconds(0.6f);
    EXPECT_EQ(figure->Playing(), "Run");
    EXPECT_TRUE(Logged("Missing"));
    Seconds(2.2f);
    EXPECT_EQ(figure->Playing(), "Run") << "over and over";
    Seconds(0.4f);
    EXPECT_EQ(figure->Playing(), "Attack01");
    // The attack ends at about 4 seconds and 4.3 have passed, so the queue is empty and has taken
    // the figure's node with it.
    Seconds(1.1f);
    EXPECT_FALSE(panels->center->Find("figure"));
}

TEST_F(FiguresTest, AnEmptyQueueMayKeepTheFigure) {
    Add<SkeletonAnimQueue>()->destroyEnd = false;
    Seconds(0.1f);
    EXPECT_TRUE(panels->center->Find("figure"));
    // With destroyEnd left as it is by default, even a queue without entries removes the node.
    Add<SkeletonAnimQueue>();
    Seconds(0.1f);
    EXPECT_FALSE(panels->center->Find("figure"));
}

TEST_F(FiguresTest, ShowsAnimationsInOrderAndRepeatsTheLast) {
    Ref<ShowAnimation> show = Add<ShowAnimation>();
    show->animations->AddAll(New<List<std::string>>(std::initializer_list<std::string>{"Idle", "Damage", "Run"}));
    // Starts with the second entry, so "Idle" is passed over and doesn't come back at the end
    // either.
    show->index = 1;
    Frames();
    EXPECT_EQ(figure->Playing(), "Damage");
    Seconds(0.6f);
    EXPECT_EQ(figure->Playing(), "Run");
    Seconds(3);
    EXPECT_EQ(figure->Playing(), "Run");
}

TEST_F(FiguresTest, ALightKeepsItsDirection) {
    Ref<ShowModelConfig> config = Add<ShowModelConfig>();
    config->lightTs = Node::Make("light", figure->GetNode());
    config->lightTs->Rotation(30);
    Frames();
    figure->GetNode()->Rotation(50);
    Frames();
    // As a child of the figure the light would turn along to 30 + 50 = 80 degrees; the component
    // has to undo the figure's share.
    EXPECT_NEAR(config->lightTs->WorldRotation(), 30, 0.01f);
}

TEST_F(FiguresTest, AHeroOfPicturesChangesItsStates) {
    Tables().staticHeroPool = New<StaticHeroPool>();
    Tables().staticPiFuPool = New<StaticPiFuPool>();
    // The hero's table entry leads from the number 77 to the icon "knight", which names both the
    // template and the pictures of its animations.
    Ref<StaticHeroVo> knight = New<StaticHeroVo>();
    knight->templeteId = 77;
    knight->icon = "knight";
    Tables().staticHeroPool->datapool->Add(knight);
    Files::Write(storage + "/app/Heros/knight.ui", R"(knight: McAnimation
    Attack01: Sprite SpriteAnimation
    Attack02: Sprite SpriteAnimation
    BeAttack: Sprite SpriteAnimation
    Dead: Sprite SpriteAnimation
    Idle: Sprite SpriteAnimation
    Run: Sprite SpriteAnimation
)");
    Ref<McActiveView> view = Node::Make("hero", panels->center)->Add<McActiveView>();
    // The last number is a skin missing from the empty skin table, so the hero's own icon has to
    // serve.
    view->Create(77, 0, 999);
    ASSERT_TRUE(view->mcAnimation) << "a skin that nobody knows changes nothing";
    Ref<McAnimation> rows = view->mcAnimation;
    EXPECT_EQ(view->nowAnimation, rows->Idle);
    EXPECT_EQ(rows->Dead->namePrefix, "knight_Idle_");
    view->ChangeRanderQ(12);
    struct {
        const char* state;
        Ref<SpriteAnimation> shown;
    } cases[] = {{"Idle", rows->Idle}, {"Walk", rows->Run}, {"Attack01", rows->Attack01}, {"Dance", rows->Attack01}};
    for (auto& expected : cases) {
        view->ChangeAnimate(expected.state, 1);
        EXPECT_EQ(view->nowAnimation, expected.shown) << expected.state;
        for (const Ref<SpriteAnimation>& row : {rows->Idle, rows->Run, rows->Attack01})
            EXPECT_EQ(row->GetNode()->Active(), row == expected.shown) << expected.state;
        // The depth was set once, before the loop, and has to hold for a row that is shown later
        // too.
        EXPECT_EQ(expected.shown->GetNode()->Get<Sprite>()->Depth(), 12);
        EXPECT_TRUE(expected.shown->loop);
    }
    EXPECT_EQ(rows->Idle->framesPerSecond, 16);
    view->Stop();
    EXPECT_FALSE(rows->Attack01->IsPlaying());
    view->Resume();
    EXPECT_TRUE(rows->Attack01->IsPlaying());
}

TEST_F(FiguresTest, PartsComeLater) {
    Files::Write(storage + "/app/late.ui",
                 "late:\n    a: DelayShowAnim delay=0.5\n    b: Widget DelayShow delay=0.5\n");
    Ref<Node> late = Tools::CreateGameObject("late", panels->center, {}, {1, 1, 1});
    ASSERT_TRUE(late);
    Ref<Widget> widget = late->Find("b")->Get<Widget>();
    late->Find("b")->Get<DelayShow>()->component = widget;
    // DelayShow switches a single component on, so the test turns the widget off itself.
    // DelayShowAnim on the other node hides the whole node without help.
    widget->Enabled(false);
    Seconds(0.4f);
    EXPECT_FALSE(late->Find("a")->Active());
    EXPECT_FALSE(widget->Enabled());
    Seconds(0.2f);
    EXPECT_TRUE(late->Find("a")->Active());
    EXPECT_TRUE(widget->Enabled());
}

TEST_F(FiguresTest, AnEffectOfItsOwnFigurePlaysSoManyTimesAndGoes) {
    Files::Write(storage + "/app/DragonEffects/fire_ske.figure",
                 "fire:\n    bones:\n        a: at=0,0\n    fire: length=0.5\n    burn: length=0.5\n");
    Ref<DragonEffect> effect = Node::Make("fire effect", panels->center)->Add<DragonEffect>();
    effect->Create("fire", 3);
    ASSERT_TRUE(effect->armatureComponent);
    EXPECT_EQ(effect->armatureComponent->Playing(), "fire");
    EXPECT_EQ(effect->armatureComponent->GetNode()->Layer(), 5);
    // Three rounds of 0.5 seconds make 1.5: "burn" still plays after 1.4 seconds and has stopped
    // after 1.6. The node itself goes later, within the next 1.5 seconds.
    effect->ChangeAnimate("burn", 3);
    effect->ChangeRanderQ(3020);
    EXPECT_EQ(effect->armatureComponent->RenderQueue(), 3020);
    Seconds(1.4f);
    EXPECT_EQ(effect->armatureComponent->Playing(), "burn");
    Seconds(0.2f);
    EXPECT_EQ(effect->armatureComponent->Playing(), "");
    Seconds(1.5f);
    EXPECT_FALSE(panels->center->Find("fire effect"));
}

TEST_F(FiguresTest, SparksFlyBackToTheirStart) {
    Ref<ParticleEffect> sparks = Node::Make("sparks", panels->center)->Add<ParticleEffect>();
    sparks->burst = 50;
    sparks->rate = 0;
    sparks->startLifetime = 3;
    Ref<EffectPlayReserve> back = sparks->GetNode()->Add<EffectPlayReserve>();
    back->startTime = 1;
    back->loop = false;
    // Draws the sparks into a mesh of its own and returns how far from the middle the outermost
    // corner lies, or 0 if nothing was drawn.
    auto width = [&] {
        Mesh mesh;
        Transform place;
        Brush brush(mesh, place, 1);
        sparks->Draw(brush);
        float widest = 0;
        for (const Vertex& corner : mesh.vertices) widest = std::max(widest, std::abs(corner.x));
        return widest;
    };
    Seconds(0.2f);
    // Time runs backwards from startTime: 0.2 seconds after the start the sparks look as they do
    // at an age of 0.8, and after 0.7 as at 0.3, closer together. After 1.2 the beginning is
    // passed and nothing is left.
    float first = width();
    EXPECT_GT(first, 50);
    Seconds(0.5f);
    EXPECT_GT(width(), 10);
    EXPECT_LT(width(), first / 2);
    // To show the same sparks at an earlier age they have to be thrown the same way again, which
    // takes a fixed seed.
    EXPECT_TRUE(sparks->randomSeed);
    Seconds(0.5f);
    EXPECT_EQ(width(), 0);
}

TEST_F(FiguresTest, APageIsBentButNotStretched) {
    Ref<PageCurl> page = Node::Make("page", panels->center)->Add<PageCurl>();
    EXPECT_EQ(page->curlTurn({100, 50, 0}), Vector3(100, 50, 0)) << "flat at first";
    page->theta = std::numbers::pi_v<float> / 6;
    Vector3 corner{300, 200, 0}, bent = page->curlTurn(corner);
    EXPECT_GT(bent.z, 1);
    // The page is rolled around a cone, and rolling keeps a point's distance from the tip. A
    // changed distance would mean that the paper was stretched.
    EXPECT_NEAR(Distance(bent, page->apex), Distance(corner, page->apex), 0.5f) << "seen from the cone's tip";
    EXPECT_NEAR(page->curlTurn({0, 200, 0}).y, 200, 0.01f) << "the edge stays";
}

TEST_F(FiguresTest, APageTurnsAboutItsSpineAndDarkensOnTheWay) {
    // The page needs a panel above it to be drawn, and the test reads real pixels from the screen.
    panels->center->Add<ClipPanel>();
    Ref<PageCurl> page = Node::Make("page", panels->center)->Add<PageCurl>();
    page->Create(Picture::FromPixels(1, 1, "\xff\xff\xff\xff", "white"));
    // Turns the page by rho degrees and returns the red of one pixel, x units beside the spine. As
    // the page is white, this is its brightness, and 0 means that no page is there.
    auto light = [&](float rho, int x) {
        page->rho = rho;
        Frames();
        return Screen::Capture()->At(Screen::DesignWidth / 2 + x, 600).r;
    };
    EXPECT_EQ(light(0, 300), 1);
    EXPECT_EQ(light(0, -300), 0);
    EXPECT_NEAR(light(70, 200), 0.64f, 0.02f);
    // Raised by 70 degrees the page covers less of the screen's width, so the spot it covered when
    // flat is bare.
    EXPECT_EQ(light(70, 300), 0);
    EXPECT_EQ(light(180, -300), 1);
}

TEST_F(FiguresTest, APictureRunsThroughItsFrame) {
    Ref<Image> image = Add<Image>();
    image->Size(100, 100);
    image->SetPicture(Picture::FromPixels(1, 1, "\xff\xff\xff\xff", "white"));
    Ref<MetarialChange> water = Add<MetarialChange>();
    water->render = image;
    // The shift is offX times the clock's time. Dividing by the time of the coming frame makes it
    // exactly a quarter of the picture, however long the tests have run.
    water->offX = 0.25f / (Clock::Time() + Clock::Delta());
    Frames();
    Mesh mesh;
    Transform place;
    Brush brush(mesh, place, 1);
    image->Draw(brush);
    ASSERT_EQ(mesh.vertices.size(), 8u) << "its end and its beginning";
    // The 100 units show the picture from 0.25 on. Its end is reached after 75 units, at x = 25,
    // and the last quarter of the frame starts again with the picture's beginning, so two
    // rectangles are needed.
    float expected[][2] = {{-50, 0.25f}, {25, 1}, {25, 0}, {50, 0.25f}};
    int corners[] = {0, 1, 4, 5};
    for (int i = 0; i < 4; ++i) {
        const Vertex& corner = mesh.vertices[static_cast<size_t>(corners[i])];
        EXPECT_NEAR(corner.x, expected[i][0], 0.6f);
        EXPECT_NEAR(corner.u, expected[i][1], 0.001f);
    }
}

TEST_F(FiguresTest, ACameraTellsTheCornersOfItsView) {
    Ref<CameraView> view = Add<CameraView>();
    view->theCamera = New<ViewCamera>();
    view->theCamera->position = {0, 10, 0};
    view->theCamera->fieldOfView = 90;
    view->theCamera->aspect = 2;
    Frames();
    ASSERT_EQ(view->corners->Count(), 4);
    // The order is part of what is checked: upper left, upper right, lower left, lower right.
    Vector3 expected[] = {{-410, 190, 230}, {410, 190, 230}, {-410, -170, 130}, {410, -170, 130}};
    for (int i = 0; i < 4; ++i) EXPECT_LT(Distance(view->corners->At(i), expected[i]), 0.01f) << i;
}

TEST_F(FiguresTest, ATestFigureRunsWalksAndGrapples) {
    // The component plays animations by these names, which the fighter lacks, so the data is
    // exchanged before it is added.
    figure->Data(FigureData::Read("a:\n    walk: length=1\n    run: length=1\n    qinna_a: length=1\n", "a"));
    Add<TestChangeAnimation>();
    for (const char* expected : {"run", "walk", "qinna_a", "run"}) {
        // Looks at 1, 3.1, 5.2 and 7.3 seconds, well within the stretches between changes, and
        // meets the first animation again in the fourth.
        Seconds(1);
        EXPECT_EQ(figure->Playing(), expected);
        Seconds(1.1f);
    }
    Input::PressKey(Input::Key::S);
    Frames(2);
    EXPECT_EQ(figure->Playing(), "walk");
}

TEST_F(FiguresTest, ATouchMovesTheTestNode) {
    Ref<Node> screen = Node::Make("screen");
    // The high depth puts this panel over the others, so that the click lands on the stone.
    screen->Add<ClipPanel>()->Depth(1000);
    Ref<Widget> stone = Node::Make("stone", screen)->Add<Widget>();
    stone->GetNode()->Position({100, 200, 0});
    stone->GetNode()->Add<TouchArea>();
    Ref<TestPosition> test = Add<TestPosition>();
    test->goObjWorld = Node::Make("marker", screen);
    Click(stone->GetNode());
    EXPECT_LT(Distance(test->goObjWorld->WorldPosition(), {100, 200, 0}), 1);
    EXPECT_EQ(test->hitPoint, test->goObjWorld->WorldPosition());
}

TEST_F(FiguresTest, AWeaponLeavesItsTrailBetweenTwoFramesOfEveryRound) {
    Ref<ParticleEffect> trail = Node::Make("trail", panels->center)->Add<ParticleEffect>();
    trail->loop = true;
    // Sparks this short-lived are gone almost at once, and as the trail loops, it goes on until
    // the component stops it.
    trail->startLifetime = 0.01f;
    Ref<SwooshTest> swoosh = Add<SwooshTest>();
    swoosh->_animation = "Attack01";
    swoosh->_start = 12;
    swoosh->_end = 21;
    swoosh->_trail = trail;
    figure->Play("Attack01", true);
    std::string seen;
    for (int i = 0; i < 8; ++i) {
        Seconds(0.25f);
        seen += trail->Playing() ? "x" : "-";
    }
    // At 30 frames a second, frames 12 and 21 lie at 0.4 and 0.7 seconds of the one-second attack.
    // Of the samples taken at quarter seconds, those at 0.5 and 1.5 fall between them, one in
    // either round.
    EXPECT_EQ(seen, "-x---x--");
}

TEST_F(FiguresTest, OneVertexOfAMeshIsHeld) {
    Ref<TestMeshEditer> editor = Add<TestMeshEditer>();
    editor->mesh = Add<MeshView>();
    // A sheet of a single cell, 2 by 2 around the origin, so its first corner is (-1, 1). That one
    // has to stay put while the vertex at index 1 is held at pos.
    editor->mesh->MakeSheet({0, 0, 2, 2}, 1, 1);
    editor->index = 1;
    editor->pos = {5, 6, 7};
    Frames();
    EXPECT_EQ(editor->mesh->vertices->At(0), Vector3(-1, 1));
    EXPECT_EQ(editor->mesh->vertices->At(1), editor->pos);
}
