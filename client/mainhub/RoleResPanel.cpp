/*
 * Fills a strip with the player's level, currencies, experience and power, and opens a panel for
 * each of its four buttons. OnStart ties the update methods to server messages and also calls them
 * once, since the data may have come before the strip was there. The values are read afresh from
 * the data pool at each update; only the last head id is kept, to spare loading the same icon
 * again. The daily dot sums up many flags of RedPointManager, and late in each frame the strip's
 * position is set against that of its parent.
 */
#include "client/mainhub/RoleResPanel.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticHeroPool.h"
#include "client/core/Notch.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/core/forms/AITool.h"
#include "client/core/resources/ResourceManager.h"
#include "client/hero/widgets/HeroStarComponent.h"
#include "client/mainhub/RedPointManager.h"
#include "client/model/BuZhenVo.h"
#include "client/model/DataPool.h"
#include "client/model/RoleVo.h"
#include "client/model/ZhuanShenModel.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"

#include <algorithm>
#include <iterator>

namespace {
using Op = Opcodes;
/// Messages that may change what is to do each day.
constexpr int daily[] = {Op::RESPONSE_EVERYDAYTASK,
                         Op::RESPONSE_FUBEN_TESHU,
                         Op::RESPONSE_FUBEN,
                         Op::RESPONSE_BOSS_DATA,
                         Op::RESPONSE_BOSS_ME_INFO,
                         Op::RESPONSE_JJC_DATA,
                         Op::RESPONSE_YUANZHENG,
                         Op::RESPONSE_CHONGZHI,
                         Op::RESPONSE_ACTIVE15,
                         Op::RESPONSE_ACTIVE30,
                         Op::RESPONSE_ZHANLING,
                         Op::RESPONSE_XINGSHOUJINGYAN,
                         Op::RESPONSE_ACTIVE7,
                         Op::RESPONSE_BOSS_HUODONG_DATA,
                         Op::RESPONSE_BOSS_HUODONG_ME_INFO,
                         Op::RESPONSE_BOSS_HUODONG_DATA2,
                         Op::RESPONSE_BOSS_HUODONG_ME_INFO2,
                         Op::RESPONSE_LAOQU_REWARD,
                         Op::RESPONSE_ZHENYINGZHAN,
                         Op::RESPONSE_MONIZHAN,
                         Op::RESPONSE_JIZI,
                         Op::RESPONSE_FRIEND_IFNO,
                         Op::RESPONSE_EMAIL};
using Flag = bool RedPointManager::*;
// One flag that is true is enough to light the daily dot. A flag added here also needs its message
// in the list above, or the dot will change only when some other message comes.
constexpr Flag dailyFlags[] = {
    &RedPointManager::blZhanLing,     &RedPointManager::blRenWu,          &RedPointManager::blShouChong,
    &RedPointManager::blYueKa,        &RedPointManager::blLeiChong,       &RedPointManager::blDati,
    &RedPointManager::blQianDao,      &RedPointManager::blActive15,       &RedPointManager::blActive30,
    &RedPointManager::blActive7,      &RedPointManager::blXinShouJingYan, &RedPointManager::blHuoDongBoss,
    &RedPointManager::blLaoQu,        &RedPointManager::blMoNiZhan,       &RedPointManager::blShuangMianHuoDongBoss,
    &RedPointManager::blZhenYingZhan, &RedPointManager::blJiZi,           &RedPointManager::blFriend,
    &RedPointManager::blYouXiang};
}

void RoleResPanel::OnCreate() {
    // A panel that has been set beforehand is kept.
    if (!panel) panel = GetNode()->Get<ClipPanel>();
    NotchFit();
}

void RoleResPanel::OnStart() {
    // The head is an Image, so its node is handed over; BtnClick compares with that same node.
    OnClick(Bind(this, &RoleResPanel::BtnClick), btnRiChang, btnAddGold, btnAddRmb, headIcon->GetNode());
    listening.Add(Op::RESPONSE_ROLE_INFO, Bind(this, &RoleResPanel::UpdateInfo));
    listening.Add(Op::RESPONSE_TIANFU, Bind(this, &RoleResPanel::UpdateZhanLi));
    listening.Add(Op::RESPONSE_BUZHEN, Bind(this, &RoleResPanel::UpdateZhanLi));
    listening.Add(Op::RESPONSE_ROLE_HERO_INFO, Bind(this, &RoleResPanel::UpdateZhanLi));
    listening.Add(GameEventTypeDefine::OnNotichChange, Bind(this, &RoleResPanel::OnNotichChange));
    // The update methods ignore their argument, so an empty value serves for the first drawing.
    UpdateInfo({});
    UpdateZhanLi({});
    UpdateRiChangPt({});
    for (int id : daily) listening.Add(id, Bind(this, &RoleResPanel::UpdateRiChangPt));
}

/// The bar keeps to the screen's upper end, wherever a notch puts its panel.
void RoleResPanel::OnLateFrame() { GetNode()->Position({0, -GetNode()->Parent()->Position().y}); }

void RoleResPanel::UpdateInfo(Value) {
    const RoleVo& role = *Data().roleVo;
    txtLevel->SetText("Lv." + std::to_string(role.level));
    // The icon is looked up only when the template changes. If the table has no row for the new
    // id, the old picture stays.
    if (role.templateId != lastHeadId)
        if (Ref<StaticHeroVo> hero = Tables().staticHeroPool->GetStaticDataVo(role.templateId))
            headIcon->SetPicture(ResourceManager::instance->GetHeroIcon(hero->icon));
    lastHeadId = role.templateId;
    txtRmb->SetText(AITool::ZipNumber(role.rmb));
    txtGold->SetText(AITool::ZipNumber(role.gold));
    txtXueJing->SetText(AITool::ZipNumber(role.xuejing));
    // The bar takes a share from 0 to 1: 50 of 200 gives 0.25. The cast keeps this from being a
    // whole-number division, and a nextExp of 0 gives an empty bar instead of a division by zero.
    imgExp->FillAmount(role.nextExp > 0 ? static_cast<float>(role.exp) / role.nextExp : 0);
    heroStarComponent->Create(Data().zhuanShenModel->zhuanshen);
}

void RoleResPanel::UpdateZhanLi(Value) { txtZhanLi->SetText(std::to_string(Data().buzhenVo->zhanli)); }

void RoleResPanel::UpdateRiChangPt(Value) {
    const RedPointManager& flags = *RedPointManager::Instance();
    // Each entry is a pointer to a member, read here from the one manager; the search ends at the
    // first flag that is set. The flags are taken as they stand, without being worked out anew.
    riChangPt->Active(
        std::any_of(std::begin(dailyFlags), std::end(dailyFlags), [&](Flag flag) { return flags.*flag; }));
}

// Applies the stored height at creation; later changes arrive through OnNotichChange with the
// height in the event.
void RoleResPanel::NotchFit() { Notch::Choose(Notch::StoredHeight()); }

void RoleResPanel::OnNotichChange(Value height) { Notch::Choose(height); }

void RoleResPanel::BtnClick(Ref<Node> clicked) {
    if (clicked == btnRiChang) Panels().Create(PANEL_ID::RiChangPanel);
    else if (clicked == btnAddGold) Panels().Create(PANEL_ID::AddGoldPanel);
    else if (clicked == btnAddRmb) Panels().Create(PANEL_ID::ChongZhiPanel);
    else if (clicked == headIcon->GetNode()) Panels().Create(PANEL_ID::SetPanel);
}
