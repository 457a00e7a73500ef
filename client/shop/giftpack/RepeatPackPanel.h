#pragma once

#include "client/shop/PayTool.h"
#include "client/shop/giftpack/GiftPackPanel.h"

class Figure;

/// The base of the two popups whose one pack can be bought three times.
class RepeatPackPanel : public GiftPackPanel {
public:
    CHILD Ref<Node> btnYiGouMai;
    CHILD Ref<Label> txtCountDown;
    CHILD Ref<Label> txtNum;  // the purchases that are left
    CHILD_OR_NONE Ref<Node> btnHeroShow;
    CHILD Ref<Figure> anim;
    int buyNum = 0;

    /// Counts the payment at once, unless the server was faster than the store's answer.
    void OnPaySuccess(Value) override;
    void OnStart() override;
    void OnFrame() override;

protected:
    void ShowFirstOf(Ref<List<int>> ids, Ref<List<int64_t>> starts);
    void Buy(PayButton button);

private:
    int countAtOrder = -1;  // `buyNum` when the open payment began
};

/// The pack for artifacts.
class PANEL(ShenQiLiBaoPanel, "UI/ChongZhiPanel/LiBaoPanel/ShenQiLiBaoPanel") ShenQiLiBaoPanel
    : public RepeatPackPanel {
public:
    void ShowView(Value message) override;
    void BtnClick(Ref<Node> clicked) override;
};

/// The pack for awakening.
class PANEL(JueXingLiBaoPanel, "UI/ChongZhiPanel/LiBaoPanel/JueXingLiBaoPanel") JueXingLiBaoPanel
    : public RepeatPackPanel {
public:
    void ShowView(Value message) override;
    void BtnClick(Ref<Node> clicked) override;
};
