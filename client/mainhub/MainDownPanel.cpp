#include "client/mainhub/MainDownPanel.h"

#include "client/battle/BuZhenPanel.h"
#include "client/hero/HeroPanel.h"
#include "client/mainhub/MainDownAnimController.h"
#include "client/mainhub/MainSceneManager.h"
#include "client/model/FubenModel.h"
#include "client/model/HeroModel.h"
#include "client/model/ZhuanShenModel.h"
#include "client/prelude.h"
#include "client/tasks/GuideManager.h"
#include "client/tasks/GuideTipPanel.h"
#include "client/ui/controls/SelectGroup.h"

Ref<MainDownPanel> MainDownPanel::instance;

/// A page, the stage that unlocks it, how that stage is called, and what lies over its button until then.
struct MainDownPanel::Page {
    int page, stage;
    const char* label;
    Ref<Node> MainDownPanel::*cover;
    PANEL_ID panel;
    std::vector<int> tips;
};
const MainDownPanel::Page MainDownPanel::pages[] = {
    {1, 7, "1 - 7", &MainDownPanel::imgZhuChengHui, PANEL_ID::NONE, {46, 50, 54, 56, 60, 71, 131}},
    {3, 17, "1 - 17", &MainDownPanel::imgJueSeHui, PANEL_ID::HeroPanel, {92}},
    {4, 1, "1 - 1", &MainDownPanel::imgBuzhenHui, PANEL_ID::BuZhenPanel, {133, 134}},
    {5, 46, "1 - 46", &MainDownPanel::imgDaZaoHui, PANEL_ID::EquipRongLianPanel, {}},
};

namespace {
constexpr int MapPage = 2;
const std::vector<int> mapTips{75, 88, 98};

bool Reborn() { return Data().zhuanShenModel->zhuanshen != 0; }
int Stage() { return Data().fubenModel->guajiLevel; }

}

/// It is no panel of the manager and has neither an id nor an opening of its own.
void MainDownPanel::OnCreate() { instance = this; }

void MainDownPanel::OnStart() {
    if (anims->Count() == 0) anims = GetNode()->GetBelow<MainDownAnimController>();
    selectGroup->callBack = Bind(this, &MainDownPanel::radioChangeHandler);
    selectGroup->callBackReclick = Bind(this, &MainDownPanel::Reclick);
    selectGroup->SetIndex(MapPage);
    for (const Ref<MainDownAnimController>& button : *anims) {
        button->ChangePage(MapPage);
        GuideManager::Instance()->AddGuideBtns(static_cast<int>(PANEL_ID::MainDownPanel), button->GetNode());
    }
    for (const Page& page : pages) OnClick(Bind(this, &MainDownPanel::BtnClick), this->*page.cover);
    listening.Add(GameEventTypeDefine::ChangeMainMenu, Bind(this, &MainDownPanel::ChangeMainMenu));
    listening.Add(GameEventTypeDefine::ShowReturnTip, Bind(this, &MainDownPanel::ShowReturnTip));
    listening.Add(Opcodes::RESPONSE_OPENSYSTEM, Bind(this, &MainDownPanel::OpenSystem));
    listening.Add(Opcodes::RESPONSE_BATTLE_RESULT, Bind(this, &MainDownPanel::OpenSystem));
    listening.Add(Opcodes::RESPONSE_ZHUANSHEN, Bind(this, &MainDownPanel::OpenSystem));
    listening.Add(Opcodes::RESPONSE_BUZHEN, Bind(this, &MainDownPanel::OpenSystem));
    guideReturnTip->Active(false);
    strTph = Tr("battle0002");
    OpenSystem({});
}

void MainDownPanel::OnDestroy() {
    for (const Ref<MainDownAnimController>& button : *anims)
        GuideManager::Instance()->RemoveGuideBtns(static_cast<int>(PANEL_ID::MainDownPanel), button->GetNode());
    listening.RemoveAll();
}

int MainDownPanel::GetNowPage() { return nowPage; }

const MainDownPanel::Page* MainDownPanel::PageOf(int pg) {
    for (const Page& page : pages)
        if (page.page == pg) return &page;
    return nullptr;
}

void MainDownPanel::TellLocked(const Page& page) { Tip(Text::Replace(strTph, "^", page.label)); }

void MainDownPanel::radioChangeHandler(int pg) {
    const Page* page = PageOf(pg);
    if (page && !Reborn() && Stage() < page->stage) {
        selectGroup->SetIndex(nowPage);
        return TellLocked(*page);
    }
    selectGroup->SetIndex(pg);
    for (const Ref<MainDownAnimController>& button : *anims) button->ChangePage(pg);
    ShowPage(pg);
    if (pg == MapPage) guideReturnTip->Active(false);
    const std::vector<int>& followed = pg == MapPage ? mapTips : page ? page->tips : std::vector<int>();
    for (const Ref<GuideTipPanel>& tip : *Tips())
        if (std::find(followed.begin(), followed.end(), tip->id) != followed.end()) tip->ClickTip();
    if (pg == MapPage) CheckMainDownTipActive();
    nowPage = pg;
}

void MainDownPanel::ShowPage(int pg) {
    if (pg == 1 || pg == MapPage) return Events().CallEvent(GameEventTypeDefine::ChangeMainPanel, pg == 1 ? 2 : 1);
    const Page* page = PageOf(pg);
    if (!page) return;
    Panels().ClearMainUpPanel(keep ? static_cast<int>(page->panel) : 0);
    if (keep) return;
    Ref<Node> opened = Panels().Create(page->panel);
    if (!opened) return;
    if (page->panel == PANEL_ID::HeroPanel)
        opened->Get<HeroPanel>()->Create(Data().heroModel->GetMainRole(), 1, false, 0);
    else if (page->panel == PANEL_ID::BuZhenPanel) opened->Get<BuZhenPanel>()->Create(0);
}

void MainDownPanel::Reclick(int i) {
    keep = true;
    ChangeMainMenu(i);
    keep = false;
}

void MainDownPanel::ChangeMainMenu(Value page) { radioChangeHandler(page.Get<int>()); }

void MainDownPanel::BtnClick(Ref<Node> clicked) {
    for (const Page& page : pages)
        if (clicked == this->*page.cover) TellLocked(page);
}

void MainDownPanel::ShowReturnTip(Value) { guideReturnTip->Active(true); }

RefList<GuideTipPanel> MainDownPanel::Tips() { return GetNode()->GetBelow<GuideTipPanel>(); }

void MainDownPanel::OpenSystem(Value) {
    for (const Page& page : pages) (this->*page.cover)->Active(!Reborn() && Stage() <= page.stage);
    for (const Ref<GuideTipPanel>& tip : *Tips()) tip->CheckActive();
    CheckMainDownTipActive();
}

void MainDownPanel::CheckMainDownTipActive() {
    blDownTipActive = false;
    for (const Ref<GuideTipPanel>& tip : *Tips()) blDownTipActive = blDownTipActive || tip->active;
    Events().CallEvent(GameEventTypeDefine::MainDownTipActive, blDownTipActive);
}
