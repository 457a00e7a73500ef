/*
 * Keeps the red dot flags up to date. One table ties each handler to its events; `Init` subscribes
 * from it once, and `Start` runs the same handlers directly to fill the flags without waiting for
 * messages. A handler asks `RedPointTool` for the present answer and stores it, so running one
 * again only refreshes its flags. Some flags of the partners are derived from the stored flags of
 * the main role, and for these the main role's flag has to be computed first.
 */
#include "client/mainhub/RedPointManager.h"

#include "client/core/Any.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/mainhub/RedPointTool.h"
#include "client/model/BuZhenVo.h"
#include "client/model/DataPool.h"
#include "client/model/HeroModel.h"
#include "client/model/HeroVo.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "engine/base/Guard.h"

namespace {
using Manager = RedPointManager;
using Rule = RedPointTool;

// `events` must not be empty, because `Start` names a row by its first event.
struct Subscription {
    void (Manager::*handler)(Value);
    std::vector<int> events;
};
// A handler left out of this table would neither hear its message nor run in `Start`. A row with
// several events is subscribed once for each but runs once in `Start`, as with `OnZhenYingZhan`,
// which has three.
const Subscription subscriptions[] = {
    {&Manager::OnLaoQu, {Opcodes::RESPONSE_LAOQU_REWARD}},
    {&Manager::OnFuBen, {Opcodes::RESPONSE_FUBEN}},
    {&Manager::OnYuanZheng, {Opcodes::RESPONSE_YUANZHENG}},
    {&Manager::OnYanZhengBuZhen, {Opcodes::RESPONSE_YUANZHENG_BUZHEN}},
    {&Manager::OnTuJian, {Opcodes::RESPONSE_HERO_TUJIAN}},
    {&Manager::OnTanSuo, {Opcodes::RESPONSE_TANSUO}},
    {&Manager::OnEmail, {Opcodes::RESPONSE_EMAIL}},
    {&Manager::OnEveryTask, {Opcodes::RESPONSE_EVERYDAYTASK}},
    {&Manager::OnActive15, {Opcodes::RESPONSE_ACTIVE15}},
    {&Manager::OnActive30, {Opcodes::RESPONSE_ACTIVE30}},
    {&Manager::OnActive7, {Opcodes::RESPONSE_ACTIVE7}},
    {&Manager::OnChouJiang, {Opcodes::RESPONSE_CHOUJIANG}},
    {&Manager::OnJJCData, {Opcodes::RESPONSE_JJC_DATA}},
    {&Manager::OnFuBenHuoDong, {Opcodes::RESPONSE_FUBEN_HUODONG}},
    {&Manager::OnTeShuFuBen, {Opcodes::RESPONSE_FUBEN_TESHU}},
    {&Manager::OnWuJin, {Opcodes::RESPONSE_WUJING}},
    {&Manager::OnChongZhi, {Opcodes::RESPONSE_CHONGZHI}},
    {&Manager::OnBossData, {Opcodes::RESPONSE_BOSS_DATA}},
    {&Manager::OnBossMeInfo, {Opcodes::RESPONSE_BOSS_ME_INFO}},
    {&Manager::OnBossHuoDongData, {Opcodes::RESPONSE_BOSS_HUODONG_DATA}},
    {&Manager::OnBossHuoDongMeInfo, {Opcodes::RESPONSE_BOSS_HUODONG_ME_INFO}},
    {&Manager::OnLaXiang, {Opcodes::RESPONSE_LAXIANG}},
    {&Manager::OnLaXiangFuBen, {Opcodes::RESPONSE_LAXIANG_FUBEN}},
    {&Manager::OnPackage, {Opcodes::RESPONSE_PACKAGE}},
    {&Manager::OnDaTi, {Opcodes::RESPONSE_DATI}},
    {&Manager::OnShenQi, {Opcodes::RESPONSE_SHENQI}},
    {&Manager::OnMainShenQi, {Opcodes::RESPONSE_MAIN_SHENQI}},
    {&Manager::OnShenQiTask, {Opcodes::RESPONSE_SHENQITASK}},
    {&Manager::OnRoleHeroInfo, {Opcodes::RESPONSE_ROLE_HERO_INFO}},
    {&Manager::OnJueXing, {Opcodes::RESPONSE_JUEXING}},
    {&Manager::OnLianZhi, {Opcodes::RESPONSE_LIANZHI, GameEventTypeDefine::UpdateLianZhiTip}},
    {&Manager::OnXueZhan, {Opcodes::RESPONSE_XUEZHAN}},
    {&Manager::OnXueZhanEmail, {Opcodes::RESPONSE_XUEZHAN_EMAIL}},
    {&Manager::OnXueZhanBiWu, {Opcodes::RESPONSE_XUEZHAN_BIWU}},
    {&Manager::OnFriendInfo, {Opcodes::RESPONSE_FRIEND_IFNO}},
    {&Manager::OnXinShouJingYan, {Opcodes::RESPONSE_XINGSHOUJINGYAN}},
    {&Manager::OnTianFu, {Opcodes::RESPONSE_TIANFU}},
    {&Manager::OnRoleInfo, {Opcodes::RESPONSE_ROLE_INFO}},
    {&Manager::OnBuZhen, {Opcodes::RESPONSE_BUZHEN}},
    {&Manager::OnZhuZhan, {Opcodes::RESPONSE_ZUZHAN}},
    {&Manager::OnZhuZhanTask, {Opcodes::REQUEST_ZUZHAN_TASK}},
    {&Manager::OnGroupEveryTask, {Opcodes::RESPONSE_GROUP_EVERYDAYTASK}},
    {&Manager::OnGroupInfo, {Opcodes::RESPONSE_GROUP_INFO}},
    {&Manager::OnJiaYuan, {Opcodes::RESPONSE_JIAYUAN}},
    {&Manager::OnZhenYingZhan,
     {Opcodes::RESPONSE_ZHENYINGZHAN, Opcodes::RESPONSE_ZHENYINGZHAN_BIWU, Opcodes::RESPONSE_SHOP}},
    {&Manager::OnZhenYingZhanEmail, {Opcodes::RESPONSE_ZHENYINGZHAN_EMAIL}},
    {&Manager::OnZhenYingZhanTask, {Opcodes::RESPONSE_ZHENYINGZHEN_TASK}},
    {&Manager::OnMoNiZhan, {Opcodes::RESPONSE_MONIZHAN}},
    {&Manager::OnJiZi, {Opcodes::RESPONSE_JIZI}},
    {&Manager::OnBossHuoDongData2, {Opcodes::RESPONSE_BOSS_HUODONG_DATA2}},
    {&Manager::OnBossHuoDongMeInfo2, {Opcodes::RESPONSE_BOSS_HUODONG_ME_INFO2}},
    {&Manager::OnWeiMianZhanData, {Opcodes::RESPONSE_WEIMIANZHAN_DATA}},
    {&Manager::OnWeiMianZhanEmail, {Opcodes::RESPONSE_WEIMIANZHAN_EMAIL}},
    {&Manager::OnWeiMianZhanBiWu, {Opcodes::RESPONSE_WEIMIANZHAN_BIWU}},
    {&Manager::OnEquip, {Opcodes::RESPONSE_EQUIP}},
    {&Manager::OnZhuanSheng6, {Opcodes::RESPONSE_ZHUANSHEN6}},
    {&Manager::OnTeHuiReward, {Opcodes::RESPONSE_TEHUI_REWARD}},
    {&Manager::OnXinYunBox, {Opcodes::RESPONSE_XINYUN_BOX}},
    {&Manager::OnZhanLing, {Opcodes::RESPONSE_ZHANLING}},
    {&Manager::OnXinYuan, {Opcodes::RESPONSE_XINYUAN}},
};

/// In a formation, this hero index is the main role.
constexpr int MainRoleIndex = 1;

/// None between a relink and the arrival of the heroes.
Ref<HeroVo> MainRole() { return Data().heroModel->GetMainRole(); }

// The hero is checked before his template is read, so the answer is simply no while the heroes
// have not arrived.
bool MainRoleArtifact() {
    Ref<HeroVo> hero = MainRole();
    return hero && Rule::ShenQi(hero->templateId);
}

// Gives null for the main role and for lower indexes, and callers also check the result for an
// index without a hero.
Ref<HeroVo> Partner(int index) { return index > MainRoleIndex ? Data().heroModel->GetHero(index) : nullptr; }

// `test` is called only with a hero that exists, so it may dereference its argument. The main role
// is never passed to it, wherever he stands.
template <class Test>
bool AnyPartner(Test test) {
    return Any(Data().buzhenVo->poses, [&](int index) {
        Ref<HeroVo> hero = Partner(index);
        return hero && test(hero);
    });
}

/// Partners who stand behind the main role are not asked: his own flag answers for them.
bool AnyUpToMainRole(bool (*test)(Ref<HeroVo>), bool ofMainRole) {
    for (int index : *Data().buzhenVo->poses) {
        // With the poses 7, 1, 9 hero 7 is tested first. If he fails, the main role's flag is the
        // answer and hero 9 is not looked at.
        if (index == MainRoleIndex) return ofMainRole;
        if (Ref<HeroVo> hero = Partner(index); hero && test(hero)) return true;
    }
    // Reached when no partner passed and the main role is not in the formation. His flag then has
    // no say, and an empty formation gives false too.
    return false;
}
}

Ref<RedPointManager> RedPointManager::_instance;

Ref<RedPointManager> RedPointManager::Instance() {
    // Made on first use, with the flags still false and nothing subscribed until `Init`.
    if (!_instance) _instance = New<RedPointManager>();
    return _instance;
}

void RedPointManager::Init() {
    // `exchange` hands back the old value and clears it in one step, so a later login skips the
    // loops and does not subscribe the handlers a second time.
    if (std::exchange(firstInit, false))
        for (const Subscription& subscription : subscriptions)
            for (int event : subscription.events) Events().AddListener(event, Bind(this, subscription.handler));
    // Runs at each login, since the flags may still hold the answers for the data of the previous
    // one.
    Start();
}

/// The login ends only after this, so a rule that fails must cost no more than its own dots.
void RedPointManager::Start() {
    // The handlers ignore their argument, which is why an empty value can stand in for a message.
    // They run in table order, each in a guard of its own.
    for (const Subscription& subscription : subscriptions)
        Guarded([&] { (this->*subscription.handler)({}); },
                [&] { return "red dots of event " + std::to_string(subscription.events[0]); });
}

// The listeners stay subscribed and `firstInit` stays false, so messages go on refreshing the
// flags after this call.
void RedPointManager::Destroy() {}

void RedPointManager::OnLaoQu(Value) { blLaoQu = Rule::LaoQu(); }

// Each of these four flags is also set by another handler. That does no harm, because a flag just
// holds the result of its rule's latest run.
void RedPointManager::OnFuBen(Value) {
    blTeShuFuBen = Rule::TeShuFuBen();
    blFuBen = Rule::FuBen();
    blQianDao = Rule::QianDao();
    blXinShouJingYan = Rule::XinShouJingYan();
}

void RedPointManager::OnYuanZheng(Value) { blMiGong = Rule::MiGong(); }
void RedPointManager::OnYanZhengBuZhen(Value) { blMiGong = Rule::MiGong(); }
void RedPointManager::OnTuJian(Value) { blTuJian = Rule::TuJian(); }

// `blTuJian` has three sources: this message, its own, and the one about the heroes.
void RedPointManager::OnTanSuo(Value) {
    blTuJian = Rule::TuJian();
    blTanSuo = Rule::TanSuo();
}

void RedPointManager::OnEmail(Value) { blYouXiang = Rule::YouXiang(); }
void RedPointManager::OnEveryTask(Value) { blRenWu = Rule::RenWu(); }
void RedPointManager::OnActive15(Value) { blActive15 = Rule::Active15(); }
void RedPointManager::OnActive30(Value) { blActive30 = Rule::Active30(); }
void RedPointManager::OnActive7(Value) { blActive7 = Rule::Active7(); }
void RedPointManager::OnChouJiang(Value) { blZhaoHuan = Rule::ZhaoHuan(); }
void RedPointManager::OnJJCData(Value) { blJJC = Rule::JJC(); }
void RedPointManager::OnFuBenHuoDong(Value) { blFuBen = Rule::FuBen(); }
void RedPointManager::OnTeShuFuBen(Value) { blTeShuFuBen = Rule::TeShuFuBen(); }
void RedPointManager::OnWuJin(Value) { blWuJin = Rule::WuJin(); }

// Apart from `blQianDao`, which `OnFuBen` sets too, these flags are refreshed nowhere else, so a
// rule dropped here would leave its dot frozen.
void RedPointManager::OnChongZhi(Value) {
    blYueKa = Rule::YueKa();
    blShouChong = Rule::ShouChong();
    blLeiChong = Rule::LeiChong();
    blQianDao = Rule::QianDao();
    blVip = Rule::Vip();
    blFanLi = Rule::FanLi();
    blJiJin = Rule::JiJin();
}

// Two messages feed this one flag, and either may come first: the rule is asked afresh each time.
void RedPointManager::OnBossData(Value) { blBoss = Rule::Boss(); }
void RedPointManager::OnBossMeInfo(Value) { blBoss = Rule::Boss(); }
void RedPointManager::OnBossHuoDongData(Value) { blHuoDongBoss = Rule::HuoDongBoss(); }
void RedPointManager::OnBossHuoDongMeInfo(Value) { blHuoDongBoss = Rule::HuoDongBoss(); }
void RedPointManager::OnLaXiang(Value) { blLaXiang = Rule::LaXiang(); }
void RedPointManager::OnLaXiangFuBen(Value) { blLaXiangFuBen = Rule::LaXiangFuBen(); }

void RedPointManager::OnPackage(Value) {
    blLaXiang = Rule::LaXiang();
    blLianZhi = Rule::LianZhi();
    blJiZi = Rule::JiZi();
    // Has to come before the update of the partners, which reads this flag. The other way round
    // they would get the answer from before the change.
    blMainDanYao = Rule::DanYao(MainRole());
    UpdateHuoBanDanYaoPt();
}

void RedPointManager::OnDaTi(Value) { blDati = Rule::Dati(); }

// The main role's own flag is not recomputed here; the update of the partners uses the one stored
// last.
void RedPointManager::OnShenQi(Value) {
    blShenQi = Rule::ShenQi();
    UpdateHuoBanShenQiPt();
}

void RedPointManager::OnMainShenQi(Value) {
    // Stored first, because the update below counts it when the main role is in the formation.
    blMainShenQi = MainRoleArtifact();
    UpdateHuoBanShenQiPt();
}

// Does the work of both `OnShenQi` and `OnMainShenQi`, but updates the partners once, after both
// flags are fresh.
void RedPointManager::OnShenQiTask(Value) {
    blShenQi = Rule::ShenQi();
    blMainShenQi = MainRoleArtifact();
    UpdateHuoBanShenQiPt();
}

void RedPointManager::OnRoleHeroInfo(Value) {
    blShenQi = Rule::ShenQi();
    blJueXing = Rule::JueXing();
    blTuJian = Rule::TuJian();
    blBuZhen = Rule::BuZhen();
    // The four flags of the main role come before the updates of the partners, which take them
    // over for whoever stands behind him. Moving an update above its flag would make it use an old
    // answer.
    blMainDanYao = Rule::DanYao(MainRole());
    blMainRoleSkill = Rule::MainRoleSkill(MainRole());
    blMainZhuangBeiStrength = Rule::ZhuangBeiStrength(MainRole());
    blMainZhuangBeiUp = Rule::ZhuangBeiUp(MainRole());
    UpdateHuoBanZhuangBeiStrengthPt();
    UpdateHuoBanZhuangBeiUpPt();
    UpdateHuoBanJiBanPt();
    UpdateHuoBanDanYaoPt();
    UpdateHuoBanShengXingShengJieShengJiPt();
    UpdateHuoBanSkillPt();
}

void RedPointManager::OnJueXing(Value) { blJueXing = Rule::JueXing(); }
void RedPointManager::OnLianZhi(Value) { blLianZhi = Rule::LianZhi(); }
void RedPointManager::OnXueZhan(Value) { blXueZhan = Rule::XueZhan(); }
void RedPointManager::OnXueZhanEmail(Value) { blXueZhanEmail = Rule::XueZhanEmail(); }
void RedPointManager::OnXueZhanBiWu(Value) { blXueZhanBiWu = Rule::XueZhanBiWu(); }
void RedPointManager::OnFriendInfo(Value) { blFriend = Rule::Friend(); }
void RedPointManager::OnXinShouJingYan(Value) { blXinShouJingYan = Rule::XinShouJingYan(); }
void RedPointManager::OnTianFu(Value) { blTianFu = Rule::TianFu(); }

// `UpdateHuoBanJiBanPt` needs no flag of the main role, so its place among these lines is free.
void RedPointManager::OnRoleInfo(Value) {
    blTianFu = Rule::TianFu();
    blZhuanSheng = Rule::ZhuanSheng();
    UpdateHuoBanJiBanPt();
}

void RedPointManager::OnBuZhen(Value) {
    blBuZhen = Rule::BuZhen();
    blZhuZhanBuZhen = Rule::ZhuZhanBuZhen();
}

void RedPointManager::OnZhuZhan(Value) {
    blZhuZhanZhuCheng = Rule::ZhuZhanZhuCheng();
    blZhuZhanBuZhen = Rule::ZhuZhanBuZhen();
}

// Refreshes the same two flags as `OnZhuZhan`; a rule added to one probably concerns the other as
// well.
void RedPointManager::OnZhuZhanTask(Value) {
    blZhuZhanZhuCheng = Rule::ZhuZhanZhuCheng();
    blZhuZhanBuZhen = Rule::ZhuZhanBuZhen();
}

// The flag for requests is not among these, as it follows `OnGroupInfo`.
void RedPointManager::OnGroupEveryTask(Value) {
    blZuDuiZhan = Rule::ZuDuiZhan();
    blZuDuiZhanInfo = Rule::ZuDuiZhanInfo();
    blZuDuiZhanTask = Rule::ZuDuiZhanTask();
}

void RedPointManager::OnGroupInfo(Value) { blZuDuiZhanRequest = Rule::ZuDuiZhanRequest(); }
void RedPointManager::OnJiaYuan(Value) { blJiaYuan = Rule::JiaYuan(); }
void RedPointManager::OnZhenYingZhan(Value) { blZhenYingZhan = Rule::ZhenYingZhan(); }
void RedPointManager::OnZhenYingZhanEmail(Value) { blZhenYingZhanEmail = Rule::ZhenYingZhanEmail(); }
void RedPointManager::OnZhenYingZhanTask(Value) { blZhenYingZhanTask = Rule::ZhenYingZhanTask(); }
void RedPointManager::OnMoNiZhan(Value) { blMoNiZhan = Rule::MoNiZhan(); }
void RedPointManager::OnJiZi(Value) { blJiZi = Rule::JiZi(); }
void RedPointManager::OnBossHuoDongData2(Value) { blShuangMianHuoDongBoss = Rule::ShuangMianHuoDongBoss(); }
void RedPointManager::OnBossHuoDongMeInfo2(Value) { blShuangMianHuoDongBoss = Rule::ShuangMianHuoDongBoss(); }

// Two of these four, `blWeiMianZhanEmail` and `blWeiMianZhanXuanBa`, also have messages of their
// own. The other two are refreshed only here.
void RedPointManager::OnWeiMianZhanData(Value) {
    blWeiMianZhan = Rule::WeiMianZhan();
    blWeiMianZhanEmail = Rule::WeiMianZhanEmail();
    blWeiMianZhanJueZhan = Rule::WeiMianZhanJueZhan();
    blWeiMianZhanXuanBa = Rule::WeiMianZhanXuanBa();
}

void RedPointManager::OnWeiMianZhanEmail(Value) { blWeiMianZhanEmail = Rule::WeiMianZhanEmail(); }
void RedPointManager::OnWeiMianZhanBiWu(Value) { blWeiMianZhanXuanBa = Rule::WeiMianZhanXuanBa(); }

void RedPointManager::OnEquip(Value) {
    // Stored before the partners are updated, for they read it. The flags for strengthening are
    // left as they are until `OnRoleHeroInfo`.
    blMainZhuangBeiUp = Rule::ZhuangBeiUp(MainRole());
    UpdateHuoBanZhuangBeiUpPt();
}

void RedPointManager::OnZhuanSheng6(Value) { UpdateHuoBanZhuanSheng6Pt(); }
void RedPointManager::OnTeHuiReward(Value) { blTeHui = Rule::TeHuiLiBao(); }
void RedPointManager::OnXinYunBox(Value) { blLuckyBox = Rule::LuckyBox(); }
void RedPointManager::OnZhanLing(Value) { blZhanLing = Rule::ZhanLing(); }
void RedPointManager::OnXinYuan(Value) { blXinYuan = Rule::XinYuan(); }

// Passes on the stored flag and does not compute it, so a caller has to refresh
// `blMainZhuangBeiUp` beforehand.
void RedPointManager::UpdateHuoBanZhuangBeiUpPt() {
    blHeroZhuangBeiUp = AnyUpToMainRole(Rule::ZhuangBeiUp, blMainZhuangBeiUp);
}

void RedPointManager::UpdateHuoBanDanYaoPt() { blHeroDanYao = AnyUpToMainRole(Rule::DanYao, blMainDanYao); }

void RedPointManager::UpdateHuoBanZhuangBeiStrengthPt() {
    blHeroZhuangBeiStrength = AnyUpToMainRole(Rule::ZhuangBeiStrength, blMainZhuangBeiStrength);
}

// The main role's flag comes from a rule of its own, `MainRoleSkill`, while partners are tested
// with `SkillLevelUp`.
void RedPointManager::UpdateHuoBanSkillPt() { blHeroSkill = AnyUpToMainRole(Rule::SkillLevelUp, blMainRoleSkill); }

// Here the order in the formation does not matter: with the poses 7, 1, 9 hero 9 counts as well.
// The main role's flag counts only if he is in the formation.
void RedPointManager::UpdateHuoBanShenQiPt() {
    blHeroShenQi = (blMainShenQi && Data().buzhenVo->poses->Contains(MainRoleIndex)) ||
                   AnyPartner([](auto& hero) { return Rule::ShenQi(hero->templateId); });
}

// The main role has no part in this flag, so a formation of him alone gives false.
void RedPointManager::UpdateHuoBanJiBanPt() {
    blHeroJiBan = AnyPartner([](auto& hero) { return Rule::JiBan(hero->GetTemplate(), hero); });
}

void RedPointManager::UpdateHuoBanZhuanSheng6Pt() { blHeroZhuanSheng6 = AnyPartner(Rule::SkillZhuanJing); }

void RedPointManager::UpdateHuoBanShengXingShengJieShengJiPt() {
    // The loop below can only raise the flags, so without this reset a dot that once showed would
    // never go out.
    blHeroShengXing = blHeroShengJie = blHeroShengJi = false;
    // Called for its side effects; the result is dropped. The test reports true only when all
    // three flags are set, since an earlier true could end the search too soon. If hero 7 can gain
    // a star and a level but no grade, it returns false, and hero 9 may still supply the grade.
    AnyPartner([this](auto& hero) {
        Ref<List<bool>> starAndGrade = Rule::ShengXingShengJie(hero);
        blHeroShengXing = blHeroShengXing || starAndGrade->At(0);
        blHeroShengJie = blHeroShengJie || starAndGrade->At(1);
        // Once a partner has set the flag, the rule is not asked again for the others.
        blHeroShengJi = blHeroShengJi || Rule::LevelUp(hero);
        return blHeroShengXing && blHeroShengJie && blHeroShengJi;
    });
}
