/*
 * Shows both sides of a maze battle and sends the requests to fight, to begin anew and to collect
 * the reward. Show derives the flags from the model and the event; they decide which of the start,
 * continue and win nodes is visible, and whether AskToFight refuses, asks or sends. The requests
 * fighting and collecting block repeats while they are open. A RESPONSE_YUANZHENG closes both, and
 * Show sets the buttons to match.
 */
#include "client/expedition/events/YuanZhengBattleInfoPanel.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticHeroPool.h"
#include "client/config/StaticYuanZhengEventPool.h"
#include "client/core/Any.h"
#include "client/core/forms/AITool.h"
#include "client/core/forms/OutOf.h"
#include "client/expedition/map/Expedition.h"
#include "client/expedition/team/ExpeditionTeam.h"
#include "client/expedition/team/YuanZhengHeroCell.h"
#include "client/hero/widgets/HeroLook.h"
#include "client/model/DataPool.h"
#include "client/model/RoleVo.h"
#include "client/model/YuanZhengModel.h"
#include "client/net/ExpeditionPackets.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"
#include "client/ui/WidgetTool.h"

namespace {
constexpr int Resets = 3;

bool HasFought() { return Data().yuanzhengModel->battleNum > 0; }

// A boss can stand on the map, come out of a box or follow a riddle, and each case has its own
// kind.
bool IsBoss(int kind) {
    return kind == Expedition::Boss || kind == Expedition::BossBox || kind == Expedition::RiddleBoss;
}
}

void YuanZhengBattleInfoPanel::OnStart() {
    // The template's scales are saved first, since ScaleInfo overwrites both ends of the tween.
    from = twInfo->from;
    to = twInfo->to;
    OnClick(Bind(this, &YuanZhengBattleInfoPanel::BtnClick), btnStart, btnContinue, btnReset, btnGet, btnDamage,
            btnBuZhen, btnBuff, btnInfo, groupInfo);
    // Show reads whether the requests are open, so they have to be closed before it runs. A
    // formation reply runs Show alone and leaves a pending fight locked.
    listening.Add(Opcodes::RESPONSE_YUANZHENG, Bind(this, &YuanZhengBattleInfoPanel::StopWaiting));
    listening.Add({Opcodes::RESPONSE_YUANZHENG, Opcodes::RESPONSE_YUANZHENG_BUZHEN},
                  Bind(this, &YuanZhengBattleInfoPanel::Show));
}

void YuanZhengBattleInfoPanel::StopWaiting(Value) {
    fighting.Close();
    collecting.Close();
}

void YuanZhengBattleInfoPanel::Show(Value) {
    for (const Ref<Node>& button : {btnStart, btnContinue}) WidgetTool::SetTappable(button, !fighting.IsOpen());
    WidgetTool::SetTappable(btnCloseBg, !collecting.IsOpen());
    if (!LookUp()) return;
    txtTitle->SetText(Tr(IsBoss(Kind()) ? "migong0018" : "migong0017"));
    // The model counts the resets used, the label shows those left: after one reset it is 2 out of
    // 3.
    txtTime->SetText(OutOf(Resets - Data().yuanzhengModel->resetBattleTime, Resets));
    ShowOwnSide();
    ShowEnemies();
    // Exactly one of the three nodes is visible, and a win outranks the other two states.
    btnStart->Active(ifStart && !ifWin);
    btnContinue->Active(!ifStart && !ifWin);
    btnWin->Active(ifWin);
    // Grey is only a look here; BtnClick tests HasFought again, because the buttons still receive
    // taps.
    for (const Ref<Node>& button : {btnGet, btnDamage}) AITool::SetImgGrey(button, !HasFought());
    buzhenPt->Active(ExpeditionTeam::CanImproveFormation());
}

void YuanZhengBattleInfoPanel::ShowOwnSide() {
    txtOwnName->SetText(Literal(Data().roleVo->roleName));
    txtZhanLiMe->SetText(std::to_string(Data().yuanzhengModel->zhanli));
    if (Ref<StaticHeroVo> row = Tables().staticHeroPool->GetStaticDataVo(Data().roleVo->templateId))
        headIcon->SetPicture(HeroLook::Portrait(row, 0));
    ExpeditionTeam::ShowFormation(heros);

    Ref<List<int>> places = Data().yuanzhengModel->zhenrong;
    // A 0 marks an empty place. With places {4, 0, 7} and both heroes alive, only ifHurt is set,
    // because of the gap. An empty formation sets ifDead as well, but not ifHurt.
    ifWeiBuZhen = !Any(places, [](int index) { return index != 0; });
    ifDead = !Any(places, ExpeditionTeam::Lives);
    ifHurt = !ifWeiBuZhen && Any(places, [](int index) { return !ExpeditionTeam::Lives(index); });
}

void YuanZhengBattleInfoPanel::ShowEnemies() {
    txtName->SetText(Literal(eventVo->name));
    txtZhanLi->SetText(std::to_string(eventVo->zhanli));
    // Both flags start true and are disproved enemy by enemy, so an event without enemies counts
    // as won.
    ifWin = ifStart = true;
    int count =
        eventVo->templateIds && eventVo->hps ? std::min(eventVo->templateIds->Count(), eventVo->hps->Count()) : 0;
    // The loop covers the longer of both sides: cells without an enemy are cleared with zeros, and
    // enemies without a cell still count for the flags.
    for (int i = 0; i < std::max(count, enemys->Count()); ++i) {
        int templateId = i < count ? eventVo->templateIds->At(i) : 0, hp = i < count ? eventVo->hps->At(i) : 0;
        if (i < enemys->Count()) enemys->At(i)->CreateEnemy(templateId, hp);
        // With templates {11, 12, 0} and hit points {50, 0, 0}, the first enemy disproves the win
        // and the second the fresh start. The third is an empty place and changes neither.
        if (hp > 0) ifWin = false;
        else if (templateId != 0) ifStart = false;
    }
}

// Before the first fight a tap on btnGet matches no branch and does nothing, while btnDamage
// answers with a tip.
void YuanZhengBattleInfoPanel::BtnClick(Ref<Node> clicked) {
    if (clicked == btnStart || clicked == btnContinue) AskToFight();
    else if (clicked == btnReset) AskToReset();
    else if (clicked == btnGet && HasFought())
        Confirm(Tr("migong0039"), Bind(this, &YuanZhengBattleInfoPanel::Collect));
    else if (clicked == btnDamage && HasFought()) Panels().Create(PANEL_ID::YuanZhengDamageInfoPanel);
    else if (clicked == btnDamage) Tip(Tr("diwupi0085"));
    else if (clicked == btnBuZhen) Panels().Create(PANEL_ID::YuanZhengBuZhenPanel);
    else if (clicked == btnBuff) Panels().Create(PANEL_ID::YuanZhengBuffPanel);
    else if (clicked == btnInfo) ScaleInfo(from, to);
    else if (clicked == groupInfo) ScaleInfo(to, from);
}

void YuanZhengBattleInfoPanel::AskToFight() {
    // The order matters: an empty formation also counts as dead, and would get the wrong tip if
    // ifDead were tested first.
    if (ifWeiBuZhen) Tip(Tr("diwupi0079"));
    else if (ifDead) Tip(Tr("diwupi0080"));
    else if (ifHurt) Confirm(Tr("diwupi0081"), Bind(this, &YuanZhengBattleInfoPanel::Fight));
    else Fight({});
}

void YuanZhengBattleInfoPanel::Fight(Value) {
    // If the request's callback runs before a reply, it calls Show, which sets the buttons by the
    // state of the request.
    if (!fighting.TryOpen(Bind(this, &YuanZhengBattleInfoPanel::Show))) return;
    Expedition::Ask(YuanZhengPacket::OPERATE_BATTLE);
    for (const Ref<Node>& button : {btnStart, btnContinue}) WidgetTool::SetTappable(button, false);
}

void YuanZhengBattleInfoPanel::AskToReset() {
    if (Data().yuanzhengModel->resetBattleTime >= Resets) return Tip(Tr("diwupi0083"));
    // The player is asked with a different text when the battle to be reset is already won.
    Confirm(Tr(ifWin ? "diwupi0084" : "migong0038"), Bind(this, &YuanZhengBattleInfoPanel::Reset));
}

void YuanZhengBattleInfoPanel::Reset(Value) { Expedition::Ask(YuanZhengPacket::OPERATE_RESTART_BATTLE); }

/// The reward's popup closes the panel.
void YuanZhengBattleInfoPanel::Collect(Value) {
    if (!collecting.TryOpen(Bind(this, &YuanZhengBattleInfoPanel::Show))) return;
    Expedition::Ask(YuanZhengPacket::OPERATE_BATTLE_GETREWARD);
    // The background cannot close the panel while the reward is pending; Show frees it once the
    // request is no longer open.
    WidgetTool::SetTappable(btnCloseBg, false);
}

void YuanZhengBattleInfoPanel::ScaleInfo(Vector3 start, Vector3 end) {
    groupInfo->Active(true);
    twInfo->from = start;
    twInfo->to = end;
    // Closing is the same forward animation with the ends swapped, so the tween has to go back to
    // its new start before it plays.
    twInfo->ResetToBeginning();
    twInfo->PlayForward();
}
