#pragma once

#include "client/ui/BasePanel.h"

class EndlessScrollView;
class HeroVo;
class SelectGroup;

/// A hero's looks: a carousel of cards, and a strip of buttons that lead to them.
///
/// The data of a card and of its button is a list: the skin's id (0 for the hero's own look, -1 for an empty card), the
/// `HeroVo`, and the skin's number among the hero's (-1 for the own look).
class PANEL(HeroSkinPanel, "UI/HeroTuJianPanel/HeroSkinPanel") HeroSkinPanel : public BasePanel {
public:
    CHILD Ref<EndlessScrollView> scroller;
    CHILD Ref<Widget> BarsGroup;
    CHILD Ref<SelectGroup> selectGroup;
    Vector2 BarSizeWH{180, 200};
    Ref<HeroVo> heroVo;  // of a hero whom the player lacks, only the template id is set
    int nowSelectIndex = 0;

    void SuperAwake() override;
    void Create(Ref<HeroVo> hero);
    void Show() override;
    void ShowSelectView(Ref<List<Value>> cards);
    void CallBackClickCircle(int index);
    void SpringOnFinished(Value topIndex);

private:
    void OnChanged(Value);
};
