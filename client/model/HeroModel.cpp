/*
 * Holds the player's heroes and decides which of them are free for a given use. Server messages
 * change cells, and the two lists of unassigned heroes are adjusted along with it. Those lists are
 * a cache: updateNoShangZhen marks them as stale, and GetNoShangZhenHero rebuilds them on the next
 * request for heroes outside all formations. IsFree does not use the cache; it checks a hero
 * against a table of conditions, the formations, the collection halls and the explorations.
 */
#include "client/model/HeroModel.h"

#include "client/core/constants/GameEventTypeDefine.h"
#include "client/hero/HeroDefine.h"
#include "client/model/BuZhenVo.h"
#include "client/model/DataPool.h"
#include "client/model/FubenModel.h"
#include "client/model/HeroTuJianGuanModel.h"
#include "client/model/HeroVo.h"
#include "client/model/RoleVo.h"
#include "client/model/TanSuoModel.h"
#include "client/net/HeroPackets.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"
#include "client/ui/TapShield.h"

namespace {
// Not the same as BuZhenVo::ALL: here formations are not looked at, while ALL demands a hero who
// stands in none.
constexpr int NoFormation = -2;

/// What a hero may be and still be free.
constexpr struct Conditions {
    // A new HeroUse needs its own row, because IsFree dereferences the row it finds without a
    // check.
    HeroUse use;
    int outside;  // of this formation
    // True lets such a hero through, false rules him out. A locked hero may therefore fight but
    // cannot be given up.
    bool locked, exploring, material, mainRole;
    bool unknown;  // to the hero table: nobody could see what he is worth
} conditions[] = {{HeroUse::Fight, NoFormation, true, true, true, true, true},
                  {HeroUse::Explore, NoFormation, true, false, false, false, true},
                  {HeroUse::SitInHall, BuZhenPacket::ID_NORMAL, false, false, true, false, true},
                  {HeroUse::Assist, BuZhenVo::ALL, false, true, true, true, true},
                  {HeroUse::RaiseLevel, BuZhenVo::ALL, false, false, true, false, false},
                  {HeroUse::GiveUp, BuZhenVo::ALL, false, false, false, false, false}};

/// Neither in that formation nor in a collection hall, which nobody leaves for anything.
bool IsOutside(const Ref<HeroVo>& hero, int sysId) {
    return (sysId == NoFormation || Data().buzhenVo->GetHeroPos(hero->index, sysId) < 0) &&
           !Data().heroTuJianGuanModel->HadHero(hero->index);
}
}

void HeroModel::UpdateHero(Ref<Json> message) {
    RefList<HeroVo> risen = NewList();
    Ref<Json> heros = JsonReader(message).Items("heros");
    for (int i = 0, count = heros->Count(); i < count; ++i) {
        Ref<Json> sent = heros->At(i);
        Ref<HeroVo> hero = GetHero(sent->Int("index"));
        const bool isNew = !hero;
        // A hero is created when his index is not known yet. His lists are filled only after
        // Update, once he has his data.
        if (isNew) {
            hero = New<HeroVo>();
            hero->newHero = bl;
        }
        // Must be read before Update overwrites it, since only a change of the lock moves a hero
        // between the lists. A new hero starts unlocked, so one who arrives locked is added to
        // both lists below and then taken out of the second.
        const bool wasLocked = hero->suo;
        hero->Update(sent);
        if (isNew) {
            cells->Add(hero);
            noShangZhenHero->Add(hero);
            noShangZhenHeroNoLock->Add(hero);
        }
        if (hero->suo && !wasLocked) noShangZhenHeroNoLock->Remove(hero);
        // One who stands in a formation may be unlocked too; that does not make him free.
        if (wasLocked && !hero->suo && IsOutside(hero, BuZhenVo::ALL)) noShangZhenHeroNoLock->Add(hero);
        // A new hero never gets here, because his first report has nothing to be compared with.
        if (hero->ifLevelUp) risen->Add(hero);
    }
    // Answers to a request name it; the list at the login does not.
    if (message->Int("rId") == 0) bl = true;
    if (!risen->IsEmpty()) TellLevelUp(risen);
}

void HeroModel::TellLevelUp(RefList<HeroVo> risen) {
    // The event goes out for any hero who rose; the panel below is for the main role only.
    const bool mainRole = bool(risen->Find([](auto& hero) { return hero->isMainRole; }));
    Events().CallEvent(GameEventTypeDefine::ShowLevelUp, mainRole);
    if (!mainRole) return;
    const int roleLevel = Data().roleVo->level;
    // Opens at role levels 30, 40, 50 and so on, but not at 35, and at no level while guajiLevel
    // is below 31.
    if (Data().fubenModel->guajiLevel >= 31 && roleLevel >= 30 && roleLevel % 10 == 0)
        TapShield::Cover(Panels().Create(PANEL_ID::ShopLevelUpPanel));
}

void HeroModel::LianHuaHero(Ref<Json> message) {
    Ref<Json> indexs = JsonReader(message).Items("indexs");
    for (int i = 0; i < indexs->Count(); ++i) {
        Ref<HeroVo> hero = GetHero(indexs->At(i)->Own().Get<int>());
        // An index that is not held is skipped. The others must leave all three lists, or the
        // cache would go on offering a hero who is gone.
        if (!hero) continue;
        noShangZhenHero->Remove(hero);
        noShangZhenHeroNoLock->Remove(hero);
        cells->Remove(hero);
    }
}

Ref<HeroVo> HeroModel::GetHero(int index) {
    return cells->Find([&](auto& hero) { return hero->index == index; });
}

RefList<HeroVo> HeroModel::GetHeroByTemplateId(int templateId) {
    // Several heroes may share a template, so this gives a list, while the index names a single
    // one.
    RefList<HeroVo> heros = NewList();
    for (auto& hero : *cells)
        if (hero->templateId == templateId) heros->Add(hero);
    return heros;
}

bool HeroModel::HaveHero(int templateId) {
    return bool(cells->Find([&](auto& hero) { return hero->templateId == templateId; }));
}

Ref<HeroVo> HeroModel::GetMainRole() {
    return cells->Find([](auto& hero) { return hero->isMainRole; });
}

Ref<HeroVo> HeroModel::GetEquipSaveHero(int pageIndex) {
    return cells->Find([&](auto& hero) { return hero->savePageIndex == pageIndex; });
}

void HeroModel::SetAllOld() {
    for (auto& hero : *cells) hero->newHero = false;
}

bool HeroModel::IsFree(Ref<HeroVo> hero, HeroUse use) {
    const Conditions& may = *std::ranges::find(conditions, use, &Conditions::use);
    // Each pair reads as: either the use allows it, or the hero is not like that. Halls are
    // checked through IsOutside for every use, even where formations do not matter.
    return (may.locked || !hero->suo) && (may.mainRole || !hero->isMainRole) &&
           (may.material || hero->templateId != HeroDefine::Material) &&
           (may.exploring || !Data().tansuoModel->HaveHero(hero->index)) && (may.unknown || hero->GetTemplate()) &&
           IsOutside(hero, may.outside);
}

RefList<HeroVo> HeroModel::GetFreeHeroes(HeroUse use) {
    RefList<HeroVo> heroes = NewList();
    for (auto& hero : *cells)
        if (IsFree(hero, use)) heroes->Add(hero);
    return heroes;
}

RefList<HeroVo> HeroModel::GetNoShangZhenHero(bool, bool ifCheckLock, int sysId) {
    // For a single formation the result is worked out anew on each call; the cache covers only the
    // case of all formations.
    if (sysId != BuZhenVo::ALL) {
        RefList<HeroVo> heros = NewList();
        for (auto& hero : *cells)
            if (!(ifCheckLock && hero->suo) && IsOutside(hero, sysId)) heros->Add(hero);
        return heros;
    }
    // An empty list is rebuilt even when it is not marked as stale, so the scan repeats on each
    // call while no hero is free.
    if (updateNoShangZhen || noShangZhenHero->IsEmpty()) {
        noShangZhenHero->Clear();
        noShangZhenHeroNoLock->Clear();
        for (auto& hero : *cells) {
            if (!IsOutside(hero, BuZhenVo::ALL)) continue;
            noShangZhenHero->Add(hero);
            if (!hero->suo) noShangZhenHeroNoLock->Add(hero);
        }
        updateNoShangZhen = false;
    }
    // A copy, because UpdateHero and LianHuaHero change the cached lists in place, and a caller
    // may sort or cut his own.
    return (ifCheckLock ? noShangZhenHeroNoLock : noShangZhenHero)->Copy();
}
