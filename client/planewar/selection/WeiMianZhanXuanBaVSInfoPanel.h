#pragma once

#include "client/ui/BasePanel.h"

class HeroIcon;
class WeiMianZhanRoleVo;

/// The teams of a player of the own faction (side 1) against those of whoever scored best against him (side 2).
class PANEL(WeiMianZhanXuanBaVSInfoPanel,
            "UI/WeiMianZhanPanel/WeiMianZhanVSPanel1/WeiMianZhanXuanBaVSInfoPanel") WeiMianZhanXuanBaVSInfoPanel
    : public BasePanel {
public:
    CHILD Ref<Image> headIcon1;
    CHILD Ref<Image> headIcon2;
    CHILD Ref<Label> txtName1;
    CHILD Ref<Label> txtName2;
    CHILD Ref<Label> txtServer1;
    CHILD Ref<Label> txtServer2;
    CHILD Ref<Label> txtJiFen;
    CHILD Ref<Node> objFeiLun1;
    CHILD Ref<Node> objFeiLun2;
    CHILD Ref<Node> objTianQi1;
    CHILD Ref<Node> objTianQi2;
    // The first digit is the side, the second the team.
    CHILD Ref<Node> heroGroup11;
    CHILD Ref<Node> heroGroup12;
    CHILD Ref<Node> heroGroup13;
    CHILD Ref<Node> heroGroup21;
    CHILD Ref<Node> heroGroup22;
    CHILD Ref<Node> heroGroup23;
    RefList<HeroIcon> heros11 = NewList();
    RefList<HeroIcon> heros12 = NewList();
    RefList<HeroIcon> heros13 = NewList();
    RefList<HeroIcon> heros21 = NewList();
    RefList<HeroIcon> heros22 = NewList();
    RefList<HeroIcon> heros23 = NewList();
    Ref<WeiMianZhanRoleVo> roleVo;

    void Create(Ref<WeiMianZhanRoleVo> roleVo);
    void ShowView();

    void SuperAwake() override;

private:
    void ShowRecordHolder();
};
