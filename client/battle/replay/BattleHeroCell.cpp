/*
 * Plays one fighter's share of a battle log. Create takes over the fighter's data and builds the
 * view; after that each action first books its changes of life and buffs, then plays an animation
 * that ends in Idle. nowHp is changed at once, while numbers and the bar follow through delayed
 * calls. Whether the fighter has fallen is tested in Idle and CheckHp, and Dead then either
 * revives him from logCell or sends him off the stage. Delays go through After, which ties them to
 * the node so that they can be dropped together.
 */
#include "client/battle/replay/BattleHeroCell.h"

#include "client/battle/BattlePanel.h"
#include "client/battle/SpineHeroView.h"
#include "client/battle/replay/FlyingNumbers.h"
#include "client/config/StaticBuffPool.h"
#include "client/config/StaticDataPool.h"
#include "client/config/StaticHeroPool.h"
#include "client/core/TimeLine.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/core/resources/ResourceManager.h"
#include "client/model/BattleModel.h"
#include "client/model/DataPool.h"
#include "client/model/UIDataModel.h"
#include "client/prelude.h"
#include "client/ui/audio/AudioManager.h"
#include "client/ui/effects/NormalEffect.h"

namespace {
constexpr int Bosses[] = {81000042, 81000050, 81000051, 81000052, 81000055, 81000056};

enum BuffChange { AddOne = 1, RemoveOne = 2, RemoveAll = 4 };
}

void BattleHeroCell::OnStart() {
    listening.Add(GameEventTypeDefine::BattleSpeedChange, Bind(this, &BattleHeroCell::BattleSpeedChange));
    BattleSpeedChange({});  // it may have changed while the stage was hidden
}

void BattleHeroCell::OnDestroy() {
    if (heroView) heroView->Destroy();
    // The waiting steps are bound to this cell and must not run after it is gone.
    TimeLine::GetInstance()->RemoveTimeEventByGameobject(GetNode());
    ListeningComponent::OnDestroy();
}

void BattleHeroCell::Create(Ref<BattleHero> obj, int rq, Ref<Node> nLayer, int rqPn, Curve curve, Color color) {
    hero = obj;
    mePos = obj->pos;
    meCamp = obj->camp;
    renderQ = rq;
    renderQPn = rqPn;
    numLayer = nLayer;
    flashingCurve = curve;
    flashingColor = color;
    nowHp = obj->hp;
    Show();
    WaitShow();
}

void BattleHeroCell::Show() {
    if (!hero) return;
    // No buffs are held at first, so this hides the icons.
    FlashBuff();
    staticHero = Tables().staticHeroPool->GetStaticDataVo(hero->templeteId);
    if (IsBoss()) {
        hp->GetNode()->Active(false);
        hpDi->GetNode()->Active(false);
        txtName->GetNode()->Active(!onBossBar);
        // A boss without a table row also gets 2. The name below is scaled by the inverse: 2 times
        // 0.5 leaves it at 1.
        scale = staticHero && staticHero->icon.find('A') != std::string::npos ? 1 : 2;
        GetNode()->Scale(Vector3{1, 1, 1} * static_cast<float>(scale));
        // The name keeps its size.
        txtName->GetNode()->Scale(Vector3{1, 1, 1} * (1.0f / static_cast<float>(scale)));
        ReportBossLife();
    }
    heroView = Make<SpineHeroView>(heroViewParent);
    heroView->GetNode()->Scale({0.8f, 0.8f, 0.8f});
    heroView->Create(hero->templeteId, -1, hero->pifuId);
    heroView->ChangeTimeScale(BattlePanel::timeScale());
    heroView->ChangeRanderQ(renderQ);
    hpPanel->Depth(renderQPn);
    if (meCamp == BattleModel::CAMP_DEFENCE_ROLE) {
        heroView->ChangeScale();
        hp->SpriteName("fill_red");
    }
    txtName->SetText(staticHero ? staticHero->heroName : "");
    ShowLife();
    // Goes through the life check, so a fighter who starts with no life leaves at once. The figure
    // must exist by now, as both Idle and Dead use it.
    Idle({});
    TiBuShangZhenEft();
}

Task BattleHeroCell::WaitShow() {
    co_await EndOfFrame();
    hpPanel->GetNode()->Active(true);
    eftPanel->Active(true);
}

void BattleHeroCell::Leave() {
    TimeLine::GetInstance()->RemoveTimeEventByGameobject(GetNode());
    GetNode()->Destroy();
}

// Has to be set before the fighter's life runs out, since Dead asks this action whether he is
// revived.
void BattleHeroCell::RunCell(Ref<BattleLogCell> action) { logCell = action; }

void BattleHeroCell::Attack(Ref<LogHero> logHero) {
    ChangeHp(logHero);
    PlayOnce("Attack01");
}

void BattleHeroCell::UseSkill(Ref<LogHero> logHero) {
    ChangeHp(logHero);
    PlayOnce("Attack02");
}

void BattleHeroCell::BeAttack(Ref<LogHero> logHero) {
    ChangeHp(logHero);
    // With fangtan set the fighter strikes back: he plays an attack and an effect in place of the
    // flinch and the flash.
    PlayOnce(logHero->fangtan ? "Attack02" : "BeAttack");
    if (logHero->fangtan) ShowEffect("yezhuren");
    else heroView->Flashing(0.3f, flashingCurve, flashingColor);
}

void BattleHeroCell::HelpFull(Ref<LogHero> logHero, Ref<StaticSkillVo>) {
    ChangeHp(logHero);
    // No animation is played here that would end in Idle, so the fall is tested directly.
    CheckHp({});
}

void BattleHeroCell::StartSkill() {}

void BattleHeroCell::ChangeHp(Ref<LogHero> logHero) {
    // The null lists make this call handle buffs only; life follows below, its numbers starting at
    // once and 0.15 seconds apart.
    UpdateBuff(logHero->typeBuffs, logHero->changeBuffs, nullptr, nullptr, 0);
    ApplyHp(logHero->changeHps, logHero->typeHps, 0, 0.15f);
    hpPanel->GetNode()->Active(true);
}

void BattleHeroCell::UpdateBuff(Ref<List<int>> typeBuffs, Ref<List<int>> changeBuffs, Ref<List<int64_t>> changeHps,
                                Ref<List<int>> typeHps, int wtTime) {
    if (changeHps && typeHps) {
        // With wtTime 3 the first number waits 0.3 seconds, and the others follow 0.1 apart.
        int count = ApplyHp(changeHps, typeHps, 0.1f * static_cast<float>(wtTime), 0.1f);
        After(0.1f * static_cast<float>(count + 1), Bind(this, &BattleHeroCell::CheckHp), {});
    }
    for (int i = 0; i < std::min(typeBuffs->Count(), changeBuffs->Count()); ++i)
        ChangeBuff(typeBuffs->At(i), changeBuffs->At(i));
    // Icons are redrawn once, after the whole list of changes.
    FlashBuff();
}

// Books all changes in nowHp now and only delays showing them, so the new life can be tested
// before the last number has flown. If the lists differ in length, the surplus is ignored.
int BattleHeroCell::ApplyHp(Ref<List<int64_t>> amounts, Ref<List<int>> kinds, float firstAfter, float apart) {
    int count = std::min(amounts->Count(), kinds->Count());
    for (int i = 0; i < count; ++i) {
        int kind = kinds->At(i);
        int64_t amount = std::max<int64_t>(amounts->At(i), 0);
        // Healing stops at initHp and damage at 0. At 90 of 100, a heal of 30 adds 10, yet the
        // number shown is the full 30.
        if (kind == LogHero::HPCHANGE_HUIFU || kind == LogHero::DEAD_HUIFU)
            nowHp += std::min(amount, hero->initHp - nowHp);
        else nowHp -= std::min(amount, nowHp);
        Ref<TimeListData> change = New<TimeListData>();
        change->datas->Add(kind);
        change->datas->Add(amount);
        After(firstAfter + apart * static_cast<float>(i), Bind(this, &BattleHeroCell::ShowChangeHpEft), change);
    }
    return count;
}

void BattleHeroCell::ChangeBuff(int typeBuff, int changeBuff) {
    Ref<StaticBuffVo> row = Tables().staticBuffPool->GetStaticDataVo(changeBuff);
    if (!row) return;
    int shown = buffTypes->IndexOf(changeBuff);
    // A buff that cannot stack is taken out and added anew when it comes again, so it moves to the
    // end of the icons with a count of 1. RemoveAll drops it whatever its count.
    bool goes = typeBuff == RemoveAll || (typeBuff == AddOne && !row->canDuiDie);
    // A count of 3 goes to 2 and the buff stays; a count of 1 goes to 0 and it is removed.
    if (shown >= 0 && typeBuff == RemoveOne) goes = --buffNums->At(shown) < 1;
    if (shown >= 0 && goes) {
        buffTypes->RemoveAt(shown);
        // Setting shown to -1 sends a renewed buff into the branch that adds a fresh entry. Both
        // lists lose the same index, as they are read in parallel.
        buffNums->RemoveAt(std::exchange(shown, -1));
    }
    // Only adding goes on from here. The list is never longer than the row of icons, so a new buff
    // that finds no free icon is not recorded.
    if (typeBuff != AddOne || buffTypes->Count() >= buffs->Count()) return;
    if (shown >= 0) {
        ++buffNums->At(shown);
    } else {
        buffTypes->Add(changeBuff);
        buffNums->Add(1);
    }
}

void BattleHeroCell::FlashBuff() {
    for (int i = 0; i < buffs->Count(); ++i) {
        buffs->At(i)->GetNode()->Active(i < buffTypes->Count());
        if (i >= buffTypes->Count()) continue;
        // The row is read unchecked, because ChangeBuff lets in only ids that have one.
        std::string icon = Tables().staticBuffPool->GetStaticDataVo(buffTypes->At(i))->icon;
        buffs->At(i)->SetPicture(ResourceManager::instance->GetPicRes("battleRes/buffIcons/" + icon));
    }
}

void BattleHeroCell::ShowChangeHpEft(Value change) {
    Ref<List<int64_t>> data = change.As<TimeListData>()->datas;
    // On a hidden stage numbers would pile up and all fly when it is shown.
    if (numLayer->ActiveInTree()) ShowNumber(static_cast<int>(data->At(0)), data->At(1));
    // Bar and boss report are brought up to date even when the number was skipped on a hidden
    // stage.
    ShowLife();
    if (IsBoss()) ReportBossLife();
}

void BattleHeroCell::ShowNumber(int kind, int64_t amount) {
    Vector3 place = GetNode()->Position();
    Ref<FlyingNumber> number;
    switch (kind) {
        case LogHero::HPCHANGE_Normal: number = Make<HpCutDown>(numLayer, place); break;
        case LogHero::HPCHANGE_CRI: number = Make<CriEft>(numLayer, place); break;
        case LogHero::HPCHANGE_HUIFU:
        case LogHero::DEAD_HUIFU: number = Make<HpUp>(numLayer, place); break;
        // A miss has an effect of its own and leaves number null, so no amount is shown.
        case LogHero::HPCHANGE_MISS: Make("Effects/battle/DodgyEft", numLayer, place); break;
    }
    if (number) number->Create(amount);
    if (kind != LogHero::DEAD_HUIFU) return;
    ShowEffect("shengguangfuhuo");
    if (Data().uiData->showSkillYinXiao)
        AudioManager::instance->PlayYinXiao(std::string("jinengyinxiao/"), std::string("shengguangfuhuo"));
}

void BattleHeroCell::ShowLife() {
    // A maximum of 0 gives an empty bar and not a division by zero; 30 of 120 gives 0.25.
    double share = hero->initHp > 0 ? static_cast<double>(nowHp) / static_cast<double>(hero->initHp) : 0;
    hp->GetNode()->Scale({static_cast<float>(std::clamp(share, 0.0, 1.0)), 1, 1});
}

void BattleHeroCell::ReportBossLife() {
    // Listeners get one text, for example "5000|1200": life at the start, then life now.
    Events().CallEvent(GameEventTypeDefine::ChangeBossHp, std::to_string(hero->startHp) + "|" + std::to_string(nowHp));
}

void BattleHeroCell::Idle(Value) {
    if (nowHp < 1) Dead();
    else heroView->ChangeAnimate("Idle");
}

void BattleHeroCell::CheckHp(Value) {
    if (nowHp < 1) Dead();
}

void BattleHeroCell::Dead() {
    // Life above 0 in the current action means he is revived: he keeps his place and the bar is
    // redrawn. Without an action he simply falls.
    if (int64_t revived = logCell ? logCell->GetHp(hero->numIndex) : 0; revived > 0) {
        nowHp = revived;
        return ShowLife();
    }
    heroView->ChangeAnimate("Idle");
    bool attacker = meCamp == BattleModel::CAMP_ATTACK_ROLE;
    // Places from 3 up take 0.1 seconds in either camp; below that, attackers take 0.15 and the
    // others 0.45.
    float seconds = mePos >= 3 ? 0.1f : attacker ? 0.15f : 0.45f;
    TweenPosition::Begin(GetNode(), seconds / BattlePanel::timeScale(),
                         startPoint + Vector3{attacker ? -500.0f : 500.0f, 100, 0});
    // After divides by the speed itself, so it gets the undivided time. At speed 2, 0.45 becomes
    // 0.225 for both the flight and the hiding, which therefore end together.
    After(seconds, Bind(this, &BattleHeroCell::Hide), {});
}

void BattleHeroCell::Hide(Value) { GetNode()->Active(false); }

void BattleHeroCell::TiBuShangZhenEft() {
    // The flag is cleared as it is read, so another Show does not repeat the entrance.
    if (std::exchange(showTiBuEft, false)) ShowEffect("tibushangzhen");
}

void BattleHeroCell::ChangeRanderQ(int rq) {
    renderQ = rq;
    if (!heroView) return;
    heroView->ChangeRanderQ(rq);
    // One above the figure; ShowEffect uses two above, so effects cover both.
    hpPanel->Depth(rq + 1);
}

void BattleHeroCell::BattleSpeedChange(Value) {
    if (heroView) heroView->ChangeTimeScale(BattlePanel::timeScale());
}

void BattleHeroCell::PlayOnce(std::string animation) {
    heroView->ChangeAnimate(animation);
    // Idle both restores the resting pose and notices a fall, so a beaten fighter finishes his
    // animation before he leaves.
    After(heroView->GetAnimDuration(animation), Bind(this, &BattleHeroCell::Idle), {});
}

void BattleHeroCell::ShowEffect(std::string name) {
    if (GetNode()->ActiveInTree()) New<NormalEffect>(name, eftPanel, 0.0f, 60.0f, 1.0f, renderQ + 2, 0);
}

void BattleHeroCell::After(float seconds, Callback<void(Value)> step, Value param) {
    // The speed is read when the step is scheduled. Passing the node is what lets Leave and
    // OnDestroy withdraw the step.
    TimeLine::GetInstance()->AddTimeEvent(step, seconds / BattlePanel::timeScale(), param, GetNode());
}

bool BattleHeroCell::IsBoss() { return std::ranges::count(Bosses, hero->templeteId) > 0; }
