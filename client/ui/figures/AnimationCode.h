#pragma once

#include "engine/figure/Figure.h"
#include "engine/prelude.h"

/// The states of a fighting figure. An attack leads back to standing, a hit to what was before it. An
/// animation of another name plays once.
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
    // How long the states last that end by themselves.
    float attackTime = 0;
    float effectTime = 0;
    float beAttackTime = 0;
    float deadTime = 0;
    float waitTime = 2;  // of the state that it is in
    float lastTime = 0;  // when it began
    int speed = 1;

    void ChangeState(std::string state);
    void ChangeSpeed(int speed);
    void Create();

    void OnCreate() override;
    void OnEnable() override;
    void OnStart() override;
    void OnFrame() override;

private:
    Ref<Figure> GetFigure();
    /// None for a state that goes on.
    float LengthOf(std::string state);
};
