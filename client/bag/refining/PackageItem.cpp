/*
 * Draws one material of the bag and reacts to a tap in one of two ways, depending on
 * LianZhiPanel::YiJianSelect: it opens the popup, or fills a still directly with up to MaxUnits.
 */
#include "client/bag/refining/PackageItem.h"

#include "client/bag/refining/LianZhiItemInfo.h"
#include "client/bag/refining/LianZhiPanel.h"
#include "client/bag/refining/Refining.h"
#include "client/config/StaticDataPool.h"
#include "client/config/StaticItemPool.h"
#include "client/model/PackageModel.h"
#include "client/prelude.h"

namespace {
constexpr int MarkedFrom = 10;
}

void PackageItem::OnCreate() { OnClick(Bind(this, &PackageItem::BtnClick), GetNode()); }

void PackageItem::Create(Ref<PackageVo> stack) {
    packageVo = stack;
    // Fresh data for the cell ends the wait for the last filling, so it can be tapped again.
    filling.Close();
    Show();
}

void PackageItem::Show() {
    Ref<StaticItemVo> item = packageVo ? Tables().staticItemPool->GetStaticDataVo(packageVo->recordId) : nullptr;
    icon->SetPicture(Refining::Icon(item ? item->recordId : 0));
    txtNum->SetText(item ? std::to_string(packageVo->num) : "");
    txtName->SetText(item ? item->name : "");
    imgTip->Active(item && packageVo->num >= MarkedFrom && Refining::HasRoomFor(packageVo));
}

void PackageItem::BtnClick(Ref<Node>) {
    if (!packageVo) return;
    if (!LianZhiPanel::YiJianSelect) {
        if (auto popup = Panels().Open<LianZhiItemInfo>()) popup->Create(packageVo);
    } else if (!filling.IsOpen() && Refining::PutIn(packageVo, Refining::MaxUnits)) {
        // Opened only after PutIn has sent something. A refusal, which has told the player why,
        // must not block the next tap.
        filling.Open();
    }
}
