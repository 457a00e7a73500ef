/*
 * Reads the two messages of the figure hall and works out which figure items can be fed to the
 * player's own figure. GetAllItemLaXiangItem lists the candidates, one entry for each item, and
 * UpdateSelectLaXiangItem then picks from the front of that list. Both work on lists kept in the
 * model, so the listing has to run before the selection.
 */
#include "client/model/LaXiangModel.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticItemPool.h"
#include "client/config/StaticLaXiangExpUpPool.h"
#include "client/config/StaticLaXiangPool.h"
#include "client/model/DataPool.h"
#include "client/model/FigureFood.h"
#include "client/model/PackageModel.h"
#include "client/model/RoleVo.h"
#include "client/model/TaskVo.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"

namespace {
/// So many items of one stack are listed: their indexes must not run into those of the next.
constexpr int MAX_OF_STACK = 1000;
}

LaXiangItemVo::LaXiangItemVo(Ref<PackageVo> stack)
    : index(stack->index), itemid(stack->index), recordId(stack->recordId) {}

void LaXiangModel::UpdateLaXiang(Ref<Json> message) { ReadKeys(this, message, Opcodes::RESPONSE_LAXIANG); }

void LaXiangModel::UpdateFuBen(Ref<Json> message) {
    ReadKeys(this, message, Opcodes::RESPONSE_LAXIANG_FUBEN);
    JsonReader in(message);
    // Without level8 the own figure and both item lists stay as they are. With it the candidates
    // are listed anew, which also drops the current selection.
    if (!in.Has("level8")) return;
    in.Read("level8", eightLevel);
    if (in.Has("exp8")) in.Read("exp8", eightExp);
    GetAllItemLaXiangItem();
}

Ref<LaXiangVo> LaXiangModel::GetLaXiang(int id) {
    return laxiangs->Find([&](const Ref<LaXiangVo>& figure) { return figure->id == id; });
}

Ref<TaskVo> LaXiangModel::GetTask(int id) {
    return tasks->Find([&](const Ref<TaskVo>& task) { return task->taskId == id; });
}

Ref<LaXiangChouJiangVo> LaXiangModel::GetChouJiang(int pos) {
    return choujiangs->Find([&](const Ref<LaXiangChouJiangVo>& slot) { return slot->pos == pos; });
}

RefList<LaXiangItemVo> LaXiangModel::GetAllItemLaXiangItem() {
    ClearTempLaXiangItemPool();
    RefList<StaticLaXiangVo> rows = Tables().staticLaXiangPool->datapool;
    // The table is walked from its end, so items of later rows come first in the list and are
    // selected first.
    for (int row = rows->Count() - 1; row >= 0; --row) {
        Ref<LaXiangVo> figure = GetLaXiang(rows->At(row)->templateId);
        if (!figure || figure->suo) continue;
        Ref<PackageVo> stack = Data().packageModel->GetItemByTemplateId(rows->At(row)->itemId);
        if (!stack) continue;
        for (int i = 0; i < std::min(stack->num, MAX_OF_STACK); ++i) {
            Ref<LaXiangItemVo> item = New<LaXiangItemVo>(stack);
            // Replaces the bag slot that the constructor put here, since all items of a stack
            // would share it. Item 5 of row 2 gets 2005; itemid still holds the slot.
            item->index = row * MAX_OF_STACK + i;
            allItemVos->Add(item);
        }
    }
    return allItemVos;
}

void LaXiangModel::ClearTempLaXiangItemPool() {
    itemSelectVos->Clear();
    allItemVos->Clear();
}

void LaXiangModel::UpdateSelectLaXiangItem() {
    Ref<RoleVo> role = Data().roleVo;
    // The room is the experience missing until the figure stands one level below the role. At
    // figure level 3 with 50 experience and role level 6, rows 3 and 4 count; if they need 100 and
    // 200, the room is 250.
    int64_t room = -static_cast<int64_t>(eightExp);
    for (int level = eightLevel; level < role->level - 1; ++level) {
        Ref<StaticLaXiangExpUpVo> row = Tables().staticLaXiangExpUpPool->GetStaticDataVo(level);
        if (!row) break;
        room += row->needExp;
    }

    mayAddExp = 0;
    mayNeedJiBan = 0;
    itemSelectVos->Clear();
    for (const Ref<LaXiangItemVo>& item : *allItemVos) {
        Ref<StaticItemVo> row = Tables().staticItemPool->GetStaticDataVo(item->recordId);
        if (!row) continue;
        FigureFood food = FigureFood::Of(row->color);
        // Meeting a limit exactly still fits. The first item beyond one ends the selection, even
        // if a later one would cost less.
        if (mayNeedJiBan + food.jiban > role->jiban || mayAddExp + food.exp > room) break;
        mayAddExp += food.exp;
        mayNeedJiBan += food.jiban;
        itemSelectVos->Add(item);
    }
}
