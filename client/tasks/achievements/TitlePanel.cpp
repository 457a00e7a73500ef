/*
 * Lists the titles and lets the player wear one or take it off. The panel filters and sorts the
 * title table and refills the list, at the start and on RESPONSE_CHENGHAO. Each bar takes
 * ownership and the worn title from the same model that sorts the list. A tap sends a packet but
 * leaves the model alone, so the buttons change only when Show runs again.
 */
#include "client/tasks/achievements/TitlePanel.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticTitlePool.h"
#include "client/model/ChengHaoModel.h"
#include "client/model/DataPool.h"
#include "client/net/Opcodes.h"
#include "client/net/RolePackets.h"
#include "client/prelude.h"
#include "client/tasks/TaskLook.h"
#include "client/tasks/achievements/AchievementPreviewPanel.h"
#include "client/ui/WidgetTool.h"
#include "client/ui/audio/AudioManager.h"
#include "client/ui/lists/EndlessScrollView.h"
#include "client/ui/lists/ListTool.h"

namespace {
// Sent in place of a title id when the worn title is taken off.
constexpr int NoTitle = 0;
/// The groups beyond the last listed one belong to the plane war.
constexpr int SecretGroup = 7, LastListedGroup = 8;

bool IsOwned(const Ref<StaticTitleVo>& title) { return Data().chenghaoModel->Owns(title->id); }

// Group 7 appears only when owned, the other groups up to 8 appear in either case, and a title of
// group 9 stays out even if the player owns it.
bool IsListed(const Ref<StaticTitleVo>& title) {
    return title->groupId == SecretGroup ? IsOwned(title) : title->groupId <= LastListedGroup;
}
}

void TitlePanel::OnStart() {
    listening.Add(Opcodes::RESPONSE_CHENGHAO, Bind(this, &TitlePanel::ShowTitle));
    ShowTitle({});
}

void TitlePanel::ShowTitle(Value) {
    RefList<StaticTitleVo> titles = NewList();
    for (const Ref<StaticTitleVo>& title : *Tables().staticTitlePool->datapool)
        if (IsListed(title)) titles->Add(title);
    titles->Sort([this](const auto& a, const auto& b) { return SortTitle(a, b); });
    ListTool::Refill(scrollerTitle, "UI/AchievementPanel/TitleBar", titles);
}

int TitlePanel::SortTitle(Ref<StaticTitleVo> a, Ref<StaticTitleVo> b) {
    return Data().chenghaoModel->Compare(a->id, b->id);
}

void TitleBar::OnStart() {
    EndlessScrollerBar::OnStart();
    OnClick(Bind(this, &TitleBar::BtnClick), btnChange, btnXieXia, btnPreview);
}

void TitleBar::Create(Value data) {
    EndlessScrollerBar::Create(data);
    staticTitleVo = data.As<StaticTitleVo>();
    // A request left over from the bar's earlier data must not hold back a tap on the new title.
    changing.Close();
    Show();
}

void TitleBar::Show() {
    if (!staticTitleVo) return;
    TaskLook::ShowTitle(imgIcon, staticTitleVo->icon);
    if (txtDesc) txtDesc->SetText(staticTitleVo->desc);
    // A title that is not owned shows neither button and an unlit icon. An owned one shows exactly
    // one: take off if its id is nowUseId, else wear.
    const bool owned = IsOwned(staticTitleVo), worn = Data().chenghaoModel->nowUseId == staticTitleVo->id;
    btnXieXia->Active(owned && worn);
    btnChange->Active(owned && !worn);
    WidgetTool::Light(imgIcon, owned);
}

void TitleBar::BtnClick(Ref<Node> clicked) {
    EndlessScrollerBar::BtnClick(clicked);
    // Wearing and taking off share one request, so one cannot be sent while the other is pending.
    // TryOpen stands behind the button test, so that a tap elsewhere does not use it up.
    if (clicked == btnPreview) {
        AchievementPreviewPanel::OpenFor(staticTitleVo);
    } else if (clicked == btnXieXia && changing.TryOpen()) {
        Send<ChengHaoPacket>(NoTitle);
    } else if (clicked == btnChange && changing.TryOpen()) {
        AudioManager::instance->PlayYinXiao("17_WearTitle");
        Send<ChengHaoPacket>(staticTitleVo->id);
    }
}
