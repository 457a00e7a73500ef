/*
 * Remove leads on to the story only if RemovePanel ran before it.
 */
#include "client/tasks/SiGePanel.h"

#include "client/model/RoleVo.h"
#include "client/net/RolePackets.h"
#include "client/prelude.h"

void SiGePanel::RemovePanel() { closed = true; }

void SiGePanel::Remove() {
    constexpr int StoryStep = 2;
    if (!closed) return;
    // The packet carries the old step, while listeners to the event already find the new one.
    Send<GuidePacket>(std::exchange(Data().roleVo->guideId, StoryStep));
    Events().CallEvent(GameEventTypeDefine::GuideEvent, {});
}
