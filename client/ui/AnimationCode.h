#pragma once

#include "engine/engine.h"
#include "engine/figure/Figure.h"

/// The states of a fighting figure. An attack leads back to standing, a hit to what was before it.
class AnimationCode : public Component {
public:
    static inline const std::string idle = "Idle";
    static inline const std::string walk = "Run";
    static inline const std::string attack = "Attack01";
    static inline const std::string damage = "Damage";
    static inline const std::string effect = "Attack02";
    static inline const std::string dead = "dead";

    std::string nowState;
    std::string lastState;
    float waitTime = 2; // how long the state lasts
    float lastTime = 0; // when it began
    int speed = 1;

    void ChangeState(std::string state);
    void ChangeSpeed(int speed);
    void Create();

    void OnEnable() override;
    void OnFrame() override;

private:
    bool Lasts();
};
