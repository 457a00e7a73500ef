#include "client/model/XinYuanModel.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticXinYuanHeroPool.h"
#include "client/core/GameMain.h"
#include "client/model/ChuFaLiBaoModel.h"
#include "client/model/DataPool.h"
#include "client/net/ShopPackets.h"
#include "engine/reflect/Records.h"

void XinYuanModel::Update(Ref<Json> message) {
    ReadKeys(this, message);
    auto group = StaticDataPool::instance->staticXinYuanHeroPool->GetStaticDataVo(xinyuanGroupId);
    if (!group) return;
    heroIds->Clear();
    for (int hero : {group->heroId0, group->heroId1, group->heroId2}) heroIds->Add(hero);
}

bool XinYuanModel::IFHeroIdNatural() { return heroIds->Contains(heroId); }

bool XinYuanModel::IfShowXinYuanHuoDong() {
    const int64_t now = DataPool::instance->GetServerTime();
    return startTime < now && now < endTime;
}

void XinYuanModel::ChuFaXinYuanLiBao() {
    Ref<ChuFaLiBaoModel> packs = DataPool::instance->chuFaLiBaoModel;
    for (int id : {167, 168, 169}) {
        if (packs->GetLiBaoIdIfShow(id)) continue;
        Ref<ChuFaLiBaoPacket> pkt = New<ChuFaLiBaoPacket>();
        pkt->id = id;
        GameMain::Send(pkt);
        packs->showChuFaLiBaoPanel = true;
        return;
    }
}
