/*
 * Gathers the numbers and names that tell kinds, states, actions and ids apart. The groups are
 * plain classes of static members, so a value is an ordinary int, int16_t or std::string, and the
 * compiler does not notice one taken from the wrong group: 1 is CHAR_MAN, SOLIDER, PVP and
 * FIRST_BLOOD alike. A number therefore means something only together with its group. The
 * constexpr numbers can serve as case labels; the std::string names cannot and have to be
 * compared. Where a value is stored or sent, renumbering it changes the meaning of data that
 * already exists.
 */
#pragma once

#include <cstdint>
#include <string>

/// Object layers that cameras tell apart.
class LayerDefine {
public:
    // These are plain layer numbers and cannot be joined with | as flags, because they share bits:
    // 20 | 21 is 21 again. As a mask, layer 20 would be 1 << 20.
    static constexpr int HERO_DISPLAY = 8;
    static constexpr int UI = 20;
    static constexpr int UI1 = 21;
    static constexpr int UI2 = 22;
};

/// Directions of turning.
class DirectDefine {
public:
    // Counting starts at 1, so a field left at 0 holds neither direction.
    static constexpr int DIRECT_NI = 1;
    static constexpr int DIRECT_SHUN = 2;
};

/// Women and men.
class CharTypeDefine {
public:
    // Zero is neither value here. Code that tests for one and handles the other in an else branch
    // also sends an unset 0 into that branch.
    static constexpr int CHAR_MAN = 1;
    static constexpr int CHAR_WOMEN = 2;
};

/// What happened to a record.
class PacketAction {
public:
    // Unlike most groups here this one starts at 0, so a zeroed action field reads as ACTION_ADD
    // and cannot be told from one that was set on purpose. The values run to 7 without a gap.
    static constexpr int ACTION_ADD = 0;
    static constexpr int ACTION_UPDATA = 1;
    static constexpr int ACTION_DELETE = 2;
    static constexpr int ACTION_LOGIN = 3;
    static constexpr int ACTION_SELECT_ROLE = 4;
    static constexpr int ACTION_CREATE = 5;
    static constexpr int ACTION_CLOSE = 6;
    static constexpr int ACTION_OPEN = 7;
};

/// Kinds of units on a map.
class ActiveType {
public:
    // TOWER is the kind of a unit, a number; the figure it is drawn with has a name of its own,
    // such as HeroTemplateId::Tower1.
    static constexpr int SOLIDER = 1;
    static constexpr int TOWER = 2;
    static constexpr int HOME = 3;
    static constexpr int BINGYING = 4;
};

/// Titles in map data.
class MapDataString {
public:
    // These titles are data, not text for display: a lookup has to match them byte for byte, so
    // rewording or translating one breaks the match with map data that carries it. Under UTF-8
    // each of these characters takes three bytes, so size() of the four characters in
    // strRoadPointData is 12. As inline members they have one instance in the whole program, and a
    // global in a file that includes this header above it is initialised after them.
    static inline const std::string strMapRoad = "地图寻路数据";
    static inline const std::string strRoadPointData = "路点数据";
    static inline const std::string strBuildData = "初始建筑数据";
    static inline const std::string strBuildRectData = "初始建筑区域数据";
};

/// Suits of playing cards.
class CardDefine {
public:
    // The type is int16_t, yet arithmetic promotes it to int, so the sum of two of these needs a
    // cast to go back into 16 bits without narrowing.
    static constexpr int16_t HEITAO = 1;
    static constexpr int16_t HONGTAO = 2;
    static constexpr int16_t FANGKUAI = 3;
    static constexpr int16_t MEIHUA = 4;
    // The numbers jump from 4 to 16, so a loop over 1 to 4 covers the first four and leaves out
    // these two. A plain comparison puts DAWANG above XIAOWANG and both above the others.
    static constexpr int16_t XIAOWANG = 16;
    static constexpr int16_t DAWANG = 17;
};

/// How many fight on each side of a stage.
class GameLevelTypeDefine {
public:
    // The number is a label and not a team size: Battle1v1 is 2, Battle2v2 is 3 and Battle3v3 is
    // 4. Code that needs the size has to map each value by itself.
    static constexpr int Battle1v5 = 1;
    static constexpr int Battle1v1 = 2;
    static constexpr int Battle2v2 = 3;
    static constexpr int Battle3v3 = 4;
    static constexpr int BattleWuJing = 5;
    static constexpr int BattleFuBen = 6;
};

/// Against whom a stage is fought.
class LevelTypeDefine {
public:
    // This group and GameLevelTypeDefine both describe a stage and overlap in 1 to 3, so 2 is PVE
    // here but Battle1v1 there. Keep the two in separate fields and do not pass one for the other.
    static constexpr int PVP = 1;
    static constexpr int PVE = 2;
    static constexpr int YAOQING = 3;
};

/// How far a team is.
class TeamStateDefine {
public:
    // The numbers do not give the order of progress. STATE_SELECT_HERO is 4 and lies above
    // STATE_GAMEING at 3, so a test such as state < STATE_GAMEING leaves out a team that is
    // selecting heroes. Compare with the single states instead.
    static constexpr int STATE_MAKE_TEAM = 1;
    static constexpr int STATE_READY = 2;
    static constexpr int STATE_GAMEING = 3;
    static constexpr int STATE_SELECT_HERO = 4;
};

/// What a task asks for.
class TaskDefine {
public:
    // Values run from 1 to 16 without a gap, so a new kind can take 17 without touching the
    // others.
    static constexpr int FIRST_BLOOD = 1;
    static constexpr int DOUBLE_KILL = 2;
    static constexpr int GAMELEVEL = 3;
    static constexpr int KILL_MONSTER = 4;
    static constexpr int LEVEL = 5;
    static constexpr int HERO_NUM = 6;
    static constexpr int COMPLETE_TASK_NUM = 7;
    static constexpr int COMPLETE_GAMELEVEL_TYPE = 8;
    static constexpr int KILL_HERO_NUM = 9;
    static constexpr int KILL_MONSTER_LEVELTYPE = 10;
    static constexpr int STRENG_EQUIP_NUM = 11;
    static constexpr int WITH_FRIEND_PLAY = 12;
    static constexpr int USE_ITEM_NUM = 13;
    static constexpr int JIHUO_XINPIAN = 14;
    static constexpr int QIANGHUA_XINPIAN = 15;
    static constexpr int WEAR_EQUIP = 16;
};

/// What a daily task asks for.
class EveryDayTaskDefine {
public:
    // This numbering is separate from TaskDefine although both start at 1. Only HERO_NUM has the
    // same name and the same number, 6, in both; 5 is BATTLE_KILL_OTHER here and LEVEL there. The
    // kind of task must be known before its number is read.
    static constexpr int ROLE_LEVEL = 1;
    static constexpr int ROLE_SCORE = 2;
    static constexpr int FRIEND_NUM = 3;
    static constexpr int BATTLE_WIN_FIRST = 4;
    static constexpr int BATTLE_KILL_OTHER = 5;
    static constexpr int HERO_NUM = 6;
    static constexpr int WIN_LINK_THREE = 7;
    static constexpr int BUY_GOLD_TIMES = 8;
    static constexpr int FRIEND_ZENGSONG = 9;
    static constexpr int BATTLE_SHENGWANG_NUM = 10;
    static constexpr int BATTLE_NUM = 11;
    static constexpr int BATTLE_WIN_THREE = 12;
    static constexpr int VIP_LEVEL = 13;
    static constexpr int LOGIN_TIME = 14;
    static constexpr int SHILIAN = 15;
    static constexpr int NORMAL_GAMELEVEL = 16;
    static constexpr int JINGYING_GAMELEVEL = 17;
    static constexpr int SOLIDER_LEVELUP = 18;
    static constexpr int SOLIDER_STARUP = 19;
    static constexpr int JJ_TIMES = 20;
    static constexpr int BUILD_NUM = 21;
    static constexpr int JJ_SCORE = 22;
};

/// Goals of the seven-day event.
class SevenActiveDefine {
public:
    // The hundreds form groups and the rest counts within a group from 1: 303 / 100 is 3 and 303 %
    // 100 is 3, the third goal of the third group. Groups 1 to 6 hold three goals each and group 7
    // holds five. The numbers are sparse, so they suit a map or a switch better than an array
    // index.
    static constexpr int ttBattleTimes = 101;
    static constexpr int mubiaoComplateTasks = 102;
    static constexpr int lanjiangNum = 103;
    static constexpr int molueNum = 201;
    static constexpr int wuJingSaoDang = 202;
    static constexpr int lingdiOpenNum = 203;
    static constexpr int killSoldiers = 301;
    static constexpr int useYuanJunNum = 302;
    static constexpr int zhanlingJuDianTime = 303;
    static constexpr int ttBattleWinNum = 401;
    static constexpr int zijiangNum = 402;
    static constexpr int killHomes = 403;
    static constexpr int ttLevel = 501;
    static constexpr int useHeroNum = 502;
    static constexpr int killHeros = 503;
    static constexpr int wujingMaxLevel = 601;
    static constexpr int wujingRank = 602;
    static constexpr int wujingZhanYi = 603;
    static constexpr int chengjiangNum = 701;
    static constexpr int mingwenLevel3Num = 702;
    static constexpr int mingwenLevel4Num = 703;
    static constexpr int mingwenLevel5Num = 704;
    static constexpr int lingzhuFuLevel = 705;
    // Stands outside the seven groups: dividing by 100 gives 10, so code that sizes something by
    // group number must not stop at 7.
    static constexpr int MuBiao_WinNum = 1001;
};

/// What a buff changes.
class BuffTypeDefine {
public:
    // Some quantities have two kinds, one with the ending _PERCENT and one without: ATTACK_PERCENT
    // is 1 and ATTACK is 11, DEFENCE_PERCENT is 2 and DEFENCE is 24, HP_PERCENT is 3 and HP is 13.
    // The distance between the two differs each time, so neither can be computed from the other.
    static constexpr int ATTACK_PERCENT = 1;
    static constexpr int DEFENCE_PERCENT = 2;
    static constexpr int HP_PERCENT = 3;
    static constexpr int SPEED_PERCENT = 4;
    static constexpr int CRI = 5;
    static constexpr int DODAGE = 6;
    static constexpr int ATTACK_SPEED = 7;
    static constexpr int GEDAN = 8;
    static constexpr int GOLD_RATE = 9;
    static constexpr int SHENGWANG_RATE = 10;
    static constexpr int ATTACK = 11;
    static constexpr int YINSHEN = 12;
    static constexpr int HP = 13;
    static constexpr int DEFENCE_MAX_5 = 14;
    static constexpr int ATTACK_MAX_5 = 15;
    static constexpr int KILLER_DEAD = 16;
    static constexpr int FANTAN_DAMAGE = 17;
    static constexpr int MOMIAN = 18;
    static constexpr int EWAI_DAMAGE = 19;
    static constexpr int XUANYUN = 20;
    static constexpr int SKILL_DEFENCE_PERCENT = 21;
    static constexpr int YUANCHENG_ATTACK_PERCENT = 22;
    static constexpr int JINZHAN_ATTACK_PERCENT = 23;
    static constexpr int DEFENCE = 24;
    static constexpr int KUOSHAN = 25;
    static constexpr int KILL_ONE_HP_LIMIT = 26;
    static constexpr int XIXUE = 27;
    // The run 1 to 27 ends above and these two start anew at 60. They are kinds of buffs and not
    // ids: SpecialBuffIds also has a 60 and a 61, which are Dxpf3 and Dc1.
    static constexpr int BUFF_FUKONG = 60;
    static constexpr int BUFF_GANGWANG = 61;
};

/// Buffs that are shown in a way of their own.
class SpecialBuffIds {
public:
    // These are ids of single buffs, while BuffTypeDefine numbers kinds. Zdjk1 to Zdjk3 exist in
    // SpecialSkillIds too, with 99 to 101 instead of 54 to 56, so always name the class with them.
    // The list has holes, for example at 57 and from 66 to 68, and a range test over it would take
    // in ids that are not listed.
    static constexpr int Zdjk1 = 54;
    static constexpr int Zdjk2 = 55;
    static constexpr int Zdjk3 = 56;
    static constexpr int Dxpf1 = 58;
    static constexpr int Dxpf2 = 59;
    static constexpr int Dxpf3 = 60;
    static constexpr int Dc1 = 61;
    static constexpr int Dc2 = 62;
    static constexpr int Dc3 = 63;
    static constexpr int Jdzq1 = 64;
    static constexpr int Jdzq2 = 65;
    static constexpr int ShouHuZhiMi1 = 69;
    static constexpr int ShouHuZhiMi2 = 70;
    static constexpr int ShouHuZhiMi3 = 71;
    static constexpr int HanShuangHuJia1 = 128;
    static constexpr int HanShuangHuJia2 = 129;
    static constexpr int HanShuangHuJia3 = 130;
    static constexpr int HanShuangFengYin1 = 131;
    static constexpr int HanShuangFengYin2 = 132;
    static constexpr int HanShuangFengYin3 = 133;
    static constexpr int KuanBao = 142;
};

/// Skills that are shown in a way of their own.
class SpecialSkillIds {
public:
    // Names that differ in their last digit have consecutive ids, so GTJT1 + 2 is GTJT3, or 43.
    // The runs differ in length, and one follows directly on the other, so an offset that is too
    // large lands on a different skill without any error.
    static constexpr int GTJT1 = 41;
    static constexpr int GTJT2 = 42;
    static constexpr int GTJT3 = 43;
    static constexpr int GTCJ1 = 44;
    static constexpr int GTCJ2 = 45;
    static constexpr int GTCJ3 = 46;
    static constexpr int GTYZ1 = 47;
    static constexpr int GTYZ2 = 48;
    static constexpr int GTYZ3 = 49;
    // A run of two only: adding 2 to this id gives 52, which is CCXJ1.
    static constexpr int GTZT4SKILL1 = 50;
    static constexpr int GTZT4SKILL2 = 51;
    static constexpr int CCXJ1 = 52;
    static constexpr int CCXJ2 = 53;
    static constexpr int CCXJ3 = 54;
    static constexpr int Dccj1 = 55;
    static constexpr int Dccj2 = 56;
    static constexpr int Dccj3 = 57;
    static constexpr int Grlc1 = 58;
    static constexpr int Grlc2 = 59;
    static constexpr int Grlc3 = 60;
    static constexpr int Hxzd1 = 61;
    static constexpr int Hxzd2 = 62;
    static constexpr int Smzj1 = 63;
    static constexpr int Smzj2 = 64;
    static constexpr int Smzj3 = 65;
    static constexpr int Syzg1 = 66;
    static constexpr int Syzg2 = 67;
    static constexpr int Syzg3 = 68;
    static constexpr int Swmx1 = 69;
    static constexpr int Swmx2 = 70;
    static constexpr int Swmx3 = 71;
    static constexpr int Dclc1 = 72;
    static constexpr int Dclc2 = 73;
    static constexpr int Zdzc1 = 74;
    static constexpr int Zdzc2 = 75;
    static constexpr int Zdzc3 = 76;
    static constexpr int Lshj1 = 77;
    static constexpr int Lshj2 = 78;
    static constexpr int Lshj3 = 79;
    static constexpr int bwdbp1 = 80;
    static constexpr int bwdbp2 = 81;
    static constexpr int bwdbp3 = 82;
    static constexpr int Ddhz1 = 83;
    static constexpr int Ddhz2 = 84;
    // The ids 85 to 87 are not listed, so the block from 41 to 84 ends above and the next runs
    // from 88 to 109.
    static constexpr int Zdsx1 = 88;
    static constexpr int Zdsx2 = 89;
    static constexpr int Zdsx3 = 90;
    static constexpr int Jzsj1 = 91;
    static constexpr int Jzsj2 = 92;
    static constexpr int Jzsj3 = 93;
    static constexpr int HuDie_XuanCaiShanGuang1 = 94;
    static constexpr int HuDie_XuanCaiShanGuang2 = 95;
    static constexpr int Yhnh1 = 96;
    static constexpr int Yhnh2 = 97;
    static constexpr int Yhnh3 = 98;
    static constexpr int Zdjk1 = 99;
    static constexpr int Zdjk2 = 100;
    static constexpr int Zdjk3 = 101;
    static constexpr int Tsfj1 = 102;
    static constexpr int Tsfj2 = 103;
    static constexpr int Tsfj3 = 104;
    static constexpr int Zsdj1 = 105;
    static constexpr int Zsdj2 = 106;
    static constexpr int HuoYanZhengJi1 = 107;
    static constexpr int HuoYanZhengJi2 = 108;
    static constexpr int HuoYanZhengJi3 = 109;
    static constexpr int hybj1 = 113;
    static constexpr int hybj2 = 114;
    static constexpr int hybj3 = 115;
    static constexpr int yhcs1 = 116;
    static constexpr int yhcs2 = 117;
    static constexpr int Gzdl1 = 118;
    static constexpr int Gzdl2 = 119;
    static constexpr int Gzdl3 = 120;
    static constexpr int Grxj1 = 121;
    static constexpr int Grxj2 = 122;
    static constexpr int Grxj3 = 123;
    static constexpr int Hhzd1 = 124;
    static constexpr int Hhzd2 = 125;
    static constexpr int Hhzd3 = 126;
    static constexpr int Hmzd1 = 127;
    static constexpr int Hmzd2 = 128;
    // Nine ids in a row, three for each of three skills: 129 + (skill - 1) * 3 + (step - 1), so
    // JuDu_Skill3_2 is 129 + 6 + 1, or 136. The numbers 129 to 133 also occur in SpecialBuffIds,
    // where 129 is HanShuangHuJia2, so an id has to be looked up in the right class.
    static constexpr int JuDu_Skill1_1 = 129;
    static constexpr int JuDu_Skill1_2 = 130;
    static constexpr int JuDu_Skill1_3 = 131;
    static constexpr int JuDu_Skill2_1 = 132;
    static constexpr int JuDu_Skill2_2 = 133;
    static constexpr int JuDu_Skill2_3 = 134;
    static constexpr int JuDu_Skill3_1 = 135;
    static constexpr int JuDu_Skill3_2 = 136;
    static constexpr int JuDu_Skill3_3 = 137;
    static constexpr int JuDuZhangQi1 = 138;
    static constexpr int JuDuZhangQi2 = 139;
    static constexpr int Sszg1 = 143;
    static constexpr int Sszg2 = 144;
    static constexpr int Sszg3 = 145;
    static constexpr int Ssxw1 = 146;
    static constexpr int Ssxw2 = 147;
    static constexpr int Ssxw3 = 148;
    static constexpr int Szsh1 = 149;
    static constexpr int Szsh2 = 150;
    static constexpr int Zwsf1 = 151;
    static constexpr int Zwsf2 = 152;
    static constexpr int Zwsf3 = 153;
    static constexpr int Mbsy1 = 154;
    static constexpr int Mbsy2 = 155;
    static constexpr int Mbsy3 = 156;
    static constexpr int Fssy1 = 157;
    static constexpr int Fssy2 = 158;
    static constexpr int Fssy3 = 159;
    static constexpr int Jdsx1 = 160;
    static constexpr int Jdsx2 = 161;
    static constexpr int Ts1 = 162;
    static constexpr int Ts2 = 163;
    static constexpr int Ts3 = 164;
    static constexpr int Jt1 = 165;
    static constexpr int Jt2 = 166;
    static constexpr int Jt3 = 167;
    static constexpr int Mj1 = 168;
    static constexpr int Mj2 = 169;
    static constexpr int Mj3 = 170;
    static constexpr int LieDi1 = 171;
    static constexpr int LieDi2 = 172;
    static constexpr int JiHanShuangDong1 = 173;
    static constexpr int JiHanShuangDong2 = 174;
    static constexpr int JiHanShuangDong3 = 175;
    static constexpr int BingFengJieJie1 = 182;
    static constexpr int BingFengJieJie2 = 183;
    // From here the ids stand in short runs with wide holes between them, 201 to 203 and then 210
    // and 211.
    static constexpr int ChongFeng1 = 201;
    static constexpr int ChongFeng2 = 202;
    static constexpr int ChongFeng3 = 203;
    static constexpr int KuanBaoChongFeng1 = 210;
    static constexpr int KuanBaoChongFeng2 = 211;
    // The ids from 10000 on stand alone and have no numbered run. HanShuangHuJia at 10006 is a
    // skill id; the buffs HanShuangHuJia1 to HanShuangHuJia3 in SpecialBuffIds are 128 to 130, and
    // neither follows from the other.
    static constexpr int PoHuaiZhiZhang = 10000;
    static constexpr int HuiFuSheXian = 10003;
    static constexpr int Txsh = 10004;
    static constexpr int XinNengZouYuan = 10005;
    static constexpr int HanShuangHuJia = 10006;
    static constexpr int BuDongJinJia = 10007;
    static constexpr int ShiFaKeXing = 10008;
    static constexpr int ShenShengPiFeng = 10009;
    static constexpr int ZuZhou = 10010;
    static constexpr int ShuaXin = 10011;
    static constexpr int ZhongJi = 10012;
    static constexpr int JiaoXie = 10013;
    static constexpr int KuanRe = 10014;
    static constexpr int FengKuan = 10015;
    static constexpr int QuZhu = 10016;
    static constexpr int ShenShengShanYao = 10017;
    // 10018 is not listed between this and the one before.
    static constexpr int WuXingZhiRen = 10019;
};

/// Names of figures.
class HeroTemplateId {
public:
    // The constant and its text often differ, as here or with JiQiangBing, whose text is "DM1".
    // Data must carry the text on the right, in exactly this case and spelling, since comparing
    // std::string is exact.
    static inline const std::string GTZT = "GangTieZhiTi";
    static inline const std::string ZCZR = "ZhangChangZhiLang";
    static inline const std::string ZBT = "ZhuBiTe";
    static inline const std::string JiJiaLieShou = "JiJiaLieShou";
    static inline const std::string HuDie = "HuDie";
    static inline const std::string YuanHou = "YuanHou";
    static inline const std::string BuSiNiao = "BuSiNiao";
    static inline const std::string FuErGan = "FuErGan";
    static inline const std::string JingJiCiShe = "JingJiCiShe";
    static inline const std::string BoSaiDong = "BoSaiDong";
    static inline const std::string ZhiZhu = "ZhiZhu";
    static inline const std::string BiMengJuShou = "BiMengJuShou";
    static inline const std::string HanShuangShiZhe = "HanShuangShiZhe";
    static inline const std::string JiQiangBing = "DM1";
    static inline const std::string LueDuoZhe = "DM2";
    static inline const std::string XiaoGou = "LJ1";
    static inline const std::string ChongZi = "LJ2";
    // The text has no digit, although the constant has one. It is also the beginning of "Tower2",
    // so compare whole names: a prefix test for Tower1 would accept Tower2 as well.
    static inline const std::string Tower1 = "Tower";
    static inline const std::string Tower2 = "Tower2";
    static inline const std::string LongQi1 = "LongQi1";
    static inline const std::string LongQi2 = "LongQi2";
    // The number is padded to two digits. A name built from a counter needs the zero, "FJ09" and
    // not "FJ9", and with it the names sort in number order, "FJ09" before "FJ10".
    static inline const std::string FJ01 = "FJ01";
    static inline const std::string FJ02 = "FJ02";
    static inline const std::string FJ03 = "FJ03";
    static inline const std::string FJ04 = "FJ04";
    static inline const std::string FJ05 = "FJ05";
    static inline const std::string FJ06 = "FJ06";
    static inline const std::string FJ07 = "FJ07";
    static inline const std::string FJ08 = "FJ08";
    static inline const std::string FJ09 = "FJ09";
    static inline const std::string FJ10 = "FJ10";
    static inline const std::string FJ11 = "FJ11";
    static inline const std::string FJ12 = "FJ12";
    static inline const std::string FJ13 = "FJ13";
    static inline const std::string FJ14 = "FJ14";
    static inline const std::string FJ15 = "FJ15";
};

/// Results of requests, as the server numbers them.
class ResponseSuccessTypeDefine {
public:
    // The numbers have to agree with the server, so none can be moved here alone. 19 and 29 are
    // not listed, and a switch over this group should expect values it does not know.
    static constexpr int GET_REWARD = 1;
    static constexpr int BUY_GOLD = 2;
    static constexpr int CHANGE_NAME = 3;
    static constexpr int FRIEND_ADD_TEAM = 4;
    static constexpr int GET_EMAIL_INFO = 5;
    static constexpr int LEARN_TIANFU = 6;
    // Being in this group does not mean that a request succeeded: this value and
    // BATTLE_SERVER_ERROR at 26 are named as errors among the results.
    static constexpr int JIHUOMA_ERROR = 7;
    static constexpr int CHANGE_PASSWORD = 8;
    static constexpr int BUY_SUCCESS = 9;
    static constexpr int ADD_FRIEND = 10;
    static constexpr int JINGYAN = 11;
    static constexpr int CHOUJIANG = 12;
    static constexpr int BUY_BATTLE_EQUIP_SUCCESS = 13;
    static constexpr int SELL_BATTLE_EQUIP_SUCCESS = 14;
    static constexpr int SHIP_UP_SUCCESS = 15;
    static constexpr int LOOK_FRIEND = 16;
    static constexpr int GET_FUWEN = 17;
    static constexpr int FENJIE_FUWEN = 18;
    static constexpr int CHONGZHI = 20;
    static constexpr int GROUP = 21;
    static constexpr int BATTLE_REWARD = 22;
    static constexpr int HERO_STAR = 23;
    static constexpr int FENGHAO = 24;
    static constexpr int YISHIYONG = 25;
    static constexpr int BATTLE_SERVER_ERROR = 26;
    static constexpr int BATTLE_WUJING_REWARD = 27;
    static constexpr int LINGDI = 28;
    // The eight PAY_ results fill 30 to 37 without a gap, so a range test finds them all. CHONGZHI
    // at 20 and BUY_SUCCESS at 9 lie outside that range and need a test of their own.
    static constexpr int PAY_JIJIN = 30;
    static constexpr int PAY_YUEKA = 31;
    static constexpr int PAY_ZSK = 32;
    static constexpr int PAY_LEIJIXIAOFEI = 33;
    static constexpr int PAY_SHOUCHONG = 34;
    static constexpr int PAY_MEIRICHONG = 35;
    static constexpr int PAY_XIAOFEI = 36;
    static constexpr int PAY_RANK = 37;
};
