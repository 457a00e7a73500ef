/*
 * Builds server messages for tests from the text table KEYS. Table parses that text on first use
 * and keeps the result for the whole run; messages are filed under their opcode as text, records
 * under their type name. Make walks the keys of a message through Complete, keeps what the test
 * gave and lets Empty supply the other required keys. Full walks the same keys through
 * SampleRecord and Sample and puts a value into each, optional ones too. Both ways descend into
 * records and lists by looking up the type of each key in the table again.
 */
#include "tests/client/model/Messages.h"

#include "client/net/Opcodes.h"
#include "tests/client/config/Filled.h"

namespace {
/// "name = type: keys type: keys ..."; a line that begins with a blank goes on with the one before.
const char* const KEYS = R"(
RESPONSE_ROLE_INFO = i: a e f h i j k m o ?p jjJifen jjcTime buyJjcTimes rongyu youqingdian ronglian jiban xuejing
    totalRmb
    wujingbi tzSuiPian shenqiSuiPian yuanzhengBi ?r ?~year s: b c platUserName ?~sfz ?~sfzName l: g ?q ?!s
    ?~onlineTime
RESPONSE_CREATE_ROLE = b: ok s: roleName i: templateId
RESPONSE_PACKAGE = PackageVo*: a
RESPONSE_SUCCESS_PACKAGE = i: a b d s: c
RESPONSE_CHAT = s: a b ?~h i ?k i: c d e f g ?j ?l ?m
RESPONSE_EQUIP = i: a EquipVo*: b
RESPONSE_FUBEN = i: openLevel killJingYingNum guajiLevel saodangNum attackTime jianBuff l: lastGuaJiTime row*: ?~levels
RESPONSE_JJC_DATA = JjcRoleVo*: roleList i: winTime todayAttackTimes loseTime linkWinTime lastJiFen s: jjcReward b:
    todayReward
    s*: winIds l: lastFlashTime
RESPONSE_BUY_INFO = i: buyTiLiTimes buyGoldTimes
RESPONSE_BOSS_DATA = l: bossAttackTime nowHp i: level
RESPONSE_BOSS_ME_INFO RESPONSE_BOSS_HUODONG_ME_INFO = i: canAttackTime buyTimes todayAttackTimes b: todayReward l:
    totalDamage todayDamage nowBossDamage i*:
    heroIds damages recovers
RESPONSE_ROLE_HERO_INFO = HeroVo*: heros i: rId
RESPONSE_FRIEND_IFNO = i: operate zengsongTime lingquTime qiecuoTime FriendVo*: roleList s*: friends applyIds zengsongs
    lingqus
    ?~blackList
RESPONSE_FRIEND_TUIJIAN_IFNO = s*: tuijians FriendVo*: roleList
RESPONSE_MAINTASK RESPONSE_EVERYDAYTASK = TaskVo*: task
RESPONSE_CHOUJIANG = i: tenRmbExp l: oneRmbTime
RESPONSE_ACHIEVEMENT = TaskVo*: achievement
RESPONSE_RANK = RankVo: meRank i: rankType RankVo*: roleList
RESPONSE_FRIEND_FIND_IFNO = RoleSimpleInfo: role
RESPONSE_BUZHEN = i*: buzhen BuZhenSubVo*: arys
RESPONSE_EMAIL = i: operate EmailVo*: emails
RESPONSE_SHOP = i*: hadBuys jinbiShop zuanshiShop wujingShop jjcShop tzShop yzShop ?zyShop ?zyYouXianShop i:
    jinbiShuaXin
    zuanshiShuaXin wujingShuaXin jjShuaXin tzShuaXin yzShuaXin ?zyShuaXin l: flashTime
RESPONSE_HERO_REMOVE = i*: indexs
RESPONSE_CHONGZHI = i*: pays ?payIds ?weekPayIds ?g ?d ?e ?f leijiXiaoFeiReward ?jijinReward ?vipReward ?vipBuyReward
    chengzhangReward danChongReward leijiChongReward i: lastQianDao lastQianDaoDay rmb vipLevel zuanshi
    linkLoginTime ?a i k b: rewardShouChong yuekaGet jikaGet zskaGet isdanchong danchongGet qiandaoReward
    linkLoginReward jijin jijinGet share chengzhangjihua ?h l: yuekaEndTime jikaEndTime zskaEndTime b c j l
RESPONSE_GONGGAO = i: a s: b c
RESPONSE_GROUP_EVERYDAYTASK = ZuDuiTaskVo*: a i*: b e f i: c d g h l: ?i
RESPONSE_GROUP_INFO = i: a d ?m s: b c e ZuDuiRoleVo*: f g s*: ~h ~i ?l l: j k
RESPONSE_GROUP_LIST_INFO = ZuDuiListVo*: groupList
RESPONSE_OTHER_ROLE_INFO = i: templateId level zhuanshen zhanli s: roleId roleName i*: poses HeroVo*: heroMapList
RESPONSE_EQUIP_JIANDING = EquipVo*: equips
RESPONSE_HERO_TUJIAN = HeroTuJianVo*: tujians
RESPONSE_HERO_HECHENG = i*: heroIds lishiHeros i: exp
RESPONSE_LIANZHI = LianZhiVo*: lianzhis
RESPONSE_TIANFU = i: buyTime hadTianFuDianShu totalTianFuDianShu a b c d e f g h i j k l m n o TianFuVo*: tianfus
RESPONSE_GET_EQUIP_INFO = EquipVo: a
RESPONSE_FUBEN_HUODONG = i: week xuejingshiLevel xuejingshiTimes buyxuejingshiTimes yaocaiLevel yaocaiTimes
    buyyaocaiTimes
    zuanshiLevel zuanshiTimes buyzuanshiTimes jibanLevel jibanTimes buyjibanTimes expLevel expTimes buyexpTimes
    jinbiLevel jinbiTimes buyjinbiTimes
RESPONSE_WUJING = i: level times buyTimes saodangTime attackTime jianBuff
RESPONSE_OPENSYSTEM = i*: openIds guankaIds openBtns
RESPONSE_ACTIVE15 RESPONSE_ACTIVE30 = l: startTime nowTime i: nowDay Active15Vo*: als
RESPONSE_ACTIVE7 = l: startTime endTime i: nowDay Active15Vo*: als
RESPONSE_ACTIVEXUEJING = l: startTime endTime a b c d e f g h i j k l m n o p q r s t u v ?w x ?y z
RESPONSE_CHENGJIU = Active15Vo*: als
RESPONSE_CHENGHAO = i*: als i: nowUseId ?a b c d e f g
RESPONSE_EQUIPSAVE = EquipSaveVo*: als i*: indexs
RESPONSE_FUBEN_TESHU = i: jgLevel jgTimes buyjgTimes wlLevel wlTimes buywlTimes sqLevel sqTimes buysqTimes
RESPONSE_BOSS_HUODONG_DATA = l: startTime endTime nowHp initHp
RESPONSE_TANSUO = s: reward i: exp TanSuoVo*: als i*: heroIndexs
RESPONSE_LAXIANG = LaXiangVo*: laxiangs LaXiangChouJiangVo*: choujiangs
RESPONSE_LAXIANG_FUBEN = TaskVo*: tasks i: difficulty level canAttackTime buyTime ?level8 ?exp8 i*: ?weeks ?levels
    ?difficultys
RESPONSE_DATI = i: canDaTiTimes buyTimes jifen datiNum datiTrueNum l: totalTime answerStartime startTime endTime s:
    content
    answer1 answer2 answer3 b: reward1 reward2 reward3 reward4 reward5
RESPONSE_SHENQI = ShenQiVo*: shenqis
RESPONSE_SHENQITASK = i: id UnlockTask*: tasks
RESPONSE_EQUIPXILIAN = i: a
RESPONSE_HERO_PIFU = PiFuVo*: pifus
RESPONSE_XUEZHAN_BUZHEN = i*: zhenrong qianpai houpai i: zhenrongZl qianpaiZl houpaiZl
RESPONSE_XUEZHAN = i: jifen winTime loseTime battleTime linkWinTime todayAttackTimes saijiBattle nowState b: todayReward
RESPONSE_XUEZHAN_BIWU RESPONSE_XUEZHAN_QUANMING = i: operate XueZhanBiWuVo*: biwu32 biwu16 biwu8 biwu4 b: hd
    XueZhanBiWuVo: biwu2 s*: winIds
RESPONSE_XUEZHAN_EMAIL RESPONSE_ZHENYINGZHAN_EMAIL RESPONSE_WEIMIANZHAN_EMAIL = i: operate rmb ?xuejing EmailVo*: emails
RESPONSE_MAIN_SHENQI = i: nowUseId ShenQiVo*3: shenqis
RESPONSE_CITYSET = s: name1 name2
RESPONSE_ZHUANSHEN = i: id zhuanshen b: boss UnlockTask*: tasks ?lqTasks
RESPONSE_YUANZHENG = i: a b c d f g h b: e YuanZhengLineVo*: lineMaps YuanZhengEftVo*: eftMaps
RESPONSE_YUANZHENG_BUZHEN = i*: a b c d e f g h i: zl
RESPONSE_JUEXING = UnlockTask: task i: id i*: heros
RESPONSE_XINGSHOUJINGYAN = i*: ids
RESPONSE_LAOQU_REWARD = i: a e b: b c d
RESPONSE_CHAT_DATI = i: a b c d e f g h i k b: j
RESPONSE_ZUZHAN = UnlockTask: task i: id ZhuZhanVo*: zuzhanHeros
RESPONSE_PACKET_INDEX = i: a
RESPONSE_JIEQU = i: a b s: c JieQuRoleVo*: roles
RESPONSE_JIAYUAN = s: roleId roleName p q w i: a b c d e i j k m n o r y ?D ?E i*: f t u ?A ?B ?C ?G ?H ?I ?J s*: g z ?F
    l*: h
    ?K FeiQiuRole: l l: s HuoBanVo*: v LogVo*: x
RESPONSE_JIAYUAN_FEIQIU_ROLE = FeiQiuVo*: roles
RESPONSE_ZHENYINGZHAN_BATTLE = i: a b d f h BattleLog: ?c ?e ?g
RESPONSE_ZHENYINGZHAN_BIWU = i: operate day ZhenYingBiWuVo*: biwuList
RESPONSE_ZHENYINGZHAN = b: a1 i: b1 c1 d1 e1 f1 g1 h1 i1 c d e f g h i p q r l: a b j k l m n o ?u v i*: s t
RESPONSE_ZHENYINGZHAN_BUZHEN = i*: a b c g h i i: d e f
RESPONSE_ZHENYINGZHEN_TASK = ZhenYingTaskVo*: als
RESPONSE_ZHENYINGZHEN_DANMU = ZhenYingDanMuVo*: als
RESPONSE_ZHENYINGZHEN_BATTLE_LOG = ZhenYingLogVo*: als
RESPONSE_MONIZHAN = MoNiZhanLogVo*: logs i: a b c f h i i*: d e g
RESPONSE_ZHUANSHEN6 = UnlockTask*: tasks i: heroId i*: heroIds
RESPONSE_JIZI = l: startTime i: c Active15Vo*: als i*: a b
RESPONSE_BOSS_HUODONG_DATA2 = l: startTime endTime i: day
RESPONSE_BOSS_HUODONG_ME_INFO2 = i: canAttackTime buyTimes todayAttackTimes b: todayReward l: totalDamage todayDamage
    nowBossDamage
    nowBossDamage2 i*: heroIds damages recovers
RESPONSE_WEIMIANZHAN_BATTLE = i: a b d f h i BattleLog: ?c ?e ?g
RESPONSE_WEIMIANZHAN_BIWU = i: operate day WeiMianZhanBiWuVo*: biwuList
RESPONSE_WEIMIANZHAN_DATA = i*: a b c g h i d e f n o b: j s i: k l m p q r t u v index WeiMianZhanRoleVo*: w x
RESPONSE_WEIMIANZHAN_LOG = i: index a b l: time WeiMianZhanMingRenTangListVo*: logs
RESPONSE_BIAOQING = i*: a
RESPONSE_WEIMIANZHAN_LOGTIME = EditionTime*: logs
RESPONSE_GUANGGAO = i: a b e i*: c d
RESPONSE_XINYUN_BOX = i: a b l: c d
RESPONSE_TEHUI_REWARD = i*: a b l: c d
RESPONSE_MXFL = i*: a b e g h l: c d i: f
RESPONSE_CHUFALIBAO = i*: a l*: b l: ?c d i: e
RESPONSE_XINYUAN = l: a b i: c d e g b: f
RESPONSE_ZHANLING = l: startTime nowTime i: nowDay b: pay ZhanLingVo*: als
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
RESPONSE_BATTLE_RESULT = i: a b c star operate s: d BattleLog: battleLog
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

// Looks the constant up by name among the reflected statics of Opcodes. KEYS can thus use readable
// names while the table is keyed by the number that a message carries in "pd".
std::string NumberOf(std::string_view message) {
    // The address is read as an int, so a constant named in KEYS must be declared as one.
    for (const StaticField& field : TypeOf<Opcodes>().Table()->statics)
        if (message == field.name) return std::to_string(*static_cast<const int*>(field.address));
    // A misspelt name in KEYS ends up here. The exception leaves the static in Table
    // uninitialized, so the next call parses again and fails in the same way.
    throw std::invalid_argument("there is no " + std::string(message));
}

// The names, the type and the flag live outside the line loop because an entry may run over
// several lines. For example, "RESPONSE_CREATE_ROLE = b: ok s: roleName i: templateId" yields ok
// as b, roleName as s and templateId as i, in this order.
std::map<std::string, std::vector<Key>> ReadAll() {
    std::map<std::string, std::vector<Key>> all;
    std::vector<std::string> names;
    std::string type;
    bool named = false;
    for (const std::string& line : Text::Lines(KEYS)) {
        // A line that begins with a blank keeps the names and the type that were in force. The
        // type is not reset for a new entry either, so a type has to follow each "=", or the first
        // keys would take the last type of the entry before.
        if (!line.empty() && line[0] != ' ') {
            names.clear();
            named = false;
        }
        for (std::string word : Text::Split(line, " ")) {
            // The indent of a continued line splits into empty words. They must go before
            // word.back() and word[0] are looked at.
            if (word.empty()) continue;
            // Words before the "=" are names, and there may be several: "RESPONSE_MAINTASK
            // RESPONSE_EVERYDAYTASK = TaskVo*: task" files the key under both messages.
            if (word == "=") named = true;
            else if (!named) names.push_back(word.starts_with("RESPONSE_") ? NumberOf(word) : word);
            else if (word.back() == ':') type = word.substr(0, word.size() - 1);
            else {
                Key key;
                // Takes the marks off one by one, in whatever order they stand: "?~year" becomes
                // year with optional and orNull set. A name has to follow the marks, because
                // strchr also matches the closing zero of the word.
                for (; std::strchr("?~!", word[0]); word.erase(0, 1)) {
                    key.optional |= word[0] == '?';
                    key.orNull |= word[0] == '~';
                    key.anyKind |= word[0] == '!';
                }
                key.name = word;
                key.type = type;
                // Keys are appended, so an entry whose name occurs twice in KEYS would end up with
                // the keys of both.
                for (const std::string& name : names) all[name].push_back(key);
            }
        }
    }
    return all;
}

const std::map<std::string, std::vector<Key>>& Table() {
    // A local static is initialized once, on the first call. Nothing changes the map afterwards,
    // so references into it stay valid until the program ends.
    static const std::map<std::string, std::vector<Key>> table = ReadAll();
    return table;
}

/// The type of a list's items; empty for all else.
std::string ItemOf(const std::string& type) {
    // Whatever follows the star is cut off as well: "ShenQiVo*3" gives ShenQiVo, "i*" gives i.
    return type.find('*') == std::string::npos ? "" : type.substr(0, type.find('*'));
}
// The callback gets numbers from 1 to count, not indexes. Samples want it that way, so that no
// entry is numbered 0; CompleteValue subtracts one again.
Ref<Json> ListOf(int count, const std::function<Value(int)>& item) {
    Ref<Json> items = Json::MakeArray();
    for (int i = 1; i <= count; ++i) items->Add(item(i));
    return items;
}
using Messages::IsRecord;

// Declared ahead because Complete and CompleteValue call each other, once for each level of
// records.
Ref<Json> Complete(const std::string& name, const Ref<Json>& given);

// Fills up records at any depth, alone or as items of a list. All else is returned as it came,
// even if it does not fit the type, so a test can send a text where a number belongs.
Value CompleteValue(const std::string& type, const Value& given) {
    Ref<Json> part = given.As<Json>();
    if (part && part->IsObject() && IsRecord(type)) return Complete(type, part);
    if (!part || !part->IsArray() || ItemOf(type).empty()) return given;
    return ListOf(part->Count(), [&](int number) { return CompleteValue(ItemOf(type), part->Get(number - 1)); });
}

// The smallest value that a required key may have. A digit behind the star is a fixed length:
// "ShenQiVo*3" becomes three empty records, while a plain list gets no items. Only the last
// character is read, so such a length can be 9 at most.
Value Empty(const std::string& type) {
    if (!ItemOf(type).empty())
        return ListOf(std::isdigit(type.back()) ? type.back() - '0' : 0, [&](int) { return Empty(ItemOf(type)); });
    // Completing an empty object gives the record its required keys and leaves the optional ones
    // out.
    if (IsRecord(type)) return Complete(type, Json::MakeObject());
    if (type == "s") return "";
    if (type == "b") return false;
    // Serves all number types alike, both i and l.
    return 0;
}

// Goes by the key list and not by what was given, so a key that KEYS does not list for this name
// is dropped silently. With {"ok":true} for RESPONSE_CREATE_ROLE the result has ok true, roleName
// "" and templateId 0.
Ref<Json> Complete(const std::string& name, const Ref<Json>& given) {
    Ref<Json> whole = Json::MakeObject();
    for (const Key& key : Messages::KeysOf(name)) {
        // A given key is taken over even if it is optional. An optional key that is not given
        // stays out, which is how a test plays a server that does not send it.
        if (given->Has(key.name)) whole->Set(key.name, CompleteValue(key.type, given->Get(key.name)));
        else if (!key.optional) whole->Set(key.name, Empty(key.type));
    }
    return whole;
}

Value Sample(const std::string& type, int number);

// Fills the optional keys too. Every plain number and text in the record gets the same number, so
// the second record of a list has 2 as its id and as its level. A record type must not contain
// itself, even in a list or through another record, or this would never end.
Ref<Json> SampleRecord(const std::string& name, int number) {
    Ref<Json> record = Json::MakeObject();
    for (const Key& key : Messages::KeysOf(name)) record->Set(key.name, Sample(key.type, number));
    return record;
}

// The number is the position in the nearest list, counted from 1, which keeps the ids of the two
// entries apart. Lists inside an entry begin at 1 again.
Value Sample(const std::string& type, int number) {
    if (!ItemOf(type).empty())
        return ListOf(std::isdigit(type.back()) ? type.back() - '0' : 2,
                      [&](int i) { return Sample(ItemOf(type), i); });
    if (IsRecord(type)) return SampleRecord(type, number);
    // The text is made of digits, so it can also be read as a number where a model does that.
    if (type == "s") return Number::ToText(number);
    // A row is a line of cells, and some of them are lists in text form. They need their
    // separators: "|" between the parts, and in cell 14 also "#" between two groups of three.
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
    // Left over are the number types, i and l, which both get the plain number.
    return number;
}
}

// The numbers come in the order of their text, as the map sorts strings: 1000 would stand before
// 999.
std::vector<int> Messages::All() {
    std::vector<int> numbers;
    // Messages and records share one map. Names that begin with a digit are messages, as record
    // names begin with a letter. The cast is there because isdigit must not be given a negative
    // char.
    for (const auto& [name, keys] : Table())
        if (std::isdigit(static_cast<unsigned char>(name[0]))) numbers.push_back(Number::ParseInt(name));
    return numbers;
}

// Plain types such as i, s or row have no entry and are therefore no records. Message numbers do
// have one, but no key uses a number as its type.
bool Messages::IsRecord(const std::string& type) { return Table().count(type) > 0; }

// Throws std::out_of_range for a name that is not in KEYS, so a message has to be listed there
// before a test can make it. The reference points into the static table and may be kept.
const std::vector<Key>& Messages::KeysOf(const std::string& name) { return Table().at(name); }

Ref<Json> Messages::Make(int pd, const std::string& keys) {
    Ref<Json> message = Complete(Number::ToText(pd), Json::Parse(keys));
    // Set after Complete, which would drop it: no key list has "pd". This also means that the
    // argument decides, whatever the given text says.
    message->Set("pd", pd);
    return message;
}

Ref<Json> Messages::Full(int pd) {
    // Numbering starts at 1, so the plain keys at the top of the message are 1, "1" or true.
    Ref<Json> message = SampleRecord(Number::ToText(pd), 1);
    message->Set("pd", pd);
    return message;
}
