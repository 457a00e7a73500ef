#pragma once

#include "client/ui/BasePanel.h"

class StaticEquipTaoZhuangVo;
class StaticEquipVo;

/// Announces the bonuses of a suit that a hero is about to reach, and goes away by itself.
class PANEL(TaoZhuangTipPanel, "UI/HeroPanel/Equip/TaoZhuangTipPanel") TaoZhuangTipPanel : public BasePanel {
public:
    CHILD Ref<Label> txtTaoZhuangName;
    CHILD Ref<Sprite> imgBg;
    CHILD Ref<Widget> widgetContainer;
    float destroyTime = 3;
    int cellHeight = 40;

    /// For a change from `last` to `now` worn pieces. False when there is nothing to announce.
    bool Create(Ref<StaticEquipVo> piece, Ref<StaticEquipTaoZhuangVo> suit, int last, int now);
    void DestroyPanel(Value);
};
