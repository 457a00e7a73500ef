#pragma once

#include "engine/prelude.h"

class Figure;

/// A hero whose figure comes as bones and a picture, for the developers' test scenes.
class TEMPLATE("UI/BattlePanel/HeroActiveView") HeroActiveView : public Component {
public:
    std::string nowState = "Idle";
    int nowPlayTimes = -1;  // 0 without end, -1 as the animation says
    std::string resName;
    Ref<Figure> armatureComponent;
    int heroId = 0;
    int pifuId = 0;

    void Create(int heroId, int gindex, int pifuId);
    void CreateTest(std::string resName);
    void ChangeAnimate(std::string state, int playTimes);
    void ChangePos(Vector3 position);
    /// Looks the other way.
    void ChangeScale();
    void ChangeRanderQ(int rq);
    void Stop();
    void Resume();
    void Destroy();
};
