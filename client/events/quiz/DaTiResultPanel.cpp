/*
 * Fills the result panel from the last answer in the shared data: both time labels get the
 * duration in any case, while the win or lose half and the points follow the verdict.
 */
#include "client/events/quiz/DaTiResultPanel.h"

#include "client/events/EventTool.h"
#include "client/model/DataPool.h"
#include "client/model/ResponseSuccessData.h"
#include "client/prelude.h"
#include "client/ui/audio/AudioManager.h"

/// The result is read at once: the next one takes its place.
void DaTiResultPanel::SuperAwake() {
    constexpr int Right = 1, Wrong = 2, PointsIfRight = 3, PointsIfWrong = 1;
    for (const Ref<Label>& label : {txtTime, txtTime1}) label->SetText(EventTool::Duration(Data().datiTime));
    const int verdict = Data().tipData->param1;
    // Any other verdict leaves both halves and the points untouched.
    if (verdict != Right && verdict != Wrong) return;
    if (verdict == Right) AudioManager::instance->PlayYinXiao("28_Obtain");
    objWin->Active(verdict == Right);
    objLose->Active(verdict == Wrong);
    for (const Ref<Label>& label : {txtJiFen, txtJiFen1})
        label->SetText(Number::ToText(verdict == Right ? PointsIfRight : PointsIfWrong));
}
