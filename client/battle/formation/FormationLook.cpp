/*
 * Chooses sprites for the parts of the formation editor: grounds by quality, signs by class and
 * hearts by the quality of the assisting heroes.
 */
#include "client/battle/formation/FormationLook.h"

#include "client/bag/assists/Assists.h"
#include "client/core/forms/AITool.h"
#include "client/hero/HeroDefine.h"
#include "client/hero/widgets/HeroLook.h"
#include "client/model/DataPool.h"
#include "client/model/HeroVo.h"
#include "client/model/ZhuZhanModel.h"
#include "client/prelude.h"
#include "client/stage/StageRules.h"

void FormationLook::ShowGround(Ref<Sprite> ground, std::string family, int color) {
    constexpr const char* colors[] = {"hui", "lv", "lan", "zi", "cheng", "hong"};
    // Qualities count from 1, the names from 0: family "buzhen_" with quality 3 gives
    // "buzhen_lan". A quality out of range keeps the present sprite.
    if (color >= HeroDefine::ColorC && color <= HeroDefine::ColorSSS) ground->SpriteName(family + colors[color - 1]);
}

void FormationLook::ShowClass(Ref<Sprite> sign, int type) {
    const std::string name = AITool::GetHeroTypeIcon(type);
    // A type without an icon of its own gets the versatile one.
    sign->SpriteName(name.empty() ? AITool::GetHeroTypeIcon(HeroDefine::TypeVersatile) : name);
    sign->MakePixelPerfect();
}

void FormationLook::ShowAssists(Ref<Node> group, RefList<Sprite> hearts, int templateId) {
    group->Active(false);
    // Before the first slot is unlocked there are no assists, so the loop is skipped and the group
    // stays hidden.
    Ref<ZhuZhanVo> assists =
        StageRules::Rebirths() >= Assists::RebirthsForFirstSlot ? Data().zhuzhanModel->GetZuZhan(templateId) : nullptr;
    for (int i = 0; assists && i < hearts->Count(); ++i) {
        // Assist slots count from 1, hearts from 0.
        Ref<HeroVo> hero = assists->GetHeroVoByPos(i + 1);
        if (hero) group->Active(true);
        if (!hero) hearts->At(i)->SpriteName("buzhen_zzhui");
        else if (HeroLook::ColorOf(hero) == HeroDefine::ColorSSS) hearts->At(i)->SpriteName("buzhen_zzhong");
        else if (HeroLook::ColorOf(hero) == HeroDefine::ColorSS) hearts->At(i)->SpriteName("buzhen_zzcheng");
    }
}
