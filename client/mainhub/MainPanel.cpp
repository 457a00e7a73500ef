#include "client/mainhub/MainPanel.h"

#include "client/core/localStorage.h"
#include "client/login/FangChenMiHelper.h"
#include "client/mainhub/MainBtnState.h"
#include "client/model/FubenModel.h"
#include "client/model/ResponseSuccessData.h"
#include "client/model/RoleVo.h"
#include "client/model/UIDataModel.h"
#include "client/model/ZhuanShenModel.h"
#include "client/prelude.h"
#include "client/tasks/GuideManager.h"
#include "client/ui/audio/AudioManager.h"

namespace {
/// A building, the stage that must be passed before it opens, and the feature behind it.
struct Building {
    Ref<Sprite> MainPanel::*button;
    Ref<MainBtnState> MainPanel::*plate;
    int stage;
    PANEL_ID panel;
};
const Building buildings[] = {
    {&MainPanel::btnZhaoMu, &MainPanel::jiuguanWenZi, 7, PANEL_ID::ZhaoMuPanel},
    {&MainPanel::btnFuBen, &MainPanel::fubenWenZi, 41, PANEL_ID::EverydayFuBenPanel},
    {&MainPanel::btnLianZhi, &MainPanel::lianzhiwenzi, 45, PANEL_ID::LianZhiPanel},
    {&MainPanel::btnWuJin, &MainPanel::wujinwenzi, 50, PANEL_ID::WuJinPanel},
    {&MainPanel::groupTuJian, &MainPanel::tujianguanWenZi, 60, PANEL_ID::HERO_TUJIAN_Panel},
    {&MainPanel::btnPVP, &MainPanel::jjcwenzi, 70, PANEL_ID::PVPPanel},
    {&MainPanel::btnSpecialFuBen, &MainPanel::teshufubenwenzi, 80, PANEL_ID::SpecialFuBenPanel},
    {&MainPanel::btnTanSuo, &MainPanel::tansuowenzi, 90, PANEL_ID::TanSuoPanel},
    {&MainPanel::btnBoss, &MainPanel::bosswenzi, 170, PANEL_ID::BossBattlePanel},
    {&MainPanel::btnHeChengGuan, &MainPanel::hechengguanWenZi, 200, PANEL_ID::HeroHeChengPanel},
    {&MainPanel::btnShenQi, &MainPanel::shenqiwenzi, 201, PANEL_ID::ShenQiListPanel},
    {&MainPanel::btnJueXing, &MainPanel::juexingwenzi, 202, PANEL_ID::JueXingListPanel},
    {&MainPanel::btnXueZhan, &MainPanel::xuezhanwenzi, 400, PANEL_ID::XueZhanJJCPanel},
    {&MainPanel::btnLaXiang, &MainPanel::laxiangguanwenzi, 600, PANEL_ID::LaXiangGuanPanel},
    {&MainPanel::btnYuanZheng, &MainPanel::yuanzhengwenzi, 800, PANEL_ID::YuanZhengPanel},
    {&MainPanel::btnZuDui, &MainPanel::zuduiwenzi, 1100, PANEL_ID::ZuDuiZhanPanel},
    {&MainPanel::btnShop, nullptr, 0, PANEL_ID::ShopPanel},
};

}

void MainPanel::OnStart() {
    AudioManager::instance->PlayYinYue("");
    Data().ifShake = localStorage::getItem("shake1") == "true";
    AudioManager::instance->InitYinYue();
    AddRoleResPanel(301);
    for (const Building& building : buildings) OnClick(Bind(this, &MainPanel::OpenPanel), (this->*building.button));
    listening.Add(Opcodes::RESPONSE_ROLE_INFO, Bind(this, &MainPanel::RoleInfo));
    listening.Add(Opcodes::RESPONSE_FUBEN, Bind(this, &MainPanel::RoleInfo));
    listening.Add(Opcodes::RESPONSE_FUBEN, Bind(this, &MainPanel::UpdateBtnState));
    listening.Add(Opcodes::RESPONSE_ROLE_HERO_INFO, Bind(this, &MainPanel::RoleInfo));
    listening.Add(Opcodes::RESPONSE_ROLE_HERO_INFO, Bind(this, &MainPanel::UpdateBtnState));
    listening.Add(GameEventTypeDefine::GuideEvent, Bind(this, &MainPanel::ShowGuide));
    listening.Add(GameEventTypeDefine::ChangeMainPanel, Bind(this, &MainPanel::ChangePanel));
    listening.Add(GameEventTypeDefine::PaySuccess, Bind(this, &MainPanel::PaySuccess));
    listening.Add(GameEventTypeDefine::PayFail, Bind(this, &MainPanel::PayFail));
    listening.Add(Opcodes::RESPONSE_SUCCESS_PACKAGE, Bind(this, &MainPanel::GetSuccess));
    payRect->GetNode()->Active(false);
    battleGroup->Active(true);
    zhuchengGroup->Active(false);
    RoleInfo({});
    ShowGuide({});
    std::string hints = localStorage::getItem(std::to_string(Data().roleId) + "#showGongLveInBattle");
    Data().uiData->showGongLveInBattle = (hints.empty() || hints == "True") && !GameMain::instance->inReview;
}

void MainPanel::Remove() {
    listening.RemoveAll();
    GuideManager::Instance()->Destroy();
}

void MainPanel::ChangePanel(Value view) {
    int shown = view.Get<int>();
    if (shown != 1 && shown != 2) return;
    inMainCityView = shown == 2;
    UpdateBtnState({});
    battleGroup->Active(!inMainCityView);
    zhuchengGroup->Active(inMainCityView);
    Panels().ClearMainUpPanel(0);
}

void MainPanel::UpdateBtnState(Value) {
    if (!inMainCityView) return;
    bool reborn = Data().zhuanShenModel->zhuanshen != 0;
    for (const Building& building : buildings) {
        if (!building.plate) continue;
        bool open = reborn || Data().fubenModel->guajiLevel > building.stage;
        (this->*building.button)->Tint(open ? Color::White() : Color::Black());
        (this->*building.plate)->SetStateOpen(open);
    }
}

/// The manager's gates refuse what is still locked, and tell why.
void MainPanel::OpenPanel(Ref<Node> btn) {
    for (const Building& building : buildings)
        if ((this->*building.button)->GetNode() == btn) Panels().Create(building.panel);
}

void MainPanel::RoleInfo(Value) {
    if (FangChenMiHelper::instance) FangChenMiHelper::instance->KickOut();
}

/// A role is called by its id until the player names it.
void MainPanel::ShowGuide(Value) {
    const RoleVo& role = *Data().roleVo;
    if (role.guideId > 2 && role.roleName == role.roleId) Panels().Create(PANEL_ID::CreateRolePanel);
}

void MainPanel::PaySuccess(Value) {
    Panels().Destroy(PANEL_ID::ChongZhiMethodPanel);
    HidePayCover();
}

void MainPanel::PayFail(Value) { HidePayCover(); }

void MainPanel::GetSuccess(Value) {
    if (Data().tipData->requestId == Opcodes::RESPONSE_CHONGZHI) HidePayCover();
}

void MainPanel::HidePayCover() {
    payRect->GetNode()->Active(false);
    payRect->Depth(GetNode()->Get<ClipPanel>()->Depth() + 50);
}
