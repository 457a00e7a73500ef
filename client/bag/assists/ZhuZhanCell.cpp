/*
 * Draws one assist slot and acts on its clicks. Create stores the owner's record and row, and Show
 * derives all that is visible from them through Assists. A click sends a request, opens a panel,
 * shows a tip or ends the banter, but does not change the slot itself; ZhuZhanPanel creates the
 * cell anew when the server's response arrives.
 */
#include "client/bag/assists/ZhuZhanCell.h"

#include "client/bag/assists/Assists.h"
#include "client/bag/assists/SpeechBubble.h"
#include "client/bag/assists/ZhuZhanHeroChoosePanel.h"
#include "client/bag/assists/ZhuZhanJuQingVo.h"
#include "client/bag/assists/ZhuZhanTaskPanel.h"
#include "client/config/StaticZhuZhanJuQingPool.h"
#include "client/config/StaticZhuZhanPool.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/core/forms/AITool.h"
#include "client/hero/HeroDefine.h"
#include "client/hero/widgets/HeroIcon.h"
#include "client/model/DataPool.h"
#include "client/model/HeroVo.h"
#include "client/model/ZhuZhanModel.h"
#include "client/net/HeroPackets.h"
#include "client/prelude.h"

namespace {
// Pairs of slot and text key. Slot 1 has no entry, so a click on it while it is locked gives no
// tip.
constexpr std::pair<int, const char*> mainRoleConditions[] = {
    {2, "dishiwupi0100"}, {3, "dishiwupi0101"}, {4, "dishiwupi0102"}};
}

void ZhuZhanCell::OnCreate() {
    OnClick(Bind(this, &ZhuZhanCell::BtnClick), heroIcon->GetNode(), btnAdd, renwuzhong, tw->GetNode());
    HideJuQing();
}

void ZhuZhanCell::Create(Ref<ZhuZhanVo> record, Ref<StaticZhuZhanVo> row) {
    zhuZhanVo = record;
    staticZhuZhanVo = row;
    Show();
}

void ZhuZhanCell::Show() {
    // A redraw frees the guard, so that TakeOut can send again.
    takingOut.Close();
    GetNode()->Active(zhuZhanVo && staticZhuZhanVo);
    // The lines below read the record and the row, so a cell that lacks either stops here.
    if (!GetNode()->Active()) return;

    const bool open = Assists::IsOpen(zhuZhanVo, pos), unlocking = Assists::TaskRunsFor(zhuZhanVo, pos);
    // A locked slot shows no hero, whatever the record holds for it.
    nowHero = open ? zhuZhanVo->GetHeroVoByPos(pos) : nullptr;
    AITool::SetImgGrey(cell, !open);
    heroIcon->GetNode()->Active(nowHero != nullptr);
    if (nowHero) heroIcon->CreateHeroVo(nowHero);
    btnAdd->Active(!nowHero && !unlocking);
    renwuzhong->Active(unlocking);
    tipOpen->Active(Assists::CanUnlock(zhuZhanVo, pos));
    txtAdd->SetText(nowHero ? BonusText() : Tr("dishiwupi0103"));
    // An open slot gets the dot when a better hero is free, a locked one when its running task is
    // done.
    redPoint->Active(open ? Assists::CanImprove(zhuZhanVo, pos) : unlocking && Assists::TaskDone());
}

std::string ZhuZhanCell::BonusText() {
    // The set bonus is added to the hero's percentage, not multiplied: 150 and 20 give 170 percent
    // of the attribute.
    const int setBonus = staticZhuZhanVo->GetEXAdd(Assists::ExclusivesPlaced(zhuZhanVo, staticZhuZhanVo));
    return Assists::BonusText(staticZhuZhanVo, pos, Assists::PercentOf(staticZhuZhanVo, pos, nowHero) + setBonus, "\n");
}

void ZhuZhanCell::ShowJuQing(Ref<ZhuZhanJuQingVo> banter) {
    if (banter->pos == pos) SpeechBubble::Say(tw, txtTalk, banter->talkVo->talks->At(banter->nowIndex));
}

void ZhuZhanCell::HideJuQing() { SpeechBubble::Hide(tw); }

void ZhuZhanCell::BtnClick(Ref<Node> clicked) {
    if (!zhuZhanVo || !staticZhuZhanVo) return;
    if (clicked == heroIcon->GetNode()) TakeOut();
    else if (clicked == btnAdd || clicked == renwuzhong) FillOrUnlock();
    else if (clicked == tw->GetNode()) Events().CallEvent(GameEventTypeDefine::ShowZhuZhanJuQing, Value());
}

void ZhuZhanCell::TakeOut() {
    // The guard comes second, so a click without a hero does not use it up.
    if (nowHero && takingOut.TryOpen())
        Send<ZuZhanHeroPacket>(Assists::TakeOut, zhuZhanVo->heroTemplateId, pos, nowHero->index);
}

void ZhuZhanCell::FillOrUnlock() {
    if (Assists::IsOpen(zhuZhanVo, pos)) {
        if (auto choice = Panels().Open<ZhuZhanHeroChoosePanel>()) choice->Create(zhuZhanVo, staticZhuZhanVo, pos);
    } else if (zhuZhanVo->heroTemplateId != HeroDefine::MainRole) {
        if (auto task = Panels().Open<ZhuZhanTaskPanel>()) task->Create(zhuZhanVo, staticZhuZhanVo, pos);
    } else {
        // The main character's slots open by rebirths and level, so a tip names the condition in
        // place of a task panel.
        for (auto [slot, condition] : mainRoleConditions)
            if (slot == pos) Tip(Tr(condition));
    }
}
