/*
 * Shows one piece and passes the taps on its buttons on. Create stores its arguments and draws,
 * while UpdateEquip swaps the stored hero and piece for their current records and draws again, so
 * ShowView works from members alone. Wearing and taking off are handled here; other clicks go to
 * the shared controls.
 */
#include "client/equip/popups/EquipInfoOnePanel.h"

#include "client/core/constants/GameEventTypeDefine.h"
#include "client/equip/EquipInfoOneCell.h"
#include "client/equip/EquipRules.h"
#include "client/equip/popups/EquipControls.h"
#include "client/hero/OwnHeroes.h"
#include "client/model/EquipVo.h"
#include "client/model/HeroVo.h"
#include "client/prelude.h"

namespace {
/// What the tutorial hears when a piece is put on.
constexpr int WearTip = 2;
}

void EquipInfoOnePanel::Create(Ref<HeroVo> hero, Ref<EquipVo> equip, bool itemShow) {
    nowHero = hero;
    equipVo = equip;
    this->itemShow = itemShow;
    ShowView({});
}

void EquipInfoOnePanel::ShowView(Value) {
    if (!equipVo) return;
    staticEquipVo = equipVo->GetTemplate();
    equipCell->Create(nowHero, equipVo, false, itemShow, -1);
    ShowControls();
    // Comes after ShowControls, which sets up the same controls, so that the hiding has the last
    // word.
    if (itemShow) controls->HideStrengthenLock();
    bool worn = nowHero && nowHero->ContainEquip(equipVo);
    btnXieXia->Active(worn);
    // Without a hero both buttons are hidden, which matters because Wear and TakeOff read the
    // hero's index unchecked.
    btnZb->Active(nowHero && !worn);
}

void EquipInfoOnePanel::UpdateEquip(Value) {
    if (!equipVo) return;
    nowHero = OwnHeroes::Current(nowHero);
    // The hero is renewed first because the piece is looked up through that hero.
    equipVo = EquipRules::Current(nowHero, equipVo->index);
    ShowView({});
}

void EquipInfoOnePanel::ClickBtn(Ref<Node> clicked) {
    if (!equipVo) return Close();
    if (clicked == btnZb) {
        Wear(nowHero, equipVo, "8_YiJianEquip");
        Events().CallEvent(GameEventTypeDefine::ClickEquipItem, WearTip);
    } else if (clicked == btnXieXia) {
        TakeOff(nowHero, equipVo);
    } else {
        controls->Click(clicked, equipVo, EquipRules::WearerIndex(nowHero, equipVo));
    }
}
