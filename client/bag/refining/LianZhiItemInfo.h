#pragma once

#include "client/ui/BasePanel.h"

class PackageVo;

/// A material's popup, which refines one unit at a time.
class PANEL(LianZhiItemInfo, "UI/LianZhiPanel/LianZhiItemInfo") LianZhiItemInfo : public BasePanel {
public:
    CHILD Ref<Node> btnLianZhi;
    CHILD Ref<Image> icon;
    CHILD Ref<Label> txtNum;
    CHILD Ref<Label> txtTime;
    CHILD Ref<Label> txtName;
    CHILD Ref<Label> txtDesc;
    CHILD Ref<Node> imgTip;
    Ref<PackageVo> packageVo;

    void SuperAwake() override;
    void Create(Ref<PackageVo> stack);
    void Show() override;
    void BtnClick(Ref<Node> clicked);

private:
    /// The bag may have been filled anew.
    void FindStack(Value);
};
