#pragma once

#include "engine/prelude.h"

class HeroVo;
class StaticHeroVo;

/// What both cells of a fighter share: a face with a life bar, grey once he has fallen.
class YuanZhengFighterCell : public Component {
public:
    CHILD Ref<Node> groupHero;
    CHILD Ref<Image> icon;
    CHILD Ref<Sprite> imgColor;
    CHILD Ref<Node> groupHp;
    CHILD Ref<Sprite> imgHp;
    int hp = 0;  // in percent
    Ref<HeroVo> heroVo;
    int index = 0;  // 0 for an empty cell
    bool ifLastHp = false;
    bool showHp = false;

    virtual void ShowStaticInfo(Ref<StaticHeroVo> row);

protected:
    /// These two give false for a cell that stays empty.
    bool ShowMember(int index, bool showHp, int life);
    bool ShowFighter(Ref<StaticHeroVo> row, int life);
};

/// A hero or an enemy of the expedition, with level, grade, stars and class.
class TEMPLATE("UI/YuanZhengPanel/YuanZhengHeroCell") YuanZhengHeroCell : public YuanZhengFighterCell {
public:
    CHILD_OR_NONE Ref<Sprite> colorBg;
    CHILD Ref<Label> txtLevel;
    CHILD Ref<Label> txtjie;
    CHILD_OR_NONE Ref<Sprite> imgType;
    CHILDREN(6) RefList<Node> xxs;

    void Create(int index, bool showHp, bool ifLastHp);
    void CreateEnemy(int templateId, int hp);
    void ShowStaticInfo(Ref<StaticHeroVo> row) override;
};

/// Only the face and the life.
class TEMPLATE("UI/YuanZhengPanel/YuanZhengHeroSimpleCell") YuanZhengHeroSimpleCell : public YuanZhengFighterCell {
public:
    CHILD Ref<Sprite> imgColorBg;
    int hp1 = 0;

    /// With `ifLastHp` it shows `hp1` instead of the hero's present life.
    void Create(int index, bool showHp, bool ifLastHp, int hp1);
    void CreateEnemy(int templateId, int hp);
    void ShowStaticInfo(Ref<StaticHeroVo> row) override;
};
