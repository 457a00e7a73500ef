/*
 * Shows one figure and sends its requests: activation, level, breakthrough and lock. Create sets
 * the row, and Show then draws all tabs from the row and the figure's current state. Taps are
 * checked against what was last drawn, and every RESPONSE_LAXIANG closes the open requests,
 * redraws, and may send the breakthrough series on. A series is a loop of filling the bar, sending
 * the step and waiting for the answer; goesOn and the role's ifLianXuUp together decide whether it
 * takes another round.
 */
#include "client/expedition/figures/LaXiangInfoPanel.h"

#include "client/config/SkillAttributeVo.h"
#include "client/config/StaticDataPool.h"
#include "client/config/StaticHeroPool.h"
#include "client/config/StaticLaXiangCostPool.h"
#include "client/config/StaticLaXiangPool.h"
#include "client/core/TimeLine.h"
#include "client/core/forms/AITool.h"
#include "client/expedition/figures/FigureHall.h"
#include "client/hero/HeroDefine.h"
#include "client/hero/widgets/HeroLook.h"
#include "client/model/DataPool.h"
#include "client/model/LaXiangModel.h"
#include "client/model/RoleVo.h"
#include "client/model/ZhuanShenModel.h"
#include "client/net/ExpeditionPackets.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/ui/WidgetTool.h"
#include "client/ui/audio/AudioManager.h"
#include "client/ui/controls/SelectGroup.h"

namespace {
constexpr int LevelTab = 0, BreakthroughTab = 1, ExtrasTab = 2;
constexpr int LevelsInGrade = 20, TopLevel = 200;
constexpr int BarWidth = 432;
constexpr float MarksWidth = 424;
constexpr int FigureDepth = 4;
constexpr float LevelUpEffectTime = 1.5f, SeriesEndDelay = 0.6f;
constexpr Color Unlit{0.7f, 0.7f, 0.7f, 1};
constexpr const char* BreakthroughSound = "23_LaXiangJiHuoTuPo";

struct Extra {
    const char* textKey;
    const char* wordsColor;
    const char* valueColor;
};
constexpr Extra GradeExtra{"laxiang0047", "[46AB71]", "[61E79A] "};
constexpr Extra StarExtra{"laxiang0048", "[AB8747]", "[FFF587] "};

// A missing bonus is shown as 0. When earned, the value carries its own colour tag and closes it,
// so the words after it return to the colour around them.
void ShowExtra(const RefList<Label>& labels, const Extra& extra, const Ref<SkillAttributeVo>& bonus, bool earned) {
    std::string value = Number::ToText(bonus ? bonus->startValue : 0);
    labels->At(0)->Gradient(earned);
    labels->At(1)->SetText(earned ? extra.wordsColor + Tr(extra.textKey, extra.valueColor + value + " [-]") + "[-]"
                                  : Tr(extra.textKey, value));
    for (const Ref<Label>& label : *labels) label->TextColor(earned ? Color::White() : Unlit);
}
}

void LaXiangInfoPanel::OnStart() {
    radioGroup->callBack = Bind(this, &LaXiangInfoPanel::ChangeTab);
    radioGroup->SetIndex(LevelTab);
    // Called directly as well, so that the right group is showing whether or not SetIndex calls
    // back.
    ChangeTab(LevelTab);
    OnClick(Bind(this, &LaXiangInfoPanel::ClickBtn), btnLevelUp, btnQiangHua, groupEft, imgJihuo, imgSuo);
    listening.Add(Opcodes::RESPONSE_LAXIANG, Bind(this, &LaXiangInfoPanel::OnFigures));
}

void LaXiangInfoPanel::Remove() {
    listening.RemoveAll();
    // StopSeries writes to the role in the data pool, which may already be gone when the panel is
    // removed.
    if (DataPool::instance) StopSeries();
}

void LaXiangInfoPanel::Create(Ref<StaticLaXiangVo> row) {
    staticVo = row;
    Show({});
}

/// One listener, since the series has to go on after the redraw.
void LaXiangInfoPanel::OnFigures(Value message) {
    // Show has to come before ContinueSeries, which reads the new grade and progress and the step
    // count that Show works out. goesOn is cleared as it is read, so an answer that follows no
    // step, such as that of a level-up, only redraws.
    raising.Close();
    breaking.Close();
    Show(message);
    if (std::exchange(goesOn, false)) ContinueSeries();
}

void LaXiangInfoPanel::ChangeTab(int tab) {
    StopSeries();
    if (tab < LevelTab || tab > ExtrasTab) return;
    groupLevel->Active(tab == LevelTab);
    groupTuPo->Active(tab == BreakthroughTab);
    groupAdd->Active(tab == ExtrasTab);
}

// ---- drawing

bool LaXiangInfoPanel::IsActive() { return laxiangVo && laxiangVo->open; }

void LaXiangInfoPanel::Show(Value) {
    // Without a state the lock is hidden and IsActive is false, yet the figure is still drawn from
    // its row.
    laxiangVo = staticVo ? FigureHall::StateOf(staticVo) : nullptr;
    imgSuo->GetNode()->Active(laxiangVo && Data().zhuanShenModel->zhuanshen > Data().laxiangModel->zhuanshengXZ);
    if (!staticVo) return;
    if (laxiangVo) imgSuo->SpriteName(laxiangVo->suo ? "btn_suo" : "btn_suo2");
    txtLaXiangNum->SetText(std::to_string(FigureHall::Items(staticVo)) + "/1");
    groupEft->Active(FigureHall::CanActivate(staticVo));
    // Stands in only for a figure that is neither active nor ready to be activated, so it must be
    // set after groupEft.
    imgJihuo->Active(!IsActive() && !groupEft->Active());
    ShowHero();
    ShowLevel();
    ShowBreakthrough();
    ShowExtras();
}

void LaXiangInfoPanel::ShowHero() {
    staticHeroVo = Tables().staticHeroPool->GetStaticDataVo(staticVo->templateId);
    if (!staticHeroVo) return;
    // Made once and kept, since Show runs again with each answer.
    if (!heroView) heroView = HeroLook::MakeFigure(tsHero, staticVo->templateId, 0, FigureDepth);
    txtName->SetText(staticHeroVo->heroName);
    bg->SetPicture(HeroLook::Background(staticHeroVo));
    HeroLook::ShowQuality(imgColor, std::max(staticHeroVo->color, HeroDefine::ColorB));
}

void LaXiangInfoPanel::ShowLevel() {
    int level = IsActive() ? laxiangVo->level : 0;
    txtLevel->SetText(HeroLook::LevelText(level));
    txtAdd->SetText("0%");
    if (IsActive() && !staticVo->levelUpAtt->IsEmpty()) {
        // Only the last entry is shown. With a startValue of 2, a growValue of 0.5 and level 10,
        // the text is "+7%".
        Ref<SkillAttributeVo> bonus = staticVo->levelUpAtt->Last();
        txtAdd->SetText("+" + Number::ToText(bonus->startValue + bonus->growValue * static_cast<float>(level)) + "%");
    }
    // Stays null for an inactive figure and for a level without a cost row; LevelUp takes the
    // latter as the top.
    staticCostVo = IsActive() ? Tables().staticLaXiangCostPool->GetStaticDataVo(staticVo->levelUpId, level) : nullptr;
    txtJiBanCost->SetText(std::to_string(staticCostVo ? staticCostVo->jiban : 0));
    txtGoldCost->SetText(std::to_string(staticCostVo ? staticCostVo->gold : 0));
}

void LaXiangInfoPanel::ShowBreakthrough() {
    for (const Ref<Node>& dot : {imgPt0, imgPt1}) dot->Active(FigureHall::CanBreakThrough(staticVo));
    // Frees the button that FillNextStep blocked. In a running series ContinueSeries blocks it
    // again right after this redraw.
    WidgetTool::SetTappable(btnQiangHua, true);
    txtNext->SetText("");
    txtTuPoAdd->SetText("");
    if (!IsActive()) return;
    std::string bonuses;
    for (const Ref<SkillAttributeVo>& entry : *staticVo->tupoAtt)
        bonuses += Tr("laxiang0039") +
                   Tr("laxiang0131", AITool::GetAttributeDesc(entry->type),
                      Number::ToText(FigureHall::BreakthroughBonus(entry, laxiangVo))) +
                   "\n";
    txtNext->SetText(bonuses);
    txtTuPoAdd->SetText(Tr("laxiang0044") + std::to_string(staticVo->addLevel));
    txtJie->SetText(std::to_string(laxiangVo->jie));
    ShowSteps();
}

void LaXiangInfoPanel::ShowSteps() {
    // The old marks go first, before the early return, so that a figure at the top grade shows a
    // full bar without marks.
    Tools::ClearTransFormChild(groupCost);
    // Each grade takes one step more than the one before: grade 0 has one step, grade 2 has three.
    // With three steps the marks stand at about 141, 283 and 424, and a progress of 1 makes the
    // bar 432 / 3 * 1 = 144 wide.
    maxCost = std::max(laxiangVo->jie, 0) + 1;
    if (maxCost > FigureHall::TopGrade) return imgProgress->Width(BarWidth);
    for (int step = 1; step <= maxCost; ++step) {
        float x = static_cast<float>(step) / static_cast<float>(maxCost) * MarksWidth;
        Ref<Node> mark = Node::Copy(tupoObj, groupCost, {x, 0}, {1, 1, 1});
        mark->Active(true);
        Ref<Label> number = mark->GetFirstBelow<Label>();
        number->SetText(std::to_string(step));
        number->TextColor(step == laxiangVo->progress ? Color{1, 0, 0, 1} : Color::Black());
    }
    imgProgress->Width(BarWidth / maxCost * laxiangVo->progress);
}

void LaXiangInfoPanel::ShowExtras() {
    bool graded = IsActive() && laxiangVo->jie6, starred = IsActive() && laxiangVo->star6;
    ShowExtra(txtJie6, GradeExtra, staticVo->maxJieAtt, graded);
    ShowExtra(txtStar6, StarExtra, staticVo->maxStarAtt, starred);
    WidgetTool::Light(imgAdd, graded || starred);
}

// ---- buttons

void LaXiangInfoPanel::ClickBtn(Ref<Node> clicked) {
    // The methods below read laxiangVo without a check of their own for null, so nothing may pass
    // here without it.
    if (!laxiangVo) Tip(Tr("diqipi0001"));
    else if (clicked == btnLevelUp) LevelUp();
    else if (clicked == btnQiangHua) StartSeries();
    else if (clicked == groupEft || clicked == imgJihuo) Activate();
    else if (clicked == imgSuo->GetNode()) ToggleLock();
}

bool LaXiangInfoPanel::CheckActive() {
    if (!IsActive()) Tip(Tr(FigureHall::Items(staticVo) > 0 ? "diqipi0003" : "diqipi0002"));
    return IsActive();
}

void LaXiangInfoPanel::Activate() {
    if (FigureHall::Items(staticVo) == 0) return Tip(Tr("diqipi0002"));
    // Opened only after the check, so a refused tap leaves no request open. Activation and
    // level-up share raising, so one waits for the other's answer.
    if (!raising.TryOpen()) return;
    AudioManager::instance->PlayYinXiao(BreakthroughSound);
    Send<LaXiangPacket>(staticVo->templateId, LaXiangPacket::OPERATE_JIHUO);
}

void LaXiangInfoPanel::LevelUp() {
    if (!CheckActive()) return;
    // The grade caps the level: grade 2 allows 20 * 3 = 60. At the cap the tip tells level 200,
    // the end, from a level that a breakthrough would let rise further.
    if (laxiangVo->level >= LevelsInGrade * (laxiangVo->jie + 1))
        return Tip(Tr(laxiangVo->level == TopLevel ? "diqipi0004" : "diqipi0005"));
    if (!staticCostVo) return Tip(Tr("diqipi0004"));
    if (Data().roleVo->jiban < staticCostVo->jiban) return Tip(Tr("diqipi0006"));
    if (Data().roleVo->gold < staticCostVo->gold) return Tip(Tr("diqipi0007"));
    if (!raising.TryOpen()) return;
    AudioManager::instance->PlayYinXiao("24_LaXiangLevelUp");
    Send<LaXiangPacket>(staticVo->templateId, LaXiangPacket::OPERATE_LEVELUP);
    HeroLook::PlayEffect("Effects/shengji/laxiangshengji", lveUpTrs, LevelUpEffectTime);
}

void LaXiangInfoPanel::ToggleLock() {
    // The tip goes by the state before the change; the lock's picture follows only when the answer
    // redraws it.
    Tip(Tr(laxiangVo->suo ? "dishiwupi0066" : "dishiwupi0067"));
    Send<LaXiangPacket>(laxiangVo->id, LaXiangPacket::OPERATE_SUPPER_LOCK);
}

// ---- the breakthrough series

void LaXiangInfoPanel::StartSeries() {
    if (!CheckActive()) return;
    if (laxiangVo->jie >= FigureHall::TopGrade) return Tip(Tr("diqipi0004"));
    if (FigureHall::Items(staticVo) == 0) return Tip(Tr("diqipi0002"));
    AudioManager::instance->PlayYinXiao(BreakthroughSound);
    // Nothing is sent yet. The first step goes out when the bar has finished filling.
    FillNextStep(Bind(this, &LaXiangInfoPanel::SendFirstStep));
}

void LaXiangInfoPanel::FillNextStep(Callback<void()> filled) {
    WidgetTool::SetTappable(btnQiangHua, false);
    // Runs from the width drawn now to that of one step more: in grade 2 with a progress of 1,
    // from 144 to 288. The last step of a grade fills the bar.
    tw->from = imgProgress->Width();
    tw->to = BarWidth / maxCost * (laxiangVo->progress + 1);
    tw->SetOnFinished(filled);
    tw->ResetToBeginning();
    tw->PlayForward();
}

void LaXiangInfoPanel::SendFirstStep() {
    // Left in place, that delayed event would clear ifLianXuUp in the middle of the new series and
    // end it early.
    TimeLine::GetInstance()->RemoveTimeEvent(Bind(this, &LaXiangInfoPanel::EndSeries));  // that of the series before
    Data().roleVo->ifLianXuUp = true;
    SendStep();
}

void LaXiangInfoPanel::SendStep() {
    Send<LaXiangPacket>(staticVo->templateId, LaXiangPacket::OPERATE_TUPO);
    // Set anew with each step, because OnFigures uses it up with each answer.
    goesOn = true;
    breaking.Open(Bind(this, &LaXiangInfoPanel::LoseStep));
}

// The redraw sets the bar back to the progress the model knows and makes the button tappable
// again.
void LaXiangInfoPanel::LoseStep(Value) {
    StopSeries();
    Show({});
}

void LaXiangInfoPanel::ContinueSeries() {
    if (!IsActive()) return;
    if (FigureHall::CanBreakThrough(staticVo)) {
        // With the flag down the series ends quietly here: the answer has been drawn and no
        // further step is sent.
        if (Data().roleVo->ifLianXuUp) FillNextStep(Bind(this, &LaXiangInfoPanel::SendStep));
        return;
    }
    if (laxiangVo->jie >= FigureHall::TopGrade) Tip(Tr("diqipi0011"));
    // The flag stays up for another 0.6 seconds after the last step, unless StopSeries takes it
    // down sooner.
    TimeLine::GetInstance()->AddTimeEvent(Bind(this, &LaXiangInfoPanel::EndSeries), SeriesEndDelay, {}, GetNode());
}

void LaXiangInfoPanel::EndSeries(Value) { Data().roleVo->ifLianXuUp = false; }

/// A step whose bar is filling is still sent.
void LaXiangInfoPanel::StopSeries() {
    // Both flags matter. Clearing goesOn lets an answer under way only redraw, while a later step
    // whose bar is still filling sets goesOn again, and then the lowered ifLianXuUp stops the
    // series at its answer.
    goesOn = false;
    EndSeries({});
}
