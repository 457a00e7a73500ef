#pragma once

#include "engine/prelude.h"

class StaticHeroVo;

/// What the recruit panel and its results share: prices, sending and looks.
class RecruitRules {
public:
    static constexpr int Single = 1;
    static constexpr int Ten = 2;
    static constexpr int Invitation = 4300027;

    /// The table's price; 0 when it has none.
    static int Price(int kind);
    static bool SingleIsFree();
    /// The VIP discount of a ten pull, in percent.
    static int Discount();
    /// What the player must own for a ten pull.
    static int TenCost();
    /// The price that analytics names, and the "again" button during the monthly tenth off. It knows no VIP discount.
    static float TenListPrice();
    static bool InEssenceEvent();

    static void ReportPurchase(int kind);

    /// The heroes of a reward text, in its order.
    static RefList<StaticHeroVo> HeroesOf(std::string drops);
    /// Invitations, where the player has some, stand in place of the price.
    static void ShowInvitations(Ref<Label> count, Ref<Label> price);
};
