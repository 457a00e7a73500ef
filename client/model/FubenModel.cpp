/*
 * Takes in the player's stage progress, reports milestones to the SDK and passes new stage rows on
 * to the shared level table.
 */
#include "client/model/FubenModel.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticGameLevelPool.h"
#include "client/net/HarnothSDKManager.h"
#include "client/prelude.h"

void FubenModel::Update(Ref<Json> message) {
    JsonReader in(message);
    ReadKeys(this, message);
    // Must run before lastGuaJiLevel is overwritten, because it compares the old level with the
    // new one.
    ReportMilestone();
    lastGuaJiLevel = guajiLevel;
    if (!in.HasValue("levels")) return;
    Ref<Json> rows = in.Items("levels");
    for (int i = 0; i < rows->Count(); ++i) {
        // Each entry is a whole row as one text, which is cut into cells before it can be read.
        const std::string line = rows->At(i)->Own().Get<std::string>();
        Cells cells;
        cells.Cut(line);
        Ref<StaticGameLevelVo> row = ReadRow<StaticGameLevelVo>(cells);
        Tables().staticGameLevelPool->UpdateStaticGameLevelVo(row);
    }
}

/// Only a step that the player takes now is reported, not where he stands at the login.
void FubenModel::ReportMilestone() {
    // 0 means that no message came before. Going from 10 to 11 reports Level10 once; another
    // message at 11 reports nothing.
    if (lastGuaJiLevel == 0 || lastGuaJiLevel == guajiLevel) return;
    HarnothSDKManager& sdk = *HarnothSDKManager::GetInstance();
    if (guajiLevel == 11) sdk.ReportEvent(HarnothReportKey::Level10, "11");
    if (guajiLevel == 21) sdk.ReportEvent(HarnothReportKey::Level20, "12");
    if (guajiLevel == 31) sdk.ReportEvent(HarnothReportKey::Level30, "13");
}
