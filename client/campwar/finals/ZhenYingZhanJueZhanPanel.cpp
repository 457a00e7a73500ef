#include "client/campwar/finals/ZhenYingZhanJueZhanPanel.h"

#include "client/arena/wars/BetMails.h"
#include "client/campwar/CampLook.h"
#include "client/campwar/CampWar.h"
#include "client/campwar/finals/Finals.h"
#include "client/model/XueZhanEmailModel.h"
#include "client/model/ZhenYingData.h"
#include "client/model/ZhenYingModel.h"
#include "client/net/WarPackets.h"
#include "client/prelude.h"
#include "client/ui/controls/SelectGroup.h"
#include "client/ui/lists/ListTool.h"
#include "client/ui/lists/SelfScrollView.h"

namespace {
constexpr int64_t FirstPollAfter = 1000, BetweenPolls = 5000;
}

void ZhenYingZhanJueZhanPanel::OnStart() {
    ListTool::StretchRows(scrollView, topPoint, btmPoint);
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
    ShowBiWu({});
    ShowEmail({});
}

void ZhenYingZhanJueZhanPanel::Remove() { listening.RemoveAll(); }

void ZhenYingZhanJueZhanPanel::ShowBiWu(Value) {
    CampLook::ShowSides(txtZhenYing1, txtShiLi1, txtZhenYing2, txtShiLi2);
    txtJiFen1->SetText(std::to_string(CampWar::State()->juesaiCamp1Jifen));
    txtJiFen2->SetText(std::to_string(CampWar::State()->juesaiCamp2Jifen));

    RefList<ZhenYingBiWuVo> matches = Data().zhenYingModel->biwuList;
    matches->Sort(SortBiWu);
    Ref<List<int>> shown = NewList();
    for (const Ref<ZhenYingBiWuVo>& match : *matches) {
        PlanPoll(match);
        if (match->rank >= 1 && match->rank <= Finals::Matches && Finals::EveningOf(match->rank) == nowIndex)
            shown->Add(match->rank);
    }
    auto fill = ifScroll ? ListTool::FillRows : ListTool::RefillRows;
    fill(scrollView, "UI/ZhenYingZhanPanel/ZhenYingZhanJueZhanPanel/ZhenYingZhanJueZhanBar", shown);
    objEmpty->Active(shown->IsEmpty());
}

int ZhenYingZhanJueZhanPanel::SortBiWu(Ref<ZhenYingBiWuVo> a, Ref<ZhenYingBiWuVo> b) {
    return (a->rank < b->rank) - (a->rank > b->rank);
}

/// A match whose time has passed before the panel saw it is not polled: the full list tells its result.
void ZhenYingZhanJueZhanPanel::PlanPoll(Ref<ZhenYingBiWuVo> match) {
    int64_t fought = Finals::Moment(match->rank, Finals::Fought);
    bool awaited = !match->roleId1.empty() && !match->roleId2.empty() && match->winId.empty();
    int planned = biwuVos->key->IndexOf(match->rank);
    if (awaited && planned < 0 && Data().GetServerTime() < fought) {
        biwuVos->Set(match->rank, fought + FirstPollAfter);
    } else if (!awaited && planned >= 0) {
        biwuVos->key->RemoveAt(planned);
        biwuVos->value->RemoveAt(planned);
    }
}

void ZhenYingZhanJueZhanPanel::OnFrame() {
    int64_t now = Data().GetServerTime();
    nowBiWuVos->Clear();
    for (int rank : *biwuVos->key)
        if (biwuVos->Get(rank) < now) nowBiWuVos->Add(rank);
    for (int rank : *nowBiWuVos) {
        // After a pause of the app the polls that were missed are not made up for, one in every frame.
        int64_t next = biwuVos->Get(rank) + BetweenPolls;
        biwuVos->Set(rank, next < now ? now + BetweenPolls : next);
        Send<ZhenYingBiWuPacket>(ZhenYingBiWuPacket::GETONEDATA, rank);
    }
}

void ZhenYingZhanJueZhanPanel::ShowEmail(Value) {
    yazhuPoint->Active(BetMails::AnyClaimable(Data().zhenYingModel->zhenYingEmailData));
}

void ZhenYingZhanJueZhanPanel::ShowBattle(Value) {
    if (series.Begin(Data().zhenYingModel->zhenYingBattle)) CampWar::AskForState();
}

void ZhenYingZhanJueZhanPanel::AddBattlePlayIndex(Value closed) { series.Continue(closed); }

void ZhenYingZhanJueZhanPanel::OnChangeDay(int index) {
    nowIndex = index;
    ifScroll = true;
    ShowBiWu({});
    ifScroll = false;
}

void ZhenYingZhanJueZhanPanel::BtnClick(Ref<Node> btn) {
    if (btn == btnLog) Panels().Create(PANEL_ID::ZhenYingZhanYaZhuInfoPanel);
}
