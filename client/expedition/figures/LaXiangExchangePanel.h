#pragma once

#include "client/core/OpenRequest.h"
#include "client/ui/BasePanel.h"
#include "engine/reflect/State.h"

class PackageVo;
class StaticLaXiangVo;

/// Turns the items of one figure into those of another of the same quality, for figure coins.
class PANEL(LaXiangExchangePanel, "UI/LaXiangGuanPanel/LaXiangExchangePanel/LaXiangExchangePanel") LaXiangExchangePanel
    : public BasePanel {
public:
    static constexpr int Source = 0;
    static constexpr int Target = 1;
    LIVES_WITH(Scene) static int nowSelectType;  // the side that the picker fills

    // What is given up.
    Ref<PackageVo> nowChooseItem;
    Ref<StaticLaXiangVo> nowChooseLaXiangVo;
    CHILD Ref<Node> btnChooese;
    CHILD Ref<Node> btnChooeseHero;
    CHILD Ref<Image> sourceIcon;
    CHILD Ref<Label> txtSourceName;
    CHILD Ref<Label> txtSourceCount;
    // What it becomes; never without a source.
    Ref<PackageVo> nowResultItem;
    Ref<StaticLaXiangVo> nowResultLaXiangVo;
    CHILD Ref<Node> btnResult;
    CHILD Ref<Node> btnResultHero;
    CHILD Ref<Image> targetIcon;
    CHILD Ref<Label> txtTargetName;

    int nowNum = 1;
    int maxNum = 0;
    CHILD Ref<Label> txtNum;
    CHILD Ref<Node> btnAdd;
    CHILD Ref<Node> btnMinus;
    CHILD Ref<Node> btnMax;
    CHILD Ref<Node> btnMin;
    CHILD Ref<Label> txtCoin;
    CHILD Ref<Label> txtCost;
    CHILD Ref<Node> btnExchange;

    /// Also sets the amount back to 1.
    void ShowView();
    void ChangeNum();
    void SelectItem(Value);
    void SuccessPackage(Value);
    void BtnClick(Ref<Node> clicked);

    void OnStart() override;
    void Remove() override;

private:
    int64_t Price();
    void SetAmount(int amount);
    void Pick(int side);
    void Clear(int side);
    void Exchange();

    OpenRequest exchanging;
};
