/*
 * Draws one row in the list of the finals' matches. Create looks the match up by its number, and
 * Show derives from that number the match's moments, the text of its place and the state of both
 * buttons. OnFrame then repeats what can change while the row stands there: the support and the
 * countdown. A tap asks the server for the replay or hands the row's record to the betting panel.
 */
#include "client/campwar/finals/ZhenYingZhanJueZhanBar.h"

#include "client/arena/wars/WarLook.h"
#include "client/campwar/finals/Finals.h"
#include "client/campwar/finals/ZhenYingZhanYaZhuPanel.h"
#include "client/model/DataPool.h"
#include "client/model/ZhenYingModel.h"
#include "client/net/WarPackets.h"
#include "client/prelude.h"

namespace {
constexpr const char *WinnerFlag = "zhenyingzhan (44)", *LoserFlag = "zhenyingzhan (45)";
/// The matches above it stand for five places each, from the 101st on.
constexpr int LastSinglePlace = 32, PlacesPerMatch = 5, FirstSharedPlace = 101;

std::string PlaceText(int rank) {
    if (rank <= LastSinglePlace) return Tr("dishipi0212", rank);
    // Places rise as match numbers fall: match Finals::Matches gets 101-105, the one numbered just
    // below it 106-110, and match 33 the last group of five.
    int first = FirstSharedPlace + (Finals::Matches - rank) * PlacesPerMatch;
    return FillMarks("^1-^2", {first, first + PlacesPerMatch - 1}) + Tr("dishiwupi0108");
}
}

void ZhenYingZhanJueZhanBar::OnStart() {
    FinalsRow::OnStart();
    OnClick(Bind(this, &ZhenYingZhanJueZhanBar::BtnClick), btnVideo, btnZhiChi->GetNode());
}

void ZhenYingZhanJueZhanBar::Create(Value data) {
    SelfScrollBar::Create(data);
    // A number the model doesn't know leaves biWuVo null. The row then isn't drawn anew, and
    // OnFrame and BtnClick do nothing of their own.
    biWuVo = Data().zhenYingModel->GetBiWuVo(data.Get<int>());
    if (biWuVo) Show();
}

void ZhenYingZhanJueZhanBar::Show() {
    const int rank = biWuVo->rank;
    startTime = Finals::Moment(rank, Finals::BetsOpen);
    endTime = Finals::Moment(rank, Finals::BetsClose);
    gameStartTime = Finals::Moment(rank, Finals::EveningBegins);
    battleStartTime = Finals::Moment(rank, Finals::Fought);
    ShowPlayers();
    txtRank->SetText(PlaceText(rank));
    ShowSupport(true, Finals::HasBet(biWuVo));
    btnZhiChi->SpriteName(Finals::HasBet(biWuVo) ? "dianzan02" : "dianzan01");
    // Time alone isn't enough for a replay: a match without a winId keeps the button hidden.
    btnVideo->Active(Data().GetServerTime() >= startTime && !IsAhead() && !biWuVo->winId.empty());
}

void ZhenYingZhanJueZhanBar::ShowPlayers() {
    const ZhenYingBiWuVo& match = *biWuVo;
    for (const Ref<Label>& name : {txtName1, txtName11}) name->SetText(Literal(match.roleName1));
    for (const Ref<Label>& name : {txtName2, txtName22}) name->SetText(Literal(match.roleName2));
    for (const Ref<Image>& head : {icon1, icon11}) WarLook::ShowHead(head, match.templateId1);
    for (const Ref<Image>& head : {icon2, icon22}) WarLook::ShowHead(head, match.templateId2);
    group1->Active(!match.winId.empty());
    group2->Active(match.winId.empty());
    // Has a meaning only for a decided match, since an empty winId names neither player.
    bool firstWon = match.winId == match.roleId1;
    imgFlag1->SpriteName(firstWon ? WinnerFlag : LoserFlag);
    imgFlag2->SpriteName(firstWon ? LoserFlag : WinnerFlag);
}

void ZhenYingZhanJueZhanBar::OnFrame() {
    if (!biWuVo) return;
    ShowSupport(true, Finals::HasBet(biWuVo));
    ShowCountDown();
}

void ZhenYingZhanJueZhanBar::BtnClick(Ref<Node> obj) {
    SelfScrollBar::BtnClick(obj);
    if (!biWuVo) return;
    if (obj == btnVideo) {
        Send<ZhenYingBiWuPacket>(ZhenYingBiWuPacket::LUXIANG, biWuVo->rank);
    } else if (obj == btnZhiChi->GetNode()) {
        if (auto bet = Panels().Open<ZhenYingZhanYaZhuPanel>()) bet->Create(biWuVo);
    }
}
