#include "client/shop/newcomer/QiRiComponent.h"

#include "client/config/StaticChongZhiPool.h"
#include "client/config/StaticDataPool.h"
#include "client/config/StaticShouChongPool.h"
#include "client/core/forms/MyDateTime.h"
#include "client/model/DataPool.h"
#include "client/model/PayModel.h"
#include "client/net/Opcodes.h"
#include "client/net/ShopPackets.h"
#include "client/prelude.h"
#include "client/shop/Offers.h"
#include "client/shop/PayTool.h"
#include "client/ui/lists/EndlessScrollView.h"
#include "client/ui/lists/ListTool.h"

namespace {
constexpr int Days = 7, PackProduct = 103;
constexpr int ClaimDay = 20;  // the request's operation
}

bool QiRiComponent::CheckTime() { return Data().payModel->qiRiLingQuTime < MyDateTime::ServerMidnight(); }

bool QiRiComponent::CanClaim() {
    return Data().payModel->ifQiRiLiBao && Data().payModel->qiRiIndex < Days && CheckTime();
}

void QiRiComponent::OnStart() {
    listening.Add(Opcodes::RESPONSE_CHONGZHI, Bind(this, &QiRiComponent::OnChongZhi));
    OnClick(Bind(this, &QiRiComponent::BtnClick), btnLingQu, btnChongZhi);
    OnChongZhi({});
    ShowView();
}

void QiRiComponent::ShowView() {
    staticChongZhiVo = Offers::Product(PackProduct);
    txtPrice->SetText(Offers::PriceOf(staticChongZhiVo));
}

void QiRiComponent::OnChongZhi(Value) {
    claiming.Close();
    const bool bought = Data().payModel->ifQiRiLiBao;
    btnChongZhi->Active(!bought);
    btnLingQu->Active(CanClaim());
    btnYiLingQu->Active(bought && !CanClaim());

    RefList<StaticShouChongVo> days = Tables().staticQiRiShouChongPool->datapool;
    ListTool::Refill(scrollView, "UI/ChongZhiPanel/ShouChongPanel/QiRiBar", days);
    if (init && !days->IsEmpty()) scrollView->MoveToIndex(std::clamp(Data().payModel->qiRiIndex, 0, days->Count() - 1));
    if (GetNode()->ActiveInTree()) init = false;
}

void QiRiComponent::BtnClick(Ref<Node> clicked) {
    if (clicked == btnChongZhi) PayTool::StartPay(staticChongZhiVo, PayButton::QiRiComponent);
    else if (clicked == btnLingQu && claiming.TryOpen()) Send<ShouChongPacket>(ClaimDay);
}
