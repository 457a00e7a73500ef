/*
 * Lists the arena's tiers group by group and marks the tab of the player's own group. A tab change
 * goes through radioChangeHandler, which keeps the page in nowType and calls ShowView; that
 * empties the scroller and adds one DuanWeiCell for each tier of the group. Each cell fills itself
 * from the tier handed to its Create.
 */
#include "client/arena/ladder/PVPDuanWeiInfoPanel.h"

#include "client/arena/ladder/ArenaLook.h"
#include "client/config/StaticDataPool.h"
#include "client/config/StaticJjcPool.h"
#include "client/core/resources/ResourceManager.h"
#include "client/model/DataPool.h"
#include "client/model/RoleVo.h"
#include "client/prelude.h"
#include "client/ui/controls/SelectBtn.h"
#include "client/ui/controls/SelectGroup.h"
#include "client/ui/lists/SelfScrollView.h"
#include "client/ui/rewards/DropItem.h"
#include "engine/assets/Template.h"

void DuanWeiCell::Create(Value data) {
    SelfScrollBar::Create(data);
    staticVo = data.As<StaticJjcVo>();
    Show();
}

void DuanWeiCell::Show() {
    std::vector<std::string> rewards = Text::Split(staticVo->sjReward, "#");
    // Fits the list to the widgets, since the loop reads one entry for each: with three drops,
    // "a#b" becomes a, b and an empty string, and a fourth reward would be cut off.
    rewards.resize(drops->Count());
    for (int i = 0; i < drops->Count(); ++i) drops->At(i)->Create(rewards[i]);
    txtJiFen->SetText(FillMarks("^1-^2", {staticVo->startJiFen, staticVo->endJiFen}));
    int score = Data().roleVo->jjJifen;
    groupYou->Active(staticVo->startJiFen < score && score < staticVo->endJiFen);
    ArenaLook::ShowTier(imgRank, imgRankName, staticVo);
}

void PVPDuanWeiInfoPanel::OnStart() {
    radioGroup->callBack = Bind(this, &PVPDuanWeiInfoPanel::radioChangeHandler);
    radioGroup->SetIndex(TopGroup);
    // The first list is drawn by this direct call, whether or not SetIndex raises the callback.
    radioChangeHandler(TopGroup);
}

void PVPDuanWeiInfoPanel::radioChangeHandler(int page) {
    nowType = page;
    ShowView();
}

void PVPDuanWeiInfoPanel::ShowView() {
    int score = Data().roleVo->jjJifen;
    // A score below 1 counts as having no tier, and then no tab is marked.
    Ref<StaticJjcVo> own = score >= 1 ? ArenaLook::TierOf(score) : nullptr;
    Ref<SelectBtn> tab = radioGroup->selects->Find(
        [&own](const Ref<SelectBtn>& button) { return own && button->index == own->duanweiLevel; });
    imgNow->Active(static_cast<bool>(tab));
    if (tab) imgNow->Position(tab->GetNode()->Position());

    // Rows of the former group would otherwise stay in the list beside the new ones.
    myScroller->Remove();
    Ref<Template> row = Cast<Template>(ResourceManager::instance->StartLoadResource("UI/PVPPanel/DuanWeiCell"));
    for (const Ref<StaticJjcVo>& tier : *Tables().staticJjcPool->GetStaticDataVoByLevel(nowType))
        myScroller->AddChild(row, tier, {0, 0, -1});
}
