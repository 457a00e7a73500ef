#pragma once

#include "client/core/ListeningComponent.h"

class JiaYuanNongTianSmallCell;
class JiaYuanZhuangBanStage;
class JieQuRoleVo;

/// A plot of the street: free, or with somebody's home in miniature.
class JiaYuanStreetCell : public ListeningComponent {
public:
    CHILD Ref<Label> txtPos;
    CHILD Ref<Label> txtLevel;
    CHILD Ref<Label> txtName;
    CHILD Ref<Node> groupKong;
    CHILD Ref<Node> groupHouse;
    CHILD Ref<Image> imgZhuWu;
    CHILD Ref<Image> imgFengBei;
    CHILDREN(6) RefList<JiaYuanNongTianSmallCell> nongTianCells;
    CHILD Ref<JiaYuanZhuangBanStage> zhuangban;
    Ref<JieQuRoleVo> jieQuRoleVo;  // none for a free plot
    int pos = 0;
    // Where the player lived when he asked to move here.
    int lastJie = 0;
    int lastqu = 0;
    int lastPos = 0;

    void OnCreate() override;
    void Create(int pos);
    void ShowView();
    void BtnClick(Ref<Node> clicked);

private:
    void ClickFreePlot();
    void Visit(Value name);
    void MoveHere(Value);
    void OnHome(Value message);
};
