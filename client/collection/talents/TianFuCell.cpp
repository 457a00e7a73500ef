/*
 * Draws one talent of a tree, with its icon, level, requirement and red dot, and opens the popup
 * on a tap. `Create` picks the table row and `Show` redraws from it, asking `Talents` for the
 * level and points each time. The cell listens to no messages itself, so its owner has to call
 * `Show` or `Create` after a change.
 */
#include "client/collection/talents/TianFuCell.h"

#include "client/collection/skills/SkillLook.h"
#include "client/collection/skills/SkillRules.h"
#include "client/collection/talents/Talents.h"
#include "client/collection/talents/TianFuInfoPanel.h"
#include "client/config/StaticDataPool.h"
#include "client/config/StaticSkillPool.h"
#include "client/config/StaticTianFuPool.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/core/forms/AITool.h"
#include "client/core/forms/OutOf.h"
#include "client/model/DataPool.h"
#include "client/model/RoleVo.h"
#include "client/model/TianFuModel.h"
#include "client/prelude.h"
#include "client/tasks/GuideManager.h"
#include "client/ui/PanelId.h"
#include "client/ui/WidgetTool.h"

namespace {
constexpr int GuideId = static_cast<int>(PANEL_ID::TianFuPanel);
constexpr const char* GuidedCell = "tianfucell";
constexpr int CellTip = 5;
constexpr int IconSize = 85;
constexpr int Green = 2, Red = 6;
}

void TianFuCell::GetTianFuList(int id, Ref<List<int>> arr) { Talents::AppendChain(id, arr); }

void TianFuCell::OnCreate() {
    OnClick(Bind(this, &TianFuCell::BtnClick), GetNode());
    // Only the cell whose node bears this name is registered with the guide, so renaming the node
    // would take the cell from it.
    if (GetNode()->Name() == GuidedCell) GuideManager::Instance()->AddGuideBtns(GuideId, GetNode());
}

void TianFuCell::Create(int id) {
    // An id that the table lacks ends as null too, so `Show` hides the cell just as it does for
    // -1.
    staticVo = id != -1 ? Tables().staticTianFuPool->GetStaticDataVo(id) : nullptr;
    Show();
}

void TianFuCell::Show() {
    GetNode()->Active(static_cast<bool>(staticVo));
    if (!staticVo) return;
    int level = Talents::LevelOf(staticVo->id);
    bool learned = level >= 1;
    ShowIcon(learned);
    ShowRequirement(learned);
    txtLevel->GetNode()->Active(learned);
    txtLevel->SetText(OutOf(level, Talents::TreeLevels));
    // A learned talent can rise until level 5. One not yet learned needs the player's level and
    // the model's consent instead.
    bool canRise =
        learned ? level < Talents::TreeLevels
                : Data().roleVo->level >= staticVo->openHeroLevel && Data().tianfuModel->CanOpenTianFu(staticVo->id);
    imgTip->Active(canRise && Talents::Points() >= Talents::Price(staticVo, 0));
}

void TianFuCell::ShowIcon(bool learned) {
    Ref<StaticSkillVo> skill = Talents::SkillOf(staticVo);
    if (staticVo->type == Talents::Lord) imgType->GetNode()->Active(true);
    else SkillLook::ShowTalentMark(imgType, skill, staticVo->type);
    // Talents without a skill, or with a basic one, have an icon in their page's colours; for
    // other trigger kinds the plain icon is taken, without a suffix.
    bool inPageColours = !skill || skill->chufaType == SkillRules::Basic;
    icon->SetPicture(SkillLook::Icon(staticVo->icon, inPageColours ? SkillLook::PageSuffix(staticVo->type) : ""));
    icon->Size(IconSize, IconSize);
    WidgetTool::Light(icon, learned);
    WidgetTool::Light(imgType, learned);
}

void TianFuCell::ShowRequirement(bool learned) {
    // A talent that opens at level 0 has no requirement worth showing, and a learned one has
    // already met it.
    txtOpen->GetNode()->Active(!learned && staticVo->openHeroLevel != 0);
    if (learned) return;
    int cost = Talents::Price(staticVo, 0);
    // The sum covers the talent's own first level and what its prerequisites still lack. If each
    // step costs 1 and the one prerequisite stands at 3 of 5, that is 1 + 2 = 3 points.
    for (const Ref<StaticHeroTianFuVo>& step : *Talents::MissingSteps(staticVo->id)) cost += Talents::Price(step, 0);
    // Green needs both the points for the whole path and the main character's level, although the
    // text names only the level.
    bool withinReach = Talents::Points() >= cost && Talents::MainRoleReaches(staticVo);
    txtOpen->SetText(Tr("dishiwupi0170", staticVo->openHeroLevel));
    txtOpen->TextColor(AITool::GetRareColor(withinReach ? Green : Red));
}

void TianFuCell::BtnClick(Ref<Node>) {
    // `Open` may give no panel, hence the test; the event below is sent either way.
    if (auto panel = Panels().Open<TianFuInfoPanel>()) panel->Create(staticVo);
    Events().CallEvent(GameEventTypeDefine::ClickEquipItem, CellTip);
}
