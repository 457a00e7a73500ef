#include "client/model/DataPool.h"

#include "client/config/StaticServerListPool.h"
#include "client/core/LoadManager.h"
#include "client/core/LoadingPanel.h"
#include "client/core/PlayerKey.h"
#include "client/core/constants/SceneName.h"
#include "client/core/forms/MyDateTime.h"
#include "client/hero/reveal/HeroFirstGetManager.h"
#include "client/login/FangChenMiHelper.h"
#include "client/mainhub/RedPointManager.h"
#include "client/model/AchievementModel.h"
#include "client/model/Active15Model.h"
#include "client/model/Active30Model.h"
#include "client/model/Active7Model.h"
#include "client/model/ActiveXueJingModel.h"
#include "client/model/BattleModel.h"
#include "client/model/BiaoQingModel.h"
#include "client/model/BossHuoDongModel.h"
#include "client/model/BossModel.h"
#include "client/model/BuZhenVo.h"
#include "client/model/BuyVo.h"
#include "client/model/ChatDaTiModel.h"
#include "client/model/ChatModel.h"
#include "client/model/ChengHaoModel.h"
#include "client/model/ChengJiuModel.h"
#include "client/model/ChouJiangCellVo.h"
#include "client/model/ChuFaLiBaoModel.h"
#include "client/model/ConfigVo.h"
#include "client/model/DaTiModel.h"
#include "client/model/EmailModel.h"
#include "client/model/EquipJianDingModel.h"
#include "client/model/EquipModel.h"
#include "client/model/EquipSaveModel.h"
#include "client/model/EveryDayTaskModel.h"
#include "client/model/FeiQiuModel.h"
#include "client/model/FriendModel.h"
#include "client/model/FubenHuoDongModel.h"
#include "client/model/FubenModel.h"
#include "client/model/FubenTeShuModel.h"
#include "client/model/GuangGaoModel.h"
#include "client/model/HeroHeChengModel.h"
#include "client/model/HeroModel.h"
#include "client/model/HeroTuJianGuanModel.h"
#include "client/model/JiZiModel.h"
#include "client/model/JiaYuanModel.h"
#include "client/model/JieQuModel.h"
#include "client/model/JjcModel.h"
#include "client/model/JueXingModel.h"
#include "client/model/LaXiangModel.h"
#include "client/model/LaoQuVo.h"
#include "client/model/LianZhiModel.h"
#include "client/model/MengXinModel.h"
#include "client/model/MoNiZhanModel.h"
#include "client/model/OpenSystemModel.h"
#include "client/model/OtherRoleInfo.h"
#include "client/model/PackageModel.h"
#include "client/model/PayModel.h"
#include "client/model/PiFuModel.h"
#include "client/model/RankModel.h"
#include "client/model/ResponseSuccessData.h"
#include "client/model/RoleVo.h"
#include "client/model/ShenQiModel.h"
#include "client/model/ShopDataVo.h"
#include "client/model/ShuangMianBossHuoDongModel.h"
#include "client/model/SkillZhuanJingModel.h"
#include "client/model/TanSuoModel.h"
#include "client/model/TaskModel.h"
#include "client/model/TeHuiModel.h"
#include "client/model/TianFuModel.h"
#include "client/model/UIDataModel.h"
#include "client/model/WeiMianZhanModel.h"
#include "client/model/WuJingModel.h"
#include "client/model/XinYuanModel.h"
#include "client/model/XinYunBoxModel.h"
#include "client/model/XingShouJingYanModel.h"
#include "client/model/XueZhanEmailModel.h"
#include "client/model/XueZhanModel.h"
#include "client/model/YuanZhengModel.h"
#include "client/model/ZhanLingModel.h"
#include "client/model/ZhenYingModel.h"
#include "client/model/ZhuZhanModel.h"
#include "client/model/ZhuanShenModel.h"
#include "client/model/ZuDuiModel.h"
#include "client/net/AnalyticsManager.h"
#include "client/net/HarnothSDKManager.h"
#include "client/net/LoginPackets.h"
#include "client/net/NetWebSocket.h"
#include "client/net/Opcodes.h"
#include "client/net/Secrets.h"
#include "client/net/StagePackets.h"
#include "client/net/WarPackets.h"
#include "client/prelude.h"
#include "client/social/chat/ChatPanel.h"
#include "client/social/chat/ChatRules.h"
#include "client/tasks/GuideManager.h"
#include "client/ui/popups/EquipInfoPanel.h"
#include "engine/base/Digest.h"
#include "engine/base/Guard.h"
#include "engine/storage/Settings.h"

#include <mutex>
#include <unordered_map>

Ref<DataPool> DataPool::instance;

namespace {
std::recursive_mutex lockObject;  // guards `serverData`

template <class... T>
void Renew(Ref<T>&... models) {
    ((models = New<T>()), ...);
}

/// The messages of a login fill their models silently, and are posted in their order once all are there: a panel shows
/// more than the message that it hears of. None at any other time.
RefList<Json> loginPosts;
float lastLoginPost = 0;

void PostLogin() {
    // A listener may start everything over: the rest is gone then.
    for (int i = 0; loginPosts && i < loginPosts->Count(); ++i) {
        Ref<Json> message = loginPosts->At(i);
        Events().CallEvent(message->Int("pd"), message);
    }
    loginPosts = nullptr;
}

/// Without the message that ends a login the game is still to be played.
void PostUnendedLogin() {
    constexpr float Patience = 5;
    if (loginPosts && !loginPosts->IsEmpty() && Clock::Time() - lastLoginPost > Patience) PostLogin();
}
}

DataPool::DataPool() {
    instance = this;
    Renew(chatDaTiModel, skillZhuanJingModel, jiziModel, configVo);
    QQGroupKey = Settings::Text("QQGroupKey");
    QQGroupIOSKey = Settings::Text("QQGroupIOSKey");
    QQGroupNumber = Settings::Text("QQGroupNumber");
    ip = Settings::Text("gameServer");
    Init();
}

void DataPool::Init() {
    loadfinished = tixiaxian = getRoleConfig = false;
    loginPosts = nullptr;
    key.clear();
    {
        std::lock_guard lock(lockObject);
        Renew(serverData, serverDataClone);
    }
    Ref<UIDataModel> before = uiData;
    const bool unread = chatModel && ChatRules::HasUnreadPrivate();
    Renew(roleVo, tipData, uiData, packageModel, fubenModel, battleModels, buyVo, bossModel, shuangMianBossHuoDongModel,
          friendModel, taskModel, everyDayTaskModel, choujiangVo, rankModel, achievementModel, heroModel, buzhenVo,
          chatModel, emailModel, shopDataVo, payModel);
    if (before) uiData->GoOnFrom(before);
    ChatPanel::lastReadPrivateMsg = unread ? -1 : 0;  // the messages are counted anew
    nowDateTime = New<MyDateTime>(0, 8);
    Renew(equipModel, equipJianDingModel, heroTuJianGuanModel, heroHeChengModel, lianzhiModel, tianfuModel,
          fubenHuoDongModel, wuJingModel, openSystemModel, active30Model, active15Model, jjcModel, active7Model,
          activeXueJingModel, chenghaoModel, chengjiuModel, equipSaveModel, fubenTeShuModel, bossHuoDongModel,
          tansuoModel, laxiangModel, datiModel, shenQiModel, zhuanShenModel, pifuModel, xueZhanModel,
          xuezhanQuanMingModel);
    xuezhanQuanMingModel->xueZhanType = 1;
    Renew(xueZhanEmail, yuanzhengModel, jueXingModel, xingshouJingYanModel, otherRoleInfo, laoquVo, zhuzhanModel,
          zuDuiModel, jiaYuanModel, fJiaYuanModel, jieQuModel, feiQiuModel, zhenYingModel, moNiZhanModel,
          weiMianZhanModel, biaoQingModel, xinYunBoxModel, xinYuanModel, teHuiModel, mengXinModel, chuFaLiBaoModel,
          zhanLingModel, guangGaoModel);
    if (FangChenMiHelper::instance) FangChenMiHelper::instance->SetAge(0);
    RedPointManager::Instance()->Destroy();
    HeroFirstGetManager::Instance()->Destroy();
}

// ---- the server's clock, the packet counter and the packet key

namespace {
int RunClock() { return Number::ToInt(static_cast<float>(Clock::RealTime()) * 1000.0f); }
}

int64_t DataPool::GetServerTime() { return serverTime - startServerTime + RunClock(); }

void DataPool::SetServerTime(int64_t tm) {
    serverTime = tm;
    startServerTime = RunClock();
}

int DataPool::GetPacketIndex(int) { return ++pktIndex; }

std::string DataPool::GetKey(int64_t tm) { return GetLoginKey(Settings::Text("keySalt"), tm, "", ""); }

std::string DataPool::GetLoginKey(std::string keyCode, int64_t tm, std::string roleName, std::string passWord) {
    return Digest::Sha1Hex(keyCode + roleName + passWord + Number::ToText(tm));
}

Ref<MyDateTime> DataPool::GetNowDate() {
    nowDateTime->UpdateTime(GetServerTime() / 1000);
    return nowDateTime;
}

// ---- messages

namespace {
using Handler = void (*)(DataPool&, const Ref<Json>&);

/// Hands the message to a method of one model.
template <auto Model, auto Method>
void To(DataPool& pool, const Ref<Json>& message) {
    (*(pool.*Model).*Method)(message);
}

/// The same, where it changes how strong the formation is.
template <auto Model, auto Method>
void ToFormation(DataPool& pool, const Ref<Json>& message) {
    To<Model, Method>(pool, message);
    pool.buzhenVo->UpDateZhanLi();
}

std::string lastPlayer;  // the account and the server of the last login

/// What a reset leaves is for the player who links again, not for another one on the same device.
void ForgetOtherPlayer(DataPool& pool) {
    const std::string player = PlayerKey("");
    if (std::exchange(lastPlayer, player) == player) return;
    Renew(pool.chatDaTiModel, pool.skillZhuanJingModel, pool.jiziModel);
    pool.achId->Clear();
    pool.zhandouAchId->Clear();
}

void TakeLogin(DataPool& pool, const Ref<Json>& message) {
    GameMain::instance->net->LoginAnswered();
    pool.CallLogin(message);
    // After a refusal the player may choose another account or server, whose messages are others.
    if (message->Bool("a")) {
        if (!loginPosts) loginPosts = NewList();
        ForgetOtherPlayer(pool);
        pool.chatModel->InitPivateChat();
    }
    AnalyticsManager::instance->InitAccount();
}

void TakeRole(DataPool& pool, const Ref<Json>& message) {
    pool.roleVo->Update(message);
    if (std::exchange(pool.getRoleConfig, true)) return;
    pool.uiData->GetNowBattleSpeed();
    pool.SendStartPacket();
}

void TakeResult(DataPool& pool, const Ref<Json>& message) {
    pool.tipData->Update(message);
    pool.jiziModel->NoteResult(pool.tipData);
}

void TakeNewRole(DataPool& pool, const Ref<Json>& message) {
    if (!message->Bool("ok")) return;
    pool.roleVo->roleName = message->Text("roleName");
    pool.roleVo->templateId = message->Int("templateId");
    Ref<StaticServerListVo> server = GameMain::instance->serverVo;
    HarnothSDKManager::GetInstance()->ReportCreateRole(Number::ToText(server->serverId), GameMain::instance->loginName,
                                                       pool.roleVo->roleName, server->serverName);
}

void TakeClock(DataPool& pool, const Ref<Json>& message) {
    pool.SetServerTime(message->Long("a"));
    pool.key = message->Text("b");
}

void TakeBattle(DataPool& pool, const Ref<Json>& message) {
    Ref<BattleModel> battle = New<BattleModel>();
    battle->UpdateResult(message);
    pool.battleModels->Add(battle);
}

void ShowEquip(DataPool& pool, const Ref<Json>& message) {
    pool.chatModel->UpdateEquipInfo(message);
    Panels().Open<EquipInfoPanel>()->Create(pool.chatModel->equipVo, true);
}

void TakeHome(DataPool& pool, const Ref<Json>& message) {
    bool own = message->Text("roleId") == pool.roleVo->roleId;
    (own ? pool.jiaYuanModel : pool.fJiaYuanModel)->Update(message);
}

void TakePacketIndex(DataPool& pool, const Ref<Json>& message) { pool.nowGetPacketIndex = message->Int("a"); }

/// All that the client asked for at the start has been answered. By `loadfinished` panels tell a login's messages from
/// later ones.
void EndStart(DataPool& pool, const Ref<Json>&) {
    RedPointManager::Instance()->Init();
    HeroFirstGetManager::Instance()->Start();
    GuideManager::Instance()->Init();
    PostLogin();
    pool.loadfinished = true;
}

/// Who takes which message before the event bus tells it.
const std::unordered_map<int, Handler> handlers = {
    {Opcodes::RESPONSE_LOGIN_MSG, &TakeLogin},
    {Opcodes::RESPONSE_ROLE_INFO, &TakeRole},
    {Opcodes::RESPONSE_CREATE_ROLE, &TakeNewRole},
    {Opcodes::RESPONSE_PACKAGE, &To<&DataPool::packageModel, &PackageModel::Update>},
    {Opcodes::RESPONSE_SUCCESS_PACKAGE, &TakeResult},
    {Opcodes::RESPONSE_CHAT, &To<&DataPool::chatModel, &ChatModel::Update>},
    {Opcodes::RESPONSE_NOTE, &TakeClock},
    {Opcodes::RESPONSE_EQUIP, &To<&DataPool::equipModel, &EquipModel::Update>},
    {Opcodes::RESPONSE_FUBEN, &To<&DataPool::fubenModel, &FubenModel::Update>},
    {Opcodes::RESPONSE_BATTLE_RESULT, &TakeBattle},
    {Opcodes::RESPONSE_JJC_DATA, &To<&DataPool::jjcModel, &JjcModel::Update>},
    {Opcodes::RESPONSE_BUY_INFO, &To<&DataPool::buyVo, &BuyVo::Update>},
    {Opcodes::RESPONSE_BOSS_DATA, &To<&DataPool::bossModel, &BossModel::UpdateBossData>},
    {Opcodes::RESPONSE_BOSS_ME_INFO, &To<&DataPool::bossModel, &BossModel::UpdateMeData>},
    {Opcodes::RESPONSE_ROLE_HERO_INFO, &ToFormation<&DataPool::heroModel, &HeroModel::UpdateHero>},
    {Opcodes::RESPONSE_FRIEND_IFNO, &To<&DataPool::friendModel, &FriendModel::Update>},
    {Opcodes::RESPONSE_FRIEND_TUIJIAN_IFNO, &To<&DataPool::friendModel, &FriendModel::UpdateTuiJian>},
    {Opcodes::RESPONSE_MAINTASK, &To<&DataPool::taskModel, &TaskModel::Update>},
    {Opcodes::RESPONSE_EVERYDAYTASK, &To<&DataPool::everyDayTaskModel, &EveryDayTaskModel::Update>},
    {Opcodes::RESPONSE_CHOUJIANG, &To<&DataPool::choujiangVo, &ChouJiangCellVo::Update>},
    {Opcodes::RESPONSE_ACHIEVEMENT, &To<&DataPool::achievementModel, &AchievementModel::Update>},
    {Opcodes::RESPONSE_RANK, &To<&DataPool::rankModel, &RankModel::Update>},
    {Opcodes::RESPONSE_FRIEND_FIND_IFNO, &To<&DataPool::friendModel, &FriendModel::UpdateRoleInfo>},
    {Opcodes::RESPONSE_BUZHEN, &ToFormation<&DataPool::buzhenVo, &BuZhenVo::Update>},
    {Opcodes::RESPONSE_EMAIL, &To<&DataPool::emailModel, &EmailModel::Update>},
    {Opcodes::RESPONSE_SHOP, &To<&DataPool::shopDataVo, &ShopDataVo::Update>},
    {Opcodes::RESPONSE_HERO_REMOVE, &To<&DataPool::heroModel, &HeroModel::LianHuaHero>},
    {Opcodes::RESPONSE_CHONGZHI, &To<&DataPool::payModel, &PayModel::Update>},
    {Opcodes::RESPONSE_GONGGAO, &To<&DataPool::chatModel, &ChatModel::UpdateGongGao>},
    {Opcodes::RESPONSE_GROUP_EVERYDAYTASK, &To<&DataPool::zuDuiModel, &ZuDuiModel::UpdateTask>},
    {Opcodes::RESPONSE_GROUP_INFO, &To<&DataPool::zuDuiModel, &ZuDuiModel::UpdateJunTuanInfo>},
    {Opcodes::RESPONSE_GROUP_LIST_INFO, &To<&DataPool::zuDuiModel, &ZuDuiModel::UpdateJtList>},
    {Opcodes::RESPONSE_OTHER_ROLE_INFO, &To<&DataPool::otherRoleInfo, &OtherRoleInfo::Update>},
    {Opcodes::RESPONSE_EQUIP_JIANDING, &To<&DataPool::equipJianDingModel, &EquipJianDingModel::Update>},
    {Opcodes::RESPONSE_HERO_TUJIAN, &To<&DataPool::heroTuJianGuanModel, &HeroTuJianGuanModel::Update>},
    {Opcodes::RESPONSE_HERO_HECHENG, &To<&DataPool::heroHeChengModel, &HeroHeChengModel::Update>},
    {Opcodes::RESPONSE_LIANZHI, &To<&DataPool::lianzhiModel, &LianZhiModel::Update>},
    {Opcodes::RESPONSE_TIANFU, &ToFormation<&DataPool::tianfuModel, &TianFuModel::Update>},
    {Opcodes::RESPONSE_GET_EQUIP_INFO, &ShowEquip},
    {Opcodes::RESPONSE_FUBEN_HUODONG, &To<&DataPool::fubenHuoDongModel, &FubenHuoDongModel::Update>},
    {Opcodes::RESPONSE_WUJING, &To<&DataPool::wuJingModel, &WuJingModel::Update>},
    {Opcodes::RESPONSE_OPENSYSTEM, &To<&DataPool::openSystemModel, &OpenSystemModel::Update>},
    {Opcodes::RESPONSE_ACTIVE15, &To<&DataPool::active15Model, &Active15Model::Update>},
    {Opcodes::RESPONSE_ACTIVE7, &To<&DataPool::active7Model, &Active7Model::Update>},
    {Opcodes::RESPONSE_ACTIVEXUEJING, &To<&DataPool::activeXueJingModel, &ActiveXueJingModel::Update>},
    {Opcodes::RESPONSE_CHENGJIU, &To<&DataPool::chengjiuModel, &ChengJiuModel::Update>},
    {Opcodes::RESPONSE_CHENGHAO, &To<&DataPool::chenghaoModel, &ChengHaoModel::Update>},
    {Opcodes::RESPONSE_EQUIPSAVE, &To<&DataPool::equipSaveModel, &EquipSaveModel::Update>},
    {Opcodes::RESPONSE_FUBEN_TESHU, &To<&DataPool::fubenTeShuModel, &FubenTeShuModel::Update>},
    {Opcodes::RESPONSE_BOSS_HUODONG_DATA, &To<&DataPool::bossHuoDongModel, &BossHuoDongModel::UpdateBossData>},
    {Opcodes::RESPONSE_BOSS_HUODONG_ME_INFO, &To<&DataPool::bossHuoDongModel, &BossHuoDongModel::UpdateMeData>},
    {Opcodes::RESPONSE_TANSUO, &To<&DataPool::tansuoModel, &TanSuoModel::Update>},
    {Opcodes::RESPONSE_LAXIANG, &To<&DataPool::laxiangModel, &LaXiangModel::UpdateLaXiang>},
    {Opcodes::RESPONSE_LAXIANG_FUBEN, &To<&DataPool::laxiangModel, &LaXiangModel::UpdateFuBen>},
    {Opcodes::RESPONSE_DATI, &To<&DataPool::datiModel, &DaTiModel::Update>},
    {Opcodes::RESPONSE_SHENQI, &To<&DataPool::shenQiModel, &ShenQiModel::Update>},
    {Opcodes::RESPONSE_SHENQITASK, &To<&DataPool::shenQiModel, &ShenQiModel::UpdateTask>},
    {Opcodes::RESPONSE_EQUIPXILIAN, &To<&DataPool::equipModel, &EquipModel::UpdateXiLian>},
    {Opcodes::RESPONSE_HERO_PIFU, &To<&DataPool::pifuModel, &PiFuModel::Update>},
    {Opcodes::RESPONSE_XUEZHAN_BUZHEN, &To<&DataPool::xueZhanModel, &XueZhanModel::UpdateBuZhen>},
    {Opcodes::RESPONSE_XUEZHAN, &To<&DataPool::xueZhanModel, &XueZhanModel::Update>},
    {Opcodes::RESPONSE_XUEZHAN_BIWU, &To<&DataPool::xueZhanModel, &XueZhanModel::UpdateBiWu>},
    {Opcodes::RESPONSE_XUEZHAN_EMAIL, &To<&DataPool::xueZhanEmail, &XueZhanEmailModel::Update>},
    {Opcodes::RESPONSE_MAIN_SHENQI, &To<&DataPool::shenQiModel, &ShenQiModel::UpdateMainShenQi>},
    {Opcodes::RESPONSE_CITYSET, &To<&DataPool::roleVo, &RoleVo::UpdateCitySet>},
    {Opcodes::RESPONSE_ZHUANSHEN, &To<&DataPool::zhuanShenModel, &ZhuanShenModel::Update>},
    {Opcodes::RESPONSE_YUANZHENG, &To<&DataPool::yuanzhengModel, &YuanZhengModel::UpdateYuanZheng>},
    {Opcodes::RESPONSE_YUANZHENG_BUZHEN, &To<&DataPool::yuanzhengModel, &YuanZhengModel::UpdateBuZhen>},
    {Opcodes::RESPONSE_JUEXING, &To<&DataPool::jueXingModel, &JueXingModel::Update>},
    {Opcodes::RESPONSE_XINGSHOUJINGYAN, &To<&DataPool::xingshouJingYanModel, &XingShouJingYanModel::Update>},
    {Opcodes::RESPONSE_XUEZHAN_QUANMING, &To<&DataPool::xuezhanQuanMingModel, &XueZhanModel::UpdateBiWu>},
    {Opcodes::RESPONSE_LAOQU_REWARD, &To<&DataPool::laoquVo, &LaoQuVo::Update>},
    {Opcodes::RESPONSE_CHAT_DATI, &To<&DataPool::chatDaTiModel, &ChatDaTiModel::Update>},
    {Opcodes::RESPONSE_ZUZHAN, &To<&DataPool::zhuzhanModel, &ZhuZhanModel::Update>},
    {Opcodes::RESPONSE_PACKET_INDEX, &TakePacketIndex},
    {Opcodes::RESPONSE_JIEQU, &To<&DataPool::jieQuModel, &JieQuModel::Update>},
    {Opcodes::RESPONSE_JIAYUAN, &TakeHome},
    {Opcodes::RESPONSE_JIAYUAN_FEIQIU_ROLE, &To<&DataPool::feiQiuModel, &FeiQiuModel::Update>},
    {Opcodes::RESPONSE_ZHENYINGZHAN_BATTLE, &To<&DataPool::zhenYingModel, &ZhenYingModel::UpdateBattle>},
    {Opcodes::RESPONSE_ZHENYINGZHAN_EMAIL, &To<&DataPool::zhenYingModel, &ZhenYingModel::UpdateEmail>},
    {Opcodes::RESPONSE_ZHENYINGZHAN_BIWU, &To<&DataPool::zhenYingModel, &ZhenYingModel::UpdateBiWu>},
    {Opcodes::RESPONSE_ZHENYINGZHAN, &To<&DataPool::zhenYingModel, &ZhenYingModel::UpdateData>},
    {Opcodes::RESPONSE_ZHENYINGZHAN_BUZHEN, &To<&DataPool::zhenYingModel, &ZhenYingModel::UpdateBuZhen>},
    {Opcodes::RESPONSE_ZHENYINGZHEN_TASK, &To<&DataPool::zhenYingModel, &ZhenYingModel::UpdateTask>},
    {Opcodes::RESPONSE_ZHENYINGZHEN_DANMU, &To<&DataPool::zhenYingModel, &ZhenYingModel::UpdateDanMu>},
    {Opcodes::RESPONSE_ZHENYINGZHEN_BATTLE_LOG, &To<&DataPool::zhenYingModel, &ZhenYingModel::UpdateLog>},
    {Opcodes::RESPONSE_MONIZHAN, &To<&DataPool::moNiZhanModel, &MoNiZhanModel::Update>},
    {Opcodes::RESPONSE_ZHUANSHEN6, &To<&DataPool::skillZhuanJingModel, &SkillZhuanJingModel::Update>},
    {Opcodes::RESPONSE_JIZI, &To<&DataPool::jiziModel, &JiZiModel::Update>},
    {Opcodes::RESPONSE_BOSS_HUODONG_DATA2,
     &To<&DataPool::shuangMianBossHuoDongModel, &ShuangMianBossHuoDongModel::UpdateBossData>},
    {Opcodes::RESPONSE_BOSS_HUODONG_ME_INFO2,
     &To<&DataPool::shuangMianBossHuoDongModel, &ShuangMianBossHuoDongModel::UpdateMeData>},
    {Opcodes::RESPONSE_WEIMIANZHAN_BATTLE, &To<&DataPool::weiMianZhanModel, &WeiMianZhanModel::UpdateBattle>},
    {Opcodes::RESPONSE_WEIMIANZHAN_EMAIL, &To<&DataPool::weiMianZhanModel, &WeiMianZhanModel::UpdateEmail>},
    {Opcodes::RESPONSE_WEIMIANZHAN_BIWU, &To<&DataPool::weiMianZhanModel, &WeiMianZhanModel::UpdateBiWu>},
    {Opcodes::RESPONSE_WEIMIANZHAN_DATA, &To<&DataPool::weiMianZhanModel, &WeiMianZhanModel::UpdateData>},
    {Opcodes::RESPONSE_WEIMIANZHAN_LOG, &To<&DataPool::weiMianZhanModel, &WeiMianZhanModel::UpdateMingRenTang>},
    {Opcodes::RESPONSE_BIAOQING, &To<&DataPool::biaoQingModel, &BiaoQingModel::Update>},
    {Opcodes::RESPONSE_WEIMIANZHAN_LOGTIME, &To<&DataPool::weiMianZhanModel, &WeiMianZhanModel::UpdateIndexTime>},
    {Opcodes::RESPONSE_STARTPACKET_END, &EndStart},
    {Opcodes::RESPONSE_ACTIVE30, &To<&DataPool::active30Model, &Active30Model::Update>},
    {Opcodes::RESPONSE_GUANGGAO, &To<&DataPool::guangGaoModel, &GuangGaoModel::Update>},
    {Opcodes::RESPONSE_XINYUN_BOX, &To<&DataPool::xinYunBoxModel, &XinYunBoxModel::Update>},
    {Opcodes::RESPONSE_TEHUI_REWARD, &To<&DataPool::teHuiModel, &TeHuiModel::Update>},
    {Opcodes::RESPONSE_MXFL, &To<&DataPool::mengXinModel, &MengXinModel::Update>},
    {Opcodes::RESPONSE_CHUFALIBAO, &To<&DataPool::chuFaLiBaoModel, &ChuFaLiBaoModel::Update>},
    {Opcodes::RESPONSE_XINYUAN, &To<&DataPool::xinYuanModel, &XinYuanModel::Update>},
    {Opcodes::RESPONSE_ZHANLING, &To<&DataPool::zhanLingModel, &ZhanLingModel::Update>},
};

/// For the log. What a player keeps secret is hidden from the line that follows.
std::string Describe(const std::string& text) {
    try {
        Ref<Json> message = Json::Parse(text);
        Secrets::HideFromLog(message);
        return "server message " + Number::ToText(message->Int("pd"));
    } catch (const BadJson&) {
        return "a text of the server that is no message";
    }
}
}

void DataPool::AddServerData(std::string data) {
    std::lock_guard lock(lockObject);
    serverData->Add(std::move(data));
}

void DataPool::Update() {
    {
        std::lock_guard lock(lockObject);
        std::swap(serverData, serverDataClone);
        serverData->Clear();
    }
    // A message may start everything over: the rest is gone then.
    for (int i = 0; i < serverDataClone->Count(); ++i) {
        std::string text = serverDataClone->At(i);
        if (!text.empty()) Guarded([&] { UpdateModels(text); }, [&] { return Describe(text); });
    }
    PostUnendedLogin();
}

void DataPool::UpdateModels(std::string objs) {
    Ref<Json> message = Json::Parse(objs);
    int pd = message->Int("pd");
    if (auto handler = handlers.find(pd); handler != handlers.end()) handler->second(*this, message);
    if (!loginPosts || pd == Opcodes::RESPONSE_LOGIN_MSG || pd == Opcodes::RESPONSE_SUCCESS_PACKAGE) {
        Events().CallEvent(pd, message);
    } else {
        loginPosts->Add(message);
        lastLoginPost = Clock::Time();
    }
    GameMain::instance->receivePktTime = Clock::Time();
}

void DataPool::CallLogin(Ref<Json> al) {
    bool accepted = al->Bool("a");
    roleName = al->Text("roleName");
    if (!accepted) {
        // The start screen opens its way in again. Elsewhere the player is asked whether to try once more or to leave.
        if (GameMain::CurLoadLevelName == SceneName::MainScene) GameMain::instance->DestroyNet();
        return;
    }
    callLogin = true;
    Ref<GameMain> game = GameMain::instance;
    if (GameMain::CurLoadLevelName == SceneName::MainScene) {
        if (LoadingPanel::EntersWorldLater()) return;  // the link dropped while the tables were read
        game->reOnline = true;
        Send<LoginWorldPacket>();
    } else {
        game->LoadTimesConfig();
        LoadManager::LoadSceen(SceneName::MainScene);
    }
}

namespace {
template <class P>
void Ask(int operate) {
    Ref<P> pkt = New<P>();
    pkt->operate = operate;
    GameMain::Send(pkt);
}
}

void DataPool::SendStartPacket() {
    Ask<BossHuoDongPacket>(BossHuoDongPacket::GET_DATA);
    Ask<BossPacket>(BossPacket::GET_DATA);
    Ask<JjcPacket>(JjcPacket::JJC_DATA);
    Ask<XueZhanEmailPacket>(XueZhanEmailPacket::GETALLDATA);
    Ask<XueZhanBiWuPacket>(XueZhanBiWuPacket::GETALLDATA);
    Ask<XueZhanQuanMingPacket>(XueZhanQuanMingPacket::GETALLDATA);
    Ask<ZhenYingBiWuPacket>(ZhenYingBiWuPacket::GETZHENYINGDATA);
    Ask<ZhenYingBiWuPacket>(ZhenYingBiWuPacket::GETALLDATA);
    Send<WeiMianZhanDataPacket>();
    Ask<WeiMianZhanBiWuPacket>(WeiMianZhanBiWuPacket::GETALLDATA);
    Ask<WeiMianZhanEmailPacket>(WeiMianZhanEmailPacket::GETALLDATA);
    chatModel->AddLanguageChannel();
    Ref<StaticServerListVo> server = GameMain::instance->serverVo;
    HarnothSDKManager::GetInstance()->ReportLogin(Number::ToText(server->serverId), GameMain::instance->loginName,
                                                  roleVo->roleName, Number::ToText(roleVo->level), server->serverName,
                                                  payModel->pays->IsEmpty() ? 2 : 1);
}

void DataPool::CreateRole(Ref<List<Value>>) { LoadManager::LoadSceen(SceneName::CreateRoleScene); }

Ref<BattleModel> DataPool::GetBattleModel(bool deletebattle) {
    if (battleModels->IsEmpty()) return nullptr;
    Ref<BattleModel> oldest = battleModels->First();
    if (deletebattle) battleModels->RemoveAt(0);
    return oldest;
}
