/*
 * Lists the teams to apply to, with a search by name and a refresh button that cools down. The
 * panel asks for the list on opening, draws what the model already holds, and redraws when the
 * list event arrives. The time of the last refresh is static, so closing and reopening the panel
 * does not shorten the cooldown.
 */
#include "client/team/joining/ZuDuiSearchPanel.h"

#include "client/model/DataPool.h"
#include "client/model/ZuDuiModel.h"
#include "client/net/Opcodes.h"
#include "client/net/WarPackets.h"
#include "client/prelude.h"
#include "client/ui/WidgetTool.h"
#include "client/ui/lists/EndlessScrollView.h"
#include "engine/ui/InputField.h"

namespace {
constexpr float RefreshSeconds = 10;

// Refreshed at 100 and asked at 103.5, this gives 100 + 10 - 103.5 = 6.5; it turns negative once
// the time is over.
float SecondsLeft() { return ZuDuiSearchPanel::LastFleshTime + RefreshSeconds - static_cast<float>(Clock::RealTime()); }
}

float ZuDuiSearchPanel::LastFleshTime = 0;

void ZuDuiSearchPanel::OnStart() {
    OnClick(Bind(this, &ZuDuiSearchPanel::BtnClick), btnReflesh, btnSearch);
    Send<ZuDuiPacket>(ZuDuiPacket::GET_LIST);
    listening.Add(Opcodes::RESPONSE_GROUP_LIST_INFO, Bind(this, &ZuDuiSearchPanel::ShowView));
    listening.Add(Opcodes::RESPONSE_STARTPACKET_END, Bind(this, &ZuDuiSearchPanel::OnRelink));
    ShowCoolDown(SecondsLeft() > 0);
    ShowView({});
}

void ZuDuiSearchPanel::OnRelink(Value) {
    // Asks again after a reconnect only if the list is still empty; rows already shown are kept.
    if (scroller->datas->IsEmpty()) Send<ZuDuiPacket>(ZuDuiPacket::GET_LIST);
}

void ZuDuiSearchPanel::OnFrame() {
    if (!ifFrame) return;
    // Rounded down, so 6.5 shows as 6, and the button is freed as soon as less than one second is
    // left.
    int left = Number::ToInt(std::floor(SecondsLeft()));
    txtTime->SetText(Number::ToText(left));
    if (left <= 0) ShowCoolDown(false);
}

void ZuDuiSearchPanel::ShowCoolDown(bool running) {
    ifFrame = running;
    WidgetTool::Light(btnReflesh, !running);
    txtTime->GetNode()->Active(running);
}

void ZuDuiSearchPanel::ShowView(Value) {
    scroller->GetNode()->Active(true);
    scroller->Remove();
    Ref<List<int>> listed = NewList();
    for (const Ref<ZuDuiListVo>& team : *Data().zuDuiModel->jtList) {
        // The model may hold a team twice; the first entry gets the row and later ones are
        // skipped.
        if (listed->Contains(team->id)) continue;
        listed->Add(team->id);
        scroller->AddChild("UI/ZuDuiZhanPanel/ZuDuiSearchBar", team);
    }
    scroller->Init();
    objEmpty->Active(listed->IsEmpty());
}

void ZuDuiSearchPanel::BtnClick(Ref<Node> clicked) {
    if (clicked == btnSearch) {
        // A search ignores the cooldown, and an empty input sends nothing.
        if (!inputName->GetValue().empty()) Send<ZuDuiPacket>(ZuDuiPacket::FIND_GROUP, 0, inputName->GetValue());
    } else if (!ifFrame) {
        Send<ZuDuiPacket>(ZuDuiPacket::GET_LIST);
        // Only the button sets this time; the request in OnStart does not start a cooldown.
        LastFleshTime = static_cast<float>(Clock::RealTime());
        ShowCoolDown(true);
    }
}
