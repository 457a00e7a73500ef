#pragma once

#include "client/core/OpenRequest.h"
#include "client/ui/BasePanel.h"
#include "engine/reflect/State.h"

class EndlessScrollView;
class SelectGroup;

/// The shops, a tab for each. The server decides what they offer.
class PANEL(ShopPanel, "UI/ShopPanel/ShopPanel") ShopPanel : public BasePanel {
public:
    // The tabs, as in the shop table's `shopId`.
    static constexpr int P_JINBI = 1;
    static constexpr int P_RMB = 2;
    static constexpr int P_WUJINBI = 3;
    static constexpr int P_JJC = 4;
    static constexpr int P_TAOZHUANG = 5;
    static constexpr int P_YUANZHENG = 6;

    LIVES_WITH(Scene) static int NowType;  // the tab that was shown last, for scripts; the camp shop's are 7 and 8

    CHILD Ref<SelectGroup> selectGroup;
    CHILD Ref<Node> btnShuaXin;
    CHILD Ref<Label> txtRmb;  // the price of a refresh
    CHILD Ref<Node> groupJinBi;
    CHILD Ref<Node> groupWuJin;
    CHILD Ref<Node> groupJingJi;
    CHILD Ref<Node> groupTaoZhuang;
    CHILD Ref<Node> groupYuanZheng;
    CHILD Ref<Node> btnYiJian;
    // Behind the diamonds, the tab's own currency and the crystals.
    CHILD Ref<Sprite> costBg1;
    CHILD Ref<Sprite> costBg2;
    CHILD Ref<Sprite> costBg3;
    CHILD Ref<Label> txtNowWjb;
    CHILD Ref<Label> txtNowZuanShi;
    CHILD Ref<Label> txtNowJinBi;
    CHILD Ref<Label> txtNowXueJing;
    CHILD Ref<Label> txtNowjjc;
    CHILD Ref<Label> txtNowTaoZhuang;
    CHILD Ref<Label> txtNowYuanZheng;
    CHILD Ref<EndlessScrollView> scroller;
    CHILD Ref<Node> btnInfo;
    CHILD_OR_NONE Ref<Node> topPoint;
    CHILD_OR_NONE Ref<Node> btmPoint;
    bool ifScrolled = true;  // the next redraw scrolls to the top
    int nowType = P_JINBI;
    bool ifCreated = false;  // the opener has chosen the tab

    /// Chooses the tab, right after the panel is opened. Its goods come with the server's answer.
    void ChangeRadio(int type);
    void radioChangeHandler(int tab);
    void ShowView(Value message);
    void BtnClick(Ref<Node> clicked);
    void ConfirmShuaxin(Value operation);
    void ConfirmYiJian(Value);
    void OnRoleInfo(Value message);

    void OnStart() override;
    void DestroyAnimation() override;

private:
    void ShowCounters();
    void ShowTab();
    void AskToRefresh();
    void AskToBuyAll();

    OpenRequests refreshing;  // by the operation of the tab
};
