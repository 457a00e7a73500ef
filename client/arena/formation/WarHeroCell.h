#pragma once

#include "client/core/ListeningComponent.h"

class HeroVo;
class StaticHeroVo;
class WarTeams;

/// One hero in the list of a war's formation screen. It offers its hero to the panel by `BuZhenShangZhen`.
class WarHeroCell : public ListeningComponent {
public:
    CHILDREN(6) RefList<Node> xxs = NewList();
    CHILD Ref<Label> txtJie;
    CHILD Ref<Label> txtLevel;
    CHILD Ref<Image> icon;
    CHILD_OR_NONE Ref<Sprite> colorImage;
    CHILD_OR_NONE Ref<Sprite> bgImage;
    Ref<HeroVo> nowHero;

    /// None empties the cell.
    virtual void Create(Ref<HeroVo> vo);
    virtual void Show();
    virtual void BtnClick(Ref<Node> clicked);

    void OnStart() override;

protected:
    /// The hero's template; none for an empty cell.
    Ref<StaticHeroVo> Row();
    bool HoldsMaterial();
    void Offer();
    /// Shows the text of `refusal` instead when the teams have a hero of this template.
    void OfferUnlessPlaced(Ref<WarTeams> teams, std::string refusal);
};
