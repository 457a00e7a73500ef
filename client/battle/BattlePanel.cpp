/*
 * Replays a fight from its log. SetBattleModel places the fighters, NextRound queues a round's
 * actions in runs, and NextRun hands them one by one to RunLogic, which plays a run-up strike or a
 * cast. Either way an effect calls Hit, Hit applies the logged changes, and timed steps lead back
 * to NextRun. acting holds the action on show, and steps that belong to another one drop out. The
 * replay ends through WaitResuet, either after the last round or early through TiaoGuo.
 */
#include "client/battle/BattlePanel.h"

#include "client/battle/replay/BaseSkillEffect.h"
#include "client/battle/replay/BattleHeroCell.h"
#include "client/battle/replay/TiBuPanel.h"
#include "client/battle/results/BattleEnd.h"
#include "client/config/StaticDataPool.h"
#include "client/config/StaticSkillPool.h"
#include "client/core/TimeLine.h"
#include "client/core/constants/BattleTypeDefine.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/core/resources/ResourceManager.h"
#include "client/mainhub/MainDownPanel.h"
#include "client/model/BattleModel.h"
#include "client/model/DataPool.h"
#include "client/model/EquipModel.h"
#include "client/model/UIDataModel.h"
#include "client/prelude.h"
#include "client/tasks/EnemyPosTipPanel.h"
#include "client/ui/PanelId.h"
#include "client/ui/audio/AudioManager.h"

#include <map>

namespace {
// This skill is shown as a run to the target and back. RunLogic casts the others from where the
// fighter stands.
constexpr int StrikeSkill = 61000001;
constexpr int Attackers = BattleModel::CAMP_ATTACK_ROLE;
constexpr int Defenders = BattleModel::CAMP_DEFENCE_ROLE;
constexpr int BossPos = 4;
constexpr float StrikeDistance = 120;
// Heights of the shaken stage, one per frame. They swing to both sides, shrink, and end on 0,
// which puts the stage back in place.
constexpr float zpArry[] = {-8, 8, -6, 6, -4, 4, -2, 2, 0};
constexpr const char* EffectFolder = "Effects/heroEffects/New/";
constexpr const char* PlainEffect = "basenormalattack";
constexpr const char* FallbackEffect = "hero000147Skill";

/// Where the effect of a skill ends: its `eftPlayType`.
enum Aim { EachEnemy = 1, EachAlly, OtherSide, OwnSide };

bool HasBossPlace(const BattleModel& battle) {
    if (battle.battleType != BattleTypeDefine::SHUANGMIANBOSS) return battle.IsAgainstBoss();
    // In this battle type the first defender's template decides. Without defenders the id is 0,
    // which matches neither.
    int first = battle.defencer->heros->IsEmpty() ? 0 : battle.defencer->heros->First()->templeteId;
    return first == 81000055 || first == 81000056;
}

/// On a few early stages a marker points at the enemy in the middle of the back row.
void MarkEnemy(int stage, const Ref<Node>& enemy) {
    if (stage != 6 && stage != 13 && stage != 35 && stage != 50) return;
    if (auto tip = Panels().Open<EnemyPosTipPanel>()) tip->Create(enemy, stage == 6 ? -1 : 3);
}

Ref<BaseSkillEffect> MakeEffect(const std::string& name, const Ref<Node>& parent) {
    std::string path = EffectFolder + name;
    Ref<Node> node = ResourceManager::instance->HasResource(path) ? Make(path, parent) : nullptr;
    Ref<BaseSkillEffect> effect = node ? node->Get<BaseSkillEffect>() : nullptr;
    // A template without the effect component is of no use, and its node would otherwise stay on
    // the stage.
    if (node && !effect) node->Destroy();
    return effect;
}
}

float BattlePanel::speed = 2;

float BattlePanel::timeScale() { return speed; }

void BattlePanel::timeScale(float level) {
    // Level 0 plays at speed 1 and level 1 at speed 2. Durations are divided by the speed, so the
    // level must stay above -1.
    speed = level + 1;
    Events().CallEvent(GameEventTypeDefine::BattleSpeedChange, Value());
}

void BattlePanel::OnCreate() { Data().uiData->GetNowBattleSpeed(); }

void BattlePanel::OnDestroy() {
    if (IsStageBoss()) {
        Events().CallEvent(GameEventTypeDefine::ShowGuanQia, this);
        // The second event is held back while the result panel is open. The manager itself may
        // already be gone when the screen is torn down.
        if (!UIManager::instance || !Panels().GetPanelById(PANEL_ID::BattleResultPanel))
            Events().CallEvent(GameEventTypeDefine::ShowGuanQiaMiaoShu, this);
    }
    ReleaseSpoils();
    Clear();
}

/// Won gear is held back until the result is shown. A screen that closes before that must not keep it.
void BattlePanel::ReleaseSpoils() {
    const bool heldBack = battleModel && (battleModel->battleType != BattleTypeDefine::FUBEN || IsStageBoss());
    if (heldBack && !Data().equipModel->hideItems->IsEmpty()) Data().equipModel->UseHide();
}

void BattlePanel::OnFrame() {
    if (!zp) return;
    // Nine frames use up the offsets. The tenth clears the flag and sets the index to 0, which
    // RunLogic takes as leave for a new shake.
    zp = zpIndex < std::ssize(zpArry);
    if (zp) GetNode()->Position({0, zpArry[zpIndex++], 0});
    else zpIndex = 0;
}

// Stacks the layers relative to the panel that hosts the battle: a host at 10 gives 11 for the
// stage, 12 for the camps, 14 for the front effects and 51 for the numbers. Fighters take their
// depth from pDepth when they are made, so this has to run before SetBattleModel.
void BattlePanel::SetRanderQ(Ref<Node> parentTs) {
    Ref<ClipPanel> host = parentTs->GetAbove<ClipPanel>();
    pDepth = host ? host->Depth() : 0;
    GetNode()->Get<ClipPanel>()->Depth(pDepth + 1);
    eftFullBackPanel->Depth(pDepth + 1);
    pnCamp->Depth(pDepth + 2);
    eftFullFrontPanel->Depth(pDepth + 4);
    numLayer->Get<ClipPanel>()->Depth(pDepth + 41);
    tibuPanel->ChangeDepth(pDepth + 42);
}

// The fighters of an earlier battle and its round counter are not reset here, so Clear must have
// run before a second model is set.
void BattlePanel::SetBattleModel(Ref<BattleModel> model) {
    battleModel = model;
    ended = false;
    BattleLog();
    // The fighters must stand before the first round starts, because its buffs look up their
    // cells.
    PlaceFighters();
    NextRound();
    tibuPanel->GetNode()->Active(model->ShowTiBu());
    tibuPanel->Create(model);
    if (model->battleType != BattleTypeDefine::BOSSHUODONG) return;
    if (Ref<BattleHeroCell> boss = GetHero(BossPos, Defenders)) boss->heroViewParent->Scale({0.8f, 0.8f, 0});
}

void BattlePanel::PlaceFighters() {
    for (int camp : {Attackers, Defenders}) {
        RefList<Node> places = camp == Attackers ? pos1Rects : pos2Rects;
        for (const Ref<BattleHero>& hero :
             *(camp == Attackers ? battleModel->attacker : battleModel->defencer)->heros) {
            // A hero without a place gets no cell. Log entries about it then find none in CellOf
            // and are passed over.
            if (hero->pos < 0 || hero->pos >= places->Count()) {
                Log::Warning("battle: there is no place " + std::to_string(hero->pos));
                continue;
            }
            bool atBossPos = camp == Defenders && hero->pos == BossPos;
            Vector3 place =
                atBossPos && HasBossPlace(*battleModel) ? Vector3{182, -554, 0} : places->At(hero->pos)->Position();
            Ref<Node> fighter = AddFighter(hero, camp, place, false)->GetNode();
            if (camp == Defenders && battleModel->IsAgainstBoss()) fighter->Scale({2.3f, 2.3f, 1});
            // For a stage boss fight the model's param is the stage number that MarkEnemy
            // compares.
            if (atBossPos && IsStageBoss()) MarkEnemy(battleModel->param, fighter);
        }
    }
}

Ref<BattleHeroCell> BattlePanel::AddFighter(Ref<BattleHero> hero, int camp, Vector3 place, bool substitute) {
    Ref<BattleHeroCell> cell = Make<BattleHeroCell>(camp == Attackers ? pnCamp1 : pnCamp2, place);
    // These fields are set ahead of Create, so that they are in place when the cell builds itself.
    cell->showTiBuEft = substitute;
    cell->startPoint = place;
    cell->onBossBar = battleModel->IsAgainstBoss();
    cell->Create(hero, GetHeroRenderQ(hero->pos), numLayer, pDepth + 45, flashingCurve, flashingColor);
    cells->Add(cell);
    return cell;
}

void BattlePanel::TiaoGuo() {
    if (!battleModel || ended) return;
    // The rest of the current round may still play behind the result. The flag stops the replay
    // when NextRound is reached.
    tiaoGuo = true;
    WaitResuet({});
}

void BattlePanel::Clear() {
    for (const Ref<BattleHeroCell>& cell : *cells)
        if (cell) cell->Leave();
    // Hit uses acting without a check, so the effects are cancelled and the timed steps removed
    // before acting is dropped.
    for (const Ref<BaseSkillEffect>& effect : *effects)
        if (effect) effect->Cancel();
    cells->Clear();
    effects->Clear();
    TimeLine::GetInstance()->RemoveTimeEventByGameobject(GetNode());
    acting = nullptr;
    nowRound = nowRun = 0;
    // A skip left over from this battle would make the next one stop at its first round.
    tiaoGuo = false;
}

Ref<BattleHeroCell> BattlePanel::GetHero(int pos, int camp) {
    // Both camps count their places from 0, so a position means nothing without its camp.
    return cells->Find([&](const Ref<BattleHeroCell>& cell) { return cell->mePos == pos && cell->meCamp == camp; });
}

Ref<BattleHeroCell> BattlePanel::CellOf(Ref<LogHero> entry) {
    return entry ? GetHero(entry->pos, entry->camp) : nullptr;
}

// Entries without a cell are left out, so the list can be shorter than the log's or empty.
Ref<List<Vector3>> BattlePanel::PlacesOf(RefList<LogHero> entries) {
    Ref<List<Vector3>> places = NewList();
    for (const Ref<LogHero>& entry : *entries)
        if (Ref<BattleHeroCell> cell = CellOf(entry)) places->Add(cell->GetNode()->Position());
    return places;
}

int BattlePanel::GetHeroRenderQ(int pos) {
    // The depths lie 5 apart but not in the order of the positions: position 1 gets 13 and
    // position 3 gets 8. An unknown position gets 0.
    constexpr int depths[] = {3, 13, 23, 8, 18, 28};
    return pos >= 0 && pos < std::ssize(depths) ? depths[pos] : 0;
}

void BattlePanel::NextRound() {
    acting = nullptr;
    // Returning without scheduling anything is what halts the replay. The flag is used up in the
    // same step.
    if (std::exchange(tiaoGuo, false)) return;
    if (nowRound >= battleModel->rounds->Count()) return WaitResuet({});
    // The counter has moved on before the event is sent, so the first round is announced as 1.
    Ref<BattleLogRound> round = battleModel->rounds->At(nowRound++);
    Events().CallEvent(GameEventTypeDefine::ShowBattleRound,
                       std::to_string(battleModel->battleType) + "|" + std::to_string(nowRound));

    std::map<std::pair<int, int>, int> earlier;  // a fighter's numbers come one after the other
    // Buffs that take effect at the start of the round are applied before its first action.
    for (const Ref<LogHero>& entry : *round->firstRunBuff)
        if (Ref<BattleHeroCell> cell = CellOf(entry))
            cell->UpdateBuff(entry->typeBuffs, entry->changeBuffs, entry->changeHps, entry->typeHps,
                             earlier[{entry->camp, entry->pos}]++);

    runs = NewList();
    // The actions in beSkillEfts play before the round's regular ones.
    for (const Ref<BattleLogCell>& action : *round->beSkillEfts) runs->Add(action);
    for (const Ref<BattleLogCell>& action : *round->cells) runs->Add(action);
    nowRun = 0;
    NextRun();
}

void BattlePanel::NextRun() {
    if (nowRun >= runs->Count()) NextRound();
    else RunLogic(runs->At(nowRun++));
}

/// An action that cannot be shown still takes effect, so that everybody ends with the life that the server reckoned.
void BattlePanel::RunLogic(Ref<BattleLogCell> action) {
    // Each action gets a new record, also when it repeats the last skill, so no strike data is
    // carried over from the action before.
    acting = New<BattleSkillData>();
    acting->logCell = action;
    acting->cell = CellOf(action->attacker);
    acting->staticSkill = Tables().staticSkillPool->GetStaticDataVo(action->skillId);
    if (!acting->staticSkill) Log::Warning("技能:" + std::to_string(action->skillId) + "不存在");
    if (!acting->staticSkill || !acting->cell) {
        // Attack or UseSkill would normally receive the attacker's own entry. Neither runs here,
        // so the entry is applied directly, and Hit takes care of the others.
        if (acting->cell) acting->cell->HelpFull(action->attacker, nullptr);
        Hit();
    } else if (action->skillId == StrikeSkill) {
        RunUp(acting->cell, action);
    } else {
        // A shake that is still running is left to finish instead of being started over.
        if (zpIndex == 0 && Data().ifShake) zp = true;
        After(0.01f, Bind(this, &BattlePanel::RunUseSkill), acting);
    }
}

/// Steps that were scheduled for another action do nothing.
bool BattlePanel::IsUnderWay(Ref<BattleLogCell> action) { return acting && acting->logCell == action; }

void BattlePanel::RunUp(Ref<BattleHeroCell> cell, Ref<BattleLogCell> action) {
    // The first enemy in the log that still has a cell is the one run at, though Hit later applies
    // the entries of all enemies.
    Ref<BattleHeroCell> target =
        CellOf(action->enemys->Find([this](const Ref<LogHero>& enemy) { return static_cast<bool>(CellOf(enemy)); }));
    if (!target) return NextRun();
    Ref<BattleAttackData> strike = New<BattleAttackData>();
    strike->cell = cell;
    strike->cell1 = target;
    strike->logCell = action;
    strike->nowPoint = cell->startPoint;
    strike->targetPoint = target->GetNode()->Position();
    // The striker halts in front of the target on its own side: a defender at x 200 is met at 80,
    // an attacker at x -200 at -80.
    strike->targetPoint.x += target->meCamp == Attackers ? StrikeDistance : -StrikeDistance;
    // Hit tells a strike from a cast by this field, and picks the way back to NextRun accordingly.
    acting->strike = strike;
    TweenPosition::Begin(cell->GetNode(), 0.1f / speed, strike->targetPoint);
    // The run lasts 0.1 and the blow comes at 0.15, both divided by the speed, so the fighter has
    // arrived before it strikes.
    After(0.15f, Bind(this, &BattlePanel::Step1), strike);
}

void BattlePanel::Step1(Value strike) {
    Ref<BattleAttackData> data = strike.As<BattleAttackData>();
    if (!IsUnderWay(data->logCell)) return;
    data->cell->Attack(data->logCell->attacker);
    // The plain effect goes to the places of both sides that the entry names, the own side first.
    Ref<List<Vector3>> ends = PlacesOf(data->logCell->selfs);
    Ref<List<Vector3>> enemies = PlacesOf(data->logCell->enemys);
    for (const Vector3& place : *enemies) ends->Add(place);
    if (Data().uiData->showSkillYinXiao && IsAudible())
        AudioManager::instance->PlayYinXiao(std::string("jinengyinxiao/"), std::string("zhujuePT"));
    PlayEffect(PlainEffect, nullptr, data->cell, ends);
}

void BattlePanel::RunUseSkill(Value cast) {
    Ref<BattleSkillData> data = cast.As<BattleSkillData>();
    if (!IsUnderWay(data->logCell)) return;
    data->cell->UseSkill(data->logCell->attacker);
    int aim = data->staticSkill->eftPlayType;
    Ref<List<Vector3>> ends = NewList();
    if (aim == EachEnemy || aim == EachAlly)
        ends = PlacesOf(aim == EachEnemy ? data->logCell->enemys : data->logCell->selfs);
    if (aim == OtherSide || aim == OwnSide)
        ends->Add(((aim == OwnSide) == (data->cell->meCamp == Attackers) ? camp1Eft : camp2Eft)->Position());
    // With skill effects turned off, the plain effect stands in, without sounds. It still has to
    // be played, because its hit moves the replay on.
    if (!Data().uiData->showSkillEft) PlayEffect(PlainEffect, nullptr, data->cell, ends);
    else PlayEffect(data->staticSkill->eftRes, IsAudible() ? data->staticSkill : nullptr, data->cell, ends);
}

/// The effect's hit drives the replay on, so one without a picture stands in when no template can be had.
void BattlePanel::PlayEffect(std::string name, Ref<StaticSkillVo> sounds, Ref<BattleHeroCell> cell,
                             Ref<List<Vector3>> ends) {
    Ref<Node> parent = cell->GetNode()->Parent();
    Ref<BaseSkillEffect> effect = MakeEffect(name, parent);
    if (!effect) effect = MakeEffect(FallbackEffect, parent);
    if (!effect) effect = Node::Make(name, parent)->Add<BaseSkillEffect>();
    while (!effects->IsEmpty() && !effects->First()) effects->RemoveAt(0);
    // The loop above drops vanished effects only from the front. One behind a living effect stays
    // in the list, which is why Clear tests each entry.
    effects->Add(effect);
    effect->Create(sounds, cell->meCamp, cell->renderQ, cell->GetNode()->Position(), ends, speed,
                   Bind(this, &BattlePanel::Hit), eftFullBackPanel->GetNode(), eftFullFrontPanel->GetNode(), nullptr);
}

// Applies the logged changes to everyone on the stage and schedules how the action ends. It needs
// acting to be set, whether it is called by an effect or straight from RunLogic.
void BattlePanel::Hit() {
    Ref<BattleLogCell> action = acting->logCell;
    for (const Ref<LogHero>& entry : *action->selfs)
        if (Ref<BattleHeroCell> cell = CellOf(entry))
            cell->HelpFull(entry, acting->strike ? nullptr : acting->staticSkill);
    for (const Ref<LogHero>& entry : *action->enemys)
        if (Ref<BattleHeroCell> cell = CellOf(entry)) cell->BeAttack(entry);
    // A strike ends through Step3 and ComeHome. A cast has no way back to run, so EndAction closes
    // it after 1 second, or 0.5 at speed 2, well after the substitutes have come in.
    if (acting->strike) return After(0.3f, Bind(this, &BattlePanel::Step3), acting->strike);
    After(0.3f, Bind(this, &BattlePanel::CheckTiBu), action);
    After(1, Bind(this, &BattlePanel::EndAction), action);
}

void BattlePanel::Step3(Value strike) {
    Ref<BattleAttackData> data = strike.As<BattleAttackData>();
    if (!IsUnderWay(data->logCell)) return;
    if (data->cell) TweenPosition::Begin(data->cell->GetNode(), 0.1f / speed, data->cell->startPoint);
    // Substitutions happen while the striker is on its way back, so they cost no extra time.
    CheckTiBu(data->logCell);
    After(0.1f, Bind(this, &BattlePanel::ComeHome), data);
}

/// Tweens stand still on a hidden stage, so the fighter is put home for good.
void BattlePanel::ComeHome(Value strike) {
    Ref<BattleAttackData> data = strike.As<BattleAttackData>();
    if (!IsUnderWay(data->logCell)) return;
    if (data->cell) {
        // A tween left enabled would go on when the stage is shown again and pull the fighter away
        // from its place.
        data->cell->GetNode()->Get<TweenPosition>()->Enabled(false);
        data->cell->GetNode()->Position(data->cell->startPoint);
    }
    NextRun();
}

void BattlePanel::EndAction(Value action) {
    if (IsUnderWay(action.As<BattleLogCell>())) NextRun();
}

void BattlePanel::CheckTiBu(Value action) {
    Ref<BattleLogCell> log = action.As<BattleLogCell>();
    if (!IsUnderWay(log)) return;
    for (const Ref<ChangeHeroLog>& change : *log->changeHeros) {
        Ref<BattleHero> substitute = battleModel->GetTiBuHero(change);
        Ref<BattleHeroCell> leaving = GetHero(change->pos, change->camp);
        if (substitute && leaving) {
            // Set before AddFighter, which derives the drawing depth from the hero's position.
            substitute->pos = leaving->mePos;
            leaving->Leave();
            // The old cell has to leave the list, or GetHero could still find it under the same
            // position and camp as the newcomer.
            cells->Remove(leaving);
            AddFighter(substitute, leaving->meCamp, leaving->startPoint, true);
        }
        // The substitutes' panel is told of the change even when nobody could be swapped on the
        // stage.
        tibuPanel->ChangeHero(change);
    }
}

void BattlePanel::BackScale(Ref<BattleSkillData> cast) {
    if (!cast->cell) return;
    float scale = static_cast<float>(cast->cell->scale);
    TweenScale::Begin(cast->cell->GetNode(), 0.12f / speed, {scale, scale, scale});
}

void BattlePanel::WaitResuet(Value) {
    // Both a skip and the end of the last round come here. The exchange lets the first one show
    // the result and turns later calls into nothing.
    if (!std::exchange(ended, true)) BattleEnd::Show(this);
}

bool BattlePanel::HasEnded() { return ended; }

void BattlePanel::BattleLog() { BattleEnd::Report(battleModel); }

void BattlePanel::After(float seconds, Callback<void(Value)> step, Value param) {
    // Seconds are meant for speed 1: 0.3 becomes 0.15 at speed 2. A later change of speed does not
    // touch steps already scheduled. Tying them to the node lets Clear remove them together.
    TimeLine::GetInstance()->AddTimeEvent(step, seconds / speed, param, GetNode());
}

bool BattlePanel::IsStageBoss() { return battleModel && BattleEnd::IsStageBoss(battleModel); }

/// Of the stage map only a boss fight that the player is looking at is heard.
bool BattlePanel::IsAudible() {
    if (battleModel->battleType != BattleTypeDefine::FUBEN) return true;
    // The instance is tested before it is asked, since the main bar may not exist.
    return IsStageBoss() && !Data().inFuBenBattle && MainDownPanel::instance && MainDownPanel::instance->IsOnRoad();
}
