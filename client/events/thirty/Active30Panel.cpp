/*
 * Runs the main panel of the 30-day event: the task groups of the chosen tab, the chests, the
 * countdown and the marks on the tabs. ChangeSelect picks the rows of a tab, and ShowView redraws
 * from them and the model, both then and on each RESPONSE_ACTIVE30. Chests and countdown take the
 * end from EventEnd and compare it with the server time, each in its own OnFrame.
 */
#include "client/events/thirty/Active30Panel.h"

#include "client/config/StaticActive15Pool.h"
#include "client/config/StaticDataPool.h"
#include "client/core/Any.h"
#include "client/core/forms/AITool.h"
#include "client/core/forms/ServerTime.h"
#include "client/events/EventTool.h"
#include "client/events/days/DayTask.h"
#include "client/events/thirty/Active30TotalCell.h"
#include "client/hero/HeroDefine.h"
#include "client/hero/widgets/HeroLook.h"
#include "client/model/Active30Model.h"
#include "client/model/DataPool.h"
#include "client/model/PiFuModel.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"
#include "client/ui/controls/SelectGroup.h"
#include "client/ui/lists/EndlessScrollView.h"
#include "client/ui/lists/ListTool.h"
#include "client/ui/rewards/RewardText.h"

namespace {
constexpr int64_t Length = 30 * ServerTime::Day;
constexpr int SkinChest = 10006, Skin = 42;
// These values are also the indices given to radioGroup, so they start at 1 and must match its
// order.
enum Tab { Collecting = 1, Recruiting, Growing };

int64_t EventEnd() { return Data().active30Model->startTime + Length; }

RefList<StaticActive15Vo> RowsOf(int tab) {
    using Kind = Active30TotalCell;
    // A tab may own several kinds, and their rows follow in this order: Recruiting lists Recruit
    // before Synthesis.
    static constexpr std::pair<Tab, int> kinds[] = {{Collecting, Kind::OwnHero},
                                                    {Recruiting, Kind::Recruit},
                                                    {Recruiting, Kind::Synthesis},
                                                    {Growing, Kind::SixStars},
                                                    {Growing, Kind::Grade}};
    RefList<StaticActive15Vo> rows = NewList();
    for (auto [owner, kind] : kinds)
        if (owner == tab) rows->AddAll(Tables().staticActive30Pool->GetStaticDataArrayByType(kind));
    return rows;
}

bool HasReward(Tab tab) {
    return Any(RowsOf(tab), [](const auto& row) { return DayTask::OfThirtyDays(row)->tip; });
}
}

void Active30Box::Create(Ref<StaticActive15Vo> row) {
    staticVo = row;
    Show();
}

void Active30Box::Show() {
    vo = Data().active30Model->GetActive(staticVo->id);
    ShowState(DayTask::OfThirtyDays(staticVo));
    endTick = EventEnd();
    // A chest without `drop2` is never replaced and keeps its reward after the end.
    const bool replaced = drop2 && Data().GetServerTime() >= endTick;
    drop1->Create(vo && !replaced ? RewardText::First(staticVo->reward) : "");
    AITool::SetImgGrey(drop1->GetNode(), task->claimed);
    if (!drop2) return;
    drop2->Active(vo && replaced);
    AITool::SetImgGrey(drop2, task->claimed);
}

void Active30Box::OnFrame() {
    // Redraws once after the end has passed, and `bl` stops it from then on. The test here is
    // stricter than the one in Show, so Show is sure to see the event as over.
    if (bl || !staticVo || endTick >= Data().GetServerTime()) return;
    bl = true;
    Show();
}

void Active30Box::Preview() {
    if (staticVo->id == SkinChest && Data().GetServerTime() < endTick) Panels().Create(PANEL_ID::Active30InfoPanel);
}

Ref<Active30TotalCell> Active30Panel::eftVo;

void Active30Panel::OnStart() {
    endTick = EventEnd();
    txt_units = EventTool::ShortUnits();
    // The static outlives a panel, so a claim from an earlier opening could otherwise play its
    // effect in this one.
    eftVo = nullptr;
    radioGroup->callBack = Bind(this, &Active30Panel::ChangeSelect);
    // Called directly, so the first list does not depend on SetIndex calling back.
    ChangeSelect(Collecting);
    radioGroup->SetIndex(Collecting);
    listening.Add(Opcodes::RESPONSE_ACTIVE30, Bind(this, &Active30Panel::ShowView));
    OnClick(Bind(this, &Active30Panel::BtnClick), btnOpenSkin);
}

void Active30Panel::OnFrame() {
    const int64_t left = std::max<int64_t>(endTick - Data().GetServerTime(), 0);
    // Redraws only when the whole second changes: 5900 and 5100 left both give 5, so the second is
    // skipped. The initial -1 never equals a clamped value, so the first frame draws.
    if (std::exchange(shownSecond, left / 1000) == left / 1000) return;
    imgTimeProgress->FillAmount(HeroLook::Share(left, Length));
    txtEndTime->SetText(EventTool::TimeLeft(left, txt_units));
}

void Active30Panel::ChangeSelect(int tab) {
    // A number outside the tabs keeps the current rows.
    if (tab >= Collecting && tab <= Growing) items = RowsOf(tab);
    // Raised for this call only: a new tab starts at its top, while a server response keeps the
    // player's place in the list.
    ifScroll = true;
    ShowView({});
    ifScroll = false;
}

void Active30Panel::ShowView(Value) {
    ListTool::Refill(myScroller, ifScroll ? Scroll::ToStart : Scroll::KeepPosition,
                     "UI/ActivePanel/Active30Panel/Active30Bar", Active30TotalCell::Group(items));
    ShowChests(boxes, Tables().staticActive30Pool->GetStaticDataArrayByType(DayTask::Chest), DayTask::OfThirtyDays,
               imgProgress, txtProgress);
    // After the end only owners still see the skin; other players see groupZuanShi.
    const bool skin = Data().GetServerTime() < endTick || Data().pifuModel->OwnedPiFu(HeroDefine::MainRole, Skin);
    groupPiFu->Active(skin);
    groupZuanShi->Active(!skin);
    UpdatePt();
}

void Active30Panel::UpdatePt() {
    // Each tab's rows are looked up again, since `items` holds just those of the open tab.
    shoujiPt->Active(HasReward(Collecting));
    zhaomupt->Active(HasReward(Recruiting));
    jinjiePt->Active(HasReward(Growing));
}

void Active30Panel::BtnClick(Ref<Node>) { Panels().Create(PANEL_ID::Active30SkinPanel); }
