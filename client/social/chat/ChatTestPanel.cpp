/*
 * Shows three sums and sends the player's answers to be judged. The questions, the attempts left
 * and the result all live in chatDaTiModel; ShowView redraws from it at the start and after each
 * quiz response, and closes the panel when the quiz is solved or no attempts remain. A submit goes
 * through a confirmation first.
 */
#include "client/social/chat/ChatTestPanel.h"

#include "client/model/ChatDaTiModel.h"
#include "client/model/DataPool.h"
#include "client/net/Opcodes.h"
#include "client/net/RolePackets.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"
#include "engine/ui/InputField.h"

namespace {
// Sign 0 means plus and anything else minus: 7, 0, 5 reads "7+5=".
std::string Question(int first, int sign, int second) {
    return Number::ToText(first) + (sign == 0 ? "+" : "-") + Number::ToText(second) + "=";
}

// An empty field or one that is no number is sent as 0.
int AnswerIn(const Ref<InputField>& field) {
    int answer = 0;
    return Number::TryInt(field->GetValue(), answer) ? answer : 0;
}
}

void ChatTestPanel::OnStart() {
    // Must be set before the first ShowView, so that opening the panel does not count as a failed
    // attempt.
    startNum = Data().chatDaTiModel->jihui;
    listening.Add(Opcodes::RESPONSE_CHAT_DATI, Bind(this, &ChatTestPanel::ShowView));
    OnClick(Bind(this, &ChatTestPanel::BtnClick), btnSubmit);
    ShowView({});
}

void ChatTestPanel::ShowView(Value) {
    Ref<ChatDaTiModel> quiz = Data().chatDaTiModel;
    txtNum->SetText("[897567]" + Tr("diwupi0216", "[D9222C]" + Number::ToText(quiz->jihui) + "[-]") + "[-]");
    txtQuestion1->SetText(Question(quiz->answer1_num1, quiz->answer1_jia, quiz->answer1_num2));
    txtQuestion2->SetText(Question(quiz->answer2_num1, quiz->answer2_jia, quiz->answer2_num2));
    txtQuestion3->SetText(Question(quiz->answer3_num1, quiz->answer3_jia, quiz->answer3_num2));
    // Success is looked at first in the choice of tip, so a quiz solved with the last attempt is
    // still reported as solved.
    if (quiz->ok || quiz->jihui <= 0) {
        Panels().Destroy(PANEL_ID::ChatTestPanel);
        Tip(Tr(quiz->ok ? "dijiupi0005" : "dijiupi0006"));
    } else if (quiz->jihui < startNum) {
        Tip(Tr("dijiupi0007"));
    }
}

void ChatTestPanel::BtnClick(Ref<Node>) { Confirm(Tr("dijiupi0004"), Bind(this, &ChatTestPanel::Submit)); }

void ChatTestPanel::Submit(Value) { Send<ChatDaTiPacket>(AnswerIn(answer1), AnswerIn(answer2), AnswerIn(answer3)); }
