#pragma once

#include "engine/prelude.h"

class XueZhanModel;
class XueZhanYaZhuMiniCell;

/// Four matches of a round of 32, 16 or 8, and the two that follow from them.
class XueZhanYaZhu32Cell : public Component {
public:
    CHILDREN(4) RefList<XueZhanYaZhuMiniCell> cells0 = NewList();
    CHILDREN(2) RefList<XueZhanYaZhuMiniCell> cells1 = NewList();

    /// `index` tells which four.
    void Create(int index, int rank, Ref<XueZhanModel> model);
};

/// The semi-finals and the final that follows.
class XueZhanYaZhu4Cell : public Component {
public:
    CHILD Ref<XueZhanYaZhuMiniCell> cell0;
    CHILD Ref<XueZhanYaZhuMiniCell> cell1;
    CHILD Ref<XueZhanYaZhuMiniCell> cell2;

    void ShowView(Ref<XueZhanModel> model);
};

/// The final and the champion.
class XueZhanYaZhu2Cell : public Component {
public:
    CHILD Ref<XueZhanYaZhuMiniCell> cell0;
    CHILD Ref<Sprite> imgBg1;
    CHILD Ref<Image> icon1;
    CHILD Ref<Label> txtName1;

    void ShowView(Ref<XueZhanModel> model);
};
