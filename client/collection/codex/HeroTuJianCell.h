#pragma once

#include "engine/prelude.h"

class StaticHeroVo;

/// The codex's heroes of one quality. It hangs down from its node.
class TEMPLATE("UI/HeroTuJianPanel/HeroTuJianCell") HeroTuJianCell : public Component {
public:
    CHILD Ref<Widget> content;  // the room that the group takes
    CHILD Ref<Sprite> imgBg;
    CHILD Ref<Sprite> imgTitle;
    CHILD Ref<Widget> icons;
    int color = 0;
    RefList<StaticHeroVo> heros = NewList();

    void Create(int color, RefList<StaticHeroVo> heros);
    void Show();
};
