#pragma once

#include "client/ui/BasePanel.h"

class EndlessScrollView;
class HeroVo;
class NowHeroInfo;

/// The player's loadouts, to be put on one hero. A new order of the list is sent when it closes.
class PANEL(EquipConfigPanel, "UI/HeroPanel/EquipConfig/EquipConfigPanel") EquipConfigPanel : public BasePanel {
public:
    CHILD Ref<EndlessScrollView> myscroller;
    CHILD Ref<Image> imgBgType;
    Ref<HeroVo> nowHero;
    CHILD Ref<Node> btnForward;
    CHILD Ref<Node> btnNext;
    CHILD Ref<NowHeroInfo> nowHeroInfo;
    int nowIndex = 0;  // the hero's slot in the main formation

    void Create(Ref<HeroVo> hero);
    void Show(Value message);
    void ClickBtn(Ref<Node> clicked);
    void UpdateHero(int heroIndex);

    void SuperAwake() override;
    void Remove() override;

private:
    /// To the next slot with a hero, in one round at most.
    void Step(int step);
    void ForgetWearers();
};
