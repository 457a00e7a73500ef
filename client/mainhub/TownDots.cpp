/*
 * Lists the town's buildings with what is needed to keep their dots up to date. Each row ties a
 * method of the main panel to a method and a flag of the lower bar, together with the messages
 * after which both may have changed. The table holds pointers to members and no objects, so its
 * user supplies the two panels and does the listening.
 */
#include "client/mainhub/TownDots.h"

#include "client/core/constants/GameEventTypeDefine.h"
#include "client/mainhub/MainDownPanel.h"
#include "client/mainhub/MainPanel.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"

namespace {
using Town = MainPanel;
using Bar = MainDownPanel;
}

// The order within a row is that of the struct's fields: the building's method, the bar's method,
// the bar's flag, the messages. Both methods have the same form, but they belong to different
// classes, so swapping them does not compile; a flag from another row does, and would show the
// wrong building's state. Server opcodes and local events share one list of ints. A message may
// stand in several rows, as RESPONSE_ROLE_HERO_INFO does, so one message can concern several
// buildings. The vector is filled during static initialisation, so static initialisers in other
// source files must not rely on it.
const std::vector<TownDot> TownDot::all = {
    {&Town::UpdateLaXiangPt,
     &Bar::UpdateLaXiangPt,
     &Bar::ifLaXiang,
     {Opcodes::RESPONSE_PACKAGE, Opcodes::RESPONSE_LAXIANG, Opcodes::RESPONSE_LAXIANG_FUBEN}},
    {&Town::UpdateBossPt,
     &Bar::UpdateBossPt,
     &Bar::ifBoss,
     {Opcodes::RESPONSE_BOSS_DATA, Opcodes::RESPONSE_BOSS_ME_INFO}},
    {&Town::UpdateFuBenPt, &Bar::UpdateFuBenPt, &Bar::ifFuBen, {Opcodes::RESPONSE_FUBEN_HUODONG}},
    {&Town::UpdateTeShuFuBenPt, &Bar::UpdateTeShuFuBenPt, &Bar::ifTeShuFuBen, {Opcodes::RESPONSE_FUBEN_TESHU}},
    {&Town::UpdateWuJinPt, &Bar::UpdateWuJinPt, &Bar::ifWuJin, {Opcodes::RESPONSE_WUJING}},
    {&Town::UpdateJJCPt, &Bar::UpdateJJCPt, &Bar::ifJJc, {Opcodes::RESPONSE_JJC_DATA}},
    {&Town::UpdateZhaoHuanPt, &Bar::UpdateZhaoHuanPt, &Bar::ifZhaoHuan, {Opcodes::RESPONSE_CHOUJIANG}},
    {&Town::UpdateTuJianPt,
     &Bar::UpdateTuJianPt,
     &Bar::ifTuJian,
     {Opcodes::RESPONSE_ROLE_HERO_INFO, Opcodes::RESPONSE_HERO_TUJIAN, Opcodes::RESPONSE_HERO_REMOVE}},
    {&Town::UpdateTanSuoPt,
     &Bar::UpdateTanSuoPt,
     &Bar::ifTanSuo,
     {Opcodes::RESPONSE_TANSUO, GameEventTypeDefine::UpdateTanSuoPt}},
    {&Town::UpdateShenQiPt,
     &Bar::UpdateShenQiPt,
     &Bar::ifShenQi,
     {Opcodes::RESPONSE_ROLE_INFO, Opcodes::RESPONSE_SHENQI}},
    {&Town::UpdateLianZhiPt,
     &Bar::UpdateLianZhiPt,
     &Bar::ifLianZhi,
     {Opcodes::RESPONSE_PACKAGE, Opcodes::RESPONSE_LIANZHI, GameEventTypeDefine::UpdateLianZhiTip}},
    {&Town::UpdateJueXingPt,
     &Bar::UpdateJueXingPt,
     &Bar::ifJueXing,
     {Opcodes::RESPONSE_ROLE_HERO_INFO, Opcodes::RESPONSE_ZHUANSHEN}},
    {&Town::UpdateXueZhanPt,
     &Bar::UpdateXueZhanPt,
     &Bar::ifXueZhan,
     {Opcodes::RESPONSE_XUEZHAN, Opcodes::RESPONSE_XUEZHAN_QUANMING, Opcodes::RESPONSE_XUEZHAN_BIWU,
      Opcodes::RESPONSE_XUEZHAN_EMAIL}},
    {&Town::UpdateMiGongPt,
     &Bar::UpdateMiGongPt,
     &Bar::ifMiGong,
     {Opcodes::RESPONSE_YUANZHENG_BUZHEN, Opcodes::RESPONSE_YUANZHENG}},
    {&Town::UpdateZhuZhanPt,
     &Bar::UpdateZhuZhanZhuChengPt,
     &Bar::ifZhuZhanZhuCheng,
     {Opcodes::RESPONSE_ZUZHAN, Opcodes::RESPONSE_ROLE_HERO_INFO}},
    {&Town::UpdateZuDuiPt,
     &Bar::UpdateZuDuiPt,
     &Bar::ifZuDui,
     {Opcodes::RESPONSE_GROUP_EVERYDAYTASK, Opcodes::RESPONSE_GROUP_INFO, Opcodes::RESPONSE_GROUP_LIST_INFO}},
    {&Town::UpdateJiaYuanPt, &Bar::UpdateJiaYuanPt, &Bar::ifJiaYuan, {Opcodes::RESPONSE_JIAYUAN}},
    {&Town::UpdateWeiMianZhanPt,
     &Bar::UpdateWeiMianZhanPt,
     &Bar::ifWeiMianZhan,
     {Opcodes::RESPONSE_WEIMIANZHAN_DATA, Opcodes::RESPONSE_WEIMIANZHAN_EMAIL, Opcodes::RESPONSE_WEIMIANZHAN_BIWU}},
};
