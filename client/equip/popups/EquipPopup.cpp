/*
 * Holds what the equipment popups share: it wires the buttons to ClickBtn, ties server responses
 * to UpdateEquip, and sends the requests to wear, take off or discard. SuperAwake binds both
 * virtual methods by member pointer, so the overrides of a derived popup run. Each request closes
 * the popup without waiting for the answer.
 */
#include "client/equip/popups/EquipPopup.h"

#include "client/config/StaticEquipPool.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/equip/popups/EquipControls.h"
#include "client/hero/HeroPanel.h"
#include "client/model/EquipVo.h"
#include "client/model/HeroVo.h"
#include "client/net/EquipPackets.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"
#include "client/ui/audio/AudioManager.h"

namespace {
// Operations of `HeroEquipPacket`.
constexpr int WearPiece = 1, TakeOffPiece = 2, DiscardPiece = 3;
}

void EquipPopup::SuperAwake() {
    OnClick(Bind(this, &EquipPopup::ClickBtn), btnZb, btnXieXia);
    for (const Ref<EquipControls>& controls : *footer->GetBelow<EquipControls>()) {
        controls->Wire(Bind(this, &EquipPopup::ClickBtn));
        txtSale->AddAll(controls->txtSale);
    }
    listening.Add({Opcodes::RESPONSE_EQUIP, Opcodes::RESPONSE_EQUIPXILIAN, Opcodes::RESPONSE_ROLE_HERO_INFO},
                  Bind(this, &EquipPopup::UpdateEquip));
}

void EquipPopup::ClickBtn(Ref<Node>) {}

void EquipPopup::UpdateEquip(Value) {}

void EquipPopup::PlaceFooterBelow(Ref<Widget> frame) {
    // The frame's height must be final by now. A frame 601 high gives y = -300.5, as the cast
    // comes before the halving.
    footer->Position({0, static_cast<float>(-frame->Height()) / 2});
}

void EquipPopup::Close() { Panels().DestroyInt(intPanelId); }

void EquipPopup::Discard(Ref<EquipVo> piece) {
    // Without a piece nothing is sent, but the popup still closes.
    if (piece) Send<HeroEquipPacket>(0, DiscardPiece, piece->index);
    Close();
}

// Hero and piece must be set, as both indexes are read unchecked. After Close only the arguments
// are used, no members.
void EquipPopup::Wear(Ref<HeroVo> hero, Ref<EquipVo> piece, std::string sound) {
    Send<HeroEquipPacket>(hero->index, WearPiece, piece->index);
    AudioManager::instance->PlayYinXiao(sound);
    Close();
    Panels().Destroy(PANEL_ID::HeroEquipSelectPanel);
    // EquipBodyCell reads and clears this flag when it shows the loadout tip.
    HeroPanel::ifZhuangBeiClick = true;
    RefList<StaticEquipVo> putOn = NewList();
    // A piece without a table row leaves the list empty; the event is sent all the same.
    if (Ref<StaticEquipVo> row = piece->GetTemplate()) putOn->Add(row);
    Events().CallEvent(GameEventTypeDefine::ShowTaoZhuangTip, putOn);
}

void EquipPopup::TakeOff(Ref<HeroVo> hero, Ref<EquipVo> piece) {
    Send<HeroEquipPacket>(hero->index, TakeOffPiece, piece->index);
    Close();
    HeroPanel::ifZhuangBeiClick = true;
}
