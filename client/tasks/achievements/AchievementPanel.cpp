/*
 * Draws one group of achievements as rows, with the steps of the chain that NowVo belongs to
 * listed under it. A change of tab and the UpdateAchievement event both end in ShowAchievement,
 * which sets NowVo, redraws the header, rebuilds the whole list and then picks the scroll
 * position. RESPONSE_CHENGJIU redraws only the header.
 */
#include "client/tasks/achievements/AchievementPanel.h"

#include "client/config/StaticAchievementPool.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/tasks/TaskLook.h"
#include "client/tasks/achievements/Achievements.h"
#include "client/ui/PanelId.h"
#include "client/ui/controls/SelectGroup.h"
#include "client/ui/lists/EndlessScrollView.h"

namespace {
// Groups count from 1, so group 3 takes names[2]; a number outside 1 to 7 gives an empty name.
std::string NameOfGroup(int group) {
    static constexpr const char* names[] = {"chengjiu0003", "chengjiu0004", "chengjiu0005", "chengjiu0006",
                                            "chengjiu0007", "chengjiu0008", "chengjiu0009"};
    return group >= 1 && group <= std::ssize(names) ? Tr(names[group - 1]) : "";
}
}

Ref<StaticAchievementVo> AchievementPanel::NowVo;

void AchievementPanel::OnStart() {
    OnClick(Bind(this, &AchievementPanel::BtnClick), btnHelp);
    selectGroup->callBack = Bind(this, &AchievementPanel::ChangePage);
    // Selected before the page is drawn: header and list ask selectGroup for the group, and
    // ChangePage ignores its argument.
    selectGroup->SetIndex(1);
    ChangePage(1);
    listening.Add(GameEventTypeDefine::UpdateAchievement, Bind(this, &AchievementPanel::ShowAchievement));
    listening.Add(Opcodes::RESPONSE_CHENGJIU, Bind(this, &AchievementPanel::ShowHeader));
}

void AchievementPanel::BtnClick(Ref<Node>) { Panels().Create(PANEL_ID::AchievementInfoPanel); }

void AchievementPanel::ChangePage(int) {
    ifScroll = true;
    ShowAchievement({});
    ifScroll = false;
}

void AchievementPanel::ShowAchievement(Value row) {
    NowVo = row.As<StaticAchievementVo>();
    ShowHeader({});
    // Read before FillList, which empties the scroller.
    const int top = scroller->TopIndex();
    const Vector2 place = scroller->panel->ClipOffset();
    const int chains = FillList();
    // For the last chain the view goes to the end, where its steps are. Otherwise the old offset
    // is kept while its top row exists: with 10 chains and 6 steps unfolded, row 12 is gone once
    // they fold to 10 rows, and the view goes to the chain unfolded last.
    if (ifScroll) scroller->Init();
    else if (lastIndex == chains - 1) scroller->MoveToEnd();
    else if (top < scroller->datas->Count()) scroller->MoveToOffset(place);
    else scroller->MoveToIndex(lastIndex);
}

void AchievementPanel::ShowHeader(Value) {
    txtAchTitle->SetText(Tr("diwupi0158", NameOfGroup(selectGroup->nowSelect)));
    const auto chains = Achievements::ChainsOf(selectGroup->nowSelect);
    int done = 0;
    // Adds 1 or 0, so a chain counts only once its final step is reached.
    for (const auto& chain : *chains) done += Achievements::IsReached(chain->Last());
    TaskLook::ShowProgress(txtProgress, imgProgress, done, chains->Count());
}

int AchievementPanel::FillList() {
    const auto chains = Achievements::ChainsOf(selectGroup->nowSelect);
    scroller->Remove();
    for (int i = 0; i < chains->Count(); ++i) {
        RefList<StaticAchievementVo> chain = chains->At(i);
        scroller->AddChild("UI/AchievementPanel/AchievementCell",
                           New<List<Value>>(std::initializer_list<Value>{chain->Last(), chain}));
        // Compared by type, so a middle step unfolds its chain as well as the final one.
        if (!NowVo || NowVo->type != chain->Last()->type) continue;
        lastIndex = i;
        for (const Ref<StaticAchievementVo>& step : *chain)
            scroller->AddChild("UI/AchievementPanel/AchievementSmallBar", step);
    }
    return chains->Count();
}
