/*
 * Declares an ArtifactTasks panel with two extra buttons, a name label and a picture; Create sets
 * the hero and shows it.
 */
#pragma once

#include "client/bag/artifacts/ArtifactTasks.h"

/// The tasks that activate a hero's artifact.
class PANEL(ShenQiTaskPanel, "UI/ShenQiPanel/ShenQiTaskPanel") ShenQiTaskPanel : public ArtifactTasks {
public:
    CHILD Ref<Node> btnInfo;
    CHILD Ref<Node> btnType;
    CHILD Ref<Label> txtShenQiName;
    // Can be null, so Show tests it first.
    CHILD_OR_NONE Ref<Image> imgArtifact;

    void OnStart() override;
    void ClosePanel() override;
    void Create(int templateId);
    void Show(Value data) override;
    void BtnClick(Ref<Node> clicked) override;
};
