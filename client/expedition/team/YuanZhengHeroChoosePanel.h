#pragma once

#include "client/ui/BasePanel.h"

class EndlessScrollView;
class HeroVo;
class ShengJiSelectHeroNew;

/// Chooses who goes on the expedition: the main role and up to seventeen others, no two of a kind.
class PANEL(YuanZhengHeroChoosePanel,
            "UI/YuanZhengPanel/YuanZhengHeroChoosePanel/YuanZhengHeroChoosePanel") YuanZhengHeroChoosePanel
    : public BasePanel {
public:
    CHILD Ref<EndlessScrollView> scroller;
    CHILD Ref<Node> btnShengJi;  // confirms
    CHILD Ref<Node> btnXuanZe;   // picks the strongest
    CHILDREN(18) RefList<ShengJiSelectHeroNew> cells;

    void ShowView();
    void ShowChosen(Value);
    void BtnClick(Ref<Node> clicked);
    static int SortZhanLi(Ref<HeroVo> a, Ref<HeroVo> b);

    void OnStart() override;
    void Remove() override;

private:
    void OnTeam(Value);
    void Reload();
    void PickStrongest();
    void SendTeam();
};
