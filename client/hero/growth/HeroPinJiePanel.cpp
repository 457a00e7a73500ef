/*
 * Sends the grade-up request for the current hero with one chosen copy as its material.
 */
#include "client/hero/growth/HeroPinJiePanel.h"

#include "client/model/HeroVo.h"
#include "client/net/HeroPackets.h"
#include "client/prelude.h"

namespace {
constexpr int GradeUpEffect = 2;
}

void HeroPinJiePanel::OnStart() {
    // The base registers the listeners that refill the slots and close the request.
    HeroGrowthPage::OnStart();
    OnClick(Bind(this, &HeroPinJiePanel::BtnClick), btnShengJi);
}

void HeroPinJiePanel::ChangePage(Ref<HeroVo> hero, CallBackFunctionWithInt cb) {
    // ChangeHero() alone would keep the earlier selection.
    BeginChoosing();
    ChangeHero(hero, cb);
}

void HeroPinJiePanel::ChangeHero(Ref<HeroVo> hero, CallBackFunctionWithInt cb) {
    nowHero = hero;
    this->cb = cb;
    ShowView({});
    SelectHero({});
}

void HeroPinJiePanel::ShowView(Value) {}

void HeroPinJiePanel::BtnClick(Ref<Node> clicked) {
    if (clicked != btnShengJi || !nowHero || Chosen()->IsEmpty() || request.IsOpen()) return;
    if (nowHero->pinjie >= HighestGrade) return Tip(Tr("diqipi0125"));
    if (AskToUndress()) return;
    // Blocks further presses until LianHuaSucccess() hears that the fed hero is gone.
    request.Open();
    Send<HeroPinJiePacket>(nowHero->index, Chosen()->First()->index);
    ShowGrowth(GradeUpEffect, "34_ShengJieSuccess");
}
