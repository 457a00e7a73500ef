#pragma once

#include "engine/prelude.h"

class StaticHeroVo;

/// A hero in the list of skins, grey while he has none.
class HeroTuJianPiFuCell : public Component {
public:
    CHILD Ref<Image> icon;
    CHILD Ref<Sprite> colorBg;
    CHILD Ref<Sprite> imgColor;
    CHILD Ref<Label> txtName;
    Ref<StaticHeroVo> staticHeroVo;

    /// None hides the cell.
    void Create(Ref<StaticHeroVo> hero);
    void BtnClick(Ref<Node> clicked);
    void OnStart() override;

private:
    bool HasSkins();
};
