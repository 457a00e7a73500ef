/*
 * Turns a flat map id into a difficulty and back, finds the boss, names and bonus texts that
 * belong to a map, and sends the requests that put a guard on a map or take him off. The functions
 * hold no state: the current map and the boss's remaining life come from the team model, the rest
 * from the static tables. Stationing takes two steps, as PickGuard opens the picker and Station
 * closes it and sends the choice.
 */
#include "client/team/BossMaps.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticHeroPool.h"
#include "client/config/StaticZuDuiBossPool.h"
#include "client/core/forms/AITool.h"
#include "client/core/forms/OutOf.h"
#include "client/hero/widgets/HeroIcon.h"
#include "client/hero/widgets/HeroLook.h"
#include "client/model/DataPool.h"
#include "client/model/HeroVo.h"
#include "client/model/UIDataModel.h"
#include "client/model/ZuDuiModel.h"
#include "client/net/WarPackets.h"
#include "client/prelude.h"
#include "client/team/map/ZuDuiBOSSInfoPanel.h"
#include "client/ui/PanelId.h"

// Ids count from 1, so the division rounds up: map 32 gives 63 / 32 = 1, map 33 gives 64 / 32 = 2.
int BossMaps::Difficulty(int mapId) { return (mapId + PerDifficulty - 1) / PerDifficulty; }

// The inverse, with positions from 1: position 1 of difficulty 2 is 1 + 32 = 33.
int BossMaps::MapId(int difficulty, int position) { return position + PerDifficulty * (difficulty - 1); }

int BossMaps::Current() { return Data().zuDuiModel->mapId; }

Ref<StaticZuDuiBossVo> BossMaps::Boss(int mapId) {
    Ref<StaticZuDuiBossVo> boss = Tables().staticZuDuiBossPool->GetStaticDataVo(mapId);
    if (!boss) Log::Warning("the table of team bosses lacks map " + Number::ToText(mapId));
    return boss;
}

std::string BossMaps::MapName(int mapId) { return ZuDuiBOSSInfoPanel::GetMapName(mapId % PerDifficulty); }

std::string BossMaps::BossName(int mapId) {
    // Asks the table directly and not through Boss, so a missing map yields an empty name without
    // a warning in the log.
    Ref<StaticZuDuiBossVo> boss = Tables().staticZuDuiBossPool->GetStaticDataVo(mapId);
    Ref<StaticHeroVo> hero = boss ? Tables().staticHeroPool->GetStaticDataVo(boss->templateId) : nullptr;
    return hero ? hero->heroName : "";
}

std::string BossMaps::BonusName(int kind) {
    return Text::Replace(AITool::GetAttributeDesc(kind), Tr("dishiwupi0084"), "");
}

/// The table is read in single precision, so a double would print 0.1 with a tail of digits.
std::string BossMaps::BonusText(double percent) { return "+" + Number::ToText(static_cast<float>(percent)) + "%"; }

void BossMaps::ShowLife(Ref<Label> text, Ref<Sprite> bar, Ref<StaticZuDuiBossVo> boss) {
    // The life left belongs to the current map, so the boss passed in must be that map's and must
    // not be null.
    int left = Data().zuDuiModel->hp;
    text->SetText(OutOf(left, boss->hp));
    bar->FillAmount(HeroLook::Share(left, boss->hp));
}

void BossMaps::ShowTemplate(Ref<HeroIcon> icon, int templateId) {
    if (templateId < 1) return icon->CreateRankIcon(nullptr);
    HeroLook::ShowTemplate(icon, templateId);
    icon->HideInfo();
}

void BossMaps::PickGuard() {
    // Set before the picker is created, so the value is in place when the picker starts.
    Data().uiData->nowSelectNormalHeroPanel = PANEL_ID::ZuDuiRenMingPanel;
    Panels().Create(PANEL_ID::HERO_NORMAL_SELECT_PANEL);
}

void BossMaps::Station(int mapId, Ref<HeroVo> hero) {
    Panels().Destroy(PANEL_ID::HERO_NORMAL_SELECT_PANEL);
    Send<ZuDuiMapPacket>(ZuDuiMapPacket::IN, mapId, hero->templateId);
}

void BossMaps::Withdraw(int mapId) {
    Send<ZuDuiMapPacket>(ZuDuiMapPacket::OUT, mapId, Data().zuDuiModel->GetMapHero(mapId));
}
