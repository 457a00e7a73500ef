#pragma once

#include "client/core/OpenRequest.h"
#include "client/ui/BasePanel.h"

class DropItem;
class LaXiangChouJiangVo;

/// One slot of the draw, with how often it can still be won.
class TEMPLATE("UI/LaXiangGuanPanel/LaXiangChouJiangCell") LaXiangChouJiangCell : public Component {
public:
    CHILD Ref<DropItem> dropItem;
    Ref<Label> txtNum;
    Ref<Sprite> imgColor;
    Ref<LaXiangChouJiangVo> choujiangVo;

    /// None hides the cell.
    void Create(Ref<LaXiangChouJiangVo> slot);
    /// Takes over what the model knows of its slot now.
    void Update1();

private:
    void ShowCount();
};

/// Draws for figure coins. The slots keep their counts until the reveal is closed, so that they give nothing away.
class PANEL(LaXiangChouJiangPanel, "UI/LaXiangGuanPanel/LaXiangChouJiangPanel") LaXiangChouJiangPanel
    : public BasePanel {
public:
    CHILD Ref<Label> txtCoin;
    CHILDREN(12) RefList<LaXiangChouJiangCell> cells;
    bool shuaxin = true;  // the next redraw fills all cells anew
    CHILD Ref<Node> btnReset;
    CHILD Ref<Node> btnOne;
    // The reveal.
    CHILD Ref<Node> groupYiJiHuo;
    CHILD Ref<Node> imgTxtlaxiang;
    CHILD Ref<Image> imgHero;
    CHILD Ref<Image> imgHeroName;
    CHILD Ref<DropItem> dropIcon;
    int pos = 0;

    void Show(Value);
    /// A result came.
    void ShowEft(Value);
    void ClickBtn(Ref<Node> clicked);
    void OnResetConfirm(Value);

    void OnStart() override;
    void ClickCloseBg(Ref<Node> clicked) override;

private:
    void Draw(Value);
    void Reveal(std::string entry);
    void CloseReveal();
    void Rebuild();

    OpenRequest drawing, resetting;
};
