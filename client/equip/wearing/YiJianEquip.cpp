/*
 * Picks the strongest gear for one hero out of the bag and what he wears, and sends the picks to
 * the server. SoretEquip sorts the candidates into one list per wear type; EquipPackageSend reads
 * those lists, so they must be filled first. Other pieces are simply the strongest of their type,
 * while weapons are weighed as a pair against a two-handed one. If a pick belongs to a suit, the
 * owned pieces of that suit then take precedence. The best single weapons stay in zhushou and
 * fushou for that last step.
 */
#include "client/equip/wearing/YiJianEquip.h"

#include "client/config/StaticEquipPool.h"
#include "client/config/StaticHeroPool.h"
#include "client/core/Any.h"
#include "client/core/constants/AttributeDefine.h"
#include "client/core/constants/EquipDefine.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/core/forms/AITool.h"
#include "client/equip/EquipRules.h"
#include "client/model/DataPool.h"
#include "client/model/EquipModel.h"
#include "client/model/EquipVo.h"
#include "client/model/HeroVo.h"
#include "client/net/EquipPackets.h"
#include "client/prelude.h"

namespace {
// A hero's `equipType`: what his weapons should raise.
constexpr int AnyWeapon = 0, Caster = 2, ShieldBearer = 3;

int WearType(const Ref<EquipVo>& piece) { return piece->GetTemplate()->wareType; }

int SuitOf(const Ref<EquipVo>& piece) { return piece->GetTemplate()->taozhuangId; }

bool IsWeapon(int wareType) { return wareType >= EquipDefine::ZHUSHOU && wareType <= EquipDefine::SHUANGSHOU; }

// Only the first attribute counts. A missing piece or one without attributes weighs 0, so an empty
// hand can be added up like a filled one.
double MainValue(const Ref<EquipVo>& piece) {
    return piece && !piece->attributes->IsEmpty() ? piece->attributes->First()->attValue : 0;
}

Ref<EquipVo> Strongest(const RefList<EquipVo>& sorted) { return sorted->IsEmpty() ? nullptr : sorted->First(); }

// Find stops at the first match, which is the strongest only because the list is already sorted.
Ref<EquipVo> StrongestRaising(const RefList<EquipVo>& sorted, int attribute) {
    return sorted->Find([&](const Ref<EquipVo>& piece) {
        return !piece->attributes->IsEmpty() && piece->attributes->First()->attLogic == attribute;
    });
}

bool HasWearType(const RefList<EquipVo>& pieces, int wareType) {
    return Any(pieces, [&](const Ref<EquipVo>& piece) { return WearType(piece) == wareType; });
}
}

// poses shares its nine lists with pos1 to pos9, so they are cleared and refilled, not replaced.
YiJianEquip::YiJianEquip(Ref<HeroVo> hero) : heroVo(hero), staticVo(hero->GetTemplate()) {
    for (const RefList<EquipVo>& list : {pos1, pos2, pos3, pos4, pos5, pos6, pos7, pos8, pos9}) poses->Add(list);
}

void YiJianEquip::Equip() {
    SoretEquip();
    EquipPackageSend({});
}

RefList<EquipVo> YiJianEquip::Candidates() {
    // A copy, so that adding the worn pieces leaves the bag's own list alone.
    RefList<EquipVo> all = Data().equipModel->items->Copy();
    all->AddAll(heroVo->equips);
    RefList<EquipVo> wearable = NewList();
    for (const Ref<EquipVo>& piece : *all) {
        Ref<StaticEquipVo> row = piece->GetTemplate();
        // Later steps read the row unchecked and use wareType - 1 as an index into poses, so a
        // piece without a row or with a type outside 1 to 9 has to stop here.
        if (row && row->wareType >= 1 && row->wareType <= poses->Count()) wearable->Add(piece);
    }
    return wearable;
}

void YiJianEquip::SoretEquip() {
    for (const RefList<EquipVo>& list : *poses) list->Clear();
    for (const Ref<EquipVo>& piece : *Candidates()) poses->At(WearType(piece) - 1)->Add(piece);
    for (const RefList<EquipVo>& list : *poses) list->Sort(AITool::SortEquipByZhanLi);
}

void YiJianEquip::EquipPackageSend(Value) {
    RefList<EquipVo> choice = NewList();
    for (int wareType = EquipDefine::TOUKUI; wareType <= EquipDefine::JIEZHI; ++wareType)
        if (Ref<EquipVo> piece = Strongest(poses->At(wareType - 1))) choice->Add(piece);
    ChooseWeapons(choice);
    // With nothing to wear, neither the tip nor the packet goes out.
    if (choice->IsEmpty()) return;

    RefList<StaticEquipVo> templates = NewList();
    // Must come before the event, which carries the templates filled here.
    Ref<List<int>> indexes = GetTaoZhaung(choice, templates);
    Events().CallEvent(GameEventTypeDefine::ShowTaoZhuangTip, templates);
    Send<HeroYiJianEquipPacket>(heroVo->index, HeroYiJianEquipPacket::UP_EQUIP, indexes);
}

Ref<EquipVo> YiJianEquip::SuitableWeapon(int wareType) {
    RefList<EquipVo> weapons = poses->At(wareType - 1);
    int equipType = staticVo ? staticVo->equipType : AnyWeapon;
    if (equipType == AnyWeapon) return Strongest(weapons);
    // The shield bearer's off hand looks for defence first and falls back to attack.
    if (equipType == ShieldBearer && wareType == EquipDefine::FUSHOU)
        if (Ref<EquipVo> shield = StrongestRaising(weapons, AttributeDefine::defence)) return shield;
    return StrongestRaising(weapons, equipType == Caster ? AttributeDefine::skilllevel : AttributeDefine::attack);
}

void YiJianEquip::ChooseWeapons(RefList<EquipVo> choice) {
    struct Pick {
        Ref<EquipVo> piece;
        bool suits;
    };
    // Prefers a weapon that suits the hero, else the strongest one, marked as unsuitable. An empty
    // list gives no piece.
    auto pick = [&](int wareType) {
        Ref<EquipVo> suitable = SuitableWeapon(wareType);
        return suitable ? Pick{suitable, true} : Pick{Strongest(poses->At(wareType - 1)), false};
    };
    Pick main = pick(EquipDefine::ZHUSHOU), off = pick(EquipDefine::FUSHOU), both = pick(EquipDefine::SHUANGSHOU);
    zhushou = main.piece;
    fushou = off.piece;

    // A pair of 30 and 25 beats a two-handed 50, yet loses to it if just one of the pair suits the
    // hero and the two-handed one does too. At 50 against 50 the two-handed one wins, unless it
    // does not suit and at least one of the pair does.
    bool pairIsStronger = MainValue(main.piece) + MainValue(off.piece) > MainValue(both.piece);
    bool takesPair = pairIsStronger ? main.suits == off.suits || !both.suits
                                    : both.piece && !both.suits && (main.suits || off.suits);
    if (takesPair && main.piece) choice->Add(main.piece);
    if (takesPair && off.piece) choice->Add(off.piece);
    if (!takesPair && both.piece) choice->Add(both.piece);
}

Ref<List<int>> YiJianEquip::GetTaoZhaung(RefList<EquipVo> choice, RefList<StaticEquipVo> templates) {
    // choice holds the weapons last, so a suit on another piece leads before a weapon's suit.
    Ref<EquipVo> leader = choice->Find([](const Ref<EquipVo>& piece) { return SuitOf(piece) > 0; });
    RefList<EquipVo> pieces = leader ? WithSuit(choice, SuitOf(leader)) : choice;
    for (const Ref<EquipVo>& piece : *pieces) templates->Add(piece->GetTemplate());
    return EquipRules::Indexes(pieces);
}

RefList<EquipVo> YiJianEquip::WithSuit(RefList<EquipVo> choice, int suitId) {
    RefList<EquipVo> owned = NewList();
    for (const Ref<EquipVo>& piece : *Candidates())
        if (SuitOf(piece) == suitId) owned->Add(piece);
    owned->Sort(AITool::SortEquipByZhanLi);

    RefList<EquipVo> suit = NewList();
    int suitWeapon = 0;
    for (const Ref<EquipVo>& piece : *owned) {
        // Overwritten in falling order of power, so the weakest weapon has the last word, even if
        // it is a duplicate that is not taken.
        if (IsWeapon(WearType(piece))) suitWeapon = WearType(piece);
        // Keeps one copy per template, the strongest, as the sorting brings it first.
        if (!Any(suit, [&](const Ref<EquipVo>& taken) { return taken->equipTemlateId == piece->equipTemlateId; }))
            suit->Add(piece);
    }
    RefList<EquipVo> merged = suit->Copy();
    // choice only fills the wear types that the suit leaves open.
    for (const Ref<EquipVo>& piece : *choice)
        if (!HasWearType(suit, WearType(piece))) merged->Add(piece);
    return suitWeapon == 0 ? merged : FitWeapons(merged, suitWeapon);
}

RefList<EquipVo> YiJianEquip::FitWeapons(RefList<EquipVo> pieces, int suitWeapon) {
    bool twoHanded = suitWeapon == EquipDefine::SHUANGSHOU;
    RefList<EquipVo> kept = NewList();
    // If the suit has a main-hand weapon and choice a two-handed one, both arrive here. The
    // two-handed one is dropped, and the off hand is filled from fushou below.
    for (const Ref<EquipVo>& piece : *pieces)
        if (!IsWeapon(WearType(piece)) || EquipRules::IsTwoHanded(piece->GetTemplate()) == twoHanded) kept->Add(piece);

    bool hasMain = HasWearType(kept, EquipDefine::ZHUSHOU), hasOff = HasWearType(kept, EquipDefine::FUSHOU);
    // Exactly one filled hand calls for the best weapon of the other, which ChooseWeapons must
    // have stored. With both hands filled, or a two-handed weapon, the flags are equal and nothing
    // is added.
    if (Ref<EquipVo> other = hasMain ? fushou : zhushou; other && hasMain != hasOff) kept->Add(other);
    return kept;
}
