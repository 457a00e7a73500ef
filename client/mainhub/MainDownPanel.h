#pragma once

#include "client/ui/BasePanel.h"

class GuideTipPanel;
class MainDownAnimController;
class SelectGroup;

/// The bar at the bottom of the main scene with its five pages: town, stage map, main role, formation and forge. New
/// players get them one by one.
class TEMPLATE("UI/MainPanel/MainDownPanel") MainDownPanel : public BasePanel {
public:
    static Ref<MainDownPanel> instance;

    int nowPage = 2;
    CHILD Ref<SelectGroup> selectGroup;
    RefList<MainDownAnimController> anims = NewList();
    // Lie over locked buttons.
    CHILD Ref<Node> imgZhuChengHui;
    CHILD Ref<Node> imgJueSeHui;
    CHILD Ref<Node> imgBuzhenHui;
    CHILD Ref<Node> imgDaZaoHui;
    CHILD Ref<Node> guideReturnTip;  // leads back to the stage map
    bool keep = false;               // the shown page was touched again
    std::string strTph;              // tells the stage that unlocks a page
    bool blDownTipActive = false;

    int GetNowPage();
    void radioChangeHandler(int pg);
    void Reclick(int i);
    void ChangeMainMenu(Value page);
    void OpenSystem(Value);
    void CheckMainDownTipActive();
    void BtnClick(Ref<Node> clicked);
    void ShowReturnTip(Value);

    void OnCreate() override;
    void OnStart() override;
    void OnDestroy() override;

private:
    struct Page;
    static const Page pages[];
    NOT_FOR_SCRIPTS const Page* PageOf(int pg);
    NOT_FOR_SCRIPTS void TellLocked(const Page& page);
    void ShowPage(int pg);
    RefList<GuideTipPanel> Tips();
};
