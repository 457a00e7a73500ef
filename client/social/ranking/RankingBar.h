#pragma once

#include "client/social/ranking/RankRow.h"

/// A row of the rankings by stage, tower, power and arena. A touch shows the player's heroes or skills.
class TEMPLATE("UI/RankingPanel/RankingBar") RankingBar : public RankRow {
public:
    CHILD Ref<Node> btnInfo;  // the bubble
    CHILD Ref<Node> heroGroup;
    CHILDREN(5) RefList<HeroIcon> heroIcons = NewList();
    CHILD Ref<Node> skillGroup;
    CHILDREN(5) RefList<Image> skillIcons = NewList();  // three active, two passive
    CHILDREN(5) RefList<Sprite> skillTypes = NewList();
    CHILD Ref<Label> txtZhanLi;
    CHILD Ref<Node> mapGroup;
    CHILD Ref<Label> txtMap;
    CHILD Ref<Label> txtMapLevel;
    CHILD Ref<Label> txtWuJinLevel;
    CHILD Ref<Node> groupPVP;
    CHILD Ref<Image> imgRank;
    CHILD Ref<Label> imgRankName;
    CHILD Ref<Label> txtPVPJiFen;

    void Create(Value entry) override;
    void Show();
    void BtnClick(Ref<Node> clicked) override;
    void OnStart() override;

private:
    void ShowSkill(int slot, Ref<List<int>> skills, int position);
};
