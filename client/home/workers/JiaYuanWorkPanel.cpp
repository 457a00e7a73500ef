/*
 * Redraws the work places when a home message or the end of the start packets arrives, and sends a
 * picked hero to his place. The bars draw themselves once at their own start; after that the panel
 * drives them. SelectHero takes the place from the statics of JiaYuanWorkCell, so a cell must have
 * begun the pick.
 */
#include "client/home/workers/JiaYuanWorkPanel.h"

#include "client/core/constants/GameEventTypeDefine.h"
#include "client/hero/picker/NormalSelectHero.h"
#include "client/home/HomeRequest.h"
#include "client/home/workers/JiaYuanWorkCell.h"
#include "client/model/HeroVo.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"

void JiaYuanWorkBar::OnCreate() { workCell = GetNode()->GetBelow<JiaYuanWorkCell>(); }

void JiaYuanWorkBar::OnStart() { ShowView(); }

void JiaYuanWorkBar::ShowView() {
    // Create rather than ShowView, because the cells learn their building from the bar.
    for (const Ref<JiaYuanWorkCell>& cell : *workCell) cell->Create(type);
}

void JiaYuanWorkPanel::OnStart() {
    listening.Add({Opcodes::RESPONSE_JIAYUAN, Opcodes::RESPONSE_STARTPACKET_END},
                  Bind(this, &JiaYuanWorkPanel::ShowView));
    listening.Add(GameEventTypeDefine::NormalSelectHero, Bind(this, &JiaYuanWorkPanel::SelectHero));
}

void JiaYuanWorkPanel::ShowView(Value) {
    for (const Ref<JiaYuanWorkBar>& bar : {bar0, bar1, bar2, bar3}) bar->ShowView();
}

void JiaYuanWorkPanel::SelectHero(Value picked) {
    Ref<HeroVo> hero = picked.As<HeroVo>();
    // A value that is not a hero is ignored and leaves the picker open.
    if (!hero) return;
    Panels().Destroy(PANEL_ID::HERO_NORMAL_SELECT_PANEL);
    HomeRequest::Send(HomeRequest::ADD_WORKER, JiaYuanWorkCell::nowSelectType, JiaYuanWorkCell::nowSelectIndex,
                      hero->index);
}
