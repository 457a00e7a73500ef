/*
 * Draws a fighter's face, frame and life bar for members of the team and for enemies. Members come
 * in by index through `ShowMember`, enemies by template; both meet in `ShowFighter`, which calls
 * the virtual `ShowStaticInfo` so that each kind of cell adds its own art. The full cell then sets
 * level, grade and stars.
 */
#include "client/expedition/team/YuanZhengHeroCell.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticHeroPool.h"
#include "client/core/forms/AITool.h"
#include "client/expedition/team/ExpeditionTeam.h"
#include "client/hero/HeroDefine.h"
#include "client/hero/OwnHeroes.h"
#include "client/hero/widgets/ClassArt.h"
#include "client/hero/widgets/HeroLook.h"
#include "client/model/HeroVo.h"
#include "client/prelude.h"

bool YuanZhengFighterCell::ShowMember(int index, bool showHp, int life) {
    this->index = index;
    this->showHp = showHp;
    // Stays null for a member whom the player no longer owns, although his face can still be drawn
    // from his row.
    heroVo = index != 0 ? OwnHeroes::Find(index) : nullptr;
    groupHp->Active(showHp);
    return ShowFighter(ExpeditionTeam::RowOf(index), life);
}

bool YuanZhengFighterCell::ShowFighter(Ref<StaticHeroVo> row, int life) {
    groupHero->Active(static_cast<bool>(row));
    // Also runs for an empty cell, to take away the grey of a fallen fighter shown there before.
    AITool::SetImgGrey(GetNode(), row && life == 0);
    if (!row) return false;
    hp = life;
    imgHp->FillAmount(HeroLook::Share(life, ExpeditionTeam::FullLife));
    imgColor->GetNode()->Active(row->templeteId != HeroDefine::MainRole);
    ShowStaticInfo(row);
    return true;
}

void YuanZhengFighterCell::ShowStaticInfo(Ref<StaticHeroVo> row) { icon->SetPicture(HeroLook::Portrait(row, 0)); }

// ---- the full cell

void YuanZhengHeroCell::Create(int index, bool showHp, bool ifLastHp) {
    this->ifLastHp = ifLastHp;
    int life = ifLastHp ? ExpeditionTeam::LastLife(index) : ExpeditionTeam::Life(index);
    // Life above 100 is capped, so 120 fills the bar just like 100. An empty cell ends here with
    // its contents hidden.
    if (!ShowMember(index, showHp, std::min(life, ExpeditionTeam::FullLife))) return;
    Ref<HeroVo> shown = ExpeditionTeam::Member(index);
    bool graded = !shown->isMainRole;
    HeroLook::ShowStars(xxs, graded ? shown->star : 0);
    txtLevel->GetNode()->Active(true);
    txtLevel->SetText(HeroLook::LevelText(shown->level));
    txtjie->GetNode()->Active(graded);
    txtjie->SetText(HeroLook::GradeText(shown->pinjie));
    imgColor->GetNode()->Active(graded);
    if (colorBg) colorBg->GetNode()->Active(graded);
    if (imgType && !heroVo) imgType->GetNode()->Active(false);
}

// Only a template is known, so stars, level and grade are cleared; a reused cell would otherwise
// keep those of a hero.
void YuanZhengHeroCell::CreateEnemy(int templateId, int hp) {
    ShowFighter(Tables().staticHeroPool->GetStaticDataVo(templateId), hp);
    HeroLook::ShowStars(xxs, 0);
    for (const Ref<Label>& label : {txtLevel, txtjie}) label->GetNode()->Active(false);
}

void YuanZhengHeroCell::ShowStaticInfo(Ref<StaticHeroVo> row) {
    constexpr const char* badges[] = {"c-u3d", "b-u3d", "a-u3d", "s-u3d", "ss-u3d", "sss-u3d"};
    YuanZhengFighterCell::ShowStaticInfo(row);
    // Colours count from 1, the table from 0: colour 4 takes entry 3, "s-u3d". A colour outside 1
    // to 6 leaves the sprite as it was.
    if (row->color >= 1 && row->color <= std::ssize(badges)) imgColor->SpriteName(badges[row->color - 1]);
    imgColor->MakePixelPerfect();
    if (colorBg) colorBg->SpriteName(AITool::GetColorBg(row->color));
    // The badge and `colorBg` may be missing from a template, so both are checked before use.
    if (!imgType) return;
    imgType->GetNode()->Active(true);
    const ClassArt* art = ClassArt::Of(row->type);
    imgType->SpriteName(art ? art->stem : "quan");
    imgType->MakePixelPerfect();
}

// ---- the small cell

void YuanZhengHeroSimpleCell::Create(int index, bool showHp, bool ifLastHp, int hp1) {
    this->ifLastHp = ifLastHp;
    this->hp1 = hp1;
    // The earlier life comes from the caller, where the full cell reads it from `LastLife`.
    ShowMember(index, showHp, ifLastHp ? hp1 : ExpeditionTeam::Life(index));
}

void YuanZhengHeroSimpleCell::CreateEnemy(int templateId, int hp) {
    ShowFighter(Tables().staticHeroPool->GetStaticDataVo(templateId), hp);
}

void YuanZhengHeroSimpleCell::ShowStaticInfo(Ref<StaticHeroVo> row) {
    YuanZhengFighterCell::ShowStaticInfo(row);
    HeroLook::ShowQuality(imgColor, row->color);
    imgColorBg->SpriteName(AITool::GetColorBg(row->color));
}
