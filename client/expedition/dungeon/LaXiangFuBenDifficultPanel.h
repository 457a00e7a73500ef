#pragma once

#include "client/core/OpenRequest.h"
#include "client/ui/BasePanel.h"
#include "client/ui/lists/SelfScrollBar.h"

/// The levels of one kind in a window of their own, for scripts to open. Only the dungeon's message draws it.
class PANEL(LaXiangFuBenDifficultPanel, "UI/LaXiangGuanPanel/LaXiangFuBenDifficultPanel") LaXiangFuBenDifficultPanel
    : public BasePanel {
public:
    int fubenType = 1;
    CHILD Ref<Image> imgBg;
    CHILD Ref<Sprite> imgTitle;
    CHILD Ref<Sprite> imgAdd;
    CHILD Ref<Label> txtTime;  // a tap buys attempts
    CHILDREN(6) RefList<Sprite> groupNanDu = NewList();
    CHILD Ref<Node> btnInfo;
    CHILD Ref<Node> groupInfo;
    Vector3 infoY;  // where the explanation waits

    void Create(int kind);
    void Show(Value);
    void BtnClick(Ref<Node> clicked);

    void OnStart() override;

private:
    void AllowLevels(bool allowed);
    void Buy(Value count);
    void SlideInfo(bool in);
    void OnInfoSlid();

    OpenRequest challenging;
};

/// One or two levels as a row of a list. Its data is a list of them; the first is also the kind.
class TEMPLATE("UI/LaXiangGuanPanel/LaXiangFuBenLevelsBar") LaXiangFuBenDifficultBar : public SelfScrollBar {
public:
    int fubenType = 0;
    int nandu0 = 0;
    int nandu1 = 0;
    Color originColor;
    CHILD Ref<Image> bar0;
    CHILD Ref<Image> bar1;
    CHILD Ref<Label> txtNanDu0;
    CHILD Ref<Label> txtNanDu1;

    void Create(Value levels) override;
    void ClickLevel(Ref<Node> clicked);

    void OnCreate() override;
    void OnStart() override;

private:
    void ShowEntry(Ref<Image> picture, Ref<Label> label, int level);

    OpenRequest challenging;
};
