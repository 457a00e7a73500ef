/*
 * Fills the bench panel of both sides from the battle model and runs the two drawers. Drawing
 * waits until both OnStart and Create have run, in either order. Each drawer has an open and a
 * close button, of which the tapped one is locked at once and the opposite one is released when
 * the tween comes to rest. ChangeHero later blackens the picture of a hero who leaves the bench.
 */
#include "client/battle/replay/TiBuPanel.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticHeroPool.h"
#include "client/core/constants/BattleTypeDefine.h"
#include "client/core/resources/ResourceManager.h"
#include "client/hero/widgets/HeroStarComponent.h"
#include "client/model/BattleModel.h"
#include "client/prelude.h"
#include "client/ui/WidgetTool.h"

namespace {
void ShowRow(const RefList<Image>& slots, const RefList<BattleHero>& bench) {
    for (int i = 0; i < slots->Count(); ++i) {
        // A slot past the end of the bench, or a hero without a table row, gets the blank picture,
        // so nothing of an earlier battle stays in it.
        Ref<StaticHeroVo> row =
            i < bench->Count() ? Tables().staticHeroPool->GetStaticDataVo(bench->At(i)->templeteId) : nullptr;
        slots->At(i)->SetPicture(row ? ResourceManager::instance->GetHeroIcon(row->icon) : WidgetTool::Blank());
    }
}

// Tells whether the hero sits on this bench, which ChangeHero uses to decide if the back row must
// be searched. A hero beyond the last slot still counts as found, only without a picture to tint.
bool GreyOut(const RefList<Image>& slots, const RefList<BattleHero>& bench, int templateId) {
    for (int i = 0; i < bench->Count(); ++i) {
        if (bench->At(i)->templeteId != templateId) continue;
        if (i < slots->Count()) slots->At(i)->Tint({0, 0, 0, 1});
        return true;
    }
    return false;
}

void ShowPlayer(const BattleRole& side, Label& name, Label& level, HeroStarComponent& star, Node& malus,
                Label& percent) {
    name.SetText(Literal(side.roleName));
    level.SetText("lv." + std::to_string(side.level));
    star.Create(side.zhuanshen);
    malus.Active(side.buff > 0);
    percent.SetText("-" + std::to_string(side.buff) + "%");
}

void Slide(const Ref<Node>& button, Tween& drawer, bool open, const Callback<void()>& atRest) {
    // Locked before the tween starts, so a second tap can't start it again on its way.
    WidgetTool::SetTappable(button, false);
    drawer.SetOnFinished(atRest);
    drawer.Play(open);
}
}

void TiBuPanel::OnStart() {
    created = true;
    ::OnClick(Bind(this, &TiBuPanel::OnClick), btnOpen0, btnClose0, btnOpen1, btnClose1);
    ShowView();
}

void TiBuPanel::Create(Ref<BattleModel> model) {
    battleModel = model;
    ShowView();
    btnOpen0->Active(model->battleType != BattleTypeDefine::ZHENYINGZHAN);
    btnOpen1->Active(btnOpen0->Active());
}

void TiBuPanel::ShowView() {
    // OnStart and Create both end up here; the first of them returns and the second draws.
    if (!created || !battleModel) return;
    ShowPlayer(*battleModel->attacker, *txtName0, *txtLevel1, *heroStar0, *groupBuff0, *txtBuff1);
    ShowPlayer(*battleModel->defencer, *txtName1, *txtLevel2, *heroStar1, *groupBuff1, *txtBuff2);
    ShowRow(camp1qs, battleModel->attacker->qianpais);
    ShowRow(camp1hs, battleModel->attacker->houpais);
    ShowRow(camp2qs, battleModel->defencer->qianpais);
    ShowRow(camp2hs, battleModel->defencer->houpais);
    tw0->ResetToBeginning();
    tw1->ResetToBeginning();
    // Called directly, not through a tween: the drawers were just reset, and this puts the buttons
    // into the matching closed state.
    Close0();
    Close1();
}

void TiBuPanel::ChangeDepth(int depth) {
    // The second panel lies one above the first, so the caller has to leave two depths free.
    pn1->Depth(depth);
    pn2->Depth(depth + 1);
}

void TiBuPanel::ChangeHero(Ref<ChangeHeroLog> change) {
    bool attacker = change->camp == BattleModel::CAMP_ATTACK_ROLE;
    // A change for neither camp is dropped.
    if (!battleModel || (!attacker && change->camp != BattleModel::CAMP_DEFENCE_ROLE)) return;
    Ref<BattleRole> side = attacker ? battleModel->attacker : battleModel->defencer;
    // The back row is searched only if the front row doesn't hold the hero.
    if (!GreyOut(attacker ? camp1qs : camp2qs, side->qianpais, change->templeteId))
        GreyOut(attacker ? camp1hs : camp2hs, side->houpais, change->templeteId);
}

void TiBuPanel::OnClick(Ref<Node> clicked) {
    if (clicked == btnOpen0) Slide(clicked, *tw0, true, Bind(this, &TiBuPanel::Open0));
    else if (clicked == btnOpen1) Slide(clicked, *tw1, true, Bind(this, &TiBuPanel::Open1));
    else if (clicked == btnClose0) Slide(clicked, *tw0, false, Bind(this, &TiBuPanel::Close0));
    else if (clicked == btnClose1) Slide(clicked, *tw1, false, Bind(this, &TiBuPanel::Close1));
}

void TiBuPanel::Open0() { WidgetTool::SetTappable(btnClose0, true); }

void TiBuPanel::Open1() { WidgetTool::SetTappable(btnClose1, true); }

void TiBuPanel::Close0() {
    WidgetTool::SetTappable(btnClose0, false);
    WidgetTool::SetTappable(btnOpen0, true);
}

void TiBuPanel::Close1() {
    WidgetTool::SetTappable(btnClose1, false);
    WidgetTool::SetTappable(btnOpen1, true);
}
