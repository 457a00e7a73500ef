/*
 * Draws one seat of a hall and lets the player fill or empty it. Create stores the hall's row, the
 * seat number and the player's entry, and Show works out from them who sits there; heroVo and
 * ifUp, set there, steer what is drawn after. A click either asks to send the seated hero away or
 * opens the picker, with the seat described in the shared uiData. The picker's event reaches the
 * listening cells, and a cell that matches plays the seating effect after a short delay. Halls
 * with ifGaoJi show a figure, the others a portrait.
 */
#include "client/collection/TuJianGuanCell.h"

#include "client/battle/SpineHeroView.h"
#include "client/collection/Halls.h"
#include "client/config/StaticDataPool.h"
#include "client/config/StaticHeroPool.h"
#include "client/config/StaticHeroTuJianPool.h"
#include "client/core/TimeLine.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/core/forms/AITool.h"
#include "client/hero/widgets/HeroLook.h"
#include "client/model/AttributeVo.h"
#include "client/model/DataPool.h"
#include "client/model/HeroModel.h"
#include "client/model/HeroTuJianGuanModel.h"
#include "client/model/HeroVo.h"
#include "client/model/ParamData.h"
#include "client/model/UIDataModel.h"
#include "client/net/HeroPackets.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"

#include <cmath>

namespace {
struct Kind {
    const char* sprite;
    bool percent = false;
};
/// By kind of attribute, from 1.
constexpr Kind kinds[] = {{"liliang"},
                          {"minjie"},
                          {"zhili"},
                          {"tizhi"},
                          {"gongsu"},
                          {"shengming"},
                          {"最小攻击+"},
                          {"最大攻击+"},
                          {"fagong"},
                          {"fafang"},
                          {"wufang"},
                          {"baoji", true},
                          {"暴击伤害+", true},
                          {"gongsu"},
                          {"破防+"},
                          {"穿透+"},
                          {"炎抗+"},
                          {"冰抗+"},
                          {"PVE每阵亡一个友方，自身攻击+", true},
                          {"PVP每阵亡一个友方，自身防御+", true},
                          {"暗抗+"},
                          {"生命百分比+", true},
                          {"最小攻击百分比+", true},
                          {"最大攻击百分比+", true},
                          {"法攻百分比+", true},
                          {"shifalv", true},
                          {"物理伤害百分比+", true},
                          {"技能伤害百分比+", true},
                          {"buff持续时间+"},
                          {"buff效果百分比+", true},
                          {"debuff效果百分比+", true},
                          {"恢复百分比+", true},
                          {"掉落百分比+", true},
                          {"攻击百分比+", true},
                          {"wugong"},
                          {"fafang"},
                          {"kangbao", true},
                          {"renxing"}};
// Position in the table is the kind number less 1, so an entry dropped or added in the middle
// would shift those after it; the count catches a change in length.
static_assert(std::size(kinds) == 38);

const Kind* KindOf(const Ref<AttributeVo>& attribute) {
    int kind = attribute->attLogic;
    // An attLogic of 12 gives kinds[11], a percentage; 0, negative numbers and anything above 38
    // give null, which both callers handle.
    return kind >= 1 && kind <= std::ssize(kinds) ? &kinds[kind - 1] : nullptr;
}

constexpr int FigureDepth = 4;
constexpr float SeatingDelay = 0.3f;
constexpr Vector3 FigureEffectPlace{0, 74, 0};
constexpr Color Earned = Color::Bytes(97, 231, 154), Unearned{0.5f, 0.5f, 0.5f, 1}, Dimmed = Color::Bytes(92, 92, 92);
}

std::string TuJianGuanCell::GetAttribute(Ref<AttributeVo> att, std::string prefix) {
    const Kind* kind = KindOf(att);
    return kind ? prefix + kind->sprite : prefix;
}

std::string TuJianGuanCell::GetAttString(RefList<AttributeVo> atts, bool percent) {
    // Figures are joined with no separator but their plus sign: 5 of kind 1 and 3 of kind 12 give
    // "+5+3%". Unknown kinds are left out, and the percent argument puts the sign on every figure.
    std::string text;
    for (const Ref<AttributeVo>& attribute : *atts)
        if (const Kind* kind = KindOf(attribute))
            text += "+" + Number::ToText(attribute->attValue) + (percent || kind->percent ? "%" : "");
    return text;
}

void TuJianGuanCell::OnStart() {
    OnClick(Bind(this, &TuJianGuanCell::BtnClick), GetNode());
    listening.Add(GameEventTypeDefine::NormalSelectHero, Bind(this, &TuJianGuanCell::OnHeroPicked));
}

void TuJianGuanCell::Create(Ref<StaticHeroTuJianVo> vo, int pos, Ref<HeroTuJianVo> entry) {
    staticVo = vo;
    guanPos = pos;
    nowTuJianVo = entry;
    // A seat without a template gives 0 and leaves the previous heroId in place.
    if (int templateId = vo ? Halls::TemplateAt(vo, pos) : 0) heroId = templateId;
    Show();
}

void TuJianGuanCell::Show() {
    if (!staticVo) return;
    // Leave only sets the flag, so the effect plays at the next Show, and clearing it here keeps
    // it to one time.
    if (showXiaZhenEft && !staticVo->ifGaoJi) {
        Make("Effects/tujianguan/Xiao_Shi", GetNode());
        showXiaZhenEft = false;
    }
    int seated = Halls::SeatedAt(nowTuJianVo, guanPos);
    heroVo = seated != 0 ? Data().heroModel->GetHero(seated) : nullptr;
    // A seated hero counts only if the model finds him and his template is the one the seat asks
    // for; another template leaves ifUp false though heroVo is set.
    ifUp = heroVo && heroVo->templateId == heroId;
    ShowBonus();
    ShowHero();
    ShowTint();
    imgTip->Active(!ifUp && Halls::HasCandidate(heroId));
    // Comes after ShowTint, so that grey laid on the cell there does not remain on the hint.
    AITool::SetImgGrey(imgTip, false);
}

void TuJianGuanCell::ShowBonus() {
    RefList<AttributeVo> bonus = Halls::BonusAt(staticVo, guanPos);
    addType->SpriteName(bonus->IsEmpty() ? "" : GetAttribute(bonus->First(), "shuxing_lv_"));
    // Sizes the widget to its sprite, so the sprite name has to be set first.
    addType->MakePixelPerfect();
    if (bonus->IsEmpty()) return txtFen->SetText("");
    // The hall's amplification counts only for a seat with ifUp set. With an amplification of 25
    // and a bonus of 50 the factor is 1.25, and 62.5 is floored to +62; with ifUp false it stays
    // +50.
    float factor = ifUp ? static_cast<float>(Halls::Amplification(staticVo, nowTuJianVo) + 100) / 100 : 1;
    float value = factor * static_cast<float>(Number::ToInt(bonus->First()->attValue));
    txtFen->SetText("+" + std::to_string(Number::ToInt(std::floor(value))));
}

void TuJianGuanCell::ShowHero() {
    Ref<StaticHeroVo> row = Tables().staticHeroPool->GetStaticDataVo(heroId);
    for (const Ref<Node>& part : {imgIcon->GetNode(), imgColor->GetNode(), imgColorBg->GetNode()})
        part->Active(row && !staticVo->ifGaoJi);
    if (!row) return Log::Error("the hero table has no row " + std::to_string(heroId));
    if (staticVo->ifGaoJi) {
        // Show runs again at each report, so the figure is made once and kept.
        if (!heroView) heroView = HeroLook::MakeFigure(heroViewTrans, heroId, 0, FigureDepth);
        return;
    }
    imgIcon->SetPicture(HeroLook::Portrait(row, 0));
    imgColor->SpriteName("");
    HeroLook::ShowQuality(imgColor, row->color);
    imgColorBg->SpriteName(AITool::GetColorBg(row->color));
}

void TuJianGuanCell::ShowTint() {
    if (!ifUp && staticVo->ifGaoJi) AITool::SetImgColor(GetNode(), Dimmed);
    else AITool::SetImgGrey(GetNode(), !ifUp);
    txtFen->TextColor(ifUp ? Earned : Unearned);
    if (heroView) heroView->SetGrey(!ifUp);
}

void TuJianGuanCell::ChangeDepth(int depth) {
    // Only a hall with ifGaoJi makes a figure; without one this does nothing.
    if (heroView) heroView->ChangeRanderQ(depth);
}

void TuJianGuanCell::BtnClick(Ref<Node>) {
    if (!staticVo) return;
    // Asks for heroVo and not ifUp, so a hero whose template does not match the seat can be sent
    // away too.
    if (heroVo) Confirm(Tr("diqipi0152"), Bind(this, &TuJianGuanCell::Leave));
    else OpenPicker();
}

void TuJianGuanCell::Leave(Value) {
    // Checked again, since Show may have cleared heroVo while the question was open.
    if (!heroVo) return;
    Send<HeroTuJianGuanPacket>(staticVo->id, HeroTuJianGuanPacket::DOWN, guanPos, heroVo->index);
    showXiaZhenEft = true;
}

/// The codex takes the picker's answer and seats the hero.
void TuJianGuanCell::OpenPicker() {
    // OnHeroPicked compares the same three fields to find its cell, so both places must agree on
    // their meaning: seat, hall, template.
    Ref<ParamData> seat = New<ParamData>();
    seat->param1 = guanPos;
    seat->param2 = staticVo->id;
    seat->param3 = heroId;
    Data().uiData->nowSelectNormalHeroPanel = PANEL_ID::HERO_TUJIAN_Panel;
    Data().uiData->nowSelectNormalParam = seat;
    Panels().Create(PANEL_ID::HERO_NORMAL_SELECT_PANEL);
}

void TuJianGuanCell::OnHeroPicked(Value) {
    Ref<ParamData> seat = Data().uiData->nowSelectNormalParam;
    if (staticVo && seat && seat->param1 == guanPos && seat->param2 == staticVo->id && seat->param3 == heroId)
        TimeLine::GetInstance()->AddTimeEvent(Bind(this, &TuJianGuanCell::PlaySeating), SeatingDelay, {}, GetNode());
}

void TuJianGuanCell::PlaySeating(Value) {
    if (staticVo->ifGaoJi) Make("Effects/BuZhenPanel/Shang_Zhen", heroViewTrans, FigureEffectPlace);
    else Make("Effects/tujianguan/Tu_Jian_Ro_Jie", GetNode());
}
