/*
 * Answers who owns a title, how titles sort and which level a plane-war title has.
 */
#include "client/model/ChengHaoModel.h"

bool ChengHaoModel::Owns(int titleId) { return chIds->Contains(titleId); }

int ChengHaoModel::Compare(int first, int second) {
    // A title not owned has index -1 and so sorts behind. With 5 gained before 9, Compare(9, 5)
    // gives 0 - 1 = -1, so 9 comes first.
    const int later = chIds->IndexOf(second) - chIds->IndexOf(first);
    return later != 0 ? later : first - second;
}

int ChengHaoModel::GetLevel(int titleId) {
    // Each title has one id for either side.
    switch (titleId) {
        case 200001: return chWMZ_TianXuan;
        case 200002:
        case 200008: return chWMZ_JunTuan;
        case 200003:
        case 200009: return chWMZ_17_32;
        case 200004:
        case 200010: return chWMZ_4_16;
        case 200005:
        case 200011: return chWMZ_3;
        case 200006:
        case 200012: return chWMZ_2;
        case 200007:
        case 200013: return chWMZ_1;
        default: return 0;
    }
}
