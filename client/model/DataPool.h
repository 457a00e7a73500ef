#pragma once

#include "client/core/Registry.h"
#include "engine/prelude.h"
#include "engine/reflect/State.h"

/// Everything the client knows about the logged-in player: the models that server messages fill, the server's
/// clock, the packet counter and key, the receive queue and the dispatch of messages. One pool lives for the
/// whole run.
///
/// A new model is one field here. It is made by its class, takes the messages of its marks, and starts anew with each
/// link. What lives longer says so where it is declared (`LIVES_WITH`): a field here, or a single field of a model,
/// which then goes on in the next one.
class REGISTRY(Data()) DataPool : public Object {
public:
    DataPool();

    static Ref<DataPool> instance;

    /// Ends what lived with the link: before every relink and at every logout.
    void Init();
    /// Starts all anew that lived as long as this.
    void End(Lifetime ended);

    // ---- models

    // clang-format off
    TAKES(RESPONSE_CITYSET, UpdateCitySet)
    TAKES(RESPONSE_ROLE_INFO, Update)
    Ref<class RoleVo> roleVo;
    TAKES(RESPONSE_SUCCESS_PACKAGE, Update) Ref<class ResponseSuccessData> tipData;
    Ref<class UIDataModel> uiData;
    TAKES(RESPONSE_PACKAGE, Update) Ref<class PackageModel> packageModel;
    TAKES(RESPONSE_FUBEN, Update) Ref<class FubenModel> fubenModel;
    TAKES(RESPONSE_BUY_INFO, Update) Ref<class BuyVo> buyVo;
    TAKES(RESPONSE_BOSS_DATA, UpdateBossData)
    TAKES(RESPONSE_BOSS_ME_INFO, UpdateMeData)
    Ref<class BossModel> bossModel;
    TAKES(RESPONSE_BOSS_HUODONG_DATA2, UpdateBossData)
    TAKES(RESPONSE_BOSS_HUODONG_ME_INFO2, UpdateMeData)
    Ref<class ShuangMianBossHuoDongModel> shuangMianBossHuoDongModel;
    TAKES(RESPONSE_FRIEND_IFNO, Update)
    TAKES(RESPONSE_FRIEND_TUIJIAN_IFNO, UpdateTuiJian)
    TAKES(RESPONSE_FRIEND_FIND_IFNO, UpdateRoleInfo)
    Ref<class FriendModel> friendModel;
    TAKES(RESPONSE_MAINTASK, Update) Ref<class TaskModel> taskModel;
    TAKES(RESPONSE_EVERYDAYTASK, Update) Ref<class EveryDayTaskModel> everyDayTaskModel;
    TAKES(RESPONSE_CHOUJIANG, Update) Ref<class ChouJiangCellVo> choujiangVo;
    TAKES(RESPONSE_RANK, Update) Ref<class RankModel> rankModel;
    TAKES(RESPONSE_ACHIEVEMENT, Update) Ref<class AchievementModel> achievementModel;
    TAKES(RESPONSE_ROLE_HERO_INFO, UpdateHero)
    TAKES(RESPONSE_HERO_REMOVE, LianHuaHero)
    Ref<class HeroModel> heroModel;
    TAKES(RESPONSE_BUZHEN, Update) Ref<class BuZhenVo> buzhenVo;
    TAKES(RESPONSE_CHAT, Update)
    TAKES(RESPONSE_GONGGAO, UpdateGongGao)
    TAKES(RESPONSE_GET_EQUIP_INFO, UpdateEquipInfo)
    Ref<class ChatModel> chatModel;
    TAKES(RESPONSE_EMAIL, Update) Ref<class EmailModel> emailModel;
    TAKES(RESPONSE_SHOP, Update) Ref<class ShopDataVo> shopDataVo;
    TAKES(RESPONSE_CHONGZHI, Update) Ref<class PayModel> payModel;
    TAKES(RESPONSE_EQUIP, Update)
    TAKES(RESPONSE_EQUIPXILIAN, UpdateXiLian)
    Ref<class EquipModel> equipModel;
    TAKES(RESPONSE_EQUIP_JIANDING, Update) Ref<class EquipJianDingModel> equipJianDingModel;
    TAKES(RESPONSE_HERO_TUJIAN, Update) Ref<class HeroTuJianGuanModel> heroTuJianGuanModel;
    TAKES(RESPONSE_HERO_HECHENG, Update) Ref<class HeroHeChengModel> heroHeChengModel;
    TAKES(RESPONSE_LIANZHI, Update) Ref<class LianZhiModel> lianzhiModel;
    TAKES(RESPONSE_TIANFU, Update) Ref<class TianFuModel> tianfuModel;
    TAKES(RESPONSE_FUBEN_HUODONG, Update) Ref<class FubenHuoDongModel> fubenHuoDongModel;
    TAKES(RESPONSE_WUJING, Update) Ref<class WuJingModel> wuJingModel;
    TAKES(RESPONSE_OPENSYSTEM, Update) Ref<class OpenSystemModel> openSystemModel;
    TAKES(RESPONSE_ACTIVE30, Update) Ref<class Active30Model> active30Model;
    TAKES(RESPONSE_ACTIVE15, Update) Ref<class Active15Model> active15Model;
    TAKES(RESPONSE_JJC_DATA, Update) Ref<class JjcModel> jjcModel;
    TAKES(RESPONSE_ACTIVE7, Update) Ref<class Active7Model> active7Model;
    TAKES(RESPONSE_ACTIVEXUEJING, Update) Ref<class ActiveXueJingModel> activeXueJingModel;
    TAKES(RESPONSE_CHENGHAO, Update) Ref<class ChengHaoModel> chenghaoModel;
    TAKES(RESPONSE_CHENGJIU, Update) Ref<class ChengJiuModel> chengjiuModel;
    TAKES(RESPONSE_EQUIPSAVE, Update) Ref<class EquipSaveModel> equipSaveModel;
    TAKES(RESPONSE_FUBEN_TESHU, Update) Ref<class FubenTeShuModel> fubenTeShuModel;
    TAKES(RESPONSE_BOSS_HUODONG_DATA, UpdateBossData)
    TAKES(RESPONSE_BOSS_HUODONG_ME_INFO, UpdateMeData)
    Ref<class BossHuoDongModel> bossHuoDongModel;
    TAKES(RESPONSE_TANSUO, Update) Ref<class TanSuoModel> tansuoModel;
    TAKES(RESPONSE_LAXIANG, UpdateLaXiang)
    TAKES(RESPONSE_LAXIANG_FUBEN, UpdateFuBen)
    Ref<class LaXiangModel> laxiangModel;
    TAKES(RESPONSE_DATI, Update) Ref<class DaTiModel> datiModel;
    TAKES(RESPONSE_SHENQI, Update)
    TAKES(RESPONSE_SHENQITASK, UpdateTask)
    TAKES(RESPONSE_MAIN_SHENQI, UpdateMainShenQi)
    Ref<class ShenQiModel> shenQiModel;
    TAKES(RESPONSE_ZHUANSHEN, Update) Ref<class ZhuanShenModel> zhuanShenModel;
    TAKES(RESPONSE_HERO_PIFU, Update) Ref<class PiFuModel> pifuModel;
    TAKES(RESPONSE_XUEZHAN_BUZHEN, UpdateBuZhen)
    TAKES(RESPONSE_XUEZHAN, Update)
    TAKES(RESPONSE_XUEZHAN_BIWU, UpdateBiWu)
    Ref<class XueZhanModel> xueZhanModel;
    TAKES(RESPONSE_XUEZHAN_QUANMING, UpdateBiWu) Ref<class XueZhanModel> xuezhanQuanMingModel;
    TAKES(RESPONSE_XUEZHAN_EMAIL, Update) Ref<class XueZhanEmailModel> xueZhanEmail;
    TAKES(RESPONSE_YUANZHENG, UpdateYuanZheng)
    TAKES(RESPONSE_YUANZHENG_BUZHEN, UpdateBuZhen)
    Ref<class YuanZhengModel> yuanzhengModel;
    TAKES(RESPONSE_JUEXING, Update) Ref<class JueXingModel> jueXingModel;
    TAKES(RESPONSE_XINGSHOUJINGYAN, Update) Ref<class XingShouJingYanModel> xingshouJingYanModel;
    TAKES(RESPONSE_OTHER_ROLE_INFO, Update) Ref<class OtherRoleInfo> otherRoleInfo;
    TAKES(RESPONSE_LAOQU_REWARD, Update) Ref<class LaoQuVo> laoquVo;
    TAKES(RESPONSE_ZUZHAN, Update) Ref<class ZhuZhanModel> zhuzhanModel;
    TAKES(RESPONSE_GROUP_EVERYDAYTASK, UpdateTask)
    TAKES(RESPONSE_GROUP_INFO, UpdateJunTuanInfo)
    TAKES(RESPONSE_GROUP_LIST_INFO, UpdateJtList)
    Ref<class ZuDuiModel> zuDuiModel;
    Ref<class JiaYuanModel> jiaYuanModel;
    LIVES_WITH(Scene) Ref<class JiaYuanModel> fJiaYuanModel;  // a visited home, which the server tells only once
    TAKES(RESPONSE_JIEQU, Update) LIVES_WITH(Scene) Ref<class JieQuModel> jieQuModel;  // and a block of the street
    TAKES(RESPONSE_JIAYUAN_FEIQIU_ROLE, Update) Ref<class FeiQiuModel> feiQiuModel;
    TAKES(RESPONSE_ZHENYINGZHAN_BATTLE, UpdateBattle)
    TAKES(RESPONSE_ZHENYINGZHAN_EMAIL, UpdateEmail)
    TAKES(RESPONSE_ZHENYINGZHAN_BIWU, UpdateBiWu)
    TAKES(RESPONSE_ZHENYINGZHAN, UpdateData)
    TAKES(RESPONSE_ZHENYINGZHAN_BUZHEN, UpdateBuZhen)
    TAKES(RESPONSE_ZHENYINGZHEN_TASK, UpdateTask)
    TAKES(RESPONSE_ZHENYINGZHEN_DANMU, UpdateDanMu)
    TAKES(RESPONSE_ZHENYINGZHEN_BATTLE_LOG, UpdateLog)
    Ref<class ZhenYingModel> zhenYingModel;
    TAKES(RESPONSE_MONIZHAN, Update) Ref<class MoNiZhanModel> moNiZhanModel;
    TAKES(RESPONSE_WEIMIANZHAN_BATTLE, UpdateBattle)
    TAKES(RESPONSE_WEIMIANZHAN_EMAIL, UpdateEmail)
    TAKES(RESPONSE_WEIMIANZHAN_BIWU, UpdateBiWu)
    TAKES(RESPONSE_WEIMIANZHAN_DATA, UpdateData)
    TAKES(RESPONSE_WEIMIANZHAN_LOG, UpdateMingRenTang)
    TAKES(RESPONSE_WEIMIANZHAN_LOGTIME, UpdateIndexTime)
    Ref<class WeiMianZhanModel> weiMianZhanModel;
    TAKES(RESPONSE_BIAOQING, Update) Ref<class BiaoQingModel> biaoQingModel;
    TAKES(RESPONSE_XINYUN_BOX, Update) Ref<class XinYunBoxModel> xinYunBoxModel;
    TAKES(RESPONSE_XINYUAN, Update) Ref<class XinYuanModel> xinYuanModel;
    TAKES(RESPONSE_TEHUI_REWARD, Update) Ref<class TeHuiModel> teHuiModel;
    TAKES(RESPONSE_MXFL, Update) Ref<class MengXinModel> mengXinModel;
    TAKES(RESPONSE_CHUFALIBAO, Update) Ref<class ChuFaLiBaoModel> chuFaLiBaoModel;
    TAKES(RESPONSE_ZHANLING, Update) Ref<class ZhanLingModel> zhanLingModel;
    TAKES(RESPONSE_GUANGGAO, Update) Ref<class GuangGaoModel> guangGaoModel;
    RefList<class BattleModel> battleModels = NewList();  // results not yet shown, the oldest first
    TAKES(RESPONSE_CHAT_DATI, Update) LIVES_WITH(Player) Ref<class ChatDaTiModel> chatDaTiModel;
    TAKES(RESPONSE_ZHUANSHEN6, Update) LIVES_WITH(Player) Ref<class SkillZhuanJingModel> skillZhuanJingModel;
    TAKES(RESPONSE_JIZI, Update) LIVES_WITH(Player) Ref<class JiZiModel> jiziModel;
    LIVES_WITH(Device) Ref<class ConfigVo> configVo;
    LIVES_WITH(Player) Ref<List<int>> achId = NewList();  // achievements that the main screen shows
    LIVES_WITH(Player) Ref<List<int>> zhandouAchId = NewList();  // the same for combat
    // clang-format on

    // ---- the server's clock, the packet counter and the packet key

    LIVES_WITH(Run) int64_t serverTime = 0;
    LIVES_WITH(Run) int startServerTime = 0;  // the run clock when `serverTime` came
    LIVES_WITH(Run) int pktIndex = 0;
    std::string key;  // as message 1006 tells it; no computation reads it
    LIVES_WITH(Run) int nowGetPacketIndex = 0;

    /// In milliseconds.
    int64_t GetServerTime();
    void SetServerTime(int64_t tm);
    /// All requests share one counter, which runs on for the whole run.
    int GetPacketIndex(int pktId);
    /// 40 characters; requests carry the first six.
    std::string GetKey(int64_t tm);
    std::string GetLoginKey(std::string keyCode, int64_t tm, std::string roleName, std::string passWord);
    LIVES_WITH(Run) Ref<class MyDateTime> nowDateTime;
    /// The server's clock as a calendar; the same object each time, filled anew.
    Ref<MyDateTime> GetNowDate();

    // ---- messages

    Ref<List<std::string>> serverData = NewList();
    Ref<List<std::string>> serverDataClone = NewList();
    bool loadfinished = false;
    bool getRoleConfig = false;

    /// May be called on any thread.
    void AddServerData(std::string data);
    /// Hands all that arrived since the last frame to the models and then to the event bus.
    void Update();
    /// The messages of a login fill their models silently. They are posted in their order once all are there, since a
    /// panel shows more than the message that it hears of.
    void UpdateModels(std::string objs);

    void TakeLogin(Ref<Json> message);
    void TakeRole(Ref<Json> message);
    /// All that the client asked for at the start has been answered.
    void EndStart(Ref<Json> message);
    void CallLogin(Ref<Json> al);
    void SendStartPacket();
    void CreateRole(Ref<List<Value>> al);
    /// The oldest battle that was not shown yet, or none.
    Ref<BattleModel> GetBattleModel(bool deletebattle);

    // ---- connection and login

    LIVES_WITH(Run) std::string logicIp;
    LIVES_WITH(Run) int logicPort = 0;
    LIVES_WITH(Run) std::string ip;
    LIVES_WITH(Run) int port = 11001;
    LIVES_WITH(Run) Ref<class StaticServerListVo> staticServerListVo;
    LIVES_WITH(Run) int roleId = 0;
    LIVES_WITH(Run) std::string roleName;
    LIVES_WITH(Run) bool callLogin = false;     // the server took the login; the loading screen enters the world
    bool tixiaxian = false;                     // the server put the player off-line: no relink
    LIVES_WITH(Run) bool firstLoginIn = false;  // set by every logout; for scripts
    LIVES_WITH(Run) float codeTime = -60;       // when the last phone code was asked for
    LIVES_WITH(Run) std::string QQGroupKey;
    LIVES_WITH(Run) std::string QQGroupIOSKey;
    LIVES_WITH(Run) std::string QQGroupNumber;

    // ---- what feature panels share

    LIVES_WITH(Scene) bool ShowLevelUp = false;
    LIVES_WITH(Run) float lastShowTime = 0;
    LIVES_WITH(Run) float lastFriendFindTime = 0;
    LIVES_WITH(Scene) int fubenhuodongNow = 0;
    LIVES_WITH(Scene) std::string fubenhuodongImg;
    LIVES_WITH(Scene) int lastPVPJifen = 0;
    LIVES_WITH(Scene) bool inBossBattle = false;
    LIVES_WITH(Scene) int lianXuTiaoZhanTime = -1;
    LIVES_WITH(Scene) int64_t datiTime = 0;
    LIVES_WITH(Scene) bool inFuBenBattle = false;
    LIVES_WITH(Scene) bool ifShake = false;
    LIVES_WITH(Scene) bool xuezhanAutoBattle = false;
    LIVES_WITH(Scene) int nowlaxiangfuben = 1;

private:
    /// Hands a message to the model that takes it, and does what else follows from it.
    void Take(int pd, Ref<Json> message);
    /// Posts what the login held back. From then on every message is posted at once.
    void PostLogin();

    bool inLogin = false;
    RefList<Json> loginPosts = NewList();
    float lastLoginPost = 0;
    // Who logged in last.
    LIVES_WITH(Run) std::string lastAccount;
    LIVES_WITH(Run) int lastServer = 0;
};

/// The player's state, as the server told it.
inline DataPool& Data() { return *DataPool::instance; }
