/*
 * Runs one chest, whose state follows from the model's entry: no entry means claimed, too few
 * points mean waiting, and enough points mean ready. Create binds the table row and Show fetches
 * the entry, on which later taps rely.
 */
#include "client/tasks/daily/EverydayTaskBox.h"

#include "client/config/StaticEveryDayTaskPool.h"
#include "client/model/DataPool.h"
#include "client/model/EveryDayTaskModel.h"
#include "client/model/TaskVo.h"
#include "client/net/RolePackets.h"
#include "client/prelude.h"
#include "client/ui/audio/AudioManager.h"
#include "client/ui/popups/BoxInfoPanel.h"

void EverydayTaskBox::OnStart() { OnClick(Bind(this, &EverydayTaskBox::BtnClick), GetNode()); }

void EverydayTaskBox::Create(Ref<StaticEveryDayTaskVo> row) {
    staticVo = row;
    GetNode()->Active(static_cast<bool>(row));
    if (row) Show();
}

bool EverydayTaskBox::IsReached() { return vo && vo->complateTimes >= staticVo->needTimes; }

void EverydayTaskBox::Show() {
    vo = Data().everyDayTaskModel->GetTaskById(staticVo->templeteId);
    // A vanished entry settles the claim. While the entry is still there, a repeated Show keeps
    // the request open, so a refresh does not allow a second claim.
    if (!vo) claiming.Close();
    txtPoints->SetText(Number::ToText(staticVo->needTimes));
    yilingqu->Active(!vo);
    weilingqu->Active(vo && !IsReached());
    kelingqu->Active(IsReached());
}

void EverydayTaskBox::BtnClick(Ref<Node>) {
    if (!vo) {
        Tip(Tr("qiandao0004"));
    } else if (!IsReached()) {
        // Short of the goal, a tap only shows what the chest holds.
        if (auto contents = Panels().Open<BoxInfoPanel>()) contents->Create(staticVo->reward);
    } else if (claiming.TryOpen()) {
        AudioManager::instance->PlayYinXiao("3_ReceiveBoxReward");
        Send<EveryDayTaskPacket>(staticVo->templeteId);
    }
}
