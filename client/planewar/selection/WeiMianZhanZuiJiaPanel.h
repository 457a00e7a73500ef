#pragma once

#include "client/ui/BasePanel.h"

class HeroIcon;
class WeiMianZhanRoleVo;

/// Who of the player's faction scored best against an opponent, and with which teams.
class PANEL(WeiMianZhanZuiJiaPanel,
            "UI/WeiMianZhanPanel/WeiMianZhanXuanBaPanel/WeiMianZhanZuiJiaPanel") WeiMianZhanZuiJiaPanel
    : public BasePanel {
public:
    CHILD Ref<Label> txtTitle;
    CHILD Ref<Label> txtJiFen;
    CHILD Ref<Image> texHead;
    CHILD Ref<Label> txtName;
    CHILDREN(6) RefList<HeroIcon> heros1 = NewList();
    CHILDREN(6) RefList<HeroIcon> heros2 = NewList();
    CHILDREN(6) RefList<HeroIcon> heros3 = NewList();
    Ref<WeiMianZhanRoleVo> roleVo;

    void Create(Ref<WeiMianZhanRoleVo> roleVo);
    void ShowView();
};
