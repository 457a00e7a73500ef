#pragma once

#include "client/core/ListeningComponent.h"
#include "engine/prelude.h"

class StaticHeroVo;

/// A hero in the codex, grey until the player owns one. A tap tells about him.
class TEMPLATE("UI/HeroTuJianPanel/HeroTuJianIcon") HeroTuJianIcon : public ListeningComponent {
public:
    CHILD Ref<Image> icon;
    CHILD Ref<Sprite> colorBg;
    Ref<StaticHeroVo> staticHero;

    void Create(Ref<StaticHeroVo> hero);
    void Show(Value message);
    void BtnClick(Ref<Node> clicked);
    void OnStart() override;
};
