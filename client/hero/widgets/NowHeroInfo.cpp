/*
 * Fills a view with one hero's figure, level, grade, stars, name and class. Create stores the hero
 * and draws at once; later reports of hero data come in through the same ShowView. That method
 * first settles the hero record and its table row, which the four drawing steps then read without
 * checking them again. The main character takes a separate path in most steps, since its name
 * comes from the player and its growth marks are hidden.
 */
#include "client/hero/widgets/NowHeroInfo.h"

#include "client/battle/SpineHeroView.h"
#include "client/config/StaticHeroPool.h"
#include "client/core/forms/AITool.h"
#include "client/hero/OwnHeroes.h"
#include "client/hero/widgets/HeroLook.h"
#include "client/model/DataPool.h"
#include "client/model/HeroVo.h"
#include "client/model/RoleVo.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"

namespace {
constexpr int FigureDepth = 21;
// What `GetHeroNameColor` keeps for the main character.
constexpr int MainRoleTop = 0, MainRoleBottom = -1;
}

void NowHeroInfo::OnStart() { listening.Add(Opcodes::RESPONSE_ROLE_HERO_INFO, Bind(this, &NowHeroInfo::ShowView)); }

void NowHeroInfo::Create(Ref<HeroVo> hero) {
    heroVo = hero;
    ShowView({});
}

// Reaches only the figure that exists now; one that ShowFigure builds later starts at FigureDepth.
void NowHeroInfo::ChangeRenderQ(int depth) {
    if (heroView) heroView->ChangeRanderQ(depth);
}

void NowHeroInfo::ShowView(Value) {
    if (!heroVo) return;
    // Another player's hero may have the index of one of ours.
    if (!Panels().GetPanelById(PANEL_ID::FriendInfoPanel)) heroVo = OwnHeroes::Current(heroVo);
    staticHero = heroVo->GetTemplate();
    if (!staticHero) return Log::Error("the hero table has no row " + std::to_string(heroVo->templateId));
    ShowFigure();
    ShowGrowth();
    ShowName();
    ShowClass();
}

void NowHeroInfo::ShowFigure() {
    // Reports arrive for many reasons, so the figure is rebuilt only when the hero or its pifuId
    // differs from what it shows.
    if (heroView && heroView->heroId == heroVo->templateId && heroView->pifuId == heroVo->pifuId) return;
    if (heroView) heroView->Destroy();
    heroView = HeroLook::MakeFigure(heroViewParent, heroVo->templateId, heroVo->pifuId, FigureDepth);
}

void NowHeroInfo::ShowGrowth() {
    bool grows = !heroVo->isMainRole;
    txtLevel->SetText(HeroLook::LevelText(heroVo->level));
    txtJie->SetText(HeroLook::GradeText(heroVo->pinjie));
    txtJie->GetNode()->Active(grows);
    // Zero stars for the main character, whose grade label is hidden as well.
    HeroLook::ShowStars(xx, grows ? heroVo->star : 0);
    if (!txtXingXing) return;
    txtXingXing->SetText("x" + std::to_string(heroVo->star));
    txtXingXing->GetNode()->Active(grows);
}

void NowHeroInfo::ShowName() {
    bool mainRole = heroVo->isMainRole;
    if (imgNameBg) HeroLook::ShowNamePlate(imgNameBg, staticHero->color);
    HeroLook::ShowQuality(imgColor, staticHero->color);
    imgColor->GetNode()->Active(!mainRole);
    // The main character is called by masterName if that is set, else by our own role name; other
    // heroes take the table's name.
    txtName->SetText(mainRole ? Literal(masterName.empty() ? Data().roleVo->roleName : masterName)
                              : staticHero->heroName);
    txtName->GradientTop(AITool::GetHeroNameColor(mainRole ? MainRoleTop : staticHero->color));
    txtName->GradientBottom(mainRole ? AITool::GetHeroNameColor(MainRoleBottom) : Color::White());
    if (nameCenter) return;
    Vector3 place = txtName->GetNode()->Position();
    // Half the badge's width is added to its position: a badge at x 100 that is 40 wide puts the
    // name at 120.
    place.x = imgColor->GetNode()->Position().x + static_cast<float>(imgColor->Width() / 2);
    txtName->GetNode()->Position(place);
}

void NowHeroInfo::ShowClass() {
    if (imgType) HeroLook::ShowClass(imgType, staticHero->type);
    if (!txtDingWei) return;
    txtDingWei->SetText(HeroLook::ClassLine(staticHero));
    txtDingWei->GetNode()->Active(!heroVo->isMainRole);
}
