#pragma once

#include "client/core/OpenRequest.h"
#include "client/ui/BasePanel.h"

class DropItem;
class PayModel;
class StaticVipVo;

/// The player's VIP level, and the privileges and the two packs of any level that is browsed to.
class PANEL(VipPanel, "UI/VipPanel/VipPanel") VipPanel : public BasePanel {
public:
    CHILD Ref<Label> LabelVip1;  // the player's level
    CHILD Ref<Image> imgVIPLevel;
    CHILD Ref<Image> imgVIPGiftIcon;
    CHILD Ref<Label> LabelVip2;  // the browsed level, twice
    CHILD Ref<Label> LabelVip3;
    CHILD Ref<Label> LabelVipLeft;
    CHILD Ref<Label> LabelVipRight;
    CHILD Ref<Label> txtProgress;
    CHILD Ref<Sprite> imgProgress;
    CHILD Ref<Label> LabelVipUp;
    CHILD Ref<Label> LabelNumber;  // diamonds against the paid pack's price
    CHILD Ref<Node> BtnChongzhi;
    CHILD Ref<Node> BtnGet;
    CHILD Ref<Node> BtnBuy;
    CHILD Ref<Node> YilingQuFree;
    CHILD Ref<Node> YilingQuFufei;
    CHILD Ref<Node> leftArrow;
    CHILD Ref<Node> rightArrow;
    CHILD Ref<Sprite> progress;  // through all levels
    CHILD Ref<Label> Label1;
    CHILD Ref<Label> Label2;
    CHILD Ref<Label> Label3;
    CHILD Ref<Label> Label4;
    CHILD Ref<Label> Label5;
    CHILD Ref<Label> Label6;
    CHILD Ref<Label> Label7;
    CHILDREN(4) RefList<DropItem> FreeGiftBagList;
    CHILDREN(3) RefList<DropItem> AdvancedGiftBagList;
    CHILD_OR_NONE Ref<DropItem> mainItem;
    CHILD Ref<Label> txtItemDesc;
    CHILD Ref<Node> getRedDot;
    CHILD Ref<Node> buyRedDot;
    CHILD_OR_NONE Ref<Node> BottomPoint;
    CHILD_OR_NONE Ref<Node> TopPoint;
    Ref<PayModel> payModel;
    int maxVipLevel = 0;
    int currentShowVipLevel = 0;
    Ref<StaticVipVo> vipVo;  // the player's

    void RefreshUI(Value message);
    void BtnClick(Ref<Node> clicked);

    void OnStart() override;

private:
    /// The level so many steps from the browsed one, around the ends.
    int LevelBeside(int step);
    void Browse(int step);
    void ShowOwnLevel();
    void ShowPrivileges(Ref<StaticVipVo> shown);
    void ShowPacks(Ref<StaticVipVo> shown);
    void ShowButtons(Ref<StaticVipVo> shown);
    void ClaimFree(Ref<StaticVipVo> shown);
    void BuyPack(Ref<StaticVipVo> shown);

    OpenRequests claiming, buying;  // by the level of the pack
};
