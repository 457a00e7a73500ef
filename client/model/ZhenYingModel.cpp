/*
 * Spreads the camp war's messages over the parts of the model and finds matches and tasks in them
 * by number. State and mail go to objects that live as long as the model, while a fight gets a new
 * object each time. Comments replace those of the message before, and some of them go on to
 * Announce, which builds the marquee's text from the winner and the length of the run.
 */
#include "client/model/ZhenYingModel.h"

#include "client/model/XueZhanEmailModel.h"
#include "client/model/ZhenYingData.h"
#include "client/prelude.h"
#include "client/ui/PanelId.h"

void ZhenYingBattle::Update(Ref<Json> message) { ReadBattles(message); }

// Any winCamp other than 1 names the defender, the default 0 included.
std::string ZhenYingDanMuVo::Winner() { return winCamp == 1 ? attackRoleName : defenceRoleName; }

std::string ZhenYingDanMuVo::MilestoneKey() {
    constexpr std::pair<int, const char*> milestones[] = {
        {3, "dishipi0480"}, {5, "dishipi0481"}, {7, "dishipi0482"}, {10, "dishipi0483"}, {12, "dishipi0484"}};
    // Only the exact length counts: 5 gives a key, 6 gives none, and neither does 13.
    for (auto [wins, key] : milestones)
        if (liansheng == wins) return key;
    return "";
}

// The header only declares these two classes, so their objects are made here, where the types are
// complete.
ZhenYingModel::ZhenYingModel() : zhenYingData(New<ZhenYingData>()), zhenYingEmailData(New<XueZhanEmailModel>()) {}

void ZhenYingModel::UpdateBattle(Ref<Json> message) {
    // A fresh object keeps the last fight's values from showing through.
    zhenYingBattle = New<ZhenYingBattle>();
    zhenYingBattle->Update(message);
}

void ZhenYingModel::UpdateEmail(Ref<Json> message) { zhenYingEmailData->Update(message); }

void ZhenYingModel::UpdateBiWu(Ref<Json> message) {
    // Matches absent from a full message must vanish, so the merge starts from an empty list.
    // Other messages merge by rank and leave the remaining matches alone.
    if (message->Int("operate") == BIWU_ALL) biwuList = New<List<Ref<ZhenYingBiWuVo>>>();
    JsonReader in(message);
    in.Merge("biwuList", biwuList, &ZhenYingBiWuVo::rank, "i");
    in.Read("day", day);
}

void ZhenYingModel::UpdateData(Ref<Json> message) { zhenYingData->Update(message); }

void ZhenYingModel::UpdateTask(Ref<Json> message) { JsonReader(message).Read("als", taskList); }

void ZhenYingModel::UpdateDanMu(Ref<Json> message) {
    Ref<Json> comments = JsonReader(message).Items("als");
    danmuList->Clear();
    for (int i = 0; i < comments->Count(); ++i) {
        Ref<ZhenYingDanMuVo> comment = New<ZhenYingDanMuVo>();
        comment->Update(comments->At(i));
        danmuList->Add(comment);
        if (comment->zj && !Panels().GetPanelById(PANEL_ID::ZhenYingZhanHuiZhanPanel)) Announce(comment);
    }
}

/// A run between two milestones repeats the text of the last one.
void ZhenYingModel::Announce(Ref<ZhenYingDanMuVo> comment) {
    RoleName = comment->Winner();
    if (std::string key = comment->MilestoneKey(); !key.empty())
        newStr = Tr(key, Literal(RoleName), comment->liansheng);
    Panels().CreatePaoMaDengPanel(newStr);
}

void ZhenYingModel::UpdateLog(Ref<Json> message) { JsonReader(message).Refill("als", logList); }

Ref<ZhenYingBiWuVo> ZhenYingModel::GetBiWuVo(int rank) {
    return biwuList->Find([&](const Ref<ZhenYingBiWuVo>& match) { return match->rank == rank; });
}

Ref<ZhenYingTaskVo> ZhenYingModel::GetZhenYingTaskVo(int id) {
    return taskList->Find([&](const Ref<ZhenYingTaskVo>& task) { return task->id == id; });
}
