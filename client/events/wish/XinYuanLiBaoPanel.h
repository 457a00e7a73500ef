#pragma once

#include "client/ui/BasePanel.h"

class DropItem;
class StaticChongZhiVo;

/// A paid pack of the wishing event.
class XinYuanLiBaoBar : public Component {
public:
    int liBaoID = 0;  // its product
    CHILDREN(3) RefList<DropItem> items = NewList();
    CHILD Ref<Label> txtPrice;
    CHILD Ref<Label> txtXianGou;
    CHILD Ref<Node> btnBuy;
    Ref<StaticChongZhiVo> staticVo;
    bool ifCouldBy = false;

    void OnStart() override;
    /// Tells whether the pack can be bought.
    bool UpdateShowView();
    void BtnClick(Ref<Node> clicked);

private:
    void ShowLimit();
};

/// The packs of the wishing event; those that are sold out move to the end.
class PANEL(XinYuanLiBaoPanel, "UI/ActivePanel/XinYuanPanel/XinYuanLiBaoPanel") XinYuanLiBaoPanel : public BasePanel {
public:
    CHILDREN(7) RefList<XinYuanLiBaoBar> xinYuanLiBaoBars = NewList();
    CHILD Ref<ClipPanel> scrollView;
    CHILD Ref<Node> topPoint;
    CHILD Ref<Node> bottomPoint;
    bool bol = false;  // a draw could not be paid: the pack that pays for ten comes first
    float h = 0;       // the list's height; 0 before the start

    void Create(bool lacking);
    void OnStart() override;
    void ShowView(Value message);
};
