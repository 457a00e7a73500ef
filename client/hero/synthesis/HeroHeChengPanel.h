#pragma once

#include "client/core/OpenRequest.h"
#include "client/ui/BasePanel.h"

class HeroIcon;
class StaticHeroHeChengVo;
class StaticHeroVo;
class TweenController;

/// The synthesis hall: each attempt may give the month's best hero, and else gives a lesser one.
class PANEL(HeroHeChengPanel, "UI/HeroHeChengPanel/HeroHeChengPanel") HeroHeChengPanel : public BasePanel {
public:
    CHILDREN(1) RefList<HeroIcon> heroIcons = NewList();
    CHILD Ref<Label> txtName;
    CHILD Ref<Label> txtName1;
    CHILD Ref<Label> txtNowName;
    CHILD Ref<Label> txtJiBan;
    CHILD Ref<Label> txtXueJing;
    CHILD Ref<Label> txtItemNum;
    CHILD Ref<Label> txtGaiLv;
    CHILD Ref<Label> txtTime;
    CHILD Ref<Label> txtTimeSSS2;
    CHILD Ref<Node> groupHero;
    CHILD Ref<Node> groupLiHui;
    CHILD Ref<Node> tsHero;
    CHILD Ref<Node> tsLiHui;
    CHILD Ref<Node> PleaseWait;  // the hero has no large art yet
    CHILD Ref<TweenController> tcResult;
    CHILD Ref<Node> tsResultEft;
    CHILD Ref<Node> btnRule;
    CHILD Ref<Node> btnInfo;
    CHILD Ref<Node> btnChoose;
    CHILD Ref<Node> btnReset;
    CHILD Ref<Node> btnHeCheng;
    CHILD Ref<Node> btnTiQu;

    int lastHeroId = 0;  // whose figure stands
    bool blInit = true;  // after the first draw, the chance changes only with a result, which it would else give away
    float showResultTime = 2.2f;
    Ref<StaticHeroVo> heroVo;  // the last result
    Ref<StaticHeroHeChengVo> staticHeroHeChengVo;

    void BtnClick(Ref<Node> clicked);
    /// In whole hours, on the clock of UTC+8 whatever the server's zone is.
    static int HoursLeftInMonth(int64_t serverMillis);

    void OnStart() override;
    void Remove() override;

private:
    void ShowView(Value);
    void ShowFigure(Ref<StaticHeroVo> target);
    void ShowIcons();
    void ShowTimeLeft();
    void OnPackage(Value);
    std::string Chance();

    void ChooseTarget();
    void OnSelectHero(Value hero);
    void Synthesise();
    void HeChengSuccess(Value);
    void ShowResult(Value hero);
    void OnPnClose(Value panel);

    OpenRequest request;
};
