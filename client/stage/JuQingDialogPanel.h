#pragma once

#include "client/ui/BasePanel.h"

class StaticJuQingDialogVo;

/// Plays the story of a feature that opens for the first time, line by line. The server is told that it was seen.
// TODO: the speakers, the typed text, skipping and the stories of stages.
class TEMPLATE("UI/JuQingPanel/JuQingDialogPanel/JuQingDialogPanel") JuQingDialogPanel : public BasePanel {
public:
    CHILD Ref<Label> txtDesc;
    CHILD Ref<Node> btnNext;
    Ref<StaticJuQingDialogVo> staticVo;  // none until a story was given
    int ind = 0;                         // of the line that is shown

    void Create(Ref<StaticJuQingDialogVo> story);
    void BtnClick(Ref<Node> clicked);

    void OnStart() override;

private:
    void ShowLine();
};
