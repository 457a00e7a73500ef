#pragma once

#include "client/core/ListeningComponent.h"
#include "engine/prelude.h"

class HeroStarComponent;

/// The strip along the top of the main screen and of several large panels: the player's level, coins and power. It
/// belongs to the panel that shows it and is no panel of its own.
class TEMPLATE("UI/MainPanel/RoleResPanel") RoleResPanel : public ListeningComponent {
public:
    Ref<ClipPanel> panel;
    CHILD Ref<Label> txtLevel;
    CHILD Ref<Label> txtRmb;
    CHILD Ref<Label> txtGold;
    CHILD Ref<Label> txtXueJing;
    CHILD Ref<Label> txtZhanLi;
    CHILD Ref<Image> headIcon;  // also the button of the settings
    CHILD Ref<Node> btnAddGold;
    CHILD Ref<Node> btnAddRmb;
    CHILD Ref<Node> btnRiChang;
    CHILD Ref<Node> riChangPt;
    CHILD Ref<Node> notchField;  // moves down below the phone's notch
    CHILD Ref<Sprite> imgExp;
    CHILD Ref<HeroStarComponent> heroStarComponent;
    int lastHeadId = 0;

    void OnCreate() override;
    void OnStart() override;
    void OnLateFrame() override;

    void UpdateInfo(Value);
    void UpdateZhanLi(Value);
    void UpdateRiChangPt(Value);
    void NotchFit();
    void OnNotichChange(Value height);
    void BtnClick(Ref<Node> clicked);
};
