/*
 * Orders pieces of equipment, picks one out of a list and checks identity numbers. The comparators
 * take two pieces and go through their criteria until one differs, with HigherFirst giving the
 * sign: negative puts the first piece in front. Most criteria come from the template row, and
 * except in SortEquip that row is used without a null check. The identity checks choose by length
 * and then test digits, region and birth date, and for 18 characters the check character too.
 */
#include "client/config/StaticEquipPool.h"
#include "client/core/forms/AITool.h"
#include "client/model/EquipVo.h"
#include "client/prelude.h"

#include <chrono>

namespace {
// Comparing instead of subtracting cannot overflow. Swapping the arguments gives the order of
// lower first.
int HigherFirst(int a, int b) { return a > b ? -1 : a < b ? 1 : 0; }

/// By type: helmet, armour, shoulders, boots, necklace, ring, weapon, off-hand, two-handed weapon.
int PriorityOf(int wareType) {
    // Indexed by type, a higher number coming first: the two-handed weapon has 9, the weapon 8 and
    // boots 1. Unknown types get 0 and so rank below all known ones.
    static constexpr int priorities[] = {0, 5, 6, 4, 1, 3, 2, 8, 7, 9};
    return wareType >= 1 && wareType <= 9 ? priorities[wareType] : 0;
}
}

int AITool::SortEquip(Ref<EquipVo> h1, Ref<EquipVo> h2) {
    Ref<StaticEquipVo> a = h1->GetTemplate(), b = h2->GetTemplate();
    // The conditions count as 1 and 0, so a piece without a template goes behind one that has it,
    // and two without are equal. This has to come before the rows are read.
    if (!a || !b) return HigherFirst(a != nullptr, b != nullptr);
    if (int order = HigherFirst(a->color, b->color)) return order;
    if (int order = HigherFirst(a->zhuangdeng, b->zhuangdeng)) return order;
    if (int order = HigherFirst(a->zhuanshen, b->zhuanshen)) return order;
    if (int order = HigherFirst(PriorityOf(a->wareType), PriorityOf(b->wareType))) return order;
    if (int order = HigherFirst(a->id, b->id)) return order;
    return h1->strengLevel > h2->strengLevel ? 1 : 0;
}

// The arguments to HigherFirst are swapped, which puts lower quality, lower type priority and
// lower id in front.
int AITool::SortEquipDesc(Ref<EquipVo> h1, Ref<EquipVo> h2) {
    Ref<StaticEquipVo> a = h1->GetTemplate(), b = h2->GetTemplate();
    if (int order = HigherFirst(b->color, a->color)) return order;
    if (int order = HigherFirst(PriorityOf(b->wareType), PriorityOf(a->wareType))) return order;
    return HigherFirst(b->id, a->id);
}

int AITool::SortByZhuangDeng(Ref<EquipVo> h1, Ref<EquipVo> h2) {
    Ref<StaticEquipVo> a = h1->GetTemplate(), b = h2->GetTemplate();
    // One step of colour weighs as much as three of zhuangdeng: colour 5 with 40 and colour 4 with
    // 43 both make 55, and the next line then puts colour 5 first.
    if (int order = HigherFirst(a->color * 3 + a->zhuangdeng, b->color * 3 + b->zhuangdeng)) return order;
    if (int order = HigherFirst(a->color, b->color)) return order;
    return HigherFirst(h1->strengLevel, h2->strengLevel);
}

int AITool::SortEquipByStrenth(Ref<EquipVo> h1, Ref<EquipVo> h2) {
    Ref<StaticEquipVo> a = h1->GetTemplate(), b = h2->GetTemplate();
    if (int order = HigherFirst(a->zhuangdeng, b->zhuangdeng)) return order;
    if (int order = HigherFirst(a->color, b->color)) return order;
    return HigherFirst(h1->strengLevel, h2->strengLevel);
}

int AITool::SortEquipByZhanLi(Ref<EquipVo> h1, Ref<EquipVo> h2) { return HigherFirst(h1->zhanli, h2->zhanli); }

/// A lower quality still wins when it is meant for a level more than ten above.
Ref<EquipVo> AITool::GetPowerfulEquip(RefList<EquipVo> arr) {
    // The list must have a first piece with a template. That piece is the one to beat and is not
    // replaced during the loop, so the order of the list matters.
    Ref<StaticEquipVo> best = arr->First()->GetTemplate();
    for (int i = 1; i < arr->Count(); ++i) {
        Ref<StaticEquipVo> row = arr->At(i)->GetTemplate();
        // The first match ends the search, even if a later piece would exceed it. Against a level
        // of 60, 70 is not enough but 71 is.
        if (row->color < best->color && row->zhuangdeng - 10 > best->zhuangdeng) return arr->At(i);
    }
    return arr->First();
}

// ---- identity numbers

namespace {
bool HasRegion(const std::string& idNumber) {
    // The x between the codes prevents matches across neighbours; in "1122" the code 12 would be
    // found. Both callers parse the digits first, so no x arrives in the prefix.
    static constexpr std::string_view regions =
        "11x22x35x44x53x12x23x36x45x54x13x31x37x46x61x14x32x41x50x62x15x33x42x51x63x21x34x43x52x64x65x71x81x82x91";
    return regions.find(idNumber.substr(0, 2)) != std::string_view::npos;
}

bool IsDate(const std::string& year, const std::string& month, const std::string& day) {
    int32_t y, m, d;
    if (!Number::TryInt(year, y) || !Number::TryInt(month, m) || !Number::TryInt(day, d) || y < 1 || m < 1 || d < 1)
        return false;
    // ok() rejects days that the month lacks, such as 29 February outside of leap years. The casts
    // to unsigned rely on the check for values below 1 above.
    return std::chrono::year_month_day(std::chrono::year(y), std::chrono::month(static_cast<unsigned>(m)),
                                       std::chrono::day(static_cast<unsigned>(d)))
        .ok();
}
}

bool AITool::CheckIDCard(std::string idNumber) {
    int length = Text::Length(idNumber);
    return length == 18 ? CheckIDCard18(idNumber) : length == 15 && CheckIDCard15(idNumber);
}

bool AITool::CheckIDCard18(std::string idNumber) {
    static constexpr int weights[] = {7, 9, 10, 5, 8, 4, 2, 1, 6, 3, 7, 9, 10, 5, 8, 4, 2};
    int64_t number;
    // Any character outside of ASCII would make the text longer in bytes.
    if (idNumber.size() != 18 || !Number::TryLong(idNumber.substr(0, 17), number) || number < 10000000000000000)
        return false;
    // With x read as 0 the whole text must be a number, which limits the last character to a digit
    // or an x in either case.
    if (!Number::TryLong(Text::Replace(Text::Lower(idNumber), "x", "0"), number) || !HasRegion(idNumber)) return false;
    if (!IsDate(idNumber.substr(6, 4), idNumber.substr(10, 2), idNumber.substr(12, 2))) return false;
    int sum = 0;
    // These 17 characters are surely digits: with a sign or space among them, the value would have
    // stayed below the minimum checked first.
    for (int i = 0; i < 17; ++i) sum += (idNumber[static_cast<size_t>(i)] - '0') * weights[i];
    // The remainder picks the expected check character: a sum of 189 leaves 2, which stands for x.
    return "10x98765432"[sum % 11] == Text::Lower(idNumber.substr(17))[0];
}

bool AITool::CheckIDCard15(std::string idNumber) {
    int64_t number;
    if (idNumber.size() != 15 || !Number::TryLong(idNumber, number) || number < 100000000000000) return false;
    // The short form has a two-digit year, so 85 is read as 1985, and there is no check character
    // to compare.
    return HasRegion(idNumber) && IsDate("19" + idNumber.substr(6, 2), idNumber.substr(8, 2), idNumber.substr(10, 2));
}
