#include "client/battle/BuZhenPanel.h"

#include "client/battle/BuZhenCell.h"
#include "client/config/StaticDataPool.h"
#include "client/config/StaticHeroPool.h"
#include "client/core/EventCenter.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/core/GameMain.h"
#include "client/core/Tools.h"
#include "client/model/BuZhenVo.h"
#include "client/model/DataPool.h"
#include "client/model/HeroModel.h"
#include "client/model/HeroVo.h"
#include "client/net/HeroPackets.h"
#include "client/tasks/GuideManager.h"
#include "client/ui/audio/AudioManager.h"
#include "client/ui/UIManager.h"

int BuZhenPanel::buzhenSysId = -1;

namespace {
/// So near to a place a hero has to be let go.
constexpr float dropDistance = 75;
}

void BuZhenPanel::Create(int sysId) {
    buzhenSysId = sysId;
    UpdateUpHero();
}

void BuZhenPanel::OnStart() {
    EventCenter::instance->AddListener(Opcodes::RESPONSE_BUZHEN, Bind(this, &BuZhenPanel::OnBuZhen));
    EventCenter::instance->AddListener(GameEventTypeDefine::BuZhenMove, Bind(this, &BuZhenPanel::BuZhenMove));
}

void BuZhenPanel::Remove() {
    EventCenter::instance->RemoveListener(Opcodes::RESPONSE_BUZHEN, Bind(this, &BuZhenPanel::OnBuZhen));
    EventCenter::instance->RemoveListener(GameEventTypeDefine::BuZhenMove, Bind(this, &BuZhenPanel::BuZhenMove));
}

void BuZhenPanel::OnBuZhen(Value) { UpdateUpHero(); }

void BuZhenPanel::UpdateUpHero() {
    Ref<List<int>> standing = DataPool::instance->buzhenVo->GetZhenRong(buzhenSysId);
    for (const Ref<BuZhenCell>& cell : *heroCells) {
        int index = standing->At(cell->pos);
        Ref<HeroVo> hero = index >= 1 ? DataPool::instance->heroModel->GetHero(index) : nullptr;
        Ref<StaticHeroVo> row =
            hero ? StaticDataPool::instance->staticHeroPool->GetStaticDataVo(hero->templateId) : nullptr;
        cell->Create(hero, row, buzhenSysId, Bind(this, &BuZhenPanel::ClickHero));
    }
}

void BuZhenPanel::ClickHero(Value opened) {
    for (const Ref<BuZhenCell>& cell : *heroCells)
        if (cell != opened.As<BuZhenCell>()) cell->groupBtns->Active(false);
}

/// The first place in order that is near enough takes the hero.
void BuZhenPanel::BuZhenMove(Value value) {
    Ref<BuZhenCell> dragged = value.As<BuZhenCell>();
    for (const Ref<BuZhenCell>& cell : *heroCells) {
        cell->groupBtns->Active(false);
        if (cell == dragged || Distance(cell->GetNode()->Position(), dragged->targetPoint) >= dropDistance) continue;
        if (GuideAllows(dragged->pos, cell->pos)) MoveHero(dragged, cell);
        else UIManager::instance->CreateTipsPanel("请跟随引导", 0);
        return;
    }
}

/// Some steps of the tutorial ask for one certain swap.
bool BuZhenPanel::GuideAllows(int from, int to) {
    int step = GuideManager::Instance()->nowStep;
    int first = std::min(from, to), second = std::max(from, to);
    if (step == 12 || step == 19) return first == 1 && second == 4;
    if (step == 13 || step == 18) return first == 0 && second == 3;
    return true;
}

void BuZhenPanel::MoveHero(Ref<BuZhenCell> from, Ref<BuZhenCell> to) {
    Ref<BuZhenPacket> pkt = New<BuZhenPacket>();
    pkt->operate = BuZhenPacket::SHANGZHEN;
    pkt->pos = to->pos;
    pkt->heroIndex = DataPool::instance->buzhenVo->GetZhenRong(buzhenSysId)->At(from->pos);
    pkt->id = buzhenSysId;
    GameMain::Send(pkt);
    EventCenter::instance->CallEvent(
        GameEventTypeDefine::BuZhenUp,
        New<List<int>>(std::initializer_list<int>{to->pos, from->nowHero->templateId, buzhenSysId}));
    Tools::CreateGameObject("Effects/BuZhenPanel/Shang_Zhen", to->shangZhenEftGroup, {}, {1, 1, 1});
    AudioManager::instance->PlayYinXiao("46_ShangZhenSuccess");
}
