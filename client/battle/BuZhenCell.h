#pragma once

#include "client/battle/formation/FormationPlace.h"

/// A place of a formation with the hero who stands there. Dragged onto another place he moves or swaps. The place
/// only asks the server; it is drawn anew when the formation comes back.
class TEMPLATE("UI/BuZhenPanel/BuZhenCell") BuZhenCell : public FormationPlace {
public:
    CHILD Ref<Node> groupBtns;
    CHILD Ref<Node> btnXiaZhen;
    CHILD Ref<Node> btnPeiYang;
    Callback<void(Value)> cb;  // the buttons of this place opened

    void Create(Ref<HeroVo> hero, Ref<StaticHeroVo> row, int sysId, Callback<void(Value)> cb);
    void Show() override;

    void OnStart() override;
    void OnClick() override;

    void ClickStage(Value sender) override;
    void ClickShangZhen(Ref<Node> clicked);
    void BtnClick(Ref<Node> clicked);

private:
    bool PlaceHero();
    void CheckChuFaLiBaoBuZhen();
    void RemoveHero(Ref<HeroVo> hero);
    void TrainHero(Ref<HeroVo> hero);
};
