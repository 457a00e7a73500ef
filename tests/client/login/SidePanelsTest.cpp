/*
 * Opens the smaller panels around the login one at a time: the language menu with its download,
 * the choice of a head, and the naming of a role. The tests play the other side themselves, by
 * posting events, filling the static pools or handing in server messages, and then read the panel,
 * the local storage and the questions asked.
 */
#include "client/config/StaticDataPool.h"
#include "client/config/StaticHeroPool.h"
#include "client/config/StaticLanguagePool.h"
#include "client/config/StaticPiFuPool.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/core/forms/Tr.h"
#include "client/core/localStorage.h"
#include "client/core/update/UrlTool.h"
#include "client/login/CreateRolePanel.h"
#include "client/login/LanguageDownloadPanel.h"
#include "client/login/LanguageMenuBar.h"
#include "client/login/settings/HeadIconCell.h"
#include "client/login/settings/HeadSelectPanel.h"
#include "client/model/DataPool.h"
#include "client/model/HeroModel.h"
#include "client/model/PiFuModel.h"
#include "client/model/RoleVo.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"
#include "engine/net/TcpClient.h"
#include "engine/net/TcpListener.h"
#include "tests/PlayerTest.h"

namespace {
class SidePanelsTest : public PlayerTest {
public:
    static void Post(int event, const Value& value) { Events().CallEvent(event, value); }
    // Both stored values in one text: "[0,1]1" means that languages 0 and 1 are there and 1 is in
    // use.
    static std::string Languages() {
        return localStorage::getItem("LanguageList") + localStorage::getItem("nowLanguage");
    }
    static std::string Language(int id) { return Tables().staticLanguagePool->datapool->At(id)->languageName; }
};
}

TEST_F(SidePanelsTest, ALanguageCountsOnceItsPackageIsThere) {
    Ref<TcpListener> mute = New<TcpListener>(0);  // the test tells what arrives
    std::vector<Ref<TcpClient>> held;
    // Connections are accepted and kept but not answered, so the download neither ends nor fails
    // by itself. Port 0 lets the system pick a free port.
    mute->onConnect = [&](Ref<TcpClient> line) { held.push_back(line); };
    UrlTool::cdnUrl = UrlTool::overseaUrl = "http://127.0.0.1:" + std::to_string(mute->Port()) + "/";
    localStorage::setItem("LanguageList", "[0]");
    localStorage::setItem("nowLanguage", "0");
    Ref<Node> menu = Panels().Create(PANEL_ID::LanguageMenuPanel);
    Frames(3);
    Ref<LanguageMenuBar> row = menu->GetBelow<LanguageMenuBar>()->At(1);
    EXPECT_EQ(row->txtLanguage->GetText(), Language(1));
    Tap(row->GetNode());
    EXPECT_EQ(Question(), Tr("dijiupi0002", Language(1)));
    Agree();
    Ref<LanguageDownloadPanel> download =
        Panels().GetPanelById(PANEL_ID::LanguageDownloadPanel)->Get<LanguageDownloadPanel>();
    // The last two numbers are the amount done and the total: 2 of 8 fills the bar to 0.25, which
    // a float holds exactly.
    Post(GameEventTypeDefine::UPDATE_PROGRESS, "1#2#8");
    EXPECT_EQ(download->txtProgress->GetText(), "2/8");
    EXPECT_EQ(download->imgProgress->FillAmount(), 0.25f);
    // Progress changes nothing in the storage. Language and list are written together once
    // UPDATE_FINISH arrives.
    EXPECT_EQ(Languages(), "[0]0");
    Post(GameEventTypeDefine::UPDATE_FINISH, {});
    EXPECT_EQ(Languages(), "[0,1]1");
    Seconds(1);
    Tap(download->btnOK);
    EXPECT_EQ(Question(), Tr("dijiupi0003"));
    Agree();
    Seconds(1);
    EXPECT_FALSE(IsOpen(PANEL_ID::LanguageDownloadPanel));

    // The one that is there needs nothing.
    Tap(menu->GetBelow<LanguageMenuBar>()->At(0)->GetNode());
    // Language 0 is already in the list, so agreeing switches at once and no download panel opens.
    Agree();
    EXPECT_EQ(Languages(), "[0,1]0");
    EXPECT_FALSE(IsOpen(PANEL_ID::LanguageDownloadPanel));
    Seconds(0.4f);
    EXPECT_EQ(Question(), Tr("dijiupi0003"));
    Agree();
    Seconds(1);
    Tap(menu->GetBelow<LanguageMenuBar>()->At(0)->GetNode());  // the same once more
    EXPECT_EQ(Question(), Tr("dijiupi0002", Language(0)));
}

TEST_F(SidePanelsTest, HeadsStandInRowsOfFive) {
    // Taken before the pools are replaced, because the made-up heroes need a picture that exists.
    const std::string icon = Tables().staticHeroPool->datapool->First()->icon;
    Tables().staticHeroPool = New<StaticHeroPool>();
    Tables().staticPiFuPool = New<StaticPiFuPool>();
    // Without any heroes of his own, no click on a head may send a request or close the panel.
    Data().heroModel->cells->Clear();
    auto add = [&](int id, int listed) {
        Ref<StaticHeroVo> hero = New<StaticHeroVo>();
        hero->templeteId = id;
        hero->tjg = listed;
        hero->icon = icon;
        Tables().staticHeroPool->datapool->Add(hero);
    };
    add(80000001, 0);
    add(80000002, 1);
    add(5, 0);
    for (int id = 10; id < 16; ++id) add(id, 1);
    // Hero 5 is not listed itself; the skin with the same id brings it in, after the listed
    // heroes.
    Ref<StaticPiFuVo> skin = New<StaticPiFuVo>();
    skin->templateId = 5;
    skin->heroId = 10;
    skin->icon = icon;
    Tables().staticPiFuPool->datapool->Add(skin);
    Ref<Node> panel = Panels().Create(PANEL_ID::HeadSelectPanel);
    Frames(3);
    std::string heads;
    for (const Ref<HeadIconCell>& cell : *panel->GetBelow<HeadIconCell>()) {
        if (cell->heroVo) heads += std::to_string(cell->heroVo->templeteId) + " ";
        else heads += "- ";
        EXPECT_EQ(cell->GetNode()->Active(), cell->heroVo != nullptr);
        cell->BtnClick(cell->GetNode());  // the player has none of them
    }
    // 80000001 stands first although it is not listed, and 80000002 is left out although it is.
    // Eight heads need two rows of five, so two cells stay empty and inactive.
    EXPECT_EQ(heads, "80000001 10 11 12 13 14 15 5 - - ");
    EXPECT_EQ(Sent(), "");
    EXPECT_TRUE(IsOpen(PANEL_ID::HeadSelectPanel));
}

TEST_F(SidePanelsTest, TheTutorialGoesOnWhenTheRoleHasItsName) {
    Ref<CreateRolePanel> panel = Open<CreateRolePanel>();
    int guided = 0;
    Events().AddListener(GameEventTypeDefine::GuideEvent, [&](Value) { ++guided; });
    EXPECT_FALSE(panel->txtWarn->Active());
    // A refusal shows the warning and leaves the panel open, so the second answer reaches the same
    // panel.
    Receive(Opcodes::RESPONSE_CREATE_ROLE, R"("ok":false)");
    EXPECT_TRUE(panel->txtWarn->Active());
    Receive(Opcodes::RESPONSE_CREATE_ROLE, R"("ok":true,"roleName":"Ann","templateId":80000001)");
    EXPECT_EQ(Tips(), Tr("diqipi0079"));
    Seconds(1);
    EXPECT_FALSE(IsOpen(PANEL_ID::CreateRolePanel));
    // The guide event must come exactly once, for the accepted name and not for the refusal.
    EXPECT_EQ(guided, 1);
    EXPECT_EQ(Data().roleVo->guideId, 4);
}
