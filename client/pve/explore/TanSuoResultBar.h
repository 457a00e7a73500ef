#pragma once

#include "engine/prelude.h"

class HeroIcon;
class HeroVo;

/// A hero who is back from exploring. The bar fills once for every level gained, and then to where the hero stands now.
class TanSuoResultBar : public Component {
public:
    CHILD Ref<HeroIcon> heroIcon;
    CHILD Ref<Label> txtName;
    CHILD Ref<Sprite> imgBar2;  // grows
    CHILD Ref<Sprite> imgBar1;  // shows how far it will
    Ref<TweenFill> tpBar;
    CHILD Ref<Label> txtProgress;
    CHILD Ref<Label> txtLevel;
    CHILD Ref<Node> imgLevelUp;
    CHILD Ref<Label> txtLevelUp;
    Ref<HeroVo> heroVo;  // with the gain
    int exp = 0;         // the gain
    int upLevel = 0;
    int nowUp = 0;  // fills that have ended
    float finalwidth = 1;

    /// Hidden for a hero whom the player does not own.
    void Create(int heroIndex, int exp);
    void Show();

private:
    int CountLevels();
    void Fill(float from, float to);
    void NextFill();
};
