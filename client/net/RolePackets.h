#pragma once

#include "client/net/BasePacket.h"

/// Wears another owned hero's portrait.
class ChangeHeadPacket : public BasePacket {
public:
    SENT_AS(REQUEST_CHANGEHEAD) ChangeHeadPacket();

    int templateId = 0;
};

/// Gives the role another name.
class ChangeRoleNamePacket : public BasePacket {
public:
    SENT_AS(REQUEST_CHANGE_ROLENAME) ChangeRoleNamePacket();

    std::string roleName;
};

/// Tells the region the player lives in.
class CitySetPacket : public BasePacket {
public:
    SENT_AS(REQUEST_CITYSET) CitySetPacket();

    std::string name1;
    std::string name2;
};

/// Enters the player's real name and identity number.
class FcmPacket : public BasePacket {
public:
    SENT_AS(REQUEST_FCM) FcmPacket();

    std::string sfzName;
    std::string sfz;
};

/// Redeems a gift code.
class JiHuoMaPacket : public BasePacket {
public:
    SENT_AS(REQUEST_JIHUOMA) JiHuoMaPacket();

    std::string code;
};

/// Reports the tutorial step that the role has reached.
class GuidePacket : public BasePacket {
public:
    SENT_AS(REQUEST_GUIDE) GuidePacket();

    int guideId = 0;
};

/// Marks a feature's tip as seen.
class BtnTipsPacket : public BasePacket {
public:
    SENT_AS(REQUEST_BTNTIPS) BtnTipsPacket();

    int id = 0;
};

/// Reports that a feature's opening story was shown.
class OpenSystemPacket : public BasePacket {
public:
    SENT_AS(REQUEST_OPENSYSTEM) OpenSystemPacket();

    int id = 0;
};

/// Claims a daily task or an activity chest.
class EveryDayTaskPacket : public BasePacket {
public:
    SENT_AS(REQUEST_EVERYDAYTASK) EveryDayTaskPacket();

    int taskId = 0;
};

/// Claims an achievement; only scripts send it.
class AchievementPacket : public BasePacket {
public:
    SENT_AS(REQUEST_ACHIEVEMENT) AchievementPacket();

    int taskId = 0;
};

/// Wears a title; 0 takes it off.
class ChengHaoPacket : public BasePacket {
public:
    SENT_AS(REQUEST_CHENGHAO) ChengHaoPacket();

    int id = 0;
};

/// Claims a newcomer's reward.
class XingShouJingYanPacket : public BasePacket {
public:
    SENT_AS(REQUEST_XINGSHOUJINGYAN) XingShouJingYanPacket();

    int id = 0;
};

/// Says something in a chat channel or to one player.
class ChatPacket : public BasePacket {
public:
    SENT_AS(REQUEST_CHAT) ChatPacket();

    static constexpr int WORLD_CHAT = 1;
    static constexpr int PRIVATE_CHAT = 2;
    static constexpr int WORLD_CHAT2 = 3;
    static constexpr int WORLD_CHAT3 = 4;
    static constexpr int WORLD_CHAT4 = 5;
    static constexpr int WORLD_CHAT5 = 6;

    int chanel = 0;
    std::string msg;
    std::string targetRoleName;
};

/// Asks for the details of an item that a chat message shows.
class GetChatInfoPacket : public BasePacket {
public:
    SENT_AS(REQUEST_GET_CHAT_INFO) GetChatInfoPacket();

    int msgId = 0;
    int msgType = 0;
};

/// Shows a piece of equipment in the chat.
class SendEquipInfoPacket : public BasePacket {
public:
    SENT_AS(REQUEST_SEND_EQUIP_INFO) SendEquipInfoPacket();

    /// The chat channel of the player's language; 0 when it has none.
    static int LanguageChannel();

    int chanel = 0;  // chosen while the request is written
    int heroIndex = 0;
    int equipIndex = 0;

    Ref<Json> GetData() override;
};

/// Answers the quiz that opens the chat.
class ChatDaTiPacket : public BasePacket {
public:
    SENT_AS(REQUEST_CHAT_DATI) ChatDaTiPacket();

    int answer1 = 0;
    int answer2 = 0;
    int answer3 = 0;
};

/// Mutes a player in the chat (1) or lifts the mute (2).
class JingYanPacket : public BasePacket {
public:
    SENT_AS(REQUEST_JINGYAN) JingYanPacket();

    std::string roleId;
    int operate = 1;
};

/// Reads, claims and deletes mails.
class EmailPacket : public BasePacket {
public:
    SENT_AS(REQUEST_EMAIL) EmailPacket();

    static constexpr int READ = 1;
    static constexpr int GetReward = 2;
    static constexpr int DELETE = 3;
    static constexpr int SENDEMAIL = 4;

    int operate = 0;
    int id = 0;
    std::string targetName;
    std::string title;
    std::string content;
};

/// Everything about friends: finding, adding, gifts, fights and the black list.
class FriendPacket : public BasePacket {
public:
    SENT_AS(REQUEST_FRIEND_DATA) FriendPacket();

    static constexpr int TUIJIAN_DATA = 1;
    static constexpr int ADD_FRIEND = 2;
    static constexpr int DELETE_FRIEND = 3;
    static constexpr int AGREE_APPLY_FRIEND = 4;
    static constexpr int REFUSE_APPLY_FRIEND = 5;
    static constexpr int ZENGSONG_TILI = 6;
    static constexpr int LINGQU_TILI = 7;
    static constexpr int QIECUO_BATTLE = 8;
    static constexpr int ADD_BLACK = 9;
    static constexpr int CLEAR_APPLY_LIST = 10;
    static constexpr int FIND_FRINED = 11;
    static constexpr int GET_ALL_DATA = 12;
    static constexpr int REMOVE_BLACK = 13;

    int operate = 1;
    std::string roleId;
};

/// Asks for another player's profile.
class OtherRoleInfoPacket : public BasePacket {
public:
    SENT_AS(REQUEST_OTHER_ROLE_INFO) OtherRoleInfoPacket();

    std::string roleName;
};

/// Asks for a ranking.
class RankPacket : public BasePacket {
public:
    SENT_AS(REQUEST_RANK) RankPacket();

    static constexpr int GameLevel = 1;
    static constexpr int WuJing = 2;
    static constexpr int MainRoleZhanLi = 3;
    static constexpr int JJCJIFEN = 4;
    static constexpr int BOSS = 5;
    static constexpr int BOSS_HUODONG = 6;
    static constexpr int DATI = 7;
    static constexpr int XUEZHAN = 8;
    static constexpr int ZHENYING = 9;
    static constexpr int SHUANGMIANBOSS_FASHU = 10;
    static constexpr int SHUANGMIANBOSS_WULI = 11;
    static constexpr int RANKTYPE_ALL = 1;
    static constexpr int RANKTYPE_NOW_LEVEL = 2;

    int rankId = 0;
    int rankType = 1;
};
