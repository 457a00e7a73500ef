/*
 * Draws a whole knockout bracket in two sizes. Each panel's Create keeps the model and requests
 * the bracket, and the reply runs Show, which looks the model up again by its type, fills four
 * rounds through FillRounds and then draws the final and the champion by itself. The full panel
 * can open the compact one on the same model, which sends a request of its own.
 */
#include "client/arena/knockout/XueZhanZongLanPanel.h"

#include "client/arena/knockout/Knockout.h"
#include "client/arena/knockout/XueZhanYaZhuMiniCell.h"
#include "client/arena/wars/WarLook.h"
#include "client/model/DataPool.h"
#include "client/model/XueZhanModel.h"
#include "client/net/Opcodes.h"
#include "client/net/WarPackets.h"
#include "client/prelude.h"
#include "client/ui/WidgetTool.h"

namespace {
/// Gives the cells of the four rounds before the final their matches; `more` follows in each `Create`.
template <class Panel, class... More>
void FillRounds(Panel& panel, const More&... more) {
    int round = Knockout::FirstRound;
    // The lists hold 16, 8, 4 and 2 cells, and halving the round keeps step with them: from 32
    // players it goes to 16, 8 and 4. Cell i shows match i of its round.
    for (const auto& cells : {panel.cells0, panel.cells1, panel.cells2, panel.cells3}) {
        for (int i = 0; i < cells->Count(); ++i)
            cells->At(i)->Create(Knockout::MatchAt(panel.nowXueZhanModel, round, i), round, more...);
        round /= 2;
    }
}
}

void XueZhanZongLanPanel::SuperAwake() {
    OnClick(Bind(this, &XueZhanZongLanPanel::BtnClick), btnSmall);
    listening.Add({Opcodes::RESPONSE_XUEZHAN_BIWU, Opcodes::RESPONSE_XUEZHAN_QUANMING},
                  Bind(this, &XueZhanZongLanPanel::Show));
    // Stays hidden until the first reply, as the cells have no matches before it.
    scroller->Active(false);
}

void XueZhanZongLanPanel::Create(Ref<XueZhanModel> nowXueZhanModel) {
    this->nowXueZhanModel = nowXueZhanModel;
    Knockout::Request(nowXueZhanModel, XueZhanBiWuPacket::GETALLDATA);
}

void XueZhanZongLanPanel::Show(Value) {
    // A reply to another panel's request can arrive before Create has set the model.
    if (!nowXueZhanModel) return;
    nowXueZhanModel = Knockout::Bracket(nowXueZhanModel->xueZhanType);
    imgTitle->GetNode()->Active(!nowXueZhanModel->biwu32->IsEmpty());
    imgTitle->SetText(Tr(Data().GetServerTime() < Knockout::Start() ? "diqipi0031" : "diqipi0032"));
    scroller->Active(true);
    FillRounds(*this, nowXueZhanModel);

    XueZhanYaZhuMiniCell& last = *cellsChampion;
    // Must come before the champion is drawn, whose picture and name are copied from this cell.
    last.Create(nowXueZhanModel->biwu2, Knockout::Final, nowXueZhanModel);
    int side = Knockout::Champion(nowXueZhanModel);
    championHead->SetPicture(side == 0 ? WidgetTool::Blank() : (side == 1 ? last.icon0 : last.icon1)->GetPicture());
    championName->SetText(side == 0 ? Knockout::Unknown : (side == 1 ? last.txtName0 : last.txtName1)->GetText());
}

void XueZhanZongLanPanel::BtnClick(Ref<Node> clicked) {
    if (!nowXueZhanModel) return;
    if (clicked->Name() == "btnVedio") {
        Knockout::Replay(nowXueZhanModel, nowXueZhanModel->biwu2, Knockout::Final);
    } else if (clicked->Name() == "btnZhiChi") {
        Knockout::OpenBetting(nowXueZhanModel, nowXueZhanModel->biwu2, Knockout::Final);
    } else if (clicked == btnSmall) {
        if (auto compact = Panels().Open<XueZhanZongLanSmallPanel>()) compact->Create(nowXueZhanModel);
    }
}

// ---- the compact one

void XueZhanZongLanSmallPanel::SuperAwake() {
    listening.Add({Opcodes::RESPONSE_XUEZHAN_BIWU, Opcodes::RESPONSE_XUEZHAN_QUANMING},
                  Bind(this, &XueZhanZongLanSmallPanel::Show));
}

void XueZhanZongLanSmallPanel::Create(Ref<XueZhanModel> nowXueZhanModel) {
    this->nowXueZhanModel = nowXueZhanModel;
    Knockout::Request(nowXueZhanModel, XueZhanBiWuPacket::GETALLDATA);
}

void XueZhanZongLanSmallPanel::Show(Value) {
    if (!nowXueZhanModel) return;
    nowXueZhanModel = Knockout::Bracket(nowXueZhanModel->xueZhanType);
    // The compact cells take only match and round, so no model is passed on.
    FillRounds(*this);

    Ref<XueZhanBiWuVo> match = nowXueZhanModel->biwu2;
    WarLook::ShowHeadOrBlank(icon0, match ? match->templateId1 : 0);
    WarLook::ShowHeadOrBlank(icon1, match ? match->templateId2 : 0);
    int side = Knockout::Champion(nowXueZhanModel);
    championHead->SetPicture(side == 0 ? WidgetTool::Blank() : (side == 1 ? icon0 : icon1)->GetPicture());
    // The match is read only for a side other than 0, so Champion has to answer 0 while there is
    // no final.
    championName->SetText(side == 0 ? Knockout::Unknown : Literal(side == 1 ? match->roleName1 : match->roleName2));
}
