#pragma once

#include "client/social/ranking/RankRow.h"

/// A row of the blood war's ranking. A touch shows the player's team, which is secret until Thursday.
class TEMPLATE("UI/RankingPanel/RankingXueZhanBar") RankingXueZhanBar : public RankRow {
public:
    CHILD Ref<Label> txtZhanLi;  // shows the score
    CHILD Ref<Node> btnInfo;     // the bubble
    CHILD Ref<Node> heroGroup;
    CHILDREN(5) RefList<HeroIcon> heroIcons = NewList();
    CHILDREN(10) RefList<HeroIcon> heroIconTiBus = NewList();
    CHILD Ref<Node> imgWenHao;

    void Create(Value entry) override;
    void Show();
    void BtnClick(Ref<Node> clicked) override;
    void OnStart() override;

private:
    void RowTouched(Value row);
};
