/*
 * Fills the battle pass screen by pairing the fixed table of levels with the entries the server
 * has sent. ShowView rebuilds the whole screen on opening, on a RESPONSE_ZHANLING message and when
 * the round ends, while OnFrame keeps the countdown current. Both the redraw and the clicks judge
 * by huodongBool in the shared model, which GetTime has to set first.
 */
#include "client/shop/pass/ZhanLingPanel.h"

#include "client/config/StaticActive15Pool.h"
#include "client/config/StaticDataPool.h"
#include "client/core/forms/AITool.h"
#include "client/core/forms/ServerTime.h"
#include "client/events/EventTool.h"
#include "client/model/DataPool.h"
#include "client/model/ZhanLingModel.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/shop/Offers.h"
#include "client/shop/PayTool.h"
#include "client/ui/PanelId.h"
#include "client/ui/lists/EndlessScrollView.h"
#include "client/ui/lists/ListTool.h"

Ref<ZhanLingVo> ZhanLingPanel::EntryOf(int id) {
    if (Ref<ZhanLingVo> entry = Data().zhanLingModel->GetActive(id)) return entry;
    // The blank entry is not stored in the model, so callers can read its fields without a null
    // check and the next call looks for a real one again.
    Ref<ZhanLingVo> untouched = New<ZhanLingVo>();
    untouched->id = id;
    return untouched;
}

void ZhanLingPanel::OnStart() {
    txt_units = EventTool::ShortUnits();
    OnClick(Bind(this, &ZhanLingPanel::BtnClick), btnBuy, btnProgress);
    staticChongZhiVo = Offers::Product(PassProduct);
    if (txtPrice) txtPrice->SetText(Tr("yonghengqiyue0010", Offers::PriceOf(staticChongZhiVo)));
    ShowView({});
    listening.Add(Opcodes::RESPONSE_ZHANLING, Bind(this, &ZhanLingPanel::ShowView));
}

void ZhanLingPanel::GetTime() {
    endTick = Data().zhanLingModel->nowEndTime;
    // At endTick itself the flag is already false. OnFrame asks for its redraw while the flag is
    // still true, so this also stops that redraw from repeating on later frames.
    Data().zhanLingModel->huodongBool = Data().GetServerTime() < endTick;
}

void ZhanLingPanel::OnFrame() {
    const int64_t left = std::max<int64_t>(0, endTick - Data().GetServerTime()), minutes = left / ServerTime::Minute;
    // Nobody pays for a pass that has ended.
    if (Data().zhanLingModel->huodongBool && Data().GetServerTime() >= endTick) ShowView({});
    // Writing the label is skipped until the number of whole minutes changes. The initial -1 can't
    // equal a clamped count, so the first frame fills the label.
    if (std::exchange(shownMinutes, minutes) == minutes) return;
    txtTime->SetText("[CFA6E9]" + Tr("fenhang0344") + "[-] [44FFD0]" + EventTool::TimeLeft(left, txt_units) + "[-]");
}

void ZhanLingPanel::ShowView(Value) {
    GetTime();  // a relink replaces the model
    Ref<List<Value>> rows = NewList();
    Ref<StaticActive15Vo> previous;
    int points = 0;
    for (const Ref<StaticActive15Vo>& level : *Tables().staticZhanLingPool->GetStaticDataArrayByType(LevelRow)) {
        Ref<ZhanLingVo> entry = EntryOf(level->id);
        // The first level has no predecessor, so its bar receives a null one.
        rows->Add(Pack(level, previous, entry));
        // The largest count is taken, not the sum: entries with 0, 120 and 120 show 120 points.
        points = std::max(points, entry->num);
        previous = level;
    }
    ListTool::Refill(scrollView, "UI/ZhanLingPanel/ZhanLingBar", rows);
    txtJiFen->SetText(std::to_string(points));

    const ZhanLingModel& pass = *Data().zhanLingModel;
    Offers::ShowEither(pass.pay, btnYiGouMai, btnBuy);
    AITool::SetImgGrey(btnBuy, !pass.huodongBool);
    AITool::SetImgGrey(btnProgress, !pass.huodongBool);
}

void ZhanLingPanel::BtnClick(Ref<Node> clicked) {
    if (!Data().zhanLingModel->huodongBool) Tip(Tr("dishiwupi0253"));
    else if (clicked == btnBuy) PayTool::StartPay(staticChongZhiVo, PayButton::ZhanLingPanel);
    else if (clicked == btnProgress) Panels().Create(PANEL_ID::ZhanLingProgressPanel);
}
