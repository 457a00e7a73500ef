#pragma once

#include "engine/prelude.h"

class RankVo;
class SpineHeroView;

/// A leading entry of a ranking with its hero's figure. A touch shows its row.
class TEMPLATE("UI/RankingPanel/RankTopCell") RankTopCell : public Component {
public:
    CHILD Ref<Node> heroGroup;
    CHILD Ref<Label> txtName;
    CHILD Ref<Label> txtLv;
    CHILD Ref<Label> txtZhanLi;
    CHILD Ref<Label> txtWuJinLevel;
    CHILD Ref<Node> mapGroup;
    CHILD Ref<Label> txtMap;
    CHILD Ref<Label> txtMapLevel;
    CHILD Ref<Node> groupPVP;
    CHILD Ref<Image> imgRank;
    CHILD Ref<Label> imgRankName;
    CHILD Ref<Label> txtPVPJiFen;
    CHILD Ref<Node> groupBoss;
    CHILD Ref<Label> nowDamage;
    CHILD Ref<Label> allDamage;
    CHILDREN(8) RefList<Node> xxs = NewList();  // one for each rebirth
    Ref<RankVo> rankVo;
    Ref<SpineHeroView> heroView;

    void Create(Ref<RankVo> entry);
    void BtnClick(Ref<Node> clicked);
    void OnStart() override;
};
