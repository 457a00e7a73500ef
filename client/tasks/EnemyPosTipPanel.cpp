/*
 * Places a marker where a node stands and closes with that node or after a set time.
 */
#include "client/tasks/EnemyPosTipPanel.h"

#include "client/core/TimeLine.h"
#include "client/prelude.h"

void EnemyPosTipPanel::Create(Ref<Node> followObj, float destroyTime) {
    this->followObj = followTs = followObj;
    following = true;
    startPos = followObj->WorldPosition();
    obj->WorldPosition(startPos);
    if (destroyTime > 0)
        TimeLine::GetInstance()->AddTimeEvent(Bind(this, &EnemyPosTipPanel::Close), destroyTime, {}, GetNode());
}

void EnemyPosTipPanel::OnFrame() {
    // The marker hides while the node is away from its starting point and returns when it is back
    // exactly there.
    if (followObj && followObj->ActiveInTree()) obj->Active(followObj->WorldPosition() == startPos);
    else if (following) Close({});
}

void EnemyPosTipPanel::Close(Value) { Panels().Destroy(intPanelId); }
