/*
 * Collects the rewards of all events on all lines of `evtList`, merges them and lays them out as a
 * grid of items, five to a row. `Show` clears the grid before filling it, so the panel can be
 * shown again.
 */
#include "client/expedition/map/YuanZhengRewardPanel.h"

#include "client/core/constants/ResourceType.h"
#include "client/model/DataPool.h"
#include "client/model/YuanZhengModel.h"
#include "client/prelude.h"
#include "client/ui/rewards/DropItem.h"
#include "client/ui/rewards/Reward.h"

namespace {
constexpr int Columns = 5;
constexpr float Pitch = 110, Margin = 10;

// Only an entry with exactly two bars, so three fields, is tried as a reward.
void AddRewards(std::vector<Reward>& found, const std::string& content) {
    for (const std::string& entry : Text::Split(content, "#")) {
        // A riddle's question stands in the same field.
        std::optional<Reward> reward = std::ranges::count(entry, '|') == 2 ? Reward::Parse(entry) : std::nullopt;
        if (!reward || reward->type == ResourceType::DROP_YUANZHENGBUFF) continue;
        found.push_back(*reward);
    }
}
}

void YuanZhengRewardPanel::Show() {
    BasePanel::Show();
    std::vector<Reward> found;
    for (const Ref<YuanZhengLineVo>& line : *Data().yuanzhengModel->evtList)
        for (const Ref<YuanZhengEventVo>& event : *line->evtList) AddRewards(found, event->content);

    Tools::ClearTransFormChild(group);
    objEmpty->Active(found.empty());
    int place = 0;
    for (const Reward& reward : Reward::Merge(found)) {
        // The eighth item has place 7: column 2, row 1, so it stands at x 230, y -120.
        int column = place % Columns, row = place / Columns;
        Vector3 at{Margin + Pitch * static_cast<float>(column), -Margin - Pitch * static_cast<float>(row)};
        Make<DropItem>(group, at)->Create(reward.ToText());
        ++place;
    }
}
