/*
 * Runs the equipment tab: the worn pieces, the bag with its slot filter, and the buttons for
 * dressing, strengthening and loadouts. Buttons mostly send a request and leave the slots alone;
 * the hero report that follows reaches ShowView, which redraws them through UpdateEquip. The bag
 * has its own path, from the package event or a filter change into UpdatePackage. Two flags steer
 * the drawing: ifShowFly lets leaving pieces fly, and moveToTop sends the bag back to its start.
 * The suit popup compares the rows about to be put on with those held by the cells.
 */
#include "client/equip/wearing/HeroPanelEquipComponent.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticEquipPool.h"
#include "client/config/StaticEquipTaoZhuangPool.h"
#include "client/core/Any.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/core/forms/AITool.h"
#include "client/core/resources/ResourceManager.h"
#include "client/equip/EquipLook.h"
#include "client/equip/EquipRules.h"
#include "client/equip/cells/HeroEquipBar.h"
#include "client/equip/loadouts/EquipConfigPanel.h"
#include "client/equip/loadouts/EquipConfigTip.h"
#include "client/equip/loadouts/EquipNameEditPanel.h"
#include "client/equip/wearing/BagOrder.h"
#include "client/equip/wearing/EquipBodyCell.h"
#include "client/equip/wearing/HeroEquipInfoPanel.h"
#include "client/equip/wearing/HeroPanelEquipPosBar.h"
#include "client/equip/wearing/TaoZhuangTipPanel.h"
#include "client/equip/wearing/YiJianEquip.h"
#include "client/hero/AnsweredRequest.h"
#include "client/hero/HeroPanel.h"
#include "client/hero/OwnHeroes.h"
#include "client/model/DataPool.h"
#include "client/model/EquipModel.h"
#include "client/model/EquipSaveModel.h"
#include "client/model/EquipVo.h"
#include "client/model/FubenModel.h"
#include "client/model/HeroVo.h"
#include "client/net/EquipPackets.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/stage/StageRules.h"
#include "client/tasks/GuideManager.h"
#include "client/ui/PanelId.h"
#include "client/ui/audio/AudioManager.h"
#include "client/ui/lists/EndlessScrollView.h"
#include "client/ui/lists/GridRows.h"
#include "client/ui/lists/ListTool.h"
#include "engine/ui/InputField.h"

namespace {
constexpr int GuideId = static_cast<int>(PANEL_ID::HeroPanel);
constexpr int LoadoutStage = 500;
constexpr int MinRows = 4;
// Above the hero panel's depth.
constexpr int BagDepth = 101, StripDepth = 102, TopDepth = 103;
/// For `EquipStrengPacket`: every worn piece, as far as it goes.
constexpr int AllPieces = -1, AllLevels = -1;

/// The requests whose answers the slots follow. The first kind also brings up the overview.
constexpr int ValueRequests[] = {Opcodes::REQUEST_EQUIP_STRENG, Opcodes::REQUEST_HERO_EQUIP,
                                 Opcodes::REQUEST_YIJIAN_EQUIP};
constexpr int OtherRequests[] = {Opcodes::REQUEST_EQUIP_SUO, Opcodes::REQUEST_EQUIP_STRENGSUO,
                                 Opcodes::REQUEST_EQUIPSAVE_USE, Opcodes::REQUEST_EQUIPXILIAN};

// Four places to a row, counted from 0. Number 5 is column 1 of row 1: x = 45 + 115 = 160, y =
// -100 - 133 = -233.
Vector3 FlyGridPlace(int number) {
    return {static_cast<float>(45 + 115 * (number % 4)), static_cast<float>(-100 - 133 * (number / 4))};
}

/// The suit piece of the highest grade; the earliest of equals.
Ref<StaticEquipVo> LeadingSuitPiece(const RefList<StaticEquipVo>& rows) {
    // The comparison starts from 0, so a suit piece of grade 0 never leads. With grades 60, 80, 80
    // the second row wins, because a later equal is not greater. None is returned when no suit
    // piece qualifies.
    Ref<StaticEquipVo> leader;
    for (const Ref<StaticEquipVo>& row : *rows)
        if (row->taozhuangId != 0 && row->zhuangdeng > (leader ? leader->zhuangdeng : 0)) leader = row;
    return leader;
}

int CountOfSuit(const RefList<StaticEquipVo>& rows, int suitId) {
    int count = 0;
    for (const Ref<StaticEquipVo>& row : *rows) count += row->taozhuangId == suitId;
    return count;
}
}

void HeroPanelEquipComponent::OnStart() {
    OnClick(Bind(this, &HeroPanelEquipComponent::BtnClick), btnEquipInfo, btnEquipSave, btnEquipSaveNew, btnEquipConfig,
            btnYiJianShengJi, btnYiJianEquip, btnYiJianXieXia);
    listening.Add(Opcodes::RESPONSE_ROLE_HERO_INFO, Bind(this, &HeroPanelEquipComponent::ShowView));
    listening.Add(GameEventTypeDefine::EquipPackageUpdate, Bind(this, &HeroPanelEquipComponent::UpdatePackage));
    listening.Add(Opcodes::RESPONSE_FUBEN, Bind(this, &HeroPanelEquipComponent::UpdateFuBen));
    listening.Add(GameEventTypeDefine::ShowTaoZhuangTip, Bind(this, &HeroPanelEquipComponent::ShowTaoZhuangTip));
    for (const Ref<Node>& button : {btnYiJianEquip, btnYiJianShengJi})
        GuideManager::Instance()->AddGuideBtns(GuideId, button);
    // Also draws the bag for the first time, since choosing the filter ends in UpdatePackage.
    ShowPosBar();
}

void HeroPanelEquipComponent::Create(Ref<HeroVo> hero, int depth) {
    // The three layers keep their order at whatever depth the hero panel has: at 10 they get 111,
    // 112 and 113, with the top panel over strip and bag.
    equipScrollView->panel->Depth(depth + BagDepth);
    tabScrollView->panel->Depth(depth + StripDepth);
    topPanel->Depth(depth + TopDepth);
    // Showing a hero afresh is no change of equipment, so nothing should fly. UpdateEquip sets the
    // flag again once it has drawn.
    ifShowFly = false;
    nowHero = hero;
    UpdateEquip({});
    moveToTop = false;
}

void HeroPanelEquipComponent::UpdateZhuangBeiPt(bool show) { zhuangbeiPt->Active(show); }

void HeroPanelEquipComponent::ShowGuideTip() {}

// ---- what the hero wears

void HeroPanelEquipComponent::ShowView(Value heroReport) {
    int request = AnsweredRequest(heroReport);
    bool changesValues = std::ranges::count(ValueRequests, request) > 0;
    // True when the pool has a new object for this hero. The slots must then be redrawn whatever
    // the request was, as they still hold the old one.
    bool relinked = nowHero != OwnHeroes::Current(nowHero);
    // Hero reports answer many kinds of request; those that do not touch the equipment end here
    // and leave the slots as they are.
    if (!changesValues && !relinked && std::ranges::count(OtherRequests, request) == 0) return;
    moveToTop = false;
    UpdateEquip({});
    // The tab also listens while it is hidden or behind the loadouts, and the overview belongs to neither screen.
    if (changesValues && GetNode()->Active() && !Panels().GetPanelById(PANEL_ID::EquipConfigPanel)) OpenOverview();
}

void HeroPanelEquipComponent::UpdateEquip(Value) {
    if (!nowHero) return;
    nowHero = OwnHeroes::Current(nowHero);
    for (const Ref<EquipBodyCell>& cell : *equips)
        cell->Create(EquipRules::FirstInSlot(nowHero->equips, cell->pos), nowHero, ifShowFly);
    ifShowFly = true;
    // Comes after the loop because it reads the row held by the weapon's cell. The weapon is first
    // in the list and the off hand last.
    equips->Last()->Lock(EquipRules::IsTwoHanded(equips->First()->staticEquipVo));
    ShowSaveButtons();
}

// Read from the cells, not from the hero, so the result is what the last UpdateEquip showed.
RefList<StaticEquipVo> HeroPanelEquipComponent::WornTemplates() {
    RefList<StaticEquipVo> rows = NewList();
    for (const Ref<EquipBodyCell>& cell : *equips)
        if (cell->staticEquipVo) rows->Add(cell->staticEquipVo);
    return rows;
}

void HeroPanelEquipComponent::ShowTaoZhuangTip(Value templates) {
    // The plane war's formation posts its cells under the same event number.
    if (!templates.As<ListBase>()) return;
    RefList<StaticEquipVo> putOn = templates.Convert<RefList<StaticEquipVo>>();
    Ref<StaticEquipVo> leader = LeadingSuitPiece(putOn);
    // Nothing that is being put on belongs to a suit, so there is nothing to announce.
    if (!leader) return;
    int suitId = leader->taozhuangId;
    Ref<StaticEquipTaoZhuangVo> suit = Tables().staticEquipTaoZhuangPool->GetStaticDataVo(suitId);
    if (!suit) return Log::Error("the suit table has no row " + Number::ToText(suitId));

    RefList<StaticEquipVo> worn = WornTemplates(), together = putOn->Copy();
    // A row found in both lists is counted once.
    for (const Ref<StaticEquipVo>& row : *worn)
        if (!putOn->Contains(row)) together->Add(row);
    int last = CountOfSuit(worn, suitId), now = CountOfSuit(together, suitId);
    if (now <= last) return;
    Ref<TaoZhuangTipPanel> popup = Panels().Open<TaoZhuangTipPanel>();
    // The popup refuses when not even the smallest bonus of the suit is reached; the slots are
    // then left unmarked.
    if (popup && popup->Create(leader, suit, last, now)) MarkSuitSlots(together, suitId);
}

void HeroPanelEquipComponent::MarkSuitSlots(RefList<StaticEquipVo> pieces, int suitId) {
    // Slots are matched by the row's warePos and not by what the cells show, because the new
    // pieces are not in the cells yet.
    for (const Ref<StaticEquipVo>& row : *pieces)
        for (const Ref<EquipBodyCell>& cell : *equips)
            if (row->taozhuangId == suitId && row->warePos == cell->pos)
                Make("Effects/TaoZhuanJiHuo/taozhuangIcon", cell->GetNode());
}

// ---- the bag

void HeroPanelEquipComponent::UpdatePackage(Value update) {
    // An empty list is built and sorted even without a payload, which is how the first draw gets
    // its pieces. After that the order on screen is carried over, and a full sort happens again
    // only once the list has run empty.
    if (allEquips->IsEmpty()) {
        allEquips = EquipRules::Known(Data().equipModel->items);
        allEquips->Sort(AITool::SortEquip);
    } else if (!update.IsNone()) {
        allEquips = BagOrder::Kept(allEquips, Data().equipModel->items);
        BagOrder::Merge(allEquips, Data().equipModel->items);
    }
    RefList<EquipVo> shown = nowSortPos == FilterBar::All ? allEquips : GetEquipByPos(allEquips, nowSortPos);
    // One spare row below the pieces, and never fewer than four. If the pieces need 2 rows, 2 + 1
    // = 3 is raised to 4; if they need 6, there are 7.
    int rows = std::max(MinRows, GridRows::Needed(shown->Count(), HeroEquipBar::Columns) + 1);
    ListTool::Refill(equipScrollView, moveToTop ? Scroll::ToStart : Scroll::KeepPosition, [&] {
        GridRows::Add(equipScrollView, "UI/HeroPanel/HeroEquipBar", shown, HeroEquipBar::Columns, rows, this);
    });
}

RefList<EquipVo> HeroPanelEquipComponent::GetEquipByPos(RefList<EquipVo> pieces, int position) {
    return EquipRules::InSlot(pieces, position);
}

void HeroPanelEquipComponent::ShowPosBar() {
    HeroPanelEquipPosBar::FillSlots(tabScrollView);
    SpringOnFinished(FilterBar::All);
    // Added last, so that moves during the fill and the first choice do not reach OnClicpMove.
    tabScrollView->panel->AddClipMove(Bind(this, &HeroPanelEquipComponent::OnClicpMove));
}

void HeroPanelEquipComponent::OnClicpMove(Ref<ClipPanel>) {
    // Zero means that there is no new position to take. FilterBar::All is not zero and so passes
    // as a choice like any slot.
    if (int position = FilterBar::Arrived(tabScrollView, tsSelect, nowSortPos)) SpringOnFinished(position);
}

void HeroPanelEquipComponent::SpringOnFinished(int position) {
    nowSortPos = position;
    FilterBar::Mark(tabScrollView, nowSortPos);
    // Holds for this one refill: a new filter starts at the top, while later changes of the bag
    // keep the place the player scrolled to.
    moveToTop = true;
    UpdatePackage({});
    moveToTop = false;
}

// ---- buttons

void HeroPanelEquipComponent::BtnClick(Ref<Node> clicked) {
    if (!nowHero) return;
    if (clicked == btnEquipInfo) OpenOverview();
    else if (clicked == btnEquipConfig) OpenLoadouts();
    else if (clicked == btnYiJianShengJi) StrengthenAll();
    else if (clicked == btnYiJianEquip) EquipBest();
    else if (clicked == btnYiJianXieXia) Send<HeroYiJianEquipPacket>(nowHero->index, HeroYiJianEquipPacket::DOWN_EQUIP);
    else if (clicked == btnEquipSave || clicked == btnEquipSaveNew) {
        // Index 0 means that the hero is bound to no loadout page, so saving has to create one and
        // needs a name first.
        if (nowHero->savePageIndex != 0) SaveIntoBoundPage();
        else AskForNewPageName();
    }
}

void HeroPanelEquipComponent::OpenOverview() {
    Ref<HeroEquipInfoPanel> overview = Panels().Open<HeroEquipInfoPanel>();
    if (!overview) return;
    overview->Create(nowHero);
    // The report that brings the overview up has started the ribbon of the power gained just before.
    if (Ref<Node> ribbon = Panels().GetPanelById(PANEL_ID::LevelUpAnimPanel)) {
        Ref<ClipPanel> layer = ribbon->Get<ClipPanel>();
        // The ribbon is only ever raised. With the overview reaching 150, a ribbon at 120 goes to
        // 151 and one at 200 stays.
        layer->Depth(std::max(layer->Depth(), overview->GetMaxDepth() + 1));
    }
}

void HeroPanelEquipComponent::StrengthenAll() {
    AudioManager::instance->PlayYinXiao("10_YiJianStrengthen");
    Send<EquipStrengPacket>(AllPieces, nowHero->index, AllLevels);
    Events().CallEvent(GameEventTypeDefine::YiJianEquipUp, this);
}

void HeroPanelEquipComponent::EquipBest() {
    AudioManager::instance->PlayYinXiao("8_YiJianEquip");
    HeroPanel::ifZhuangBeiClick = true;
    New<YiJianEquip>(nowHero)->Equip();
}

// ---- loadouts

bool HeroPanelEquipComponent::LoadoutsAreLocked() {
    // Both conditions must hold: at 500 loadouts are still locked and at 501 they open, but a
    // single page with a piece in it opens them at any level.
    return Data().fubenModel->guajiLevel <= LoadoutStage &&
           !Any(Data().equipSaveModel->cells, [](const Ref<EquipSaveVo>& page) { return !page->equips->IsEmpty(); });
}

Ref<EquipSaveVo> HeroPanelEquipComponent::BoundPage() {
    return Data().equipSaveModel->GetActive(nowHero->savePageIndex);
}

bool HeroPanelEquipComponent::WearsExactly(Ref<EquipSaveVo> page) {
    // The count is needed besides the comparison: a hero wearing three pieces of a page of five
    // has nothing that the page lacks, yet 3 and 5 differ. A missing page never matches.
    return page && page->equips->Count() == nowHero->equips->Count() &&
           BagOrder::Without(nowHero->equips, page->equips)->IsEmpty();
}

void HeroPanelEquipComponent::ShowSaveButtons() {
    bool bound = nowHero->savePageIndex != 0;
    btnEquipSaveNew->Active(!bound);
    btnEquipSave->Active(bound && !WearsExactly(BoundPage()));
    // Must come last, since it hides both buttons again while loadouts are locked.
    UpdateFuBen({});
}

void HeroPanelEquipComponent::HideSaveButtons() {
    btnEquipSave->Active(false);
    btnEquipSaveNew->Active(false);
}

void HeroPanelEquipComponent::UpdateFuBen(Value) {
    bool locked = LoadoutsAreLocked();
    // Only hides; showing the buttons is left to ShowSaveButtons, which knows whether a page is
    // bound.
    if (locked) HideSaveButtons();
    AITool::SetImgGrey(btnEquipConfig, locked);
}

void HeroPanelEquipComponent::OpenLoadouts() {
    if (LoadoutsAreLocked()) return Tip(StageRules::LockedText(LoadoutStage));
    if (auto loadouts = Panels().Open<EquipConfigPanel>()) loadouts->Create(nowHero);
}

void HeroPanelEquipComponent::SaveIntoBoundPage() {
    Send<EquipSaveHeroPacket>(EquipSaveHeroPacket::UPDATE, nowHero->savePageIndex, nowHero->index);
    Tip(Tr("diqipi0115"));
    // Done at once, without waiting for the answer, so that a second click cannot send the same
    // save again.
    HideSaveButtons();
    equipConfigTip->Create(Tr("diqipi0119"));
    if (Ref<EquipSaveVo> page = BoundPage()) FlyReplacedPieces(page);
}

void HeroPanelEquipComponent::FlyReplacedPieces(Ref<EquipSaveVo> page) {
    int flying = 0;
    // Takes the pieces that the page holds and the hero does not wear. Each gets the next grid
    // place, and they fly inside topPanel, above the bag.
    for (const Ref<EquipVo>& piece : *EquipRules::Known(BagOrder::Without(page->equips, nowHero->equips)))
        EquipLook::Fly(topPanel->GetNode(), ResourceManager::instance->GetEquipIcon(piece->GetTemplate()->icon),
                       btnEquipSaveNew->WorldPosition(), scrollerPosTs->ToWorld(FlyGridPlace(flying++)));
}

void HeroPanelEquipComponent::AskForNewPageName() {
    int page = Data().equipSaveModel->GetEmptyConfig();
    // Page 0 stands for no free page; the player gets a tip and no name is asked for.
    if (page == 0) return Tip(Tr("diqipi0120"));
    editPanel = Panels().Open<EquipNameEditPanel>(PANEL_ID::EquipNameEditPanel1);
    if (!editPanel) return;
    editPanel->CreateEdit(btnEquipSaveNew->WorldPosition(), Bind(this, &HeroPanelEquipComponent::OnEditCall), {},
                          Tr("diqipi0121", page));
    editPanel->groupRename->Position({2, 5.4f});
}

void HeroPanelEquipComponent::OnEditCall(Value) {
    if (!editPanel) return;
    std::string name = editPanel->inputName->GetValue();
    // The name panel stays open here, so the player can type a name and confirm again.
    if (name.empty()) return Tip(Tr("diqipi0124"));
    // The free page is looked up again at this moment rather than kept from when the panel opened.
    Send<EquipSaveHeroPacket>(EquipSaveHeroPacket::ADD, Data().equipSaveModel->GetEmptyConfig(), nowHero->index, name);
    Panels().DestroyInt(editPanel->intPanelId);
    Tip(Tr("diqipi0123"));
    HideSaveButtons();
}
