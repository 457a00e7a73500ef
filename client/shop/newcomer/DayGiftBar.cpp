#include "client/shop/newcomer/DayGiftBar.h"

#include "client/config/StaticShouChongPool.h"
#include "client/core/forms/AITool.h"
#include "client/model/DataPool.h"
#include "client/model/PayModel.h"
#include "client/prelude.h"
#include "client/shop/newcomer/QiRiComponent.h"
#include "client/shop/newcomer/ShouChongComponent.h"
#include "client/ui/rewards/DropItem.h"
#include "client/ui/rewards/RewardText.h"

void DayGiftBar::ShowDay(bool offerActive, int claimedDays, bool newDay) {
    const int day = staticShouChongVo->day;
    for (const Ref<Label>& label : *txtDay) label->SetText(Tr("shiwuri0004", day));
    RewardText::Show(dropItems, staticShouChongVo->dropItem);

    const bool claimed = offerActive && day <= claimedDays, next = offerActive && day == claimedDays + 1;
    groupYiLingQu->Active(claimed);
    groupLingQu->Active(next && newDay);
    groupDaiLingQu->Active(!claimed && !(next && newDay));
    objDaiLingQu->Active(next && !newDay);
    SetItemGery(claimed);
}

void DayGiftBar::SetItemGery(bool grey) {
    for (const Ref<DropItem>& item : *dropItems) AITool::SetImgGrey(item->GetNode(), grey);
}

void ShouChongBar::Create(Value data) {
    EndlessScrollerBar::Create(data);
    staticShouChongVo = data.As<StaticShouChongVo>();
    ShowView({});
}

void ShouChongBar::ShowView(Value) {
    ShowDay(!Data().payModel->allPays->IsEmpty(), Data().payModel->shouChongIndex, ShouChongComponent::CheckTime());
}

void QiRiBar::Create(Value data) {
    EndlessScrollerBar::Create(data);
    staticShouChongVo = data.As<StaticShouChongVo>();
    ShowView({});
}

void QiRiBar::ShowView(Value) {
    ShowDay(Data().payModel->ifQiRiLiBao, Data().payModel->qiRiIndex, QiRiComponent::CheckTime());
}
