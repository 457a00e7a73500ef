/*
 * Turns the server's news into texts and releases them singly, so that a batch does not reach the
 * event's listeners all at once.
 */
#include "client/campwar/comments/ZhenYingZhanDanMuManager.h"

#include "client/core/constants/GameEventTypeDefine.h"
#include "client/model/DataPool.h"
#include "client/model/ZhenYingModel.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"

namespace {
constexpr float Jitter = 0.5f;
}

void ZhenYingZhanDanMuManager::OnStart() {
    nextTime = Clock::Time() + deltaTime;
    listening.Add(Opcodes::RESPONSE_ZHENYINGZHEN_DANMU, Bind(this, &ZhenYingZhanDanMuManager::ShowView));
}

void ZhenYingZhanDanMuManager::ShowView(Value) {
    for (const Ref<ZhenYingDanMuVo>& comment : *Data().zhenYingModel->danmuList) {
        if (comment->zj) continue;
        RoleName = comment->Winner();
        if (std::string key = comment->MilestoneKey(); !key.empty())
            newStr = Tr(key, Literal(RoleName), comment->liansheng);
        list->Add(newStr);
    }
}

void ZhenYingZhanDanMuManager::OnFrame() {
    if (Clock::Time() <= nextTime) return;
    // Set even when the queue is empty, so a text that arrives later still waits for the next
    // turn; by default turns are 0.5 to 1.5 seconds apart.
    nextTime = Clock::Time() + deltaTime + Random::Float(-Jitter, Jitter);
    if (list->IsEmpty()) return;
    std::string text = list->First();
    list->RemoveAt(0);
    Events().CallEvent(GameEventTypeDefine::ShowDanMu, text);
}
