/*
 * Turns reward text into toast lines of a name and a count, and can open a popup for the drop.
 * `GetItemDesc` leaves out rewards that have no toast name. `DropItem` takes its text from the
 * shared tip data, so that must be filled before the call.
 */
#include "client/bag/GetRewardTips.h"

#include "client/core/constants/ResourceType.h"
#include "client/model/ResponseSuccessData.h"
#include "client/prelude.h"
#include "client/ui/rewards/DropItemPanel.h"
#include "client/ui/rewards/Reward.h"

namespace {
/// Toasts have names of their own for two coins, and none for decorations and titles.
std::string ToastName(const Reward& reward) {
    if (reward.type == ResourceType::DROP_JIBANZHI) return Tr("dishiwupi0230");
    if (reward.type == ResourceType::DROP_XUEJING) return Tr("xuejing0001");
    return reward.IsThing() || reward.IsCoin() ? reward.Name() : "";
}
}

Ref<List<std::string>> GetRewardTips::GetItemDesc(std::string reward) {
    Ref<List<std::string>> lines = NewList();
    for (const Reward& total : Reward::Merge(Reward::ParseAll(reward)))
        if (std::string name = ToastName(total); !name.empty()) lines->Add(name + " +" + std::to_string(total.count));
    return lines;
}

void GetRewardTips::DropItem(bool ifShowIcon) {
    const std::string& reward = Data().tipData->param2;
    for (const std::string& line : *GetItemDesc(reward)) Tip(line);
    if (!ifShowIcon) return;
    // The popup gets the first non-empty entry only, unmerged; the loop ends there even if the
    // panel did not open.
    for (const std::string& entry : Text::Split(reward, "#")) {
        if (entry.empty()) continue;
        if (Ref<DropItemPanel> panel = Panels().Open<DropItemPanel>(PANEL_ID::DropItemPanel)) panel->Create(entry, 0);
        return;
    }
}
