#pragma once

#include "client/pve/dungeon/DungeonBar.h"

/// One kind of daily dungeon. Its data is a list: the kind, and whom to tell of a touch.
class TEMPLATE("UI/FuBenPanel/EverydayFuBenPanel/EveryDayFuBenBar") EverydayFuBenBar : public DungeonBar {
public:
    CHILD Ref<Label> txtTime;  // a touch buys attempts
    CHILD Ref<Sprite> bgSprite;
    CHILD Ref<Label> txtFuBenName;
    CHILD Ref<Label> kaifangwenzi;  // when it opens
    CHILD Ref<Image> iconTexture;
    int type = 0;
    bool ifOpen = false;
    Callback<void(Value)> callback;

    void OnStart() override;
    void OnDestroy() override;
    void Create(Value data) override;
    void Show(Value);
    void ShowLabelAndText(int kind);
    void ClickBtn(Ref<Node> clicked);
    void OnBuyConfirm(Value count);
};
