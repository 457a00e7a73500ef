/*
 * Keeps the formations as lists of hero indexes, answers who stands where, and turns a rise in the
 * main formation's power into an animation. Update takes the lists from the message and gathers
 * everybody placed into `allIndex`. Questions about a given formation go through GetZhenRong,
 * which picks the list. UpDateZhanLi adds up the power of the heroes that the hero model holds,
 * and ShowGain decides where the gain appears.
 */
#include "client/model/BuZhenVo.h"

#include "client/hero/HeroPanel.h"
#include "client/model/AttributeVo.h"
#include "client/model/DataPool.h"
#include "client/model/HeroModel.h"
#include "client/model/HeroVo.h"
#include "client/prelude.h"
#include "client/stage/GameLevelPanel.h"
#include "client/stage/LevelUpAnimPanel.h"
#include "client/ui/PanelId.h"

void BuZhenVo::Update(Ref<Json> message) {
    JsonReader in(message);
    in.Read("buzhen", poses);
    // A new list, so whoever still holds the old one from GetZhenRong keeps it unchanged. A hero
    // who stands in two formations is added twice.
    allIndex = New<List<int>>();
    auto addAll = [this](const Ref<List<int>>& heros) {
        for (int index : *heros)
            if (index != 0) allIndex->Add(index);
    };
    addAll(poses);
    in.Read("arys", buzhens);
    for (auto& formation : *buzhens) addAll(formation->poses);
    Data().heroModel->updateNoShangZhen = true;
}

Ref<List<int>> BuZhenVo::GetZhenRong(int id) {
    if (id == ALL) return allIndex;
    Ref<BuZhenSubVo> formation;
    // Id 0 skips the search and so means the main formation, whatever ids the others have.
    if (id != 0) formation = buzhens->Find([&](auto& held) { return held->id == id; });
    return formation ? formation->poses : poses;
}

int BuZhenVo::GetHeroPos(int heroIndex, int sysId) { return GetZhenRong(sysId)->IndexOf(heroIndex); }

int BuZhenVo::GetHeroNum() {
    int count = 0;
    for (int index : *poses) count += index > 0;
    return count;
}

bool BuZhenVo::HadTemplateHero(int heroTemplateId, int sysId) {
    for (int index : *GetZhenRong(sysId)) {
        if (index <= 0) continue;
        Ref<HeroVo> hero = Data().heroModel->GetHero(index);
        if (hero && hero->templateId == heroTemplateId) return true;
    }
    return false;
}

int BuZhenVo::GetZhanLi() { return zhanli; }

RefList<AttributeVo> BuZhenVo::GainsOf(Ref<HeroVo> hero) {
    static const struct {
        int HeroVo::*gain;
        int attribute;
    } SHOWN[] = {
        {&HeroVo::deltaliliang, 1},     {&HeroVo::deltamingjie, 2},       {&HeroVo::deltazhili, 3},
        {&HeroVo::deltatizi, 4},        {&HeroVo::deltaspeed, 5},         {&HeroVo::deltarenxing, 38},
        {&HeroVo::deltahp, 6},          {&HeroVo::deltaattack, 35},       {&HeroVo::deltadefance, 11},
        {&HeroVo::deltaskillAttack, 9}, {&HeroVo::deltaskillDefence, 10}, {&HeroVo::deltacri, 12},
        {&HeroVo::deltashifalv, 26},    {&HeroVo::deltacrikang, 37},
    };
    RefList<AttributeVo> gains = NewList();
    for (const auto& shown : SHOWN) {
        // Losses and unchanged values are left out; the rest keep the order of the table.
        if (hero.Get()->*shown.gain <= 0) continue;
        Ref<AttributeVo> attribute = New<AttributeVo>();
        attribute->attLogic = shown.attribute;
        attribute->attValue = hero.Get()->*shown.gain;
        gains->Add(attribute);
    }
    return gains;
}

void BuZhenVo::UpDateZhanLi() {
    int sum = 0;
    int gainHero = 0;  // the first in the formation who gained anything
    RefList<AttributeVo> gains = NewList();
    for (int index : *poses) {
        Ref<HeroVo> hero;
        if (index > 0) hero = Data().heroModel->GetHero(index);
        if (!hero) continue;
        sum += hero->GetZhanLi();
        // Later heroes still count towards the sum, but only the first with a gain has his
        // attributes shown.
        if (gainHero != 0) continue;
        gains = GainsOf(hero);
        if (!gains->IsEmpty()) gainHero = index;
    }
    const int total = Number::ToInt(static_cast<float>(sum));
    const int before = zhanli;
    zhanli = sum;
    // The first reckoning has nothing to compare with and stays silent. From 1000 to 1200 shows
    // 200; from 1200 to 1000 shows nothing.
    if (before != 0 && before != sum && before < total) ShowGain(total - before, gainHero, gains);
}

void BuZhenVo::ShowGain(int gain, int gainHero, RefList<AttributeVo> gains) {
    // When the stage panel keeps the gain, nothing is shown here and ResetDelta is not reached.
    if (GameLevelPanel::instance && GameLevelPanel::instance->KeepsForLater(gain)) return;
    if (Ref<Node> open = Panels().GetPanelById(PANEL_ID::LevelUpAnimPanel)) {
        open->Get<LevelUpAnimPanel>()->AddTotal(gain);
        return;
    }
    Ref<LevelUpAnimPanel> animation;
    // A suit that is being shown tells the gain itself.
    if (!Panels().GetPanelById(PANEL_ID::TaoZhuangTipPanel)) {
        animation = Panels().Open<LevelUpAnimPanel>();
        if (animation) animation->StartTotalZhanLi(gain);
    }
    Ref<Node> heroPanel = Panels().GetPanelById(PANEL_ID::HeroPanel);
    if (!heroPanel) return;
    Ref<HeroVo> shown = heroPanel->Get<HeroPanel>()->nowHero;
    if (!shown) return;
    // The attributes belong to one hero, so they appear only if the hero panel shows that one.
    // ResetDelta runs for the shown hero in either case.
    if (animation && gainHero != 0 && shown->index == gainHero) animation->CreateShuXing(gains);
    shown->ResetDelta();
}
