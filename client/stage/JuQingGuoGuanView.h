#pragma once

#include "client/ui/BasePanel.h"

class StaticGameLevelVo;

/// Types out the paragraph that tells of a cleared stage. When it goes, a story that waits behind it goes on.
class PANEL(JUQING_GUOGUAN, "UI/JuQingPanel/JuQingGuoGuanView") JuQingGuoGuanView : public BasePanel {
public:
    CHILD Ref<Label> txtDesc;
    CHILD Ref<Node> btnTiaoGuo;  // skips
    CHILD Ref<Node> btnBg;
    Ref<StaticGameLevelVo> staticGameLevelVo;  // the first that it was given
    std::string word;
    int wordIndex = 0;
    int playSpeed = 0;
    bool ifUpdate = false;  // it is typing

    void Create(Ref<StaticGameLevelVo> stage);
    void BtnClick(Ref<Node> clicked);

    void OnStart() override;
    void OnFrame() override;
    void ClosePanel() override;
    void Remove() override;

private:
    bool AsksForReview();
    void GoOn(Value);
};
