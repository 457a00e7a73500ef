#pragma once

#include "engine/engine.h"

class StaticHeroVo;

/// Shows every hero that the player gets for the first time, one after the other.
class HeroFirstGetManager : public Object {
public:
    static Ref<HeroFirstGetManager> Instance();

    bool delayStart = false; // a feature shows the heroes of its own result first
    int lastLaXiangCount = 0;
    Ref<List<Ref<StaticHeroVo>>> delays = New<List<Ref<StaticHeroVo>>>();
    Ref<List<Ref<StaticHeroVo>>> showList = New<List<Ref<StaticHeroVo>>>(); // the first one is on the screen
    bool showSSSLiBao = false;

    /// Once the player's heroes are known after a login.
    void Start();
    void Destroy();
    /// Hands the held-back heroes over.
    Ref<List<Ref<StaticHeroVo>>> RemoveDelays();
    /// Shows the held-back heroes; returns how many there were.
    int ShowDelayHeroFirstGetPanel();
    void ShowGetHero(Ref<StaticHeroVo> hero);

private:
    void OnLaXiang(Value);
    void OnClose(Value hero);

    static Ref<HeroFirstGetManager> _instance;
};
