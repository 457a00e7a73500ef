/*
 * Turns log entries into sentences and announces what visitors left. `Sentence` chooses by the
 * entry's type and gives an empty text where it has none. `AnnounceVisitors` remembers the entries
 * it has handled in `readLogList` and stores their times for the player. Both read a visitor's
 * entry through `LeftItem`.
 */
#include "client/home/log/HomeLog.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticJiaYuanZhuangBanPool.h"
#include "client/core/Any.h"
#include "client/core/PlayerKey.h"
#include "client/core/constants/ResourceType.h"
#include "client/core/localStorage.h"
#include "client/home/Home.h"
#include "client/model/DataPool.h"
#include "client/model/JiaYuanModel.h"
#include "client/prelude.h"
#include "client/ui/rewards/Reward.h"
#include "client/ui/rewards/RewardText.h"

namespace {
constexpr int firstVisitorsItem = 57'000'001;

struct LeftItem {
    std::string visitor;
    Ref<StaticJiaYuanZhuangBanVo> row;  // none when it is unknown

    explicit LeftItem(const std::string& data) {
        // Splits at the last '#', since a name may contain one: "A#b#57000001" gives the name
        // "A#b" and the id 57000001.
        size_t cut = data.rfind('#');
        int id = 0;
        // Broken data leaves `row` empty, which callers must check.
        if (cut == std::string::npos || !Number::TryInt(data.substr(cut + 1), id)) return;
        visitor = Literal(data.substr(0, cut));
        row = Tables().staticJiaYuanZhuangBanPool->GetStaticDataVo(id);
    }
    std::string Fill(const std::string& text) const { return Text::Replace(text, "$", visitor); }
};

const char* FindKey(const std::string& reward) {
    // Only the first reward decides the sentence.
    switch (Reward::Parse(RewardText::First(reward)).value_or(Reward()).type) {
        case ResourceType::DROP_YINGBI: return "dishipi0030";
        case ResourceType::DROP_EQUIP: return "dishipi0031";
        case ResourceType::DROP_JIBANZHI: return "dishipi0032";
        case ResourceType::DROP_ShenQiSuiPian: return "dishipi0033";
        case ResourceType::DROP_RMB: return "dishipi0034";
        case ResourceType::DROP_XUEJING: return "dishipi0035";
        default: return nullptr;
    }
}

std::string PetSentence(const char* key, const std::string& reward) {
    return key ? Tr(key, Literal(Data().jiaYuanModel->chongwuName), Home::RewardLine(reward)) : "";
}

std::string ItemSentence(const LeftItem& item) {
    if (!item.row || item.row->id < firstVisitorsItem) return "";
    // A bare name would not say who came.
    bool bareName = item.row->desc.find('$') == std::string::npos && !item.row->itemDesc.empty();
    return item.Fill(bareName ? item.row->itemDesc : item.row->desc);
}

void StoreRead(const JiaYuanModel& home) {
    // The times alone are stored, as `AnnounceVisitors` tells entries apart by them.
    Ref<Json> times = Json::MakeArray();
    for (const Ref<LogVo>& entry : *home.readLogList) times->Add(entry->time);
    localStorage::setItem(ServerPlayerKey("jiayuanReadLog"), times->ToText());
}
}

std::string HomeLog::Sentence(Ref<LogVo> entry) {
    switch (entry->logType) {
        case LIKED: return Tr("dishipi0029", Literal(entry->data));
        case PET_FOUND: return PetSentence(FindKey(entry->data), entry->data);
        case PET_RETURNED: return PetSentence("dishipi0036", entry->data);
        case ITEM_LEFT: return ItemSentence(LeftItem(entry->data));
        default: return "";
    }
}

/// Stored at once, since a phone may end the app without warning.
void HomeLog::AnnounceVisitors(Ref<JiaYuanModel> home) {
    int readBefore = home->readLogList->Count();
    for (const Ref<LogVo>& entry : *home->logList) {
        if (entry->logType != ITEM_LEFT) continue;
        if (Any(home->readLogList, [&](const Ref<LogVo>& read) { return read->time == entry->time; })) continue;
        LeftItem item(entry->data);
        // Not marked as read, so an unknown item is tried again on the next call.
        if (!item.row) continue;
        // `itemTime` is in seconds: 3,600 become 3,600,000 milliseconds. The 64-bit factor keeps
        // longer times from overflowing. An item whose time is over is marked as read without
        // being announced.
        if (Data().GetServerTime() < entry->time + item.row->itemTime * int64_t{1000})
            Panels().CreatePaoMaDengPanel(item.Fill(item.row->itemDesc));
        home->readLogList->Add(entry);
    }
    if (home->readLogList->Count() != readBefore) StoreRead(*home);
}
