#pragma once

#include "client/core/OpenRequest.h"
#include "client/ui/lists/EndlessScrollerBar.h"

class DropItem;
class StaticActiveVo;

/// One step of the growth fund. Its data is the step before it and the step itself.
class TEMPLATE("UI/ChengZhanJiJinPanel/ChengZhanJiJinBar") ChengZhanJiJinBar : public EndlessScrollerBar {
public:
    CHILD Ref<Label> txtTitle;
    CHILD Ref<Node> btnBuKeLingQu;
    CHILD Ref<Node> btnFinish;
    CHILD Ref<Node> btnLingQu;
    CHILD Ref<Sprite> imgProgress;
    Ref<StaticActiveVo> lastVo;
    Ref<StaticActiveVo> staticVo;
    CHILD Ref<DropItem> drop;

    void Create(Value data) override;
    void Show();
    void ClickBtn(Ref<Node> clicked);

    void OnStart() override;

private:
    float Progress();

    OpenRequest claiming;
};
