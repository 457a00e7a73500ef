/*
 * Prices appraisals, sends their requests and lists the suit pieces that a slot offers. The price
 * follows the player's level and a talent discount, while the offer follows the main hero's level.
 * Appraise and AppraiseHundred do not look at the price themselves; CheckPrice is a separate step
 * for the caller. The flags for automatic smelting are read from local storage for each request of
 * a hundred.
 */
#include "client/equip/forge/Appraisal.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticEquipJianDingPool.h"
#include "client/config/StaticEquipPool.h"
#include "client/core/Any.h"
#include "client/core/forms/AITool.h"
#include "client/core/localStorage.h"
#include "client/equip/EquipLook.h"
#include "client/equip/EquipRules.h"
#include "client/model/DataPool.h"
#include "client/model/EquipJianDingModel.h"
#include "client/model/EquipVo.h"
#include "client/model/HeroModel.h"
#include "client/model/HeroVo.h"
#include "client/model/RoleVo.h"
#include "client/model/TianFuModel.h"
#include "client/net/EquipPackets.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"
#include "client/ui/audio/AudioManager.h"

namespace {
constexpr int BandStep = 5, HighestGrade = 1000;

Ref<StaticEquipJianDingVo> PriceRow() {
    return Tables().staticEquipJianDingPool->GetStaticDataVo(Data().roleVo->level);
}

/// In hundredths of a point.
int64_t ExactPrice(const Ref<StaticEquipJianDingVo>& row) {
    // A base of 55 with 10 percent off gives 4950. The cast comes first, so the product is formed
    // in 64 bits.
    return static_cast<int64_t>(row->ronglianzhi) * (100 - Data().tianfuModel->jiandingronglian_percent);
}
}

int Appraisal::Price() {
    Ref<StaticEquipJianDingVo> row = PriceRow();
    // Drops the fraction, so 4950 shows as 49; a level without a row shows 0.
    return row ? static_cast<int>(ExactPrice(row) / 100) : 0;
}

bool Appraisal::CanPay() {
    Ref<StaticEquipJianDingVo> row = PriceRow();
    // Compares in hundredths, so the fraction counts: 4950 takes 50 points. A level without a row
    // cannot be paid.
    return row && ExactPrice(row) <= static_cast<int64_t>(Data().roleVo->ronglian) * 100;
}

bool Appraisal::CheckPrice() {
    if (CanPay()) return true;
    Tip(Tr("diqipi0098"));
    return false;
}

/// A piece that the table lacks does not tell where it waits, and the server appraises nothing there before it is
/// claimed.
void Appraisal::Appraise(int slot) {
    if (Any(Data().equipJianDingModel->items, [](const Ref<EquipVo>& waiting) { return !waiting->GetTemplate(); }))
        Send<EquipJianDingPacket>(slot, EquipJianDingPacket::LingQu);
    Send<EquipJianDingPacket>(slot, EquipJianDingPacket::JianDing);
}

void Appraisal::Claim(Ref<EquipVo> waiting) {
    // The slot to claim from is read from the table, so a piece without a row sends nothing.
    if (Ref<StaticEquipVo> row = EquipLook::RowOf(waiting))
        Send<EquipJianDingPacket>(row->warePos, EquipJianDingPacket::LingQu);
}

Ref<EquipVo> Appraisal::Waiting(int index) {
    return Data().equipJianDingModel->items->Find([&](const Ref<EquipVo>& piece) { return piece->index == index; });
}

/// The server reads this operation in the keys of a loadout request.
void Appraisal::AppraiseHundred(int slot) {
    AudioManager::instance->PlayYinXiao("20_JianDingEquipment");
    Ref<EquipSavePacket> packet = New<EquipSavePacket>();
    packet->pktId = Opcodes::REQUEST_EQUIP_JIANDING;
    packet->operate = EquipJianDingPacket::JianDing100;
    packet->index = slot;
    Ref<List<bool>> flags = AutoSmeltFlags();
    for (int i = 0; i < flags->Count(); ++i)
        if (flags->At(i)) packet->equipIndexs->Add(i + 1);
    GameMain::Send(packet);
    // Opened right after sending, without waiting for the answer.
    Panels().Create(PANEL_ID::JianDingResultPanel);
}

// Holds the role id, so roles on one device keep their own choices.
std::string Appraisal::AutoSmeltKey() { return "ronglian100Selected" + Data().roleVo->roleId; }

Ref<List<bool>> Appraisal::AutoSmeltFlags() {
    Ref<List<bool>> flags = NewList();
    std::string stored = localStorage::getItem(AutoSmeltKey());
    if (stored.empty()) return flags;
    for (const std::string& field : Text::Split(stored, "|")) flags->Add(field == "true");
    return flags;
}

RefList<StaticEquipVo> Appraisal::SuitOffer(int slot) {
    Ref<HeroVo> mainRole = Data().heroModel->GetMainRole();
    // Both ends are rounded down to steps of 5: level 48 gives 45 to 55, level 47 gives 40 to 50.
    // At level 1 the low end is raised to 1. Without a main hero, both ends are 1.
    int low = mainRole ? std::max((mainRole->level - 3) / BandStep * BandStep, 1) : 1;
    int high = mainRole ? std::min((mainRole->level + 7) / BandStep * BandStep, HighestGrade) : 1;
    RefList<StaticEquipVo> offer = NewList();
    for (const Ref<StaticEquipVo>& row : *Tables().staticEquipPool->GetTaoZhuangByPos(slot))
        if (row->zhuangdeng >= low && row->zhuangdeng <= high && !EquipRules::IsNewcomerDrop(row->id)) offer->Add(row);
    return offer;
}

std::string Appraisal::SuitOfferText(int slot) {
    std::string text;
    for (const Ref<StaticEquipVo>& row : *SuitOffer(slot))
        text += Tr("zhuangbeiye0072", row->name, AITool::GetBodyWareType(row)) + "\n";
    return text;
}
