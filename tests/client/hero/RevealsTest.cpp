/*
 * Feeds the figure hall packet to the reveal manager and checks which newly owned heroes get a
 * panel, in what order, and when the queue is held, resumed or dropped. A test hands over
 * templates with Obtain, reads the open panel with Revealed and closes it with Dismiss. The
 * manager is reached through Instance, so the constructor empties the known figures before
 * starting it.
 */
#include "client/hero/reveal/HeroFirstGetManager.h"
#include "client/hero/reveal/HeroFirstGetPanel.h"
#include "client/model/ChuFaLiBaoModel.h"
#include "client/model/DataPool.h"
#include "client/model/LaXiangModel.h"
#include "client/net/Opcodes.h"
#include "client/ui/PanelId.h"
#include "tests/client/hero/HeroesTest.h"

class RevealsTest : public HeroesTest {
public:
    RevealsTest() {
        Data().laxiangModel->laxiangs->Clear();
        reveals->Start();
    }

    /// The figure hall tells of templates that the player owns for the first time.
    void Obtain(std::initializer_list<int> templates) {
        // The list only grows, so a packet repeats what earlier ones held; Obtain({}) therefore
        // resends old figures, which must bring no second reveal.
        for (int id : templates)
            figures_.push_back(R"({"id":)" + std::to_string(id) +
                               R"(,"jie":0,"progress":0,"level":1,"open":false,"star6":false,"jie6":false})");
        Receive(Opcodes::RESPONSE_LAXIANG, R"("choujiangs":[],"laxiangs":[)" + Text::Join(figures_, ",") + "]");
    }
    /// The template on the screen; 0 for none.
    static int Revealed() {
        for (PANEL_ID id : {PANEL_ID::HeroFirstGetPanel, PANEL_ID::HeroFirstGetLiHuiPanel})
            if (Ref<Node> open = Panels().GetPanelById(id))
                return open->Get<HeroFirstGetPanel>()->GetHeroVo()->templeteId;
        return 0;
    }
    void Dismiss() {
        // A panel ignores its close button at first, so the wait has to come before the tap.
        Seconds(2.6f);
        Tap("btnClose");
        Frames(2);
    }

    Ref<HeroFirstGetManager> reveals = HeroFirstGetManager::Instance();

private:
    std::vector<std::string> figures_;
};

TEST_F(RevealsTest, FollowEachOtherAndCannotBeSkippedAtOnce) {
    Obtain({B, S, SSS, OtherS, SS});
    EXPECT_TRUE(reveals->showSSSLiBao);
    Tap("btnClose");
    // B and SSS open no panel, and the latter is noted in showSSSLiBao; the rest keep their order
    // of arrival.
    for (int id : {S, OtherS, SS}) {
        EXPECT_EQ(Revealed(), id);
        Dismiss();
    }
    EXPECT_EQ(Revealed(), 0);
    Obtain({});
    EXPECT_EQ(Revealed(), 0);
}

TEST_F(RevealsTest, WaitForTheFeatureThatHoldsThemBack) {
    reveals->delayStart = true;
    Obtain({S, A});
    RefList<StaticHeroVo> taken = reveals->RemoveDelays();
    ASSERT_EQ(taken->Count(), 2);
    EXPECT_EQ(taken->First(), Row(S));

    Obtain({SS});
    EXPECT_EQ(Revealed(), 0);
    // RemoveDelays took S and A away, so just SS is left: 1 on the first call, 0 on the second.
    EXPECT_EQ(reveals->ShowDelayHeroFirstGetPanel(), 1);
    EXPECT_EQ(reveals->ShowDelayHeroFirstGetPanel(), 0);
    EXPECT_EQ(Revealed(), SS);
}

TEST_F(RevealsTest, GoOnAfterARelinkAndBeginAnewInAnotherScene) {
    Obtain({S, OtherS});
    // The panel of S stays open through this, and closing it must still lead to OtherS.
    reveals->Destroy();
    reveals->Start();
    Dismiss();
    EXPECT_EQ(Revealed(), OtherS);

    Dismiss();
    reveals->showList->Add(Row(S));  // it went with its scene
    Obtain({A});
    EXPECT_EQ(Revealed(), A);
}

TEST_F(RevealsTest, OneHeroBringsAGiftPackUnlessItRuns) {
    constexpr int Vesper = 80500001;
    Ref<ChuFaLiBaoModel> offers = Data().chuFaLiBaoModel;
    reveals->ShowGetHero(Row(Vesper));
    EXPECT_EQ(Shown("txtDingWei"), "Attack: Strikes again and again");
    Sent();
    Dismiss();
    EXPECT_EQ(Sent(), "REQUEST_CHUFALIBAO id=166");
    EXPECT_TRUE(offers->showChuFaLiBaoPanel);

    offers->progressingIDs->Add(166);
    reveals->ShowGetHero(Row(Vesper));
    Dismiss();
    EXPECT_EQ(Sent(), "");
}
