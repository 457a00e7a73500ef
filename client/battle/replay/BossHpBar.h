#pragma once

#include "engine/prelude.h"

/// The life of a boss, cut into equal layers. The bar shows what is left of the topmost; a change runs through all
/// layers that it crosses.
class BossHpBar : public Component {
public:
    CHILD Ref<Sprite> imgBar;
    CHILD Ref<Sprite> below;  // the layers under the topmost
    CHILD Ref<Label> txtHp;
    CHILD Ref<Label> txtBarNum;
    Ref<TweenFill> tw;
    int64_t maxHp = 0;
    int barNum = 2;
    int64_t eachBarHp = 1;
    int64_t nowHp = 0;
    int nowBarNum = 0;  // gives the colour
    bool ifCreate = false;
    bool ifPercent = false;
    // The change under way, in layers.
    float totalTime = 0;
    float deltaPercent = 0;  // negative while it heals
    double nowPercent = 0;
    double targetPercent = 0;
    int index = 0;  // of its step, from 1
    int totalStep = 0;

    /// Only the first call counts. There is one layer at least.
    void Create(int64_t maxHp, int barNum, bool ifPercent);
    void SetStart(int64_t hp);
    void ChangeHp(int64_t hp, float totalTime);

    void OnStart() override;

private:
    double LayersOf(int64_t hp);
    void NextStep();
    void ShowHp();
    void ShowLayers();
};
