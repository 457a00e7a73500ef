#pragma once

#include "client/core/ListeningComponent.h"
#include "client/core/OpenRequest.h"
#include "engine/prelude.h"

class AdVideoPlayer;
class DropItem;

/// The videos and voucher boxes as a page of the value packs.
class ChaoZhiGuanYingView : public ListeningComponent {
public:
    CHILD Ref<AdVideoPlayer> adVideoPlayer;
    CHILD Ref<Node> objBoFangJuan;  // while there are views left today
    CHILD Ref<Node> objCanNotLook;
    CHILD Ref<Label> labelUse;
    CHILD Ref<Node> btnYongJuan;
    CHILD Ref<Label> labelBoFang;
    CHILD Ref<Node> groupCdObj;
    CHILD Ref<Node> btnBoFang;
    CHILDREN(3) RefList<DropItem> items;
    CHILD Ref<Label> labelCd;
    CHILD Ref<Label> labelTen;
    CHILD Ref<Label> labelHand;
    CHILD Ref<Node> btnBuyTen;
    CHILD Ref<Node> btnBuyHand;
    CHILDREN(8) RefList<DropItem> coulditems;
    float cdTime = 5;
    int nowNum = 0;      // vouchers
    std::string putStr;  // the tip for too few of them
    float tempTime = 0;  // of the cooldown

    void ShowView(Value message);
    void BtnClick(Ref<Node> clicked);

    void OnStart() override;
    void OnFrame() override;

private:
    void Play();
    void Spend(int vouchers, int operation);

    OpenRequest spending;
};
