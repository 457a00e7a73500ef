#pragma once

#include "client/ui/BasePanel.h"

/// Points at an enemy in an early boss battle, while he stands in his place.
class PANEL(EnemyPosTipPanel, "UI/GuidePanel/EnemyPosTipPanel") EnemyPosTipPanel : public BasePanel {
public:
    CHILD Ref<Node> obj;
    Ref<Node> followObj;
    Ref<Node> followTs;  // the same node, under the name that scripts know too
    Vector3 startPos;

    /// It closes after `destroyTime` seconds if that is above 0, and with the enemy.
    void Create(Ref<Node> followObj, float destroyTime);

    void OnFrame() override;

private:
    void Close(Value);

    bool following = false;
};
