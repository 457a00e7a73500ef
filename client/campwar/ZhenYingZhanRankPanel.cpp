/*
 * Draws the camp war's ranking from the rank model. The panel subscribes, sends its request, and
 * on the answer fills the scroller and hands the player's own entry to a row outside the list.
 * Each row listens for the shared row-click event, by which it folds its team layer when another
 * row is tapped.
 */
#include "client/campwar/ZhenYingZhanRankPanel.h"

#include "client/arena/wars/WarLook.h"
#include "client/campwar/CampWar.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/hero/widgets/HeroIcon.h"
#include "client/hero/widgets/HeroStarComponent.h"
#include "client/model/DataPool.h"
#include "client/model/RankModel.h"
#include "client/model/SimpleHeroVo.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/shop/Offers.h"
#include "client/ui/Shortcuts.h"
#include "client/ui/lists/ListTool.h"
#include "client/ui/lists/SelfScrollView.h"

namespace {
/// The icons are too small for stars. An empty place shows the socket under its icon.
void ShowTeam(const RefList<HeroIcon>& icons, const RefList<SimpleHeroVo>& team) {
    // The icons set the number: with four heroes and six icons the last two get null, and heroes
    // beyond the sixth are not drawn.
    for (int i = 0; i < icons->Count(); ++i) {
        Ref<SimpleHeroVo> hero = i < team->Count() ? team->At(i) : nullptr;
        if (hero) hero->star = 0;
        icons->At(i)->CreateRankIcon(hero);
    }
}
}

void ZhenYingZhanRankBar::OnStart() {
    SelfScrollBar::OnStart();
    // Only the first team's icons get a handler here; the other two teams are just shown.
    for (const Ref<HeroIcon>& icon : *heroIcons) OnClick(Bind(this, &ZhenYingZhanRankBar::BtnClick), icon->GetNode());
    OnClick(Bind(this, &ZhenYingZhanRankBar::BtnClick), btnInfo);
    btnInfo->Active(false);
    listening.Add(GameEventTypeDefine::SCROLL_BAR_CLICK, Bind(this, &ZhenYingZhanRankBar::ScrollerBarClick));
}

void ZhenYingZhanRankBar::Create(Value data) {
    SelfScrollBar::Create(data);
    rankVo = data.As<RankVo>();
    // A row given another player starts folded, whatever its last one had open.
    btnInfo->Active(false);
    Show();
}

void ZhenYingZhanRankBar::Show() {
    if (!rankVo) return;
    // Rank 0 is no place in the ranking, so another node stands in for the number.
    Offers::ShowEither(rankVo->rank != 0, txtRank->GetNode(), txtWeiShangBang);
    txtRank->SetText(std::to_string(rankVo->rank));
    WarLook::ShowHead(iconHead, rankVo->templateId);
    txtZhanLi->SetText(std::to_string(rankVo->jifen));
    txtName->SetText(Literal(rankVo->roleName));
    txtLv->SetText("Lv." + std::to_string(rankVo->level));
    heroStar->Create(rankVo->zhuanshen);
    ShowTeam(heroIcons, rankVo->duiwu1);
    ShowTeam(heroIcon1, rankVo->duiwu2);
    ShowTeam(heroIcon2, rankVo->duiwu3);
}

void ZhenYingZhanRankBar::BtnClick(Ref<Node> obj) {
    SelfScrollBar::BtnClick(obj);
    Ref<HeroIcon> icon = obj->Get<HeroIcon>();
    // A tap on the row itself unfolds the layer; one on btnInfo folds it again, as that node is
    // not the row's.
    if (!icon) btnInfo->Active(obj == GetNode());
    else if (icon->simpleVo) Shortcuts::OpenHero(icon->simpleVo->templateId);
}

void ZhenYingZhanRankBar::ScrollerBarClick(Value row) {
    if (row.As<Node>() != GetNode()) btnInfo->Active(false);
}

void ZhenYingZhanRankPanel::OnStart() {
    rankingZhenYingMe->GetNode()->Active(true);
    // Subscribed before the request goes out, so that the answer finds a listener.
    listening.Add(Opcodes::RESPONSE_RANK, Bind(this, &ZhenYingZhanRankPanel::ShowView));
    listening.Add(Opcodes::RESPONSE_STARTPACKET_END, Bind(this, &ZhenYingZhanRankPanel::OnRelink));
    CampWar::AskForRanking();
}

void ZhenYingZhanRankPanel::OnRelink(Value) {
    // Rows in the list show that an answer came, so nothing is asked again.
    if (barScroller->vos->IsEmpty()) CampWar::AskForRanking();
}

void ZhenYingZhanRankPanel::ShowView(Value) {
    ListTool::FillRows(barScroller, "UI/ZhenYingZhanPanel/ZhenYingZhanRankPanel/ZhenYingZhanRankBar",
                       Data().rankModel->ranks);
    rankingZhenYingMe->Create(Data().rankModel->meRank);
}
