/*
 * Declares the full and the compact view of one bracket. Both keep four lists of cells, one for
 * each round before the final, and the model they draw. One template in the source file fills
 * either through these public members, so their names have to stay alike in both classes.
 */
#pragma once

#include "client/ui/BasePanel.h"

class XueZhanModel;
class XueZhanYaZhuMiniCell;
class XueZhanYaZhuMiniCell2;

/// All 31 matches of a knockout, and its champion.
class PANEL(XueZhanZongLanPanel, "UI/XueZhanPanel/XueZhanZongLanPanel") XueZhanZongLanPanel : public BasePanel {
public:
    CHILD Ref<Node> bg;
    CHILD Ref<Node> scroller;
    CHILD Ref<Node> container;
    CHILD Ref<Label> imgTitle;
    // A cell's place in its list is the number of the match it shows, so the order of the children
    // matters.
    CHILDREN(16) RefList<XueZhanYaZhuMiniCell> cells0 = NewList();
    CHILDREN(8) RefList<XueZhanYaZhuMiniCell> cells1 = NewList();
    CHILDREN(4) RefList<XueZhanYaZhuMiniCell> cells2 = NewList();
    CHILDREN(2) RefList<XueZhanYaZhuMiniCell> cells3 = NewList();
    // The final; the champion's picture and name are taken from it.
    CHILD Ref<XueZhanYaZhuMiniCell> cellsChampion;
    CHILD Ref<Image> championHead;
    CHILD Ref<Label> championName;
    CHILD Ref<Node> btnSmall;
    Ref<XueZhanModel> nowXueZhanModel;

    void Create(Ref<XueZhanModel> nowXueZhanModel);
    void Show(Value);
    void BtnClick(Ref<Node> clicked);

    void SuperAwake() override;
};

/// The same at a glance, in pictures only.
class PANEL(XueZhanZongLanSmallPanel, "UI/XueZhanPanel/XueZhanZongLanSmallPanel") XueZhanZongLanSmallPanel
    : public BasePanel {
public:
    CHILDREN(16) RefList<XueZhanYaZhuMiniCell2> cells0 = NewList();
    CHILDREN(8) RefList<XueZhanYaZhuMiniCell2> cells1 = NewList();
    CHILDREN(4) RefList<XueZhanYaZhuMiniCell2> cells2 = NewList();
    CHILDREN(2) RefList<XueZhanYaZhuMiniCell2> cells3 = NewList();
    // The finalists.
    CHILD Ref<Node> group0;
    // Also the source of the champion's picture when the first finalist wins.
    CHILD Ref<Image> icon0;
    CHILD Ref<Node> group1;
    CHILD Ref<Image> icon1;
    CHILD Ref<Image> championHead;
    CHILD Ref<Label> championName;
    Ref<XueZhanModel> nowXueZhanModel;

    void Create(Ref<XueZhanModel> nowXueZhanModel);
    void Show(Value);

    void SuperAwake() override;
};
