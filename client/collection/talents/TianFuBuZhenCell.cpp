/*
 * Runs a talent row of the formation page: it redraws on each talent answer and passes taps to the
 * raising methods of `TalentRow`. While the page is closed the row is still drawn, greyed, and a
 * tap only tells which rebirths are needed.
 */
#include "client/collection/talents/TianFuBuZhenCell.h"

#include "client/collection/talents/Talents.h"
#include "client/config/SkillAttributeVo.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"

#include <cmath>

namespace {
constexpr int TeamAttack = 82;  // a kind of attribute
constexpr int FirstLifeTalent = 500001, LastLifeTalent = 500003;
constexpr Vector3 EffectPlace{-34, 77.8f, 0};
}

void TianFuBuZhenCell::OnStart() {
    OnClick(Bind(this, &TianFuBuZhenCell::BtnClick), btnLevelUp, btnMax);
    listening.Add(Opcodes::RESPONSE_TIANFU, Bind(this, &TianFuBuZhenCell::ShowView));
    ShowView({});
}

void TianFuBuZhenCell::ShowView(Value) {
    // This comes first because it loads the talent and `skillLevel`, which the lines below read.
    if (!ShowTalent(Talents::FormationIsOpen())) return;
    Ref<SkillAttributeVo> attribute = Talents::AttributeOf(staticTianFuVo);
    if (!attribute || attribute->type != TeamAttack) return txtAdd->SetText(AttributeText());
    // Rounded down, so 7.9 is shown as 7.
    int value = Number::ToInt(std::floor(Talents::ValueAt(staticTianFuVo, skillLevel)));
    txtAdd->SetText(Tr("dishiwupi0169") + std::to_string(value));
}

void TianFuBuZhenCell::BtnClick(Ref<Node> clicked) {
    if (!Talents::FormationIsOpen()) {
        Tip(Tr("dishiyipi0129", Talents::FormationRebirths));
    } else if (clicked == btnLevelUp) {
        RaiseOnce("dishiyipi0131");
    } else if (clicked == btnMax && RaiseUpToTen() > 0) {
        // The effect plays only if at least one request was sent. Both ends of the id range belong
        // to the life talents.
        bool life = nowId >= FirstLifeTalent && nowId <= LastLifeTalent;
        Make(life ? "Effects/tianfubuzhen/shengming" : "Effects/tianfubuzhen/gongji", GetNode(), EffectPlace);
    }
}
