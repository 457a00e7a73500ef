/*
 * Turns the parallel lists of a home message into decoration objects and answers lookups on these
 * and on the workers. Update reads the keys first, since the furniture and the list of shown log
 * entries are both built from what they bring. The furniture is rebuilt with each message, the
 * shown entries are restored only with the first.
 */
#include "client/model/JiaYuanModel.h"

#include "client/core/PlayerKey.h"
#include "client/core/localStorage.h"
#include "engine/reflect/Records.h"

namespace {
Ref<List<int>> AllEqual(const Ref<List<int>>& ids, int id) {
    Ref<List<int>> found = NewList();
    for (int held : *ids)
        if (held == id) found->Add(held);
    return found;
}
}

void JiaYuanModel::Update(Ref<Json> message) {
    ReadKeys(this, message);
    ResetFurniture();
    // The shown entries are looked up in logList, so this has to wait until the first message has
    // been read.
    if (ifInitRead) return;
    ifInitRead = true;
    InitReadLog();
}

void JiaYuanModel::ResetFurniture() {
    JiaJuVo::Fill(useJiaJuList, useJiaJus, useJiaJuX, useJiaJuY, useJiaJuR);
    useItemList->Clear();
    // The shortest of the six lists sets the count, so that unequal lengths never lead past an
    // end: 3 ids with 2 times make 2 items.
    int count = std::min({beUseItemIds->Count(), beUseRoleNames->Count(), beUseItemTime->Count(), beUseItemX->Count(),
                          beUseItemY->Count(), beUseItemR->Count()});
    for (int i = 0; i < count; ++i)
        useItemList->Add(New<JiaYuanItemVo>(beUseRoleNames->At(i), beUseItemTime->At(i), beUseItemIds->At(i),
                                            beUseItemX->At(i), beUseItemY->At(i), beUseItemR->At(i)));
}

/// The device keeps the times of the entries. What it holds otherwise is no reason to fail.
void JiaYuanModel::InitReadLog() {
    readLogList->Clear();
    std::string stored = localStorage::getItem(ServerPlayerKey("jiayuanReadLog"));
    if (stored.empty()) return;
    try {
        Ref<Json> times = Json::Parse(stored);
        for (int i = 0, count = times->IsArray() ? times->Count() : 0; i < count; ++i) {
            Value time = times->Get(i);
            if (!time.Is<int>() && !time.Is<int64_t>()) continue;
            // The time alone identifies an entry. A stored time that the current log no longer
            // holds is dropped.
            Ref<LogVo> entry =
                logList->Find([&](const Ref<LogVo>& log) { return log->time == time.Convert<int64_t>(); });
            if (entry) readLogList->Add(entry);
        }
    } catch (const BadJson& error) {
        Log::Warning(std::string("jiayuanReadLog: ") + error.what());
    }
}

RefList<HuoBanVo> JiaYuanModel::GetHuoBanByType(int type) {
    RefList<HuoBanVo> found = NewList();
    for (const Ref<HuoBanVo>& worker : *hbList)
        if (worker->buildType == type) found->Add(worker);
    return found;
}

Ref<HuoBanVo> JiaYuanModel::GetHuoBanVoByIndex(int type, int index) {
    RefList<HuoBanVo> workers = GetHuoBanByType(type);
    if (type == HuoBanVo::FARM)
        return workers->Find([&](const Ref<HuoBanVo>& worker) { return worker->param == index; });
    // The index counts from 1 here: with two workers, 1 and 2 find one, while 0 and 3 give null.
    return index >= 1 && index <= workers->Count() ? workers->At(index - 1) : nullptr;
}

int JiaYuanModel::GetHeroByIndex(int type, int index) {
    Ref<HuoBanVo> worker = GetHuoBanVoByIndex(type, index);
    return worker ? worker->hbIndex : -1;
}

Ref<List<int>> JiaYuanModel::GetJiaJusById(int id) { return AllEqual(jiajus, id); }

Ref<List<int>> JiaYuanModel::GetUsedJiaJusById(int id) { return AllEqual(useJiaJus, id); }

RefList<JiaJuVo> JiaYuanModel::GetUsedJiaJuVosByType(int type) { return JiaJuVo::OfType(useJiaJuList, type); }
