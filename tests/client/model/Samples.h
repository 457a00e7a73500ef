#pragma once

#include "tests/client/config/Filled.h"

/// A hero as the server tells him, with all keys that must be there.
inline const char* const HERO =
    R"({"templateId":1,"level":1,"exp":0,"nextExp":1,"index":1,"liliang":0,"mingjie":0,"zhili":0,"tizi":0,
    "renxing":0,"addliliang":0,"addmingjie":0,"addzhili":0,"addtizi":0,"addrenxing":0,"hp":0,"attack":0,"skillAttack":0,
    "skillDefence":0,"defence":0,"kangxing":0,"cri":0,"criDamage":0,"crikang":0,"speed":0,"pofang":0,"chuantou":0,"yankang":0,
    "bingkang":0,"diankang":0,"guangkang":0,"ankang":0,"star":0,"pinjie":0,"jibanLevel":0,"isMainRole":false,"shifalv":0,
    "suo":false,"savePageIndex":0,"equips":[],"skills":[],"zhuDongSkills":[],"beiDongSkills":[],"zhanli":0})";

/// A line of the equipment table.
inline std::string EquipLine(std::map<int, std::string> cells) {
    for (int attributes : {6, 7, 8, 9}) cells.emplace(attributes, "0|0");
    return Line(18, cells);
}
