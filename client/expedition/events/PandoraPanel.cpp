/*
 * Presents a box from the maze in two steps. The first panel tells the kind of box, and its
 * Proceed opens either the contents or a battle for the same pos and line. Each Show stops if
 * LookUp fails, and the event's kind decides what is displayed.
 */
#include "client/expedition/events/PandoraPanel.h"

#include "client/config/StaticYuanZhengEventPool.h"
#include "client/expedition/map/Expedition.h"
#include "client/model/YuanZhengModel.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"
#include "client/ui/rewards/DropItem.h"
#include "client/ui/rewards/RewardText.h"

void PandoraInfoPanel::Show(Value) {
    if (!LookUp()) return;
    switch (Kind()) {
        case Expedition::RewardBox: return txtDesc->SetText(Tr("migong0046"));
        case Expedition::EffectBox: return txtDesc->SetText(Tr("migong0047"));
        case Expedition::GuardBox: return txtDesc->SetText(Tr("migong0049"));
        case Expedition::BossBox: return txtDesc->SetText(Tr("migong0048"));
    }
}

void PandoraInfoPanel::Proceed() {
    switch (Kind()) {
        case Expedition::RewardBox:
        case Expedition::EffectBox: return Open(PANEL_ID::PandoraPanel, pos, line);
        case Expedition::GuardBox:
        case Expedition::BossBox: return Open(PANEL_ID::YuanZhengBattleInfoPanel, pos, line);
    }
}

void PandoraPanel::OnStart() { OnClick(Bind(this, &PandoraPanel::BtnClose), btnOk); }

void PandoraPanel::Show(Value) {
    if (!LookUp()) return;
    const std::string& content = eventVo->content;
    // The content is read as a reward or as an effect depending on the kind, so at most one group
    // is active and only that one is filled. For other kinds both stay hidden.
    groupReward->Active(Kind() == Expedition::RewardBox);
    groupEvent->Active(Kind() == Expedition::EffectBox);
    if (groupReward->Active()) drop->Create(RewardText::First(content));
    if (groupEvent->Active()) Expedition::ShowEffect(Expedition::EffectOf(content), txtEventDesc, imgIcon);
}

void PandoraPanel::BtnClose(Ref<Node>) { Panels().Destroy(panelId); }
