#pragma once

#include "engine/prelude.h"

class EquipVo;
class StaticEquipVo;

/// The rules and requests of appraising, for both of its views. Its slots are the hero's; a two-handed weapon comes
/// from the weapon's slot.
class Appraisal {
public:
    /// For `ClickEquipItem`, and the ids of the tip bubbles: the player appraised, or claimed.
    static constexpr int AppraiseTip = 14;
    static constexpr int ClaimTip = 69;
    // The pauses of a continuous run, before it claims and before it appraises again.
    static constexpr float ClaimSeconds = 0.2f;
    static constexpr float AppraiseSeconds = 0.05f;

    /// As it is shown: after the talents' discount, rounded down. 0 at a level that the table lacks.
    static int Price();
    /// By the price before rounding. False at a level that the table lacks.
    static bool CanPay();
    /// The same, with a tip when it is false.
    static bool CheckPrice();

    static void Appraise(int slot);
    static void Claim(Ref<EquipVo> waiting);
    /// The piece with this index, if it waits to be claimed.
    static Ref<EquipVo> Waiting(int index);
    /// Asks for a hundred at once, and opens the panel that awaits them.
    static void AppraiseHundred(int slot);
    /// Where the device keeps what a hundredfold appraisal smelts at once.
    static std::string AutoSmeltKey();
    /// The stored choice, a flag for each category; empty before the first.
    static Ref<List<bool>> AutoSmeltFlags();

    /// The suit pieces that a slot can give at the player's level.
    static RefList<StaticEquipVo> SuitOffer(int slot);
    /// Their names, one a line.
    static std::string SuitOfferText(int slot);
};
