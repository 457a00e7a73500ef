/*
 * Sorts chat messages into channels of limited length and keeps the private ones on the device. A
 * message enters through Update, which may refuse it, adds it to its channel, notes it for shining
 * and, while the game loads, copies it to the language channel. InitPivateChat feeds stored
 * messages through the same Update, with `restored` holding back any saving until all are read.
 * The first message also registers ShuaGuang as a frame listener, which the destructor removes.
 */
#include "client/model/ChatModel.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticLanguagePool.h"
#include "client/core/FrameCenterManager.h"
#include "client/core/PlayerKey.h"
#include "client/core/constants/ChatDefine.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/core/localStorage.h"
#include "client/model/DataPool.h"
#include "client/model/EquipVo.h"
#include "client/model/KeyRules.h"
#include "client/model/UIDataModel.h"
#include "client/prelude.h"
#include "client/social/chat/ChatPanel.h"
#include "client/social/chat/ChatRules.h"
#include "engine/storage/KeyValueStore.h"

namespace {
// CopyToLanguageChannel takes the first and last entry as the ends of a range, so the ids must
// stay ascending and without gaps.
constexpr int LANGUAGE_CHANNELS[] = {10, 11, 12};
constexpr float SHINE_AGAIN = 5;  // seconds

std::string PrivateChatKey(int slot) { return PlayerKey("privateChat" + Number::ToText(slot)); }
std::string OldestSlotKey() { return PlayerKey("privateChatOldest"); }
}

void WithoutBreaks(JsonReader& in, std::string_view key, std::string& text) {
    in.Read(key, text);
    std::erase(text, '\n');
}

ChatChannelVo::ChatChannelVo(int channelType, bool kuafu, bool enable)
    : channelType(channelType), enable(enable), kuafu(kuafu) {}

ChatModel::ChatModel() {
    // The range must include WORLD and PRIVATE, whose channels are used elsewhere without a check.
    // XueZhan alone takes no messages of other servers, and channels after it cannot be chosen at
    // first.
    for (int type = ChatDefine::WORLD; type <= ChatDefine::ZHENYING_WANGLINGZU; ++type)
        channels->Add(New<ChatChannelVo>(type, type != ChatDefine::XueZhan, type <= ChatDefine::XueZhan));
}

ChatModel::~ChatModel() {
    // The listener is empty if no message ever came, and the frame centre may be gone already.
    if (delShuaGuang && FrameCenterManager::instance)
        FrameCenterManager::instance->RemoveListener(nullptr, delShuaGuang);
}

void ChatModel::AddChannel(int channelType, bool kuafu, bool enable) {
    channels->Add(New<ChatChannelVo>(channelType, kuafu, enable));
}

Ref<ChatChannelVo> ChatModel::GetChannel(int channelType) {
    return channels->Find([&](const Ref<ChatChannelVo>& channel) { return channel->channelType == channelType; });
}

void ChatModel::AddLanguageChannel() {
    if (ifAddLanguage) return;
    for (const Ref<StaticLanguageVo>& row : *Tables().staticLanguagePool->datapool)
        if (row->id == static_cast<int>(GameMain::instance->nowLanguage)) AddChannel(row->chatChannelId, true, true);
    ifAddLanguage = true;
}

void ChatModel::InitPivateChat() {
    if (restored) return;
    // Asked before the loop, because each private message that it restores raises `privateSum`.
    // The black list must also be loaded by then, as Update refuses by it.
    const bool unread = ChatRules::HasUnreadPrivate();
    Data().uiData->LoadBlackList();
    // Some versions stored the newest in the place of the oldest, and told where that is.
    int first = 0;
    if (!Number::TryInt(localStorage::getItem(OldestSlotKey()), first) || first < 0) first = 0;
    for (int i = 0; i < MAX_MESSAGES; ++i) {
        // With `first` 48 the slots are read as 48, 49, 0, 1 and so on up to 47, which is from the
        // oldest to the newest.
        const int slot = (first + i) % MAX_MESSAGES;
        std::string stored = localStorage::getItem(PrivateChatKey(slot));
        if (stored.empty()) continue;
        try {
            // A slot that throws BadJson is logged, and the next one is still read.
            Update(Json::Parse(stored));
        } catch (const BadJson& error) {
            Log::Warning("privateChat" + Number::ToText(slot) + ": " + error.what());
        }
    }
    // Set only after the loop: otherwise the first private message would save at once and
    // overwrite slots not read yet. The save that follows puts the oldest into slot 0.
    restored = true;
    SavePrivateChat();
    // The sum outlives a broken link, so the restored messages were counted on top of it. After 7
    // earlier ones and 7 restored it stands at 14, and the new channel's count sets it back to 7.
    // If one was unread, 6 count as read.
    privateSum = GetChannel(ChatDefine::PRIVATE)->chatSum;
    ChatPanel::lastReadPrivateMsg = unread && privateSum > 0 ? privateSum - 1 : privateSum;
}

void ChatModel::SavePrivateChat() {
    // Unused slots get an empty text, which wipes leftovers, and the empty mark makes slot 0 the
    // oldest.
    std::map<std::string, std::string> texts{{OldestSlotKey(), ""}};
    for (int i = 0; i < MAX_MESSAGES; ++i)
        texts[PrivateChatKey(i)] = i < privateJson->Count() ? privateJson->At(i)->ToText() : "";
    // Only changed entries are written. While there is room a new message changes one slot; once
    // all are full, every message moves down by one.
    std::erase_if(texts, [](const auto& entry) { return localStorage::getItem(entry.first) == entry.second; });
    // One by one, a sudden end would leave one message twice and lose another.
    KeyValueStore::Set(texts);
}

void ChatModel::Update(Ref<Json> message) {
    if (!delShuaGuang) {
        delShuaGuang = Bind(this, &ChatModel::ShuaGuang);
        FrameCenterManager::instance->AddListener(GameMain::instance->GetNode(), delShuaGuang);
    }
    Ref<ChatVo> chat = New<ChatVo>();
    chat->Update(message);
    // A refused message leaves no trace in the channels, in `nowChat` or in the shining lists.
    if (Refuses(chat)) return;
    for (const Ref<ChatChannelVo>& channel : *channels)
        if (channel->channelType == chat->chanel && (channel->kuafu || chat->serverId == 0))
            AddTo(channel, chat, message);
    nowChat = chat;
    if (chat->zhuansheng == 1 || chat->zhuansheng == 2) {
        shuaguangList->Add(chat);
        // Both lists must grow and shrink together, since an index in one is used in the other.
        shuaguangTmList->Add(Clock::Time());
        // No channel lets go of a message that it never took.
        if (shuaguangList->Count() > MAX_MESSAGES * channels->Count()) {
            shuaguangList->RemoveAt(0);
            shuaguangTmList->RemoveAt(0);
        }
    }
    if (!Data().loadfinished) CopyToLanguageChannel(chat);
}

/// Black-listed players, and what players of other servers cannot share: equipment and invitations to teams.
bool ChatModel::Refuses(Ref<ChatVo> chat) {
    // An entry such as "3#Name" bars that name on server 3 only; one without the mark bars the
    // name on every server. The first mark splits, so a name may contain more of them.
    for (const std::string& entry : *Data().uiData->blackList) {
        size_t mark = entry.find('#');
        if (mark == std::string::npos
                ? !entry.empty() && entry == chat->roleName
                : entry.substr(0, mark) == Number::ToText(chat->serverId) && entry.substr(mark + 1) == chat->roleName)
            return true;
    }
    return chat->serverId != 0 &&
           (chat->msgType == ChatDefine::MSG_TYPE_EQUIP || chat->msg.find("groupyaoqing") != std::string::npos);
}

void ChatModel::AddTo(Ref<ChatChannelVo> channel, Ref<ChatVo> chat, Ref<Json> message) {
    channel->list->Add(chat);
    while (channel->list->Count() > MAX_MESSAGES) {
        // A message that leaves its channel must stop shining too.
        int shining = shuaguangList->IndexOf(channel->list->First());
        if (shining >= 0) {
            shuaguangList->RemoveAt(shining);
            shuaguangTmList->RemoveAt(shining);
        }
        channel->list->RemoveAt(0);
    }
    if (chat->chanel == ChatDefine::PRIVATE) {
        // The raw message is kept because its text is what the device stores and Update can read
        // again. The list is trimmed before saving, so it fits the slots.
        privateJson->Add(message);
        if (privateJson->Count() > MAX_MESSAGES) privateJson->RemoveAt(0);
        if (restored) SavePrivateChat();
        ++privateSum;
    }
    ++channel->chatSum;
}

/// What the server sends of the past at the login shows in the language channel too, ahead of its own messages.
void ChatModel::CopyToLanguageChannel(Ref<ChatVo> chat) {
    bool ofLanguage = chat->chanel >= LANGUAGE_CHANNELS[0] && chat->chanel <= LANGUAGE_CHANNELS[2];
    if (chat->chanel != ChatDefine::WORLD && chat->chanel != ChatDefine::XueZhan && !ofLanguage) return;
    Ref<ChatChannelVo> channel;
    for (int type : LANGUAGE_CHANNELS)
        if (!channel) channel = GetChannel(type);
    if (!channel || channel->channelType == chat->chanel || channel->list->Count() >= MAX_MESSAGES) return;
    // The index moves on with each copy, so the first goes to 0 and the next to 1, and the
    // channel's own messages stay behind them. Copies do not raise `chatSum`.
    channel->list->Insert(insertIndex++, chat);
}

void ChatModel::UpdateGongGao(Ref<Json> message) {
    Ref<GongGaoVo> notice = New<GongGaoVo>();
    notice->Update(message);
    gongGao->Add(notice);
    Panels().CreatePaoMaDengPanel(notice->msg1);
}

void ChatModel::UpdateEquipInfo(Ref<Json> message) {
    JsonReader in(message);
    Renewed(in, "a", equipVo);
}

void ChatModel::Clear() {
    // Adds a greeting to the world channel and makes it the last message; what the channel holds
    // stays, and its `chatSum` does not rise.
    Ref<ChatVo> chat = New<ChatVo>();
    chat->roleName = "系统";
    chat->msg = "欢迎来到Wendral";
    chat->chanel = ChatDefine::WORLD;
    GetChannel(ChatDefine::WORLD)->list->Add(chat);
    nowChat = chat;
}

void ChatModel::ShuaGuang() {
    for (int i = 0; i < shuaguangList->Count(); ++i) {
        // A message stamped at second 10 is passed over up to 15 and shines in the first frame
        // after that, with a new stamp.
        if (Clock::Time() <= shuaguangTmList->At(i) + SHINE_AGAIN) continue;
        shuaguangTmList->At(i) = Clock::Time();
        Events().CallEvent(GameEventTypeDefine::ShowZhuanShengEft, shuaguangList->At(i));
    }
}
