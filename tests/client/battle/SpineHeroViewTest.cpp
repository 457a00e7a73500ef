/*
 * Loads the hero tables from the shipped files and shows heroes on a bare stage to check their
 * figures, effects, animation changes and tints. The tests make their views through one helper,
 * let time pass by frames or seconds, and then read the state of the figure. Two of them walk over
 * whole tables or a folder, so data added later is checked too. In the others the order of calls
 * matters, since a view remembers which animation it was last asked for.
 */
#include "client/battle/SpineHeroView.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticHeroPool.h"
#include "client/config/StaticPiFuPool.h"
#include "client/prelude.h"
#include "client/ui/effects/SelfRenderQueueSorter.h"
#include "engine/assets/Resources.h"
#include "engine/figure/Figure.h"
#include "engine/storage/Files.h"
#include "tests/client/ClientTest.h"

namespace {
constexpr int MainRole = 80000001, Sparkling = 80600001;

class SpineHeroViewTest : public ClientTest {
public:
    SpineHeroViewTest() {
        stage->Add<ClipPanel>();
        Ref<List<std::string>> files = New<List<std::string>>();
        RefList<Object> tables = NewList();
        // Fills the two lists in step, so one index gives a file name and the table it belongs to.
        Tables().CreateData(files, tables);
        for (int i = 0; i < files->Count(); ++i)
            if (files->At(i).starts_with("/Hero"))
                Tables().LoadedAsset(Resources::Load("Config" + files->At(i)), tables->At(i));
    }

    Ref<SpineHeroView> Show(int heroId, int pifuId = 0) {
        Ref<SpineHeroView> view = Make<SpineHeroView>(stage);
        view->Create(heroId, -1, pifuId);
        return view;
    }

    /// The alpha of the fill that is drawn over the figure, from 0 to 255.
    static int Fill(const Ref<SpineHeroView>& view) {
        Mesh mesh;
        Transform place;
        Brush brush(mesh, place, 1);
        // Draws into a scratch mesh and reads the first vertex of the first batch that is a plain
        // shape; when there is no such batch, nothing is filled and the result is 0.
        view->anim->Draw(brush);
        auto fill = std::ranges::find(mesh.batches, Picture::Look::Shape, &Mesh::Batch::look);
        return fill == mesh.batches.end() ? 0 : mesh.vertices[fill->firstVertex].color.a;
    }

    Ref<Node> stage = Node::Make("stage");
};
}

TEST_F(SpineHeroViewTest, EveryHeroAndSkinHasASmallAndALargeFigure) {
    auto check = [&](const Ref<SpineHeroView>& view, const std::string& icon) {
        SCOPED_TRACE(icon);
        // ASSERT leaves just this lambda, so a hero without a figure does not keep the later ones
        // from being checked.
        ASSERT_TRUE(view->anim);
        EXPECT_EQ(view->resName, icon);
        EXPECT_TRUE(view->anim->picture && Cast<Picture>(Resources::Find(view->anim->largePicturePath)));
        for (const char* name : {"Idle", "Run", "Walk", "Attack01", "Attack02", "BeAttack", "Dead"})
            EXPECT_GT(view->anim->LengthOf(name), 0) << name;
        Ref<Figure> large = Make<Figure>(SpineHeroView::LargeFigurePath(icon), stage);
        ASSERT_TRUE(large);
        EXPECT_EQ(large->Playing(), "animation");
        EXPECT_GT(large->BonePlace("talk").y, 100);
    };
    for (const Ref<StaticHeroVo>& hero : *Tables().staticHeroPool->datapool) check(Show(hero->templeteId), hero->icon);
    for (const Ref<StaticPiFuVo>& skin : *Tables().staticPiFuPool->datapool)
        check(Show(skin->heroId, skin->pifuId), skin->icon);
    EXPECT_EQ(Show(MainRole, 999)->resName, Show(MainRole)->resName) << "an unknown skin is the hero's own look";
    EXPECT_EQ(problems, std::vector<std::string>());
}

TEST_F(SpineHeroViewTest, EveryEffectCanBeShown) {
    int shown = 0;
    for (const std::string& file : Files::List(Resources::Folder() + "/Effects", Files::Depth::WholeTree)) {
        if (!file.ends_with(".ui")) continue;
        Ref<Node> effect = Make("Effects/" + file.substr(0, file.size() - 3), stage);
        ASSERT_TRUE(effect) << file;
        // The parts of a skill stay hidden until their turn.
        if (Ref<Figure> shapes = effect->GetFirstBelow<Figure>(); shapes && shapes->Live())
            EXPECT_NE(shapes->Playing(), "") << file;
        ++shown;
    }
    // Keeps the loop from passing on an empty folder.
    EXPECT_GT(shown, 50);
    Ref<Node> once = Make("Effects/BuZhenPanel/Shang_Zhen", stage), staying = Make("Effects/jizi/02", stage);
    Seconds(5);
    EXPECT_FALSE(once);
    EXPECT_TRUE(staying->GetFirstBelow<Figure>()->Moving());
}

TEST_F(SpineHeroViewTest, AOneShotHandsOverToIdleAndIsNotRepeated) {
    Ref<SpineHeroView> view = Show(MainRole);
    std::vector<std::string> completed;
    AnimCallBack note = [&](Ref<AnimEntry> entry) { completed.push_back(entry->animation); };
    view->ChangeAnimate("Idle", -1, false, note);  // the current one: not even the callback counts
    view->ChangeAnimate("BeAttack", -1, true, note);
    Seconds(view->GetAnimDuration("BeAttack") + view->GetAnimDuration("Idle") + 0.1f);
    EXPECT_EQ(completed, (std::vector<std::string>{"BeAttack", "Idle"}));
    // The last animation asked for counts here, not the one that plays: BeAttack is asked for
    // again, and Idle goes on.
    view->ChangeAnimate("BeAttack");
    EXPECT_EQ(view->anim->Playing(), "Idle");

    view->RemoveAnimCallBack("Complete", note);
    view->ChangeAnimate("Run");
    Seconds(2);
    EXPECT_EQ(view->anim->Playing(), "Run");
    view->ChangeAnimate("Dead");
    Seconds(2);
    EXPECT_LT(view->anim->BonePlace("talk").y * 12, 80) << "he stays down";
    EXPECT_EQ(view->GetAnimDuration("Dead"), 0);
    EXPECT_EQ(completed.size(), 2u);
}

TEST_F(SpineHeroViewTest, AnAttackTellsItsBlowAtTheCappedSpeed) {
    Ref<SpineHeroView> view = Show(MainRole);
    int blows = 0;
    view->ChangeTimeScale(7);
    view->Stop();
    view->Attack01([&] { ++blows; });
    Seconds(1);
    // The stopped second did not bring the blow nearer. It falls between 0.1 and 0.2 seconds after
    // this; the first bound catches a speed that is too high.
    view->Resume();
    Seconds(0.1f);
    EXPECT_EQ(blows, 0);
    Seconds(0.1f);
    EXPECT_EQ(blows, 1);
    EXPECT_EQ(view->nowState, "Idle");
}

TEST_F(SpineHeroViewTest, EffectsFollowTheirBonesAndTheDepth) {
    // Replaces the row's own effects. The fields are the name, 1 for in front of the figure or 0
    // for behind it, and the bone. Two of the four entries remain, as gone cannot be found and the
    // third has no further fields, so effect 0 is at Head and effect 1 at root.
    Tables().staticHeroPool->GetStaticDataVo(Sparkling)->heroEfts = New<List<std::string>>();
    for (const char* entry : {"huoxing|1|Head", "gone|1|Head", "huoxing", "huoxing|0|root"})
        Tables().staticHeroPool->GetStaticDataVo(Sparkling)->heroEfts->Add(entry);
    Ref<SpineHeroView> view = Show(Sparkling);
    EXPECT_TRUE(Logged("的特效：gone缺失"));
    ASSERT_EQ(view->eftSorterList->Count(), 2);
    view->ChangeRanderQ(50);
    Frames(3);
    auto queue = [&](int effect) {
        return view->eftSorterList->At(effect)->GetNode()->GetFirstBelow<Drawable>()->RenderQueue();
    };
    EXPECT_GT(queue(0), view->anim->RenderQueue());
    EXPECT_LT(queue(1), view->anim->RenderQueue());
    EXPECT_NEAR(view->eftSorterList->At(0)->GetNode()->Position().y, 78, 4);
}

TEST_F(SpineHeroViewTest, AFlashEndsAtTheEndOfItsCurve) {
    Ref<SpineHeroView> view = Show(MainRole);
    view->Flashing(0.1f, {{{0, 1, -1, -1}, {1, 0, -1, -1}}}, Color::White());
    Frames(3);
    // The curve falls from 1 to 0 over 0.1 seconds, and about half of it has passed: half of 255
    // is 128, with room for the timing of the frames.
    EXPECT_NEAR(Fill(view), 128, 45);
    Frames(6);
    EXPECT_EQ(Fill(view), 0);
    view->SetGrey(true);
    Frames(2);
    // Grey is a fill of 0.4, for 0.4 * 255 = 102.
    EXPECT_EQ(Fill(view), 102);
}

TEST_F(SpineHeroViewTest, WithoutAHeroItStaysEmpty) {
    // No hero has the id 1, so there is no figure, and each call below must bear that. The state
    // stays Idle in spite of Run and the attack.
    Ref<SpineHeroView> view = Show(1);
    view->ChangeAnimate("Run");
    view->ChangeRanderQ(3);
    view->ChangeScale();
    view->SetGrey(true);
    view->Attack02(nullptr);
    Frames();
    EXPECT_FALSE(view->anim);
    EXPECT_EQ(view->nowState, "Idle");
    view->Destroy();
    Frames();
    EXPECT_EQ(stage->ChildCount(), 0);
}
