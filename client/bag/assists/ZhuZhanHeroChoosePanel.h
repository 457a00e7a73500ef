#pragma once

#include "client/ui/BasePanel.h"

class EndlessScrollView;
class StaticZhuZhanVo;
class ZhuZhanVo;

/// The heroes who could assist in one slot.
class PANEL(ZhuZhanHeroChoosePanel, "UI/ZhuZhanPanel/ZhuZhanHeroChoosePanel") ZhuZhanHeroChoosePanel
    : public BasePanel {
public:
    CHILD Ref<EndlessScrollView> myScroller;

    void Create(Ref<ZhuZhanVo> record, Ref<StaticZhuZhanVo> row, int slot);
};
