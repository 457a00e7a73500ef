/*
 * Lists the channels and private partners that a chat box can turn to, and slides that list in and
 * out. Create opens it for the box's present channel and fills it; Hide, also reached through
 * ChatChannelClose, closes it. The flag `open` holds the wanted state and decides what happens
 * when a slide ends.
 */
#include "client/social/chat/ChatChannelChoosePanel.h"

#include "client/core/constants/ChatDefine.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/model/ChatModel.h"
#include "client/model/DataPool.h"
#include "client/model/RoleVo.h"
#include "client/model/ZuDuiModel.h"
#include "client/prelude.h"
#include "client/ui/lists/EndlessScrollView.h"

#include <set>

void ChatChannelChoosePanel::OnStart() {
    listening.Add(GameEventTypeDefine::ChatChannelClose, Bind(this, &ChatChannelChoosePanel::Hide));
    tw->SetOnFinished(Bind(this, &ChatChannelChoosePanel::SlideEnded));
    // Create may have run already, and its slide must not be thrown back to the hidden start.
    if (!open) tw->ResetToBeginning();
}

void ChatChannelChoosePanel::Create(int channel) {
    open = true;
    tw->GetNode()->Active(true);
    tw->PlayForward();
    nowState = channel;
    ShowView({});
}

void ChatChannelChoosePanel::Hide(Value) {
    if (open) tw->PlayReverse();
    open = false;
}

// Runs after slides in both directions. A list that was reopened while closing has `open` set
// again and stays active.
void ChatChannelChoosePanel::SlideEnded() { tw->GetNode()->Active(open); }

void ChatChannelChoosePanel::ShowView(Value) {
    Ref<ChatModel> model = Data().chatModel;
    scroller->Remove();
    if (nowState == ChatDefine::PRIVATE) {
        // Starting with the player's own name keeps their own messages from adding a row. A
        // partner gets one row, however many messages there are.
        std::set<std::string> listed{Data().roleVo->roleName};
        for (const Ref<ChatVo>& message : *model->GetChannel(ChatDefine::PRIVATE)->list)
            if (listed.insert(message->roleName).second) AddRow(ChatDefine::PRIVATE, message->roleName);
    }
    bool hasTeam = Data().zuDuiModel->junTuanInfoVo->id != -1;
    for (const Ref<ChatChannelVo>& channel : *model->channels) {
        int type = channel->channelType;
        if (type != nowState && channel->enable && (hasTeam || type != ChatDefine::GROUP_CHANEL)) AddRow(type, "");
    }
    FitSheet();
    scroller->MoveToEnd();
}

void ChatChannelChoosePanel::FitSheet() {
    constexpr float highest = 360, margin = 14;
    // Rows of 200 in total give a sheet of 228; rows of 500 are clipped to 360 and give 388.
    float height = std::min(scroller->totalHeight, highest);
    Ref<Widget> sheet = tw->GetNode()->Get<Widget>();
    sheet->Height(Number::ToInt(height + 2 * margin));
    scroller->GetNode()->Position(Vector3(sheet->Middle()));
    scroller->panel->BaseClipRegion({0, 0, scroller->panel->Width(), height});
    scroller->Resize();
}

void ChatChannelChoosePanel::AddRow(int channel, std::string partner) {
    scroller->AddChild("UI/ChatPanel/ChatChannelBar", New<List<Value>>(std::initializer_list<Value>{channel, partner}));
}
