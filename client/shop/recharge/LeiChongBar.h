#pragma once

#include "client/core/OpenRequest.h"
#include "client/ui/lists/EndlessScrollerBar.h"

class DropItem;
class StaticActiveVo;

/// One tier of the recharge total, or the placeholder for those that are still hidden.
class LeiChongCell : public Component {
public:
    CHILD Ref<Node> imgBg;
    CHILD Ref<Label> txtTarget;
    CHILD Ref<Label> txtNow;
    CHILD Ref<Node> btnLingqu;
    CHILD Ref<Node> btnYiLingQu;
    CHILD Ref<Node> imgMask;
    CHILD Ref<Label> imgDangwei;
    CHILD Ref<Node> imgTip;
    CHILDREN(3) RefList<DropItem> drops;
    Ref<StaticActiveVo> staticVo;  // none for the placeholder
    bool show = false;

    void Create(Ref<StaticActiveVo> tier);
    void Show();
    void BtnClick(Ref<Node> clicked);

    void OnStart() override;

private:
    OpenRequest claiming;
};

/// A row of one or two cells. In its data no value stands for the placeholder, and a text for no cell.
class TEMPLATE("UI/ChongZhiPanel/LeiChongBar") LeiChongBar : public EndlessScrollerBar {
public:
    CHILD Ref<LeiChongCell> cell0;
    CHILD Ref<LeiChongCell> cell1;

    void Create(Value data) override;
};
