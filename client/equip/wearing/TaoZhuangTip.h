#pragma once

#include "engine/prelude.h"

class StaticEquipVo;
class TaozhuangAttributeVo;

/// One bonus in the popup that announces a suit.
class TEMPLATE("UI/HeroPanel/Equip/TaoZhuangTip") TaoZhuangTip : public Component {
public:
    // How a bonus stands.
    static constexpr int Lacking = 1;
    static constexpr int ReachedBefore = 2;
    static constexpr int NewlyReached = 3;

    CHILD Ref<Label> txtDesc;
    Color colorGrey;
    Color colorActive;

    void Create(Ref<StaticEquipVo> piece, Ref<TaozhuangAttributeVo> bonus, int type);
    void ShowEft(Value = {});
};
