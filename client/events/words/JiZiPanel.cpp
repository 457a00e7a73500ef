/*
 * Shows the collected pieces and words, lights the red points and opens the other windows of the
 * event. OnStart asks the server for all event data and draws at once from what the model already
 * holds. Each later package or event message runs ShowView again, which ends in UpdateRedPoint.
 * Opening the exchange while its red point is lit puts the point out by clearing duihuanTip in the
 * model.
 */
#include "client/events/words/JiZiPanel.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticJiZiDuiHuanPool.h"
#include "client/core/Any.h"
#include "client/core/PlayerKey.h"
#include "client/core/forms/ServerTime.h"
#include "client/core/forms/TimeText.h"
#include "client/core/localStorage.h"
#include "client/events/EventTool.h"
#include "client/events/words/JiZiDuiHuanPanel.h"
#include "client/events/words/JiZiHeChengPanel.h"
#include "client/model/Active7Vo.h"
#include "client/model/ActiveXueJingModel.h"
#include "client/model/DataPool.h"
#include "client/model/JiZiModel.h"
#include "client/model/PackageModel.h"
#include "client/net/Opcodes.h"
#include "client/net/ShopPackets.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"

namespace {
Ref<PackageVo> ShowStack(int item, const Ref<Label>& count) {
    Ref<PackageVo> stack = Data().packageModel->GetItemByTemplateId(item);
    // A missing stack counts as x0, and the null is passed on to the caller's field.
    count->SetText("x" + Number::ToText(stack ? stack->num : 0));
    return stack;
}
}

void JiZiPanel::OnStart() {
    constexpr const char* Pattern = "YYYY/M/D/";
    OnClick(Bind(this, &JiZiPanel::BtnClick), btnDuiHuan, btnHeCheng, btnTask, btnRule, btnCloseInfo2, btnInfo2);
    listening.Add({Opcodes::RESPONSE_PACKAGE, Opcodes::RESPONSE_JIZI}, Bind(this, &JiZiPanel::ShowView));
    Send<JiZiPacket>(JiZiPacket::ALL_DATA);
    ShowView({});
    const ActiveXueJingModel& windows = *Data().activeXueJingModel;
    // One day is taken off the end, so an end time on 8 May reads as 7 May.
    txtEndTime->SetText(TimeText::Date(windows.jiziStartTime, Pattern) + "-" +
                        TimeText::Date(windows.jiziEndTime - ServerTime::Day, Pattern));
    tsInfo2->ResetToBeginning();
}

void JiZiPanel::ShowView(Value) {
    packageSuiPian = ShowStack(JiZiModel::ZI_SUIPIAN, txtSuiPian);
    packageVoGu = ShowStack(JiZiModel::ZI1, txtItemGu);
    packageVoDai = ShowStack(JiZiModel::ZI2, txtItemDai);
    packageVoZhan = ShowStack(JiZiModel::ZI3, txtItemZhan);
    packageVoZheng = ShowStack(JiZiModel::ZI4, txtItemZheng);
    UpdateRedPoint({});
}

void JiZiPanel::UpdateRedPoint(Value) {
    const JiZiModel& model = *Data().jiziModel;
    heChengPt->Active(EventTool::Held(JiZiModel::ZI_SUIPIAN) > JiZiHeChengPanel::PiecesAWord);
    taskPt->Active(Any(model.cells, [](const Ref<Active15Vo>& task) { return task->tip; }));
    // Needs both the flag and at least one row on offer.
    duiHuanPt->Active(model.duihuanTip && Any(Tables().staticJiZiDuiHuanPool->datapool, JiZiDuiHuanBar::IsOnOffer));
}

void JiZiPanel::BtnClick(Ref<Node> clicked) {
    if (clicked == btnDuiHuan) OpenExchange();
    else if (clicked == btnInfo2) tsInfo2->PlayForward();
    else if (clicked == btnCloseInfo2) tsInfo2->PlayReverse();
    else if (clicked == btnHeCheng) Panels().Create(PANEL_ID::JiZiHeChengPanel);
    else if (clicked == btnTask) Panels().Create(PANEL_ID::JiZiTaskPanel);
    else if (clicked == btnRule) Panels().Create(PANEL_ID::JiZiRulePanel);
}

/// The exchange calls for attention once a day.
void JiZiPanel::OpenExchange() {
    Panels().Create(PANEL_ID::JiZiDuiHuanPanel);
    // With the point unlit, duihuanTip stays set, so an exchange that becomes possible later can
    // still light it.
    if (!duiHuanPt->Active()) return;
    duiHuanPt->Active(false);
    // Without this the next ShowView would light the point again.
    Data().jiziModel->duihuanTip = false;
    localStorage::setItem(PlayerKey("jiziduihuanTip"), Number::ToText(Data().jiziModel->nowDay));
}
