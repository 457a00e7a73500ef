/*
 * Turns pieces and their table rows into texts, sprites and effects for the views. A caller
 * usually gets the row from RowOf and passes it on; the Show methods accept a null row, so an
 * empty place needs no check in between. Nothing is remembered between calls: each one sets the
 * widget it is given.
 */
#include "client/equip/EquipLook.h"

#include "client/config/StaticEquipPool.h"
#include "client/config/StaticHeroPool.h"
#include "client/core/forms/AITool.h"
#include "client/core/resources/ResourceManager.h"
#include "client/model/DataPool.h"
#include "client/model/EquipVo.h"
#include "client/model/HeroVo.h"
#include "client/model/RoleVo.h"
#include "client/prelude.h"
#include "client/ui/WidgetTool.h"
#include "client/ui/effects/FlyEffect.h"

#include <iterator>

namespace {
constexpr float FlySeconds = 0.5f;

/// By slot, from 1.
constexpr const char* framePrefixes[] = {"img_zuo2_", "img_zuo3_", "img_zuo4_", "img_zuo4_",
                                         "img_zuo3_", "img_zuo2_", "img_zuo1_", "img_zuo1_"};
/// By quality, from 1.
constexpr const char* frameColors[] = {"bai", "lv", "lan", "zi", "cheng", "hong", "yin"};

// Hands its condition back, so that a caller can hide the widget and leave in one step.
bool ShowIf(bool shown, const Ref<Widget>& widget) {
    widget->GetNode()->Active(shown);
    return shown;
}
}

// Both kinds of failure give null, but only a missing row is logged, since an empty place is
// normal.
Ref<StaticEquipVo> EquipLook::RowOf(Ref<EquipVo> piece) {
    if (!piece) return nullptr;
    Ref<StaticEquipVo> row = piece->GetTemplate();
    if (!row) Log::Error("the equipment table has no row " + Number::ToText(piece->equipTemlateId));
    return row;
}

std::string EquipLook::StrengthText(Ref<EquipVo> piece) {
    return piece ? "+" + Number::ToText(piece->strengLevel) : "";
}

std::string EquipLook::NameAndSlot(Ref<StaticEquipVo> row) {
    return Tr("zhuangbeiye0071", row->name, AITool::GetBodyWareType(row));
}

// The widget stays active for a null row and gets a blank picture, unlike the grade, frame and
// rebirth badge, which are hidden.
void EquipLook::ShowIcon(Ref<Image> icon, Ref<StaticEquipVo> row) {
    icon->SetPicture(row ? ResourceManager::instance->GetEquipIcon(row->icon) : WidgetTool::Blank());
}

void EquipLook::ShowGrade(Ref<Label> label, Ref<StaticEquipVo> row) {
    ShowIf(static_cast<bool>(row), label);
    label->SetText(row ? "R." + Number::ToText(row->zhuangdeng) : "");
}

void EquipLook::ShowFrame(Ref<Sprite> frame, Ref<StaticEquipVo> row) {
    // Leaves before the null row can reach GetEquipColorBg.
    if (!ShowIf(static_cast<bool>(row), frame)) return;
    frame->SpriteName(AITool::GetEquipColorBg(row));
    frame->MakePixelPerfect();
}

void EquipLook::ShowRebirth(Ref<Image> badge, Ref<StaticEquipVo> row) {
    // A zhuanshen of 0 hides the badge just as a missing row does; 2 loads "ZhuanSheng/ZSD2".
    if (!ShowIf(row && row->zhuanshen != 0, badge)) return;
    badge->SetPicture(ResourceManager::instance->GetPicRes("ZhuanSheng/ZSD" + Number::ToText(row->zhuanshen)));
    badge->MakePixelPerfect();
}

// Slots count from 1 and the table from 0, so slot 1 reads the first entry and slot 8 the last.
// Other numbers must not reach the table.
std::string EquipLook::SlotFramePrefix(int slot) {
    return slot >= 1 && slot <= std::ssize(framePrefixes) ? framePrefixes[slot - 1] : "";
}

void EquipLook::ShowSlotFrame(Ref<Sprite> frame, std::string prefix, Ref<StaticEquipVo> row) {
    // An empty slot is drawn as quality 1: the prefix "img_zuo2_" then gives "img_zuo2_bai", while
    // quality 5 gives "img_zuo2_cheng".
    int color = row ? row->color : 1;
    if (color >= 1 && color <= std::ssize(frameColors)) frame->SpriteName(prefix + frameColors[color - 1]);
    frame->MakePixelPerfect();
}

void EquipLook::Fly(Ref<Node> parent, Ref<Picture> icon, Vector3 from, Vector3 to) {
    Make<FlyEffect>(parent)->Create(icon, FlySeconds, from, to);
}

void EquipLook::PlayStrengthening(Ref<Node> place) { Make("Effects/jinengSJ/shengjitexiao", place); }

std::string EquipLook::WearerName(Ref<HeroVo> hero) {
    if (!hero) return "";
    // The main character is named from the role's data, before the hero table is consulted.
    if (hero->isMainRole) return Literal(Data().roleVo->roleName);
    Ref<StaticHeroVo> row = hero->GetTemplate();
    return row ? row->heroName : "";
}

std::string EquipLook::PageName(std::string stored) {
    // The server names a page by this word and a number, in every language.
    constexpr std::string_view DefaultName = "方案";
    if (stored.find(DefaultName) == std::string::npos) return Literal(stored);
    // "方案3" leaves "3", which goes into the translated text as its argument.
    return Tr("diqipi0121", Literal(Text::Replace(stored, DefaultName, "")));
}
