#pragma once

#include "client/ui/BasePanel.h"

class StaticLanguageVo;
class UpdateBundleTool;

/// Fetches the packages of a language.
class PANEL(LanguageDownloadPanel, "UI/SetPanel/LanguageDownloadPanel") LanguageDownloadPanel : public BasePanel {
public:
    CHILD Ref<Sprite> imgProgress;
    CHILD Ref<Label> txtProgress;
    Ref<UpdateBundleTool> updateTool;
    CHILD Ref<Node> btnOK;
    Ref<StaticLanguageVo> staticLanguageVo;
    bool ifChange = false;
    std::string jsonStr;  // the languages on the device, with the new one

    void Create(Ref<StaticLanguageVo> language);
    void UpdateProgress(Value progress);
    void UpdateFinish(Value);
    void BtnClick(Ref<Node> clicked);
    void Save(Value);

    void SuperAwake() override;
};
