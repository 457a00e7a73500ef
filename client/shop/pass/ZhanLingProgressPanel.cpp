/*
 * Lists the rows of the battle pass table that are tasks, with the player's progress on each and a
 * button that leads to the matching place in the game. The panel passes bare table rows, and a bar
 * looks up its own server entry in Create, so a refill after RESPONSE_ZHANLING can show new counts
 * without the panel handling entries.
 */
#include "client/shop/pass/ZhanLingProgressPanel.h"

#include "client/config/StaticActive15Pool.h"
#include "client/config/StaticDataPool.h"
#include "client/core/forms/OutOf.h"
#include "client/mainhub/JumpTool.h"
#include "client/model/ZhanLingModel.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/shop/Offers.h"
#include "client/shop/pass/ZhanLingPanel.h"
#include "client/ui/lists/ListTool.h"

void ZhanLingProgressPanel::OnStart() {
    listening.Add(Opcodes::RESPONSE_ZHANLING, Bind(this, &ZhanLingProgressPanel::ShowView));
    ShowView({});
}

void ZhanLingProgressPanel::ShowView(Value) {
    RefList<StaticActive15Vo> tasks = NewList();
    for (const Ref<StaticActive15Vo>& row : *Tables().staticZhanLingPool->datapool)
        if (row->activeType != ZhanLingPanel::LevelRow) tasks->Add(row);
    ListTool::Refill(scrollView, "UI/ZhanLingPanel/ZhanLingProgressBar", tasks);
}

void ZhanLingProgressBar::OnStart() {
    EndlessScrollerBar::OnStart();
    OnClick(Bind(this, &ZhanLingProgressBar::BtnClick), btnGo);
}

void ZhanLingProgressBar::Create(Value data) {
    staticActive15Vo = data.As<StaticActive15Vo>();
    // EntryOf gives a blank entry for a task the server has not mentioned, so ShowView needs no
    // null check.
    zhanlingVo = ZhanLingPanel::EntryOf(staticActive15Vo->id);
    ShowView();
}

void ZhanLingProgressBar::ShowView() {
    txtDesc->SetText(staticActive15Vo->desc);
    txtProgress->SetText(OutOf(zhanlingVo->num, staticActive15Vo->targetNum));
    txtJiFen->SetText(std::to_string(staticActive15Vo->jifen));
    // With a target of 5, a count of 4 shows btnGo, while 5 or more shows objYiWanCheng.
    Offers::ShowEither(zhanlingVo->num < staticActive15Vo->targetNum, btnGo, objYiWanCheng);
}

void ZhanLingProgressBar::BtnClick(Ref<Node> clicked) {
    EndlessScrollerBar::BtnClick(clicked);
    if (clicked == btnGo) JumpTool::Jump(staticActive15Vo->activeType);
}
