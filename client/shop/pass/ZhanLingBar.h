#pragma once

#include "client/core/OpenRequest.h"
#include "client/ui/lists/EndlessScrollerBar.h"

class DropItem;
class StaticActive15Vo;
class ZhanLingVo;

/// One level of the battle pass: a free reward and two paid ones. Its data is its row, the row before and its entry.
class TEMPLATE("UI/ZhanLingPanel/ZhanLingBar") ZhanLingBar : public EndlessScrollerBar {
public:
    CHILD Ref<DropItem> drop0;
    CHILD Ref<DropItem> drop1;
    CHILD Ref<DropItem> drop2;
    CHILD Ref<Label> txtJiFen;
    // The level is not reached, or is.
    CHILD Ref<Node> objWeiJieSuo;
    CHILD Ref<Node> objYiJieSuo;
    CHILD Ref<Node> btnWeiJieSuo;
    CHILD Ref<Node> btnLingQu;
    CHILD Ref<Node> btnJiXuLingQu;  // buys the pass
    CHILD Ref<Node> btnYiLingQu;
    CHILD Ref<Node> btnYiLingQu1;  // the free reward is claimed
    // Behind a level that is not reached, a free reward that is due, and paid ones that are due.
    CHILD Ref<Node> barWeiLingQu;
    CHILD Ref<Node> barLingQu1;
    CHILD Ref<Node> barLingQu2;
    CHILD Ref<Node> objSuo;
    CHILD Ref<Sprite> imgProgress;
    Ref<StaticActive15Vo> lastStaticActive15Vo;
    Ref<StaticActive15Vo> staticActive15Vo;
    Ref<ZhanLingVo> zhanLingVo;

    void Create(Value data) override;
    void ShowView();
    void BtnClick(Ref<Node> clicked) override;

    void OnStart() override;

private:
    void ShowState();
    void ShowProgress();

    OpenRequest claiming;
};
