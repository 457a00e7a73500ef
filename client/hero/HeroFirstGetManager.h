#pragma once

#include "engine/prelude.h"

class StaticHeroVo;

/// Keeps the heroes that the player got for the first time, until they are shown.
class HeroFirstGetManager : public Object {
public:
    static Ref<HeroFirstGetManager> Instance();

    bool delayStart = false;                     // a feature shows the heroes of its own result first
    RefList<StaticHeroVo> showList = NewList();  // the first one is on the screen

    /// Once the player's heroes are known after a login.
    void Start();
    void Destroy();
    void ShowGetHero(Ref<StaticHeroVo> hero);

private:
    static Ref<HeroFirstGetManager> _instance;
};
