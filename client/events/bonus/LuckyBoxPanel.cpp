/*
 * Opens the player's boxes one after another and shows the event's dates, counts and prices. A run
 * starts with the lid animation, then goes round in a loop: a short pause, a request, and the
 * answer's event, which calls OpenBox again until no box is left. ifOpen marks the run, and Rest
 * ends it and lets the results popup close.
 */
#include "client/events/bonus/LuckyBoxPanel.h"

#include "client/config/StaticChongZhiPool.h"
#include "client/config/StaticDataPool.h"
#include "client/core/TimeLine.h"
#include "client/events/EventTool.h"
#include "client/events/bonus/LuckyBoxGetRewardPanel.h"
#include "client/model/DataPool.h"
#include "client/model/XinYunBoxModel.h"
#include "client/net/Opcodes.h"
#include "client/net/ShopPackets.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"
#include "engine/ui/SpriteAnimation.h"

namespace {
constexpr float LidSeconds = 1, PauseSeconds = 0.3f;
constexpr int FirstProduct = 12;  // the five recharges that bring boxes follow each other

void Play(const Ref<SpriteAnimation>& animation) {
    animation->GetNode()->Active(true);
    animation->ResetToBeginning();
}

void FinishResults() {
    // The panel may be removed while the interface itself is being taken down.
    if (UIManager::instance)
        if (Ref<Node> results = Panels().GetPanelById(PANEL_ID::LuckyBoxGetRewardPanel))
            results->Get<LuckyBoxGetRewardPanel>()->Finish();
}
}

void LuckyBoxPanel::OnStart() {
    OnClick(Bind(this, &LuckyBoxPanel::BtnClick), BtnOpenAll, BtnChongzhi);
    listening.Add(Opcodes::RESPONSE_XINYUN_BOX, Bind(this, &LuckyBoxPanel::RefreshUI));
    listening.Add(Opcodes::RESPONSE_XINYUN_BOX, Bind(this, &LuckyBoxPanel::OpenBox));
    RefreshUI({});
}

void LuckyBoxPanel::Remove() {
    listening.RemoveAll();
    // Drops the pending step, which would otherwise be called on a removed panel.
    TimeLine::GetInstance()->RemoveTimeEventByGameobject(GetNode());
    FinishResults();
}

void LuckyBoxPanel::RefreshUI(Value) {
    const XinYunBoxModel& model = *Data().xinYunBoxModel;
    ActivityTime->SetText(EventTool::Days(model.startTime, model.endTime));
    NumHaveGet->SetText(Number::ToText(model.boxNums));
    NumRemainGet->SetText(Tr("dibapi0101", totalBoxNum - model.getBoxNums));
    int id = FirstProduct;
    for (const Ref<Label>& price : {txtChongZhi1, txtChongZhi2, txtChongZhi3, txtChongZhi4, txtChongZhi5})
        if (auto product = Tables().staticChongZhiPool->GetStaticDataVo(id++)) price->SetText(product->showPriceStr);
}

void LuckyBoxPanel::BtnClick(Ref<Node> clicked) {
    if (clicked->Name() == "BtnChongZhi") {
        Panels().Create(PANEL_ID::ChongZhiPanel);
        Panels().Destroy(PANEL_ID::LuckyBoxPanel);
    } else if (clicked->Name() == "BtnOpenAll" && !ifOpen) {
        if (Data().xinYunBoxModel->boxNums < 1) return Tip(Tr("dishiwupi0068"));
        ifOpen = true;
        StartOpenBox();
    }
}

void LuckyBoxPanel::StartOpenBox() {
    Play(eftBaoXiangKai);
    Schedule(Bind(this, &LuckyBoxPanel::OpenBox), LidSeconds);
}

void LuckyBoxPanel::OpenBox(Value) {
    // The answer's event also arrives outside a run and must not start one.
    if (!ifOpen) return;
    // The answer is here, so the request is closed before the next one is planned.
    opening.Close();
    eftBaoXiangKai->GetNode()->Active(false);
    if (Data().xinYunBoxModel->boxNums < 1) return Rest({});
    Play(eftBaoXiangKaiXunHuan);
    Schedule(Bind(this, &LuckyBoxPanel::SendOpenPkt), PauseSeconds);
}

void LuckyBoxPanel::SendOpenPkt(Value) {
    Send<XinYunBoxPacket>();
    opening.Open(Bind(this, &LuckyBoxPanel::Rest));
}

void LuckyBoxPanel::Schedule(Callback<void(Value)> step, float seconds) {
    // An answer during the lid animation plans a new step; without this removal both timers would
    // fire and send two requests.
    TimeLine::GetInstance()->RemoveTimeEventByGameobject(GetNode());
    TimeLine::GetInstance()->AddTimeEvent(step, seconds, {}, GetNode());
}

void LuckyBoxPanel::Rest(Value) {
    ifOpen = false;
    TimeLine::GetInstance()->RemoveTimeEventByGameobject(GetNode());
    eftBaoXiangKaiXunHuan->GetNode()->Active(false);
    FinishResults();
}
