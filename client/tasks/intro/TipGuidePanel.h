#pragma once

#include "client/ui/BasePanel.h"

class StaticGuideVo;

/// Types the text of a tutorial row letter by letter. Only scripts open it.
class PANEL(TipGuidePanel, "UI/GuidePanel/TipGuidePanel") TipGuidePanel : public BasePanel {
public:
    CHILD Ref<Label> txtDesc;
    CHILD Ref<Node> btnNext;
    Ref<StaticGuideVo> guideVo;
    std::string word;
    int wordIndex = 0;  // so many letters show next
    int playSpeed = 0;  // fixed steps since the last letter
    bool ifUpdate = false;

    void SuperAwake() override;
    void OnFixedStep() override;
    void Create(Ref<StaticGuideVo> row);
    /// The typing cannot be skipped.
    void BtnClick(Ref<Node> clicked);
};
