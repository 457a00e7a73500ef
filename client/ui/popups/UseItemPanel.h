#pragma once

#include "client/ui/BasePanel.h"

class DropItem;
class PackageVo;
class StaticItemVo;

/// What the popups about an item of the bag share: its description, a choice of how many, and the button that uses
/// them.
class UseItemPanel : public BasePanel {
public:
    CHILD Ref<DropItem> icon;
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
    Ref<PackageVo> packageVo;
    Ref<StaticItemVo> staticVo;
    int nowNum = 1;
    int maxNum = 1;

    void OnStart() override;
    virtual void BtnClick(Ref<Node> clicked);
    /// For an item that is only looked at.
    void HideUse();

protected:
    void ShowItem(Ref<PackageVo> item);
    /// The name and description of a reward that is no thing of its own.
    void ShowResource(const std::string& entry);
    /// After the request went out.
    virtual void Used();

private:
    void Use();
    void OpenHome();
};
