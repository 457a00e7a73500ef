/*
 * Lists the opening packs and draws each as a row with its price, rewards and one of two buttons.
 * The page wraps every table row together with its kind and hands the pairs to the list, whose
 * bars unpack them in Create. Whether a pack is bought is read from the model on each drawing, so
 * a message only has to refill the list.
 */
#include "client/events/fifteen/Active15PanelKaiFu.h"

#include "client/config/StaticChongZhiPool.h"
#include "client/config/StaticDataPool.h"
#include "client/config/StaticMengXinRewardPool.h"
#include "client/events/fifteen/FifteenDays.h"
#include "client/model/Active15Model.h"
#include "client/model/DataPool.h"
#include "client/model/MengXinModel.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/shop/PayTool.h"
#include "client/ui/lists/EndlessScrollView.h"
#include "client/ui/lists/EndlessScrollerBar.h"
#include "client/ui/lists/ListTool.h"
#include "client/ui/rewards/DropItem.h"

void Active15LiBaoBar::OnStart() {
    EndlessScrollerBar::OnStart();
    // Both buttons share one handler, which tells them apart by the clicked node.
    OnClick(Bind(this, &Active15LiBaoBar::BtnClick), btnBuy, btnYiGouMai);
}

void Active15LiBaoBar::Create(Value data) {
    // The order is fixed by Pack: the table row at 0, the kind at 1.
    Ref<ListBase> pair = data.As<ListBase>();
    staticMengXinRewardVo = pair->ValueAt(0).As<StaticMengXinRewardVo>();
    nowType = pair->ValueAt(1).Convert<int>();
    ShowView();
}

void Active15LiBaoBar::ShowView() {
    const MengXinModel& model = *Data().mengXinModel;
    // The reward row and the product share one id, which also stands in the lists of bought packs.
    staticShopVo = Tables().staticChongZhiPool->GetStaticDataVo(staticMengXinRewardVo->id);
    ShowPrice(staticShopVo, txtPrice, txtVipPoint);
    ShowPictures(staticMengXinRewardVo);
    ShowRewards();
    // The kind decides which list counts: opening packs are looked up in `kfCzs`, others in
    // `todayCzs`.
    const bool bought = (nowType == OpeningPack ? model.kfCzs : model.todayCzs)->Contains(staticMengXinRewardVo->id);
    btnBuy->Active(!bought);
    btnYiGouMai->Active(bought);
}

void Active15LiBaoBar::ShowRewards() {
    constexpr int Columns = 8;
    constexpr float Across = 100, Down = -120;
    // Icons are made anew on each drawing; without this they would pile up on those of the last
    // one.
    Tools::ClearTransFormChild(containerInside);
    int place = 0;
    for (const std::string& entry : Text::Split(staticMengXinRewardVo->reward, "#")) {
        // An empty piece, as after a trailing #, takes no place and leaves no gap.
        if (entry.empty()) continue;
        // Places fill rows of eight: place 9 is column 1 of row 1, at 100 and -120.
        const Vector3 position{Across * static_cast<float>(place % Columns),
                               Down * static_cast<float>(place / Columns)};
        Make<DropItem>(containerInside, position)->Create(entry);
        ++place;
    }
}

void Active15LiBaoBar::BtnClick(Ref<Node> clicked) {
    EndlessScrollerBar::BtnClick(clicked);
    if (clicked == btnBuy) PayTool::StartPay(staticShopVo, PayButton::Active15LiBaoBar);
    else if (clicked == btnYiGouMai) Tip(Tr("dishiwupi0003"));
}

void Active15PanelKaiFu::OnStart() {
    // Written once on opening; later messages redraw only the packs.
    txtTime->SetText(FifteenDays::TimeText(Data().active15Model->EndTime()));
    listening.Add(Opcodes::RESPONSE_MXFL, Bind(this, &Active15PanelKaiFu::ShowView));
    ShowView({});
}

void Active15PanelKaiFu::ShowView(Value) {
    // Built from the whole table each time, so bought packs stay in the list and merely change
    // their button.
    Ref<List<Value>> packs = NewList();
    for (const auto& pack : *Tables().staticMengXinRewardKaiFuPool->datapool)
        packs->Add(Pack(pack, Active15LiBaoBar::OpeningPack));
    scrollView->GetNode()->Active(true);
    ListTool::Refill(scrollView, "UI/ActivePanel/Active15Panel/Active15LiBaoBar", packs);
}
