#include "client/hero/growth/HeroPinJiePanel.h"

#include "client/core/constants/GameEventTypeDefine.h"
#include "client/hero/materials/ShengJiSelectHero.h"
#include "client/model/HeroVo.h"
#include "client/net/HeroPackets.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"

namespace {
constexpr int GradeUpEffect = 2;
}

void HeroPinJiePanel::OnCreate() { BeginChoosing(1); }

void HeroPinJiePanel::OnStart() {
    OnClick(Bind(this, &HeroPinJiePanel::BtnClick), btnShengJi);
    listening.Add(Opcodes::RESPONSE_HERO_REMOVE, Bind(this, &HeroPinJiePanel::LianHuaSucccess));
    listening.Add(GameEventTypeDefine::ShengJiSelectHero, Bind(this, &HeroPinJiePanel::SelectHero));
    listening.Add(Opcodes::RESPONSE_SUCCESS_PACKAGE, Bind(this, &HeroPinJiePanel::OnResult));
}

void HeroPinJiePanel::ChangePage(Ref<HeroVo> hero, CallBackFunctionWithInt cb) {
    BeginChoosing(1);
    ChangeHero(hero, cb);
}

void HeroPinJiePanel::ChangeHero(Ref<HeroVo> hero, CallBackFunctionWithInt cb) {
    nowHero = hero;
    this->cb = cb;
    ShowView({});
    SelectHero({});
}

void HeroPinJiePanel::ShowView(Value) {}

void HeroPinJiePanel::SelectHero(Value) {
    if (GetNode()->Active()) FillSlots(cells);
}

void HeroPinJiePanel::LianHuaSucccess(Value) {
    request.Close();
    ClearChosen();
    SelectHero({});
}

void HeroPinJiePanel::BtnClick(Ref<Node> clicked) {
    if (clicked != btnShengJi || !nowHero || Chosen()->IsEmpty() || request.IsOpen()) return;
    if (nowHero->pinjie >= HighestGrade) return Tip(Tr("diqipi0125"));
    if (AskToUndress()) return;
    request.Open();
    Send<HeroPinJiePacket>(nowHero->index, Chosen()->First()->index);
    ShowGrowth(GradeUpEffect, "34_ShengJieSuccess");
}
