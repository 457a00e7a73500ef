/*
 * Draws the card of one opponent and plays its entrance in steps that the carousel panel controls.
 * Create rewinds the tween and redraws the card without effects. The panel then calls PlayAnim and
 * ShowLight on a card that comes into focus, or FinishAnim on one that was in focus before a
 * redraw.
 */
#include "client/planewar/selection/WeiMianZhanXuanBaBar.h"

#include "client/arena/wars/WarLook.h"
#include "client/core/forms/AITool.h"
#include "client/model/HeroVo.h"
#include "client/model/WeiMianZhanData.h"
#include "client/planewar/PlaneWar.h"
#include "client/planewar/selection/WeiMianZhanZuiJiaPanel.h"
#include "client/planewar/teams/Lineup.h"
#include "client/prelude.h"
#include "client/ui/tweens/TweenController.h"

namespace {
constexpr int FigureDepth = 10;
constexpr Vector3 GemPlace{0, 89, 0};
const std::string StageEffects = "Effects/WeiMianZhan/D_WeiMianZhanXuanBa/";
constexpr const char* Lights[] = {"Light_01_02", "Light_01_02", "Light_03_04", "Light_03_04", "Light_05_06",
                                  "Light_05_06", "Light_07_08", "Light_07_08", "Light_09",    "Light_10"};

// Guards the level picture, the gem and the lookup in Lights alike. Lights has ten entries, so 0
// to 9 pass, while a negative index or 10 leaves the card without them.
bool IsStage(int index) { return index >= 0 && index < std::ssize(Lights); }
}

void WeiMianZhanXuanBaBar::OnStart() {
    EndlessScrollerBar::OnStart();
    OnClick(Bind(this, &WeiMianZhanXuanBaBar::BtnClick), btnZuiJia);
}

void WeiMianZhanXuanBaBar::Create(Value data) {
    EndlessScrollerBar::Create(data);
    roleVo = data.As<WeiMianZhanRoleVo>();
    ResetAnim();
    ShowView();
}

void WeiMianZhanXuanBaBar::ShowView() {
    Tools::ClearTransFormChild(eftTrans);
    Tools::ClearTransFormChild(eftTrans1);
    // Looked up before the level picture and the own score, which both depend on it.
    index = PlaneWar::Own()->roles->IndexOf(roleVo);
    if (IsStage(index)) imgLevel->SpriteName("img_" + AITool::SetNumTo2Lenth(index + 1) + "_leitai");
    txtName->SetText(Literal(roleVo->roleName));
    txtSelfJiFen->SetText(std::to_string(PlaneWar::ScoreAgainst(index)));
    txtZhenYingJiFen->SetText(std::to_string(roleVo->jifenZuiJia));
    txtZhenYing->SetText(Tr(PlaneWar::IsTianQi() ? "dishiwupi0146" : "dishiwupi0147"));
    WarLook::ShowHead(texHead, roleVo->tempelateId);
    Ref<Lineup> teams = Lineup::Of(roleVo);
    int team = 0;
    for (const Ref<Node>& place : {heroTrans1, heroTrans2, heroTrans3}) {
        // The count rises before the call, so the places take teams 1, 2 and 3, each with its slot
        // 0. An empty slot passes template 0.
        Ref<HeroVo> leader = teams->Hero(++team, 0);
        Lineup::ShowFigure(place, leader ? leader->templateId : 0, FigureDepth);
    }
}

void WeiMianZhanXuanBaBar::ShowLight() {
    // Emptied first because a glide may end on the same card again, and the effects would
    // otherwise pile up.
    Tools::ClearTransFormChild(eftTrans1);
    if (!IsStage(index)) return;
    Make("Effects/WeiMianZhan/Gem/" + std::to_string(index + 1), eftTrans1, GemPlace);
    Make(StageEffects + Lights[index], eftTrans1);
}

void WeiMianZhanXuanBaBar::PlayAnim() {
    tc->PlayForward();
    Make(StageEffects + "01_WeiMianZhanXuanBa", eftTrans);
}

void WeiMianZhanXuanBaBar::FinishAnim() {
    // Started and finished at once, the tween jumps to its end, and the entrance effect of
    // PlayAnim is left out.
    tc->PlayForward();
    tc->Finish();
    ShowLight();
}

void WeiMianZhanXuanBaBar::ResetAnim() { tc->ResetToBeginning(); }

void WeiMianZhanXuanBaBar::BtnClick(Ref<Node> clicked) {
    EndlessScrollerBar::BtnClick(clicked);
    if (clicked != btnZuiJia) return;
    if (roleVo->roleNameZuiJia.empty()) return Tip(Tr("dishiwupi0145"));
    if (auto best = Panels().Open<WeiMianZhanZuiJiaPanel>()) best->Create(roleVo);
}
