#include "client/battle/BuZhenPanel.h"

#include "client/battle/BuZhenCell.h"
#include "client/config/StaticHeroPool.h"
#include "client/hero/HeroDefine.h"
#include "client/hero/widgets/HeroLook.h"
#include "client/model/BuZhenVo.h"
#include "client/model/HeroModel.h"
#include "client/model/HeroVo.h"
#include "client/net/HeroPackets.h"
#include "client/prelude.h"
#include "client/tasks/GuideManager.h"
#include "client/ui/audio/AudioManager.h"

int BuZhenPanel::buzhenSysId = -1;

namespace {
/// So near to a place a hero has to be let go.
constexpr float dropDistance = 75;

/// Below 0 when the first is worth more; the material hero is worth least.
int CompareWorth(const Ref<HeroVo>& a, const Ref<HeroVo>& b) {
    auto worth = [](const Ref<HeroVo>& hero) {
        return std::tuple(hero->templateId != HeroDefine::Material, HeroLook::ColorOf(hero), hero->star);
    };
    auto first = worth(a), second = worth(b);
    return (first < second) - (first > second);
}
}

void BuZhenPanel::Create(int sysId) {
    buzhenSysId = sysId;
    UpdateUpHero();
}

void BuZhenPanel::OnStart() {
    listening.Add(Opcodes::RESPONSE_BUZHEN, Bind(this, &BuZhenPanel::OnBuZhen));
    listening.Add(GameEventTypeDefine::BuZhenMove, Bind(this, &BuZhenPanel::BuZhenMove));
}

void BuZhenPanel::Remove() { listening.RemoveAll(); }

void BuZhenPanel::OnBuZhen(Value) { UpdateUpHero(); }

void BuZhenPanel::UpdateUpHero() {
    Ref<List<int>> standing = Data().buzhenVo->GetZhenRong(buzhenSysId);
    for (const Ref<BuZhenCell>& cell : *heroCells) {
        int index = standing->At(cell->pos);
        Ref<HeroVo> hero = index >= 1 ? Data().heroModel->GetHero(index) : nullptr;
        Ref<StaticHeroVo> row = hero ? Tables().staticHeroPool->GetStaticDataVo(hero->templateId) : nullptr;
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
        else Tip("请跟随引导");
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
    Send<BuZhenPacket>(BuZhenPacket::SHANGZHEN, to->pos, Data().buzhenVo->GetZhenRong(buzhenSysId)->At(from->pos),
                       buzhenSysId);
    Events().CallEvent(GameEventTypeDefine::BuZhenUp,
                       New<List<int>>(std::initializer_list<int>{to->pos, from->nowHero->templateId, buzhenSysId}));
    Make("Effects/BuZhenPanel/Shang_Zhen", to->shangZhenEftGroup);
    AudioManager::instance->PlayYinXiao("46_ShangZhenSuccess");
}

int BuZhenPanel::SortHero(Ref<HeroVo> a, Ref<HeroVo> b) {
    int order = CompareWorth(a, b);
    return order != 0 ? order : b->templateId - a->templateId;
}

int BuZhenPanel::SortHero2(Ref<HeroVo> a, Ref<HeroVo> b) {
    int order = CompareWorth(b, a);
    return order != 0 ? order : b->templateId - a->templateId;
}
