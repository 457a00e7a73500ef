/*
 * Shows the monument's level, costs and summoning choices from the shared home model, and turns
 * clicks into requests to the server. The model is not changed here: RESPONSE_JIAYUAN calls
 * ShowView, which draws the new state and stores the cost row that the level-up steps rely on. The
 * list of players is asked for separately, and stays hidden until its own answer arrives.
 */
#include "client/home/monument/JiaYuanMonumentPanel.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticJiaYuanFeiQiuPool.h"
#include "client/core/forms/AITool.h"
#include "client/hero/widgets/HeroLook.h"
#include "client/home/Home.h"
#include "client/home/HomeRequest.h"
#include "client/home/workers/JiaYuanWorkPanel.h"
#include "client/model/DataPool.h"
#include "client/model/FeiQiuModel.h"
#include "client/model/JiaYuanModel.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"
#include "client/ui/controls/WidgetAlign.h"
#include "client/ui/lists/EndlessScrollView.h"
#include "client/ui/lists/ListTool.h"

namespace {
constexpr int buttonGap = 34;
}

void JiaYuanMonumentBar::Create(Value data) {
    feiQiuVo = data.As<FeiQiuVo>();
    Home::ShowHead(imgHead, feiQiuVo->templateId);
    txtName->SetText(Literal(feiQiuVo->roleName));
    txtLevel->SetText(HeroLook::LevelText(feiQiuVo->level));
    HeroLook::ShowStars(star, feiQiuVo->zhuanshen);
}

void JiaYuanMonumentPanel::OnStart() {
    OnClick(Bind(this, &JiaYuanMonumentPanel::BtnClick), btnLevelUp, btnZhaoHuan, btnKaPianZhaoHuan, btnAnPai, btnInfo);
    listening.Add(Opcodes::RESPONSE_JIAYUAN, Bind(this, &JiaYuanMonumentPanel::ShowView));
    listening.Add(Opcodes::RESPONSE_JIAYUAN_FEIQIU_ROLE, Bind(this, &JiaYuanMonumentPanel::ShowPlayers));
    scroller->GetNode()->Active(false);
    listening.Add(Opcodes::RESPONSE_STARTPACKET_END, Bind(this, &JiaYuanMonumentPanel::AskForPlayers));
    AskForPlayers({});
    // Draws at once from the model as it stands, without waiting for an answer.
    ShowView({});
}

void JiaYuanMonumentPanel::AskForPlayers(Value) { HomeRequest::Send(HomeRequest::MONUMENT_PLAYERS); }

void JiaYuanMonumentPanel::ShowView(Value) {
    int level = Data().jiaYuanModel->feiqiuLevel;
    txtLevel->SetText(HeroLook::LevelText(level));
    staticFeiQiuVo = Tables().staticJiaYuanFeiQiuPool->GetStaticDataVo(level);
    // A level without a row leaves the earlier costs on screen, and AskLevelUp then refuses.
    if (staticFeiQiuVo) {
        txtExp->SetText(std::to_string(staticFeiQiuVo->needExp));
        txtGold->SetText(std::to_string(staticFeiQiuVo->needGold));
    }
    ShowSummonButtons();
    // The close waits for feiqiuTime, so a home answer that comes before the summoning is recorded
    // leaves the panel open.
    if (clickZhaoHuan && Data().jiaYuanModel->feiqiuTime != 0) Panels().Destroy(panelId);
}

void JiaYuanMonumentPanel::ShowSummonButtons() {
    bool used = Data().jiaYuanModel->feiqiuTime != 0;
    AITool::SetImgGrey(btnZhaoHuan, used);
    btnKaPianZhaoHuan->Active(used && Home::ItemCount(Home::SUMMON_CARD) > 0);
    // The list is rebuilt because the card button comes and goes. Both buttons must have their
    // active state by now, as a hidden one is left out of the centring.
    widgetAlign->items->Clear();
    for (const Ref<Node>& button : {btnZhaoHuan, btnKaPianZhaoHuan})
        if (button->Active()) widgetAlign->items->Add(button->Get<Widget>());
    widgetAlign->SetCenter(true, buttonGap);
}

void JiaYuanMonumentPanel::ShowPlayers(Value) {
    scroller->GetNode()->Active(true);
    ListTool::Fill(scroller, "UI/JiaYuanPanel/JiaYuanMonumentPanel/JiaYuanMonumentBar", Data().feiQiuModel->roleVos);
}

void JiaYuanMonumentPanel::BtnClick(Ref<Node> clicked) {
    if (clicked == btnAnPai) Panels().Create(PANEL_ID::JiaYuanWorkPanel);
    else if (clicked == btnInfo) Panels().Create(PANEL_ID::JiaYuanMonumentInfoPanel);
    else if (clicked == btnLevelUp) AskLevelUp();
    else if (clicked == btnZhaoHuan) Summon();
    else if (clicked == btnKaPianZhaoHuan) AskCard();
}

void JiaYuanMonumentPanel::AskLevelUp() {
    // The monument may not pass the home's level: at home level 5 a monument at 4 may rise, one at
    // 5 may not.
    if (!staticFeiQiuVo || Data().jiaYuanModel->feiqiuLevel >= Data().jiaYuanModel->homeLevel)
        return Tip(Tr("homeMonumentCapped"));
    Confirm(Tr("dishipi0074", staticFeiQiuVo->needExp, staticFeiQiuVo->needGold),
            Bind(this, &JiaYuanMonumentPanel::LevelUp));
}

void JiaYuanMonumentPanel::LevelUp(Value) {
    HomeRequest::LevelUp(Home::MONUMENT, 0, staticFeiQiuVo->needExp, staticFeiQiuVo->needGold);
}

void JiaYuanMonumentPanel::Summon() {
    if (Data().jiaYuanModel->feiqiuTime != 0) return Tip(Tr("dishipi0076"));
    // TryOpen decides whether the request goes out; the closing is left to ShowView, once the
    // model has a feiqiuTime.
    if (summoning.TryOpen()) HomeRequest::Send(HomeRequest::SUMMON);
    clickZhaoHuan = true;
}

void JiaYuanMonumentPanel::AskCard() {
    // The card goes by feiqiuHp, which must be back at 0, whereas Summon goes by feiqiuTime.
    if (Data().jiaYuanModel->feiqiuHp != 0) return Tip(Tr("dishipi0077"));
    Confirm(Tr("dishipi0078"), Bind(this, &JiaYuanMonumentPanel::UseCard));
}

void JiaYuanMonumentPanel::UseCard(Value) {
    HomeRequest::Send(HomeRequest::USE_ITEM, Home::MONUMENT, 0, Home::SUMMON_CARD);
    // Closes without waiting for the answer, unlike Summon.
    Panels().Destroy(panelId);
}
