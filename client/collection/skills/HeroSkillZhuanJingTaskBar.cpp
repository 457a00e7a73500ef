/*
 * Lets the base row handle the click, then closes the mastery task panel if it was the go button.
 */
#include "client/collection/skills/HeroSkillZhuanJingTaskBar.h"

#include "client/prelude.h"
#include "client/ui/PanelId.h"

void HeroSkillZhuanJingTaskBar::BtnClick(Ref<Node> clicked) {
    ZhuanShengTaskBar::BtnClick(clicked);
    if (clicked == btnGo) Panels().Destroy(PANEL_ID::HeroSkillZhuanJingTaskPanel);
}
