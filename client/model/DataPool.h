#pragma once

#include "client/core/Registry.h"
#include "engine/prelude.h"

class AchievementModel;
class Active15Model;
class Active30Model;
class Active7Model;
class ActiveXueJingModel;
class BattleModel;
class BiaoQingModel;
class BossHuoDongModel;
class BossModel;
class BuZhenVo;
class BuyVo;
class ChatDaTiModel;
class ChatModel;
class ChengHaoModel;
class ChengJiuModel;
class ChouJiangCellVo;
class ChuFaLiBaoModel;
class ConfigVo;
class DaTiModel;
class EmailModel;
class EquipJianDingModel;
class EquipModel;
class EquipSaveModel;
class EveryDayTaskModel;
class FeiQiuModel;
class FriendModel;
class FubenHuoDongModel;
class FubenModel;
class FubenTeShuModel;
class GuangGaoModel;
class HeroHeChengModel;
class HeroModel;
class HeroTuJianGuanModel;
class JiZiModel;
class JiaYuanModel;
class JieQuModel;
class JjcModel;
class JueXingModel;
class LaXiangModel;
class LaoQuVo;
class LianZhiModel;
class MengXinModel;
class MoNiZhanModel;
class MyDateTime;
class OpenSystemModel;
class OtherRoleInfo;
class PackageModel;
class PayModel;
class PiFuModel;
class RankModel;
class ResponseSuccessData;
class RoleVo;
class ShenQiModel;
class ShopDataVo;
class ShuangMianBossHuoDongModel;
class SkillZhuanJingModel;
class StaticServerListVo;
class TanSuoModel;
class TaskModel;
class TeHuiModel;
class TianFuModel;
class UIDataModel;
class WeiMianZhanModel;
class WuJingModel;
class XinYuanModel;
class XinYunBoxModel;
class XingShouJingYanModel;
class XueZhanEmailModel;
class XueZhanModel;
class YuanZhengModel;
class ZhanLingModel;
class ZhenYingModel;
class ZhuZhanModel;
class ZhuanShenModel;
class ZuDuiModel;

/// Everything the client knows about the logged-in player: the models that server messages fill, the server's
/// clock, the packet counter and key, the receive queue and the dispatch of messages. One pool lives for the
/// whole run; `Init` starts the player's state over.
class REGISTRY(Data()) DataPool : public Object {
public:
    DataPool();

    static Ref<DataPool> instance;

    /// Empties the player's state: at the start, before every relink and at every logout. The clock, the packet
    /// counter, the chosen server and the models in the second group stay.
    void Init();

    // Renewed by `Init`.
    Ref<RoleVo> roleVo;
    Ref<ResponseSuccessData> tipData;
    Ref<UIDataModel> uiData;
    Ref<PackageModel> packageModel;
    Ref<FubenModel> fubenModel;
    Ref<BuyVo> buyVo;
    Ref<BossModel> bossModel;
    Ref<ShuangMianBossHuoDongModel> shuangMianBossHuoDongModel;
    Ref<FriendModel> friendModel;
    Ref<TaskModel> taskModel;
    Ref<EveryDayTaskModel> everyDayTaskModel;
    Ref<ChouJiangCellVo> choujiangVo;
    Ref<RankModel> rankModel;
    Ref<AchievementModel> achievementModel;
    Ref<HeroModel> heroModel;
    Ref<BuZhenVo> buzhenVo;
    Ref<ChatModel> chatModel;
    Ref<EmailModel> emailModel;
    Ref<ShopDataVo> shopDataVo;
    Ref<PayModel> payModel;
    Ref<MyDateTime> nowDateTime;
    Ref<EquipModel> equipModel;
    Ref<EquipJianDingModel> equipJianDingModel;
    Ref<HeroTuJianGuanModel> heroTuJianGuanModel;
    Ref<HeroHeChengModel> heroHeChengModel;
    Ref<LianZhiModel> lianzhiModel;
    Ref<TianFuModel> tianfuModel;
    Ref<FubenHuoDongModel> fubenHuoDongModel;
    Ref<WuJingModel> wuJingModel;
    Ref<OpenSystemModel> openSystemModel;
    Ref<Active30Model> active30Model;
    Ref<Active15Model> active15Model;
    Ref<JjcModel> jjcModel;
    Ref<Active7Model> active7Model;
    Ref<ActiveXueJingModel> activeXueJingModel;
    Ref<ChengHaoModel> chenghaoModel;
    Ref<ChengJiuModel> chengjiuModel;
    Ref<EquipSaveModel> equipSaveModel;
    Ref<FubenTeShuModel> fubenTeShuModel;
    Ref<BossHuoDongModel> bossHuoDongModel;
    Ref<TanSuoModel> tansuoModel;
    Ref<LaXiangModel> laxiangModel;
    Ref<DaTiModel> datiModel;
    Ref<ShenQiModel> shenQiModel;
    Ref<ZhuanShenModel> zhuanShenModel;
    Ref<PiFuModel> pifuModel;
    Ref<XueZhanModel> xueZhanModel;
    Ref<XueZhanModel> xuezhanQuanMingModel;
    Ref<XueZhanEmailModel> xueZhanEmail;
    Ref<YuanZhengModel> yuanzhengModel;
    Ref<JueXingModel> jueXingModel;
    Ref<XingShouJingYanModel> xingshouJingYanModel;
    Ref<OtherRoleInfo> otherRoleInfo;
    Ref<LaoQuVo> laoquVo;
    Ref<ZhuZhanModel> zhuzhanModel;
    Ref<ZuDuiModel> zuDuiModel;
    Ref<JiaYuanModel> jiaYuanModel;
    Ref<JiaYuanModel> fJiaYuanModel;
    Ref<JieQuModel> jieQuModel;
    Ref<FeiQiuModel> feiQiuModel;
    Ref<ZhenYingModel> zhenYingModel;
    Ref<MoNiZhanModel> moNiZhanModel;
    Ref<WeiMianZhanModel> weiMianZhanModel;
    Ref<BiaoQingModel> biaoQingModel;
    Ref<XinYunBoxModel> xinYunBoxModel;
    Ref<XinYuanModel> xinYuanModel;
    Ref<TeHuiModel> teHuiModel;
    Ref<MengXinModel> mengXinModel;
    Ref<ChuFaLiBaoModel> chuFaLiBaoModel;
    Ref<ZhanLingModel> zhanLingModel;
    Ref<GuangGaoModel> guangGaoModel;
    RefList<BattleModel> battleModels;  // results not yet shown, the oldest first

    // Kept for the whole run.
    Ref<ChatDaTiModel> chatDaTiModel;
    Ref<SkillZhuanJingModel> skillZhuanJingModel;
    Ref<JiZiModel> jiziModel;
    Ref<ConfigVo> configVo;
    Ref<List<int>> achId = NewList();         // achievements that the main screen shows
    Ref<List<int>> zhandouAchId = NewList();  // the same for combat

    // ---- the server's clock, the packet counter and the packet key

    int64_t serverTime = 0;
    int startServerTime = 0;  // the run clock when `serverTime` came
    int pktIndex = 0;
    std::string key;  // as message 1006 tells it; no computation reads it
    int nowGetPacketIndex = 0;

    /// In milliseconds.
    int64_t GetServerTime();
    void SetServerTime(int64_t tm);
    /// All requests share one counter, which runs on for the whole run.
    int GetPacketIndex(int pktId);
    /// 40 characters; requests carry the first six.
    std::string GetKey(int64_t tm);
    std::string GetLoginKey(std::string keyCode, int64_t tm, std::string roleName, std::string passWord);
    /// The server's clock as a calendar; the same object each time, filled anew.
    Ref<MyDateTime> GetNowDate();

    // ---- messages

    Ref<List<std::string>> serverData;
    Ref<List<std::string>> serverDataClone;
    bool loadfinished = false;
    bool getRoleConfig = false;

    /// May be called on any thread.
    void AddServerData(std::string data);
    /// Hands all that arrived since the last frame to the models and then to the event bus.
    void Update();
    void UpdateModels(std::string objs);

    void CallLogin(Ref<Json> al);
    void SendStartPacket();
    void CreateRole(Ref<List<Value>> al);
    /// The oldest battle that was not shown yet, or none.
    Ref<BattleModel> GetBattleModel(bool deletebattle);

    // ---- connection and login

    std::string logicIp;
    int logicPort = 0;
    std::string ip;
    int port = 11001;
    Ref<StaticServerListVo> staticServerListVo;
    int roleId = 0;
    std::string roleName;
    bool callLogin = false;     // the server took the login; the loading screen enters the world
    bool tixiaxian = false;     // the server put the player off-line: no relink
    bool firstLoginIn = false;  // set by every logout; for scripts
    float codeTime = -60;       // when the last phone code was asked for
    std::string QQGroupKey;
    std::string QQGroupIOSKey;
    std::string QQGroupNumber;

    // ---- what feature panels share

    bool ShowLevelUp = false;
    float lastShowTime = 0;
    float lastFriendFindTime = 0;
    int fubenhuodongNow = 0;
    std::string fubenhuodongImg;
    int lastPVPJifen = 0;
    bool inBossBattle = false;
    int lianXuTiaoZhanTime = -1;
    int64_t datiTime = 0;
    bool inFuBenBattle = false;
    bool ifShake = false;
    bool xuezhanAutoBattle = false;
    int nowlaxiangfuben = 1;
};

/// The player's state, as the server told it.
inline DataPool& Data() { return *DataPool::instance; }
