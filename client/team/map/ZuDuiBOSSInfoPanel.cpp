/*
 * Shows the current map's boss with his life, figure and possible drops, and leads on to the task
 * panel. OnStart remembers the current map, and every everyday-task event redraws through
 * ShowView. If the current map has moved on by then, the panel closes with a tip. The file also
 * maps positions to the names of lands.
 */
#include "client/team/map/ZuDuiBOSSInfoPanel.h"

#include "client/battle/SpineHeroView.h"
#include "client/config/StaticDataPool.h"
#include "client/config/StaticHeroPool.h"
#include "client/config/StaticZuDuiBossPool.h"
#include "client/hero/widgets/HeroLook.h"
#include "client/mainhub/RedPointTool.h"
#include "client/model/ZuDuiInfoVo.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/team/BossMaps.h"
#include "client/team/TeamRules.h"
#include "client/ui/PanelId.h"
#include "client/ui/rewards/DropItem.h"

namespace {
constexpr int FigureDepth = 3;

struct Land {
    int first, last;
    const char* name;
};
// Both ends of a range are included, and the ranges follow each other from 1 to 31 without a gap.
// Position 10 falls into 9 to 11 and gets mapname0008. A position outside the table gets the name
// after the loop in GetMapName, so a new range must keep the row unbroken.
constexpr Land Lands[] = {
    {1, 1, "mapname0001"},     {2, 2, "mapname0002"},     {3, 4, "mapname0003"},     {5, 5, "mapname0005"},
    {6, 8, "mapname0006"},     {9, 11, "mapname0008"},    {12, 12, "dishiyipi0103"}, {13, 17, "dishiyipi0104"},
    {18, 19, "dishiyipi0105"}, {20, 20, "mapname0016"},   {21, 23, "dishiyipi0106"}, {24, 25, "dishiyipi0107"},
    {26, 27, "mapname0015"},   {28, 28, "dishiyipi0108"}, {29, 30, "mapname0015"},   {31, 31, "dishiyipi0109"}};
}

std::string ZuDuiBOSSInfoPanel::GetMapName(int position) {
    for (const Land& land : Lands)
        if (position >= land.first && position <= land.last) return Tr(land.name);
    return Tr("mapname0013");
}

void ZuDuiBOSSInfoPanel::OnStart() {
    lastMapId = BossMaps::Current();
    OnClick(Bind(this, &ZuDuiBOSSInfoPanel::BtnClick), btnTask);
    listening.Add(Opcodes::RESPONSE_GROUP_EVERYDAYTASK, Bind(this, &ZuDuiBOSSInfoPanel::ShowView));
    ShowView({});
}

void ZuDuiBOSSInfoPanel::ShowView(Value) {
    if (BossMaps::Current() != lastMapId) {
        Panels().Destroy(PANEL_ID::ZuDuiBOSSInfoPanel);
        return Tip(Tr("dishipi0347"));
    }
    staticVo = BossMaps::Boss(lastMapId);
    // Without a boss entry nothing below is drawn, the red dot included.
    if (!staticVo) return;
    txtMapName->SetText("BOSS:   " + BossMaps::MapName(lastMapId));
    // A missing hero entry costs only the name, background and figure; life and spoils still
    // follow.
    if (Ref<StaticHeroVo> hero = Tables().staticHeroPool->GetStaticDataVo(staticVo->templateId)) ShowBoss(hero);
    BossMaps::ShowLife(txtHp, imgProgress, staticVo);
    ShowSpoils();
    UpdatePt({});
}

void ZuDuiBOSSInfoPanel::ShowBoss(Ref<StaticHeroVo> hero) {
    txtName->SetText(hero->heroName);
    bgTexture->SetPicture(HeroLook::Background(hero));
    // ShowView runs on every task event, so a figure of the same hero is kept rather than built
    // again. For another hero the old figure is destroyed first, as both would stand under
    // heroTrans.
    if (heroView && heroView->heroId == hero->templeteId) return;
    if (heroView) heroView->Destroy();
    heroView = HeroLook::MakeFigure(heroTrans, hero->templeteId, 0, FigureDepth);
}

void ZuDuiBOSSInfoPanel::ShowSpoils() {
    std::vector<std::string> spoils = Text::Split(staticVo->drop, "#");
    // Stops at the shorter of the two, so surplus drops are ignored and surplus slots left
    // untouched.
    for (int i = 0; i < std::min<int>(std::ssize(spoils), dropItems->Count()); ++i) {
        // An empty piece leaves its slot alone and the others keep their places: "a##c" fills the
        // first and third slots.
        if (spoils[i].empty()) continue;
        dropItems->At(i)->GetNode()->Active(true);
        dropItems->At(i)->Create(spoils[i]);
    }
}

void ZuDuiBOSSInfoPanel::UpdatePt(Value) { taskPt->Active(RedPointTool::ZuDuiZhanTask()); }

void ZuDuiBOSSInfoPanel::BtnClick(Ref<Node>) {
    if (TeamRules::InTeam()) Panels().Create(PANEL_ID::ZuDuiTaskPanel);
    else Tip(Tr("dishipi0346"));
}
