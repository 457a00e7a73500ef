#pragma once

#include "engine/prelude.h"

/// What all chat boxes share.
// TODO: the channels, the message list and the input.
class ChatPanel : public Component {
public:
    static int nowChatType;          // the channel that is shown
    static std::string nowChatRole;  // the partner of the last change to the private channel
    static int lastReadPrivateMsg;   // the private channel's `chatSum` when the player saw it last
    static float LastSpeakTime;      // of the last message sent from any chat box
};
