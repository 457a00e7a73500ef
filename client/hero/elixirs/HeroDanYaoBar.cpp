/*
 * Shows how many points one elixir has given a hero against the cap for his level, and sends the
 * requests to use, lock, unlock and reset it. Create() sets the hero and the item, and ShowView()
 * then recomputes the display, also whenever a package or hero response arrives. The buttons work
 * on the values that ShowView() left in nowValue, maxValue and staticItemVo. Two open requests,
 * `use` and `unlock`, hold back repeated presses until ShowView() sees the change they wait for.
 */
#include "client/hero/elixirs/HeroDanYaoBar.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticHeroDanYaoPool.h"
#include "client/config/StaticItemPool.h"
#include "client/core/forms/OutOf.h"
#include "client/core/resources/ResourceManager.h"
#include "client/hero/widgets/HeroLook.h"
#include "client/model/DataPool.h"
#include "client/model/HeroModel.h"
#include "client/model/HeroVo.h"
#include "client/model/PackageModel.h"
#include "client/net/HeroPackets.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/ui/audio/AudioManager.h"

namespace {
constexpr int PointsOfOne = 10;
constexpr float EffectSeconds = 2;
// In place of the request's item; its count is then the item type.
constexpr int ToggleRequest = -1, ResetRequest = -2;

struct Attribute {
    int itemType;
    int StaticHeroDanYaoVo::*cap;
    int HeroVo::*points;
};
// Rows are found by item type, not by position; each ties the cap in the level table to the points
// the hero has already taken.
constexpr Attribute attributes[] = {{21, &StaticHeroDanYaoVo::liliang, &HeroVo::addliliang},
                                    {22, &StaticHeroDanYaoVo::zhili, &HeroVo::addzhili},
                                    {23, &StaticHeroDanYaoVo::mingjie, &HeroVo::addmingjie},
                                    {24, &StaticHeroDanYaoVo::tizi, &HeroVo::addtizi},
                                    {25, &StaticHeroDanYaoVo::rengxing, &HeroVo::addrenxing}};

// Keyed by item id, unlike the table above, which goes by item type.
constexpr std::pair<int, const char*> attributeNames[] = {{HeroDanYaoBar::Strength, "yingxiongshuxing0002"},
                                                          {HeroDanYaoBar::Wisdom, "yingxiongshuxing0004"},
                                                          {HeroDanYaoBar::Agility, "yingxiongshuxing0003"},
                                                          {HeroDanYaoBar::Stamina, "yingxiongshuxing0005"},
                                                          {HeroDanYaoBar::Toughness, "yingxiongshuxing0006"}};
}

void HeroDanYaoBar::OnStart() {
    OnClick(Bind(this, &HeroDanYaoBar::BtnClick), btnUse, btnYiJian, btnSuo, btnJieSuo, btnReset);
    listening.Add({Opcodes::RESPONSE_PACKAGE, Opcodes::RESPONSE_ROLE_HERO_INFO, Opcodes::RESPONSE_SUCCESS_PACKAGE},
                  Bind(this, &HeroDanYaoBar::ShowView));
}

void HeroDanYaoBar::Create(Ref<HeroVo> hero, int itemId) {
    nowHeroVo = hero;
    this->itemId = itemId;
    unlock.Close();
    use.Close();
    ShowView({});
}

bool HeroDanYaoBar::click() { return use.IsOpen(); }

void HeroDanYaoBar::ShowView(Value) {
    if (!nowHeroVo) return;
    // The model may hold a newer object for the same hero, so it is fetched again by index before
    // anything is read.
    if (Ref<HeroVo> current = Data().heroModel->GetHero(nowHeroVo->index)) nowHeroVo = current;
    staticItemVo = Tables().staticItemPool->GetStaticDataVo(itemId);
    if (!staticItemVo) return Log::Error("the item table has no row " + std::to_string(itemId));
    txtNum->SetText(std::to_string(Data().packageModel->GetItemNumByTemplateId(itemId)));
    txtName->SetText(staticItemVo->name);
    icon->SetPicture(ResourceManager::instance->GetPublicIcon(staticItemVo->icon));

    Ref<StaticHeroDanYaoVo> caps = Tables().staticHeroDanYaoPool->GetStaticDataVo(nowHeroVo->level);
    for (const Attribute& attribute : attributes) {
        if (attribute.itemType != staticItemVo->itemType) continue;
        // Without a row for the hero's level the cap is 0, which makes Use() refuse.
        maxValue = caps ? (*caps).*attribute.cap : 0;
        const int points = (*nowHeroVo).*attribute.points;
        // A change in points is taken as the answer to a use: going from 40 to 50 closes the
        // request, while a message that leaves 40 in place keeps it open.
        if (std::exchange(nowValue, points) != points) use.Close();
        btnJieSuo->Active(IsLocked());
        btnSuo->Active(!IsLocked());
        // The hero is seen unlocked, so a later unlock may be sent again.
        if (!IsLocked()) unlock.Close();
    }
    progress->FillAmount(HeroLook::Share(nowValue, maxValue));
    txtProgress->SetText(OutOf(nowValue, maxValue));
}

bool HeroDanYaoBar::IsLocked() { return nowHeroVo->GetDanYaoLock(staticItemVo->itemType) == 1; }

void HeroDanYaoBar::BtnClick(Ref<Node> clicked) {
    if (!nowHeroVo || !staticItemVo) return;
    if (clicked == btnUse || clicked == btnYiJian) Use(clicked == btnYiJian);
    else if (clicked == btnReset) AskReset();
    else if (!IsLocked()) Confirm(Tr("dishipi0006"), Bind(this, &HeroDanYaoBar::ToggleLock));
    else if (unlock.TryOpen()) ToggleLock({});
}

void HeroDanYaoBar::Use(bool asManyAsFit) {
    Ref<PackageVo> stack = Data().packageModel->GetItemByTemplateId(itemId);
    if (IsLocked()) return Tip(Tr("dishipi0005"));
    if (!stack) return Tip(Tr("diqipi0101"));
    if (nowValue >= maxValue) return Tip(Tr("diqipi0102"));
    // Counts whole elixirs: with a cap of 100, 40 points taken and 3 in the bag, 10 - 4 = 6 would
    // fit, so 3 are used.
    int count = asManyAsFit ? std::min(maxValue / PointsOfOne - nowValue / PointsOfOne, stack->num) : 1;
    // The count is tested first, so that a use of nothing does not leave the request open.
    if (count <= 0 || !use.TryOpen()) return;
    AudioManager::instance->PlayYinXiao("13_UseDanYao");
    HeroLook::PlayEffect("Effects/zhanlishuxing/lvguang01", texiao, EffectSeconds);
    Send<HeroDanYaoPacket>(nowHeroVo->index, itemId, count);
}

void HeroDanYaoBar::ToggleLock(Value) {
    Send<HeroDanYaoPacket>(nowHeroVo->index, ToggleRequest, staticItemVo->itemType);
    Tip(Tr(IsLocked() ? "dishipi0008" : "dishipi0007"));
}

void HeroDanYaoBar::AskReset() {
    std::string name;
    // An item outside the table leaves the name empty in the question.
    for (const auto& [item, key] : attributeNames)
        if (item == itemId) name = Tr(key);
    Confirm(Tr("dishiwupi0035", name), Bind(this, &HeroDanYaoBar::Reset));
}

void HeroDanYaoBar::Reset(Value) { Send<HeroDanYaoPacket>(nowHeroVo->index, ResetRequest, staticItemVo->itemType); }
