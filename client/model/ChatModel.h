#pragma once

#include "client/core/TimeLine.h"
#include "engine/reflect/State.h"

class EquipVo;

/// Chat rows have one line: breaks are taken out.
void WithoutBreaks(JsonReader& in, std::string_view key, std::string& text);

/// One chat message.
class ChatVo : public Object {
public:
    KEY("a") std::string roleName;
    KEY("b", WithoutBreaks) std::string msg;
    KEY("c") int chanel = 0;
    KEY("d") int msgType = 0;
    KEY("e") int msgId = 0;  // of the linked hero or piece of equipment
    KEY("f") int chId = 0;   // the sender's title
    KEY("g") int templateId = 0;
    KEY("h") IF_NOT_NULL std::string targetName;
    KEY("i") std::string roleId;
    KEY("j") OPTIONAL int zhuansheng = 0;
    KEY("k") OPTIONAL std::string teamName;
    KEY("l") OPTIONAL int serverId = 0;  // 0 is the own server
    KEY("m") OPTIONAL int chengHaoLevel = 0;
    int barType = -1;  // the row's layout, chosen by the chat panel

    READS_KEYS void Update(Ref<Json> message);
};

/// One chat channel with its last messages.
class ChatChannelVo : public Object {
public:
    ChatChannelVo() = default;
    ChatChannelVo(int channelType, bool kuafu, bool enable);

    int channelType = 0;
    RefList<ChatVo> list = NewList();  // the oldest first
    int chatSum = 0;                   // messages so far, those that went too
    int lastChatSum = 0;               // as the chat panel saw it last
    bool enable = false;               // can be chosen
    bool kuafu = false;                // takes messages of other servers
};

/// A notice of the server.
class GongGaoVo : public Object {
public:
    KEY("a") int ggType = 0;
    KEY("b") std::string msg1;
    KEY("c") std::string msg2;

    READS_KEYS void Update(Ref<Json> message);
};

/// The chat: channels, notices, and private messages that the device keeps.
class ChatModel : public Object {
public:
    ChatModel();
    ~ChatModel() override;

    static constexpr int MAX_MESSAGES = 50;  // of a channel

    RefList<ChatChannelVo> channels = NewList();
    RefList<GongGaoVo> gongGao = NewList();
    Ref<ChatVo> nowChat;                    // the last message
    LIVES_WITH(Player) int privateSum = 0;  // private messages so far, also those of a link that broke
    RefList<Json> privateJson = NewList();  // private messages as they came, the oldest first
    Ref<EquipVo> equipVo;                   // shown by somebody
    // Messages of reborn players, and when each shone last, side by side.
    RefList<ChatVo> shuaguangList = NewList();
    Ref<List<float>> shuaguangTmList = NewList();
    CallFunction delShuaGuang;
    bool ifAddLanguage = false;
    int insertIndex = 0;  // where the language channel takes the next message while the game loads

    void AddChannel(int channelType, bool kuafu, bool enable);
    Ref<ChatChannelVo> GetChannel(int channelType);
    void AddLanguageChannel();
    /// Takes back the private messages that the device kept, once. They count as read, but
    /// for one that was still unread when the link was lost.
    void InitPivateChat();
    /// Keeps them on the device, in their order, as soon as one arrives.
    void SavePrivateChat();
    void Update(Ref<Json> message);
    void UpdateGongGao(Ref<Json> message);
    void UpdateEquipInfo(Ref<Json> message);
    void Clear();
    /// Every frame: messages of reborn players shine again after five seconds.
    void ShuaGuang();

private:
    bool Refuses(Ref<ChatVo> chat);
    void AddTo(Ref<ChatChannelVo> channel, Ref<ChatVo> chat, Ref<Json> message);
    void CopyToLanguageChannel(Ref<ChatVo> chat);
    bool restored = false;  // before that the device's messages must not be overwritten
};
