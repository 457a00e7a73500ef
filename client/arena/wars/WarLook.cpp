/*
 * Draws heroes, chests, scores and betting times for several screens, looking heroes up in the
 * config tables and filling widgets that the caller passes in. The helpers keep no state between
 * calls. `ShowTeam` lays the awakened picture over the ordinary one, so the icon has to be drawn
 * first.
 */
#include "client/arena/wars/WarLook.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticHeroPool.h"
#include "client/config/StaticJueXingPool.h"
#include "client/config/StaticPiFuPool.h"
#include "client/core/forms/MyDateTime.h"
#include "client/core/forms/TimeText.h"
#include "client/core/resources/ResourceManager.h"
#include "client/hero/HeroDefine.h"
#include "client/hero/widgets/HeroIcon.h"
#include "client/hero/widgets/HeroLook.h"
#include "client/model/DataPool.h"
#include "client/model/SimpleHeroVo.h"
#include "client/prelude.h"
#include "client/ui/WidgetTool.h"

void WarLook::ShowHead(Ref<Image> image, int templateId) {
    if (auto row = Tables().staticHeroPool->GetStaticDataVo(templateId)) image->SetPicture(HeroLook::Portrait(row, 0));
}

void WarLook::ShowHeadOrBlank(Ref<Image> image, int templateId) {
    Ref<StaticHeroVo> row = Tables().staticHeroPool->GetStaticDataVo(templateId);
    image->SetPicture(row ? HeroLook::Portrait(row, 0) : WidgetTool::Blank());
}

void WarLook::ShowAwakened(Ref<Image> image, int templateId) {
    Ref<StaticJueXingVo> awakening = Tables().staticJueXingPool->GetStaticDataVo(templateId);
    if (!awakening) return;
    if (auto skin = Tables().staticPiFuPool->GetStaticDataVo(awakening->skinId, templateId))
        image->SetPicture(ResourceManager::instance->GetHeroIcon(skin->icon));
}

void WarLook::ShowTeam(RefList<HeroIcon> icons, Ref<List<int>> templateIds, Ref<List<int>> awakened) {
    // Runs over the icons, not the ids: surplus ids are ignored, and an id of 0 or a missing one
    // leaves the hero null.
    for (int i = 0; i < icons->Count(); ++i) {
        Ref<SimpleHeroVo> hero;
        if (i < templateIds->Count() && templateIds->At(i) != 0) {
            hero = New<SimpleHeroVo>();
            hero->templateId = templateIds->At(i);
        }
        icons->At(i)->CreateRankIcon(hero);
        if (hero && awakened && awakened->Contains(hero->templateId))
            ShowAwakened(icons->At(i)->icon, hero->templateId);
    }
}

Ref<List<int>> WarLook::WithoutMainRole(Ref<List<int>> templateIds) {
    // Works on a copy, so the caller's list keeps its main role.
    Ref<List<int>> others = templateIds->Copy();
    others->Remove(HeroDefine::MainRole);
    return others;
}

void WarLook::ShowChest(Ref<Sprite> chest, Ref<Node> effect, bool ready, bool opened) {
    // Three looks: the lit chest before it is ready, the effect while it waits, the grey chest
    // once opened.
    bool waits = ready && !opened;
    chest->GetNode()->Active(!waits);
    effect->Active(waits);
    WidgetTool::Light(chest, !opened);
}

int WarLook::StreakBonus(Ref<List<int>> bonuses, int streak) {
    // With bonuses 5, 10, 20 a streak of 2 gives 10 and one of 7 gives 20. From a streak of 1 on,
    // the list must not be empty.
    return streak < 1 ? 0 : bonuses->At(std::min(streak, bonuses->Count()) - 1);
}

std::string WarLook::ScoreText(int score, int before) {
    // A loss needs no sign in the pattern, since -20 brings its own; an unchanged score shows
    // "(+0)".
    return FillMarks(score < before ? "^1(^2)" : "^1(+^2)", {score, score - before});
}

void WarLook::ShowBettingTime(Ref<Label> caption, Ref<Label> time, Ref<MyDateTime> clock, int64_t opens,
                              int64_t closes) {
    const int64_t now = Data().GetServerTime();
    caption->SetText(Tr(now < opens ? "diqipi0028" : "diqipi0029"));
    clock->UpdateTime(((now < opens ? opens : closes) - now) / 1000);
    time->SetText(TimeText::PaddedHours(clock->SecondOfDay()));
}
