/*
 * Declares the settings panel: check boxes and a slider, labels for name, language and music, and
 * buttons for the account and other actions. One class serves three layouts, so it tells children
 * that must be there from children that a layout may leave out. The public methods take either the
 * state of a control, the touched node or a Value, while the private ones are steps inside the
 * panel.
 */
#pragma once

#include "client/ui/BasePanel.h"

class InputField;
class SelfCheckBox;
class SelfSlideBar;

/// The settings. Every switch counts and is kept as soon as it is touched.
class PANEL(SetPanel, "UI/SetPanel/SetPanel") TEMPLATE("UI/SetPanel/SetPanel2")
    TEMPLATE("UI/SetPanel/SetPanel3") SetPanel : public BasePanel {
public:
    // Children marked plain CHILD, from here to imgLoop, are expected in each of the three
    // layouts.
    CHILD Ref<SelfCheckBox> checkYinYue;
    CHILD Ref<SelfCheckBox> checkYinXiao;
    CHILD Ref<SelfCheckBox> checkLianXu;  // challenge stage after stage
    CHILD Ref<SelfCheckBox> checkShake;
    CHILD Ref<SelfCheckBox> checkGongLve;
    CHILD Ref<SelfCheckBox> checkSkillEft;
    CHILD Ref<SelfCheckBox> checkSkillYinXiao;
    CHILD Ref<SelfSlideBar> slideNotich;  // the height of the phone's notch
    CHILD Ref<Label> txtName;
    CHILD Ref<Label> txtLanguage;
    CHILD Ref<Label> txtMusicName;
    CHILD Ref<Image> headIcon;
    CHILD Ref<Sprite> imgLoop;
    // From here on a child can be absent from the layout in use and its Ref is then null, so test
    // it before calling anything on it.
    CHILD_OR_NONE Ref<Node> btnShare;
    CHILD_OR_NONE Ref<Node> btnQQ;
    CHILD_OR_NONE Ref<Node> btnEditName;
    CHILD_OR_NONE Ref<Node> btnLogout;
    CHILD_OR_NONE Ref<Node> btnBangDing;
    CHILD_OR_NONE Ref<Node> btnJiHuo;
    CHILD_OR_NONE Ref<Node> btnXiuGai;
    CHILD_OR_NONE Ref<Node> btnShiMing;
    CHILD_OR_NONE Ref<Node> btnAgreement;
    CHILD_OR_NONE Ref<Node> btnPrivateRule;
    CHILD_OR_NONE Ref<Node> btnAccountCenter;
    CHILD_OR_NONE Ref<Node> btnCopyBoard;
    CHILD_OR_NONE Ref<Node> btnMusic;
    CHILD_OR_NONE Ref<InputField> txtJiHuoMa;  // a gift code

    void Show(Value);
    void ShowMusic(Value);
    // The int is the state of the box with the matching name.
    void CheckYinYue(int);
    void CheckYinXiao(int);
    void CheckLianXu(int);
    void CheckLianXuDisable();
    void CheckShake(int);
    void CheckGongLve(int);
    void CheckSkillEft(int);
    void CheckSkillYinXiao(int);
    void OnSlideChange();
    void OnSlideChangeEnd();
    // Takes the touched node, by which one handler can tell several buttons apart.
    void BtnClick(Ref<Node> clicked);
    void OnConfirm(Value);
    void LogOut(Value);
    void CreateRole(Value message);
    void ChangeName(std::string nm);

    void OnStart() override;
    void OnFrame() override;

private:
    void ShowHead();
    void AskToLogOut();
    void Redeem();
    void ToggleLoop();
    void PickMusic(Value track);
};
