#pragma once

#include <string>

/// The races, which are the camps of the camp war.
class ZhenYingDefine {
public:
    static constexpr int RenZu = 0;
    static constexpr int ShouZu = 1;
    static constexpr int TianShiZu = 2;
    static constexpr int EMoZu = 3;
    static constexpr int WangLingZu = 4;
    static constexpr int LongZu = 5;
    static constexpr int JingLingZu = 6;
    static constexpr int XiYiZu = 7;

    static std::string GetZhongZuName(int race);
    /// The picture behind heroes of the race.
    static std::string GetZhongZuBg(int race);
};
