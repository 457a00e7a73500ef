/*
 * Announces a suit by listing its bonuses, letting the newly reached ones glint one after another,
 * and closes itself after a set time. Create can run again on an open popup, so it first drops the
 * old timers and rows.
 */
#include "client/equip/wearing/TaoZhuangTipPanel.h"

#include "client/config/StaticEquipPool.h"
#include "client/config/StaticEquipTaoZhuangPool.h"
#include "client/core/TimeLine.h"
#include "client/equip/wearing/TaoZhuangTip.h"
#include "client/prelude.h"
#include "client/ui/audio/AudioManager.h"

namespace {
constexpr int FrameHeight = 115;
constexpr float FirstGlintSeconds = 0.7f, GlintStepSeconds = 0.1f;
}

bool TaoZhuangTipPanel::Create(Ref<StaticEquipVo> piece, Ref<StaticEquipTaoZhuangVo> suit, int last, int now) {
    if (last >= now) return false;
    // It may still be open for what was put on just before.
    TimeLine::GetInstance()->RemoveTimeEventByGameobject(GetNode());
    Tools::ClearTransFormChild(widgetContainer->GetNode());
    txtTaoZhuangName->SetText(suit->taozhuangName);
    RefList<TaozhuangAttributeVo> bonuses = suit->GetAttribute();
    widgetContainer->Height(bonuses->Count() * cellHeight);
    imgBg->Height(widgetContainer->Height() + FrameHeight);

    bool anyReached = false;
    float delay = FirstGlintSeconds;
    for (int i = 0; i < bonuses->Count(); ++i) {
        int needed = bonuses->At(i)->num;
        // With 2 pieces before and 4 now, a bonus for 2 was reached before, one for 4 is new and
        // one for 6 is lacking.
        int type = needed <= last  ? TaoZhuangTip::ReachedBefore
                   : needed <= now ? TaoZhuangTip::NewlyReached
                                   : TaoZhuangTip::Lacking;
        Ref<TaoZhuangTip> row =
            Make<TaoZhuangTip>(widgetContainer->GetNode(), {0, static_cast<float>(-i * cellHeight)});
        row->Create(piece, bonuses->At(i), type);
        anyReached |= type != TaoZhuangTip::Lacking;
        if (type != TaoZhuangTip::NewlyReached) continue;
        // The first new bonus glints after 0.7 seconds, the second after 0.8; the others do not
        // delay the sequence.
        TimeLine::GetInstance()->AddTimeEvent(Bind(row.Get(), &TaoZhuangTip::ShowEft), delay, {}, GetNode());
        delay += GlintStepSeconds;
    }
    // Bonuses reached before count too, so the popup closes here only if all are lacking.
    if (!anyReached) {
        Panels().DestroyInt(intPanelId);
        return false;
    }
    AudioManager::instance->PlayYinXiao("41_TaoZhuangJiHuo");
    // Tied to this node like the glints, so a later Create removes it and the time starts afresh.
    TimeLine::GetInstance()->AddTimeEvent(Bind(this, &TaoZhuangTipPanel::DestroyPanel), destroyTime, {}, GetNode());
    return true;
}

void TaoZhuangTipPanel::DestroyPanel(Value) { Panels().DestroyInt(intPanelId); }
