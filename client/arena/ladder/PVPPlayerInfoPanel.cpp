/*
 * Shows an opponent's heroes level with his row in the list and opens a hero when his icon is
 * tapped.
 */
#include "client/arena/ladder/PVPPlayerInfoPanel.h"

#include "client/arena/wars/WarLook.h"
#include "client/hero/widgets/HeroIcon.h"
#include "client/model/JjcModel.h"
#include "client/prelude.h"
#include "client/ui/Shortcuts.h"
#include "client/ui/WidgetTool.h"

void PVPPlayerInfoPanel::OnStart() {
    WidgetTool::SetTappable(GetNode(), false);
    for (const Ref<HeroIcon>& icon : *heros) OnClick(Bind(this, &PVPPlayerInfoPanel::OnIconClick), icon);
}

void PVPPlayerInfoPanel::Create(Ref<JjcRoleVo> jjcVo, Vector3 pos) {
    this->jjcVo = jjcVo;
    WarLook::ShowTeam(heros, WarLook::WithoutMainRole(jjcVo->heroIds));
    // Only the height follows the row, turned from world into local space; x keeps its place.
    ts->Position({ts->Position().x, GetNode()->ToLocal(pos).y, 0});
}

void PVPPlayerInfoPanel::OnIconClick(Ref<Node> clicked) {
    Ref<HeroIcon> icon = clicked->Get<HeroIcon>();
    // Icons that hold no hero ignore the tap.
    if (!icon || !icon->staticHero) return;
    Shortcuts::OpenHero(icon->staticHero);
}
