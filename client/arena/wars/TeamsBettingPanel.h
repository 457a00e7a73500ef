#pragma once

#include "client/arena/wars/BettingPanel.h"

class HeroIcon;

/// A bet on a match that each player fights with three teams.
class TeamsBettingPanel : public BettingPanel {
public:
    CHILD Ref<Node> group;  // hidden until the match has arrived
    // The digit is the player, the letter his team.
    CHILD Ref<Label> txtZhanLi1a;
    CHILD Ref<Label> txtZhanLi1b;
    CHILD Ref<Label> txtZhanLi1c;
    CHILD Ref<Label> txtZhanLi2a;
    CHILD Ref<Label> txtZhanLi2b;
    CHILD Ref<Label> txtZhanLi2c;
    CHILDREN(6) RefList<HeroIcon> heroIconLst1a = NewList();
    CHILDREN(6) RefList<HeroIcon> heroIconLst1b = NewList();
    CHILDREN(6) RefList<HeroIcon> heroIconLst1c = NewList();
    CHILDREN(6) RefList<HeroIcon> heroIconLst2a = NewList();
    CHILDREN(6) RefList<HeroIcon> heroIconLst2b = NewList();
    CHILDREN(6) RefList<HeroIcon> heroIconLst2c = NewList();

protected:
    template <class Match>
    void ShowPowers(const Match& match) {
        txtZhanLi1a->SetText(std::to_string(match.zl11));
        txtZhanLi1b->SetText(std::to_string(match.zl12));
        txtZhanLi1c->SetText(std::to_string(match.zl13));
        txtZhanLi2a->SetText(std::to_string(match.zl21));
        txtZhanLi2b->SetText(std::to_string(match.zl22));
        txtZhanLi2c->SetText(std::to_string(match.zl23));
    }
    /// The stakes are diamonds or heart crystals.
    bool KnowsCurrency();
};
