#pragma once

#include "engine/prelude.h"

class HeroIcon;
class HeroVo;

/// A place in an exploring party. While the party is at home, a touch empties or fills it.
class TanSuoCell : public Component {
public:
    static constexpr int Nobody = -1;

    CHILD Ref<HeroIcon> heroIcon;
    CHILD Ref<Node> btnAdd;
    CHILD Ref<Node> imgPt;
    CHILD Ref<Label> txtJie;
    CHILD Ref<Label> txtLevel;
    int groupId = 0;     // the slot
    int index = Nobody;  // the hero's
    Ref<HeroVo> heroVo;

    void OnCreate() override;
    void Create(int groupId, int index);
    void Show();
    void BtnClick(Ref<Node> clicked);
};
