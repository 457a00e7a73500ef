#include "client/config/StaticHeroPool.h"
#include "client/config/StaticLanguagePool.h"
#include "client/config/StaticPiFuPool.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/core/forms/Tr.h"
#include "client/core/localStorage.h"
#include "client/login/CreateRolePanel.h"
#include "client/login/LanguageDownloadPanel.h"
#include "client/login/LanguageMenuBar.h"
#include "client/login/settings/HeadIconCell.h"
#include "client/login/settings/HeadSelectPanel.h"
#include "client/model/RoleVo.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "engine/assets/Resources.h"
#include "engine/ui/InputField.h"
#include "tests/client/ui/PanelsTest.h"

namespace {
class SidePanelsTest : public PanelsTest {
public:
    SidePanelsTest() {
        Resources::SetFolder(Engine::GetOptions().content);
        Tables().CreateData(New<List<std::string>>(), New<List<Ref<Object>>>());
        Tables().staticLanguagePool = New<StaticLanguagePool>();
        for (int id = 0; id < 3; ++id) {
            Ref<StaticLanguageVo> language = New<StaticLanguageVo>();
            language->id = id;
            language->languageName = "language " + std::to_string(id);
            Tables().staticLanguagePool->datapool->Add(language);
        }
    }
    static void Post(int event, const Value& value) { Events().CallEvent(event, value); }
    static std::string Languages() {
        return localStorage::getItem("LanguageList") + localStorage::getItem("nowLanguage");
    }
};
}

TEST_F(SidePanelsTest, ALanguageCountsOnceItsPackageIsThere) {
    localStorage::setItem("LanguageList", "[0]");
    localStorage::setItem("nowLanguage", "0");
    Ref<Node> menu = manager->Create(PANEL_ID::LanguageMenuPanel);
    Frames(3);
    Ref<LanguageMenuBar> row = menu->GetBelow<LanguageMenuBar>()->At(1);
    EXPECT_EQ(row->txtLanguage->GetText(), "language 1");
    row->BtnClick(row->GetNode());
    EXPECT_EQ(manager->asked.back().text, Tr("dijiupi0002", "language 1"));
    manager->asked.back().ok();
    Ref<LanguageDownloadPanel> download =
        manager->GetPanelById(PANEL_ID::LanguageDownloadPanel)->Get<LanguageDownloadPanel>();
    Post(GameEventTypeDefine::UPDATE_PROGRESS, "1#2#8");
    EXPECT_EQ(download->txtProgress->GetText(), "2/8");
    EXPECT_EQ(download->imgProgress->FillAmount(), 0.25f);
    EXPECT_EQ(Languages(), "[0]0");
    Post(GameEventTypeDefine::UPDATE_FINISH, {});
    EXPECT_EQ(Languages(), "[0,1]1");
    download->BtnClick(download->btnOK);
    EXPECT_EQ(manager->asked.back().text, Tr("dijiupi0003"));
    manager->asked.back().ok();
    Seconds(1);
    EXPECT_FALSE(IsOpen(PANEL_ID::LanguageDownloadPanel));

    // The one that is there needs nothing.
    row = menu->GetBelow<LanguageMenuBar>()->At(0);
    row->BtnClick(row->GetNode());
    manager->asked.back().ok();
    EXPECT_EQ(Languages(), "[0,1]0");
    EXPECT_FALSE(IsOpen(PANEL_ID::LanguageDownloadPanel));
    Seconds(0.4f);
    EXPECT_EQ(manager->asked.back().text, Tr("dijiupi0003"));
}

TEST_F(SidePanelsTest, HeadsStandInRowsOfFive) {
    auto add = [](int id, int listed) {
        Ref<StaticHeroVo> hero = New<StaticHeroVo>();
        hero->templeteId = id;
        hero->tjg = listed;
        Tables().staticHeroPool->datapool->Add(hero);
    };
    add(80000001, 0);
    add(80000002, 1);
    add(5, 0);
    for (int id = 10; id < 16; ++id) add(id, 1);
    Ref<StaticPiFuVo> skin = New<StaticPiFuVo>();
    skin->templateId = 5;
    skin->heroId = 10;
    Tables().staticPiFuPool->datapool->Add(skin);
    Ref<Node> panel = manager->Create(PANEL_ID::HeadSelectPanel);
    Frames(3);
    std::string heads;
    for (const Ref<HeadIconCell>& cell : *panel->GetBelow<HeadIconCell>()) {
        if (cell->heroVo) heads += std::to_string(cell->heroVo->templeteId) + " ";
        else heads += "- ";
        EXPECT_EQ(cell->GetNode()->Active(), cell->heroVo != nullptr);
        cell->BtnClick(cell->GetNode());  // the player has none of them
    }
    EXPECT_EQ(heads, "80000001 10 11 12 13 14 15 5 - - ");
    EXPECT_TRUE(IsOpen(PANEL_ID::HeadSelectPanel));
}

TEST_F(SidePanelsTest, TheTutorialGoesOnWhenTheRoleHasItsName) {
    Ref<CreateRolePanel> panel = manager->Open<CreateRolePanel>(PANEL_ID::CreateRolePanel);
    Frames(3);
    int guided = 0;
    Events().AddListener(GameEventTypeDefine::GuideEvent, [&](Value) { ++guided; });
    EXPECT_FALSE(panel->txtWarn->Active());
    Post(Opcodes::RESPONSE_CREATE_ROLE, Json::Parse(R"({"ok":false})"));
    EXPECT_TRUE(panel->txtWarn->Active());
    Post(Opcodes::RESPONSE_CREATE_ROLE, Json::Parse(R"({"ok":true})"));
    EXPECT_EQ(manager->told.back(), Tr("diqipi0079"));
    Seconds(1);
    EXPECT_FALSE(IsOpen(PANEL_ID::CreateRolePanel));
    EXPECT_EQ(guided, 1);
    EXPECT_EQ(Data().roleVo->guideId, 4);
}
