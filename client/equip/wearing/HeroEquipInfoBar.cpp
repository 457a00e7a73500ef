/*
 * Paints one slot of the overview and answers a click on it. The row must hold piece, hero, slot
 * and two-handed flag in that order, as HeroEquipInfoPanel packs it. A click opens the card of the
 * worn piece; an empty slot opens a picker placed at this bar, and a locked one only a tip.
 */
#include "client/equip/wearing/HeroEquipInfoBar.h"

#include "client/config/StaticEquipPool.h"
#include "client/core/constants/EquipDefine.h"
#include "client/core/forms/AITool.h"
#include "client/equip/EquipLook.h"
#include "client/equip/cells/HeroEquipSelectPanel.h"
#include "client/equip/popups/EquipInfoOnePanel.h"
#include "client/model/EquipVo.h"
#include "client/model/HeroVo.h"
#include "client/prelude.h"
#include "client/ui/lists/GridRows.h"

void HeroEquipInfoBar::OnStart() { OnClick(Bind(this, &HeroEquipInfoBar::BtnOnClick), GetNode()); }

void HeroEquipInfoBar::Create(Value row) {
    EndlessScrollerBar::Create(row);
    equipVo = GridRows::At(row, 0).As<EquipVo>();
    nowHero = GridRows::At(row, 1).As<HeroVo>();
    wareType = GridRows::At(row, 2).Convert<int>();
    // Must be set before Show, which reads the lock to choose the empty slot's look, and
    // BtnOnClick reads it again later.
    suo->Active(wareType == EquipDefine::FUSHOU && GridRows::At(row, 3).Convert<bool>());
    Show();
}

void HeroEquipInfoBar::Show() {
    staticEquipVo = EquipLook::RowOf(equipVo);
    EquipLook::ShowIcon(equipIcon, staticEquipVo);
    EquipLook::ShowFrame(bgColor, staticEquipVo);
    EquipLook::ShowRebirth(imgZhuanSheng, staticEquipVo);
    EquipLook::ShowGrade(txtLevel, staticEquipVo);
    bgType->SpriteName(AITool::GetBodyWareSprite(wareType));
    bgType->MakePixelPerfect();
    // A locked slot is empty too, but there the lock stands in place of the sign.
    bgType->GetNode()->Active(!staticEquipVo && !suo->Active());
    txtName->SetText(staticEquipVo ? staticEquipVo->name : "");
    txtJie->SetText(staticEquipVo ? "+ " + Number::ToText(equipVo->strengLevel) : "");
    if (staticEquipVo) txtName->TextColor(AITool::GetHeroNameColor(staticEquipVo->color));
}

void HeroEquipInfoBar::BtnOnClick(Ref<Node>) {
    if (equipVo) {
        if (auto card = Panels().Open<EquipInfoOnePanel>()) card->Create(nowHero, equipVo, false);
    } else if (suo->Active()) {
        Tip(Tr("dishiwupi0036"));
    } else if (auto picker = Panels().Open<HeroEquipSelectPanel>()) {
        picker->Create(wareType, nowHero, GetNode()->WorldPosition());
    }
}
