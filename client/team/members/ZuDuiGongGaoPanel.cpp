/*
 * Shows the team's notice and lets the leader rewrite it. Showing it also stores the text under
 * the read-notice key. During editing, changes of the input are mirrored on the board, and a draft
 * that fails a check in Save leaves the editor open with its text.
 */
#include "client/team/members/ZuDuiGongGaoPanel.h"

#include "client/core/localStorage.h"
#include "client/model/DataPool.h"
#include "client/model/RoleVo.h"
#include "client/model/ZuDuiInfoVo.h"
#include "client/net/WarPackets.h"
#include "client/prelude.h"
#include "client/team/TeamRules.h"
#include "engine/ui/InputField.h"

namespace {
constexpr int LongestNotice = 200;
}

void ZuDuiGongGaoPanel::OnStart() {
    OnClick(Bind(this, &ZuDuiGongGaoPanel::BtnClick), btnEdit, btnSave);
    ShowView();
    input->onChange = Bind(this, &ZuDuiGongGaoPanel::ShowDraft);
}

void ZuDuiGongGaoPanel::ShowView() {
    std::string notice = TeamRules::Team()->desc;
    localStorage::setItem(TeamRules::ReadNoticeKey(), notice);
    input->SetValue(notice);
    txtGongGao->SetText(Literal(notice));
    ShowEditing(false);
}

void ZuDuiGongGaoPanel::ShowEditing(bool editing) {
    input->GetNode()->Active(editing);
    input->Enabled(editing);
    btnSave->Active(editing);
    btnEdit->Active(!editing && TeamRules::IsLeader(Data().roleVo->roleId));
}

/// The field has one line; the board above it shows the whole text.
void ZuDuiGongGaoPanel::ShowDraft() { txtGongGao->SetText(Literal(input->GetValue())); }

void ZuDuiGongGaoPanel::BtnClick(Ref<Node> clicked) {
    if (clicked == btnSave) return Save();
    ShowEditing(true);
    input->Select(true);
}

void ZuDuiGongGaoPanel::Save() {
    std::string notice = input->GetValue();
    // A notice of exactly 200 passes; 201 is turned down.
    if (Text::Length(notice) > LongestNotice) return Tip(Tr("dishipi0355"));
    if (!TeamRules::AcceptWords(notice)) return;
    Send<ZuDuiPacket>(ZuDuiPacket::CHANGE_DESC, 0, notice);
    // The notice is not reloaded here, so the board goes on showing the draft that was sent.
    ShowEditing(false);
}
