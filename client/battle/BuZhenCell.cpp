/*
 * Draws one place of a formation and turns taps on it into requests to the server. With a hero
 * waiting in `nowChangeHero`, a tap puts him here; without one, a tap on a standing hero opens his
 * buttons, which take him out or train him. Nothing is moved locally after a request:
 * `BuZhenPanel` calls `Create` again when the answer arrives. The `ClickStage` event ends the
 * choice in the panel, so it is raised only once the waiting hero has been dealt with.
 */
#include "client/battle/BuZhenCell.h"

#include "client/battle/BuZhenPanel.h"
#include "client/config/StaticChuFaLiBaoPool.h"
#include "client/config/StaticDataPool.h"
#include "client/config/StaticHeroPool.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/hero/HeroPanel.h"
#include "client/hero/widgets/HeroLook.h"
#include "client/model/BuZhenVo.h"
#include "client/model/ChuFaLiBaoModel.h"
#include "client/model/DataPool.h"
#include "client/model/HeroModel.h"
#include "client/model/HeroVo.h"
#include "client/net/HeroPackets.h"
#include "client/prelude.h"
#include "client/shop/giftpack/GiftPacks.h"
#include "client/tasks/GuideManager.h"
#include "client/ui/audio/AudioManager.h"
#include "engine/ui/TouchArea.h"

namespace {
constexpr int offeredQuality = 5;
constexpr int formationOffer = 3;
}

void BuZhenCell::OnStart() {
    ::OnClick(Bind(this, &BuZhenCell::BtnClick), btnXiaZhen, btnPeiYang);
    ::OnClick(Bind(this, &BuZhenCell::ClickShangZhen), boxShangZhen);
    groupBtns->Active(false);
    FormationPlace::OnStart();
}

void BuZhenCell::Create(Ref<HeroVo> hero, Ref<StaticHeroVo> row, int sysId, Callback<void(Value)> cb) {
    nowHero = hero;
    staticHero = row;
    this->sysId = sysId;
    this->cb = cb;
    Show();
}

// An emptied place closes its buttons. Where a hero still stands they stay as they are, so a
// redraw does not close what the player has just opened.
void BuZhenCell::Show() {
    FormationPlace::Show();
    if (!nowHero) groupBtns->Active(false);
}

void BuZhenCell::ClickStage(Value sender) {
    FormationPlace::ClickStage(sender);
    groupBtns->Active(false);
}

void BuZhenCell::OnClick() {
    DragItem::OnClick();
    // A waiting hero comes before the one who stands here. If `PlaceHero` refuses, no `ClickStage`
    // is raised and the player can still pick another place.
    if (nowChangeHero) {
        if (PlaceHero()) Events().CallEvent(GameEventTypeDefine::ClickStage, GetNode());
    } else if (nowHero) {
        groupBtns->Active(true);
        cb(Ref<BuZhenCell>(this));
    } else {
        Events().CallEvent(GameEventTypeDefine::ClickStage, GetNode());
    }
}

void BuZhenCell::ClickShangZhen(Ref<Node>) {
    if (!nowChangeHero || !PlaceHero()) return;
    // This reads `nowChangeHero`, so it goes before the event that ends the choice.
    CheckChuFaLiBaoBuZhen();
    Events().CallEvent(GameEventTypeDefine::ClickStage, GetNode());
}

/// A second hero of this quality in the main formation brings an offer.
void BuZhenCell::CheckChuFaLiBaoBuZhen() {
    auto counts = [](const Ref<HeroVo>& hero) { return hero && HeroLook::ColorOf(hero) == offeredQuality; };
    if (!counts(nowChangeHero)) return;
    bool hasOne = false;
    // Entries of 0 and 1 are passed over. With entries 1, 0 and 7, only hero 7 can be the one who
    // already stands there.
    for (int index : *Data().buzhenVo->poses)
        if (index > 1 && counts(Data().heroModel->GetHero(index))) hasOne = true;
    if (!hasOne) return;

    Data().chuFaLiBaoModel->showChuFaLiBaoPanel = false;
    RefList<StaticChuFaLiBaoVo> packs = Tables().staticChuFaLiBaoPool->GetStaticDataListByType(formationOffer);
    if (!packs->IsEmpty()) GiftPacks::Start(packs->First()->id);
}

/// False when the main role stands here: he cannot be replaced.
bool BuZhenCell::PlaceHero() {
    if (nowHero && nowHero->isMainRole) {
        Tip(Tr("diqipi0053"));
        return false;
    }
    // Both callers have checked `nowChangeHero`. The sound and the greeting follow the request at
    // once and do not wait for the answer.
    Send<BuZhenPacket>(BuZhenPacket::SHANGZHEN, pos, nowChangeHero->index, sysId);
    AudioManager::instance->PlayYinXiao("46_ShangZhenSuccess");
    Welcome(nowChangeHero->templateId);
    return true;
}

// ---- the hero's buttons

void BuZhenCell::BtnClick(Ref<Node> clicked) {
    groupBtns->Active(false);
    if (!nowHero) return;
    // While the tutorial waits for a swap, its mask would cover the way back from the hero's panel.
    int step = GuideManager::Instance()->nowStep;
    // `BuZhenPanel::GuideAllows` restricts dragging in the same four steps, so the two lists have
    // to agree.
    if (step == 12 || step == 13 || step == 18 || step == 19) return Tip(Tr("yindao0004"));
    if (clicked == btnXiaZhen) RemoveHero(nowHero);
    else if (clicked == btnPeiYang) TrainHero(nowHero);
}

void BuZhenCell::RemoveHero(Ref<HeroVo> hero) {
    if (hero->isMainRole) return Tip(Tr("dishiwupi0013"));
    Send<BuZhenPacket>(BuZhenPacket::XIAZHEN, pos, hero->index, sysId);
    Events().CallEvent(GameEventTypeDefine::BuZhenDown, pos);
}

void BuZhenCell::TrainHero(Ref<HeroVo> hero) {
    // In the main formation the main role is trained on a page of the main menu; in the others he
    // gets the hero panel like everyone else.
    if (hero->isMainRole && sysId == BuZhenPacket::ID_NORMAL)
        return Events().CallEvent(GameEventTypeDefine::ChangeMainMenu, 3);
    if (auto panel = HeroPanel::OpenAbove(BuZhenPanel::HeroPanelLayer(sysId))) panel->Create(hero, pos, true, sysId);
}
