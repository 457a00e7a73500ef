#pragma once

#include "engine/prelude.h"

class StaticHeroVo;
class StaticShenQiVo;

/// The hero of an artifact, with the artifact's state.
class ShenQiHeroCell : public Component {
public:
    CHILD Ref<Image> icon;
    CHILD Ref<Sprite> color;
    CHILD_OR_NONE Ref<Sprite> imgBg;
    CHILD Ref<Node> yijihuo;     // activated
    CHILD Ref<Node> renwuzhong;  // its task runs
    CHILD Ref<Node> weijihuo;    // not activated
    Ref<StaticShenQiVo> staticShenQiVo;
    Ref<StaticHeroVo> staticHeroVo;
    Callback<void(Value)> cb;

    void OnCreate() override;
    /// None hides the cell.
    void Create(Ref<StaticShenQiVo> row, Callback<void(Value)> callback);
    void BtnClick(Ref<Node> clicked);
};
