#include "tests/client/model/Messages.h"

#include "tests/client/config/Filled.h"

namespace {
/// "name = type: keys type: keys ..."; a line that begins with a blank goes on with the one before.
const char* const KEYS = R"(
1001 = i: a e f h i j k m o ?p jjJifen jjcTime buyJjcTimes rongyu youqingdian ronglian jiban xuejing totalRmb
    wujingbi tzSuiPian shenqiSuiPian yuanzhengBi ?r ?~year s: b c platUserName ?~sfz ?~sfzName l: g ?q ?!s
    ?~onlineTime
1002 = b: ok s: roleName i: templateId
1003 = PackageVo*: a
1004 = i: a b d s: c
1005 = s: a b ?~h i ?k i: c d e f g ?j ?l ?m
1007 = i: a EquipVo*: b
1008 = i: openLevel killJingYingNum guajiLevel saodangNum attackTime jianBuff l: lastGuaJiTime row*: ?~levels
1012 = JjcRoleVo*: roleList i: winTime todayAttackTimes loseTime linkWinTime lastJiFen s: jjcReward b: todayReward
    s*: winIds l: lastFlashTime
1021 = i: buyTiLiTimes buyGoldTimes
1022 = l: bossAttackTime nowHp i: level
1023 1090 = i: canAttackTime buyTimes todayAttackTimes b: todayReward l: totalDamage todayDamage nowBossDamage i*:
    heroIds damages recovers
1025 = HeroVo*: heros i: rId
1026 = i: operate zengsongTime lingquTime qiecuoTime FriendVo*: roleList s*: friends applyIds zengsongs lingqus
    ?~blackList
1027 = s*: tuijians FriendVo*: roleList
1032 1033 = TaskVo*: task
1035 = i: tenRmbExp l: oneRmbTime
1039 = TaskVo*: achievement
1041 = RankVo: meRank i: rankType RankVo*: roleList
1042 = RoleSimpleInfo: role
1047 = i*: buzhen BuZhenSubVo*: arys
1050 = i: operate EmailVo*: emails
1052 = i*: hadBuys jinbiShop zuanshiShop wujingShop jjcShop tzShop yzShop ?zyShop ?zyYouXianShop i: jinbiShuaXin
    zuanshiShuaXin wujingShuaXin jjShuaXin tzShuaXin yzShuaXin ?zyShuaXin l: flashTime
1053 = i*: indexs
1054 = i*: pays ?payIds ?weekPayIds ?g ?d ?e ?f leijiXiaoFeiReward ?jijinReward ?vipReward ?vipBuyReward
    chengzhangReward danChongReward leijiChongReward i: lastQianDao lastQianDaoDay rmb vipLevel zuanshi
    linkLoginTime ?a i k b: rewardShouChong yuekaGet jikaGet zskaGet isdanchong danchongGet qiandaoReward
    linkLoginReward jijin jijinGet share chengzhangjihua ?h l: yuekaEndTime jikaEndTime zskaEndTime b c j l
1058 = i: a s: b c
1067 = ZuDuiTaskVo*: a i*: b e f i: c d g h l: ?i
1068 = i: a d ?m s: b c e ZuDuiRoleVo*: f g s*: ~h ~i ?l l: j k
1069 = ZuDuiListVo*: groupList
1071 = i: templateId level zhuanshen zhanli s: roleId roleName i*: poses HeroVo*: heroMapList
1072 = EquipVo*: equips
1073 = HeroTuJianVo*: tujians
1074 = i*: heroIds lishiHeros i: exp
1075 = LianZhiVo*: lianzhis
1077 = i: buyTime hadTianFuDianShu totalTianFuDianShu a b c d e f g h i j k l m n o TianFuVo*: tianfus
1078 = EquipVo: a
1079 = i: week xuejingshiLevel xuejingshiTimes buyxuejingshiTimes yaocaiLevel yaocaiTimes buyyaocaiTimes
    zuanshiLevel zuanshiTimes buyzuanshiTimes jibanLevel jibanTimes buyjibanTimes expLevel expTimes buyexpTimes
    jinbiLevel jinbiTimes buyjinbiTimes
1080 = i: level times buyTimes saodangTime attackTime jianBuff
1081 = i*: openIds guankaIds openBtns
1082 1140 = l: startTime nowTime i: nowDay Active15Vo*: als
1083 = l: startTime endTime i: nowDay Active15Vo*: als
1084 = l: startTime endTime a b c d e f g h i j k l m n o p q r s t u v ?w x ?y z
1085 = Active15Vo*: als
1086 = i*: als i: nowUseId ?a b c d e f g
1087 = EquipSaveVo*: als i*: indexs
1088 = i: jgLevel jgTimes buyjgTimes wlLevel wlTimes buywlTimes sqLevel sqTimes buysqTimes
1089 = l: startTime endTime nowHp initHp
1091 = s: reward i: exp TanSuoVo*: als i*: heroIndexs
1092 = LaXiangVo*: laxiangs LaXiangChouJiangVo*: choujiangs
1093 = TaskVo*: tasks i: difficulty level canAttackTime buyTime ?level8 ?exp8 i*: ?weeks ?levels ?difficultys
1094 = i: canDaTiTimes buyTimes jifen datiNum datiTrueNum l: totalTime answerStartime startTime endTime s: content
    answer1 answer2 answer3 b: reward1 reward2 reward3 reward4 reward5
1095 = ShenQiVo*: shenqis
1096 = i: id UnlockTask*: tasks
1097 = i: a
1098 = PiFuVo*: pifus
1099 = i*: zhenrong qianpai houpai i: zhenrongZl qianpaiZl houpaiZl
1100 = i: jifen winTime loseTime battleTime linkWinTime todayAttackTimes saijiBattle nowState b: todayReward
1101 1110 = i: operate XueZhanBiWuVo*: biwu32 biwu16 biwu8 biwu4 b: hd XueZhanBiWuVo: biwu2 s*: winIds
1102 1119 1132 = i: operate rmb ?xuejing EmailVo*: emails
1103 = i: nowUseId ShenQiVo*3: shenqis
1104 = s: name1 name2
1105 = i: id zhuanshen b: boss UnlockTask*: tasks ?lqTasks
1106 = i: a b c d f g h b: e YuanZhengLineVo*: lineMaps YuanZhengEftVo*: eftMaps
1107 = i*: a b c d e f g h i: zl
1108 = UnlockTask: task i: id i*: heros
1109 = i*: ids
1111 = i: a e b: b c d
1112 = i: a b c d e f g h i k b: j
1113 = UnlockTask: task i: id ZhuZhanVo*: zuzhanHeros
1114 = i: a
1115 = i: a b s: c JieQuRoleVo*: roles
1116 = s: roleId roleName p q w i: a b c d e i j k m n o r y ?D ?E i*: f t u ?A ?B ?C ?G ?H ?I ?J s*: g z ?F l*: h
    ?K FeiQiuRole: l l: s HuoBanVo*: v LogVo*: x
1117 = FeiQiuVo*: roles
1118 = i: a b d f h BattleLog: ?c ?e ?g
1120 = i: operate day ZhenYingBiWuVo*: biwuList
1121 = b: a1 i: b1 c1 d1 e1 f1 g1 h1 i1 c d e f g h i p q r l: a b j k l m n o ?u v i*: s t
1122 = i*: a b c g h i i: d e f
1123 = ZhenYingTaskVo*: als
1124 = ZhenYingDanMuVo*: als
1125 = ZhenYingLogVo*: als
1126 = MoNiZhanLogVo*: logs i: a b c f h i i*: d e g
1127 = UnlockTask*: tasks i: heroId i*: heroIds
1128 = l: startTime i: c Active15Vo*: als i*: a b
1129 = l: startTime endTime i: day
1130 = i: canAttackTime buyTimes todayAttackTimes b: todayReward l: totalDamage todayDamage nowBossDamage
    nowBossDamage2 i*: heroIds damages recovers
1131 = i: a b d f h i BattleLog: ?c ?e ?g
1133 = i: operate day WeiMianZhanBiWuVo*: biwuList
1134 = i*: a b c g h i d e f n o b: j s i: k l m p q r t u v index WeiMianZhanRoleVo*: w x
1135 = i: index a b l: time WeiMianZhanMingRenTangListVo*: logs
1136 = i*: a
1137 = EditionTime*: logs
1141 = i: a b e i*: c d
3001 = i: a b l: c d
3002 = i*: a b l: c d
3003 = i*: a b e g h l: c d i: f
3004 = i*: a l*: b l: ?c d i: e
3005 = l: a b i: c d e g b: f
3006 = l: startTime nowTime i: nowDay b: pay ZhanLingVo*: als
TaskVo = i: taskId times
HeroVo = i: templateId level exp nextExp index liliang mingjie zhili tizi renxing addliliang addmingjie addzhili
    addtizi addrenxing ?suoliliang ?suomingjie ?suozhili ?suotizi ?suorenxing hp attack skillAttack skillDefence
    defence kangxing cri criDamage crikang speed pofang chuantou yankang bingkang diankang guangkang ankang star
    pinjie jibanLevel shifalv savePageIndex zhanli ?nowPiFu ?zs6 b: isMainRole suo EquipVo*: equips SkillVo*: skills
    i*: zhuDongSkills beiDongSkills
SkillVo = i: a b b: c
SimpleHeroVo = i: templateId
BuZhenSubVo = i: id i*: poses
HeroTuJianVo = i: a b c d e f g h
TianFuVo = i: a b
PiFuVo = i: a i*: b
ZhuZhanVo = i: a b i*: c HeroVo*: d
EquipVo = b: suo ?j ?k i: a b c d e f g h AttributeVo*: atts
AttributeVo = i: l d: v
EquipSaveVo = s: pageName i: index EquipVo*: equips
PackageVo = i: a b c
LianZhiVo = i: id itemId exp num l: startTime
ShenQiVo = i: a b c d e f g h i j k
ZhanLingVo = i: id num param lqNum
TanSuoVo = i: a c l: b i*: d
MoNiZhanLogVo = l: a b: b i: c d e
ZuDuiTaskVo = i: a l: b i*: c d e b: f
ZuDuiRoleVo = s: a b i: c d e f g h j l m b: i l: k
ZuDuiListVo = i: a c d e ?g s: b f
JjcRoleVo = i: templateId level jjJifen zhanli ?zhuanshen s: roleId roleName i*: heroIds
XueZhanBiWuVo = s: a c e g j i: b d f h i ya1 ya2 zl1 zc1 zl2 zc2 ?zhuanshen1 ?zhuanshen2 i*: zr1 qp1 hp1 zr2 qp2
    hp2 ?jx1 jx2
WeiMianZhanRoleVo = s: roleId n q i*: a b c g h i d e f r s t x y z u v w i: j k l m o p ?a1 ?b1
WeiMianZhanBiWuVo = s: a c e g j i: b d f h zl11 zl12 zl13 zc1 zl21 zl22 zl23 zc2 i ya1 ya2 i*: dw11 dw12 dw13 dws11
    dws12 dws13 dwj11 dwj12 dwj13 dw21 dw22 dw23 dws21 dws22 dws23 dwj21 dwj22 dwj23
WeiMianZhanMingRenTangListVo = i: a s: b WeiMianZhanMingRenTangRoleVo: c d
WeiMianZhanMingRenTangRoleVo = s: a c i: b m n o p i*: d e f g h i j k l
ZhenYingBiWuVo = s: a c e g j i: b d f h i ya1 ya2 zl11 zl12 zl13 zc1 zl21 zl22 zl23 zc2 ?zhuanshen1 ?zhuanshen2 i*:
    dw11 dw12 dw13 dw21 dw22 dw23 jx1 jx2
ZhenYingTaskVo = i: a b c b: d
ZhenYingDanMuVo = s: a b i: c d b: e
ZhenYingLogVo = i: a d e i j s: b c b: f h l: g
HuoBanVo = i: a b c e l: d
LogVo = i: a l: b s: c
JieQuRoleVo = s: a i: b c g h i*: d e j k l s*: f l*: i
FeiQiuVo = s: a i: b c d
YuanZhengLineVo = i: a b b: c YuanZhengEventVo*: evtList
YuanZhengEventVo = i: a b g i s: c d e f h i*: templateIds hps params
YuanZhengEftVo = i: a b c
LaXiangVo = i: id jie progress level b: open star6 jie6 ?suo
LaXiangChouJiangVo = i: pos itemNum maxNum s: reward
FriendVo = s: roleId name ?city ?b i: level zhanli templateId ?a b: online l: lastLogoutTime
EmailVo = i: a b s: c d e h ?j ?k l: f b: g i
RankVo = i: rank templateId ?level ?openLevel ?mainRoleZhanli ?wujingLevel ?jjJifen ?zhanli ?jifen ?totalTime
    ?zhuanshen s: roleId roleName i*: ?~beiDongSkills ?~zhuDongSkills SimpleHeroVo*: ?~heros ?~tibus ?~duiwu1
    ?~duiwu2 ?~duiwu3 l: ?bossTotalDamage bossNowDamage
Active15Vo = i: id num param b: hadGetReward
RoleSimpleInfo = s: roleId name ?city ?b i: level zhanli templateId ?a b: online l: lastLogoutTime SimpleHeroVo*:
    ~heros
FeiQiuRole = s: a e i: b c d
UnlockTask = i: a b c
EditionTime = i: a l: b
1011 = i: a b c star operate s: d BattleLog: battleLog
BattleLog = BattleRole: attacker defencer BattleHero*: attackers attackerQqs attackerHqs defencers defencerQqs
    defencerHqs BattleLogRound*: roundMps
BattleRole = s: a b i: c d ?e ?f ?g
BattleHero = i: a b p ?numIndex l: c d e f s b: boss
BattleLogRound = i: round LogHero*: removeBuffs BattleLogCell*: beSkillEfts cells
BattleLogCell = LogHero: attacker target i: skillId LogHero*: enemys selfs ChangeHeroLog*: ?changeHeros i*:
    ?numIndexs l*: hps
LogHero = i: camp pos i*: typeBuffs changeBuffs typeHps l*: changeHps b: fangtan
ChangeHeroLog = i: a b c
)";

using Messages::Key;

std::map<std::string, std::vector<Key>> ReadAll() {
    std::map<std::string, std::vector<Key>> all;
    std::vector<std::string> names;
    std::string type;
    bool named = false;
    for (const std::string& line : Text::Lines(KEYS)) {
        if (!line.empty() && line[0] != ' ') {
            names.clear();
            named = false;
        }
        for (std::string word : Text::Split(line, " ")) {
            if (word.empty()) continue;
            if (word == "=") named = true;
            else if (!named) names.push_back(word);
            else if (word.back() == ':') type = word.substr(0, word.size() - 1);
            else {
                Key key;
                for (; std::strchr("?~!", word[0]); word.erase(0, 1)) {
                    key.optional |= word[0] == '?';
                    key.orNull |= word[0] == '~';
                    key.anyKind |= word[0] == '!';
                }
                key.name = word;
                key.type = type;
                for (const std::string& name : names) all[name].push_back(key);
            }
        }
    }
    return all;
}

const std::map<std::string, std::vector<Key>>& Table() {
    static const std::map<std::string, std::vector<Key>> table = ReadAll();
    return table;
}

/// The type of a list's items; empty for all else.
std::string ItemOf(const std::string& type) {
    return type.find('*') == std::string::npos ? "" : type.substr(0, type.find('*'));
}
Ref<Json> ListOf(int count, const std::function<Value(int)>& item) {
    Ref<Json> items = Json::MakeArray();
    for (int i = 1; i <= count; ++i) items->Add(item(i));
    return items;
}
using Messages::IsRecord;

Ref<Json> Complete(const std::string& name, const Ref<Json>& given);

Value CompleteValue(const std::string& type, const Value& given) {
    Ref<Json> part = given.As<Json>();
    if (part && part->IsObject() && IsRecord(type)) return Complete(type, part);
    if (!part || !part->IsArray() || ItemOf(type).empty()) return given;
    return ListOf(part->Count(), [&](int number) { return CompleteValue(ItemOf(type), part->Get(number - 1)); });
}

Value Empty(const std::string& type) {
    if (!ItemOf(type).empty())
        return ListOf(std::isdigit(type.back()) ? type.back() - '0' : 0, [&](int) { return Empty(ItemOf(type)); });
    if (IsRecord(type)) return Complete(type, Json::MakeObject());
    if (type == "s") return "";
    if (type == "b") return false;
    return 0;
}

Ref<Json> Complete(const std::string& name, const Ref<Json>& given) {
    Ref<Json> whole = Json::MakeObject();
    for (const Key& key : Messages::KeysOf(name)) {
        if (given->Has(key.name)) whole->Set(key.name, CompleteValue(key.type, given->Get(key.name)));
        else if (!key.optional) whole->Set(key.name, Empty(key.type));
    }
    return whole;
}

Value Sample(const std::string& type, int number);

Ref<Json> SampleRecord(const std::string& name, int number) {
    Ref<Json> record = Json::MakeObject();
    for (const Key& key : Messages::KeysOf(name)) record->Set(key.name, Sample(key.type, number));
    return record;
}

Value Sample(const std::string& type, int number) {
    if (!ItemOf(type).empty())
        return ListOf(std::isdigit(type.back()) ? type.back() - '0' : 2,
                      [&](int i) { return Sample(ItemOf(type), i); });
    if (IsRecord(type)) return SampleRecord(type, number);
    if (type == "s") return Number::ToText(number);
    if (type == "row")
        return Line(19, {{4, "0|0"},
                         {5, "0|0"},
                         {6, "0|0"},
                         {7, "0|0"},
                         {8, "0|0"},
                         {9, "0|0"},
                         {11, "a-b-c"},
                         {14, "1|0|5#14|0|6"}});
    if (type == "b") return true;
    return number;
}
}

std::vector<int> Messages::All() {
    std::vector<int> numbers;
    for (const auto& [name, keys] : Table())
        if (std::isdigit(static_cast<unsigned char>(name[0]))) numbers.push_back(Number::ParseInt(name));
    return numbers;
}

bool Messages::IsRecord(const std::string& type) { return Table().count(type) > 0; }

const std::vector<Key>& Messages::KeysOf(const std::string& name) { return Table().at(name); }

Ref<Json> Messages::Make(int pd, const std::string& keys) {
    Ref<Json> message = Complete(Number::ToText(pd), Json::Parse(keys));
    message->Set("pd", pd);
    return message;
}

Ref<Json> Messages::Full(int pd) {
    Ref<Json> message = SampleRecord(Number::ToText(pd), 1);
    message->Set("pd", pd);
    return message;
}
