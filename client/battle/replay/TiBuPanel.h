#pragma once

#include "engine/prelude.h"

class BattleModel;
class BattleRole;
class ChangeHeroLog;
class HeroStarComponent;

/// The benches of both sides of a replay, each in a drawer. Who has entered the field is greyed out.
class TiBuPanel : public Component {
public:
    // The front and back rows of both sides.
    RefList<Image> camp1qs = NewList();
    RefList<Image> camp1hs = NewList();
    RefList<Image> camp2qs = NewList();
    RefList<Image> camp2hs = NewList();
    CHILD Ref<TweenPosition> tw0;
    CHILD Ref<TweenPosition> tw1;
    CHILD Ref<HeroStarComponent> heroStar0;
    CHILD Ref<HeroStarComponent> heroStar1;
    CHILD Ref<Node> btnOpen0;
    CHILD Ref<Node> btnClose0;
    CHILD Ref<Node> btnOpen1;
    CHILD Ref<Node> btnClose1;
    CHILD Ref<Node> groupBuff0;
    CHILD Ref<Node> groupBuff1;
    CHILD Ref<Label> txtBuff1;
    CHILD Ref<Label> txtBuff2;
    CHILD Ref<Label> txtName0;
    CHILD Ref<Label> txtName1;
    CHILD Ref<Label> txtLevel1;
    CHILD Ref<Label> txtLevel2;
    CHILD Ref<ClipPanel> pn1;
    CHILD Ref<ClipPanel> pn2;
    Ref<BattleModel> battleModel;
    bool created = false;

    void Create(Ref<BattleModel> model);
    void ShowView();
    void ChangeDepth(int depth);
    void ChangeHero(Ref<ChangeHeroLog> change);
    void OnClick(Ref<Node> clicked);
    // A drawer has come to rest.
    void Open0();
    void Open1();
    void Close0();
    void Close1();

    void OnStart() override;
};
