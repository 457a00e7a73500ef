/*
 * Shows a boss's skill texts and passes clicks on to the rules or the boss's story. Create has to
 * supply the row first; until then the story button does nothing.
 */
#include "client/pve/boss/BossInfoPanel.h"

#include "client/config/StaticBossBattlePool.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/hero/info/HeroInfoSkillBar.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"
#include "client/ui/Shortcuts.h"

void BossInfoPanel::SuperAwake() { OnClick(Bind(this, &BossInfoPanel::ClickBtn), btnRule, btnClose, btnZhuanJi); }

void BossInfoPanel::Remove() { Events().CallEvent(GameEventTypeDefine::PnClose, this); }

void BossInfoPanel::Create(Ref<StaticBossBattleVo> boss) {
    staticBossBattleVo = boss;
    // The bars are fixed in number, the texts aren't. With two texts for three bars the last bar
    // is hidden, and an empty text hides its own bar.
    for (int i = 0; i < skills->Count(); ++i) {
        bool described = i < boss->skillInfo->Count() && !boss->skillInfo->At(i).empty();
        skills->At(i)->GetNode()->Active(described);
        if (described) skills->At(i)->CreateInfo(boss->skillInfo->At(i));
    }
}

void BossInfoPanel::ClickBtn(Ref<Node> clicked) {
    if (clicked == btnClose) Panels().Destroy(intPanelId);
    else if (clicked == btnRule) Panels().Create(PANEL_ID::BossBattleInfoPanel);
    else if (clicked == btnZhuanJi && staticBossBattleVo) Shortcuts::OpenStory(staticBossBattleVo->templateId);
}
