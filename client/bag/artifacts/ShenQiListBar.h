#pragma once

#include "client/ui/lists/EndlessScrollerBar.h"

class StaticShenQiVo;

/// An artifact in the strip, with its state.
class TEMPLATE("UI/ShenQiPanel/ShenQiListBar") ShenQiListBar : public EndlessScrollerBar {
public:
    CHILD Ref<Image> bgDi;
    CHILD Ref<Image> img;
    CHILD Ref<Label> txtName;
    CHILD Ref<Node> yijihuo;     // activated
    CHILD Ref<Node> renwuzhong;  // its task runs
    CHILD Ref<Node> weijihuo;    // not activated
    CHILD Ref<Node> kejihuo;     // ready to be activated
    CHILD Ref<Label> typeLabel;
    Ref<StaticShenQiVo> staticShenQiVo;

    void Create(Value data) override;
    void BtnClick(Ref<Node> clicked) override;

private:
    /// None where no state is shown.
    Ref<Node> Marker();
};
