/*
 * Shows the inside of one home and leaves the details to its parts: the stage has the furniture,
 * the cells the residents, and two controllers their talk and walk. `Create` fixes whose home it
 * is and fills the stage; later home replies go through `ShowView`, which keeps the residents in
 * place if they are the same. Decorating hides the buttons and the heroes until the menu calls
 * back.
 */
#include "client/home/house/JiaYuanHousePanel.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticJiaYuanZhuWuPool.h"
#include "client/hero/widgets/HeroLook.h"
#include "client/home/Home.h"
#include "client/home/HomeRequest.h"
#include "client/home/decoration/JiaYuanZhuangBanMenu.h"
#include "client/home/decoration/JiaYuanZhuangBanStage.h"
#include "client/home/house/JiaYuanHeroCell.h"
#include "client/home/house/JiaYuanHeroTalkController.h"
#include "client/home/house/JiaYuanHeroWalkController.h"
#include "client/home/workers/JiaYuanWorkPanel.h"
#include "client/model/JiaYuanModel.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"

void JiaYuanHousePanel::SuperAwake() {
    OnClick(Bind(this, &JiaYuanHousePanel::BtnClick), btnInfo, btnRuZhu, btnShop, btnLevelUp, btnZhuangBan);
}

void JiaYuanHousePanel::OnStart() {
    listening.Add(Opcodes::RESPONSE_JIAYUAN, Bind(this, &JiaYuanHousePanel::ShowView));
    listening.Add(Opcodes::RESPONSE_STARTPACKET_END, Bind(this, &JiaYuanHousePanel::OnLinked));
    listening.Add(Opcodes::RESPONSE_ROLE_INFO, Bind(this, &JiaYuanHousePanel::UpdateRoleVo));
    UpdateRoleVo({});
}

/// The back key ends the decorating first.
void JiaYuanHousePanel::ClickCloseBg(Ref<Node> clicked) {
    if (zhuangbanmode) zhuangBanMenu->Finish();
    else BasePanel::ClickCloseBg(clicked);
}

void JiaYuanHousePanel::Remove() {
    if (UIManager::instance) Panels().Destroy(PANEL_ID::JiaYuanShopPanel);
}

void JiaYuanHousePanel::Create(int type) {
    this->type = type;
    // Another home may hold the same heroes, so the old key must not stop them from being drawn.
    lastHeroId.clear();
    zhuangban->Create(Home::Of(type), Home::INTERIOR);
    ShowView({});
}

void JiaYuanHousePanel::UpdateRoleVo(Value) { Home::ShowPurse(txtGold, txtRMB); }

void JiaYuanHousePanel::ShowView(Value) {
    if (zhuangban->maps->IsEmpty()) return;  // before `Create`
    nowModel = Home::Of(type);
    if (zhuangban->nowModel != nowModel) {  // a relink brought a new record
        zhuangban->Rebuild(nowModel, Home::INTERIOR);
        lastHeroId.clear();
    }
    // A reply can arrive during decorating, so the mode is checked here as well, or the buttons
    // would come back.
    groupBtns->Active(type == Home::OWN && !zhuangbanmode);
    if (type == Home::OWN) {
        staticZhuWuVo = Tables().staticJiaYuanZhuWuPool->GetStaticDataVo(nowModel->homeLevel);
        txtLevel->SetText(HeroLook::LevelText(nowModel->homeLevel));
        txtExp->SetText(std::to_string(nowModel->canUseExp));
    }
    ShowResidents();
    // Runs even when the residents are unchanged: a line still waiting is dropped and a new chat
    // is chosen.
    talkController->InitTalk();
}

/// After a relink the heroes may have arrived later than the home that they live in.
void JiaYuanHousePanel::OnLinked(Value) {
    lastHeroId.clear();
    ShowView({});
}

/// The same residents go on from where they are.
void JiaYuanHousePanel::ShowResidents() {
    std::string residents;
    // Places count from 1, but `heros` from 0, hence the `i + 1` below.
    for (int place = 1; place <= heros->Count(); ++place)
        if (Ref<HuoBanVo> resident = nowModel->GetHuoBanVoByIndex(Home::HOUSE, place))
            residents += std::to_string(resident->templateId);
    // Stores the new key and compares the old one in a single step. An empty key also means that
    // nothing is drawn yet, so an empty house is always filled again, which clears its cells.
    if (std::exchange(lastHeroId, residents) == residents && !residents.empty()) return;
    for (int i = 0; i < heros->Count(); ++i) {
        heros->At(i)->Create(nowModel->GetHuoBanVoByIndex(Home::HOUSE, i + 1), nowModel);
        heros->At(i)->CreateTalk(talkController);
    }
    // Must follow the loop, since places are dealt only to cells that have a `staticHeroVo`.
    walkController->InitWalk(zhuangban);
}

void JiaYuanHousePanel::BtnClick(Ref<Node> clicked) {
    if (clicked == btnInfo) Panels().Create(PANEL_ID::JiaYuanHouseInfoPanel);
    else if (clicked == btnRuZhu) Panels().Create(PANEL_ID::JiaYuanWorkPanel);
    else if (clicked == btnShop) Panels().Create(PANEL_ID::JiaYuanShopPanel);
    else if (clicked == btnLevelUp) AskLevelUp();
    else if (clicked == btnZhuangBan) SetDecorating(true);
}

void JiaYuanHousePanel::AskLevelUp() {
    // The row is loaded by `ShowView` for the player's own home only. Without it, or at the top
    // level, there is no price to ask for.
    if (!staticZhuWuVo || nowModel->homeLevel >= Home::TOP_LEVEL) return Tip(Tr("dishipi0065"));
    Confirm(Tr("dishipi0066", staticZhuWuVo->needExp, staticZhuWuVo->needGold),
            Bind(this, &JiaYuanHousePanel::LevelUp));
}

void JiaYuanHousePanel::LevelUp(Value) {
    // Takes the costs from the row that is current when the player confirms, not when he was
    // asked.
    HomeRequest::LevelUp(Home::HOUSE, 0, staticZhuWuVo->needExp, staticZhuWuVo->needGold);
}

void JiaYuanHousePanel::OnCloseZhuangBanMenu() { SetDecorating(false); }

void JiaYuanHousePanel::SetDecorating(bool decorating) {
    zhuangbanmode = decorating;
    groupBtns->Active(!decorating);
    groupHero->Active(!decorating);
    if (room) room->Play(decorating);
    zhuangban->SetEnable(decorating);
    // The furniture may now stand on cells where heroes stood, so they are dealt onto free ones
    // again.
    if (decorating) zhuangBanMenu->Init(Bind(this, &JiaYuanHousePanel::OnCloseZhuangBanMenu));
    else walkController->InitWalk(zhuangban);
}

void JiaYuanLevelUpPanel::Create(int type, int64_t gold, int64_t exp) {
    this->type = type;
    this->gold = gold;
    this->exp = exp;
    ShowView();
}

void JiaYuanLevelUpPanel::ShowView() {}
