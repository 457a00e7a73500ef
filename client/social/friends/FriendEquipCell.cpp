/*
 * Draws one equipment place: a worn piece with its icon and levels, or a sign for what belongs
 * there. SetPos must come before Create, because Create draws at once and Show picks the sign and
 * frame by place.
 */
#include "client/social/friends/FriendEquipCell.h"

#include "client/config/StaticEquipPool.h"
#include "client/core/resources/ResourceManager.h"
#include "client/model/EquipVo.h"
#include "client/prelude.h"

namespace {
// Both from 1.
constexpr struct {
    // The frame is a prefix to which Show adds a rarity name: place 1 with rarity 2 gives
    // "img_zuo2_lv".
    const char *sign, *frame;
} Places[] = {{"img_buwei_toukui", "img_zuo2_"},    {"img_buwei_yifu", "img_zuo3_"},
              {"img_buwei_jianjia", "img_zuo4_"},   {"img_buwei_xiezi", "img_zuo4_"},
              {"img_buwei_xianglian", "img_zuo3_"}, {"img_buwei_jiezhi", "img_zuo2_"},
              {"img_buwei_wuqi", "img_zuo1_"},      {"img_buwei_fushou", "img_zuo1_"}};
constexpr const char* Rarities[] = {"bai", "lv", "lan", "zi", "cheng", "hong", "yin"};
}

void FriendEquipCell::Create(Ref<EquipVo> piece) {
    equipVo = piece;
    imgSuo->Active(false);
    Show();
}

void FriendEquipCell::SetPos(int p) { pos = p; }

void FriendEquipCell::Show() {
    // A piece without a template counts as empty, so the code below reads the template only when
    // `filled` is true.
    staticEquipVo = equipVo ? equipVo->GetTemplate() : nullptr;
    bool filled = static_cast<bool>(staticEquipVo), placed = pos >= 1 && pos <= std::ssize(Places);
    if (placed) imgWare->SpriteName(Places[pos - 1].sign);
    // An empty place gets the frame of rarity 1.
    int rarity = filled ? staticEquipVo->color : 1;
    if (rarity >= 1 && rarity <= std::ssize(Rarities))
        bg->SpriteName(std::string(placed ? Places[pos - 1].frame : "") + Rarities[rarity - 1]);
    bg->MakePixelPerfect();
    imgWare->GetNode()->Active(!filled);
    skillIcon->GetNode()->Active(filled);
    txtZhuangDeng->GetNode()->Active(filled);
    imgZhuanSheng->GetNode()->Active(filled && staticEquipVo->zhuanshen > 0);
    txtName->SetText("");
    txtLevel->SetText(filled ? "+" + Number::ToText(equipVo->strengLevel) : "");
    if (!filled) return;

    skillIcon->SetPicture(ResourceManager::instance->GetEquipIcon(staticEquipVo->icon));
    txtZhuangDeng->SetText("R." + Number::ToText(staticEquipVo->zhuangdeng));
    // The picture can stay as it was, since its node was hidden above.
    if (staticEquipVo->zhuanshen <= 0) return;
    imgZhuanSheng->SetPicture(
        ResourceManager::instance->GetPicRes("ZhuanSheng/ZSD" + Number::ToText(staticEquipVo->zhuanshen)));
    imgZhuanSheng->MakePixelPerfect();
}
