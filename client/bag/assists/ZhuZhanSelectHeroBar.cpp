/*
 * Shows a row of owners and opens ZhuZhanPanel for the one clicked. Obstacle decides both the grey
 * look and the answer to a click, so the two agree: a grey hero can still be clicked and tells why
 * he is not ready.
 */
#include "client/bag/assists/ZhuZhanSelectHeroBar.h"

#include "client/bag/assists/Assists.h"
#include "client/bag/assists/ZhuZhanPanel.h"
#include "client/config/StaticHeroPool.h"
#include "client/core/forms/AITool.h"
#include "client/hero/HeroDefine.h"
#include "client/hero/widgets/HeroIcon.h"
#include "client/mainhub/RedPointTool.h"
#include "client/model/DataPool.h"
#include "client/model/HeroModel.h"
#include "client/model/JueXingModel.h"
#include "client/model/ZhuZhanModel.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"
#include "client/ui/lists/GridRows.h"

namespace {
/// The key of the text that tells why this hero can have no assists yet; none when he can.
const char* Obstacle(int templateId) {
    if (templateId == HeroDefine::MainRole) return nullptr;
    // Not having the hero blocks him only if his list in the assist model is empty too.
    if (!Data().heroModel->HaveHero(templateId) && Data().zhuzhanModel->GetHerosVo(templateId)->IsEmpty())
        return "diwupi0067";
    // Asked second, so a hero who fails both tests gets the first text.
    return Data().jueXingModel->heros->Contains(templateId) ? nullptr : "dishiwupi0107";
}

void ShowOwner(const Ref<StaticHeroVo>& owner, const Ref<HeroIcon>& icon, const Ref<Node>& dot) {
    if (owner) Assists::ShowTemplate(icon, owner->templeteId);
    else icon->CreateRankIcon(nullptr);
    // A place without an owner is never ready, so it turns grey and has no dot.
    const bool ready = owner && !Obstacle(owner->templeteId);
    AITool::SetImgGrey(icon->GetNode(), !ready);
    dot->Active(ready && RedPointTool::ZhuZhanCell(owner->templeteId));
}
}

void ZhuZhanSelectHeroBar::OnCreate() {
    for (const Ref<HeroIcon>& icon : {heroIcon0, heroIcon1, heroIcon2, heroIcon3, heroIcon4})
        OnClick(Bind(this, &ZhuZhanSelectHeroBar::BtnClick), icon->GetNode());
}

void ZhuZhanSelectHeroBar::Create(Value data) {
    EndlessScrollerBar::Create(data);
    const std::pair<Ref<HeroIcon>, Ref<Node>> places[] = {
        {heroIcon0, pt0}, {heroIcon1, pt1}, {heroIcon2, pt2}, {heroIcon3, pt3}, {heroIcon4, pt4}};
    int place = 0;
    // The counter rises in step with the places, so heroIcon0 gets entry 0 and heroIcon4 entry 4.
    for (const auto& [icon, dot] : places) ShowOwner(GridRows::At(data, place++).As<StaticHeroVo>(), icon, dot);
}

void ZhuZhanSelectHeroBar::BtnClick(Ref<Node> clicked) {
    EndlessScrollerBar::BtnClick(clicked);
    Ref<HeroIcon> icon = clicked->Get<HeroIcon>();
    // The owner is read back from the icon, so the click needs no place number.
    Ref<StaticHeroVo> owner = icon && icon->simpleVo ? icon->staticHero : nullptr;
    if (!owner) return;
    // Returns before the list is destroyed, so the player can pick another hero.
    if (const char* obstacle = Obstacle(owner->templeteId)) return Tip(Tr(obstacle));
    if (auto assists = Panels().Open<ZhuZhanPanel>()) assists->Create(owner);
    Panels().Destroy(PANEL_ID::ZhuZhanSelectHeroPanel);
}
