#pragma once

#include "client/ui/BasePanel.h"

class HeroIcon;
class StaticZhuZhanVo;

/// The exclusive hero of each assist slot, and what he lends there.
class PANEL(ZhuZhanZhuanShuInfoPanel, "UI/ZhuZhanPanel/ZhuZhanZhuanShuInfoPanel") ZhuZhanZhuanShuInfoPanel
    : public BasePanel {
public:
    CHILDREN(4) RefList<HeroIcon> heroicon = NewList();
    CHILD Ref<Label> txtAdd1;
    CHILD Ref<Label> txtAdd2;
    CHILD Ref<Label> txtAdd3;
    CHILD Ref<Label> txtAdd4;
    Ref<StaticZhuZhanVo> staticVo;

    void Create(Ref<StaticZhuZhanVo> row);
    void ShowView();
};
