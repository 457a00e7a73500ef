/*
 * Requests the start of a pack and raises showChuFaLiBaoPanel, unless the pack's id is already in
 * progress.
 */
#include "client/shop/giftpack/GiftPacks.h"

#include "client/model/ChuFaLiBaoModel.h"
#include "client/model/DataPool.h"
#include "client/net/ShopPackets.h"
#include "client/prelude.h"

bool GiftPacks::Start(int id) {
    if (Data().chuFaLiBaoModel->progressingIDs->Contains(id)) return false;
    Send<ChuFaLiBaoPacket>(id);
    Data().chuFaLiBaoModel->showChuFaLiBaoPanel = true;
    return true;
}
