/*
 * Collects box results in rows of five and shows them while more are on their way. The panel keeps
 * the entries in drops and gives the scroll view one bar per row, which shares that row's list. A
 * new entry goes into the last list, and the last bar is redrawn if it is at hand. Init has to
 * come before the first AddReward, since the row widths depend on the expected number.
 */
#include "client/events/bonus/LuckyBoxGetRewardPanel.h"

#include "client/core/resources/ResourceManager.h"
#include "client/events/bonus/LuckyBoxPanel.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"
#include "client/ui/controls/WindowRoom.h"
#include "client/ui/lists/ScrollChildArray.h"
#include "client/ui/lists/SelfScrollView.h"
#include "client/ui/rewards/DropItem.h"
#include "client/ui/rewards/RewardText.h"
#include "engine/assets/Template.h"

namespace {
constexpr int Columns = 5;
constexpr float HalfPitch = 55, RowHeight = 116;
}

void LuckyBoxGetRewardBar::Create(Value data) {
    Ref<ListBase> pair = data.As<ListBase>();
    // Set before the entries are drawn, because the row is centred by it.
    nowNum = pair->ValueAt(1).Convert<int>();
    Create(pair->ValueAt(0).As<List<std::string>>());
}

void LuckyBoxGetRewardBar::Create(Ref<List<std::string>> entries) {
    dropStrs = entries;
    for (int i = 0; i < dropItems->Count(); ++i) dropItems->At(i)->Create(i < entries->Count() ? entries->At(i) : "");
    // Centres by the final number of entries, so the row does not shift as it fills. With 2
    // expected, it moves right by 3 * 55 = 165; a full row stays at 0.
    container->Position({static_cast<float>(Columns - nowNum) * HalfPitch, container->Position().y, 0});
}

void LuckyBoxGetRewardBar::ShowEft() {
    if (dropStrs->IsEmpty() || dropStrs->Count() > dropItems->Count()) return;
    Tools::CreateGameObject("Effects/VIP/baoxiangICON", dropItems->At(dropStrs->Count() - 1)->GetNode(), {50, -50, 0},
                            {2, 2, 2});
}

void LuckyBoxGetRewardPanel::SuperAwake() {
    btnCloseBg->Active(false);
    rect->Active(true);
}

void LuckyBoxGetRewardPanel::Init(int num) {
    maxNum = num;
    // Rounds up: 12 results need 3 rows, so room for 348 is asked for.
    const int rows = (num + Columns - 1) / Columns;
    GetNode()->Get<WindowRoom>()->Expect(static_cast<float>(rows) * RowHeight);
}

void LuckyBoxGetRewardPanel::Finish() {
    btnCloseBg->Active(true);
    rect->Active(false);
}

void LuckyBoxGetRewardPanel::ClickCloseBg(Ref<Node> clicked) {
    // The background is active only after Finish, so an earlier call does nothing.
    if (btnCloseBg->Active()) BasePanel::ClickCloseBg(clicked);
}

void LuckyBoxGetRewardPanel::AddReward(std::string reward) {
    // Opens a new row for the first result and whenever the last row is full.
    if (drops->IsEmpty() || drops->Last()->Count() >= Columns) AddRow();
    drops->Last()->Add(RewardText::First(reward));
    if (Ref<LuckyBoxGetRewardBar> row = LastRow()) {
        row->Create(drops->Last());
        row->ShowEft();
    }
    // A late answer has no run left that would finish the popup.
    Ref<Node> boxes = Panels().GetPanelById(PANEL_ID::LuckyBoxPanel);
    if (!boxes || !boxes->Get<LuckyBoxPanel>()->ifOpen) Finish();
}

void LuckyBoxGetRewardPanel::AddRow() {
    drops->Add(New<List<std::string>>());
    // Of 12 results the third row expects 12 % 5 = 2. With 10 the special row would be the third,
    // which is not reached, so both rows expect 5.
    const int expected = drops->Count() == maxNum / Columns + 1 ? maxNum % Columns : Columns;
    Ref<Asset> row = ResourceManager::instance->StartLoadResource("UI/LuckyBoxPanel/LuckyBoxGetRewardBar");
    scrollView->AddChild(Cast<Template>(row), Pack(drops->Last(), expected), {0, 0, -1});
    if (scrollView->childSize > scrollView->seeSize) scrollView->MoveToEnd();
}

Ref<LuckyBoxGetRewardBar> LuckyBoxGetRewardPanel::LastRow() {
    Ref<ScrollChildArray> rows = scrollView->al;
    if (rows->length == 0) return nullptr;
    Ref<LuckyBoxGetRewardBar> row = rows->list->At(rows->length - 1)->Get<LuckyBoxGetRewardBar>();
    // The last bar in view may belong to an earlier row, and drawing into it would show the wrong
    // entries.
    return row->dropStrs == drops->Last() ? row : nullptr;
}
