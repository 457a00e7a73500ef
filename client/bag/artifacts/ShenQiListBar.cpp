/*
 * Draws one artifact card of the strip and opens the artifact when it is tapped. `Create` takes
 * the table row from the list data, draws the artifact's picture and state, and then adds what
 * comes from the hero table. `Marker` alone decides the state, so the four marker nodes cannot
 * contradict one another.
 */
#include "client/bag/artifacts/ShenQiListBar.h"

#include "client/bag/artifacts/Artifacts.h"
#include "client/config/StaticDataPool.h"
#include "client/config/StaticHeroPool.h"
#include "client/config/StaticShenQiPool.h"
#include "client/core/resources/ResourceManager.h"
#include "client/hero/HeroDefine.h"
#include "client/model/DataPool.h"
#include "client/model/HeroModel.h"
#include "client/model/RoleVo.h"
#include "client/model/ShenQiModel.h"
#include "client/prelude.h"
#include "client/ui/WidgetTool.h"

namespace {
constexpr const char* typeKeys[] = {"dishiwupi0200", "dishiwupi0201", "dishiwupi0202", "dishiwupi0203"};
}

void ShenQiListBar::Create(Value data) {
    EndlessScrollerBar::Create(data);
    staticShenQiVo = data.As<StaticShenQiVo>();
    if (!staticShenQiVo) return;
    int id = staticShenQiVo->templateId;
    Artifacts::ShowPicture(staticShenQiVo, img);
    WidgetTool::Light(img, Artifacts::IsActive(id));
    Ref<Node> shown = Marker();
    // When `Marker` returns none, no node matches and all four are hidden, which also clears the
    // state of an earlier row.
    for (const Ref<Node>& marker : {yijihuo, renwuzhong, weijihuo, kejihuo}) marker->Active(marker == shown);

    Ref<StaticHeroVo> hero = Tables().staticHeroPool->GetStaticDataVo(id);
    if (!hero) return Log::Error("the hero table has no row " + std::to_string(id));
    bgDi->SetPicture(ResourceManager::instance->GetPicRes("shenqihuoban/" + hero->icon + "SQ"));
    // A type outside the table keeps the label's text instead of reading past the array.
    if (hero->type >= 0 && hero->type < std::ssize(typeKeys)) typeLabel->SetText(Tr(typeKeys[hero->type]));
    // The main character goes by the player's own role name, not the name in the table.
    txtName->SetText(id == HeroDefine::MainRole ? Literal(Data().roleVo->roleName) : hero->heroName);
}

Ref<Node> ShenQiListBar::Marker() {
    // The order matters: activation wins over everything, then unowned heroes drop out, and only
    // the artifact being worked on reaches the last line.
    int id = staticShenQiVo->templateId;
    if (Artifacts::IsActive(id)) return yijihuo;
    if (id != HeroDefine::MainRole && !Data().heroModel->HaveHero(id)) return nullptr;
    if (id != Data().shenQiModel->id) return Artifacts::Waits() ? weijihuo : nullptr;
    // Needs both finished tasks and enough pieces: at a `jihuoCost` of 50, holding 49 still gives
    // `renwuzhong` and holding 50 gives `kejihuo`.
    return Artifacts::TasksDone() && Data().roleVo->shenqiSuiPian >= staticShenQiVo->jihuoCost ? kejihuo : renwuzhong;
}

void ShenQiListBar::BtnClick(Ref<Node> clicked) {
    EndlessScrollerBar::BtnClick(clicked);
    if (staticShenQiVo) Artifacts::Open(staticShenQiVo->templateId);
}
