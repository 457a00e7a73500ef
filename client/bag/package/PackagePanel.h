#pragma once

#include "client/ui/DrawerPanel.h"

class EndlessScrollView;
class SelectGroup;

/// The bag: items, equipment that nobody wears, and things for the home.
class PANEL(PackagePanel, "UI/PackagePanel/PackagePanel") PackagePanel : public DrawerPanel {
public:
    static constexpr int P_EQUIP_TOUKUI = 1;
    static constexpr int P_EQUIP_YIFU = 2;
    static constexpr int P_EQUIP_JIANBAN = 3;
    static constexpr int P_EQUIP_XIEZI = 4;
    static constexpr int P_EQUIP_XIANGLIAN = 5;
    static constexpr int P_EQUIP_JIEZHI = 6;
    static constexpr int P_EQUIP_ZHUSHOU = 7;
    static constexpr int P_EQUIP_FUSHOU = 8;
    static constexpr int P_ALL = 10;
    static constexpr int P_ITEM = 11;

    CHILD Ref<EndlessScrollView> myScroller;  // equipment
    CHILD Ref<EndlessScrollView> itemScroller;
    CHILD Ref<Node> groupEquip;
    CHILD Ref<Node> groupItem;
    int nowType = P_ALL;
    CHILD Ref<SelectGroup> radioGroup;   // the slot filter
    CHILD Ref<SelectGroup> radioGroup0;  // the tabs
    bool ifScroll = false;               // the next list starts at its top
    int nowTypeTop = P_ITEM;

    void SuperAwake() override;
    void radioChangeHandler0(int tab);
    void radioChangeHandler1(int filter);
    void ShowItem(int tab);
    void ShowView();
    void UpdatePackage(Value data);

private:
    void Rebuild(Ref<EndlessScrollView> list, Ref<ListBase> things);
};
