/*
 * Describes one reached achievement, the next and the final step of its chain, and the title at
 * the chain's end. Create stores the entry, and ShowView looks up its row, from which the rest is
 * drawn. Names are set before the rows are laid out, because each plate takes its width from its
 * label and each row from its plate. The items made for the rewards are kept for ShowEft.
 */
#include "client/tasks/achievements/AchievementProgressCell.h"

#include "client/config/StaticAchievementPool.h"
#include "client/config/StaticDataPool.h"
#include "client/config/StaticTitlePool.h"
#include "client/model/ChengJiuModel.h"
#include "client/prelude.h"
#include "client/tasks/TaskLook.h"
#include "client/tasks/achievements/Achievements.h"
#include "client/ui/UITool.h"
#include "client/ui/rewards/DropItem.h"

namespace {
void ShowName(const Ref<Label>& label, const Ref<Widget>& plate, const std::string& name) {
    constexpr int PlateEnds = 62;
    label->SetText(name);
    // Measured after the text is set: a label 100 wide gives a plate of 162.
    plate->Width(label->Width() + PlateEnds);
}

void LayOutRow(const Ref<Widget>& row, const Ref<Widget>& plate, const RefList<Widget>& parts) {
    constexpr int BesidePlate = 120, Gap = 8;
    // A plate of 162 gives a row of 282, so ShowName must have sized the plate first.
    row->Width(plate->Width() + BesidePlate);
    UITool::SetWidgetLeft(row, parts, Gap);
}
}

void AchievementProgressCell::Create(Ref<ChengJiuVo> entry) {
    chengjiuVo = entry;
    ShowView({});
}

void AchievementProgressCell::ShowView(Value) {
    Ref<StaticAchievementVo> row =
        chengjiuVo ? Tables().staticAchievementPool->GetStaticDataVo(chengjiuVo->id) : nullptr;
    // With no entry, or an id that the table lacks, the cell keeps what it showed.
    if (!row) return;
    ShowRewards(row->reward);
    txtDesc->SetText(row->desc);
    ShowName(txtAchievement, titleBg1, row->name);
    Ref<StaticAchievementVo> next = Achievements::After(row), last = Achievements::FinalOf(row);
    ShowName(txtNextAchievement, titleBg2, next ? next->name : Tr("diwupi0138"));
    // At the end of a chain the layout may lack the parts that ShowStepsAhead fills.
    if (next) ShowStepsAhead(next, last);
    ShowTitle(last->titleId);
}

void AchievementProgressCell::ShowRewards(std::string rewards) {
    constexpr int IconWidth = 100;
    Tools::ClearTransFormChild(rewardGroup->GetNode());
    // The old items leave the list too, or ShowEft would still go over them after their nodes are
    // cleared.
    items->Clear();
    RefList<Widget> icons = NewList();
    for (const std::string& entry : Text::Split(rewards, "#")) {
        Ref<DropItem> item = Make<DropItem>(rewardGroup->GetNode());
        item->Create(entry);
        items->Add(item);
        icons->Add(item->widget);
    }
    rewardGroup->Width(IconWidth * icons->Count());
    UITool::SetWidgetCenter(rewardGroup, icons, true, 0);
}

void AchievementProgressCell::ShowStepsAhead(Ref<StaticAchievementVo> next, Ref<StaticAchievementVo> last) {
    // One count serves both bars: 30 reached is 0.6 of a next target of 50 and 0.3 of a final one
    // of 100.
    const int reached = Achievements::ProgressOf(next);
    nextDesc->SetText(next->desc);
    TaskLook::ShowProgress(txtProgress, imgProgress, reached, next->targetNum);
    ShowName(txtFinalAchievement, titleBg3, last->name);
    txtFinalDesc->SetText(last->desc);
    TaskLook::ShowProgress(txtFinalProgress, imgFinalProgress, reached, last->targetNum);
    LayOutRow(centerWidget1, titleBg2, widgets1);
    LayOutRow(centerWidget2, titleBg3, widgets2);
}

/// The cell may have shown another chain before, whose title must go.
void AchievementProgressCell::ShowTitle(int titleId) {
    Ref<StaticTitleVo> title = Tables().staticTitlePool->GetStaticDataVo(titleId);
    // Called without a title too, since that is what hides the bonus slots.
    TaskLook::ShowBonuses(title, attIcons, attValues);
    imgIcon->GetNode()->Active(static_cast<bool>(title));
    if (title) TaskLook::ShowTitle(imgIcon, title->icon);
}

void AchievementProgressCell::ShowEft() {
    for (const Ref<DropItem>& item : *items)
        if (item) item->ShowFlyEft({});
}
