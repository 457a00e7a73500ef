/*
 * Feeds the server panel lists made up on the spot and reads back the tabs it forms and the
 * servers under each. Serve has to come before OpenList, because the panel builds its tabs from
 * the pool that is current when it opens. Lists then clicks through the tabs and writes all it
 * finds into one string, which the tests compare whole. The last test covers servers already
 * played on and what picking one changes.
 */
#include "client/login/ServerSelectPanel.h"

#include "client/config/StaticServerListPool.h"
#include "client/core/forms/Tr.h"
#include "client/core/localStorage.h"
#include "client/login/ServerTabBar.h"
#include "client/model/DataPool.h"
#include "client/net/LoginManager.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"
#include "client/ui/controls/SelectGroup.h"
#include "client/ui/lists/EndlessScrollBarVo.h"
#include "client/ui/lists/EndlessScrollView.h"
#include "tests/client/login/StartTest.h"

namespace {
class ServerSelectPanelTest : public StartTest {
public:
    ServerSelectPanelTest() { StartGame(); }

    /// The servers of the file, from 1 on, with the beginnings of their names.
    void Serve(int count, const std::string& name = "s") {
        // Server 2 becomes "0,2,s2,host2,2,0", so its host and port tell which line was used. The
        // pool replaces the one LoginManager holds.
        Ref<List<std::string>> lines = NewList();
        lines->Add("group,server,name,host,port,pay port");
        for (int i = 1; i <= count; ++i) {
            std::string number = std::to_string(i);
            lines->Add("0," + number + "," + name + number + ",host" + number + "," + number + ",0");
        }
        Ref<StaticServerListPool> pool = New<StaticServerListPool>();
        pool->AddData(lines);
        pool->GetStaticDataListVo(0);
        LoginManager::loginInstance->staticServerListPool = pool;
    }
    void OpenList() {
        // An open panel would keep the tabs of the former case. It is closed and given time to go
        // before the new one is made.
        Panels().Destroy(PANEL_ID::SelectServerPanel);
        Seconds(1);
        picked = 0;
        panel = Panels().Open<ServerSelectPanel>();
        panel->Create([this](Value) { ++picked; });
        Frames(3);
    }
    std::vector<Ref<ServerTabBar>> Tabs() {
        std::vector<Ref<ServerTabBar>> tabs;
        for (const Ref<ServerTabBar>& tab : *panel->GetNode()->GetBelow<ServerTabBar>()) tabs.push_back(tab);
        // Sorted by index, so that the result follows the order of the tabs and not that of the
        // nodes.
        std::sort(tabs.begin(), tabs.end(), [](const auto& a, const auto& b) { return a->index < b->index; });
        return tabs;
    }
    /// The tabs with the numbers of their servers; "|" ends a row of the list, and "*" marks the tab that is
    /// recommended.
    std::string Lists() {
        // Clicking moves the selection, so nowSelect has to be checked before this is called. A
        // row has two places, and the second may be empty: five servers end in "21|".
        std::string all;
        for (const Ref<ServerTabBar>& tab : Tabs()) {
            Click(tab->GetNode());
            all += (all.empty() ? "" : "; ") + tab->txt->GetText() + (tab->objNew->Active() ? "*:" : ":");
            for (const Ref<EndlessScrollBarVo>& row : *panel->scroller->datas) {
                for (const Ref<List<Value>>& entry : *row->data.Get<Ref<List<Ref<List<Value>>>>>())
                    if (entry) all += " " + std::to_string(entry->At(0).Get<Ref<StaticServerListVo>>()->serverId);
                all += "|";
            }
        }
        return all;
    }

    Ref<ServerSelectPanel> panel;
    int picked = 0;
};
}

TEST_F(ServerSelectPanelTest, NumbersMakeGroupsOfTen) {
    const std::string own = Tr("fenhang0329");
    struct Case {
        int servers;
        std::string lists;
    };
    game->platId = PlatDefine::Plat_OverSeaAndroid;
    // Newest first, two to a row. 25 servers make s21-s30 with five in it; 20 make two full groups
    // and no empty third. The newest group is recommended and selected as tab 1; with no servers
    // just the own tab is left, selected as 0.
    for (const Case& test :
         {Case{25, own + ":; s21-s30*: 25 24| 23 22| 21|; s11-s20: 20 19| 18 17| 16 15| 14 13| 12 11|; "
                         "s1-s10: 10 9| 8 7| 6 5| 4 3| 2 1|"},
          Case{20, own + ":; s11-s20*: 20 19| 18 17| 16 15| 14 13| 12 11|; s1-s10: 10 9| 8 7| 6 5| 4 3| 2 1|"},
          Case{1, own + ":; s1-s10*: 1|"}, Case{0, own + ":"}}) {
        Serve(test.servers);
        OpenList();
        EXPECT_EQ(panel->selectGroup->nowSelect, test.servers ? 1 : 0);
        EXPECT_EQ(Lists(), test.lists);
    }
}

TEST_F(ServerSelectPanelTest, WorldsMakeGroupsElsewhere) {
    const std::string own = Tr("fenhang0329"), first = Tr("dishiwupi0403"), second = Tr("dishiwupi0404");
    // A name that belongs to no world falls under the second one, just like "费伦". The Test tab
    // repeats the servers there, and it is gone under Plat_NONE below.
    for (const char* name : {"费伦", "no world's name"}) {
        Serve(3, name);
        OpenList();
        EXPECT_EQ(panel->selectGroup->nowSelect, 2);
        EXPECT_EQ(Lists(), own + ":; " + first + ":; " + second + "*: 3 2| 1|; Test: 3 2| 1|") << name;
    }
    game->platId = PlatDefine::Plat_NONE;
    Serve(1, "天启");
    OpenList();
    EXPECT_EQ(panel->selectGroup->nowSelect, 1);
    EXPECT_EQ(Lists(), own + ":; " + first + "*: 1|; " + second + ":");
}

TEST_F(ServerSelectPanelTest, OwnServersComeFirstAndShowTheRole) {
    game->loginName = "ann";
    // One of the four entries counts: server 3 belongs to another login, server 99 is not in the
    // list served, and 5 is no object at all.
    localStorage::setItem("myServer1", R"([{"serverId":2,"loginName":"ann","name":"Annika","level":31},
        {"serverId":3,"loginName":"bea","name":"Beate","level":9}, {"serverId":99,"loginName":"ann","name":"x","level":1}, 5])");
    Serve(3);
    OpenList();
    // With a server of his own the player starts on tab 0 instead of the recommended one.
    EXPECT_EQ(panel->selectGroup->nowSelect, 0);
    EXPECT_TRUE(Reads("Annika"));
    EXPECT_TRUE(Reads("Lv.31"));
    EXPECT_FALSE(Reads("Beate"));
    Press("cell0");
    EXPECT_EQ(picked, 1);
    EXPECT_EQ(game->serverVo->serverId, 2);
    EXPECT_EQ(Data().logicIp + ":" + std::to_string(Data().logicPort), "host2:2");
    EXPECT_TRUE(Until([] { return !IsOpen(PANEL_ID::SelectServerPanel); }, 2));
}
