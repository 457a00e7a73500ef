/*
 * Plays a random flash over the first hero of a single pull, then hands him to the reveal and
 * closes itself. Create starts it, and a timer as long as the chosen effect calls Reveal.
 */
#include "client/bag/recruit/ZHaoMuRewardPanel.h"

#include "client/bag/recruit/RecruitRules.h"
#include "client/config/StaticHeroPool.h"
#include "client/core/TimeLine.h"
#include "client/core/resources/ResourceManager.h"
#include "client/hero/HeroDefine.h"
#include "client/hero/reveal/HeroFirstGetManager.h"
#include "client/hero/widgets/HeroLook.h"
#include "client/prelude.h"
#include "client/ui/audio/AudioManager.h"
#include "client/ui/effects/ChangeRenderQ.h"

namespace {
// One length for each Dan_Chou effect, in the order of their numbers: index 2 belongs to
// Dan_Chou_03 and lasts 20/30, about 0.67 seconds.
constexpr float FlashSeconds[] = {22 / 30.f, 22 / 30.f, 20 / 30.f, 16 / 30.f};
constexpr int FlashQueue = 4000;
}

void ZHaoMuRewardPanel::ClickCloseBg(Ref<Node>) {}

void ZHaoMuRewardPanel::Create(std::string drops) {
    dropsStr = drops;
    ShowView();
}

void ZHaoMuRewardPanel::ShowView() {
    RefList<StaticHeroVo> heroes = RecruitRules::HeroesOf(dropsStr);
    // HeroesOf leaves out unknown heroes, so the list may be empty, and then there is nothing to
    // flash or reveal.
    if (heroes->IsEmpty()) return Panels().Destroy(intPanelId);
    Ref<StaticHeroVo> hero = heroes->First();

    int flash = Random::Int(0, std::size(FlashSeconds));
    if (Ref<Node> effect = Make("Effects/ZhaoMuPanel/Dan_Chou_0" + std::to_string(flash + 1), GetNode()))
        effect->GetOrAdd<ChangeRenderQ>()->RenderQueue(FlashQueue);
    icon->SetPicture(ResourceManager::instance->GetHeroIcon(hero->icon));
    HeroLook::ShowQuality(imgColor, hero->color);
    // The sound covers ColorA up to, but not including, ColorSSS.
    if (hero->color >= HeroDefine::ColorA && hero->color < HeroDefine::ColorSSS)
        AudioManager::instance->PlayYinXiao("31_ObtainAorSorSS");
    TimeLine::GetInstance()->AddTimeEvent(Bind(this, &ZHaoMuRewardPanel::Reveal), FlashSeconds[flash], hero, GetNode());
}

void ZHaoMuRewardPanel::Reveal(Value hero) {
    HeroFirstGetManager::Instance()->ShowGetHero(hero.As<StaticHeroVo>());
    Panels().Destroy(intPanelId);
}
