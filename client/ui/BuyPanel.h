#pragma once

#include "client/ui/BasePanel.h"

class DropItem;
class PackageVo;
class StaticItemVo;

/// Describes an item of the bag and uses some of it; with the second template, describes any reward.
class TEMPLATE("UI/PublicPanel/BuyPanel") TEMPLATE("UI/PublicPanel/BuyPanel2") BuyPanel : public BasePanel {
public:
    // The quiz box that was used last, until its rewards were shown.
    static int datiboxType;
    static int datiboxNum;

    CHILD Ref<DropItem> icon;
    CHILD_OR_NONE Ref<Sprite> imgColor;
    CHILD Ref<Label> txtName;
    CHILD Ref<Label> txtDesc;
    CHILD Ref<Label> txtNum;
    CHILD_OR_NONE Ref<Node> numGroup;
    CHILD_OR_NONE Ref<Node> btnMax;
    CHILD_OR_NONE Ref<Node> btnMin;
    CHILD_OR_NONE Ref<Node> btnSmall;
    CHILD_OR_NONE Ref<Node> btnBig;
    CHILD_OR_NONE Ref<Label> txtUseNum;
    CHILD_OR_NONE Ref<Node> btnUse;
    CHILD_OR_NONE Ref<Node> btnLianZhi;
    Ref<PackageVo> packageVo;
    Ref<StaticItemVo> staticVo;
    int nowNum = 1;
    int maxNum = 1;

    void OnStart() override;
    void Create(Ref<PackageVo> item);
    void Create(std::string entry);
    void BtnClick(Ref<Node> clicked);
};
