/*
 * Runs two panels that each show a row of pack bars above a countdown. Starting a panel fixes its
 * end time once and then fills the bars from the id list in ChuFaLiBaoModel; each frame only
 * rewrites the countdown text from that stored time.
 */
#include "client/shop/giftpack/MeiZhouLiBaoPanel.h"

#include "client/core/forms/AITool.h"
#include "client/core/forms/MyDateTime.h"
#include "client/core/forms/ServerTime.h"
#include "client/model/ChuFaLiBaoModel.h"
#include "client/model/DataPool.h"
#include "client/prelude.h"
#include "client/shop/giftpack/MeiZhouLiBaoBar.h"

void MeiZhouLiBaoPanel::OnStart() {
    // ServerMidnight is the start of the current server day, so one day more is the coming
    // midnight.
    targetTime = MyDateTime::ServerMidnight() + ServerTime::Day;
    ShowView({});
}

void MeiZhouLiBaoPanel::ShowView(Value) { MeiZhouLiBaoBar::Fill(bars, Data().chuFaLiBaoModel->meizhouIDs); }

void MeiZhouLiBaoPanel::OnFrame() {
    const std::string left = AITool::GetCountDownString(targetTime);
    txtCountDown1->SetText(left);
    txtCountDown2->SetText(left);
}

void ZhuangBeiLiBaoPanel::OnStart() {
    targetTime = Data().chuFaLiBaoModel->GetZhuangBeiLiBaoTime();
    ShowView({});
}

void ZhuangBeiLiBaoPanel::ShowView(Value) { MeiZhouLiBaoBar::Fill(bars, Data().chuFaLiBaoModel->zhuangbeiIDs); }

void ZhuangBeiLiBaoPanel::OnFrame() { txtCountDown->SetText(AITool::GetCountDownString(targetTime)); }
