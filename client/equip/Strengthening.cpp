/*
 * Works out gold prices for strengthening from the price table, the player's discount and the
 * role's level, which caps a piece. A price is stored under the level it leads to. Every method
 * reads the present data, so results change with gold, level and payments.
 */
#include "client/equip/Strengthening.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticEquipStrengPool.h"
#include "client/core/forms/VipTool.h"
#include "client/model/DataPool.h"
#include "client/model/EquipVo.h"
#include "client/model/PayModel.h"
#include "client/model/RoleVo.h"
#include "client/prelude.h"

namespace {
/// Multiplying first keeps a round price round.
float Discounted(float price) {
    int discount = Strengthening::Discount();
    // A discount of 15 turns 200 into 200 * 85 / 100 = 170; 0 or less leaves the price as it is.
    return discount > 0 ? static_cast<float>(static_cast<double>(price) * (100 - discount) / 100) : price;
}

// A sum equal to the gold is still affordable.
bool Exceeds(float sum) { return static_cast<double>(sum) > static_cast<double>(Data().roleVo->gold); }
}

int Strengthening::Discount() { return VipTool::GetStrongDiscount(Data().payModel->rmb); }

Ref<StaticStrengPriceVo> Strengthening::NextPrice(Ref<EquipVo> piece) {
    // A piece at +7 reads row 8. Past the end of the table there is no row, which callers must
    // expect.
    return Tables().staticEquipStrengPool->GetStaticDataVo(piece->strengLevel + 1);
}

bool Strengthening::IsAtCap(Ref<EquipVo> piece) { return piece->strengLevel >= Data().roleVo->level; }

float Strengthening::Cost(Ref<EquipVo> piece) {
    Ref<StaticStrengPriceVo> price = NextPrice(piece);
    // 0 also stands for a missing price, so it does not prove that the step is free.
    return price ? Discounted(static_cast<float>(price->needGold)) : 0;
}

int64_t Strengthening::OneKeyPreview(Ref<EquipVo> piece) {
    float sum = 0;
    // The level that first exceeds the gold is still counted: with 250 gold and 100 a level, the
    // sum stops at 300. Levels without a price add nothing, and the discount is taken once, from
    // the total.
    for (int level = piece->strengLevel + 1; level <= Data().roleVo->level && !Exceeds(sum); ++level)
        if (Ref<StaticStrengPriceVo> price = Tables().staticEquipStrengPool->GetStaticDataVo(level))
            sum += static_cast<float>(price->needGold);
    return Number::ToLong(Discounted(sum));
}

int Strengthening::OneKeyLevels(Ref<EquipVo> piece) {
    int gap = Data().roleVo->level - piece->strengLevel;
    Ref<StaticStrengPriceVo> price = NextPrice(piece);
    float sum = 0;
    for (int levels = 0; price && levels < gap; ++levels) {
        sum = Discounted(sum + static_cast<float>(price->needGold));
        if (Exceeds(sum)) return levels;
    }
    return gap;
}
