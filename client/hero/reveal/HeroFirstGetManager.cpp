/*
 * Watches the figure hall for new entries and turns them into a chain of reveals. OnLaXiang finds
 * the new heroes, Welcome decides whether each is dropped, held back or queued, and ShowGetHero
 * opens a panel for the first in the queue. Closing that panel calls OnRevealClosed, which opens
 * the next one. The chain therefore lives on the callback given to each panel.
 */
#include "client/hero/reveal/HeroFirstGetManager.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticHeroPool.h"
#include "client/hero/HeroDefine.h"
#include "client/hero/reveal/HeroFirstGetPanel.h"
#include "client/model/DataPool.h"
#include "client/model/LaXiangModel.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"

Ref<HeroFirstGetManager> HeroFirstGetManager::_instance;

namespace {
bool IsOpen(PANEL_ID id) { return UIManager::instance && Panels().GetPanelById(id); }
// The panel for a lesser synthesis does not count, as it is never opened from this queue.
bool IsRevealing() { return IsOpen(PANEL_ID::HeroFirstGetPanel) || IsOpen(PANEL_ID::HeroFirstGetLiHuiPanel); }
}

Ref<HeroFirstGetManager> HeroFirstGetManager::Instance() {
    if (!_instance) _instance = New<HeroFirstGetManager>();
    return _instance;
}

void HeroFirstGetManager::Start() {
    delays->Clear();
    delayStart = false;
    // What the hall holds now is the baseline, so heroes owned before are not revealed.
    lastLaXiangCount = Data().laxiangModel->laxiangs->Count();
    // Removing first keeps a repeated Start from listening twice.
    Events().RemoveListener(Opcodes::RESPONSE_LAXIANG, Bind(this, &HeroFirstGetManager::OnLaXiang));
    Events().AddListener(Opcodes::RESPONSE_LAXIANG, Bind(this, &HeroFirstGetManager::OnLaXiang));
}

/// The queue stays, since its first reveal may be on the screen.
void HeroFirstGetManager::Destroy() {
    delays->Clear();
    delayStart = false;
    if (EventCenter::instance)
        Events().RemoveListener(Opcodes::RESPONSE_LAXIANG, Bind(this, &HeroFirstGetManager::OnLaXiang));
}

void HeroFirstGetManager::OnLaXiang(Value) {
    RefList<LaXiangVo> figures = Data().laxiangModel->laxiangs;
    // If the count goes from 10 to 12, entries 10 and 11 are welcomed. If the list got shorter,
    // the loop does not run and the smaller count becomes the new baseline.
    for (int i = std::exchange(lastLaXiangCount, figures->Count()); i < figures->Count(); ++i) {
        int templateId = figures->At(i)->id;
        if (Ref<StaticHeroVo> hero = Tables().staticHeroPool->GetStaticDataVo(templateId)) Welcome(hero);
        else Log::Error("the hero table has no row " + std::to_string(templateId));
    }
}

/// The synthesis, and whatever gives an sss hero outside the wish event, show their results themselves.
void HeroFirstGetManager::Welcome(Ref<StaticHeroVo> hero) {
    if (hero->color < HeroDefine::ColorA) return;
    bool sss = hero->color >= HeroDefine::ColorSSS;
    // Set before the return below, so the synthesis learns of an sss hero that is not queued here.
    if (sss) showSSSLiBao = true;
    if (sss && !IsOpen(PANEL_ID::XinYuanPanel)) return;
    if (delayStart) delays->Add(hero);
    else if (sss || !IsOpen(PANEL_ID::HeroHeChengPanel)) Enqueue(hero);
}

void HeroFirstGetManager::Enqueue(Ref<StaticHeroVo> hero) {
    if (!IsRevealing()) showList->Clear();  // the reveal that would go on with it went with its scene
    showList->Add(hero);
    // With more than one in the queue a reveal is already showing, and its closing brings up this
    // hero.
    if (showList->Count() == 1) ShowGetHero(hero);
}

RefList<StaticHeroVo> HeroFirstGetManager::RemoveDelays() {
    RefList<StaticHeroVo> held = delays->Copy();
    delays->Clear();
    return held;
}

int HeroFirstGetManager::ShowDelayHeroFirstGetPanel() {
    // Takes the held heroes out first, so a second call finds nothing and returns 0.
    RefList<StaticHeroVo> held = RemoveDelays();
    for (const Ref<StaticHeroVo>& hero : *held) Enqueue(hero);
    return held->Count();
}

void HeroFirstGetManager::Release() {
    delayStart = false;
    ShowDelayHeroFirstGetPanel();
}

void HeroFirstGetManager::ShowGetHero(Ref<StaticHeroVo> hero) {
    PANEL_ID id = hero->blLiHui ? PANEL_ID::HeroFirstGetLiHuiPanel : PANEL_ID::HeroFirstGetPanel;
    Ref<HeroFirstGetPanel> panel = UIManager::instance ? Panels().Open<HeroFirstGetPanel>(id) : nullptr;
    // Between two scenes nothing opens, and no closing would ever move the queue on.
    if (!panel) return showList->Clear();
    panel->Create(hero, Bind(this, &HeroFirstGetManager::OnRevealClosed));
}

void HeroFirstGetManager::OnRevealClosed(Value hero) {
    if (!hero) return;
    // A hero shown outside the queue is not in the list, but closing his panel still brings up
    // whoever waits there.
    showList->Remove(hero.As<StaticHeroVo>());
    if (!showList->IsEmpty()) ShowGetHero(showList->First());
}
