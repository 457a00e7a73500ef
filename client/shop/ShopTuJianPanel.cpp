/*
 * Collects the equipment of one shop tab within a level range and lists it by suit. Create
 * browses, with a range that Show derives from the player's level; CreateChange picks, with a
 * range and callback from the caller. Both end in ShowDataGroup, which takes the sorted result of
 * Pieces, groups it and packs a row for each suit.
 */
#include "client/shop/ShopTuJianPanel.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticEquipPool.h"
#include "client/config/StaticShopPool.h"
#include "client/model/DataPool.h"
#include "client/model/RoleVo.h"
#include "client/prelude.h"
#include "client/shop/ShopGoods.h"
#include "client/shop/ShopPanel.h"
#include "client/ui/lists/ListTool.h"

namespace {
// Below this level the catalogue ends at fixed levels.
constexpr int BeginnerLevel = 30;
constexpr int BeginnerGear = 30, BeginnerSuits = 50;

constexpr std::pair<int, const char*> titles[] = {{ShopPanel::P_TAOZHUANG, "diwupi0112"},
                                                  {ShopPanel::P_WUJINBI, "diwupi0111"},
                                                  {ShopPanel::P_JJC, "diwupi0114"},
                                                  {ShopPanel::P_YUANZHENG, "diwupi0113"}};
}

// Clearing `func` first matters, since Show leaves the content alone while one is set.
void ShopTuJianPanel::Create(int type) {
    this->type = type;
    func = nullptr;
    param = {};
    Show();
}

// Draws through ShowDataGroup directly, because Show would return early once `func` is set and
// would otherwise replace this range and title.
void ShopTuJianPanel::CreateChange(int min, int max, CallBackFunctionWithObject func, Value param) {
    maxLevel = max;
    minLevel = min;
    this->func = func;
    this->param = param;
    type = ShopPanel::P_TAOZHUANG;
    txtTitle->SetText(Tr("zhuangbeiduihuan0001"));
    ShowDataGroup();
}

/// The manager calls it too, before a shop is chosen.
void ShopTuJianPanel::Show() {
    BasePanel::Show();
    // Type 0 means that no tab is chosen yet, and a picker has its content from CreateChange.
    if (type == 0 || func) return;
    const int level = Data().roleVo->level;
    const bool suits = type == ShopPanel::P_TAOZHUANG;
    minLevel = 0;
    // At level 29 suits reach 50 and other gear 30; at level 30 they reach 60 and 40.
    if (level < BeginnerLevel) maxLevel = suits ? BeginnerSuits : BeginnerGear;
    else maxLevel = level + (suits ? SuitLead : GearLead);
    for (const auto& [tab, key] : titles)
        if (tab == type) txtTitle->SetText(Tr(key));
    ShowDataGroup();
}

void ShopTuJianPanel::ShowDataGroup() {
    std::vector<RefList<StaticEquipVo>> suits;
    // Suits keep the order in which their first piece appears, so the one with the highest piece
    // leads, even if its other pieces are lower.
    for (const Ref<StaticEquipVo>& piece : *Pieces()) {
        auto suit =
            std::ranges::find(suits, piece->taozhuangId, [](auto& pieces) { return pieces->First()->taozhuangId; });
        // Inserting may move the vector's storage, so the iterator is taken anew. The list gets
        // its piece at once, which keeps First() valid for the next search.
        if (suit == suits.end()) suit = suits.insert(suit, New<List<Ref<StaticEquipVo>>>());
        (*suit)->Add(piece);
    }
    Ref<List<Value>> rows = NewList();
    for (const RefList<StaticEquipVo>& suit : suits) rows->Add(Pack(suit, func, param, scroller));
    ListTool::Fill(scroller, "UI/ShopPanel/ShopTuJianBar", rows);
    objEmpty->Active(rows->IsEmpty());
}

RefList<StaticEquipVo> ShopTuJianPanel::Pieces() {
    RefList<StaticEquipVo> pieces = NewList();
    for (const Ref<StaticShopVo>& goods : *Tables().staticShopPool->GetStaticDataVoByType(type)) {
        // Goods that yield no equipment are skipped; both ends of the level range are included.
        Ref<StaticEquipVo> piece = ShopGoods::EquipOf(goods);
        if (piece && piece->zhuangdeng >= minLevel && piece->zhuangdeng <= maxLevel) pieces->Add(piece);
    }
    pieces->Sort([this](const Ref<StaticEquipVo>& a, const Ref<StaticEquipVo>& b) { return Sort(a, b); });
    return pieces;
}

// A negative result puts `a` first: levels 60 and 50 give 50 - 60 = -10, so 60 leads. Suit and
// place rise instead.
int ShopTuJianPanel::Sort(Ref<StaticEquipVo> a, Ref<StaticEquipVo> b) {
    if (a->zhuangdeng != b->zhuangdeng) return b->zhuangdeng - a->zhuangdeng;
    if (a->taozhuangId != b->taozhuangId) return a->taozhuangId - b->taozhuangId;
    return a->warePos - b->warePos;
}
