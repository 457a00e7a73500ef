/*
 * Steps through a story line by line, handing each to nowCell, and closes the panel when none is
 * left. The event CallNextJuQing drives it: OnNext runs both the plain and the review path, and
 * ifHuiGu lets just one of them act. In a review the list arr passes from panel to panel and loses
 * its first entry as each story ends.
 */
#include "client/stage/JuQingDialogPanel.h"

#include "client/config/StaticGameLevelPool.h"
#include "client/config/StaticOpenSystemPool.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/model/DataPool.h"
#include "client/model/OpenSystemModel.h"
#include "client/model/RoleVo.h"
#include "client/net/RolePackets.h"
#include "client/prelude.h"
#include "client/stage/JuQingDialogCell.h"
#include "client/stage/JuQingGuoGuanView.h"
#include "client/stage/StageRules.h"

namespace {
constexpr int OpeningStory = -1;
constexpr int GuideAfterOpening = 3;
}

void JuQingDialogPanel::OnStart() {
    listening.Add(GameEventTypeDefine::CallNextJuQing, Bind(this, &JuQingDialogPanel::OnNext));
    OnClick(Bind(this, &JuQingDialogPanel::BtnClick), btnSkip);
}

void JuQingDialogPanel::RemovePanel() { closed = true; }

void JuQingDialogPanel::Remove() {
    // The packet has to carry the old guideId, so it goes out before the id is overwritten; the
    // guide event comes last and finds the new one.
    if (closed && staticVo && staticVo->systemId == OpeningStory) {
        Send<GuidePacket>(Data().roleVo->guideId);
        Data().roleVo->guideId = GuideAfterOpening;
        Events().CallEvent(GameEventTypeDefine::GuideEvent, Value());
    }
    listening.RemoveAll();
    Events().CallEvent(GameEventTypeDefine::PnClose, this);
}

void JuQingDialogPanel::BtnClick(Ref<Node>) { Panels().Destroy(intPanelId); }

void JuQingDialogPanel::CreateGuanKa(Ref<StaticGuanKaJuQingVo> story) {
    if (staticVo) return;
    staticVo = story;
    Show();
}

void JuQingDialogPanel::Create(Ref<StaticJuQingDialogVo> story) {
    if (staticVo) return;
    Send<OpenSystemPacket>(story->systemId);
    Data().openSystemModel->openIds->Add(story->systemId);
    CreateGuanKa(story);
}

void JuQingDialogPanel::OnNext(Value) {
    Show();
    ShowHuiGu();
}

void JuQingDialogPanel::Show() {
    if (staticVo && !ifHuiGu && !ShowNextLine()) Panels().Destroy(intPanelId);
}

bool JuQingDialogPanel::ShowNextLine() {
    // A story without a dialog list counts as finished.
    if (!staticVo->dialog || ind >= staticVo->dialog->Count()) return false;
    nowCell->CreateDialog(staticVo->dialog->At(ind), ind);
    ++ind;
    return true;
}

// ---- review

void JuQingDialogPanel::CreateHuiGu(RefList<StaticGuanKaJuQingVo> stories, int level) {
    if (staticVo) return;
    if (stories->IsEmpty()) return Panels().Destroy(intPanelId);
    // The review removes entries as it plays, which would otherwise shrink the caller's list.
    RefList<StaticGuanKaJuQingVo> entries = stories->Copy();
    // A text of "null" means that the stage has none. Otherwise [A, B, C] becomes [A, B, null, C],
    // and a lone [A] becomes [null, A].
    if (Ref<StaticGameLevelVo> stage = StageRules::BossRow(level); stage && stage->juqing != "null")
        entries->Insert(entries->Count() - 1, nullptr);
    Review(entries, level);
}

void JuQingDialogPanel::Review(RefList<StaticGuanKaJuQingVo> entries, int level) {
    ifHuiGu = true;
    huiGuLevel = level;
    arr = entries;
    // If the text comes first, the last story stands in, because ShowHuiGu does nothing while
    // staticVo is empty and the review would stall.
    staticVo = arr->First() ? arr->First() : arr->Last();
    if (arr->First()) ShowHuiGu();
    else ShowClearText();
}

void JuQingDialogPanel::ShowHuiGu() {
    if (!staticVo || !ifHuiGu || arr->IsEmpty() || (arr->First() && ShowNextLine())) return;
    // From [B, null, C] the end of B leaves [null, C] and the text opens over this panel; the next
    // event leaves [C], which gets a new panel.
    arr->RemoveAt(0);
    if (!arr->IsEmpty() && !arr->First()) return ShowClearText();
    Panels().Destroy(intPanelId);
    if (arr->IsEmpty()) return;
    if (auto next = Panels().Open<JuQingDialogPanel>()) next->Review(arr, huiGuLevel);
}

/// When the text closes, it asks for the next line.
void JuQingDialogPanel::ShowClearText() {
    nowCell->GetNode()->Active(false);
    btnSkip->Active(false);
    if (Ref<JuQingGuoGuanView> view = Panels().Open<JuQingGuoGuanView>()) view->Create(StageRules::BossRow(huiGuLevel));
}
