/*
 * Holds the reckoning that the refining screens share: the time left in a slot, whether a material
 * finds room, how many units go in, and which icon stands for an item. PutIn checks against the
 * local models and sends a request, but changes neither stack nor slot itself.
 */
#include "client/bag/refining/Refining.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticItemPool.h"
#include "client/core/resources/ResourceManager.h"
#include "client/model/DataPool.h"
#include "client/model/LianZhiModel.h"
#include "client/model/PackageModel.h"
#include "client/net/EquipPackets.h"
#include "client/prelude.h"
#include "client/ui/WidgetTool.h"

#include <climits>

int Refining::SecondsLeft(Ref<LianZhiVo> slot) {
    // Times are in milliseconds and the result in seconds: 2 units begun 3600 seconds ago give
    // -3600 + 14400 = 10800. The sum is 64 bits wide and is clamped before it is narrowed.
    int64_t left = (slot->startTime - Data().GetServerTime()) / 1000 + int64_t{slot->num} * SecondsPerUnit;
    return static_cast<int>(std::clamp<int64_t>(left, 0, INT_MAX));
}

bool Refining::HasRoomFor(Ref<PackageVo> material) {
    return Data().lianzhiModel->GetLianZhiNonePos(material->recordId) >= 1;
}

bool Refining::PutIn(Ref<PackageVo> material, int wanted) {
    Ref<StaticItemVo> item = Tables().staticItemPool->GetStaticDataVo(material->recordId);
    if (!item) {
        Log::Error("the item table has no row " + std::to_string(material->recordId));
        return false;
    }
    Ref<LianZhiModel> stills = Data().lianzhiModel;
    Ref<LianZhiVo> slot = stills->GetLianZhi(stills->GetLianZhiNonePos(material->recordId));
    // Too small a stack is reported before a missing slot when both are true.
    if (const bool tooFew = material->num < item->lianzhiNum; tooFew || !slot) {
        Tip(Tr(tooFew ? "diqipi0101" : "diqipi0104"));
        return false;
    }

    // A slot that has not started takes all 6 units, a running one what is left. With 6 wanted, 4
    // inside, a stack of 25 and a need of 10 per unit, min(6, 2) and 25 / 10 both give 2.
    int units = std::min(wanted, slot->startTime == 0 ? MaxUnits : MaxUnits - slot->num);
    // The test prevents a division by zero. The check above already made sure that the stack is
    // enough for one unit.
    if (item->lianzhiNum > 0) units = std::min(units, material->num / item->lianzhiNum);
    Send<LianZhiPacket>(LianZhiPacket::ADDIN, slot->id, material->recordId, units);
    return true;
}

Ref<Picture> Refining::Icon(int itemId) {
    Ref<StaticItemVo> item = itemId > 0 ? Tables().staticItemPool->GetStaticDataVo(itemId) : nullptr;
    return item ? ResourceManager::instance->GetPublicIcon(item->icon) : WidgetTool::Blank();
}
