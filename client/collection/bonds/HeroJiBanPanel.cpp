/*
 * Shows the four bond levels of one hero and the points held against the price of the next. Create
 * sets the hero, and role or hero messages run ShowView again, which hands the hero to each cell
 * together with ShowEft as its callback. The button leads to the panel that turns heroes into
 * points.
 */
#include "client/collection/bonds/HeroJiBanPanel.h"

#include "client/collection/bonds/HeroTiQuJiBanPanel.h"
#include "client/collection/bonds/JiBanCell.h"
#include "client/config/StaticHeroPool.h"
#include "client/core/forms/OutOf.h"
#include "client/hero/OwnHeroes.h"
#include "client/hero/widgets/HeroLook.h"
#include "client/hero/widgets/NowHeroInfo.h"
#include "client/model/DataPool.h"
#include "client/model/HeroVo.h"
#include "client/model/RoleVo.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"

namespace {
constexpr const char* cornerEffects[] = {"jibanzuoshang", "jibanyoushang", "jibanyouxia", "jibanzuoxia"};
constexpr float EffectSeconds = 3;
}

void HeroJiBanPanel::SuperAwake() {
    OnClick(Bind(this, &HeroJiBanPanel::BtnClick), btnTiQu);
    listening.Add({Opcodes::RESPONSE_ROLE_INFO, Opcodes::RESPONSE_ROLE_HERO_INFO},
                  Bind(this, &HeroJiBanPanel::ShowView));
}

// A story opened from one of the cells must not outlast this panel.
void HeroJiBanPanel::ClosePanel() { Panels().Destroy(PANEL_ID::HERO_JiBan_JUQING_PANEL); }

void HeroJiBanPanel::Create(Ref<HeroVo> hero) {
    nowHero = hero;
    ShowView({});
}

void HeroJiBanPanel::ShowView(Value) {
    // The listeners are added in SuperAwake, so a message can arrive before Create.
    if (!nowHero) return;
    // Asked for again at each redraw, as the messages heard here can follow a change to the
    // player's heroes.
    nowHero = OwnHeroes::Current(nowHero);
    nowHeroInfo->Create(nowHero);
    Ref<StaticHeroVo> row = nowHero->GetTemplate();
    if (!row) return;
    int pos = 0;
    for (const Ref<JiBanCell>& cell : {cell1, cell2, cell3, cell4})
        cell->Create(++pos, nowHero, Bind(this, &HeroJiBanPanel::ShowEft));
    bgTexture->SetPicture(HeroLook::Background(row));
    txtJiBan->SetText(OutOf(Data().roleVo->jiban, JiBanCell::NextCost(nowHero)));
}

void HeroJiBanPanel::ShowEft(int pos) {
    // Levels count from 1 and the array from 0: level 3 plays "jibanyouxia". Any level outside 1
    // to 4 plays nothing.
    if (pos >= 1 && pos <= std::ssize(cornerEffects))
        HeroLook::PlayEffect(std::string("Effects/jiban/NEW/") + cornerEffects[pos - 1], eftTrs, EffectSeconds);
}

void HeroJiBanPanel::BtnClick(Ref<Node> clicked) {
    if (clicked != btnTiQu) return;
    if (auto panel = Panels().Open<HeroTiQuJiBanPanel>()) panel->Create(nowHero);
}
