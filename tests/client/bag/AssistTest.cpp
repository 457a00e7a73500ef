/*
 * Checks the assist slots of a hero: their bonuses, how they open, their tasks and the talk shown
 * over them. Most tests build a record with Place or change the one from Assists::RecordOf, then
 * open the panel for an owner and read its cells. Cells are named from 0 while slots and the
 * positions sent to the server count from 1. The record must be in place before the panel is
 * opened or shown again, since these tests read the panel only after that step.
 */
#include "client/bag/assists/Assists.h"
#include "client/bag/assists/ZhuZhanJuQingVo.h"
#include "client/bag/assists/ZhuZhanPanel.h"
#include "client/bag/assists/ZhuZhanTaskPanel.h"
#include "client/config/StaticDataPool.h"
#include "client/config/StaticHeroPool.h"
#include "client/config/StaticZhuZhanJuQingPool.h"
#include "client/config/StaticZhuZhanPool.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/hero/HeroDefine.h"
#include "client/model/AttributeVo.h"
#include "client/model/DataPool.h"
#include "client/model/HeroVo.h"
#include "client/model/RoleVo.h"
#include "client/model/ZhuZhanModel.h"
#include "client/model/ZhuanShenModel.h"
#include "client/net/Opcodes.h"
#include "client/ui/PanelId.h"
#include "tests/PlayerTest.h"

namespace {
constexpr int Isolde = 80600001, Liora = 80600002;

class AssistTest : public PlayerTest {
public:
    AssistTest() : PlayerTest("assists") {}

    Ref<ZhuZhanPanel> OpenFor(int owner) {
        Ref<ZhuZhanPanel> panel = Open<ZhuZhanPanel>();
        panel->Create(Tables().staticHeroPool->GetStaticDataVo(owner));
        return panel;
    }
    static Ref<StaticZhuZhanVo> Row() { return Tables().staticZhuZhanPool->GetStaticDataVo(Isolde); }
    /// Opens all of Isolde's slots and fills the first ones.
    static void Place(const std::vector<int>& templates) {
        Ref<ZhuZhanVo> record = New<ZhuZhanVo>();
        record->heroTemplateId = Isolde;
        record->taskProgress = 3;
        for (int templateId : templates) {
            Ref<HeroVo> hero = New<HeroVo>();
            hero->templateId = templateId;
            // Count() is still the number of heroes added so far, so it serves as the zero-based
            // slot here and the hero must be added afterwards. The first hero gets index 9000 and
            // the fourth 9003, and the same number goes into both the hero and the slot's entry.
            hero->index = record->posHeroIndexs->At(record->heros->Count()) = 9000 + record->heros->Count();
            record->heros->Add(hero);
        }
        // The fixture's own records go, so that Isolde has exactly one record and it is the one
        // built here.
        Data().zhuzhanModel->zuzhanHeros->Clear();
        Data().zhuzhanModel->zuzhanHeros->Add(record);
    }
    static void Banter(std::initializer_list<std::string> lines) {
        Ref<ZhuZhanJuQingVo> banter = New<ZhuZhanJuQingVo>();
        banter->talkVo = New<TalkVo>();
        // The lines are shown one after the other, as the test of two banters relies on.
        banter->talkVo->talks = New<List<std::string>>(lines);
        Events().CallEvent(GameEventTypeDefine::ShowZhuZhanJuQing, banter);
    }
};

TEST_F(AssistTest, ASlotGivesItsHerosPercentageAndTheSetBonus) {
    Row()->att0->First()->attValue = 100;
    Ref<List<int>> own = Row()->zhuanshuID;
    const struct {
        std::vector<int> heroes;
        // Only the first slot's text is compared. An own hero counts as such only in his own slot:
        // the first one gives 101% there, but with the first two exchanged the slot gives the 60%
        // of a common hero. Own heroes in slots 2 and 3 raise that 60% to 65%, and all four
        // together raise 101% to 120%.
        const char* bonus;
    } cases[] = {{{80500003}, "Life\n+60%"},
                 {{80600005}, "Life\n+80%"},
                 {{own->At(1), own->At(0)}, "Life\n+60%"},  // in each other's places
                 {{own->At(0)}, "Life\n+101%"},
                 {{80500003, own->At(1), own->At(2)}, "Life\n+65%"},
                 {{own->At(0), own->At(1), own->At(2), own->At(3)}, "Life\n+120%"}};
    for (const auto& [heroes, bonus] : cases) {
        Place(heroes);
        OpenFor(Isolde);
        EXPECT_EQ(Shown("cells0/txtAdd"), bonus);
    }
    // The last case left all four slots filled. The tap on cells3 concerns position 4, whose hero
    // has index 9003, and the second tap must add no request.
    Tap("cells3/heroIcon");
    Tap("cells3/heroIcon");
    EXPECT_EQ(Sent(), "REQUEST_ZUZHAN_HERO operate=2 zuzhanId=80600001 pos=4 heroIndex=9003");
}

TEST_F(AssistTest, TheMainCharactersSlotsFollowRebirthsAndLevel) {
    for (auto [rebirths, level, beyondFirst] :
         {std::tuple(2, 180, 0), {3, 99, 0}, {3, 100, 1}, {3, 149, 1}, {3, 150, 2}, {4, 1, 3}}) {
        Data().zhuanShenModel->zhuanshen = rebirths;
        Data().roleVo->level = level;
        Ref<ZhuZhanVo> record = Assists::RecordOf(HeroDefine::MainRole);
        EXPECT_EQ(record->taskProgress, beyondFirst) << rebirths << " " << level;
        // His slots open by themselves, so none of them may ever be offered for unlocking, whether
        // open or still closed.
        for (int slot = 2; slot <= Assists::Slots; ++slot) EXPECT_FALSE(Assists::CanUnlock(record, slot));
    }
}

TEST_F(AssistTest, AnAssistSpeaksOnceHeHasHisPlace) {
    Place({});
    Ref<ZhuZhanPanel> panel = OpenFor(Isolde);
    Ref<ZhuZhanJuQingVo> banter = New<ZhuZhanJuQingVo>();
    banter->talkVo = New<TalkVo>();
    banter->talkVo->templateId = Liora;
    banter->talkVo->talks->Add("hello");
    // The awaited talk belongs to Liora, so it has to wait until a record shows her in a slot. The
    // first Show finds the slots empty and must stay silent; the second, after Place, lets her
    // speak.
    panel->awaited = banter;
    Refuse(Opcodes::REQUEST_ZUZHAN_HERO);
    panel->Show({});
    Seconds(1);
    EXPECT_EQ(Count("txtTalk"), 0);
    Place({Liora});
    panel->Show({});
    Seconds(1);
    EXPECT_EQ(Shown("twTalk"), "hello");
}

TEST_F(AssistTest, ASecondBanterEndsTheFirst) {
    OpenFor(Isolde);
    Banter({"old 1", "old 2", "old 3"});
    Frames(180);
    // The second banter comes while the first, with its three lines, may still have steps to run.
    // A leftover step would put an old line in place of a new one, or leave text standing at the
    // end, 630 frames after the second began.
    Banter({"new 1", "new 2"});
    Frames(180);
    EXPECT_EQ(Shown("twTalk"), "new 1");
    Frames(300);
    EXPECT_EQ(Shown("cells0/tw"), "new 2");
    Frames(150);
    EXPECT_EQ(Count("txtTalk"), 0);
}

TEST_F(AssistTest, ATaskBeginsOnlyInItsTurnAndWhileNoOtherRuns) {
    const struct {
        int slot, progress, rebirths, running;
        // Slots are won in order: progress 0 allows slot 2 and progress 2 allows slot 4, which
        // also needs a fourth rebirth. The fourth case is out of turn as well, just like the
        // first, yet its tip speaks of the running task, so that check comes first. A task running
        // for the same hero and one running for another have different tips.
        const char* tip;
    } cases[] = {{3, 0, 4, -1, "dishipi0328"},
                 {4, 1, 4, -1, "dishipi0329"},
                 {4, 2, 3, -1, "dishipi0330"},
                 {3, 0, 4, Isolde, "dishipi0331"},
                 {2, 0, 4, Liora, "dishipi0332"}};
    Ref<ZhuZhanVo> record = Assists::RecordOf(Isolde);
    for (auto [slot, progress, rebirths, running, tip] : cases) {
        record->taskProgress = progress;
        Data().zhuanShenModel->zhuanshen = rebirths;
        Data().zhuzhanModel->id = running;
        Open<ZhuZhanTaskPanel>()->Create(record, Row(), slot);
        Tap("btnStart");
        EXPECT_EQ(Tips(), Tr(tip));
        // A refused start must stop at the tip and not go on to ask for confirmation.
        EXPECT_EQ(Question(), "");
    }
}

TEST_F(AssistTest, AnOwnerWithoutARowShowsNoSlots) {
    ExpectProblem("the assist table has no row 80400001");
    OpenFor(80400001);
    // Without a row there is nothing to build slots from, so the panel stays empty, and the button
    // for the details must do nothing, since they would need the same row.
    EXPECT_EQ(Count("btnAdd"), 0);
    Tap("btnZhuanShuInfo");
    EXPECT_FALSE(IsOpen(PANEL_ID::ZhuZhanZhuanShuInfoPanel));
}
}
