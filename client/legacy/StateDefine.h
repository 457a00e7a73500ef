/*
 * Holds animation names as shared string constants, each spelled like its member, so that callers
 * need no literals. Being inline, they exist once however many files include them.
 */
#pragma once

#include <string>

/// The names of a figure's animations.
class StateDefine {
public:
    static inline const std::string Attack01 = "Attack01";
    static inline const std::string Attack02 = "Attack02";
    static inline const std::string BeAttack = "BeAttack";
    static inline const std::string Dead = "Dead";
    static inline const std::string Idle = "Idle";
    static inline const std::string Run = "Run";
    static inline const std::string Walk = "Walk";
};
