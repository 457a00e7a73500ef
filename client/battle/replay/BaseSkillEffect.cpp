/*
 * Plays one skill as a series of timed steps. Create stores the data, hides the parts and
 * schedules three part steps, the hit and the end, all tied to this node so that Cancel can
 * withdraw them together. The part steps run once each, guarded by their flags, and the hit
 * empties its callback as it fires. End makes sure the hit was given, removes everything and then
 * tells the owner; Cancel alone removes it without telling anyone.
 */
#include "client/battle/replay/BaseSkillEffect.h"

#include "client/config/StaticSkillPool.h"
#include "client/core/TimeLine.h"
#include "client/model/DataPool.h"
#include "client/model/UIDataModel.h"
#include "client/prelude.h"
#include "client/ui/audio/AudioManager.h"
#include "client/ui/effects/SelfRenderQueueSorter.h"

namespace {
constexpr float PartScale = 0.8f;
constexpr int BeforeAllFighters = 30;
}

void BaseSkillEffect::Create(Ref<StaticSkillVo> yinxiaoSkillVo, int camp, int depth, Vector3 startPos,
                             Ref<List<Vector3>> endPos, float timeScale, Callback<void()> beAttack,
                             Ref<Node> tsEft3Back, Ref<Node> tsEft3Front, Callback<void()> cbDestroy) {
    this->yinxiaoSkillVo = yinxiaoSkillVo;
    this->camp = camp;
    this->depth = depth;
    this->startPos = startPos;
    // A null list keeps the empty default, so PlayAtTargets can count it unchecked.
    if (endPos) this->endPos = endPos;
    this->timeScale = timeScale;
    this->tsEft3Back = tsEft3Back;
    this->tsEft3Front = tsEft3Front;
    this->cbDestroy = cbDestroy;
    beAttackCallBack = beAttack;
    for (const Ref<Node>& part : {eft1, eft2, eft3}) {
        if (!part) continue;
        part->Active(false);
        part->Scale({camp == 1 ? PartScale : -PartScale, PartScale, PartScale});
    }
    auto after = [this](float seconds, void (BaseSkillEffect::*step)(Value)) {
        TimeLine::GetInstance()->AddTimeEvent(Bind(this, step), seconds, {}, GetNode());
    };
    after(eft1Delay / timeScale, &BaseSkillEffect::PlayAtCaster);
    after(eft2Delay / timeScale, &BaseSkillEffect::PlayAtTargets);
    after(eft3Delay / timeScale, &BaseSkillEffect::PlayOverStage);
    after(beAttackDelay / timeScale, &BaseSkillEffect::Hit);
    // Only the first term shrinks with speed. With the default delays the end comes after 0.9 +
    // 0.2 = 1.1 seconds at speed 1 and 0.45 + 0.2 = 0.65 at speed 2. eft3Delay has no say in it.
    after(std::max(eft2Delay, beAttackDelay) / timeScale + destroyDelay, &BaseSkillEffect::End);
}

void BaseSkillEffect::PlayAtCaster(Value) {
    if (std::exchange(blEft1, true)) return;
    if (yinxiaoSkillVo) PlaySound(yinxiaoSkillVo->yinxiao1);
    if (eft1) ShowPart(eft1, front1 ? depth + 2 : depth - 2);
}

void BaseSkillEffect::PlayAtTargets(Value) {
    if (std::exchange(blEft2, true)) return;
    if (yinxiaoSkillVo) PlaySound(yinxiaoSkillVo->yinxiao2);
    if (!eft2) return;
    // The first target uses eft2 itself and the others get copies: three targets make two copies.
    // They are made before any part is shown, while eft2 is still inactive.
    std::vector<Ref<Node>> parts{eft2};
    while (std::ssize(parts) < endPos->Count()) parts.push_back(Node::Copy(eft2, GetNode()));
    Vector3 offset{camp == 1 ? eft2Offset.x : -eft2Offset.x, eft2Offset.y, 0};
    for (int i = 0; i < std::ssize(parts); ++i) {
        // Front parts get 30, 31, 32 and so on, which gives overlapping ones a fixed order. The
        // loop ends at the first part without a sorter, as its copies lack one too. With no
        // targets, eft2 is still shown, at the start position.
        if (!ShowPart(parts[i], front2 ? BeforeAllFighters + i : depth - 2) || i >= endPos->Count()) return;
        // Here the part appears right on the target; eft2Offset counts only for the flight below.
        if (eft2Type == EffetPathDefine::None) parts[i]->Position(endPos->At(i));
        if (eft2Type == EffetPathDefine::TweenPosition)
            TweenPosition::Begin(parts[i], eft2Duration / timeScale, endPos->At(i) + offset);
    }
}

void BaseSkillEffect::PlayOverStage(Value) {
    if (std::exchange(blEft3, true)) return;
    if (yinxiaoSkillVo) PlaySound(yinxiaoSkillVo->yinxiao3);
    if (!eft3 || !tsEft3Front || !tsEft3Back) return;
    eft3->Parent(front3 ? tsEft3Front : tsEft3Back);
    eft3->Position({});
    eft3->Active(true);
}

void BaseSkillEffect::Hit(Value) {
    // The callback is taken out before it is called, so a later Hit from End finds nothing to
    // repeat.
    if (Callback<void()> hit = std::exchange(beAttackCallBack, nullptr)) hit();
}

/// After a long frame this may come in one pass with the hit, and before it.
void BaseSkillEffect::End(Value) {
    // Has to precede Cancel, which would throw away a hit not yet given.
    Hit({});
    Cancel();
    if (cbDestroy) cbDestroy();
}

void BaseSkillEffect::Cancel() {
    beAttackCallBack = nullptr;
    TimeLine::GetInstance()->RemoveTimeEventByGameobject(GetNode());
    // PlayOverStage moves eft3 to another parent, so destroying this node would not take it along.
    if (eft3) eft3->Destroy();
    GetNode()->Destroy();
}

void BaseSkillEffect::PlaySound(std::string name) {
    if (!name.empty() && Data().uiData->showSkillYinXiao)
        AudioManager::instance->PlayYinXiao(std::string("jinengyinxiao/"), name, false);
}

bool BaseSkillEffect::ShowPart(Ref<Node> part, int partDepth) {
    Ref<SelfRenderQueueSorter> sorter = part->Get<SelfRenderQueueSorter>();
    if (!sorter) {
        Log::Error(part->Name() + "缺少SelfRenderQueueSorter组件");
        return false;
    }
    // Depth and place are set before the part becomes active, so it does not flash up where it was
    // before.
    sorter->Depth(partDepth);
    part->Position(startPos);
    part->Active(true);
    return true;
}
