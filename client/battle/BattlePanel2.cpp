/*
 * Frames one replayed battle with its title, background, boss life, round banner and buttons.
 * Create() hands the battle to the inner stage, then ShowView() dresses the screen by battle type.
 * From there on events drive it: life reports reach ChangeHp(), and round reports reach
 * ShowRound(), which in time brings in the skip button. The counter `wujinTiaoZhan10` and the flag
 * `inFuBenBattle` in the shared data link this screen with the result panel, which reads both to
 * decide whether the screen closes or stays for another fight.
 */
#include "client/battle/BattlePanel2.h"

#include "client/arena/bloodwar/XueZhanJJCPanel.h"
#include "client/battle/BattlePanel.h"
#include "client/battle/replay/BattleRound.h"
#include "client/battle/replay/BossHpBar.h"
#include "client/campwar/comments/ZhenYingZhanDanMuView.h"
#include "client/config/StaticDataPool.h"
#include "client/config/StaticHeroPool.h"
#include "client/core/TimeLine.h"
#include "client/core/constants/BattleTypeDefine.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/core/forms/LanguageTool.h"
#include "client/core/resources/ResourceManager.h"
#include "client/model/BattleModel.h"
#include "client/model/DataPool.h"
#include "client/model/UIDataModel.h"
#include "client/prelude.h"
#include "client/pve/dungeon/WuJinPanel.h"
#include "client/stage/BossSeries.h"
#include "client/stage/StageRules.h"

#include <limits>

namespace {
using Kind = BattleTypeDefine;

constexpr int64_t LifeOfLayer = 500000;
constexpr float ButtonY = -800;
constexpr float ButtonBeside = 87;

// An empty title tells ShowView() to leave the label as it is; types without a case get one.
std::string TitleOf(const BattleModel& battle) {
    switch (battle.battleType) {
        case Kind::EVERYDAY_FUBEN: return LanguageTool::GetFuBenName(Data().fubenhuodongNow);
        case Kind::WUJIN: return Tr("wujin0009", battle.param);
        case Kind::JJC: return Tr("zhucheng0024");
        case Kind::BOSS: return Tr("zhucheng0020");
        case Kind::TESHUFUBEN: return LanguageTool::GetTeShuFuBenName(Data().fubenhuodongNow);
        case Kind::BOSSHUODONG: return Tr("diwupi0063");
        case Kind::LAXIANGFUBEN: {
            constexpr const char* rooms[] = {"diwupi0054", "laxiang0006", "laxiang0003"};
            // The setting counts from 1, so 1 picks the first name and 3 the last; 0 or 4 falls
            // outside the table and gives an empty title.
            int room = Data().nowlaxiangfuben - 1;
            return room >= 0 && room < std::ssize(rooms) ? Tr(rooms[room]) : "";
        }
        case Kind::QIECUO: return Tr("diwupi0064");
        case Kind::XUEZHAN: return Tr("diwupi0065");
        case Kind::XUEZHAN_BIWU: return Tr("diwupi0066", XueZhanJJCPanel::NowBattleType);
        case Kind::ZHUANSHENG: return Tr("diwupi0062");
        case Kind::YUANZHENG: return Tr("migong0029");
        case Kind::ZHENYINGZHAN: return Tr("dishiyipi0122");
        case Kind::SHUANGMIANBOSS: return Tr("dishiwupi0006");
        case Kind::WeiMianZhan: return Tr("dishiwupi0005");
        case Kind::WeiMianZhanJueZhan: return Tr("dishiwupi0484");
        default: return "";
    }
}

bool ShowsPercent(int type) { return type == Kind::BOSSHUODONG || type == Kind::SHUANGMIANBOSS; }

/// Empty where the template's own stays.
std::string BackgroundOf(const BattleModel& battle) {
    // Without a positive number there is no picture to name, and the battle goes on to the tests
    // below.
    if (battle.battleType == Kind::EVERYDAY_FUBEN && Data().fubenhuodongNow > 0)
        return "gamelevelMap/meiriMAP/everydayFB" + std::to_string(Data().fubenhuodongNow);
    // Only the last digit counts, so 7, 17 and 27 share picture 7, and 30 takes picture 0.
    if (battle.battleType == Kind::WUJIN) return "gamelevelMap/wujinMAP/wujinFB" + std::to_string(battle.param % 10);
    return battle.battleType == Kind::JJC || battle.IsAgainstBoss() ? "gamelevelMap/shijieMAP/BOSS" : "";
}

// ShowView() asks for this name in battles without a boss too, so an empty defending side or a
// hero without a table row must give an empty name.
std::string NameOfBoss(const BattleModel& battle) {
    Ref<BattleHero> boss = battle.defencer->heros->IsEmpty() ? nullptr : battle.defencer->heros->First();
    Ref<StaticHeroVo> row = boss ? Tables().staticHeroPool->GetStaticDataVo(boss->templeteId) : nullptr;
    return row ? row->heroName : "";
}

// Wants exactly two numbers: "5|2" gives 5 and 2, while "5" and "5|2|1" fail. `first` may already
// be written when the second field fails, so use the outputs only after a true result.
bool ReadPair(const Value& text, int64_t& first, int64_t& second) {
    std::vector<std::string> fields = Text::Split(text.ToText(), "|");
    return fields.size() == 2 && Number::TryLong(fields[0], first) && Number::TryLong(fields[1], second);
}
}

// Clear() comes first because the stage may still hold an earlier battle. ShowView() comes last
// because it reads the battle model back from the stage.
void BattlePanel2::Create(Ref<BattleModel> battle) {
    type = battle->battleType;
    battlePanel->Clear();
    battlePanel->SetRanderQ(GetNode());
    // A log without rounds ends at once, and its result has to know that there is a screen to close.
    Data().inFuBenBattle = true;
    battlePanel->SetBattleModel(battle);
    ShowView();
}

/// The boss tells its life while the stage is set up, before the first frame.
void BattlePanel2::SuperAwake() {
    listening.Add(GameEventTypeDefine::ChangeBossHp, Bind(this, &BattlePanel2::ChangeHp));
}

void BattlePanel2::OnStart() {
    // Opening this screen ends a boss series. Left() is asked before End(), so that the tip shows
    // only if something remained of it.
    if (BossSeries::Left() > 0) Tip(Tr("diwupi0060"));
    BossSeries::End();
    listening.Add(GameEventTypeDefine::ShowBattleRound, Bind(this, &BattlePanel2::ShowRound));
    OnClick(Bind(this, &BattlePanel2::BtnClick), btnSkip, btnLianXuTiaoZhanCancel, groupBuff,
            txtBattleSpeed->GetNode());
    Events().CallEvent(GameEventTypeDefine::Update_WUJING, this);
    Data().inFuBenBattle = true;
}

void BattlePanel2::Remove() {
    // The timer that hides the buff card hangs on this node and must not fire once the screen is
    // gone.
    TimeLine::GetInstance()->RemoveTimeEventByGameobject(GetNode());
    // From here on the result panel finds no battle screen to close.
    Data().inFuBenBattle = false;
    Events().CallEvent(GameEventTypeDefine::PnClose, this);
}

// Call this after Create(), since ShowView() hides the label again.
void BattlePanel2::ShowZhenYingZhanRound(int index) {
    battlePanel->zhenYingZhanRound = index;
    txtRound->GetNode()->Active(true);
    txtRound->SetText(Tr("dishiwupi0004", index));
}

void BattlePanel2::ShowView() {
    for (const Ref<Node>& node : {txtRound->GetNode(), groupKatuBuff, btnSkip, btnLianXuTiaoZhanCancel})
        node->Active(false);
    groupBuff->Active(type == Kind::WUJIN);
    danMuView->GetNode()->Active(type == Kind::ZHENYINGZHAN && ZhenYingZhanDanMuView::IsWanted());
    // Until Create() has run the type is -1 and there may be no battle model, which the lines
    // below dereference.
    if (type == -1) return;
    ShowSpeed();
    txtBuff1->SetText(std::to_string(WuJinPanel::LastBuff) + "%");
    bossHp->GetNode()->Active(battlePanel->battleModel->IsAgainstBoss());
    txtBossName->SetText(NameOfBoss(*battlePanel->battleModel));
    if (std::string title = TitleOf(*battlePanel->battleModel); !title.empty()) imgMap->SetText(title);
    if (std::string picture = BackgroundOf(*battlePanel->battleModel); !picture.empty())
        imgBg->SetPicture(ResourceManager::instance->GetBigPic(picture));
    if (type == Kind::WUJIN) ShowTowerRun();
    // Comes after ShowTowerRun(), which decides on the cancel button: the sign shows only while
    // that button does not.
    imgZhanDouZhong->Active(!btnLianXuTiaoZhanCancel->Active());
}

void BattlePanel2::ShowSpeed() {
    maxSpeed = StageRules::MaxScreenSpeed();
    txtBattleSpeed->GetNode()->Active(StageRules::Passed(8));
    txtBattleSpeed->SetText(std::to_string(Data().uiData->nowBattleSpeed));
}

// The counter includes the fight now on show. A value of 10 puts "(9)" before the text; 1 means
// that no further fight follows, so there is nothing to cancel and no button.
void BattlePanel2::ShowTowerRun() {
    int left = Data().uiData->wujinTiaoZhan10 - 1;
    if (left < 1) return;
    btnLianXuTiaoZhanCancel->Position({0, ButtonY, 0});
    btnLianXuTiaoZhanCancel->Active(true);
    numLianXu->SetText("(" + std::to_string(left) + ") " + Tr("tishi0002"));
}

void BattlePanel2::ShowRound(Value round) {
    int64_t kind = 0, number = 0;
    if (!ReadPair(round, kind, number) || kind == Kind::FUBEN) return;
    BattleRound::ShowBanner(groupRound, static_cast<int>(number));
    // The skip button comes with round 2 and then stays, so later rounds need only the banner.
    // MONIZHAN battles get the banner but not the button.
    if (number != 2 || kind == Kind::MONIZHAN) return;
    imgZhanDouZhong->Active(false);
    ShowSkip({});
}

// Alone, the button stands in the centre. With the cancel button up, the two move apart to -87 and
// 87.
void BattlePanel2::ShowSkip(Value) {
    bool beside = btnLianXuTiaoZhanCancel->Active();
    if (beside) btnLianXuTiaoZhanCancel->Position({-ButtonBeside, ButtonY, 0});
    btnSkip->Position({beside ? ButtonBeside : 0, ButtonY, 0});
    btnSkip->Active(true);
}

void BattlePanel2::CloseKaTu(Value) { groupKatuBuff->Active(false); }

void BattlePanel2::ChangeHp(Value life) {
    int64_t total = 0, left = 0;
    if (!battlePanel->battleModel->IsAgainstBoss() || !ReadPair(life, total, left)) return;
    // The first report builds the bar and sets its start without a transition; later ones only
    // move it to the new value.
    if (ifCreateHp) return bossHp->ChangeHp(left, 0.25f);
    // A total of 12,300,000 gives 24 layers, the rest being cut off, and less than 500,000 gives
    // 0. The limit keeps the cast to int in range.
    int64_t layers = std::min<int64_t>(total / LifeOfLayer, std::numeric_limits<int>::max());
    bossHp->Create(total, static_cast<int>(layers), ShowsPercent(type));
    bossHp->SetStart(left);
    ifCreateHp = true;
}

void BattlePanel2::BtnClick(Ref<Node> clicked) {
    if (clicked == btnSkip) {
        battlePanel->TiaoGuo();
        // Hidden at once, so that the same battle is not skipped twice.
        btnSkip->Active(false);
    } else if (clicked == groupBuff) {
        groupKatuBuff->Active(true);
        TimeLine::GetInstance()->AddTimeEvent(Bind(this, &BattlePanel2::CloseKaTu), 3, {}, GetNode());
    } else if (clicked == btnLianXuTiaoZhanCancel) {
        CancelTowerRun();
    } else if (clicked == txtBattleSpeed->GetNode()) {
        NextSpeed();
    }
}

// The fight on show goes on; only the run ends. With the counter at 0 the result panel neither
// closes by itself nor keeps this screen for a next fight.
void BattlePanel2::CancelTowerRun() {
    btnLianXuTiaoZhanCancel->Active(false);
    Data().uiData->wujinTiaoZhan10 = 0;
    Events().CallEvent(GameEventTypeDefine::WuJinLianXu, false);
    Tip(Tr("diwupi0061"));
    // The skip button may have stood beside the cancel button and now takes the centre.
    btnSkip->Position({0, ButtonY, 0});
}

void BattlePanel2::NextSpeed() {
    Data().uiData->StepBattleSpeed(maxSpeed);
    // The shared model picks the next level within `maxSpeed`, so the label reads the level back
    // instead of working it out.
    txtBattleSpeed->SetText(std::to_string(Data().uiData->nowBattleSpeed));
}
