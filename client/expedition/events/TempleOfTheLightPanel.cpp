/*
 * Offers up to three effects and sends the one the player confirms. Take greys the other cards and
 * locks the buttons, ShowEft lets the chosen card float, and a timer then calls SendChoice. The
 * reply, or the request's own callback, leads back to Show. If the event still records no choice
 * by then, OfferAgain undoes the animation and frees the buttons; otherwise they are hidden.
 */
#include "client/expedition/events/TempleOfTheLightPanel.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticYuanZhengBuffPool.h"
#include "client/core/TimeLine.h"
#include "client/core/forms/AITool.h"
#include "client/expedition/map/Expedition.h"
#include "client/expedition/map/YuanZhengBuffPanel.h"
#include "client/model/YuanZhengModel.h"
#include "client/net/ExpeditionPackets.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"
#include "client/ui/WidgetTool.h"

namespace {
// The delay before the request is sent. ShowEft does not pass it to the tweens, so a change here
// leaves their duration as it is.
constexpr float FloatingTime = 1.7f;
constexpr float FloatingHeight = 30;
}

void TempleOfTheLightPanel::OnStart() {
    OnClick(Bind(this, &TempleOfTheLightPanel::BtnClick), btnBuff, btnChoose0, btnChoose1, btnChoose2);
    listening.Add(Opcodes::RESPONSE_YUANZHENG, Bind(this, &TempleOfTheLightPanel::OnResponse));
    listening.Add(Opcodes::RESPONSE_YUANZHENG, Bind(this, &TempleOfTheLightPanel::Show));
    // A revive may already be due when the panel opens, so the check does not wait for the first
    // reply.
    OnResponse({});
}

void TempleOfTheLightPanel::Show(Value) {
    choosing.Close();
    if (!LookUp()) return;
    Ref<List<int>> offered = eventVo->paramss;
    int place = 0;
    for (const Ref<Node>& button : {btnChoose0, btnChoose1, btnChoose2}) {
        // The list may be absent or short: with two effects offered, the third card gets no row
        // and its button is hidden.
        bool listed = offered && place < offered->Count();
        buffs->At(place)->CreateStatic(listed ? Tables().staticYuanZhengBuffPool->GetStaticDataVo(offered->At(place))
                                              : nullptr);
        // A param of 0 means that nothing has been taken yet; after that the cards stay but can no
        // longer be chosen.
        button->Active(listed && eventVo->param == 0);
        ++place;
    }
    // Without the asked flag, a reply arriving before any choice would reach OfferAgain while tp
    // and ta are still null.
    if (asked && eventVo->param == 0) OfferAgain();  // the request was refused or lost
}

void TempleOfTheLightPanel::OnResponse(Value) {
    if (!Expedition::AwaitsRevive()) return;
    Panels().Create(PANEL_ID::YuanZhengRevivePanel);
    ifRevive = true;
}

void TempleOfTheLightPanel::BtnClick(Ref<Node> clicked) {
    if (clicked == btnBuff) {
        Panels().Create(PANEL_ID::YuanZhengBuffPanel);
        return;
    }
    // This is the card's place, counted from 0, not the id of its effect. It indexes buffs in Take
    // and goes to the server unchanged.
    int choice = clicked == btnChoose0 ? 0 : clicked == btnChoose1 ? 1 : 2;
    Confirm(Tr("migong0044"), Bind(this, &TempleOfTheLightPanel::Take), choice);
}

void TempleOfTheLightPanel::Take(Value choice) {
    int chosen = choice.Convert<int>();
    for (int i = 0; i < buffs->Count(); ++i) AITool::SetImgGrey(buffs->At(i)->GetNode(), i != chosen);
    ShowEft(buffs->At(chosen), chosen);
    // No second card can be picked while the first one floats. Only OfferAgain lifts this lock.
    AllowChoice(false);
}

void TempleOfTheLightPanel::ShowEft(Ref<YuanZhengBuffIcon> icon, int param) {
    tp = icon->GetNode()->Get<TweenPosition>();
    ta = icon->GetNode()->Get<TweenAlpha>();
    // The path starts where the card is now: from y 100 it rises to 130.
    tp->from = icon->GetNode()->Position();
    tp->to = {tp->from.x, tp->from.y + FloatingHeight};
    tp->PlayForward();
    ta->PlayForward();
    TimeLine::GetInstance()->AddTimeEvent(Bind(this, &TempleOfTheLightPanel::SendChoice), FloatingTime, param,
                                          GetNode());
}

void TempleOfTheLightPanel::SendChoice(Value choice) {
    asked = true;
    Expedition::Ask(YuanZhengPacket::OPERATE_SLECT_BUFF, choice.Convert<int>());
    // If this callback runs while param is still 0, Show offers the cards again.
    choosing.Open(Bind(this, &TempleOfTheLightPanel::Show));
}

void TempleOfTheLightPanel::AllowChoice(bool allowed) {
    for (const Ref<Node>& button : {btnChoose0, btnChoose1, btnChoose2}) WidgetTool::SetTappable(button, allowed);
}

void TempleOfTheLightPanel::OfferAgain() {
    asked = false;
    // The card has to return to its start, because ShowEft takes the current position as the next
    // one; otherwise it would climb another 30 with each attempt.
    tp->ResetToBeginning();
    ta->ResetToBeginning();
    for (const Ref<YuanZhengBuffIcon>& icon : *buffs) AITool::SetImgGrey(icon->GetNode(), false);
    AllowChoice(true);
}
