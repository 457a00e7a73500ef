#pragma once

#include "client/core/TimeLine.h"
#include "engine/figure/Figure.h"

/// An effect that is a figure of its own: it plays the animation of its name, and may go after a while.
class DragonEffect : public Component {
public:
    Ref<Figure> armatureComponent;
    std::string resName;
    int nowPlayTimes = -1;  // 0 without end, -1 as the animation says
    int timeScale = 1;
    std::string nowState;
    float playTimes = 0;  // seconds until it goes; 0 stays

    void Create(std::string name, float seconds);
    void ChangeAnimate(std::string animation, int times);
    void ChangeRanderQ(int q);
    void Stop();
    void Resume();
    void Destroy();

private:
    void Go(Value);
};
