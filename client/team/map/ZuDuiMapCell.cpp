/*
 * Draws one place on the war map and reacts to clicks on it. ZuDuiZhanPanel calls ShowView on its
 * cells, which work out their map from the shown difficulty and their own position. Comparing that
 * map with the current one decides everything else: icons, buttons, figure and what a click opens.
 */
#include "client/team/map/ZuDuiMapCell.h"

#include "client/config/StaticZuDuiBossPool.h"
#include "client/hero/widgets/HeroIcon.h"
#include "client/hero/widgets/HeroLook.h"
#include "client/model/AttributeVo.h"
#include "client/model/DataPool.h"
#include "client/model/ZuDuiModel.h"
#include "client/prelude.h"
#include "client/team/BossMaps.h"
#include "client/team/map/ZuDuiZhanPanel.h"
#include "client/team/map/ZuDuiZongLanPanel.h"
#include "client/ui/PanelId.h"
#include "client/ui/WidgetTool.h"

namespace {
constexpr int FigureDepth = 20;
}

void ZuDuiMapCell::OnStart() { OnClick(Bind(this, &ZuDuiMapCell::BtnClick), btnAttack, btnHero); }

void ZuDuiMapCell::ShowView() {
    mapId = BossMaps::MapId(ZuDuiZhanPanel::nowZuDuiNanDu, id);
    staticVo = BossMaps::Boss(mapId);
    // Relies on map ids rising in the order of play. With 34 as the current map, 33 is beaten, 34
    // is fought over and 35 lies ahead.
    bool beaten = mapId < BossMaps::Current(), current = mapId == BossMaps::Current();
    // The template id of the guarding hero. Maps not yet beaten count as unguarded without asking
    // the model.
    int guard = beaten ? Data().zuDuiModel->GetMapHero(mapId) : 0;

    DiSprite->SpriteName(current ? "maoxianxiaodui (16)" : "maoxianxiaodui (14)");
    DiSprite->GetNode()->Active(beaten || current);
    for (const Ref<Image>& picture : *imgMap) WidgetTool::Light(picture, beaten || current);
    btnHero->Active(beaten);
    btnAttack->Active(!beaten);
    // The dot marks a beaten map that still has no guard.
    pt->Active(beaten && guard < 1);
    BossMaps::ShowTemplate(heroIcon, guard);

    // Cleared for every state, because a cell that was current may now be beaten or show another
    // difficulty.
    Tools::ClearTransFormChild(tsHero);
    heroGroup->Active(current);
    if (current && staticVo) HeroLook::MakeFigure(tsHero, staticVo->templateId, 0, FigureDepth);
}

void ZuDuiMapCell::BtnClick(Ref<Node> clicked) {
    if (clicked == btnHero) OpenOverview();
    else if (mapId == BossMaps::Current()) Panels().Create(PANEL_ID::ZuDuiBOSSInfoPanel);
    else Tip(Tr("dishisipi0008"));
}

void ZuDuiMapCell::OpenOverview() {
    if (Ref<ZuDuiZongLanPanel> overview = Panels().Open<ZuDuiZongLanPanel>())
        overview->Create(staticVo ? staticVo->att->attLogic : ZuDuiZongLanPanel::NoGroup, BossMaps::Difficulty(mapId));
}
