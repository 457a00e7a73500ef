#pragma once

#include "client/pve/dungeon/DungeonBar.h"

class DropItem;
class StaticSpecialFubenVo;

/// One kind of special dungeon. Its data is a list: the kind, and whom to tell of a touch.
class TEMPLATE("UI/FuBenPanel/SpecialFuBenPanel/SpecialFuBenBar") SpecialFuBenBar : public DungeonBar {
public:
    CHILD Ref<Node> btnBuZhen;
    CHILD Ref<Label> txtTime;  // a touch buys attempts
    CHILD Ref<Sprite> bg;
    CHILD Ref<Label> txtFuBenName;
    CHILD Ref<Label> imgXianZhi;
    CHILD Ref<Node> btnInfo;
    CHILD Ref<DropItem> dropItem;
    int type = 0;
    Callback<void(Value)> callback;
    Ref<StaticSpecialFubenVo> staticFuBenVo;  // the level whose reward and heroes it shows

    void OnStart() override;
    void Create(Value data) override;
    void Show(Value);
    void BtnClick(Ref<Node> clicked) override;
    void OnBuyConfirm(Value count);

private:
    bool IsUnlocked();
    void ShowRecommended();
};
