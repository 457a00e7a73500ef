/*
 * Shows what a draw brought, as one popup or as ten cards that turn up in sequence. Both draw an
 * entry through ShowEntry and open a reveal for a hero. The ten cards form a chain: RevealCard
 * handles one card, TurnUp shows it and sets a timer for the next, and a hero interrupts the chain
 * until the PnClose event of his reveal. Both popups raise the same event when they are removed,
 * which XinYuanPanel waits for.
 */
#include "client/events/wish/XinYuanRewardPanel.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticHeroPool.h"
#include "client/core/TimeLine.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/core/constants/ResourceType.h"
#include "client/core/resources/ResourceManager.h"
#include "client/hero/reveal/HeroFirstGetPanel.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"
#include "client/ui/audio/AudioManager.h"
#include "client/ui/rewards/Reward.h"
#include "client/ui/rewards/RewardText.h"

namespace {
constexpr const char* HeroEffect = "Effects/xinyuan/Xy_xuanzhong";

/// Of any other type only the count is shown.
constexpr int knownTypes[] = {
    ResourceType::DROP_YINGBI,  ResourceType::DROP_RMB,        ResourceType::DROP_RONGYU,
    ResourceType::DROP_HUNLI,   ResourceType::DROP_COMMONITEM, ResourceType::DROP_JIBANZHI,
    ResourceType::DROP_XUEJING, ResourceType::DROP_TIANFU,     ResourceType::DROP_ShenQiSuiPian};

/// Draws an entry into the popup or a card, and gives its hero if it is one.
template <class View>
Ref<StaticHeroVo> ShowEntry(View& view, const std::string& entry) {
    // An entry that can't be parsed becomes a default Reward instead of stopping the popup.
    const Reward reward = Reward::Parse(entry).value_or(Reward{});
    view.itemType = reward.type;
    view.itemId = reward.id;
    Ref<StaticHeroVo> hero;
    if (reward.type == ResourceType::DROP_HERO) hero = Tables().staticHeroPool->GetStaticDataVo(reward.id);
    // The hero side depends on the table row, not on the type alone: a hero whose id is unknown is
    // shown as an item, with nothing but his count.
    view.objHero->Active(static_cast<bool>(hero));
    view.objItem->Active(!hero);
    view.imgBg->SpriteName(hero ? "XYZM_xybg" : "XYZM_wpbg");
    if (hero) {
        view.heroIcon->SetPicture(ResourceManager::instance->GetPicRes("ZhanChangSSS/" + hero->icon));
        view.txtHeroName->SetText(hero->heroName);
        return hero;
    }
    view.txtItemNum->SetText(Number::ToText(reward.count));
    if (std::ranges::count(knownTypes, reward.type) > 0) {
        view.itemIcon->SetPicture(reward.Icon());
        view.txtItemName->SetText(reward.Name());
    }
    return nullptr;
}

// Both kinds of reveal are opened as HeroFirstGetPanel, which lets OnPnClose recognise either by
// one type. Gives null if the panel did not open.
Ref<HeroFirstGetPanel> Reveal(const Ref<StaticHeroVo>& hero, const Callback<void(Value)>& closed) {
    auto reveal = Panels().Open<HeroFirstGetPanel>(hero->blLiHui ? PANEL_ID::HeroFirstGetLiHuiPanel
                                                                 : PANEL_ID::HeroFirstGetPanel);
    if (reveal) reveal->Create(hero, closed);
    return reveal;
}
}

void XinYuanRewardPanel::Create(std::string reward) {
    Ref<StaticHeroVo> hero = ShowEntry(*this, RewardText::First(reward));
    if (!hero) return;
    Reveal(hero, Bind(this, &XinYuanRewardPanel::OnRevealClosed));
    Make(HeroEffect, imgBg->GetNode());
}

void XinYuanRewardPanel::OnRevealClosed(Value) {
    // The reveal may also be closed while the UI is being torn down, when there is no manager left
    // to ask.
    if (UIManager::instance) Panels().Destroy(PANEL_ID::XinYuanRewardPanel);
}

// Passes itself along, since listeners tell by the type which panel has closed.
void XinYuanRewardPanel::Remove() { Events().CallEvent(GameEventTypeDefine::PnClose, this); }

void XinYuanRewardCell::Create(std::string entry) {
    heroVo = ShowEntry(*this, entry);
    if (heroVo) Make(HeroEffect, GetNode());
}

void XinYuanRewardCell::ShowSpeciolHero() {
    if (!heroVo) return;
    // No callback is needed: the panel with the ten cards learns of the closing through PnClose.
    if (auto reveal = Reveal(heroVo, nullptr)) Make("Effects/xinyuan/12sheng2", reveal->GetNode());
}

void XinYuanRewardTenPanel::SuperAwake() {
    for (const Ref<Node>& effect : *eftObj) effect->Active(false);
}

void XinYuanRewardTenPanel::Create(std::string reward) {
    const std::vector<std::string> entries = Text::Split(reward, "#");
    // Stops at the shorter of the two: surplus entries are dropped, and cards without an entry
    // keep their initial look.
    for (int i = 0; i < cells->Count() && i < std::ssize(entries); ++i) cells->At(i)->Create(entries[i]);
    RevealCard(0);
}

void XinYuanRewardTenPanel::Remove() {
    // Listening ends before the event is raised, so the panel doesn't receive its own closing.
    listening.RemoveAll();
    Events().CallEvent(GameEventTypeDefine::PnClose, this);
}

void XinYuanRewardTenPanel::RevealCard(Value index) {
    // Doubles as a mark: a card whose tween has exactly this duration turns without the sound.
    constexpr float SilentTurn = 0.01f;
    nowIndex = index.Convert<int>();
    // The timer of the last card passes the number of cards as index, 10 for ten cards, which ends
    // the chain.
    if (nowIndex >= cells->Count()) return tweenScale->PlayForward();
    Ref<XinYuanRewardCell> card = cells->At(nowIndex);
    if (card->heroVo) {
        card->ShowSpeciolHero();
        // Returning without TurnUp sets no timer, so the chain rests here until the reveal closes.
        return listening.Add(GameEventTypeDefine::PnClose, Bind(this, &XinYuanRewardTenPanel::OnPnClose));
    }
    if (card->tween->duration != SilentTurn) AudioManager::instance->PlayYinXiao("10chuka");
    TurnUp();
}

void XinYuanRewardTenPanel::OnPnClose(Value panel) {
    if (!panel.As<HeroFirstGetPanel>()) return;
    // The listener is dropped before the chain goes on; the next hero adds his own, and one
    // closing never turns two cards.
    listening.RemoveAll();
    TurnUp();
}

void XinYuanRewardTenPanel::TurnUp() {
    constexpr float PauseSeconds = 0.1f;
    cells->At(nowIndex)->tween->PlayForward();
    eftObj->At(nowIndex)->Active(true);
    // The timer carries the next index: card 3 turns and asks for card 4 a tenth of a second
    // later.
    TimeLine::GetInstance()->AddTimeEvent(Bind(this, &XinYuanRewardTenPanel::RevealCard), PauseSeconds, nowIndex + 1,
                                          GetNode());
}
