/*
 * Shows a rolling number after a delay and destroys its own node after destroyTime; Create starts
 * both waits, and an event can replace the number meanwhile.
 */
#include "client/legacy/ZhanLiUpAnim.h"

#include "client/core/TimeLine.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/prelude.h"
#include "client/stage/Rolling.h"

void ZhanLiUpAnim::OnCreate() {
    txtZhanLi->GetNode()->Active(false);
    listening.Add(GameEventTypeDefine::ZhanLiAddTotal, Bind(this, &ZhanLiUpAnim::AddTotal));
}

void ZhanLiUpAnim::Create(int zhanli) {
    startTime = Clock::Time();
    this->zhanli = zhanli;
    // The delay counts from this same moment, so the number is visible for destroyTime less
    // delayTime.
    TimeLine::GetInstance()->AddTimeEvent(Bind(this, &ZhanLiUpAnim::DestroySelf), destroyTime, {}, GetNode());
    ifUpdate = true;
}

void ZhanLiUpAnim::AddTotal(Value zhanli) { this->zhanli = zhanli.Convert<int>(); }

void ZhanLiUpAnim::OnFrame() {
    if (!ifUpdate || Clock::Time() <= startTime + delayTime) return;
    txtZhanLi->GetNode()->Active(true);
    txtZhanLi->SetText(Number::ToText(RollGain(zhanli, nowSpeedIndex)));
}

void ZhanLiUpAnim::DestroySelf(Value) { GetNode()->Destroy(); }
