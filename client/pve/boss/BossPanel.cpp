/*
 * Holds the shared workings of the boss screens: periodic life requests, the chest, and the popups
 * for damage and skills. A subclass supplies its model through Attacks and its packet through
 * Request. Nothing is asked for periodically until the subclass calls Meet on its first answer;
 * from then on its later answers only refresh the chest, the attempts and the life.
 */
#include "client/pve/boss/BossPanel.h"

#include "client/battle/results/BossBattleDamagePanel.h"
#include "client/config/StaticBossBattlePool.h"
#include "client/config/StaticDataPool.h"
#include "client/config/StaticHeroPool.h"
#include "client/model/BattleModel.h"
#include "client/model/BossMeData.h"
#include "client/model/DataPool.h"
#include "client/net/StagePackets.h"
#include "client/prelude.h"
#include "client/pve/Challenge.h"
#include "client/pve/boss/BossInfoPanel.h"
#include "client/ui/WidgetTool.h"
#include "client/ui/popups/BoxInfoPanel.h"
#include "client/ui/rewards/Reward.h"

namespace {
constexpr int64_t RefreshMillis = 30'000;
}

// A subclass has to override this, as the methods below use the result without a null check.
Ref<BossMeData> BossPanel::Attacks() { return nullptr; }

void BossPanel::Request(int) {}

void BossPanel::BindButtons(Callback<void(Ref<Node>)> handler) {
    OnClick(handler, btnRank, btnBuZhen, btnRule, btnAttack, btnBox, btnInfo, btnDamage);
}

void BossPanel::OnFrame() {
    int64_t now = Data().GetServerTime();
    if (!ifUpdateHp || now - lastUpdate <= RefreshMillis) return;
    Request(BossPacket::GET_BOSS_DATA);
    // Stamped on sending, so a lost answer leads to the next request after the usual 30 seconds,
    // not to one each frame.
    lastUpdate = now;
}

void BossPanel::Meet(Ref<StaticBossBattleVo> row) {
    staticBossBattleVo = row;
    bl = ifUpdateHp = true;
    // The first answer has just brought the life, so the first refresh waits a full interval.
    lastUpdate = Data().GetServerTime();
    Tools::ClearTransFormChild(groupHero);
}

std::string BossPanel::BossName() {
    if (!staticBossBattleVo) return "";
    Ref<StaticHeroVo> hero = Tables().staticHeroPool->GetStaticDataVo(staticBossBattleVo->templateId);
    return hero ? hero->heroName : "";
}

int64_t BossPanel::RowHp() { return staticBossBattleVo ? staticBossBattleVo->hp : 0; }

void BossPanel::ShowChest() {
    // Fresh data ends the pending claim, so a chest that is still due can be claimed again.
    claiming.Close();
    bool due = Attacks()->ChestDue();
    eftTrans->Active(due);
    imgBox->GetNode()->Active(!due);
    WidgetTool::Light(imgBox, !Attacks()->todayReward);
}

void BossPanel::ShowAttemptsLeft() {
    attackTime->SetText(Tr("jingjichang0001") + "(" + Challenge::AttemptsText(Attacks()->canAttackTime) + ")");
}

int BossPanel::ChestFactor() { return Challenge::IsDoubled(Challenge::Bosses) ? 2 : 1; }

void BossPanel::TouchChest(int factor) {
    if (Attacks()->todayReward) return Tip(Tr("diqipi0021"));
    if (Attacks()->ChestDue()) {
        // While a claim is pending TryOpen fails, and repeated taps send nothing.
        if (claiming.TryOpen()) Request(BossPacket::GET_DAYLYREWARD);
        if (groupAnim) groupAnim->Active(false);
        return;
    }
    if (!staticBossBattleVo) return;
    std::vector<Reward> rewards = Reward::ParseAll(staticBossBattleVo->rewardLow);
    // With factor 2 a reward of 5 is previewed as 10; the claim itself sends no factor.
    for (Reward& reward : rewards) reward.count *= factor;
    if (Ref<BoxInfoPanel> preview = Panels().Open<BoxInfoPanel>()) preview->Create(Reward::Join(rewards));
}

void BossPanel::ShowDamage() {
    Ref<BossMeData> attacks = Attacks();
    RefList<BattleHero> fighters = NewList();
    for (int i = 0; i < attacks->heroIds->Count(); ++i) {
        Ref<BattleHero> fighter = New<BattleHero>();
        fighter->templeteId = attacks->heroIds->At(i);
        // The three lists run side by side by index. Where this one is shorter, the fighter keeps
        // its default damage.
        if (i < attacks->damages->Count()) fighter->damage = attacks->damages->At(i);
        if (i < attacks->recovers->Count()) fighter->recover = attacks->recovers->At(i);
        fighters->Add(fighter);
    }
    if (auto statistics = Panels().Open<BossBattleDamagePanel>()) statistics->CreateInfo(fighters);
}

void BossPanel::ShowSkills(bool withRules) {
    if (!staticBossBattleVo) return;
    Ref<BossInfoPanel> popup = Panels().Open<BossInfoPanel>();
    if (!popup) return;
    popup->Create(staticBossBattleVo);
    // The popup's rules button opens the world boss's rules, so the event boss, which has a rules
    // panel of its own, passes false.
    popup->btnRule->Active(withRules);
}
