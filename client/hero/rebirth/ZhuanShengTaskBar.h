#pragma once

#include "client/ui/lists/EndlessScrollerBar.h"

class Active7Vo;
class StaticShenQiTaskVo;

/// A task that unlocks something, with the way to where it is done.
class TEMPLATE("UI/HeroPanel/ZhuanShengTaskPanel/ZhuanShengTaskBar") ZhuanShengTaskBar : public EndlessScrollerBar {
public:
    CHILD Ref<Label> txtDesc;
    CHILD Ref<Label> txtProgress;
    CHILD Ref<Node> btnGo;
    CHILD Ref<Node> imgFinish;
    CHILD Ref<Sprite> imgProgress;
    Ref<Active7Vo> taskVo;
    Ref<StaticShenQiTaskVo> staticVo;

    /// The data is an `Active7Vo`, or the id of a task that has not begun.
    void Create(Value data) override;
    void BtnClick(Ref<Node> clicked) override;
    void OnStart() override;

private:
    void Show();
    void ShowStatic();
    void ShowProgress(int done);
};
