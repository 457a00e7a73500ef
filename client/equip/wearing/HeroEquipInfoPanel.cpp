/*
 * Shows a hero's pieces, suits and combat values on three pages and redraws them all whenever hero
 * information arrives. ShowView is the one path for drawing: it fetches the current hero, sorts
 * his pieces into slots, then fills the suits and the values from that. The chosen page is
 * remembered in local storage.
 */
#include "client/equip/wearing/HeroEquipInfoPanel.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticSkillPool.h"
#include "client/core/Any.h"
#include "client/core/PlayerKey.h"
#include "client/core/localStorage.h"
#include "client/equip/EquipRules.h"
#include "client/equip/SuitAttributeBar.h"
#include "client/hero/OwnHeroes.h"
#include "client/model/DataPool.h"
#include "client/model/EquipVo.h"
#include "client/model/HeroVo.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"
#include "client/ui/controls/SelfCheckBox.h"
#include "client/ui/lists/ListTool.h"

namespace {
constexpr int EquipmentPage = 0, ValuesPage = 1, SuitsPage = 2;
constexpr const char *PageKey = "HeroEquipInfo", *QuietKey = "EquipInfoOpen";
constexpr float FirstSuitTop = 200;
}

void HeroEquipInfoPanel::SuperAwake() {
    useEquips->Resize(EquipRules::Slots);
    OnClick(Bind(this, &HeroEquipInfoPanel::ClickBtn), btnLeave);
    listening.Add(Opcodes::RESPONSE_ROLE_HERO_INFO, Bind(this, &HeroEquipInfoPanel::ShowView));

    std::string stored = localStorage::getItem(PageKey);
    // Nothing stored yet counts as the equipment page. Only "true" or "false" is ever written, so
    // someone who left on the suits page comes back to the pieces.
    int page = stored.empty() || stored == "true" ? EquipmentPage : ValuesPage;
    radioGroup->callBack = Bind(this, &HeroEquipInfoPanel::ChangePage);
    radioGroup->SetIndex(page);
    ChangePage(page);

    int64_t ticked = 0;
    checkBox->Selected(Number::TryLong(localStorage::getItem(PlayerKey(QuietKey)), ticked) && ticked != 0);
    checkBox->callback = Bind(this, &HeroEquipInfoPanel::OnCheck);
}

void HeroEquipInfoPanel::Create(Ref<HeroVo> hero) {
    nowHero = hero;
    ShowView({});
}

void HeroEquipInfoPanel::ShowView(Value) {
    if (!nowHero) return;
    // The pool may by now hold another object for the same hero, so the pieces and values are read
    // only after this.
    nowHero = OwnHeroes::Current(nowHero);
    equips = nowHero->equips;
    // Has to run before the suits are stacked, since they are counted from useEquips, which it
    // fills.
    ShowSlots();
    int suits =
        SuitAttributeBar::Stack("UI/HeroPanel/New/Equip/SuitAttributeBar", suitScrollView, FirstSuitTop, useEquips);
    objWuTaoZhuang->Active(suits == 0);
    ShowValues();
}

void HeroEquipInfoPanel::ShowSlots() {
    // Slots count from 1 and the list from 0, so slot 1 lands at index 0. SuperAwake has already
    // sized the list, which makes each index valid.
    for (int slot = 1; slot <= EquipRules::Slots; ++slot)
        useEquips->At(slot - 1) = EquipRules::FirstInSlot(equips, slot);
    bool twoHanded =
        Any(equips, [](const Ref<EquipVo>& piece) { return EquipRules::IsTwoHanded(piece->GetTemplate()); });
    Ref<List<Value>> rows = NewList();
    // Empty slots get a row as well, with no piece in it. HeroEquipInfoBar::Create reads these
    // four values by position, so both ends must change together.
    for (int slot = 1; slot <= EquipRules::Slots; ++slot)
        rows->Add(Pack(useEquips->At(slot - 1), nowHero, slot, twoHanded));
    ListTool::Refill(equipScrollView, "UI/HeroPanel/New/Equip/HeroEquipInfoBar", rows);
}

void HeroEquipInfoPanel::ShowValues() {
    LabShiFaLv->SetText(Number::ToText(SkillCastRate() + nowHero->shifalv) + "%");
    LabKangBaoLv->SetText(Number::ToText(nowHero->crikang) + "%");
    LabBaoJiLv->SetText(Number::ToText(nowHero->cri) + "%");
    LabLife->SetText(Number::ToText(nowHero->hp));
    LabSpeed->SetText(Number::ToText(nowHero->speed));
    LabPhysicAttack->SetText(Number::ToText(nowHero->attack));
    LabMagicAttack->SetText(Number::ToText(nowHero->skillAttack));
    LabPhysicDefense->SetText(Number::ToText(nowHero->defence));
    LabMagicDefense->SetText(Number::ToText(nowHero->skillDefence));
}

// Each skill adds its growth times its level plus its base: growth 2, level 3 and base 5 give 2 *
// 3 + 5 = 11. For the main role, skills outside zhuDongSkills are left out. A skill without a
// table row adds nothing.
int HeroEquipInfoPanel::SkillCastRate() {
    int rate = 0;
    for (const Ref<SkillVo>& skill : *nowHero->skills) {
        if (nowHero->isMainRole && !nowHero->zhuDongSkills->Contains(skill->skillId)) continue;
        if (Ref<StaticSkillVo> row = Tables().staticSkillPool->GetStaticDataVo(skill->skillId))
            rate += row->grow_skillCastRate * skill->skillLevel + row->skillCastRate;
    }
    return rate;
}

void HeroEquipInfoPanel::ChangePage(int page) {
    bool equipment = page == EquipmentPage || page == SuitsPage;
    // Pieces and suits share this parent, so it has to be active for either of them to be seen.
    EquScrollGroup->Active(equipment);
    piecesPage->Active(page == EquipmentPage);
    suitsPage->Active(page == SuitsPage);
    QuicklyGroup->Active(!equipment);
    localStorage::setItem(PageKey, equipment ? "true" : "false");
}

void HeroEquipInfoPanel::OnCheck(int) {
    localStorage::setItem(PlayerKey(QuietKey), checkBox->Selected() ? Number::ToText(Data().GetServerTime()) : "0");
}

void HeroEquipInfoPanel::ClickBtn(Ref<Node> clicked) {
    if (clicked == btnLeave) Panels().Destroy(PANEL_ID::HeroEquipInfoPanel);
}
