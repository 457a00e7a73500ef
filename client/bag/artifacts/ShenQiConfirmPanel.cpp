/*
 * Sends the start request for a hero's artifact tasks once the player confirms. `Create` only
 * stores the hero id, which `Begin` reads later. A confirmed panel stays up until the task
 * response reaches `Show`, which destroys it.
 */
#include "client/bag/artifacts/ShenQiConfirmPanel.h"

#include "client/bag/artifacts/Artifacts.h"
#include "client/net/AnalyticsManager.h"
#include "client/net/EquipPackets.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/shop/giftpack/GiftPacks.h"

namespace {
constexpr int GiftPack = 175;
}

void ShenQiConfirmPanel::OnStart() {
    OnClick(Bind(this, &ShenQiConfirmPanel::BtnClick), btnOK, btnCancel);
    listening.Add(Opcodes::RESPONSE_SHENQITASK, Bind(this, &ShenQiConfirmPanel::Show));
}

void ShenQiConfirmPanel::Create(int templateId) { heroTemplateId = templateId; }

void ShenQiConfirmPanel::Show(Value) { Panels().Destroy(intPanelId); }

void ShenQiConfirmPanel::BtnClick(Ref<Node> clicked) {
    // Cancel works even while a request is pending, but OK is ignored then, so two quick taps send
    // one packet.
    if (clicked == btnCancel) Panels().Destroy(intPanelId);
    else if (clicked == btnOK && !request.IsOpen()) Begin();
}

void ShenQiConfirmPanel::Begin() {
    Send<ShenQiPacket>(ShenQiPacket::OPERATE_START_TASK, heroTemplateId);
    request.Open();
    if (std::string quest = Artifacts::QuestName(heroTemplateId); !quest.empty())
        AnalyticsManager::instance->BeginQuest(quest);
    GiftPacks::Start(GiftPack);
}
