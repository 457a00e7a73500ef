/*
 * Declares the sheet for one hero's artifact, adding a name, a story button and a hero type button
 * to the shared sheet.
 */
#pragma once

#include "client/bag/artifacts/ArtifactSheet.h"

/// The activated artifact of a hero.
class PANEL(ShenQiPanel, "UI/ShenQiPanel/ShenQiPanel") ShenQiPanel : public ArtifactSheet {
public:
    CHILD Ref<Node> btnInfo;
    CHILD Ref<Node> btnType;
    CHILD Ref<Label> txtShenQiName;
    CHILD_OR_NONE Ref<Image> imgArtifact;
    // The key by which `Show` finds the artifact again.
    int templateId = 0;

    void SuperAwake() override;
    void ClosePanel() override;
    void Create(int heroTemplateId);
    void Show(Value data);
    void BtnClick(Ref<Node> clicked);
};
