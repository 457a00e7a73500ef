#include "client/battle/BuZhenCell.h"

#include "client/config/StaticChuFaLiBaoPool.h"
#include "client/config/StaticDataPool.h"
#include "client/config/StaticHeroPool.h"
#include "client/core/EventCenter.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/core/GameMain.h"
#include "client/core/resources/ResourceManager.h"
#include "client/core/Tools.h"
#include "client/core/forms/Tr.h"
#include "client/hero/HeroPanel.h"
#include "client/model/BuZhenVo.h"
#include "client/model/ChuFaLiBaoModel.h"
#include "client/model/DataPool.h"
#include "client/model/HeroModel.h"
#include "client/model/HeroVo.h"
#include "client/net/HeroPackets.h"
#include "client/net/ShopPackets.h"
#include "client/tasks/GuideManager.h"
#include "client/ui/audio/AudioManager.h"
#include "client/ui/GlobalDefine.h"
#include "client/ui/UIManager.h"
#include "engine/ui/TouchArea.h"

namespace {
constexpr int pressedDepth = 40;
/// A drag that is shorter still counts as a tap.
constexpr float dragTime = 0.2f;
constexpr int offeredQuality = 5;
constexpr int formationOffer = 3;
}

void BuZhenCell::OnCreate() { boxSelf = GetNode()->GetOrAdd<TouchArea>(); }

void BuZhenCell::OnStart() {
    DragItem::OnStart();
    for (const Ref<Node>& button : {btnXiaZhen, btnPeiYang})
        Listener::Of(button)->onClick = Bind(this, &BuZhenCell::BtnClick);
    Listener::Of(boxShangZhen->GetNode())->onClick = Bind(this, &BuZhenCell::ClickShangZhen);
    initPos = GetNode()->Position();
    EventCenter::instance->AddListener(Opcodes::RESPONSE_BUZHEN, Bind(this, &BuZhenCell::UpdateBuZhen));
    EventCenter::instance->AddListener(GameEventTypeDefine::BuZhenShangZhen, Bind(this, &BuZhenCell::BuZhenShangZhen));
    EventCenter::instance->AddListener(GameEventTypeDefine::ClickStage, Bind(this, &BuZhenCell::ClickStage));
    groupBtns->Active(false);
    Show();
}

void BuZhenCell::OnDestroy() {
    EventCenter::instance->RemoveListener(Opcodes::RESPONSE_BUZHEN, Bind(this, &BuZhenCell::UpdateBuZhen));
    EventCenter::instance->RemoveListener(GameEventTypeDefine::BuZhenShangZhen,
                                          Bind(this, &BuZhenCell::BuZhenShangZhen));
    EventCenter::instance->RemoveListener(GameEventTypeDefine::ClickStage, Bind(this, &BuZhenCell::ClickStage));
}

void BuZhenCell::Create(Ref<HeroVo> hero, Ref<StaticHeroVo> row, int sysId, Callback<void(Value)> cb) {
    nowHero = hero;
    staticHero = row;
    this->sysId = sysId;
    this->cb = cb;
    Show();
}

void BuZhenCell::Show() {
    heroView->GetNode()->Active(static_cast<bool>(nowHero));
    if (nowHero) {
        heroView->SetPicture(ResourceManager::instance->GetHeroIcon(staticHero->icon));
        SetDepth();
    } else {
        groupBtns->Active(false);
    }
    WaitForHero(false);
}

/// Those further down stand in front.
void BuZhenCell::SetDepth() { heroView->Depth(2 + 4 * pos); }

void BuZhenCell::WaitForHero(bool waits) {
    boxSelf->Enabled(!waits);
    boxShangZhen->Enabled(waits);
}

// ---- events

void BuZhenCell::UpdateBuZhen(Value) { Show(); }

void BuZhenCell::BuZhenShangZhen(Value hero) {
    nowChangeHero = hero.As<HeroVo>();
    WaitForHero(true);
}

void BuZhenCell::ClickStage(Value) {
    nowChangeHero = nullptr;
    groupBtns->Active(false);
    WaitForHero(false);
}

// ---- the finger

void BuZhenCell::OnPress(bool down) {
    DragItem::OnPress(down);
    if (down) heroView->Depth(pressedDepth);
    else SetDepth();
}

void BuZhenCell::OnDragStart() {
    DragItem::OnDragStart();
    EventCenter::instance->CallEvent(GameEventTypeDefine::DragDrop, true);
    EventCenter::instance->CallEvent(GameEventTypeDefine::ClickEquipItem, 8);
    startTime = Clock::Time();
    if (!nowChangeHero) ifMv = DataPool::instance->buzhenVo->GetZhenRong(sysId)->At(pos) != 0;
}

void BuZhenCell::OnDragMove(Vector2 step) {
    if (ifMv) DragItem::OnDragMove(step);
}

void BuZhenCell::OnDragRelease() {
    DragItem::OnDragRelease();
    EventCenter::instance->CallEvent(GameEventTypeDefine::DragDrop, false);
    ifMv = false;
    targetPoint = GetNode()->Position();
    GetNode()->Position(initPos);
    if (Clock::Time() - startTime >= dragTime) mv = true;
    EventCenter::instance->CallEvent(GameEventTypeDefine::BuZhenMove, Ref<BuZhenCell>(this));
}

void BuZhenCell::OnClick() {
    DragItem::OnClick();
    bool dragged = std::exchange(mv, false);
    if (nowChangeHero) {
        if (PlaceHero()) EventCenter::instance->CallEvent(GameEventTypeDefine::ClickStage, GetNode());
    } else if (!dragged && nowHero) {
        groupBtns->Active(true);
        cb(Ref<BuZhenCell>(this));
    } else {
        EventCenter::instance->CallEvent(GameEventTypeDefine::ClickStage, GetNode());
    }
}

void BuZhenCell::ClickShangZhen(Ref<Node>) {
    if (!nowChangeHero || !PlaceHero()) return;
    CheckChuFaLiBaoBuZhen();
    EventCenter::instance->CallEvent(GameEventTypeDefine::ClickStage, GetNode());
}

/// A second hero of this quality in the main formation brings an offer.
void BuZhenCell::CheckChuFaLiBaoBuZhen() {
    Ref<StaticHeroPool> heroes = StaticDataPool::instance->staticHeroPool;
    auto counts = [&](const Ref<HeroVo>& hero) {
        return heroes->GetStaticDataVo(hero->templateId)->color == offeredQuality;
    };
    if (!counts(nowChangeHero)) return;
    bool hasOne = false;
    for (int index : *DataPool::instance->buzhenVo->poses)
        if (index > 1 && counts(DataPool::instance->heroModel->GetHero(index))) hasOne = true;
    if (!hasOne) return;

    Ref<ChuFaLiBaoModel> offers = DataPool::instance->chuFaLiBaoModel;
    offers->showChuFaLiBaoPanel = false;
    Ref<List<Ref<StaticChuFaLiBaoVo>>> packs =
        StaticDataPool::instance->staticChuFaLiBaoPool->GetStaticDataListByType(formationOffer);
    if (packs->IsEmpty() || offers->progressingIDs->Contains(packs->First()->id)) return;
    Ref<ChuFaLiBaoPacket> pkt = New<ChuFaLiBaoPacket>();
    pkt->id = packs->First()->id;
    GameMain::Send(pkt);
    offers->showChuFaLiBaoPanel = true;
}

/// False when the main role stands here: he cannot be replaced.
bool BuZhenCell::PlaceHero() {
    int standing = DataPool::instance->buzhenVo->GetZhenRong(sysId)->At(pos);
    if (Ref<HeroVo> hero = standing ? DataPool::instance->heroModel->GetHero(standing) : nullptr;
        hero && hero->isMainRole) {
        UIManager::instance->CreateTipsPanel(Tr("diqipi0053"), 0);
        return false;
    }
    Ref<BuZhenPacket> pkt = New<BuZhenPacket>();
    pkt->operate = BuZhenPacket::SHANGZHEN;
    pkt->pos = pos;
    pkt->heroIndex = nowChangeHero->index;
    pkt->id = sysId;
    GameMain::Send(pkt);
    AudioManager::instance->PlayYinXiao("46_ShangZhenSuccess");
    Tools::CreateGameObject("Effects/BuZhenPanel/Shang_Zhen", shangZhenEftGroup, {}, {1, 1, 1});
    EventCenter::instance->CallEvent(GameEventTypeDefine::BuZhenUp,
                                     New<List<int>>(std::initializer_list<int>{pos, nowChangeHero->templateId, sysId}));
    return true;
}

// ---- the hero's buttons

void BuZhenCell::BtnClick(Ref<Node> clicked) {
    groupBtns->Active(false);
    int standing = DataPool::instance->buzhenVo->GetZhenRong(sysId)->At(pos);
    if (!standing) return;
    Ref<HeroVo> hero = DataPool::instance->heroModel->GetHero(standing);
    if (clicked == btnXiaZhen) RemoveHero(hero);
    else if (clicked == btnPeiYang) TrainHero(hero);
}

void BuZhenCell::RemoveHero(Ref<HeroVo> hero) {
    int step = GuideManager::Instance()->nowStep;
    if (step == 12 || step == 13 || step == 18 || step == 19)
        return UIManager::instance->CreateTipsPanel("请跟随引导", 0);
    if (hero->isMainRole) return UIManager::instance->CreateTipsPanel(Tr("dishiwupi0013"), 0);
    Ref<BuZhenPacket> pkt = New<BuZhenPacket>();
    pkt->operate = BuZhenPacket::XIAZHEN;
    pkt->pos = pos;
    pkt->heroIndex = hero->index;
    pkt->id = sysId;
    GameMain::Send(pkt);
    EventCenter::instance->CallEvent(GameEventTypeDefine::BuZhenDown, pos);
}

void BuZhenCell::TrainHero(Ref<HeroVo> hero) {
    if (hero->isMainRole && sysId == BuZhenPacket::ID_NORMAL)
        return EventCenter::instance->CallEvent(GameEventTypeDefine::ChangeMainMenu, 3);
    int layer = sysId == BuZhenPacket::ID_NORMAL
                    ? -99999
                    : GlobalDefine::GetLayerIndex(static_cast<int>(PANEL_ID::BuZhenPanel2));
    if (Ref<Node> opened = UIManager::instance->Create(static_cast<int>(PANEL_ID::HeroPanel), layer))
        opened->Get<HeroPanel>()->Create(hero, pos, true, sysId);
}
