/*
 * Follows gift packs that start on an occasion and run for a limited time. Update sorts the
 * server's packs into families by id. The Check methods decide whether an occasion has come, ask
 * the server for packs and raise flags for the panels, two of them also noting on the device what
 * was shown. The methods that return a time give the end of a running pack, or 0. Ids and start
 * times lie side by side, so they must change together.
 */
#include "client/model/ChuFaLiBaoModel.h"

#include "client/config/StaticChuFaLiBaoPool.h"
#include "client/config/StaticDataPool.h"
#include "client/core/PlayerKey.h"
#include "client/core/forms/MyDateTime.h"
#include "client/core/localStorage.h"
#include "client/model/DataPool.h"
#include "client/model/FubenHuoDongModel.h"
#include "client/model/FubenModel.h"
#include "client/model/FubenTeShuModel.h"
#include "client/model/PayModel.h"
#include "client/model/WuJingModel.h"
#include "client/model/ZhuanShenModel.h"
#include "client/net/Opcodes.h"
#include "client/net/ShopPackets.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"

namespace {
using Model = ChuFaLiBaoModel;

/// The packs with one range of ids, and where the model keeps them.
struct Family {
    // Both ends belong to the range. Ranges must not overlap, or Update would put one pack into
    // two families; an id outside all of them, such as 1000, is dropped.
    int first;
    int last;
    Ref<List<int>> Model::*ids;
    Ref<List<int64_t>> Model::*times;
};
const Family FAMILIES[] = {
    {INT32_MIN, 999, &Model::progressingIDs, &Model::startTimes},
    {1001, 1004, &Model::zhengyiIDs, &Model::zhengYiStartTimes},
    {1005, 1005, &Model::shenqiIDs, &Model::shenqiStartTimes},
    {1006, 1006, &Model::juexingIDs, &Model::juexingStartTimes},
    {1007, 1008, &Model::meizhouIDs, &Model::meizhouStartTimes},
    {1009, 1010, &Model::zhuangbeiIDs, &Model::zhuangbeiStartTimes},
    {1011, 1017, &Model::ssLiBaoIds, &Model::ssLiBaoStartTimes},
    {1018, 1024, &Model::ssSuiJiLiBaoIds, &Model::ssSuiJiLiBaoStartTimes},
};

int64_t Now() { return Data().GetServerTime(); }

Ref<StaticChuFaLiBaoVo> RowOf(int id) { return Tables().staticChuFaLiBaoPool->GetStaticDataVo(id); }

/// When a pack ends; 0 for one that the table lacks, as if it had run out long ago.
int64_t EndTime(int id, int64_t startTime) {
    Ref<StaticChuFaLiBaoVo> row = RowOf(id);
    // Start times are in milliseconds and durations in seconds: a duration of 3600 adds 3600000.
    return row ? startTime + row->duration * 1000 : 0;
}

int64_t EndIfRunning(int id, int64_t startTime) {
    const int64_t end = EndTime(id, startTime);
    // At the very end the pack is over: with an end of 5000 and a time of 5000 the result is 0.
    return Now() < end ? end : 0;
}

bool Bought(int productId) { return Data().payModel->IsBought(productId); }

/// The end of the last pack while it runs and was not bought.
int64_t EndOfLast(const Ref<List<int>>& ids, const Ref<List<int64_t>>& times) {
    if (ids->IsEmpty()) return 0;
    // Only the last pack counts, even while earlier ones of the family still run.
    Ref<StaticChuFaLiBaoVo> row = RowOf(ids->Last());
    return row && !Bought(row->chongzhiId) ? EndIfRunning(ids->Last(), times->Last()) : 0;
}

int64_t EndOfFirst(const Ref<List<int>>& ids, const Ref<List<int64_t>>& times) {
    // Purchases are not looked at here; a caller to whom they matter asks Bought first.
    return ids->IsEmpty() ? 0 : EndIfRunning(ids->First(), times->First());
}

const int SUNDAY = 7;

/// Asks the server for a pack; it answers with message 3004.
void Start(int id) { Send<ChuFaLiBaoPacket>(id); }

/// The same, and notes it here, so that the occasion is not reported twice before the answer comes.
void StartOnce(int id, const Ref<List<int>>& ids, const Ref<List<int64_t>>& times, bool& show) {
    Start(id);
    // The entry made here lasts until the next Update, which clears every family and takes over
    // the server's list.
    ids->Add(id);
    times->Add(Now());
    show = true;
}

/// Whether a battle of this kind may have brought the player to what the row wants.
bool ReachedIn(int battleType, const StaticChuFaLiBaoVo& row) {
    enum { STAGE = 1, DAILY = 2, TOWER = 3, SPECIAL = 7 };
    DataPool& data = *DataPool::instance;
    FubenHuoDongModel& daily = *data.fubenHuoDongModel;
    FubenTeShuModel& special = *data.fubenTeShuModel;
    // Built anew on each call, because it holds the present levels. An idle stage of 11 gives 10
    // and so reaches a row that wants 10.
    const struct {
        int rowType;
        int battleType;
        int level;
    } KINDS[] = {
        // The idle stage is not won yet, so it must be past the row's.
        {1, STAGE, data.fubenModel->guajiLevel - 1},
        {14, STAGE, data.fubenModel->guajiLevel - 1},
        {4, TOWER, data.wuJingModel->level},
        {5, DAILY, daily.jinbiLevel},
        {6, DAILY, daily.expLevel},
        {7, DAILY, daily.jibanLevel},
        {8, DAILY, daily.zuanshiLevel},
        {9, DAILY, daily.yaocaiLevel},
        {10, DAILY, daily.xuejingshiLevel},
        {11, SPECIAL, special.jgLevel},
        {12, SPECIAL, special.wlLevel},
        {13, SPECIAL, special.sqLevel},
    };
    // Both the row's type and the kind of battle must fit, so a tower battle never starts a stage
    // pack, however far the player is. A row type missing here is never reached.
    for (const auto& kind : KINDS)
        if (kind.rowType == row.type && kind.battleType == battleType) return kind.level >= row.param;
    return false;
}
}

void ChuFaLiBaoModel::Update(Ref<Json> message) {
    for (const Family& family : FAMILIES) {
        (this->*family.ids)->Clear();
        (this->*family.times)->Clear();
    }
    JsonReader in(message);
    Ref<List<int>> ids;
    Ref<List<int64_t>> times;
    in.Read("a", ids);
    in.Read("b", times);
    // An id without a start time, or a time without an id, is left out, which keeps the lists of
    // each family equally long.
    for (int i = 0, count = std::min(ids->Count(), times->Count()); i < count; ++i)
        for (const Family& family : FAMILIES) {
            if (ids->At(i) < family.first || ids->At(i) > family.last) continue;
            (this->*family.ids)->Add(ids->At(i));
            (this->*family.times)->Add(times->At(i));
        }
    ReadKeys(this, message);
}

void ChuFaLiBaoModel::CheckNormal(int battleType) {
    const int zhengyiType = 14;
    // Only this flag starts afresh with each check; the others raised below are not lowered here.
    showChuFaLiBaoPanel = false;
    for (auto& row : *Tables().staticChuFaLiBaoPool->datapool) {
        if (!row->chufa || !ReachedIn(battleType, *row)) continue;
        if (row->type == zhengyiType) {
            // A pack already in its list is not asked for again, even when it has run out.
            if (!zhengyiIDs->Contains(row->id))
                StartOnce(row->id, zhengyiIDs, zhengYiStartTimes, showZhengYiLiBaoPanel);
        } else if (!progressingIDs->Contains(row->id)) {
            StartOnce(row->id, progressingIDs, startTimes, showChuFaLiBaoPanel);
        }
    }
    if (battleType != 1) return;
    const int stage = Data().fubenModel->guajiLevel;
    // The list is tested before the loop, not within it, because the first StartOnce already fills
    // it and the other six must follow. Stages 17 to 39 can start only the second batch, from 40
    // on both.
    if (stage >= 40 && ssSuiJiLiBaoIds->IsEmpty())
        for (int id = 1018; id <= 1024; ++id) StartOnce(id, ssSuiJiLiBaoIds, ssSuiJiLiBaoStartTimes, showSSsuiJiLiBao);
    if (stage >= 17 && ssLiBaoIds->IsEmpty())
        for (int id = 1011; id <= 1017; ++id) StartOnce(id, ssLiBaoIds, ssLiBaoStartTimes, showSSLiBao);
}

bool ChuFaLiBaoModel::CheckShenQi() {
    // The packs form a chain: this one waits until the first of the family before it has ended,
    // reckoned with the duration of row 1001, and starts only if its own family is empty.
    if (zhengyiIDs->IsEmpty() || !shenqiIDs->IsEmpty() || Now() <= EndTime(1001, zhengYiStartTimes->First()))
        return false;
    Start(1005);
    showShenQiLiBaoPanel = true;
    return true;
}

bool ChuFaLiBaoModel::CheckJueXing() {
    // The next link of the chain. The emptiness tests must come first, since the next line reads
    // the first entry.
    if (shenqiIDs->IsEmpty() || !juexingIDs->IsEmpty()) return false;
    if (Now() <= EndTime(shenqiIDs->First(), shenqiStartTimes->First())) return false;
    Start(1006);
    showJueXingLiBaoPanel = true;
    return true;
}

bool ChuFaLiBaoModel::CheckZhuangBei() {
    if (!zhuangbeiIDs->IsEmpty()) return false;
    // Both packs of the family are asked for together, without waiting for an earlier one.
    Start(1009);
    Start(1010);
    showZhuangBeiLiBaoPanel = true;
    return false;
}

bool ChuFaLiBaoModel::CheckMeiZhou() {
    const int weeklyType = 17;
    const std::string shownKey = ServerPlayerKey("showMeiZhouLiBao");
    const int64_t now = Now();
    if (juexingIDs->IsEmpty()) return false;
    Ref<MyDateTime> today = MyDateTime::OfServer(now);
    if (today->dayOfWeek() != SUNDAY) return false;

    // Once the packs exist this only brings them to mind again, at most once on a Sunday; before
    // that they still have to be started.
    if (!meizhouIDs->IsEmpty()) {
        int64_t shownTime;
        if (Number::TryLong(localStorage::getItem(shownKey), shownTime)) {
            Ref<MyDateTime> shown = MyDateTime::OfServer(shownTime);
            // The note is written on Sundays only. Shown on the 3rd, the packs stay quiet for the
            // rest of that day and show again on the 10th, as 10 - 3 is 7. Another month or year
            // always shows them, and so does a note that cannot be read.
            if (shown->Year() == today->Year() && shown->Month() == today->Month() && today->Day() - shown->Day() < 7)
                return false;
        }
        localStorage::setItem(shownKey, Number::ToText(now));
        showMeiZhouLiBaoPanel = true;
        // Nothing is sent to the server on this path, so the event of its answer is raised here
        // for the listeners.
        Events().CallEvent(Opcodes::RESPONSE_CHUFALIBAO, Value());
        return true;
    }

    if (now <= EndTime(juexingIDs->First(), juexingStartTimes->First())) return false;
    bool started = false;
    for (auto& row : *Tables().staticChuFaLiBaoPool->datapool) {
        if (row->type != weeklyType) continue;
        Start(row->id);
        started = true;
    }
    // Without a weekly row in the table neither the flag nor the note is set, so a later call
    // tries again.
    if (!started) return false;
    showMeiZhouLiBaoPanel = true;
    localStorage::setItem(shownKey, Number::ToText(now));
    return true;
}

bool ChuFaLiBaoModel::CheckHuoDongLiBao() {
    // Either condition is enough: a player with `zhuanshen` 0 needs stage 205, one above 0 needs
    // no stage.
    if (Data().zhuanShenModel->zhuanshen <= 0 && Data().fubenModel->guajiLevel <= 204) return false;
    const int64_t now = Now();
    if (now <= libaoStartTime || now >= libaoEndTime) return false;
    const std::string shownKey = ServerPlayerKey("showHuoDongLiBao");
    // The start time stands for the whole offer, so each is shown once, and one with another start
    // shows again. Both ends of the window are outside it.
    const std::string window = Number::ToText(libaoStartTime);
    if (localStorage::getItem(shownKey) == window) {
        // Later calls in the same window lower the flag that the first one raised.
        showHuoDongLiBaoPanel = false;
        return false;
    }
    localStorage::setItem(shownKey, window);
    showHuoDongLiBaoPanel = true;
    Events().CallEvent(Opcodes::RESPONSE_CHUFALIBAO, Value());
    return true;
}

PANEL_ID ChuFaLiBaoModel::GetHuoDongPanelId() {
    Ref<StaticChuFaLiBaoVo> row = RowOf(libaoId);
    if (row && row->type == 21) return PANEL_ID::HuoDongShenQiLiBaoPanel;
    if (row && row->type == 22) return PANEL_ID::HuoDongJueXingLiBaoPanel;
    // A missing row or any other type ends here, so there is always a panel to open.
    return PANEL_ID::HuoDongHuoBanLiBaoPanel;
}

int ChuFaLiBaoModel::GetShowLiBaoId() {
    // Goes from the end, so of several packs that run and are not bought, the one added last wins.
    for (int i = progressingIDs->Count() - 1; i >= 0; --i) {
        const int id = progressingIDs->At(i);
        Ref<StaticChuFaLiBaoVo> row = RowOf(id);
        if (row && EndIfRunning(id, startTimes->At(i)) != 0 && !Bought(row->chongzhiId)) return id;
    }
    return -1;
}

bool ChuFaLiBaoModel::GetLiBaoIdIfShow(int libaoId) {
    // The parameter hides the member of the same name. The purchase is looked up by the pack's own
    // id, not by the row's product as in GetShowLiBaoId.
    const int place = progressingIDs->IndexOf(libaoId);
    return place >= 0 && EndIfRunning(libaoId, startTimes->At(place)) != 0 &&
           !Data().payModel->xinyuanPays->Contains(libaoId);
}

bool ChuFaLiBaoModel::IfShowMeiZhouLiBao() {
    // Looks only at the day and at whether there are packs, not at when they end.
    return !meizhouIDs->IsEmpty() && MyDateTime::OfServer(Now())->dayOfWeek() == SUNDAY;
}

int64_t ChuFaLiBaoModel::GetZhengYiLiBaoTime() { return Bought(10012) ? 0 : EndOfFirst(zhengyiIDs, zhengYiStartTimes); }

int64_t ChuFaLiBaoModel::GetShenQiLiBaoTime() { return EndOfFirst(shenqiIDs, shenqiStartTimes); }

int64_t ChuFaLiBaoModel::GetJueXingLiBaoTime() { return EndOfFirst(juexingIDs, juexingStartTimes); }

int64_t ChuFaLiBaoModel::GetZhuangBeiLiBaoTime() {
    // One purchase of the two keeps the time running; only both together give 0.
    return Bought(10099) && Bought(10100) ? 0 : EndOfFirst(zhuangbeiIDs, zhuangbeiStartTimes);
}

// The family's packs start together, and the last one's time and purchase stand for them all.
int64_t ChuFaLiBaoModel::GetSSLiBaoTime() { return EndOfLast(ssLiBaoIds, ssLiBaoStartTimes); }

int64_t ChuFaLiBaoModel::GetssSuiJiLiBaoTime() { return EndOfLast(ssSuiJiLiBaoIds, ssSuiJiLiBaoStartTimes); }
