#pragma once

#include "engine/prelude.h"

class StaticHeroVo;

/// One of the three heroes that can be wished for. The one that is wished for stands out.
class XinYuanSelectHeroCell : public Component {
public:
    int stayId = 0;  // which of the three
    CHILD Ref<Image> icon;
    CHILD Ref<Node> ObjSelect;
    CHILD Ref<TweenScale> tweenScale;
    CHILD_OR_NONE Ref<TweenScale> tweenScale2;
    Ref<StaticHeroVo> heroVo;
    bool selcetOp = false;  // it is enlarged

    void OnStart() override;
    void ShowView();
    void BtnClick(Ref<Node> clicked);
};
