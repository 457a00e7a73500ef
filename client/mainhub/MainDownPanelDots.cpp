/*
 * Decides when the page buttons carry a red dot. A flag is copied from Dots() into a field of the
 * bar, and the page's dot is then drawn from all of that page's copies together. Tables tie each
 * refresh method to its copy and to the messages that start it; StartDots registers them, and the
 * chains run them in table order until a flag is set. The town holds back its copies by stage,
 * while the main role and the formation hold back the drawing by level. The forge has no copies
 * and asks the equipment model.
 */
#include "client/mainhub/MainDownPanel.h"
#include "client/mainhub/RedPointManager.h"
#include "client/mainhub/TownDots.h"
#include "client/model/DataPool.h"
#include "client/model/EquipJianDingModel.h"
#include "client/model/FubenModel.h"
#include "client/model/HeroModel.h"
#include "client/model/OpenSystemModel.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/stage/StageRules.h"
#include "client/tasks/GuideTipPanel.h"

namespace {
using Bar = MainDownPanel;
using Refresh = void (Bar::*)(Value);

// Ties a refresh method to the copy it writes. The two must belong together, since RunUntilSet
// calls the one and then reads the other to decide whether to go on.
struct Step {
    Refresh refresh;
    bool Bar::*copy;
    std::vector<int> messages = {};  // at which it runs alone
};
// The order is the one in which UpdateZhuJuePoint looks. A step without messages gets no listener
// of its own and waits for a chain.
const Step mainRoleSteps[] = {
    {&Bar::UpdateZhuJueZhuangBeiStrengthPt, &Bar::ifZhuJueZhuangBeiStrength, {Opcodes::RESPONSE_EQUIP}},
    {&Bar::UpdateZhuJueZhuangBeiUpPt, &Bar::ifZhuJueZhuangBeiUp},
    {&Bar::UpdateZhuJueDanYaoPt, &Bar::ifZhuJueDanYao, {Opcodes::RESPONSE_PACKAGE}},
    {&Bar::UpdateZhuJueSkillPt, &Bar::ifZhuJueSkill},
    {&Bar::UpdateTianFuPt, &Bar::ifZhuJueTianFu, {Opcodes::RESPONSE_TIANFU}},
    {&Bar::UpdateZhuJueShenQi, &Bar::ifZhuJueShenQi, {Opcodes::RESPONSE_SHENQITASK, Opcodes::RESPONSE_MAIN_SHENQI}},
};
// A flag missing here would not light the formation's dot even if its copy were set, because
// UpdateHuoBan reads this table.
const Step formationSteps[] = {
    {&Bar::UpdateHuoBanJiBanPt, &Bar::ifHuoBanJiBan},
    {&Bar::UpdateHuoBanDanYaoPt, &Bar::ifHuoBanDanYao, {Opcodes::RESPONSE_PACKAGE}},
    {&Bar::UpdateHuoBaShengXingPt, &Bar::ifHuoBanShengXing},
    {&Bar::UpdateHuoBaShengJiePt, &Bar::ifHuoBanShengJie},
    {&Bar::UpdateHuoBanZhuangBeiStrengthPt, &Bar::ifHuoBanZhuangBeiStrength},
    {&Bar::UpdateHuoBanZhuangBeiUpPt, &Bar::ifHuoBanZhuangBeiUp, {Opcodes::RESPONSE_EQUIP}},
    {&Bar::UpdateHuoBanSkillPt, &Bar::ifHuoBanSkill},
    {&Bar::UpdateBuZhenPt, &Bar::ifBuZhen, {Opcodes::RESPONSE_BUZHEN}},
    {&Bar::UpdateHuoBanShenQiPt, &Bar::ifHuoBanShenQi, {Opcodes::RESPONSE_SHENQITASK, Opcodes::RESPONSE_SHENQI}},
    {&Bar::UpdateZhuZhanBuZhenPt, &Bar::ifZhuZhanBuZhen, {Opcodes::RESPONSE_ZUZHAN, Opcodes::RESPONSE_ROLE_HERO_INFO}},
    {&Bar::UpdateZhuanSheng6Pt, &Bar::ifZhuanJing, {Opcodes::RESPONSE_ZHUANSHEN6}},
};

// Reads only the copies, so a flag changed in Dots() has no effect until its refresh method has
// run. The steps can be of any type with a copy member, which lets the town's table in.
bool AnySet(const Bar& bar, const auto& steps) {
    return std::ranges::any_of(steps, [&](const auto& step) { return bar.*step.copy; });
}

// Stops at the first set copy, as one is enough for the dot. Later copies keep their old values
// until a run gets that far: if the second of the main role's six steps is set, the other four are
// left alone.
void RunUntilSet(Bar& bar, const auto& steps) {
    for (const auto& step : steps) {
        (bar.*step.refresh)({});
        if (bar.*step.copy) return;
    }
}

// Stops by the dot instead of the copy. A dot lit by a copy outside these steps therefore ends the
// run after its first step, while a dot held back by level lets all steps run.
void RunUntilShown(Bar& bar, const Ref<Node>& dot, std::initializer_list<Refresh> steps) {
    for (Refresh refresh : steps) {
        (bar.*refresh)({});
        if (dot->Active()) return;
    }
}

/// A rebirth does not lift this.
bool HeroesShowDots() { return Data().fubenModel->guajiLevel > 17; }
}

void MainDownPanel::StartDots() {
    auto listen = [this](const auto& steps) {
        // Each pair of step and message gets its own listener, so one message can start several
        // steps.
        for (const auto& step : steps)
            for (int message : step.messages) listening.Add(message, Bind(this, step.refresh));
    };
    listen(TownDot::all);
    listen(mainRoleSteps);
    listen(formationSteps);
    // These can change flags of several pages at once, so all the chains run.
    listening.Add({Opcodes::RESPONSE_FUBEN, Opcodes::RESPONSE_BATTLE_RESULT},
                  Bind(this, &MainDownPanel::UpdateRedPoint));
    listening.Add({Opcodes::RESPONSE_EQUIP_JIANDING, Opcodes::RESPONSE_ROLE_INFO},
                  Bind(this, &MainDownPanel::UpdateDaZaoPoint));
    listening.Add(Opcodes::RESPONSE_ROLE_INFO, Bind(this, &MainDownPanel::UpdateRoleInfoHuoBan));
    listening.Add(Opcodes::RESPONSE_ROLE_INFO, Bind(this, &MainDownPanel::UpdateRoleInfoZhuJue));
    // The same message also starts UpdateZhuZhanBuZhenPt through its table row, which is why the
    // formation's chain for it leaves that step out.
    listening.Add(Opcodes::RESPONSE_ROLE_HERO_INFO, Bind(this, &MainDownPanel::UpdateRoleHeroInfoHuoBan));
    listening.Add(Opcodes::RESPONSE_ROLE_HERO_INFO, Bind(this, &MainDownPanel::UpdateRoleHeroInfoZhuJue));
    for (const auto& dot : {zhuChengPT, zhuChengPT1, zhaohuanPT, zhaohuanPT1, zhandouPT, zhandouPT1})
        dot->Active(false);
}

void MainDownPanel::UpdateZhuCheng() {
    // Both looks of the button get the same state, so the dot stays right when the button is
    // selected or left.
    for (const auto& dot : {zhuChengPT, zhuChengPT1}) dot->Active(AnySet(*this, TownDot::all));
}

void MainDownPanel::UpdateZhuJue() {
    // The level is asked at drawing. Copies made earlier are kept and count at the first redraw
    // after the limit is passed.
    for (const auto& dot : {juesePT, juesePT1}) dot->Active(HeroesShowDots() && AnySet(*this, mainRoleSteps));
}

void MainDownPanel::UpdateHuoBan() {
    for (const auto& dot : {huobanPT, huobanPT1}) dot->Active(HeroesShowDots() && AnySet(*this, formationSteps));
}

void MainDownPanel::UpdateDaZaoPoint(Value) {
    constexpr int WearSlots = 8;
    bool appraised = false;
    // Slots count from 1, and the search ends at the first one filled: with something in slot 3,
    // slots 4 to 8 are not asked.
    for (int slot = 1; slot <= WearSlots && !appraised; ++slot)
        appraised = Data().equipJianDingModel->GetEquip(slot) != nullptr;
    zhaohuanPT->Active(appraised);
}

// ---- chains

void MainDownPanel::UpdateRedPoint(Value) {
    // The chains are independent: a dot found for one page does not stop the search for the next.
    UpdateDaZaoPoint({});
    UpdateHuoBanPoint({});
    UpdateZhuJuePoint({});
    UpdateZhuChengPoint({});
}

void MainDownPanel::UpdateZhuChengPoint(Value) { RunUntilSet(*this, TownDot::all); }
void MainDownPanel::UpdateZhuJuePoint(Value) { RunUntilSet(*this, mainRoleSteps); }
void MainDownPanel::UpdateHuoBanPoint(Value) { RunUntilSet(*this, formationSteps); }

void MainDownPanel::UpdateRoleInfoHuoBan(Value) {
    // Testing one dot is enough, since UpdateHuoBan sets both looks alike.
    RunUntilShown(*this, huobanPT,
                  {&Bar::UpdateHuoBanJiBanPt, &Bar::UpdateHuoBanZhuangBeiStrengthPt, &Bar::UpdateHuoBanSkillPt});
}

void MainDownPanel::UpdateRoleHeroInfoHuoBan(Value) {
    // CheckTips leaves this bubble out, so besides OnStart it is checked here, under the same
    // condition that 74 has been followed.
    if (Data().openSystemModel->openBtns->Contains(74)) guideTip75->CheckActive();
    RunUntilShown(*this, huobanPT,
                  {&Bar::UpdateHuoBanJiBanPt, &Bar::UpdateHuoBanDanYaoPt, &Bar::UpdateHuoBaShengXingPt,
                   &Bar::UpdateHuoBaShengJiePt, &Bar::UpdateHuoBanZhuangBeiStrengthPt, &Bar::UpdateHuoBanZhuangBeiUpPt,
                   &Bar::UpdateHuoBanSkillPt, &Bar::UpdateBuZhenPt});
}

void MainDownPanel::UpdateRoleInfoZhuJue(Value) {
    // A shorter chain than UpdateZhuJuePoint: only these two flags are looked at again.
    RunUntilShown(*this, juesePT, {&Bar::UpdateZhuJueZhuangBeiStrengthPt, &Bar::UpdateZhuJueSkillPt});
}

void MainDownPanel::UpdateRoleHeroInfoZhuJue(Value) {
    RunUntilShown(*this, juesePT,
                  {&Bar::UpdateZhuJueZhuangBeiStrengthPt, &Bar::UpdateZhuJueZhuangBeiUpPt, &Bar::UpdateZhuJueDanYaoPt,
                   &Bar::UpdateZhuJueSkillPt});
}

// ---- the town's flags

void MainDownPanel::CopyForTown(bool& copy, bool flag, int stage) {
    // Until the stage is passed the copy is left as it was and nothing is drawn. In a chain the
    // old value is then tested, so an unset copy lets the run go on to the next step.
    if (!StageRules::Passed(stage)) return;
    copy = flag;
    UpdateZhuCheng();
}

// Two flags share one copy, so it clears only when both are off.
void MainDownPanel::UpdateLaXiangPt(Value) { CopyForTown(ifLaXiang, Dots().blLaXiang || Dots().blLaXiangFuBen); }
void MainDownPanel::UpdateBossPt(Value) { CopyForTown(ifBoss, Dots().blBoss); }
void MainDownPanel::UpdateFuBenPt(Value) { CopyForTown(ifFuBen, Dots().blFuBen); }
void MainDownPanel::UpdateTeShuFuBenPt(Value) { CopyForTown(ifTeShuFuBen, Dots().blTeShuFuBen); }
void MainDownPanel::UpdateWuJinPt(Value) { CopyForTown(ifWuJin, Dots().blWuJin); }
void MainDownPanel::UpdateJJCPt(Value) { CopyForTown(ifJJc, Dots().blJJC); }
void MainDownPanel::UpdateZhaoHuanPt(Value) { CopyForTown(ifZhaoHuan, Dots().blZhaoHuan); }
void MainDownPanel::UpdateTuJianPt(Value) { CopyForTown(ifTuJian, Dots().blTuJian); }
void MainDownPanel::UpdateTanSuoPt(Value) { CopyForTown(ifTanSuo, Dots().blTanSuo); }
void MainDownPanel::UpdateShenQiPt(Value) { CopyForTown(ifShenQi, Dots().blShenQi); }
void MainDownPanel::UpdateLianZhiPt(Value) { CopyForTown(ifLianZhi, Dots().blLianZhi); }
void MainDownPanel::UpdateJueXingPt(Value) { CopyForTown(ifJueXing, Dots().blJueXing); }
void MainDownPanel::UpdateXueZhanPt(Value) {
    // Any of the three sets the copy, and switching one off does not clear it while another is on.
    CopyForTown(ifXueZhan, Dots().blXueZhan || Dots().blXueZhanBiWu || Dots().blXueZhanEmail);
}
// Has its own stage in place of the usual 7: with stage 7 passed but not 700, a set flag stays
// without effect on the town's dot.
void MainDownPanel::UpdateMiGongPt(Value) { CopyForTown(ifMiGong, Dots().blMiGong, 700); }
// Counts for the town; the similarly named ifZhuZhanBuZhen counts for the formation.
void MainDownPanel::UpdateZhuZhanZhuChengPt(Value) { CopyForTown(ifZhuZhanZhuCheng, Dots().blZhuZhanZhuCheng); }
void MainDownPanel::UpdateZuDuiPt(Value) {
    // Four flags make up one copy, and it waits for stage 1100.
    CopyForTown(ifZuDui,
                Dots().blZuDuiZhan || Dots().blZuDuiZhanInfo || Dots().blZuDuiZhanRequest || Dots().blZuDuiZhanTask,
                1100);
}
void MainDownPanel::UpdateJiaYuanPt(Value) { CopyForTown(ifJiaYuan, Dots().blJiaYuan, 1450); }
void MainDownPanel::UpdateWeiMianZhanPt(Value) {
    CopyForTown(ifWeiMianZhan, Dots().blWeiMianZhan || Dots().blWeiMianZhanEmail || Dots().blWeiMianZhanJueZhan ||
                                   Dots().blWeiMianZhanXuanBa);
}

// ---- the main role's

void MainDownPanel::CopyForMainRole(bool& copy, bool flag) {
    // Unlike the town's, the copy is made at any stage, because UpdateZhuJue does the holding
    // back.
    copy = flag;
    UpdateZhuJue();
}

void MainDownPanel::UpdateZhuJueZhuangBeiStrengthPt(Value) {
    // While there is no main role the copy keeps its value and the dot is not redrawn. The next
    // two methods follow the same rule.
    if (Data().heroModel->GetMainRole()) CopyForMainRole(ifZhuJueZhuangBeiStrength, Dots().blMainZhuangBeiStrength);
}

void MainDownPanel::UpdateZhuJueZhuangBeiUpPt(Value) {
    if (Data().heroModel->GetMainRole()) CopyForMainRole(ifZhuJueZhuangBeiUp, Dots().blMainZhuangBeiUp);
}

void MainDownPanel::UpdateZhuJueDanYaoPt(Value) {
    if (Data().heroModel->GetMainRole()) CopyForMainRole(ifZhuJueDanYao, Dots().blMainDanYao);
}

// From here on the flags are copied whether or not the main role is there.
void MainDownPanel::UpdateZhuJueSkillPt(Value) { CopyForMainRole(ifZhuJueSkill, Dots().blMainRoleSkill); }
void MainDownPanel::UpdateTianFuPt(Value) { CopyForMainRole(ifZhuJueTianFu, Dots().blTianFu); }
// Three flags have similar names: blMainShenQi lights the main role's dot, blHeroShenQi the
// formation's and blShenQi the town's.
void MainDownPanel::UpdateZhuJueShenQi(Value) { CopyForMainRole(ifZhuJueShenQi, Dots().blMainShenQi); }

// ---- the formation's

void MainDownPanel::CopyForFormation(bool& copy, bool flag) {
    // Store first, then draw: UpdateHuoBan reads the copies, so the other order would show the
    // previous state.
    copy = flag;
    UpdateHuoBan();
}

void MainDownPanel::UpdateHuoBanJiBanPt(Value) { CopyForFormation(ifHuoBanJiBan, Dots().blHeroJiBan); }
void MainDownPanel::UpdateHuoBanDanYaoPt(Value) { CopyForFormation(ifHuoBanDanYao, Dots().blHeroDanYao); }
void MainDownPanel::UpdateHuoBaShengXingPt(Value) { CopyForFormation(ifHuoBanShengXing, Dots().blHeroShengXing); }
void MainDownPanel::UpdateHuoBaShengJiePt(Value) { CopyForFormation(ifHuoBanShengJie, Dots().blHeroShengJie); }
void MainDownPanel::UpdateHuoBanZhuangBeiStrengthPt(Value) {
    CopyForFormation(ifHuoBanZhuangBeiStrength, Dots().blHeroZhuangBeiStrength);
}
void MainDownPanel::UpdateHuoBanZhuangBeiUpPt(Value) {
    CopyForFormation(ifHuoBanZhuangBeiUp, Dots().blHeroZhuangBeiUp);
}
void MainDownPanel::UpdateHuoBanSkillPt(Value) { CopyForFormation(ifHuoBanSkill, Dots().blHeroSkill); }
void MainDownPanel::UpdateBuZhenPt(Value) { CopyForFormation(ifBuZhen, Dots().blBuZhen); }
void MainDownPanel::UpdateHuoBanShenQiPt(Value) { CopyForFormation(ifHuoBanShenQi, Dots().blHeroShenQi); }
void MainDownPanel::UpdateZhuZhanBuZhenPt(Value) { CopyForFormation(ifZhuZhanBuZhen, Dots().blZhuZhanBuZhen); }
// The copy is called ifZhuanJing, unlike the method and the flag; its row in formationSteps pairs
// them the same way.
void MainDownPanel::UpdateZhuanSheng6Pt(Value) { CopyForFormation(ifZhuanJing, Dots().blHeroZhuanSheng6); }
