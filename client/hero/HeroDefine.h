#pragma once

/// The hero templates that have rules of their own, and what the hero table's numbers mean.
class HeroDefine {
public:
    static constexpr int MainRole = 80000001;
    /// Exists only to be fed to other heroes.
    static constexpr int Material = 81000043;

    // Qualities: the table's `color`.
    static constexpr int ColorC = 1;
    static constexpr int ColorB = 2;
    static constexpr int ColorA = 3;
    static constexpr int ColorS = 4;
    static constexpr int ColorSS = 5;
    static constexpr int ColorSSS = 6;

    // Classes: the table's `type`.
    static constexpr int TypeMainRole = 0;
    static constexpr int TypeAttack = 1;
    static constexpr int TypeSupport = 2;
    static constexpr int TypeDefence = 3;
    static constexpr int TypeVersatile = 4;
};
