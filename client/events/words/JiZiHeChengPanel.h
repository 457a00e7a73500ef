#pragma once

#include "client/core/OpenRequest.h"
#include "client/ui/BasePanel.h"

class DropItem;
class PackageVo;

/// Makes a word of a hundred pieces. The new word appears large, then flies to its place among the four.
class PANEL(JiZiHeChengPanel, "UI/JiZiPanel/JiZiHeChengPanel") JiZiHeChengPanel : public BasePanel {
public:
    static constexpr int PiecesAWord = 100;

    CHILD Ref<Label> txtSuiPian;
    CHILD Ref<Node> btnHeCheng;
    CHILD Ref<DropItem> itemGu;
    CHILD Ref<DropItem> itemDai;
    CHILD Ref<DropItem> itemZhan;
    CHILD Ref<DropItem> itemZheng;
    CHILD Ref<Node> groupResult;
    CHILD Ref<Image> imgResult;
    CHILD Ref<Node> btnCloseResult;
    CHILD Ref<TweenScale> ts;
    CHILD Ref<TweenPosition> tp;
    CHILD Ref<Node> tsBottom;  // the four words' parent
    CHILD Ref<Node> eftGroup;
    CHILD Ref<Node> eft01;  // plays while nothing is made
    Ref<Node> eft02;        // and while a word appears
    Ref<Node> tsItemEft;    // where it lands
    Ref<PackageVo> packageSuiPian;

    void OnStart() override;
    void Remove() override;
    void ShowView(Value message);
    void ShowItem();
    void BtnClick(Ref<Node> clicked);
    void ShowResult(Value message);
    void ShowItemEft();
    void ShowEft01(Value);

private:
    void StopEffect();

    OpenRequest combining;
};
