/*
 * Draws one card of a ten pull and plays a landing effect for the two highest colours in its
 * table. Create stores the hero and fills the card, and ShowEft later looks up the same hero's
 * colour again.
 */
#include "client/bag/recruit/RewardTenCell.h"

#include "client/config/StaticHeroPool.h"
#include "client/core/forms/AITool.h"
#include "client/core/resources/ResourceManager.h"
#include "client/hero/widgets/HeroLook.h"
#include "client/prelude.h"

namespace {
struct CardLook {
    const char* ground;
    const char* glow;
    // Null for the colours without a landing effect, which ShowEft tests.
    const char* landing = nullptr;
};
constexpr CardLook looks[] = {{"shilian_hui", "gx_hui"},
                              {"shilian_lv", "gx_lv"},
                              {"shilian_lan", "gx_lan"},
                              {"shilian_Zi", "gx_zi", "Effects/ZhaoMuPanel/NEW/10lianS"},
                              {"shilian_cheng", "gx_cheng", "Effects/ZhaoMuPanel/NEW/10lianSS"}};

// Colour 4 gives looks[3]. No hero, or a colour outside 1 to 5, gives null, so callers must test
// the result.
const CardLook* LookOf(const Ref<StaticHeroVo>& hero) {
    return hero && hero->color >= 1 && hero->color <= std::ssize(looks) ? &looks[hero->color - 1] : nullptr;
}
}

void RewardTenCell::Create(Ref<StaticHeroVo> hero) {
    staticHero = hero;
    Show();
}

void RewardTenCell::Show() {
    // Comes before the null check, so the flight is rewound even when the card has no hero.
    tw->ResetToBeginning();
    if (!staticHero) return;
    icon->SetPicture(ResourceManager::instance->GetPicRes("SLtouxiang/" + staticHero->icon + "SL"));
    icon->MakePixelPerfect();
    txtName->SetText(staticHero->heroName);
    txtName->TextColor(AITool::GetRareColor(staticHero->color));
    const CardLook* look = LookOf(staticHero);
    if (!look) return;
    HeroLook::ShowQuality(imgColor, staticHero->color);
    imgColorBg1->SpriteName(look->ground);
    imgColorBg2->SpriteName(look->glow);
}

void RewardTenCell::ShowEft() {
    const CardLook* look = LookOf(staticHero);
    if (look && look->landing) Make(look->landing, tsEffect);
}
