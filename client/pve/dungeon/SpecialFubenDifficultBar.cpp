#include "client/pve/dungeon/SpecialFubenDifficultBar.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticSpecialFuBenPool.h"
#include "client/core/constants/ResourceType.h"
#include "client/core/forms/LanguageTool.h"
#include "client/model/DataPool.h"
#include "client/model/FubenTeShuModel.h"
#include "client/net/Opcodes.h"
#include "client/net/StagePackets.h"
#include "client/prelude.h"
#include "client/pve/Challenge.h"
#include "client/tasks/GuideManager.h"
#include "client/ui/PanelId.h"
#include "client/ui/WidgetTool.h"
#include "client/ui/audio/AudioManager.h"
#include "client/ui/rewards/DropItem.h"
#include "client/ui/rewards/RewardText.h"

namespace {
constexpr float BadgeGap = 31;
constexpr int GuidePanel = static_cast<int>(PANEL_ID::SpecialFuBenPanel);
}

void SpecialFubenDifficultBar::OnStart() {
    DungeonLevelBar::OnStart();
    OnClick(Bind(this, &SpecialFubenDifficultBar::ClickBtn), btnAttack, btnSaoDang);
    listening.Add(Opcodes::RESPONSE_FUBEN_TESHU, Bind(this, &SpecialFubenDifficultBar::Show));
    GuideManager::Instance()->AddGuideBtns(GuidePanel, btnAttack);
}

void SpecialFubenDifficultBar::OnDestroy() {
    DungeonLevelBar::OnDestroy();
    GuideManager::Instance()->RemoveGuideBtns(GuidePanel, btnAttack);
}

void SpecialFubenDifficultBar::Create(Value kind) {
    fubenType = kind.Convert<int>();
    Show({});
}

void SpecialFubenDifficultBar::Show(Value) {
    WidgetTool::SetTappable(btnAttack, true);
    FubenTeShuModel& dungeons = *Data().fubenTeShuModel;
    buyTime = dungeons.getBuyTimesByType(fubenType);
    level = dungeons.getLevelByType(fubenType);
    time = dungeons.getTimesByType(fubenType);

    Ref<StaticSpecialFubenVo> cleared = Tables().staticSpecialFuBenPool->GetStaticDataVo(fubenType, level);
    vo = Tables().staticSpecialFuBenPool->GetStaticDataVo(fubenType, level + 1);
    if (!vo) vo = cleared;
    if (!vo) return WarnOfMissingLevel();
    ShowLevel(vo, txtNanDu, iconDrop);
    txtFirst->Active(vo->level > level);
    groupLast->Active(cleared && level != 0);
    if (groupLast->Active()) ShowLevel(cleared, txtNanDuLast, iconDropLast);
    ShowBadges(Challenge::IsDoubled(Challenge::SpecialDungeons), BadgeGap);
}

void SpecialFubenDifficultBar::ShowLevel(Ref<StaticSpecialFubenVo> row, Ref<Label> name, Ref<DropItem> icon) {
    name->SetText(Tr("fuben0006") + " " + std::to_string(row->level));
    icon->Create(RewardText::First(row->firstDrop));
    WidgetTool::SetTappable(icon->GetNode(), icon->itemType != ResourceType::DROP_COMMONITEM);
}

void SpecialFubenDifficultBar::ClickBtn(Ref<Node> clicked) {
    if (clicked->Name() == "txtTime") return OfferAttempts(Bind(this, &SpecialFubenDifficultBar::OnBuyConfirm));
    if (!vo || !HasAttempt()) return;
    if (clicked == btnAttack) Attack();
    else if (clicked == btnSaoDang)
        Confirm(Tr("dishiwupi0028"), Bind(this, &SpecialFubenDifficultBar::OnSaoDangConfirm));
}

void SpecialFubenDifficultBar::Attack() {
    Send<FuBenTeShuPacket>(fubenType, FuBenTeShuPacket::Operate_Attack);
    BeginFight(LanguageTool::GetTeShuFuBenName(fubenType) + std::to_string(vo->level));
}

void SpecialFubenDifficultBar::OnSaoDangConfirm(Value) {
    Send<FuBenTeShuPacket>(fubenType, FuBenTeShuPacket::Operate_SaoDang);
    AudioManager::instance->PlayYinXiao("25_ContinuousChallenge");
}

void SpecialFubenDifficultBar::OnBuyConfirm(Value count) { BuySpecial(fubenType, count.Convert<int>()); }
