/*
 * Shows the team's two logs on tabs and turns their raw entries into readable lines. The panel
 * fills the list with strings from the log of the chosen tab, and a bar splits its string at "#".
 * The first field tells the two forms apart: "1" to "4" mark coming and going, while an entry of
 * damage starts with its time.
 */
#include "client/team/members/ZuDuiInfoPanel.h"

#include "client/core/forms/TimeText.h"
#include "client/model/ZuDuiInfoVo.h"
#include "client/net/Opcodes.h"
#include "client/prelude.h"
#include "client/team/BossMaps.h"
#include "client/team/TeamRules.h"
#include "client/ui/controls/SelectGroup.h"
#include "client/ui/lists/EndlessScrollView.h"
#include "client/ui/lists/ListTool.h"

namespace {
constexpr int MembersTab = 0;
constexpr size_t MostFields = 4;

/// The text key of an entry about coming and going; none for an entry of damage.
const char* MemberKey(const std::string& kind) {
    static constexpr std::pair<const char*, const char*> keys[] = {
        {"1", "dishipi0356"}, {"2", "dishipi0357"}, {"3", "dishipi0358"}, {"4", "dishipi0359"}};
    for (auto [known, key] : keys)
        if (kind == known) return key;
    return nullptr;
}

std::string Moment(const std::string& field, const std::string& clock) {
    int64_t millis = 0;
    // A missing or unreadable time gives a blank label.
    if (!Number::TryLong(field, millis)) return "";
    return TimeText::Date(millis,
                          "YYYY" + Tr("dishiwupi0080") + "M" + Tr("dishiwupi0081") + "D" + Tr("dishiwupi0082") + clock);
}
}

void ZuDuiInfoPanel::OnStart() {
    selectGroup->callBack = Bind(this, &ZuDuiInfoPanel::OnSelectChange);
    selectGroup->SetIndex(MembersTab);
    listening.Add(Opcodes::RESPONSE_GROUP_INFO, Bind(this, &ZuDuiInfoPanel::ShowView));
    ShowView({});
}

void ZuDuiInfoPanel::ShowView(Value) {
    Ref<ZuDuiInfoVo> team = TeamRules::Team();
    // Reversing the model's own list instead of a copy would flip the order at each redraw.
    Ref<List<std::string>> entries = (nowType == MembersTab ? team->inoutLog : team->damageLog)->Copy();
    entries->Reverse();
    ListTool::Refill(scroller, "UI/ZuDuiZhanPanel/ZuDuiInfoBar", entries);
    if (ifScroll) scroller->Init();
    objEmpty->Active(entries->IsEmpty());
}

void ZuDuiInfoPanel::OnSelectChange(int index) {
    nowType = index;
    // Set just for this redraw: a change of tab starts at the top, while a message from the server
    // leaves ifScroll off and skips Init.
    ifScroll = true;
    ShowView({});
    ifScroll = false;
}

void ZuDuiInfoBar::Create(Value entry) {
    std::vector<std::string> fields = Text::Split(entry.Get<std::string>(), "#");
    // Pads a short entry with empty strings, so that fields[0] to fields[3] can be read without a
    // check.
    fields.resize(MostFields);
    if (const char* key = MemberKey(fields[0])) {
        bool expelled = fields[0] == "3";
        txtTime->SetText(Moment(fields[1], "hh:mm"));
        // For "3#time#A#B", B expelled A, and the text takes B first.
        txtInfo->SetText(expelled ? Tr(key, Literal(fields[3]), Literal(fields[2])) : Tr(key, Literal(fields[2])));
        return;
    }
    int mapId = 0;
    std::string boss = Number::TryInt(fields[3], mapId) ? BossMaps::BossName(mapId) : "";
    txtTime->SetText(Moment(fields[0], "h:m"));
    txtInfo->SetText(Tr("dishipi0360", Literal(fields[1]), boss, Literal(fields[2])));
}
