/*
 * Shows the matches of one evening of the finals with the score of both camps, and keeps them
 * current while the panel is open. Server messages and tab changes both end in ShowBiWu, which
 * redraws the list and plans when to ask for results. OnFrame sends the requests that have come
 * due. Replays run through series, which is started by a battle message and moved on by the
 * closing of panels.
 */
#include "client/campwar/finals/ZhenYingZhanJueZhanPanel.h"

#include "client/arena/wars/BetMails.h"
#include "client/arena/wars/ResultPolls.h"
#include "client/campwar/CampLook.h"
#include "client/campwar/CampWar.h"
#include "client/campwar/finals/Finals.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/model/DataPool.h"
#include "client/model/ZhenYingData.h"
#include "client/model/ZhenYingModel.h"
#include "client/net/Opcodes.h"
#include "client/net/WarPackets.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"
#include "client/ui/controls/SelectGroup.h"
#include "client/ui/lists/ListTool.h"
#include "client/ui/lists/SelfScrollView.h"

void ZhenYingZhanJueZhanPanel::OnStart() {
    // The day of rest itself would give 0 and opens the first evening; days after the finals stay
    // on the last one.
    nowIndex = std::clamp(CampWar::State()->day - CampWar::RestDay, 1, Finals::Evenings);
    OnClick(Bind(this, &ZhenYingZhanJueZhanPanel::BtnClick), btnLog);
    selectGroup->callBack = Bind(this, &ZhenYingZhanJueZhanPanel::OnChangeDay);
    selectGroup->SetIndex(nowIndex);
    listening.Add({Opcodes::RESPONSE_ZHENYINGZHAN_BIWU, Opcodes::RESPONSE_ZHENYINGZHAN},
                  Bind(this, &ZhenYingZhanJueZhanPanel::ShowBiWu));
    listening.Add(Opcodes::RESPONSE_ZHENYINGZHAN_EMAIL, Bind(this, &ZhenYingZhanJueZhanPanel::ShowEmail));
    listening.Add(Opcodes::RESPONSE_ZHENYINGZHAN_BATTLE, Bind(this, &ZhenYingZhanJueZhanPanel::ShowBattle));
    listening.Add(GameEventTypeDefine::PnClose, Bind(this, &ZhenYingZhanJueZhanPanel::AddBattlePlayIndex));
    Send<ZhenYingBiWuPacket>(ZhenYingBiWuPacket::GETALLDATA);
    CampWar::AskForState();
    Send<ZhenYingEmailPacket>(ZhenYingEmailPacket::GETALLDATA);
    // Draws what the model already holds, so the panel isn't blank until the answers arrive.
    ShowBiWu({});
    ShowEmail({});
}

void ZhenYingZhanJueZhanPanel::ShowBiWu(Value) {
    CampLook::ShowSides(txtZhenYing1, txtShiLi1, txtZhenYing2, txtShiLi2);
    txtJiFen1->SetText(std::to_string(CampWar::State()->juesaiCamp1Jifen));
    txtJiFen2->SetText(std::to_string(CampWar::State()->juesaiCamp2Jifen));

    RefList<ZhenYingBiWuVo> matches = Data().zhenYingModel->biwuList;
    // The model's own list is sorted through the reference, so the order holds for its other
    // readers too.
    matches->Sort(SortBiWu);
    Ref<List<int>> shown = NewList();
    for (const Ref<ZhenYingBiWuVo>& match : *matches) {
        // Planned for matches of every evening, not just the tab on show, so changing tabs loses
        // no result.
        ResultPolls::Plan(biwuVos, *match, Finals::Moment(match->rank, Finals::Fought));
        // The range is tested first, so EveningOf is asked only about numbers from 1 to
        // Finals::Matches.
        if (match->rank >= 1 && match->rank <= Finals::Matches && Finals::EveningOf(match->rank) == nowIndex)
            shown->Add(match->rank);
    }
    auto fill = ifScroll ? ListTool::FillRows : ListTool::RefillRows;
    fill(scrollView, "UI/ZhenYingZhanPanel/ZhenYingZhanJueZhanPanel/ZhenYingZhanJueZhanBar", shown);
    objEmpty->Active(shown->IsEmpty());
}

int ZhenYingZhanJueZhanPanel::SortBiWu(Ref<ZhenYingBiWuVo> a, Ref<ZhenYingBiWuVo> b) {
    // Puts higher numbers first, the order of play: for 5 and 3 it gives 0 - 1 = -1, so 5 leads.
    // Equal numbers give 0.
    return (a->rank < b->rank) - (a->rank > b->rank);
}

void ZhenYingZhanJueZhanPanel::OnFrame() {
    for (int rank : *ResultPolls::TakeDue(biwuVos, nowBiWuVos))
        Send<ZhenYingBiWuPacket>(ZhenYingBiWuPacket::GETONEDATA, rank);
}

void ZhenYingZhanJueZhanPanel::ShowEmail(Value) {
    yazhuPoint->Active(BetMails::AnyClaimable(Data().zhenYingModel->zhenYingEmailData));
}

void ZhenYingZhanJueZhanPanel::ShowBattle(Value) {
    // The scores are part of the war's state, so a fight that begins here has them fetched again.
    if (series.Begin(Data().zhenYingModel->zhenYingBattle)) CampWar::AskForState();
}

void ZhenYingZhanJueZhanPanel::AddBattlePlayIndex(Value closed) { series.Continue(closed); }

void ZhenYingZhanJueZhanPanel::OnChangeDay(int index) {
    nowIndex = index;
    // Set for this one redraw only. Were it left on, each later message would throw the reader
    // back to the top of the list.
    ifScroll = true;
    ShowBiWu({});
    ifScroll = false;
}

void ZhenYingZhanJueZhanPanel::BtnClick(Ref<Node> btn) {
    if (btn == btnLog) Panels().Create(PANEL_ID::ZhenYingZhanYaZhuInfoPanel);
}
