/*
 * Runs the round of walking, meeting and asking for a fight. A group is drawn by weight from the
 * rows of the stage and put far ahead, UpdateFrame brings it nearer, and Meet stops the walk and
 * sends the request. From there events drive the map: GameLevelMap_Start sets it walking, and
 * ShowNextLevelTitle loads the stage and draws another group. The formation is redrawn apart from
 * this, whenever the hero or formation messages come.
 */
#include "client/stage/map/GameLevelMap.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticEnemyConfigVo.h"
#include "client/config/StaticGameLevelPool.h"
#include "client/core/FrameCenterManager.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/hero/reveal/HeroFirstGetManager.h"
#include "client/model/BuZhenVo.h"
#include "client/model/DataPool.h"
#include "client/model/FubenModel.h"
#include "client/model/HeroModel.h"
#include "client/model/RoleVo.h"
#include "client/model/UIDataModel.h"
#include "client/net/AnalyticsManager.h"
#include "client/net/Opcodes.h"
#include "client/net/StagePackets.h"
#include "client/prelude.h"
#include "client/stage/BossSeries.h"
#include "client/stage/StageRules.h"
#include "client/stage/map/MapHeroCell.h"
#include "client/stage/map/MapMoveComponent.h"

namespace {
using Event = GameEventTypeDefine;

constexpr int Slots = 6;
// Added to renderQ, so that figures overlap in a fixed order. By rising depth the slots run 0, 3,
// 1, 4, 2, 5.
constexpr int SlotDepths[Slots] = {3, 13, 23, 8, 18, 28};
const Vector3 FarAhead{1000, 0, 0};

void DestroyAll(const RefList<MapHeroCell>& cells) {
    for (const Ref<MapHeroCell>& cell : *cells) cell->Destroy();
    cells->Clear();
}

void PutInSlot(const Ref<MapHeroCell>& cell, int slot, const RefList<Node>& markers) {
    Vector3 place = markers->At(slot)->Position();
    // UpdateMeView finds the cell of a slot again by this number.
    cell->pos = slot;
    cell->ChangePos(place.x, place.y, place.z);
}
}

void GameLevelMap::OnStart() {
    listening.Add(Opcodes::RESPONSE_STARTPACKET_END, Bind(this, &GameLevelMap::Restart));
    listening.Add(Event::ShowNextLevelTitle, Bind(this, &GameLevelMap::ShowView));
    listening.Add(Event::GameLevelMap_Start, Bind(this, &GameLevelMap::StartMove));
    listening.Add(Event::GameLevelMap_Stop, Bind(this, &GameLevelMap::StopMove));
    listening.Add({Opcodes::RESPONSE_ROLE_HERO_INFO, Opcodes::RESPONSE_BUZHEN},
                  Bind(this, &GameLevelMap::UpdateMeView));
    listening.Add(Event::ResetGameLevelMap, Bind(this, &GameLevelMap::Reset));
    FrameCenterManager::instance->AddListener(GetNode(), Bind(this, &GameLevelMap::UpdateFrame));
    group2->Position(FarAhead);
}

void GameLevelMap::OnDestroy() {
    ListeningComponent::OnDestroy();
    // This listener was added to the frame manager and not through `listening`, so it is taken off
    // separately.
    FrameCenterManager::instance->RemoveListener(GetNode(), Bind(this, &GameLevelMap::UpdateFrame));
}

void GameLevelMap::StartMap(int renderQ) {
    // Kept because Restart comes without a value, and set first because the cells add it to their
    // depths.
    this->renderQ = renderQ;
    ShowView({});
    StartMove({});
    UpdateMeView({});
}

void GameLevelMap::Restart(Value) { StartMap(renderQ); }

void GameLevelMap::DestroyActive() {
    DestroyAll(pos1cells);
    DestroyAll(pos2cells);
}

// ---- what is shown

void GameLevelMap::ShowView(Value) { LoadStage(false); }
void GameLevelMap::Reset(Value) { LoadStage(true); }

void GameLevelMap::LoadStage(bool forced) {
    // Reads and clears the flag in one step, so a reconnect forces one full load and lets the
    // enemies approach again.
    if (std::exchange(GameMain::instance->reOnline, false)) mv = forced = true;
    UpdateVo(Tables().staticGameLevelPool->GetStaticDataVoRate(StageRules::Stage()), forced);
}

void GameLevelMap::UpdateVo(RefList<StaticGameLevelVo> rows, bool forced) {
    staticGameLevelVos = rows;
    if (!rows || rows->IsEmpty()) return;
    // Stages that share a picture keep the landscape as it has scrolled so far. The enemies are
    // drawn anew in either case.
    if (forced || rows->First()->icon != nowMapName) {
        nowMapName = rows->First()->icon;
        map0->Create(nowMapName, "shang");
        map1->Create(nowMapName, "");
        map2->Create(nowMapName, "xia");
        GetNode()->Position({});
    }
    UpdateEnemy();
}

void GameLevelMap::UpdateEnemy() {
    if (!staticGameLevelVos || !group2) return;
    int total = 0;
    // The boss row takes part only when its id lies below openLevel. The loop that draws skips no
    // row, so a boss row left out here has to stand after the others for the weights to fit.
    for (const Ref<StaticGameLevelVo>& row : *staticGameLevelVos)
        if (row->danci != StageRules::BossWave || row->id < Data().fubenModel->openLevel) total += row->outRate;
    int draw = Random::Int(0, total);
    for (const Ref<StaticGameLevelVo>& row : *staticGameLevelVos) {
        // Walks through the weights until the draw falls inside one. With 30, 50 and 20 and a draw
        // of 45, the first row leaves 15, and 50 > 15 picks the second. A row of weight 0 is
        // passed over.
        if (row->outRate > draw) {
            nowEnemy = row;
            UpdateEnemyView();
            group2->Position(FarAhead);
            return;
        }
        draw -= row->outRate;
    }
}

/// In a continuous challenge it is the boss who comes.
void GameLevelMap::UpdateEnemyView() {
    if (!group2 || !nowEnemy) return;
    DestroyAll(pos2cells);
    // Only the look changes: nowEnemy stays the drawn row, and Meet sends its id.
    Ref<StaticGameLevelVo> shown = BossSeries::Left() > 1 ? StageRules::BossRow(nowEnemy->id) : nowEnemy;
    for (int slot = 0; shown && slot < std::min(shown->enemys->Count(), Slots); ++slot) {
        Ref<StaticEnemyConfigVo> enemy = shown->enemys->At(slot);
        // A gap in the row leaves its slot empty, and the enemies after it keep their own places.
        if (!enemy) continue;
        Ref<MapHeroCell> cell = New<MapHeroCell>();
        cell->CreateEnemy(enemy->enemyHeroId, MapHeroCell::Enemies, group2, renderQ + SlotDepths[slot]);
        // Comes after the cell is built, since ChangePos moves only a figure and shadow that
        // exist.
        PutInSlot(cell, slot, pos2Rects);
        pos2cells->Add(cell);
    }
}

void GameLevelMap::UpdateMeView(Value) {
    if (!group1) return;
    Ref<List<int>> formation = Data().buzhenVo->poses;
    for (int slot = 0; slot < std::min(formation->Count(), Slots); ++slot) {
        // Cells are reused by slot, so a hero who stays in place keeps the figure and does not
        // start over with each message. A formation entry of zero or less means an empty slot.
        Ref<MapHeroCell> cell = pos1cells->Find([&](const Ref<MapHeroCell>& shown) { return shown->pos == slot; });
        if (formation->At(slot) <= 0) {
            if (cell) cell->Destroy();
            pos1cells->Remove(cell);
            continue;
        }
        if (!cell) pos1cells->Add(cell = New<MapHeroCell>());
        cell->Create(Data().heroModel->GetHero(formation->At(slot)), MapHeroCell::Heroes, group1,
                     renderQ + SlotDepths[slot]);
        PutInSlot(cell, slot, pos1Rects);
    }
}

// ---- walking

void GameLevelMap::Walk(bool walking) {
    // `mv` drives the enemies' approach, while each layer holds a flag of its own; both are set
    // here so that ground and enemies stop together.
    mv = walking;
    for (const Ref<MapMoveComponent>& layer : {map0, map1, map2}) layer->Move(walking);
}

void GameLevelMap::StartMove(Value) {
    Walk(true);
    Events().CallEvent(Event::ShowBattleRound, "-1");
    group1->Active(true);
    group2->Active(true);
}

void GameLevelMap::StopMove(Value) {
    group1->Active(false);
    group2->Active(false);
    Walk(false);
}

void GameLevelMap::UpdateFrame() {
    // Nothing approaches until the role has a name and a group has been drawn, because Meet reads
    // both the rows and nowEnemy.
    if (!mv || !Data().roleVo->IsNamed() || !staticGameLevelVos || !nowEnemy) return;
    // Cut to whole units as the layers do it, so at equal speed the group keeps pace with the
    // ground: 200 * 0.033 = 6.6 moves both by 6.
    group2->Position(group2->Position() - Vector3(std::trunc(Clock::Delta() * static_cast<float>(speed)), 0));
    // Signed, so that a very long frame cannot carry the enemies past the heroes.
    if (group2->Position().x - group1->Position().x <= static_cast<float>(wid)) Meet();
    else bl = false;
}

void GameLevelMap::Meet() {
    Walk(false);
    // A walk resumed with the same group still in reach meets it again in the next frame. `bl`
    // then keeps the series from being counted twice; it is cleared once the groups are apart.
    if (!std::exchange(bl, true)) BossSeries::CountDown();
    // This test follows the count-down and the one in UpdateEnemyView precedes it, hence >= 1 here
    // and > 1 there. If a count-down takes off one, 2 left shows the boss and fights it, and 1
    // left shows and fights the drawn group.
    if (BossSeries::Left() >= 1) {
        SendBossFight(nowEnemy->id, staticGameLevelVos->First()->name);
        Events().CallEvent(Event::LianXuTiaoZhan, this);
    } else {
        Events().CallEvent(Event::UpDateDangCi, nowEnemy->danci);
        Send<FuBenPacket>(nowEnemy->id, FuBenPacket::Operate_GuaJi, nowEnemy->danci);
    }
}

void GameLevelMap::SendBossFight(int stage, std::string name) {
    Send<FuBenPacket>(stage, FuBenPacket::Operate_Boss, StageRules::BossWave);
    HeroFirstGetManager::Instance()->delayStart = true;
    Data().uiData->lastBattleLogString = "主线" + name;
    AnalyticsManager::instance->BeginQuest(Data().uiData->lastBattleLogString);
}
