/*
 * Edits a copy of one loadout page. Pieces move between tempVo, the working page, and tempPackage,
 * the list to choose from, and each change redraws the slots, the totals and the bag list. Show
 * builds both lists from the model's records and then draws through UpdateBody, while the popups
 * reach Toggle through the EquipConfig event. Saving sends the indexes of the pieces, and a
 * loadout response runs Show again. Create has to set the page first, as Show does nothing without
 * one.
 */
#include "client/equip/loadouts/EquipConfigInfoPanel.h"

#include "client/battle/SpineHeroView.h"
#include "client/config/StaticDataPool.h"
#include "client/config/StaticEquipPool.h"
#include "client/config/StaticEquipTaoZhuangPool.h"
#include "client/config/StaticHeroPool.h"
#include "client/core/constants/AttributeDefine.h"
#include "client/core/constants/EquipDefine.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/core/forms/AITool.h"
#include "client/equip/EquipLook.h"
#include "client/equip/EquipRules.h"
#include "client/equip/loadouts/EquipConfigBodyCell.h"
#include "client/equip/loadouts/EquipConfigEquipBar.h"
#include "client/equip/loadouts/EquipNameEditPanel.h"
#include "client/equip/wearing/HeroPanelEquipPosBar.h"
#include "client/hero/widgets/HeroLook.h"
#include "client/model/AttributeVo.h"
#include "client/model/DataPool.h"
#include "client/model/EquipModel.h"
#include "client/model/EquipSaveModel.h"
#include "client/model/EquipVo.h"
#include "client/model/HeroModel.h"
#include "client/model/HeroVo.h"
#include "client/net/EquipPackets.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"
#include "client/ui/lists/EndlessScrollView.h"
#include "client/ui/lists/GridRows.h"
#include "client/ui/lists/ListTool.h"

#include <cmath>
#include <map>

namespace {
using Editor = EquipConfigInfoPanel;

constexpr int MinRows = 4;
constexpr int FigureDepth = 3;

/// What one point of an attribute adds to a total.
struct Share {
    int attribute;
    float Editor::*total;
    float factor = 1;
};
// One attribute may feed several totals, so ChangeAdd walks the whole table instead of stopping at
// the first match. A liliang of 15 adds 15 to liliang, 85 to wugong (85.5 rounded down) and 3 to
// fafang.
constexpr Share shares[] = {
    {AttributeDefine::liliang, &Editor::liliang},
    {AttributeDefine::liliang, &Editor::wugong, 5.7f},
    {AttributeDefine::liliang, &Editor::fafang, 0.2f},
    {AttributeDefine::mingjie, &Editor::minjie},
    {AttributeDefine::mingjie, &Editor::sudu, 0.3f},
    {AttributeDefine::zhili, &Editor::zhili},
    {AttributeDefine::zhili, &Editor::fagong, 5.7f},
    {AttributeDefine::zhili, &Editor::fafang, 1.85f},
    {AttributeDefine::tizi, &Editor::tizhi},
    {AttributeDefine::tizi, &Editor::shengming, 34},
    {AttributeDefine::tizi, &Editor::fafang, 0.4f},
    {AttributeDefine::hp, &Editor::shengming},
    {AttributeDefine::skilllevel, &Editor::fagong},
    {AttributeDefine::defence, &Editor::wufang},
    {AttributeDefine::cri_percent, &Editor::baojilv},
    {AttributeDefine::speed, &Editor::sudu},
    {AttributeDefine::shifalv_percent, &Editor::shifalv},
    {AttributeDefine::attack, &Editor::wugong},
    {AttributeDefine::skill_defence, &Editor::fafang},
    {AttributeDefine::cri_kang, &Editor::kangbaolv},
    {AttributeDefine::renxing, &Editor::renxing},
    {AttributeDefine::renxing, &Editor::fafang, 0.4f},
};

// Pairs a sum with the label that shows it. A rate is printed with one decimal and a percent sign,
// the others as whole numbers.
struct Total {
    float Editor::*value;
    Ref<Label> Editor::*label;
    bool rate = false;
};
// ShowTotals both clears and prints by this table. A total that shares feeds but this table lacks
// would keep growing from one redraw to the next.
constexpr Total totals[] = {
    {&Editor::liliang, &Editor::txtLiLiang},
    {&Editor::minjie, &Editor::txtMinJie},
    {&Editor::zhili, &Editor::txtZhiLi},
    {&Editor::tizhi, &Editor::txtTiZhi},
    {&Editor::renxing, &Editor::txtRenXing},
    {&Editor::shengming, &Editor::txtShengMing},
    {&Editor::wugong, &Editor::txtWuGong},
    {&Editor::wufang, &Editor::txtWuFang},
    {&Editor::sudu, &Editor::txtSuDu},
    {&Editor::fagong, &Editor::txtFaGong},
    {&Editor::fafang, &Editor::txtFaFang},
    {&Editor::shifalv, &Editor::txtShiFaLv, true},
    {&Editor::kangbaolv, &Editor::txtKangBaoLv, true},
    {&Editor::baojilv, &Editor::txtBaoJiLv, true},
};

/// Two pieces cannot share a slot, and a two-handed weapon leaves no off hand.
bool Conflict(const Ref<StaticEquipVo>& a, const Ref<StaticEquipVo>& b) {
    // The two-handed rule is tested both ways round because either argument may be the weapon.
    return a->warePos == b->warePos || (EquipRules::IsTwoHanded(a) && b->wareType == EquipDefine::FUSHOU) ||
           (EquipRules::IsTwoHanded(b) && a->wareType == EquipDefine::FUSHOU);
}

/// The page and the bag each have a record of their own for the same piece.
Ref<EquipVo> SamePieceIn(const RefList<EquipVo>& pieces, const Ref<EquipVo>& wanted) {
    return pieces->Find([&](const Ref<EquipVo>& piece) { return piece->index == wanted->index; });
}
}

void EquipConfigInfoPanel::Hand(Ref<EquipVo> piece, bool wear) {
    Ref<Node> open = Panels().GetPanelById(PANEL_ID::EquipConfigInfoPanel);
    Ref<EquipSaveVo> working = open ? open->Get<Editor>()->tempVo : nullptr;
    // The event toggles, so it is raised only if the working copy differs from the wish; asking to
    // wear a piece that is already in would take it out. Without an open editor or a working copy
    // there is nothing to compare, and the event goes out regardless.
    if (!working || working->ContainEquip(piece) != wear) Events().CallEvent(GameEventTypeDefine::EquipConfig, piece);
}

void EquipConfigInfoPanel::OnStart() {
    OnClick(Bind(this, &Editor::ClickBtn), btnEditName, btnSave);
    listening.Add(GameEventTypeDefine::EquipConfig, Bind(this, &Editor::UpdateBody));
    listening.Add(Opcodes::RESPONSE_EQUIPSAVE, Bind(this, &Editor::Show));
    ShowPosBar();
}

void EquipConfigInfoPanel::Create(Ref<EquipSaveVo> page) {
    saveVo = page;
    Show({});
}

void EquipConfigInfoPanel::Show(Value) {
    if (!saveVo) return;
    // A relink brings new records, and the player has yet to save what he puts together.
    Ref<EquipSaveVo> page = Data().equipSaveModel->GetActive(saveVo->index);
    // Unsaved pieces are kept only if the model now has another object for this page. If it is
    // still the same object, the working copy is rebuilt from the saved page.
    RefList<EquipVo> unsaved = tempVo && page && page != saveVo ? tempVo->equips : nullptr;
    if (page) saveVo = page;
    inputName->SetText(EquipLook::PageName(saveVo->pageName));
    ShowWearer();
    tempPackage = EquipRules::Known(Data().equipModel->items);
    tempVo = New<EquipSaveVo>();
    tempVo->index = saveVo->index;
    tempVo->pageName = saveVo->pageName;
    tempVo->equips = EquipRules::Known(saveVo->equips);
    // Has to follow the rebuilding of both lists, because it compares the old pieces with the new
    // page and takes their records from the new bag.
    if (unsaved) TakeOver(unsaved);
    UpdateBody({});
}

void EquipConfigInfoPanel::ShowWearer() {
    // Show may run many times, and each run makes a new figure, so the former one has to go first.
    if (heroView) heroView->GetNode()->Destroy();
    heroView = nullptr;
    Ref<HeroVo> wearer = Data().heroModel->GetEquipSaveHero(saveVo->index);
    Ref<StaticHeroVo> row = wearer ? wearer->GetTemplate() : nullptr;
    txtNowWare->SetText(EquipLook::WearerName(wearer));
    groupHero->Active(static_cast<bool>(row));
    // Without a wearer, or without his template, the figure's group is hidden and bg keeps its
    // last picture.
    if (!row) return;
    heroView = Make<SpineHeroView>(groupHero);
    heroView->Create(row->templeteId, 1, wearer->pifuId);
    heroView->ChangeRanderQ(FigureDepth);
    bg->SetPicture(HeroLook::Background(row));
}

// ---- the working copy

void EquipConfigInfoPanel::UpdateBody(Value piece) {
    if (!tempVo) return;
    // Show passes an empty value, which toggles nothing and leads straight to the redraw. The row
    // is tested here because Conflict reads the templates without a check of its own.
    if (Ref<EquipVo> toggled = piece.As<EquipVo>(); EquipLook::RowOf(toggled)) Toggle(toggled);
    EquipConfigBodyCell::ShowPage(equips, tempVo, true);
    ShowTotals();
    UpdatePackage();
}

// A piece that the page already holds goes back to the bag, and nothing else moves. Otherwise
// whatever conflicts with it makes way first: a two-handed weapon can push out both the old weapon
// and the off hand.
void EquipConfigInfoPanel::Toggle(Ref<EquipVo> piece) {
    if (Ref<EquipVo> held = SamePieceIn(tempVo->equips, piece)) return MoveToBag(held);
    // Runs backwards because MoveToBag takes out the element at i; a forward loop would skip the
    // one that slides into its place.
    for (int i = tempVo->equips->Count() - 1; i >= 0; --i)
        if (Conflict(piece->GetTemplate(), tempVo->equips->At(i)->GetTemplate())) MoveToBag(tempVo->equips->At(i));
    // The bag may hold another object for this piece, so its record is looked up by index before
    // the removal.
    tempPackage->Remove(SamePieceIn(tempPackage, piece));
    tempVo->equips->Add(piece);
}

// If the saved page holds A and B and the unsaved pieces were B and C, A goes to the bag, B stays,
// and C comes in if the bag has it. C enters as the bag's record, not as the old one.
void EquipConfigInfoPanel::TakeOver(RefList<EquipVo> pieces) {
    // Walks a copy, since MoveToBag shortens the list itself.
    for (const Ref<EquipVo>& saved : *tempVo->equips->Copy())
        if (!SamePieceIn(pieces, saved)) MoveToBag(saved);
    for (const Ref<EquipVo>& piece : *pieces) {
        // Toggle would take out a piece that is already in the page.
        if (SamePieceIn(tempVo->equips, piece)) continue;
        if (Ref<EquipVo> present = SamePieceIn(tempPackage, piece)) Toggle(present);
    }
}

void EquipConfigInfoPanel::MoveToBag(Ref<EquipVo> held) {
    tempVo->equips->Remove(held);
    // The bag may already list this piece with a record of its own, and adding the page's record
    // too would show it twice.
    if (!SamePieceIn(tempPackage, held)) tempPackage->Add(held);
}

void EquipConfigInfoPanel::ShowTotals() {
    for (const Total& total : totals) this->*total.value = 0;
    for (const Ref<EquipVo>& piece : *tempVo->equips) ChangeAdd(piece->attributes, true, piece->strengLevel);
    // With ifFirst false the level has no effect, so suit bonuses enter without growth.
    ChangeAdd(SuitBonuses(), false, 1);
    for (const Total& total : totals) {
        float value = this->*total.value;
        (this->*total.label)
            ->SetText("+" + (total.rate ? Number::ToFixed(value, 1) + "%" : Number::ToText(Number::ToLong(value))));
    }
}

RefList<AttributeVo> EquipConfigInfoPanel::SuitBonuses() {
    // Pieces whose suit id is 0 are left out of the count.
    std::map<int, int> counts;
    for (const Ref<EquipVo>& piece : *tempVo->equips)
        if (int suitId = piece->GetTemplate()->taozhuangId) ++counts[suitId];

    RefList<AttributeVo> bonuses = NewList();
    for (auto [suitId, count] : counts) {
        Ref<StaticEquipTaoZhuangVo> suit = Tables().staticEquipTaoZhuangPool->GetStaticDataVo(suitId);
        if (!suit) continue;
        // Rises by one with each entry of the list, even a missing one, so att2 needs 2 pieces and
        // att8 needs 8. Bonuses add up: three pieces of a suit give att2 and att3 together.
        int needed = 2;
        for (const auto& bonus : {suit->att2, suit->att3, suit->att4, suit->att5, suit->att6, suit->att7, suit->att8})
            if (count >= needed++ && bonus) bonuses->AddAll(bonus);
    }
    return bonuses;
}

/// Each share is rounded down by itself, in single precision.
void EquipConfigInfoPanel::ChangeAdd(RefList<AttributeVo> atts, bool ifFirst, int level) {
    for (int i = 0; i < atts->Count(); ++i) {
        // Only the first attribute of the list grows, so its order matters. At level 50 a first
        // value of 101 becomes 151.5 and adds 151 where the factor is 1. Since the rounding is
        // done for each share, two pieces with 15 liliang give 85 + 85 = 170 wugong, not 171.
        float growth = ifFirst && i == 0 ? 1 + static_cast<float>(level) * 0.01f : 1;
        float value = growth * static_cast<float>(atts->At(i)->attValue);
        for (const Share& share : shares)
            if (share.attribute == atts->At(i)->attLogic) this->*share.total += std::floor(value * share.factor);
    }
}

// ---- the bag

void EquipConfigInfoPanel::UpdatePackage() {
    // The filter strip already reaches this from OnStart, when there may be no page yet.
    if (!saveVo) return;
    // For all slots the list is tempPackage itself, so the sort below reorders the bag in place.
    RefList<EquipVo> shown = nowSortPos == FilterBar::All ? tempPackage : GetEquipByPos(tempPackage, nowSortPos);
    shown->Sort(AITool::SortEquip);
    ListTool::Refill(myscroller, [&] {
        GridRows::Add(myscroller, "UI/HeroPanel/EquipConfig/EquipConfigEquipBar", shown, EquipConfigEquipBar::Columns,
                      MinRows, saveVo);
    });
}

RefList<EquipVo> EquipConfigInfoPanel::GetEquipByPos(RefList<EquipVo> allEquips, int warePos) {
    return EquipRules::InSlot(allEquips, warePos);
}

void EquipConfigInfoPanel::ShowPosBar() {
    HeroPanelEquipPosBar::FillSlots(tsScroller);
    SpringOnFinished(FilterBar::All);
    tsScroller->panel->AddClipMove(Bind(this, &Editor::OnClicpMove));
}

void EquipConfigInfoPanel::OnClicpMove(Ref<ClipPanel>) {
    // A result of 0 leaves the filter alone, while the -1 that stands for all slots is nonzero and
    // passes.
    if (int position = FilterBar::Arrived(tsScroller, tsSelect, nowSortPos)) SpringOnFinished(position);
}

void EquipConfigInfoPanel::SpringOnFinished(int position) {
    nowSortPos = position;
    FilterBar::Mark(tsScroller, nowSortPos);
    // What is chosen shows from its start.
    myscroller->Remove();
    myscroller->Init();
    UpdatePackage();
}

// ---- buttons

void EquipConfigInfoPanel::ClickBtn(Ref<Node> clicked) {
    if (!tempVo) return;
    if (clicked == btnEditName) {
        // A rename takes three steps: the button of the edit panel calls OnEditCall, which has the
        // name confirmed, and ChangeName then sends it. The panel is kept in editPanel so that the
        // later steps can reach what the player typed.
        editPanel = EquipNameEditPanel::OpenToRename(btnEditName->WorldPosition(), Bind(this, &Editor::OnEditCall));
    } else if (clicked == btnSave) {
        Send<EquipSavePacket>(EquipSavePacket::ChangeEquips, tempVo->index, "", EquipRules::Indexes(tempVo->equips));
        Events().CallEvent(GameEventTypeDefine::ShowConfigFlyEft, this);
    }
}

void EquipConfigInfoPanel::OnEditCall(Value) {
    if (editPanel) editPanel->ConfirmName(Bind(this, &Editor::ChangeName));
}

void EquipConfigInfoPanel::ChangeName(Value) {
    // Works on the saved page and goes out at once, without waiting for btnSave.
    if (editPanel) editPanel->Rename(saveVo);
}
