#pragma once

#include "client/ui/BasePanel.h"

class StaticTitleVo;

/// How a title would look on the player, what it gives and how it is earned.
class PANEL(AchievementPreviewPanel, "UI/AchievementPanel/AchievementPreviewPanel") AchievementPreviewPanel
    : public BasePanel {
public:
    CHILD Ref<Image> headIcon;
    CHILD Ref<Image> titleIcon;
    CHILD Ref<Label> txtName;
    // The chat bubble and its three corners.
    CHILD Ref<Sprite> chatBar;
    CHILD Ref<Sprite> imgBarZX;
    CHILD Ref<Sprite> imgBarYX;
    CHILD Ref<Sprite> imgBarYS;
    CHILDREN(3) RefList<Sprite> attIcons = NewList();
    CHILDREN(3) RefList<Label> attValues = NewList();
    CHILD Ref<Label> txtGetWay;
    CHILD Ref<Label> txtDesc;
    Ref<StaticTitleVo> staticVo;

    static void OpenFor(Ref<StaticTitleVo> title);
    /// As much of a name as has room beside a title of that width.
    static std::string CutName(std::string name, int titleWidth);

    void Create(Ref<StaticTitleVo> title);
    void ShowView();

private:
    void ShowNamePlate();
    void ShowBubble();
};
