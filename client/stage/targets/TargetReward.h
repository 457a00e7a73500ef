#pragma once

#include "engine/prelude.h"

class DropItem;

/// The next stage worth reaching, on the stage screen. A touch lists all of them.
class TargetReward : public Component {
public:
    CHILD Ref<Label> txtLevel;
    CHILD Ref<DropItem> dropItem;
    CHILD Ref<Node> addSpeed;
    CHILD Ref<Label> txtSpeed;

    /// Shows a reward of three fields in `icon`, and one of two, which is a battle speed, in the other three.
    static void ShowReward(std::string reward, Ref<DropItem> icon, Ref<Node> speedLook, Ref<Label> speed,
                           Ref<Label> description);

    void Create(int level, std::string reward);
    void BtnClick(Ref<Node> clicked);

    void OnStart() override;
};
