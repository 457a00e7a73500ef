/*
 * Gives the shared chat state its starting values, with channel 1 shown first.
 */
#include "client/social/ChatPanel.h"

int ChatPanel::nowChatType = 1;
std::string ChatPanel::nowChatRole;
int ChatPanel::lastReadPrivateMsg = 0;
float ChatPanel::LastSpeakTime = 0;
