#pragma once

#include "client/ui/BasePanel.h"

class AchievementProgressCell;
class ChengJiuVo;

/// The popup of an achievement that was just reached.
class PANEL(AchievementProgressPanel, "UI/AchievementPanel/AchievementProgressPanel") AchievementProgressPanel
    : public BasePanel {
public:
    CHILD Ref<AchievementProgressCell> progressCell0;  // with a next step
    CHILD Ref<AchievementProgressCell> progressCell1;  // at the end of a chain
    Ref<ChengJiuVo> chengjiuVo;

    void OnStart() override;
    void Create(int id);
    void ClosePanel() override;
};
