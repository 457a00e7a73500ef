#pragma once

#include "client/ui/BasePanel.h"
#include "client/ui/lists/EndlessScrollerBar.h"

class EndlessScrollView;
class StaticYuanZhengBuffVo;
class YuanZhengEftVo;

/// The card of one effect.
class TEMPLATE("UI/YuanZhengPanel/TempleOfTheLightPanel/YuanZhengBuffIcon") YuanZhengBuffIcon : public Component {
public:
    CHILD Ref<Sprite> imgdi;
    CHILD Ref<Sprite> imgkuang;
    CHILD Ref<Image> imgIcon;
    CHILD Ref<Label> txtDesc;
    CHILD Ref<Label> txtRound;
    Ref<YuanZhengEftVo> buffVo;
    Ref<StaticYuanZhengBuffVo> staticVo;

    /// An effect of the run; none hides the card.
    void Create(Ref<YuanZhengEftVo> effect);
    /// An effect that is only offered.
    void CreateStatic(Ref<StaticYuanZhengBuffVo> row);

    void OnStart() override;
};

/// Three effects.
class TEMPLATE("UI/YuanZhengPanel/TempleOfTheLightPanel/YuanZhengBuffBar") YuanZhengBuffBar
    : public EndlessScrollerBar {
public:
    CHILD Ref<YuanZhengBuffIcon> buff0;
    CHILD Ref<YuanZhengBuffIcon> buff1;
    CHILD Ref<YuanZhengBuffIcon> buff2;

    void Create(Value row) override;
};

/// The effects that the run has collected, as they were when the panel opened.
class PANEL(YuanZhengBuffPanel, "UI/YuanZhengPanel/TempleOfTheLightPanel/YuanZhengBuffPanel") YuanZhengBuffPanel
    : public BasePanel {
public:
    CHILD Ref<EndlessScrollView> scroller;
    CHILD Ref<Node> objEmpty;

    /// The small ones first.
    static int SortBuff(Ref<YuanZhengEftVo> a, Ref<YuanZhengEftVo> b);

    void OnStart() override;
};
