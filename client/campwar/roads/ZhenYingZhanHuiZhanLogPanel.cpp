/*
 * Shows the log of the fights on the roads, one coloured sentence to a row, with a button for the
 * replay. The panel draws the model's list at once and again on each log message, while OnFrame
 * keeps the countdown going. A row builds its sentence first and then moves its button to the end
 * of the printed text.
 */
#include "client/campwar/roads/ZhenYingZhanHuiZhanLogPanel.h"

#include "client/campwar/CampLook.h"
#include "client/campwar/CampWar.h"
#include "client/core/forms/AITool.h"
#include "client/core/forms/MyDateTime.h"
#include "client/model/DataPool.h"
#include "client/model/RoleVo.h"
#include "client/model/ZhenYingModel.h"
#include "client/net/Opcodes.h"
#include "client/net/WarPackets.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"
#include "client/ui/lists/ListTool.h"
#include "client/ui/lists/SelfScrollView.h"

namespace {
constexpr const char *OwnColor = "[168a1b]", *OtherColor = "[d92626]", *WordsColor = "[ffeacb]", *ColorEnd = "[-]";

std::string Colored(const std::string& name) {
    // The player is recognised by his role name, not by an id.
    return (name == Data().roleVo->roleName ? OwnColor : OtherColor) + Literal(name) + ColorEnd;
}

std::string Sentence(const ZhenYingLogVo& fight) {
    std::string winner = Colored(fight.attackRoleName), loser = Colored(fight.defenceRoleName);
    // The attacker is taken for the winner at first. That holds for winCamp 1; any other value
    // swaps the two.
    if (fight.winCamp != 1) std::swap(winner, loser);
    // Closes the colour of the words before a name and opens it again behind it, so the colours
    // don't nest: words[-][d92626]name[-][ffeacb]words.
    auto amidWords = [](const std::string& name) { return ColorEnd + name + WordsColor; };
    std::string words = WordsColor;
    // With zj set the sentence opens with the loser, and the streak comes before the winner's
    // name. The other text takes the name first, so the arguments aren't interchangeable.
    if (fight.zj) return loser + Tr("dishipi0207", words, fight.liansheng, amidWords(winner)) + ColorEnd;
    return winner + Tr("dishipi0206", words, amidWords(loser), fight.liansheng) + ColorEnd;
}
}

void ZhenYingZhanHuiZhanLogBar::OnStart() {
    SelfScrollBar::OnStart();
    OnClick(Bind(this, &ZhenYingZhanHuiZhanLogBar::BtnClick), btnVideo->GetNode());
}

void ZhenYingZhanHuiZhanLogBar::Create(Value data) {
    SelfScrollBar::Create(data);
    logVo = data.As<ZhenYingLogVo>();
    Show();
}

void ZhenYingZhanHuiZhanLogBar::Show() {
    Ref<MyDateTime> time = CampWar::LocalTime();
    time->UpdateTime(logVo->time / 1000);
    // Only the minute is padded, so five past nine reads 9:05.
    txtLog->SetText(std::to_string(time->_hour) + ":" + AITool::SetNumTo2Lenth(time->_minute) + " " + Sentence(*logVo));
    Vector3 place = btnVideo->GetNode()->Position();
    // Needs the text set above, since its printed width counts. A label at 10 with 200 of text and
    // a button 40 wide gives 10 + 200 + 20 = 230.
    place.x = txtLog->GetNode()->Position().x + txtLog->PrintedSize().x + static_cast<float>(btnVideo->Width() / 2);
    btnVideo->GetNode()->Position(place);
}

void ZhenYingZhanHuiZhanLogBar::BtnClick(Ref<Node> obj) {
    SelfScrollBar::BtnClick(obj);
    if (obj == btnVideo->GetNode()) Send<ZhenYingBiWuPacket>(ZhenYingBiWuPacket::LUXIANG_HUIZHAN, logVo->index);
}

void ZhenYingZhanHuiZhanLogPanel::OnStart() {
    nowDt = CampWar::LocalTime();
    OnClick(Bind(this, &ZhenYingZhanHuiZhanLogPanel::BtnClick), btnVideo);
    listening.Add(Opcodes::RESPONSE_ZHENYINGZHEN_BATTLE_LOG, Bind(this, &ZhenYingZhanHuiZhanLogPanel::ShowView));
    ShowView({});
}

void ZhenYingZhanHuiZhanLogPanel::OnFrame() { CampLook::ShowNextFight(txtCountDown, nowDt, Tr("dishipi0191")); }

void ZhenYingZhanHuiZhanLogPanel::ShowView(Value) {
    RefList<ZhenYingLogVo> log = Data().zhenYingModel->logList;
    // Has to be asked before the refill, which changes the rows. A reader further up is left where
    // he is.
    bool atEnd = scrollView->CheckEnd();
    ListTool::RefillRows(scrollView, "UI/ZhenYingZhanPanel/ZhenYingZhanHuiZhanPanel/ZhenYingZhanHuiZhanLogBar", log);
    if (atEnd && !log->IsEmpty()) scrollView->MoveToEnd();
    objEmpty->Active(log->IsEmpty());
}

void ZhenYingZhanHuiZhanLogPanel::BtnClick(Ref<Node> btn) {
    if (btn != btnVideo) return;
    Panels().Create(PANEL_ID::ZhenYingZhanHuiZhanVideoPanel);
    Panels().Destroy(PANEL_ID::ZhenYingZhanHuiZhanLogPanel);
}
