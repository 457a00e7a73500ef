#pragma once

#include "client/core/OpenRequest.h"
#include "engine/prelude.h"

class HeroIcon;
class HeroVo;
class StaticZhuZhanVo;
class ZhuZhanJuQingVo;
class ZhuZhanVo;

/// An assist slot: locked, being unlocked, empty, or with a hero.
class ZhuZhanCell : public Component {
public:
    int pos = 1;
    CHILD Ref<HeroIcon> heroIcon;
    CHILD Ref<Node> btnAdd;
    CHILD Ref<Node> tipOpen;     // it can be unlocked now
    CHILD Ref<Node> renwuzhong;  // its task runs
    CHILD Ref<Label> txtTalk;
    CHILD Ref<TweenScale> tw;
    CHILD Ref<Label> txtAdd;
    CHILD Ref<Node> cell;
    CHILD Ref<Node> redPoint;
    Ref<HeroVo> nowHero;
    Ref<ZhuZhanVo> zhuZhanVo;
    Ref<StaticZhuZhanVo> staticZhuZhanVo;

    void OnCreate() override;
    /// Without a row the slot is hidden.
    void Create(Ref<ZhuZhanVo> record, Ref<StaticZhuZhanVo> row);
    void Show();
    /// Speaks the banter's line, if it is this slot's banter.
    void ShowJuQing(Ref<ZhuZhanJuQingVo> banter);
    void HideJuQing();
    void BtnClick(Ref<Node> clicked);

private:
    std::string BonusText();
    void TakeOut();
    void FillOrUnlock();

    OpenRequest takingOut;
};
