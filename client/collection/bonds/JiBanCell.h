#pragma once

#include "client/core/ListeningComponent.h"
#include "engine/prelude.h"

class HeroVo;
class StaticHeroVo;

/// One bond level. A tap tells its story again, or, on any locked cell, begins that of the next level.
class JiBanCell : public ListeningComponent {
public:
    CHILD Ref<Sprite> bg;
    CHILD Ref<Node> kejihuo;  // it can be opened now
    CHILD Ref<Label> txtAttribute;
    CHILD Ref<Label> skill;
    CHILD Ref<Node> groupCell;
    RefList<Node> btns = NewList();
    int pos = 0;
    Ref<HeroVo> nowHero;
    Callback<void(int)> cb;  // gets `pos` when the level has opened

    /// The bond points for the hero's next level; 0 after the last.
    static int NextCost(Ref<HeroVo> hero);

    void Create(int pos, Ref<HeroVo> hero, Callback<void(int)> cb);
    void Show(Value message);
    void BtnClick(Ref<Node> clicked);
    void OnStart() override;

private:
    std::string BonusText(Ref<StaticHeroVo> row);
    void OnStoryClosed(Value answered);
};
