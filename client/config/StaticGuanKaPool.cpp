/*
 * Picks stage stories out of the table by stage number, singly or as a range.
 */
#include "client/config/StaticGuanKaPool.h"

Ref<StaticGuanKaJuQingVo> StaticGuanKaPool::GetStaticDataVo(int id) {
    return First(&StaticGuanKaJuQingVo::systemId, id);
}

// Searches from the end, so among several rows of one stage the last wins, where `GetStaticDataVo`
// gives the first.
Ref<StaticGuanKaJuQingVo> StaticGuanKaPool::GetLastStaticDataVo(int id) {
    for (int i = datapool->Count() - 1; i >= 0; --i)
        if (datapool->At(i)->systemId == id) return datapool->At(i);
    return nullptr;
}

// Both ends count, the result keeps table order, and it is empty when `start` exceeds `end`.
RefList<StaticGuanKaJuQingVo> StaticGuanKaPool::GetLastStaticDataVoByLevel(int start, int end) {
    RefList<StaticGuanKaJuQingVo> stories = NewList();
    for (const auto& story : *datapool)
        if (story->systemId >= start && story->systemId <= end) stories->Add(story);
    return stories;
}
