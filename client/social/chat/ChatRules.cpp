/*
 * Screens chat text and picks the channel a chat box starts with. These are stateless static
 * functions: they read the config tables, the chat model and the team on each call, and only the
 * player's channel choice is written, to local storage under a key made for the player.
 * StoreChannel and StoredChannel are the two ends of that key, and reading falls back without
 * overwriting what was stored.
 */
#include "client/social/chat/ChatRules.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticLanguagePool.h"
#include "client/core/PlayerKey.h"
#include "client/core/constants/ChatDefine.h"
#include "client/core/forms/Chinese.h"
#include "client/core/localStorage.h"
#include "client/model/ChatModel.h"
#include "client/model/DataPool.h"
#include "client/model/ZuDuiInfoVo.h"
#include "client/prelude.h"
#include "client/social/chat/ChatPanel.h"
#include "client/stage/StageRules.h"
#include "client/team/TeamRules.h"
#include "client/ui/PanelId.h"

namespace {
constexpr const char* ChannelKey = "channelInfo";
}

// Words are sorted by byte length, so at each position the shortest match turns into stars first
// and a longer word there no longer fits: with "ab" and "abc" blocked, "abcd" becomes "**cd". An
// empty word is left out because it would match everywhere. There is one star per character, not
// per byte, so the text can shrink and its size is read anew on each pass.
std::string ChatRules::Masked(std::string text) {
    std::vector<std::string> found;
    for (const std::string& word : *Tables().pbzList)
        if (!word.empty() && text.find(word) != std::string::npos) found.push_back(word);
    std::ranges::sort(found, {}, &std::string::size);
    for (size_t at = 0; at < text.size(); ++at)
        for (const std::string& word : found)
            if (text.compare(at, word.size(), word) == 0)
                text = Text::Replace(text, word, std::string(Text::Length(word), '*'));
    return text;
}

// Hundredths keep the sum in whole numbers: 50 Chinese characters make 5000 and pass, 75 others
// make 4950 and pass, 76 make 5016 and fail.
bool ChatRules::IsTooLong(std::string text) {
    int64_t chinese = Chinese::CountIn(text);
    return chinese * 100 + (Text::Length(text) - chinese) * 66 > 5000;
}

bool ChatRules::IsLocked(int channel) {
    return (channel == ChatDefine::GROUP_CHANEL || channel == ChatDefine::GROUPYQ_CHANEL) &&
           !StageRules::IsOpen(PANEL_ID::ZuDuiZhanPanel);
}

std::string ChatRules::ChannelName(int channel) {
    return channel == ChatDefine::GROUP_CHANEL && TeamRules::InTeam() ? TeamRules::Team()->name
                                                                      : ChatDefine::GetChatChannelName(channel);
}

int ChatRules::StoredChannel() {
    int channel = 0;
    // The range test has to come before GetChannel, which then never gets a number from storage
    // that lies outside the known channels. Missing or unreadable text fails in TryInt and leads
    // to the language's channel, then to WORLD.
    if (Number::TryInt(localStorage::getItem(PlayerKey(ChannelKey)), channel) && channel >= ChatDefine::WORLD &&
        channel <= ChatDefine::ZHENYING_WANGLINGZU && Data().chatModel->GetChannel(channel)->enable &&
        (channel != ChatDefine::GROUP_CHANEL || TeamRules::InTeam()))
        return channel;
    for (const Ref<StaticLanguageVo>& row : *Tables().staticLanguagePool->datapool)
        if (row->id == static_cast<int>(GameMain::instance->nowLanguage)) return row->chatChannelId;
    return ChatDefine::WORLD;
}

void ChatRules::StoreChannel(int channel) { localStorage::setItem(PlayerKey(ChannelKey), Number::ToText(channel)); }

bool ChatRules::HasUnreadPrivate() { return Data().chatModel->privateSum != ChatPanel::lastReadPrivateMsg; }
