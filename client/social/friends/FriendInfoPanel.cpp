/*
 * Compares another player's heroes with those of the player's own formation, one hero a side.
 * OnStart takes the other player's data from the data pool and picks the first own hero. ShowView
 * then redraws both sides from the two positions, and the arrow buttons change a position and call
 * it again. The pieces it gathers in equipVos0 and equipVos1 feed the suit lists and the clicks on
 * equipment.
 */
#include "client/social/friends/FriendInfoPanel.h"

#include "client/config/StaticEquipPool.h"
#include "client/config/StaticHeroPool.h"
#include "client/core/constants/ZhenYingDefine.h"
#include "client/core/resources/ResourceManager.h"
#include "client/equip/SuitAttributeBar.h"
#include "client/hero/HeroDefine.h"
#include "client/hero/widgets/HeroShuXing.h"
#include "client/hero/widgets/NowHeroInfo.h"
#include "client/model/BuZhenVo.h"
#include "client/model/DataPool.h"
#include "client/model/EquipVo.h"
#include "client/model/HeroModel.h"
#include "client/model/HeroVo.h"
#include "client/model/OtherRoleInfo.h"
#include "client/model/RoleVo.h"
#include "client/prelude.h"
#include "client/social/friends/FriendEquipCell.h"
#include "client/social/friends/FriendEquipComparePanel.h"
#include "client/ui/PanelId.h"
#include "client/ui/popups/EquipInfoPanel.h"

namespace {
constexpr int MainHeroIndex = 1;

// Gives null both for a slot past the end and for one that holds 0, so callers need no range check
// at the upper end.
Ref<HeroVo> OwnHeroAt(int slot) {
    Ref<List<int>> formation = Data().buzhenVo->poses;
    return slot < formation->Count() && formation->At(slot) != 0 ? Data().heroModel->GetHero(formation->At(slot))
                                                                 : nullptr;
}

bool IsMainHero(const Ref<HeroVo>& hero) { return hero && hero->templateId == HeroDefine::MainRole; }

void ShowHero(const Ref<HeroVo>& hero, const Ref<Image>& land, const Ref<NowHeroInfo>& summary,
              const Ref<HeroShuXing>& attributes) {
    Ref<StaticHeroVo> row = hero ? hero->GetTemplate() : nullptr;
    // The main hero takes background 0 whatever his template says, and so does a side without a
    // hero.
    int race = row && !IsMainHero(hero) ? row->zhongzu : 0;
    land->SetPicture(ResourceManager::instance->GetBigPic(ZhenYingDefine::GetZhongZuBg(race)));
    summary->GetNode()->Active(static_cast<bool>(row));
    attributes->GetNode()->Active(static_cast<bool>(row));
    if (!row) return;
    summary->Create(hero);
    attributes->Create(hero);
}

/// Gives the pieces by place.
RefList<EquipVo> ShowWorn(const Ref<HeroVo>& hero, const RefList<FriendEquipCell>& cells) {
    RefList<EquipVo> worn = NewList();
    for (const Ref<FriendEquipCell>& cell : *cells) {
        // Places count from 1, and the list holds one entry for each cell done so far, so the
        // first cell gets 1 and the eighth gets 8. This must precede `fits`, which compares with
        // cell->pos, and Create, which draws by it.
        cell->SetPos(worn->Count() + 1);
        auto fits = [&](const Ref<EquipVo>& piece) {
            Ref<StaticEquipVo> row = piece->GetTemplate();
            return row && row->warePos == cell->pos;
        };
        // Empty places are added as null too. That keeps the list's indexes equal to the cells'
        // indexes, on which EquipClick0 and EquipClick1 depend.
        worn->Add(hero ? hero->equips->Find(fits) : nullptr);
        cell->Create(worn->Last());
    }
    return worn;
}
}

void FriendInfoPanel::OnStart() {
    otherRoleVo = Data().otherRoleInfo;  // a relink forgets him
    for (const Ref<FriendEquipCell>& cell : *equips0)
        OnClick(Bind(this, &FriendInfoPanel::EquipClick0), cell->GetNode());
    for (const Ref<FriendEquipCell>& cell : *equips1)
        OnClick(Bind(this, &FriendInfoPanel::EquipClick1), cell->GetNode());
    // If the formation lacks this entry, the search starts from slot 0.
    nowHeroPos1 = std::max(Data().buzhenVo->poses->IndexOf(MainHeroIndex), 0);
    // That slot may be empty, so move on to one with a hero if the formation has any.
    if (!OwnHeroAt(nowHeroPos1)) StepOwnHero(1);
    OnClick(Bind(this, &FriendInfoPanel::BtnClick), btnLeft0, btnRight0, btnLeft1, btnRight1, shuXingInfo0->GetNode(),
            shuXingInfo1->GetNode());
    ShowView();
}

void FriendInfoPanel::ShowView() {
    txtName0->SetText(Literal(otherRoleVo->roleName));
    txtName1->SetText(Literal(Data().roleVo->roleName));
    if (nowHeroPos0 >= otherRoleVo->heros->Count()) nowHeroPos0 = 0;
    // Position 0 is still out of range for a player without heroes, hence the separate check for
    // an empty list.
    nowHeroVo0 = otherRoleVo->heros->IsEmpty() ? nullptr : otherRoleVo->heros->At(nowHeroPos0);
    nowHeroVo1 = OwnHeroAt(nowHeroPos1);
    // Set before ShowHero, which calls Create on this summary.
    heroInfo0->masterName = otherRoleVo->roleName;
    ShowHero(nowHeroVo0, bg0, heroInfo0, shuXingInfo0);
    ShowHero(nowHeroVo1, bg1, heroInfo1, shuXingInfo1);
    // The main hero's own plate says the same name.
    txtName0->GetNode()->Active(!IsMainHero(nowHeroVo0));
    txtName1->GetNode()->Active(!IsMainHero(nowHeroVo1));
    // Both lists must be renewed before the suits are drawn, because ShowSuitEquipView reads them.
    equipVos0 = ShowWorn(nowHeroVo0, equips0);
    equipVos1 = ShowWorn(nowHeroVo1, equips1);
    ShowSuitEquipView(0);
    ShowSuitEquipView(1);
}

void FriendInfoPanel::ShowSuitEquipView(int type) {
    int suits =
        SuitAttributeBar::Stack("UI/HeroPanel/New/Equip/SuitAttributeBar2", type == 0 ? ScrollViewFri : scrollViewMe,
                                150, type == 0 ? equipVos0 : equipVos1);
    (type == 0 ? objKongFir : objKongMe)->Active(suits == 0);
}

void FriendInfoPanel::BtnClick(Ref<Node> clicked) {
    // At least 1, so that the remainders below never divide by zero when the other player has no
    // heroes.
    int count = std::max(otherRoleVo->heros->Count(), 1);
    // Adding `count` keeps the value from going negative: from 0 of 5 heroes, (0 + 5 - 1) % 5
    // gives 4, the last.
    if (clicked == btnLeft0) nowHeroPos0 = (nowHeroPos0 + count - 1) % count;
    else if (clicked == btnRight0) nowHeroPos0 = (nowHeroPos0 + 1) % count;
    else if (clicked == btnLeft1) StepOwnHero(1);
    else if (clicked == btnRight1) StepOwnHero(-1);
    else {
        if (clicked->Get<HeroShuXing>()) Panels().Create(PANEL_ID::HeroShuXingPanel);
        return;
    }
    ShowView();
}

/// To the next slot with a hero, in one round at most.
void FriendInfoPanel::StepOwnHero(int step) {
    // With 6 slots, a step of -1 from slot 0 gives (0 + 6 - 1) % 6 = 5. The last try lands on the
    // starting slot again, so a lone hero stays chosen and a formation without heroes ends the
    // loop. With no slots the loop body never runs.
    int slots = Data().buzhenVo->poses->Count();
    for (int tried = 0; tried < slots; ++tried) {
        nowHeroPos1 = (nowHeroPos1 + slots + step) % slots;
        if (OwnHeroAt(nowHeroPos1)) return;
    }
}

void FriendInfoPanel::EquipClick0(Ref<Node> btn) {
    if (int place = equips0->IndexOf(btn->Get<FriendEquipCell>()); place >= 0) ShowEquip(place, equipVos0->At(place));
}

void FriendInfoPanel::EquipClick1(Ref<Node> btn) {
    if (int place = equips1->IndexOf(btn->Get<FriendEquipCell>()); place >= 0) ShowEquip(place, equipVos1->At(place));
}

void FriendInfoPanel::ShowEquip(int place, Ref<EquipVo> touched) {
    if (!touched) return;
    Ref<EquipVo> his = equipVos0->At(place), own = equipVos1->At(place);
    // A comparison needs a piece on both sides. Otherwise the touched piece, known to exist by
    // now, gets a card of its own.
    if (!his || !own) {
        if (Ref<EquipInfoPanel> card = Panels().Open<EquipInfoPanel>()) card->Create(touched, true);
    } else if (auto cards = Panels().Open<FriendEquipComparePanel>()) {
        cards->Create(otherRoleVo->roleName, Data().roleVo->roleName, his, own, otherRoleVo->level,
                      Data().roleVo->level);
    }
}
