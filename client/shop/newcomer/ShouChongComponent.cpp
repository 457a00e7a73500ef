#include "client/shop/newcomer/ShouChongComponent.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticShouChongPool.h"
#include "client/core/forms/MyDateTime.h"
#include "client/model/DataPool.h"
#include "client/model/PayModel.h"
#include "client/net/Opcodes.h"
#include "client/net/ShopPackets.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"
#include "client/ui/lists/EndlessScrollView.h"
#include "client/ui/lists/ListTool.h"

namespace {
constexpr int Days = 3;
constexpr int ClaimDay = 19;  // the request's operation

bool HasPaid() { return !Data().payModel->allPays->IsEmpty(); }
}

bool ShouChongComponent::CheckTime() { return Data().payModel->shouChongLingQuTime < MyDateTime::ServerMidnight(); }

bool ShouChongComponent::CanClaim() { return HasPaid() && Data().payModel->shouChongIndex < Days && CheckTime(); }

void ShouChongComponent::OnStart() {
    listening.Add(Opcodes::RESPONSE_CHONGZHI, Bind(this, &ShouChongComponent::OnChongZhi));
    OnClick(Bind(this, &ShouChongComponent::BtnClick), btnLingQu, btnChongZhi);
    OnChongZhi({});
}

void ShouChongComponent::OnChongZhi(Value) {
    claiming.Close();
    const int day = HasPaid() ? std::min(Data().payModel->shouChongIndex + 1, Days) : 1;
    groupDay1->Active(day == 1);
    groupDay2->Active(day == 2);
    groupDay3->Active(day == 3);
    btnChongZhi->Active(!HasPaid());
    btnLingQu->Active(CanClaim());
    btnYiLingQu->Active(HasPaid() && !CanClaim());
    ListTool::Refill(scrollView, "UI/ChongZhiPanel/ShouChongPanel/ShouChongBar",
                     Tables().staticShouChongPool->datapool);
}

void ShouChongComponent::BtnClick(Ref<Node> clicked) {
    if (clicked == btnLingQu) {
        if (claiming.TryOpen()) Send<ShouChongPacket>(ClaimDay);
    } else if (clicked == btnChongZhi) {
        Panels().Create(PANEL_ID::ChongZhiPanel);
        Panels().Destroy(PANEL_ID::NewShouChongPanel);
    }
}
