/*
 * Shows one slot as a card and sends its requests. The view calls Create at each response, and
 * Show then reads the slot's piece, picks face or back and frees the card for another request. In
 * a continuous run this closes a loop: JianDing asks, the response leads to Show, and ContinueRun
 * plans the next JianDing after a pause.
 */
#include "client/equip/forge/JianDingEquipCell.h"

#include "client/config/StaticEquipPool.h"
#include "client/core/TimeLine.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/core/forms/AITool.h"
#include "client/equip/EquipLook.h"
#include "client/equip/EquipRules.h"
#include "client/equip/forge/Appraisal.h"
#include "client/equip/forge/JianDingEquip.h"
#include "client/model/DataPool.h"
#include "client/model/EquipJianDingModel.h"
#include "client/prelude.h"
#include "client/stage/StageRules.h"
#include "client/ui/WidgetTool.h"
#include "client/ui/audio/AudioManager.h"

#include <iterator>

namespace {
constexpr float OfferSeconds = 2;

struct Look {
    const char* frame;
    const char* effects[2][2];  // single or continuous; then plain or suit piece
};
/// By quality, from 1.
constexpr Look looks[] = {
    {"", {{"Ying_Zhang_Ro_Jie", "Ying_Zhang_Ro_Jie"}, {"", ""}}},
    {"green", {{"Green", "Green"}, {"Green1", "Green1"}}},
    {"blue", {{"Blue", "Blue"}, {"Blue1", "Blue1"}}},
    {"purple", {{"Purple", "Purple"}, {"Purple1", "Purple1"}}},
    {"orange", {{"Orange", "Orange01"}, {"Orange1", "Orange011"}}},
    {"red", {{"red1", "red"}, {"red12", "red2"}}},
    {"black", {{"black", "black01"}, {"black1", "black011"}}},
};

const Look& LookOf(const Ref<StaticEquipVo>& row) {
    // Qualities 1 to 7 take entries 0 to 6. Others, such as 0 or 8, fall back to the first entry
    // instead of reading past the table.
    return looks[row->color >= 1 && row->color <= std::ssize(looks) ? row->color - 1 : 0];
}
}

void JianDingEquipCell::OnCreate() {
    OnClick(Bind(this, &JianDingEquipCell::ClickBtn), GetNode(), btnInfo);
    groupInfo->Active(false);
}

void JianDingEquipCell::Create(int wt, bool ifAnim) {
    wareType = wt;
    this->ifAnim = ifAnim;
    Show({});
}

void JianDingEquipCell::Show(Value) {
    request.Close();
    equipVo = Data().equipJianDingModel->GetEquip(wareType);
    Ref<StaticEquipVo> row = EquipLook::RowOf(equipVo);
    imgTip->Active(static_cast<bool>(row));
    EquipLook::ShowIcon(skillIcon, row);
    txtName->SetText(row ? row->name : "");
    if (row) ShowFace(row);
    else ShowBack();
    ShowSuitOffer();
    ContinueRun(row);
}

void JianDingEquipCell::ShowBack() {
    // The tweens of a card that has turned stand at their end, so they are rewound before the back
    // is shown again.
    for (const Ref<Tween>& tween : *tws) tween->ResetToBeginning();
    kabao->Active(true);
}

void JianDingEquipCell::ShowFace(Ref<StaticEquipVo> row) {
    std::string frame = LookOf(row).frame;
    colorBg->GetNode()->Active(!frame.empty());
    colorBg->SpriteName(frame);
    colorBg->MakePixelPerfect();
    txtName->TextColor(AITool::GetRareColor(row->color));
    // Only the card of the latest request turns; the others drop their back at once.
    if (ifAnim && wareType == JianDingEquip::lastEftPos) Turn(row);
    else HideBack();
}

void JianDingEquipCell::Turn(Ref<StaticEquipVo> row) {
    // Both flags serve as indexes, 0 or 1. A suit piece of quality 5 in the continuous mode takes
    // effects[1][1] of the fifth entry, "Orange011"; a plain one in the single mode takes
    // "Orange". Quality 1 has no effect in the continuous mode.
    std::string effect = LookOf(row).effects[JianDingEquip::LianXuJianDing][row->taozhuangId > 0];
    if (!effect.empty()) Make("Effects/EquipJianDing/" + effect, GetNode());
    if (!tws->IsEmpty()) tws->First()->SetOnFinished(Bind(this, &JianDingEquipCell::HideBack));
    for (const Ref<Tween>& tween : *tws) {
        tween->PlayForward();
        if (JianDingEquip::LianXuJianDing) tween->FinishNow();
    }
    // The continuous mode does not wait for the turn: the tweens are finished at once and the back
    // is hidden here.
    if (JianDingEquip::LianXuJianDing) HideBack();
}

void JianDingEquipCell::HideBack() { kabao->Active(false); }

void JianDingEquipCell::ShowSuitOffer() {
    txtTaoZhuangName->TextColor(AITool::GetRareColor(StageRules::Rebirths() < 1 ? 5 : 6));
    txtTaoZhuangName->SetText(equipVo ? "" : Appraisal::SuitOfferText(wareType));
    // The button follows the text, so it is gone while the slot holds a piece or has no suit
    // pieces to offer.
    btnInfo->Active(!txtTaoZhuangName->GetText().empty());
}

void JianDingEquipCell::ContinueRun(Ref<StaticEquipVo> row) {
    // Each card gets here at each refresh, but only the one in the run's slot goes on.
    if (wareType != JianDingEquip::nowLianXu || !Appraisal::CanPay()) return;
    Callback<void(Value)> step = Bind(this, &JianDingEquipCell::JianDing);
    // A refresh can come while a step is still due. Removing that one first keeps a single step in
    // the queue.
    TimeLine::GetInstance()->RemoveTimeEvent(step);
    // Only a suit piece of at least FineQuality ends the run; one below it is claimed like a plain
    // piece.
    if (row && row->taozhuangId > 0 && row->color >= EquipRules::FineQuality)
        Events().CallEvent(GameEventTypeDefine::LianXuJianDingStop, this);
    else
        TimeLine::GetInstance()->AddTimeEvent(step, row ? Appraisal::ClaimSeconds : Appraisal::AppraiseSeconds, {},
                                              GetNode());
}

void JianDingEquipCell::ClickBtn(Ref<Node> clicked) {
    if (clicked == btnInfo) {
        OpenSuitOffer();
    } else if (!equipVo && JianDingEquip::LianXuJianDing) {
        // The first request goes out from here. The event then makes this slot the run's, which
        // ContinueRun needs when the response arrives.
        JianDing({});
        Events().CallEvent(GameEventTypeDefine::LianXuJianDingStart, this);
    } else if (!equipVo && JianDingEquip::JianDing100) {
        if (Appraisal::CheckPrice()) Appraisal::AppraiseHundred(wareType);
    } else {
        JianDing({});
        GetNode()->GetAbove<AppraisalView>()->EndRun();
    }
}

void JianDingEquipCell::JianDing(Value) {
    Events().CallEvent(GameEventTypeDefine::ClickEquipItem, equipVo ? Appraisal::ClaimTip : Appraisal::AppraiseTip);
    // A claim skips the price check. For an appraisal it comes before TryOpen, so that a lack of
    // essence does not leave the request open and the card blocked.
    if ((!equipVo && !Appraisal::CheckPrice()) || !request.TryOpen()) return;
    JianDingEquip::lastEftPos = wareType;
    if (equipVo) return Appraisal::Claim(equipVo);
    AudioManager::instance->PlayYinXiao(JianDingEquip::LianXuJianDing ? "51_LianXuJianDingEquipment"
                                                                      : "20_JianDingEquipment");
    Appraisal::Appraise(wareType);
}

void JianDingEquipCell::OpenSuitOffer() {
    groupInfo->Active(true);
    // Stays off until TimeLineFunc runs two seconds later, so a second tap cannot plan a second
    // closing.
    WidgetTool::SetTappable(btnInfo, false);
    TimeLine::GetInstance()->AddTimeEvent(Bind(this, &JianDingEquipCell::TimeLineFunc), OfferSeconds, {}, GetNode());
}

void JianDingEquipCell::TimeLineFunc(Value) {
    groupInfo->Active(false);
    WidgetTool::SetTappable(btnInfo, true);
}
