#pragma once

#include "engine/prelude.h"

/// What may be said in the chat, and where.
class ChatRules {
public:
    /// Stars in the place of blocked words. Of two that begin at one place the shorter counts.
    static std::string Masked(std::string text);
    /// A Chinese character weighs 1, any other 0.66, and a message 50 at most.
    static bool IsTooLong(std::string text);
    /// The team's two channels open with the teams.
    static bool IsLocked(int channel);
    /// The team's channel goes by the team's name.
    static std::string ChannelName(int channel);
    /// The channel that the player chose last; that of his language when he chose none, one of another language, or
    /// that of a team that he has left or of a war that is over.
    static int StoredChannel();
    static void StoreChannel(int channel);
    static bool HasUnreadPrivate();
};
