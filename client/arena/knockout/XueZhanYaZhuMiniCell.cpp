/*
 * Draws one match of a bracket: the shared base paints two heads, the greyed loser and the lit
 * line, the compact cell shows just these, and the full one adds names, marks, byes and buttons.
 * Create stores the record and round and calls Show, which in the full cell chooses between a
 * known match and a blank one, so a cell can be reused for another match. A tap then leads to the
 * replay or to the betting through Knockout.
 */
#include "client/arena/knockout/XueZhanYaZhuMiniCell.h"

#include "client/arena/knockout/Knockout.h"
#include "client/arena/wars/WarLook.h"
#include "client/core/constants/BattleTypeDefine.h"
#include "client/core/forms/AITool.h"
#include "client/model/BattleModel.h"
#include "client/model/DataPool.h"
#include "client/model/RoleVo.h"
#include "client/model/XueZhanModel.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/ui/WidgetTool.h"

namespace {
constexpr Color DimLine = Color::Bytes(63, 63, 63);
}

void BracketPair::ShowHeads(Ref<XueZhanBiWuVo> match) {
    WarLook::ShowHeadOrBlank(icon0, match ? match->templateId1 : 0);
    WarLook::ShowHeadOrBlank(icon1, match ? match->templateId2 : 0);
}

void BracketPair::ShowWinner(int side) {
    // Side 1 greys group1, lights lineUp and dims lineDown, side 2 does the reverse; 0 greys
    // nobody and dims both lines.
    AITool::SetImgGrey(group0, side == 2);
    AITool::SetImgGrey(group1, side == 1);
    for (const Ref<Sprite>& line : *lineUp) line->Tint(side == 1 ? Color::White() : DimLine);
    for (const Ref<Sprite>& line : *lineDown) line->Tint(side == 2 ? Color::White() : DimLine);
}

void XueZhanYaZhuMiniCell2::Create(Ref<XueZhanBiWuVo> vo, int rank) {
    xuezhanVo = vo;
    this->rank = rank;
    Show();
}

void XueZhanYaZhuMiniCell2::Show() {
    ShowHeads(xuezhanVo);
    ShowWinner(xuezhanVo && Knockout::IsRevealed(rank) ? Knockout::Winner(xuezhanVo) : 0);
}

// ---- the full cell

void XueZhanYaZhuMiniCell::OnCreate() {
    OnClick(Bind(this, &XueZhanYaZhuMiniCell::BtnClick), btnZhiChi, btnVedio);
    listening.Add(Opcodes::RESPONSE_BATTLE_RESULT, Bind(this, &XueZhanYaZhuMiniCell::OnBattle));
}

void XueZhanYaZhuMiniCell::OnBattle(Value message) {
    if (BattleModel::IsOf(message, BattleTypeDefine::XUEZHAN_BIWU)) replay.Close();
}

void XueZhanYaZhuMiniCell::Create(Ref<XueZhanBiWuVo> vo, int rank, Ref<XueZhanModel> nowXueZhanModel) {
    xuezhanVo = vo;
    this->rank = rank;
    this->nowXueZhanModel = nowXueZhanModel;
    replay.Close();
    Show();
}

void XueZhanYaZhuMiniCell::Show() {
    // A record with index 0 or -1 counts as no match, just like null.
    bool present = xuezhanVo && xuezhanVo->index != 0 && xuezhanVo->index != -1;
    WidgetTool::SetTappable(btnZhiChi->GetNode(), present);
    WidgetTool::SetTappable(btnVedio, present);
    if (present) ShowMatch();
    else ShowUnknown();
    // Has to follow ShowMatch, which may turn the button on, and precede UpdateRedpoint, which
    // reads whether it is on.
    if (nowXueZhanModel->xueZhanType == Knockout::AllServers) btnZhiChi->GetNode()->Active(false);
    UpdateRedpoint();
}

void XueZhanYaZhuMiniCell::ShowMatch() {
    XueZhanBiWuVo& match = *xuezhanVo;
    ShowHeads(xuezhanVo);
    txtName0->SetText(Literal(match.roleName1));
    txtName1->SetText(Literal(match.roleName2));
    // The result may be known before it is public: with winner 2 and IsPublic false, both players
    // stay ungreyed, yet the replay button already takes the place of the betting button.
    int winner = match.winId.empty() ? 0 : Knockout::Winner(xuezhanVo);
    ShowWinner(winner != 0 && Knockout::IsPublic(rank) ? winner : 0);
    btnVedio->Active(winner != 0);
    btnZhiChi->GetNode()->Active(winner == 0);
    btnZhiChi->SpriteName(match.ya1 != 0 || match.ya2 != 0 ? "dianzan02" : "dianzan01");
    imgMe0->Active(match.roleId1 == Data().roleVo->roleId);
    imgMe1->Active(match.roleId2 == Data().roleVo->roleId);
    Knockout::ShowPenalty(groupBuff0, txtBuff0, nowXueZhanModel->GetLastWinNum(match.roleId1));
    Knockout::ShowPenalty(groupBuff1, txtBuff1, nowXueZhanModel->GetLastWinNum(match.roleId2));
    ShowByes(match.roleId1.empty(), match.roleId2.empty());
}

void XueZhanYaZhuMiniCell::ShowUnknown() {
    ShowHeads(nullptr);
    ShowWinner(0);
    // Brings both player groups back if the cell showed a bye before.
    ShowByes(false, false);
    HideButtons();
    for (const Ref<Node>& side : {group0, group1}) AITool::SetImgGrey(side, true);
    for (const Ref<Label>& name : {txtName0, txtName1}) name->SetText(Knockout::Unknown);
    for (const Ref<Node>& mark : {groupBuff0, groupBuff1, imgMe0, imgMe1}) mark->Active(false);
}

void XueZhanYaZhuMiniCell::ShowByes(bool first, bool second) {
    group0->Active(!first);
    lunkong0->Active(first);
    group1->Active(!second);
    lunkong1->Active(second);
    if (first || second) HideButtons();
}

void XueZhanYaZhuMiniCell::HideButtons() {
    for (const Ref<Node>& part : {btnZhiChi->GetNode(), btnVedio, redpoint}) part->Active(false);
}

void XueZhanYaZhuMiniCell::UpdateRedpoint() {
    redpoint->Active(false);
    if (!btnZhiChi->GetNode()->Active() || !Knockout::TakesBets(rank)) return;
    int stage = Knockout::Stage(nowXueZhanModel);
    // The mark goes out once the player has bet in the current stage while that stage still takes
    // bets; without such a bet it shows on a match that passed the test above.
    redpoint->Active(!(Knockout::HasBet(nowXueZhanModel, stage) && Knockout::TakesBets(stage)));
}

void XueZhanYaZhuMiniCell::BtnClick(Ref<Node> clicked) {
    // While a replay is pending TryOpen fails and the tap does nothing; OnBattle or the next
    // Create frees it.
    if (clicked == btnVedio && replay.TryOpen()) Knockout::Replay(nowXueZhanModel, xuezhanVo, rank);
    else if (clicked == btnZhiChi->GetNode()) Knockout::OpenBetting(nowXueZhanModel, xuezhanVo, rank);
}
