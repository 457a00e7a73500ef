#pragma once

#include "client/ui/BasePanel.h"

class SpineHeroView;

/// What both previews of the 30-day event's skin share: its name sparkles, and a touch plays its next move.
class SkinPreviewPanel : public BasePanel {
public:
    CHILD Ref<Node> tsAnim;
    int nowState = 0;  // the next move

protected:
    void ShowNameEffect();
    void PlayNextMove(Ref<SpineHeroView> figure);
};

/// The skin, and what it takes to get it.
class PANEL(Active30InfoPanel, "UI/ActivePanel/Active30Panel/Active30InfoPanel") Active30InfoPanel
    : public SkinPreviewPanel {
public:
    CHILD Ref<Label> TitleLabel;
    CHILD Ref<Label> ShowAddLabel;
    CHILD Ref<Node> btnShowHeroView;
    CHILD_OR_NONE Ref<SpineHeroView> spineHeroView;

    void OnStart() override;
    void BtnClick(Ref<Node> clicked);
};

/// The skin on a stage of its own.
class PANEL(Active30SkinPanel, "UI/ActivePanel/Active30Panel/Active30SkinPanel") Active30SkinPanel
    : public SkinPreviewPanel {
public:
    CHILD Ref<Node> btnAnim;
    CHILD_OR_NONE Ref<SpineHeroView> heroView;
    float startTm = 0;

    void OnStart() override;
    void BtnClick(Ref<Node> clicked);
};

/// Tells that the player got the skin.
class PANEL(Active30RewardPanel, "UI/ActivePanel/Active30Panel/Active30RewardPanel") Active30RewardPanel
    : public BasePanel {};
