#pragma once

#include "client/core/ListeningComponent.h"
#include "client/ui/lists/EndlessScrollerBar.h"

class LaXiangVo;
class StaticHeroVo;
class StaticLaXiangVo;

/// The tile of one figure in the hall; a tap opens it.
class TEMPLATE("UI/LaXiangGuanPanel/LaXiangCell") LaXiangCell : public ListeningComponent {
public:
    CHILD Ref<Image> imgIcon;
    CHILD Ref<Sprite> imgColor;
    CHILD Ref<Sprite> imgColorBg;
    CHILD Ref<Label> txtLevel;
    CHILD Ref<Label> txtJie;
    CHILD Ref<Sprite> imgJiaCheng;  // an extra bonus is earned
    CHILD Ref<Node> imgKeJiHuo;     // can be activated
    CHILD Ref<Node> imgPt;
    Ref<StaticLaXiangVo> staticVo;
    Ref<StaticHeroVo> staticHeroVo;
    Ref<LaXiangVo> laxiangVo;

    /// None hides the tile.
    void Create(Ref<StaticLaXiangVo> row);
    /// A message about another figure changes nothing.
    void Show(Value message);
    void BtnClick(Ref<Node>);

    void OnStart() override;

private:
    void ShowState();
};

/// Three tiles.
class TEMPLATE("UI/LaXiangGuanPanel/LaXiangBar") LaXiangBar : public EndlessScrollerBar {
public:
    CHILDREN(3) RefList<LaXiangCell> cells;
    Value arr;

    void Create(Value rows) override;
};
