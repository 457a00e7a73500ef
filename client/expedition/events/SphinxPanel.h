#pragma once

#include "client/core/OpenRequest.h"
#include "client/expedition/events/YuanZhengEventPanel.h"

class DropItem;
class YuanZhengHeroSimpleCell;

/// A riddle with three answers.
class PANEL(SphinxPanel, "UI/YuanZhengPanel/SphinxPanel/SphinxPanel") SphinxPanel : public YuanZhengEventPanel {
public:
    CHILD Ref<Label> txtQuestion;
    CHILD Ref<Node> btnAnswer0;
    CHILD Ref<Node> btnAnswer1;
    CHILD Ref<Node> btnAnswer2;
    CHILD Ref<Label> txtAnswer0;
    CHILD Ref<Label> txtAnswer1;
    CHILD Ref<Label> txtAnswer2;

    void Show(Value) override;
    void BtnClick(Ref<Node> clicked);

    void OnStart() override;

private:
    void ShowRiddle();
    void AllowAnswers(bool allowed);
    void OfferAgain(Value);

    OpenRequest answering;
};

/// Tells how the Sphinx took the answer. What comes of it follows when the panel is closed.
class PANEL(SphinxInfoPanel, "UI/YuanZhengPanel/SphinxPanel/SphinxInfoPanel") SphinxInfoPanel
    : public YuanZhengEventPanel {
public:
    CHILD Ref<Label> txtDesc;

    void Show(Value) override;

protected:
    void Proceed() override;
};

/// What came of a riddle: a reward, an effect, or something that befell a hero.
class PANEL(SphinxBuffPanel, "UI/YuanZhengPanel/SphinxPanel/SphinxBuffPanel") SphinxBuffPanel
    : public YuanZhengEventPanel {
public:
    CHILD Ref<Node> btnOk;
    CHILD Ref<Node> groupBuff;
    CHILD Ref<Image> imgIcon;
    CHILD Ref<Label> txtBuff;
    CHILD Ref<Node> groupHero;
    CHILD Ref<YuanZhengHeroSimpleCell> iconTarget;
    CHILD Ref<DropItem> item;

    void Show(Value) override;
    void BtnClose(Ref<Node>);

    void OnStart() override;

protected:
    void Proceed() override;

private:
    void ShowHero(std::string textKey, bool withLife);
};
