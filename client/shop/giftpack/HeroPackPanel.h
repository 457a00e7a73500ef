#pragma once

#include "client/shop/giftpack/GiftPackPanel.h"

/// The base of the two popups that sell seven packs with SS heroes, one after the other.
class HeroPackPanel : public GiftPackPanel {
public:
    CHILD Ref<Node> objHadBuy;
    CHILD Ref<Label> txtTime;
    CHILD Ref<Label> LabelTitles0;
    CHILD Ref<Label> LabelTitles1;
    CHILD Ref<Label> LabelTitles2;
    int dijige = 0;  // the pack's number, from 1
    bool ifhadBy = false;

    void OnFrame() override;

protected:
    /// The family's first pack that is not bought, else its last one.
    void ShowNextOf(Ref<List<int>> ids, Ref<List<int64_t>> starts);
};

/// The packs whose heroes are known.
class PANEL(SSLiBaoPanel, "UI/ChongZhiPanel/LiBaoPanel/SSLiBaoPanel") SSLiBaoPanel : public HeroPackPanel {
public:
    CHILD Ref<Node> btnHeroLeft;
    CHILD Ref<Node> btnHeroRight;

    void UpdateLiBao();
    void ShowView(Value message) override;
    void BtnClick(Ref<Node> clicked) override;
    void OnStart() override;
    void Remove() override;
};

/// The packs with a surprise hero.
class PANEL(SSsuiJiLiBaoPanel, "UI/ChongZhiPanel/LiBaoPanel/SSsuiJiLiBaoPanel") SSsuiJiLiBaoPanel
    : public HeroPackPanel {
public:
    CHILD Ref<Node> btnShowBuy;

    void UpdateLiBao();
    void ShowView(Value message) override;
    void BtnClick(Ref<Node> clicked) override;
    void OnStart() override;
};
