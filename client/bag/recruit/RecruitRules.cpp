/*
 * Works out recruit prices from the price table, the VIP row and the tianfu reduction, and holds
 * helpers that the recruit panels share. TenCost is what ZhaoMuPanel shows and checks against the
 * player's rmb, while TenListPrice goes into the purchase report. The methods keep no state and
 * read the shared data anew on each call.
 */
#include "client/bag/recruit/RecruitRules.h"

#include "client/config/StaticChouJiangPool.h"
#include "client/config/StaticDataPool.h"
#include "client/config/StaticHeroPool.h"
#include "client/config/StaticVipPool.h"
#include "client/core/forms/ServerTime.h"
#include "client/core/forms/VipTool.h"
#include "client/model/ActiveXueJingModel.h"
#include "client/model/ChouJiangCellVo.h"
#include "client/model/DataPool.h"
#include "client/model/PackageModel.h"
#include "client/model/PayModel.h"
#include "client/model/TianFuModel.h"
#include "client/net/AnalyticsManager.h"
#include "client/prelude.h"
#include "client/ui/rewards/Reward.h"

#include <cmath>

int RecruitRules::Price(int kind) {
    Ref<StaticChouJiangVo> row = Tables().staticChouJiangPool->GetStaticDataVo(kind);
    if (!row) Log::Error("the recruit price table has no row " + std::to_string(kind));
    return row ? row->price : 0;
}

// The comparison is strict: when the server time equals oneRmbTime, the pull still costs.
bool RecruitRules::SingleIsFree() { return Data().choujiangVo->oneRmbTime < Data().GetServerTime(); }

int RecruitRules::Discount() {
    Ref<StaticVipVo> vip = VipTool::GetVip(Data().payModel->rmb);
    return vip ? vip->SiLianChouCostReduce : 0;
}

// A price of 1000, a discount of 25 and a shilianchou of 50 give 750 - 50 = 700. Floor drops a
// fraction in the player's favour.
int RecruitRules::TenCost() {
    float discounted = (1 - static_cast<float>(Discount()) / 100) * static_cast<float>(Price(Ten));
    return Number::ToInt(std::floor(discounted - static_cast<float>(Data().tianfuModel->shilianchou)));
}

float RecruitRules::TenListPrice() {
    float discounted = (Data().payModel->ShiLian9Zhe() ? 0.9f : 1) * static_cast<float>(Price(Ten));
    return discounted - static_cast<float>(Data().tianfuModel->shilianchou);
}

bool RecruitRules::InEssenceEvent() {
    return ServerTime::IsBetween(Data().activeXueJingModel->startTime, Data().activeXueJingModel->endTime);
}

// Any kind but Single is reported as a ten pull, with the fraction of its price cut off.
void RecruitRules::ReportPurchase(int kind) {
    if (kind == Single) AnalyticsManager::instance->OnPurchase(Tr("dishiwupi0115"), 1, Price(Single));
    else AnalyticsManager::instance->OnPurchase(Tr("dishiwupi0116"), 1, static_cast<int>(TenListPrice()));
}

// Drops without a hero row are logged and left out, so the list can be shorter than the text, or
// empty. Check it before taking the first hero.
RefList<StaticHeroVo> RecruitRules::HeroesOf(std::string drops) {
    RefList<StaticHeroVo> heroes = NewList();
    for (const Reward& drop : Reward::ParseAll(drops)) {
        if (Ref<StaticHeroVo> hero = Tables().staticHeroPool->GetStaticDataVo(drop.id)) heroes->Add(hero);
        else Log::Error("the hero table has no row " + std::to_string(drop.id));
    }
    return heroes;
}

void RecruitRules::ShowInvitations(Ref<Label> count, Ref<Label> price) {
    Ref<PackageVo> stack = Data().packageModel->GetItemByTemplateId(Invitation);
    // Exactly one of the two labels is shown. The text of the price is not set here;
    // ZhaoMuPanel::UpdateView does that for its own label.
    count->GetNode()->Active(stack != nullptr);
    price->GetNode()->Active(!stack);
    if (stack) count->SetText(std::to_string(stack->num));
}
