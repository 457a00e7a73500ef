#pragma once

#include "client/ui/BasePanel.h"

class HeroInfoSkillBar;
class StaticBossBattleVo;

/// The skills of a boss, and the way to its story.
class PANEL(BossInfoPanel, "UI/BossBattle/BossInfoPanel") BossInfoPanel : public BasePanel {
public:
    CHILDREN(3) RefList<HeroInfoSkillBar> skills = NewList();
    CHILD Ref<Node> btnRule;
    CHILD Ref<Node> btnClose;
    CHILD Ref<Node> btnZhuanJi;
    Ref<StaticBossBattleVo> staticBossBattleVo;

    void SuperAwake() override;
    void Remove() override;
    void Create(Ref<StaticBossBattleVo> boss);
    void ClickBtn(Ref<Node> clicked);
};
