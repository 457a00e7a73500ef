/*
 * Draws one match of the finals and answers its replay and support buttons. Create turns the match
 * number into a record, taken from the running war's model or from the records of past wars, and
 * ShowView draws that record. Only a match of this war gets betting times and a bet state, and
 * OnFrame renews the bet state and the countdown so that they follow the clock. While no record is
 * found, the row draws nothing new and its buttons do nothing.
 */
#include "client/planewar/finals/WeiMianZhanJueZhanBar.h"

#include "client/arena/wars/WarLook.h"
#include "client/model/DataPool.h"
#include "client/model/WeiMianZhanBiWuVo.h"
#include "client/model/WeiMianZhanMingRenTangVo.h"
#include "client/model/WeiMianZhanModel.h"
#include "client/net/WarPackets.h"
#include "client/planewar/PlaneWar.h"
#include "client/planewar/finals/WeiMianZhanYaZhuPanel.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"
#include "client/ui/lists/GridRows.h"

namespace {
using Bets = WeiMianZhanYaZhuPanel;
}

void WeiMianZhanJueZhanBar::OnStart() {
    FinalsRow::OnStart();
    OnClick(Bind(this, &WeiMianZhanJueZhanBar::BtnClick), btnVideo, btnZhiChi);
}

void WeiMianZhanJueZhanBar::Create(Value data) {
    SelfScrollBar::Create(data);
    int rank = GridRows::At(data, 0).Get<int>();
    ifBenJie = GridRows::At(data, 1).Get<bool>();
    biWuVo = ifBenJie ? PlaneWar::Model()->GetBiWuVo(rank) : PlaneWar::Model()->mingRenTang->GetBiWuVo(rank);
    // After a relink the models are empty until the server has told them again.
    if (biWuVo) ShowView();
}

void WeiMianZhanJueZhanBar::ShowView() {
    ShowPlayers();
    txtRank->SetText(Tr("dishiwupi0383", biWuVo->rank));
    bool paired = !biWuVo->roleId1.empty() && !biWuVo->roleId2.empty();
    // A past match has no betting times to work out, so two filled places are enough to offer its
    // replay.
    if (!ifBenJie) return btnVideo->Active(paired);
    startTime = Bets::GetYaZhuTime(biWuVo->rank, Bets::BetsOpen);
    endTime = Bets::GetYaZhuTime(biWuVo->rank, Bets::BetsClose);
    gameStartTime = Bets::GetYaZhuTime(biWuVo->rank, Bets::EveningStarts);
    battleStartTime = Bets::GetYaZhuTime(biWuVo->rank, Bets::MatchStarts);
    // Two players and a known winner are not enough here: a result that is known before the
    // match's start time does not yet show the replay button.
    btnVideo->Active(paired && !biWuVo->winId.empty() && Data().GetServerTime() >= battleStartTime);
    ShowBets();
}

void WeiMianZhanJueZhanBar::ShowPlayers() {
    auto show = [this](const std::string& roleId, bool won, const Ref<Image>& head, const Ref<Sprite>& flag,
                       const Ref<Node>& nobody) {
        head->GetNode()->Active(!roleId.empty());
        nobody->Active(roleId.empty());
        flag->GetNode()->Active(!biWuVo->winId.empty());
        flag->SpriteName(won ? "img_sheng" : "img_fu");
    };
    // Without a winner this comparison means nothing, but then show hides both flags, so the
    // sprite it picks is not seen.
    bool firstWon = biWuVo->winId == biWuVo->roleId1;
    show(biWuVo->roleId1, firstWon, icon1, imgFlag1, objLunKong1);
    show(biWuVo->roleId2, !firstWon, icon2, imgFlag2, objLunKong2);
    WarLook::ShowHead(icon1, biWuVo->templateId1);
    WarLook::ShowHead(icon2, biWuVo->templateId2);
    txtName1->SetText(Literal(biWuVo->roleName1));
    txtName2->SetText(Literal(biWuVo->roleName2));
}

void WeiMianZhanJueZhanBar::OnFrame() {
    if (!ifBenJie || !biWuVo) return;
    ShowBets();
    ShowCountDown();
}

void WeiMianZhanJueZhanBar::ShowBets() {
    bool backed = PlaneWar::HasBet(biWuVo);
    // One filled place is enough for support, while the replay needs both.
    ShowSupport(!biWuVo->roleId1.empty() || !biWuVo->roleId2.empty(), backed);
    btnZhiChi->SpriteName(backed ? "btn_yixiazhu" : "btn_zhichi");
}

void WeiMianZhanJueZhanBar::BtnClick(Ref<Node> clicked) {
    SelfScrollBar::BtnClick(clicked);
    if (!biWuVo) return;
    if (clicked == btnZhiChi->GetNode()) {
        if (auto bets = Panels().Open<Bets>(PANEL_ID::WeiMianZhanYaZhuPanel)) bets->Create(biWuVo);
    } else if (clicked == btnVideo && ifBenJie) {
        Send<WeiMianZhanBiWuPacket>(WeiMianZhanBiWuPacket::LUXIANG, biWuVo->rank);
    } else if (clicked == btnVideo) {
        // A match number alone does not tell which past war is meant, so the index of the war goes
        // with it.
        Send<WeiMianZhanMingRenTangPacket>(WeiMianZhanMingRenTangPacket::GET_RECODE,
                                           PlaneWar::Model()->mingRenTang->index, biWuVo->rank);
    }
}
