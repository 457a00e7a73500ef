/*
 * Claims the offline income as soon as the panel starts, and shows the time away with the rewards.
 * Kinds that brought nothing still get a row, an empty one.
 */
#include "client/stage/income/OffLinePanel.h"

#include "client/core/constants/GameEventTypeDefine.h"
#include "client/core/forms/TimeText.h"
#include "client/model/DataPool.h"
#include "client/model/FubenModel.h"
#include "client/net/StagePackets.h"
#include "client/prelude.h"

void OffLinePanel::OnStart() { Claim(FuBenPacket::Operate_LIXIAN, FuBenPacket::Operate_LIXIAN); }

void OffLinePanel::RemovePanel() { Events().CallEvent(GameEventTypeDefine::OfflinePanelClose, Value()); }

void OffLinePanel::OnLost() { OnStart(); }

/// The stage message with the new time of the claim follows the result.
void OffLinePanel::ShowResult(std::string rewards) {
    constexpr int64_t LongestAbsence = 12 * 3600;
    int64_t away = (Data().GetServerTime() - Data().fubenModel->lastGuaJiTime) / 1000;
    // Clamped while still 64 bits wide, then narrowed: 50000 seconds show as 43200, and a last
    // claim ahead of the server's clock shows as 0.
    int seconds = static_cast<int>(std::clamp<int64_t>(away, 0, LongestAbsence));
    txtTime->SetText(TimeText::PaddedHours(seconds));
    Ref<List<int>> missing = ShowRewards(rewards);
    for (int kind : *missing) AddRow("", kind);
}
