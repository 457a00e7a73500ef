/*
 * Declares a panel that shows the texts of the table row given to `Create` and keeps that row.
 */
#pragma once

#include "client/ui/BasePanel.h"

class StaticShenQiVo;

/// The story of an artifact.
class PANEL(ShenQiInfoPanel, "UI/ShenQiPanel/ShenQiInfoPanel") ShenQiInfoPanel : public BasePanel {
public:
    CHILD Ref<Label> txtDesc1;
    CHILD Ref<Label> txtDesc2;
    CHILD Ref<Label> txtTitle;
    Ref<StaticShenQiVo> staticShenQiVo;

    void Create(Ref<StaticShenQiVo> row);
};
