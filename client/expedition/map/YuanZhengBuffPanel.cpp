/*
 * Shows the run's collected effects as cards, three to a row. The panel sorts a copy of the
 * model's list and feeds it to the scroller, each bar deals its row out to three icons, and each
 * icon joins the effect with its table row. Offered effects, which have no run data, use the
 * static half of the same card.
 */
#include "client/expedition/map/YuanZhengBuffPanel.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticYuanZhengBuffPool.h"
#include "client/expedition/map/Expedition.h"
#include "client/model/DataPool.h"
#include "client/model/YuanZhengModel.h"
#include "client/prelude.h"
#include "client/ui/lists/EndlessScrollView.h"
#include "client/ui/lists/GridRows.h"

namespace {
/// An effect that lasts so many steps stays for good, and can be had several times.
constexpr int Lasting = 99;
// The limit itself is still small: a value of 12 sorts with the small effects, 13 with the large
// ones.
constexpr int LargestSmallValue = 12;

const char* GroundOf(int type) {
    auto among = [type](std::initializer_list<int> types) { return std::ranges::count(types, type) > 0; };
    if (among({3, 6, 10, 11, 12})) return "migong (35)";
    if (among({1, 2, 8, 9})) return "migong (36)";
    return among({4, 5, 7}) ? "migong (37)" : "migong (38)";
}

Ref<StaticYuanZhengBuffVo> RowOf(const Ref<YuanZhengEftVo>& effect) {
    return effect ? Tables().staticYuanZhengBuffPool->GetStaticDataVo(effect->eftId) : nullptr;
}

bool IsLarge(const Ref<YuanZhengEftVo>& effect) {
    // An effect without a table row counts as small, so sorting never needs the row to exist.
    Ref<StaticYuanZhengBuffVo> row = RowOf(effect);
    return row && row->value > LargestSmallValue;
}
}

void YuanZhengBuffIcon::OnStart() {
    txtDesc->FontSize(GameMain::instance->nowLanguage == LanguageDefine::English ? 20 : 24);
}

void YuanZhengBuffIcon::Create(Ref<YuanZhengEftVo> effect) {
    // Must come first: CreateStatic clears both buffVo and txtRound, which are filled in below.
    CreateStatic(RowOf(effect));
    buffVo = effect;
    if (effect && effect->canBuShu >= Lasting) txtRound->SetText("×" + std::to_string(effect->num));
}

void YuanZhengBuffIcon::CreateStatic(Ref<StaticYuanZhengBuffVo> row) {
    buffVo = nullptr;
    staticVo = row;
    GetNode()->Active(static_cast<bool>(row));
    if (!row) return;
    txtRound->SetText("");
    Expedition::ShowEffect(row, txtDesc, imgIcon);
    imgdi->SpriteName(GroundOf(row->type));
}

void YuanZhengBuffBar::Create(Value row) {
    EndlessScrollerBar::Create(row);
    int place = 0;
    for (const Ref<YuanZhengBuffIcon>& icon : {buff0, buff1, buff2})
        icon->Create(GridRows::At(row, place++).As<YuanZhengEftVo>());
}

// The difference of two bools is the sort order: small against large gives 0 - 1 = -1, so the
// small one goes first, and two of a kind give 0.
int YuanZhengBuffPanel::SortBuff(Ref<YuanZhengEftVo> a, Ref<YuanZhengEftVo> b) { return IsLarge(a) - IsLarge(b); }

void YuanZhengBuffPanel::OnStart() {
    // Sorting works in place, so it gets a copy and the model's own order stays as it is.
    RefList<YuanZhengEftVo> effects = Data().yuanzhengModel->eftList->Copy();
    effects->Sort(SortBuff);
    objEmpty->Active(effects->IsEmpty());
    scroller->Remove();
    GridRows::Add(scroller, "UI/YuanZhengPanel/TempleOfTheLightPanel/YuanZhengBuffBar", effects, 3, 0);
    scroller->Init();
}
