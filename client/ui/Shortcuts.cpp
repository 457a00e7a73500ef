/*
 * Opens a panel and then fills it with what the caller asked for. The overloads that take a
 * template id look up the table row and pass it on, and a null row ends there. Opening can yield
 * nothing, as for a feature that is still locked, so each panel is checked before it is filled.
 */
#include "client/ui/Shortcuts.h"

#include "client/battle/BuZhenPanel.h"
#include "client/collection/HeroJuQingPanel.h"
#include "client/config/StaticDataPool.h"
#include "client/config/StaticEquipPool.h"
#include "client/config/StaticHeroPool.h"
#include "client/hero/info/HeroInfoPanel.h"
#include "client/model/EquipVo.h"
#include "client/prelude.h"
#include "client/social/ranking/RankingPanel.h"
#include "client/ui/GlobalDefine.h"
#include "client/ui/PanelId.h"
#include "client/ui/popups/EquipInfoPanel.h"

#include <algorithm>

void Shortcuts::OpenHero(Ref<StaticHeroVo> hero) {
    if (!hero) return;
    if (auto card = Panels().Open<HeroInfoPanel>()) card->Create(hero);
}

void Shortcuts::OpenHero(int templateId) { OpenHero(Tables().staticHeroPool->GetStaticDataVo(templateId)); }

void Shortcuts::OpenStory(Ref<StaticHeroVo> hero) {
    if (!hero) return;
    if (auto story = Panels().Open<HeroJuQingPanel>()) story->Create(hero);
}

void Shortcuts::OpenStory(int templateId) { OpenStory(Tables().staticHeroPool->GetStaticDataVo(templateId)); }

void Shortcuts::OpenEquip(int templateId) {
    Ref<StaticEquipVo> row = Tables().staticEquipPool->GetStaticDataVo(templateId);
    if (!row) return;
    // The card needs a piece, not a table row, so one is made up for display at strengthening
    // level 0.
    Ref<EquipVo> piece = New<EquipVo>();
    piece->attributes = row->atts;
    piece->equipTemlateId = row->id;
    piece->strengLevel = 0;
    if (auto card = Panels().Open<EquipInfoPanel>()) card->Create(piece, true);
}

void Shortcuts::OpenRanking(int rankId) {
    if (auto rankings = Panels().Open<RankingPanel>()) rankings->ChangeRank(rankId);
}

void Shortcuts::EditFormation(int formationId) {
    if (auto editor = Panels().Open<BuZhenPanel>(PANEL_ID::BuZhenPanel2)) editor->Create(formationId);
}

void Shortcuts::OpenPage(PANEL_ID page) {
    // When the page does not open, the popups stay, so the player is not left without either.
    if (!Panels().Create(page)) return;
    for (const RefList<BasePanel>& layer : {Panels().layer2Objs, Panels().layer3Objs})
        for (const Ref<BasePanel>& panel : *layer->Copy()) Panels().DestroyInt(panel->intPanelId);
}

int Shortcuts::FrontLayer(PANEL_ID panel) {
    constexpr int topLayer = 6;  // panels with a higher number are in no layer
    int layer = GlobalDefine::GetLayerIndex(static_cast<int>(panel));
    // With an own layer of 2 and open panels in layers 1, 4 and 9, the result is 4: the 9 is
    // passed over.
    for (const Ref<Node>& node : *Panels().goList)
        if (Ref<BasePanel> open = node ? node->Get<BasePanel>() : nullptr; open && open->nowLayer <= topLayer)
            layer = std::max(layer, open->nowLayer);
    return layer;
}
