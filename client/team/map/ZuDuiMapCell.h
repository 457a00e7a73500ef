#pragma once

#include "engine/prelude.h"

class HeroIcon;
class StaticZuDuiBossVo;

/// A place on the war map: beaten, and then perhaps guarded by a hero, fought over, or still ahead.
class ZuDuiMapCell : public Component {
public:
    int id = 1;  // the position within a difficulty
    int mapId = 0;
    Ref<StaticZuDuiBossVo> staticVo;
    CHILD Ref<Sprite> DiSprite;
    CHILDREN(2) RefList<Image> imgMap = NewList();
    CHILD Ref<Node> pt;
    CHILD Ref<Node> btnAttack;
    CHILD Ref<Node> btnHero;
    CHILD Ref<HeroIcon> heroIcon;
    CHILD Ref<Node> heroGroup;
    CHILD Ref<Node> tsHero;

    void OnStart() override;
    void ShowView();
    void BtnClick(Ref<Node> clicked);

private:
    void OpenOverview();
};
