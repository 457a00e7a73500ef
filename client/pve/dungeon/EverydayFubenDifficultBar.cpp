#include "client/pve/dungeon/EverydayFubenDifficultBar.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticFuBenPool.h"
#include "client/core/constants/ResourceType.h"
#include "client/core/forms/LanguageTool.h"
#include "client/core/resources/ResourceManager.h"
#include "client/model/DataPool.h"
#include "client/model/FubenHuoDongModel.h"
#include "client/model/LaoQuVo.h"
#include "client/net/Opcodes.h"
#include "client/net/StagePackets.h"
#include "client/prelude.h"
#include "client/pve/Challenge.h"
#include "client/tasks/GuideManager.h"
#include "client/ui/PanelId.h"
#include "client/ui/WidgetTool.h"
#include "client/ui/rewards/DropItem.h"
#include "client/ui/rewards/Reward.h"

namespace {
constexpr int HerbDungeon = 5;
constexpr int GuidePanel = static_cast<int>(PANEL_ID::EverydayFuBenPanel);
}

void EverydayFubenDifficultBar::OnStart() {
    DungeonLevelBar::OnStart();
    OnClick(Bind(this, &EverydayFubenDifficultBar::ClickBtn), btnAttack, btnSaoDang);
    listening.Add(Opcodes::RESPONSE_FUBEN_HUODONG, Bind(this, &EverydayFubenDifficultBar::Show));
    GuideManager::Instance()->AddGuideBtns(GuidePanel, btnAttack);
}

void EverydayFubenDifficultBar::OnDestroy() {
    DungeonLevelBar::OnDestroy();
    GuideManager::Instance()->RemoveGuideBtns(GuidePanel, btnAttack);
}

void EverydayFubenDifficultBar::Create(Value kind) {
    fubenType = kind.Convert<int>();
    Show({});
}

void EverydayFubenDifficultBar::Show(Value) {
    WidgetTool::SetTappable(btnAttack, true);
    FubenHuoDongModel& dungeons = *Data().fubenHuoDongModel;
    buyTime = dungeons.GetBuyTimeByType(fubenType);
    level = dungeons.GetLevelByType(fubenType);
    time = dungeons.GetTimeByType(fubenType);
    txtTime->SetText(Challenge::AttemptsText(time));

    Ref<StaticFuBenVo> cleared = Tables().staticFuBenPool->GetStaticDataVo(fubenType, level);
    vo = Tables().staticFuBenPool->GetStaticDataVo(fubenType, level + 1);
    if (!vo) vo = cleared;
    if (!vo) return WarnOfMissingLevel();
    ShowLevel(vo, txtNanDu, iconDrop);
    txtFirst->Active(vo->level > level);
    groupLast->Active(cleared && vo->level != 1);
    if (groupLast->Active()) ShowLevel(cleared, txtNanDuLast, iconDropLast);
    ShowBadges(Challenge::IsDoubled(Challenge::DailyDungeons), 0);
}

void EverydayFubenDifficultBar::ShowLevel(Ref<StaticFuBenVo> row, Ref<Label> name, Ref<DropItem> icon) {
    name->SetText(Tr("fuben0006") + " " + std::to_string(row->level));
    std::vector<Reward> rewards = Reward::ParseAll(row->firstDrop);
    if (rewards.empty()) return icon->Create("");
    Reward first = rewards.front();
    if (first.type == ResourceType::DROP_ROLE_EXP) first.count = Challenge::Raised(first.count, Data().laoquVo->addExp);
    icon->Create(first.ToText());
    if (fubenType == HerbDungeon) icon->icon->SetPicture(ResourceManager::instance->GetPublicIcon("yaocao"));
}

void EverydayFubenDifficultBar::ClickBtn(Ref<Node> clicked) {
    if (clicked->Name() == "txtTime") return OfferAttempts(Bind(this, &EverydayFubenDifficultBar::OnBuyConfirm));
    if (!vo || !HasAttempt()) return;
    if (clicked == btnAttack) Attack();
    else if (clicked == btnSaoDang)
        Confirm(Tr("dishiwupi0028"), Bind(this, &EverydayFubenDifficultBar::OnSaoDangConfirm));
}

void EverydayFubenDifficultBar::Attack() {
    Send<FuBenHuoDongPacket>(FuBenHuoDongPacket::Operate_Attack, fubenType);
    BeginFight(LanguageTool::GetFuBenName(fubenType) + std::to_string(vo->level));
}

void EverydayFubenDifficultBar::OnSaoDangConfirm(Value) {
    Send<FuBenHuoDongPacket>(FuBenHuoDongPacket::Operate_SaoDang, fubenType);
}

void EverydayFubenDifficultBar::OnBuyConfirm(Value count) { BuyDaily(fubenType, count.Convert<int>()); }
