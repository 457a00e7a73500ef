/*
 * Shows one of the heroes on offer and asks the server for him when clicked. The click changes
 * nothing locally: the highlight follows the model's heroId at the next ShowView.
 */
#include "client/events/wish/XinYuanSelectHeroCell.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticHeroPool.h"
#include "client/core/resources/ResourceManager.h"
#include "client/events/wish/XinYuanPanel.h"
#include "client/model/DataPool.h"
#include "client/model/XinYuanModel.h"
#include "client/net/ShopPackets.h"
#include "client/prelude.h"

void XinYuanSelectHeroCell::OnStart() { OnClick(Bind(this, &XinYuanSelectHeroCell::BtnClick), GetNode()); }

void XinYuanSelectHeroCell::ShowView() {
    const XinYuanModel& wish = *Data().xinYuanModel;
    // The server's list may be shorter than the row of cells, or still empty.
    if (stayId >= wish.heroIds->Count()) return;
    const int id = wish.heroIds->At(stayId);
    // The icon is loaded again only when another hero has taken this place.
    if (!heroVo || heroVo->templeteId != id) {
        heroVo = Tables().staticHeroPool->GetStaticDataVo(id);
        icon->SetPicture(heroVo ? ResourceManager::instance->GetHeroIcon(heroVo->icon) : nullptr);
    }
    selcetOp = id == wish.heroId;
    tweenScale->Play(selcetOp);
    if (tweenScale2) {
        tweenScale2->duration = selcetOp ? 0.5f : 0.1f;
        tweenScale2->Play(selcetOp);
    }
    ObjSelect->Active(id == wish.heroId);
}

void XinYuanSelectHeroCell::BtnClick(Ref<Node>) {
    const XinYuanModel& wish = *Data().xinYuanModel;
    // The cell may show an older list, so the hero must still be on offer; a click on the current
    // one sends nothing.
    if (heroVo && heroVo->templeteId != wish.heroId && wish.heroIds->Contains(heroVo->templeteId))
        Send<XinYuanPacket>(XinYuanPanel::Choose, heroVo->templeteId);
}
