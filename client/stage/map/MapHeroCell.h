#pragma once

#include "engine/prelude.h"

class HeroVo;
class SpineHeroView;
class StaticHeroVo;

/// One figure of the stage map, with its shadow. It keeps the figure while hero and skin stay the same.
class MapHeroCell : public Object {
public:
    // The camps.
    static constexpr int Heroes = 1;
    static constexpr int Enemies = 2;

    Ref<SpineHeroView> heroView;
    Ref<Node> heidi;   // the shadow
    Ref<HeroVo> hero;  // none for an enemy
    Ref<StaticHeroVo> staticHero;
    Ref<Node> parent;
    int camp = 0;
    int renderQ = 0;
    int pos = 0;  // its slot
    Vector3 startPoint;
    // What the figure shows.
    int lastHeroId = -1;
    int lastPiFuId = -1;

    void Create(Ref<HeroVo> hero, int camp, Ref<Node> parent, int renderQ);
    void CreateEnemy(int heroId, int camp, Ref<Node> parent, int renderQ);
    void Show();
    void Run();
    void ChangePos(float x, float y, float z);
    void Destroy();

private:
    void Become(int heroId, int camp, Ref<Node> parent, int renderQ);
    void DestroyFigure();
};
