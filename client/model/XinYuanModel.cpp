/*
 * Keeps the state of the wish event and requests its gift packs one at a time. Update reads the
 * keys first, since the group id among them selects the heroes.
 */
#include "client/model/XinYuanModel.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticXinYuanHeroPool.h"
#include "client/core/forms/ServerTime.h"
#include "client/model/ChuFaLiBaoModel.h"
#include "client/model/DataPool.h"
#include "client/net/ShopPackets.h"
#include "client/prelude.h"

void XinYuanModel::Update(Ref<Json> message) {
    ReadKeys(this, message);
    auto group = Tables().staticXinYuanHeroPool->GetStaticDataVo(xinyuanGroupId);
    // A group that the table lacks leaves the previous heroes in place.
    if (!group) return;
    heroIds->Clear();
    for (int hero : {group->heroId0, group->heroId1, group->heroId2}) heroIds->Add(hero);
}

bool XinYuanModel::IFHeroIdNatural() { return heroIds->Contains(heroId); }

bool XinYuanModel::IfShowXinYuanHuoDong() { return ServerTime::IsBetween(startTime, endTime); }

void XinYuanModel::ChuFaXinYuanLiBao() {
    Ref<ChuFaLiBaoModel> packs = Data().chuFaLiBaoModel;
    for (int id : {167, 168, 169}) {
        // Packs that are already reported are passed over: with 167 reported, 168 is sent and the
        // loop ends. With all three reported nothing is sent.
        if (packs->GetLiBaoIdIfShow(id)) continue;
        Send<ChuFaLiBaoPacket>(id);
        packs->showChuFaLiBaoPanel = true;
        return;
    }
}
