#pragma once

#include "engine/prelude.h"

class LianZhiVo;
class PackageVo;

/// The rules and requests of refining.
class Refining {
public:
    static constexpr int MaxUnits = 6;
    static constexpr int SecondsPerUnit = 7200;

    /// 0 when it is done.
    static int SecondsLeft(Ref<LianZhiVo> slot);
    static bool HasRoomFor(Ref<PackageVo> material);
    /// Puts in as many units as the stack and a slot allow, up to `wanted`, or tells the player why none fits
    /// and gives false.
    static bool PutIn(Ref<PackageVo> material, int wanted);
    /// The empty picture for an unknown item.
    static Ref<Picture> Icon(int itemId);
};
