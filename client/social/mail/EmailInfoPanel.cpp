/*
 * Shows one mail in full and sends the requests to read, claim or delete it. Create stores the
 * mail and draws it through ShowView, which also runs on each mail answer from the server, so it
 * has to work from whatever state the mail is in by then. The layout follows the text: its height
 * sets where the attachments or the claimed mark go.
 */
#include "client/social/mail/EmailInfoPanel.h"

#include "client/model/DataPool.h"
#include "client/model/EmailModel.h"
#include "client/net/Opcodes.h"
#include "client/net/RolePackets.h"
#include "client/prelude.h"
#include "client/social/mail/MailText.h"
#include "client/ui/PanelId.h"
#include "client/ui/rewards/DropItem.h"
#include "engine/ui/ScrollView.h"

namespace {
constexpr int IconsInRow = 4;
constexpr int IconStep = 100;
}

void EmailInfoPanel::SuperAwake() {
    OnClick(Bind(this, &EmailInfoPanel::BtnClick), btnGetReward, btnDelete);
    listening.Add(Opcodes::RESPONSE_EMAIL, Bind(this, &EmailInfoPanel::ShowView));
}

void EmailInfoPanel::Create(Ref<EmailVo> mail) {
    emailVo = mail;
    ShowView({});
    // Done here and not in ShowView, so that a server answer does not throw a reading player back
    // to the top.
    scroller->ResetPosition();
}

void EmailInfoPanel::ShowView(Value) {
    if (!emailVo) return;
    // A relink brings new records.
    if (Ref<EmailVo> present = Data().emailModel->GetEmail(emailVo->id)) emailVo = present;
    if (!emailVo->read) Ask(EmailPacket::READ);
    txtTitle->SetText(MailText::Local(emailVo->title, emailVo->titleE));
    txtSendName->SetText(Literal(emailVo->sendName));
    txtTime->SetText(MailText::DateFirstMonth(emailVo->sendTime));
    txtContent->SetText(MailText::Local(emailVo->content, emailVo->contentE));
    // Needs the new text in the label already, and has to precede PutBelowText, which measures
    // from this height.
    widget->Height(txtContent->Height());

    bool unclaimed = !emailVo->reward.empty() && !emailVo->getReward;
    bool claimed = !emailVo->reward.empty() && emailVo->getReward;
    ShowRewards();
    PutBelowText(rewardGroup->GetNode(), 30);
    PutBelowText(lbYlq, 60);
    lbYlq->Active(claimed);
    rewardGroup->GetNode()->Active(!claimed);
    btnGetReward->Active(unclaimed);
    btnDelete->Active(!unclaimed);
}

void EmailInfoPanel::ShowRewards() {
    Ref<Node> group = rewardGroup->GetNode();
    // Also those of the mail that was shown before.
    Tools::ClearTransFormChild(group);
    if (emailVo->reward.empty()) return;
    std::vector<std::string> rewards = Text::Split(emailVo->reward, "#");
    int count = static_cast<int>(rewards.size());
    for (int i = 0; i < count; ++i) {
        // Icons fill rows of four, left to right and downwards: index 5 gives column 1 and row 1,
        // so it stands at (100, -100).
        Vector3 place(static_cast<float>(i % IconsInRow * IconStep), static_cast<float>(-(i / IconsInRow) * IconStep));
        Make<DropItem>(group, place)->Create(rewards[i]);
    }
    rewardGroup->Height(count / IconsInRow * IconStep);
}

void EmailInfoPanel::PutBelowText(Ref<Node> part, float gap) {
    // Takes the node's y as the top edge, with y growing upwards: a top at 0, a height of 240 and
    // a gap of 30 put the part at -270.
    const float textEnd = widget->GetNode()->Position().y - static_cast<float>(widget->Height());
    part->Position({part->Position().x, textEnd - gap});
}

void EmailInfoPanel::BtnClick(Ref<Node> clicked) {
    const bool unclaimed = !emailVo->reward.empty() && !emailVo->getReward;
    // Delete is refused while something is still to be claimed, and claiming is refused when
    // nothing was attached.
    if (clicked == btnDelete ? unclaimed : emailVo->reward.empty()) return;
    Ask(unclaimed ? EmailPacket::GetReward : EmailPacket::DELETE);
    Panels().Destroy(PANEL_ID::EMAILINFOPANEL);
}

void EmailInfoPanel::Ask(int operate) { Send<EmailPacket>(operate, emailVo->id); }
