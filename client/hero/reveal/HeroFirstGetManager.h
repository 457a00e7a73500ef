#pragma once

#include "engine/prelude.h"

class StaticHeroVo;

/// Reveals the heroes that the player gets for the first time, one after the other. They are known by the figure hall,
/// whose list grows by an entry for each new template.
class HeroFirstGetManager : public Object {
public:
    static Ref<HeroFirstGetManager> Instance();

    bool delayStart = false;  // set by a feature that wants to show its own result first
    int lastLaXiangCount = 0;
    RefList<StaticHeroVo> delays = NewList();    // held back by `delayStart`
    RefList<StaticHeroVo> showList = NewList();  // the first one is on the screen
    bool showSSSLiBao = false;                   // an sss hero came; the synthesis clears it

    /// Once the player's heroes are known after a login.
    void Start();
    /// When the player's data is reset.
    void Destroy();

    /// Reveals a hero at once, outside the queue.
    void ShowGetHero(Ref<StaticHeroVo> hero);
    /// Hands over those held back, for a feature that reveals them itself.
    RefList<StaticHeroVo> RemoveDelays();
    /// Queues those held back, and tells how many they were.
    int ShowDelayHeroFirstGetPanel();
    /// For a feature that will not show its result any more: nobody is held back now.
    void Release();

    void OnLaXiang(Value message);
    void OnRevealClosed(Value hero);

private:
    void Welcome(Ref<StaticHeroVo> hero);
    void Enqueue(Ref<StaticHeroVo> hero);

    static Ref<HeroFirstGetManager> _instance;
};
