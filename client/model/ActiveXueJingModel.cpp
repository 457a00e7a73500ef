/*
 * Holds the time windows of the events and answers whether one is on. The first message also
 * starts the follow-up requests: data for the running events, and the return of leftover words
 * once their event has ended. The windows must be read before that, as both requests depend on
 * them.
 */
#include "client/model/ActiveXueJingModel.h"

#include "client/core/forms/ServerTime.h"
#include "client/model/DataPool.h"
#include "client/model/JiZiModel.h"
#include "client/model/PackageModel.h"
#include "client/net/ShopPackets.h"
#include "client/net/StagePackets.h"
#include "client/prelude.h"
#include "engine/reflect/Records.h"

namespace {
using Model = ActiveXueJingModel;

/// Double rewards, in the order by which they are asked for.
constexpr std::pair<int64_t Model::*, int64_t Model::*> DOUBLE_WINDOWS[] = {
    {&Model::meirifubenStartTime, &Model::meirifubenEndTime},
    {&Model::teshufubenStartTime, &Model::teshufubenEndTime},
    {&Model::wujingfubenStartTime, &Model::wujingfubenEndTime},
    {&Model::laxiangfubenStartTime, &Model::laxiangfubenEndTime},
    {&Model::jjcStartTime, &Model::jjcEndTime},
    {&Model::xuezhanjjcStartTime, &Model::xuezhanjjcEndTime},
    {&Model::zhuxianfubenStartTime, &Model::zhuxianfubenEndTime},
    {&Model::tansuoStartTime, &Model::tansuoEndTime},
    {&Model::bosszhanStartTime, &Model::bosszhanEndTime}};
}

void ActiveXueJingModel::Update(Ref<Json> message) {
    ReadKeys(this, message);
    // Later messages just refresh the windows, so the requests below go out from here once per
    // model.
    if (!firstInit) return;
    firstInit = false;
    SendStartPkt();
    SendJiZiGuiQiPacket();
}

bool ActiveXueJingModel::DoubleSystem(int type) {
    int system = 0;
    for (auto [start, end] : DOUBLE_WINDOWS)
        if ((type == system++ || type == -1) && ServerTime::IsBetween(this->*start, this->*end)) return true;
    return false;
}

void ActiveXueJingModel::SendStartPkt() {
    if (ServerTime::IsBetween(jiziStartTime, jiziEndTime)) {
        Send<JiZiPacket>(JiZiPacket::ALL_DATA);
    }
    if (ServerTime::IsBetween(shuangmianBossStartTime, shuangmianBossEndTime)) {
        Send<ShuangMianBossHuoDongPacket>(ShuangMianBossHuoDongPacket::GET_DATA);
    }
}

void ActiveXueJingModel::SendJiZiGuiQiPacket() {
    // While the event runs, or before it begins, the words are kept. An end of 0 counts as past,
    // and then the item count alone decides.
    if (jiziEndTime >= Data().GetServerTime()) return;
    std::string items;
    int64_t total = 0;
    for (int item : {JiZiModel::ZI_SUIPIAN, JiZiModel::ZI1, JiZiModel::ZI2, JiZiModel::ZI3, JiZiModel::ZI4}) {
        int count = Data().packageModel->GetItemNumByTemplateId(item);
        total += count;
        // Entries are joined by "#", and items with a count of 0 are listed too: the text begins
        // "5|id|2#5|id|0" for counts of 2 and 0.
        items += (items.empty() ? "5|" : "#5|") + Number::ToText(item) + "|" + Number::ToText(count);
    }
    // With none of the items in the bag there is nothing to give back, and huishouItemStr keeps
    // its old text.
    if (total < 1) return;
    Send<JiZiPacket>(JiZiPacket::HUISHOU);
    Data().jiziModel->huishouItemStr = items;
}
