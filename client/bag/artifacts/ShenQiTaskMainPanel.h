#pragma once

#include "client/bag/artifacts/ArtifactTasks.h"

/// The tasks that activate the main character's three artifacts, with a preview of each.
class PANEL(ShenQiTaskMainPanel, "UI/ShenQiPanel/ShenQiTaskMainPanel") ShenQiTaskMainPanel : public ArtifactTasks {
public:
    CHILD Ref<Label> txtTitle0;
    CHILD Ref<Label> txtDesc0;
    CHILD Ref<Image> imgSkill0;
    CHILD Ref<Label> txtTitle1;
    CHILD Ref<Label> txtDesc1;
    CHILD Ref<Image> imgSkill1;

    void SuperAwake() override;
    void OnStart() override;
    void Show(Value data) override;
};
