#pragma once

#include "client/ui/BasePanel.h"
#include "engine/reflect/State.h"

class EndlessScrollView;
class SelectGroup;
class StaticChuFaLiBaoVo;
class TouchArea;

/// Pages through the packs that the player's progress has started, as long as they run and are not bought.
class PANEL(XianShiLiBaoPanel, "UI/ChongZhiPanel/LiBaoPanel/XianShiLiBaoPanel") XianShiLiBaoPanel : public BasePanel {
public:
    /// One of its packs is being paid through the publisher: until the result, no other can be.
    LIVES_WITH(Scene) static bool paying;

    CHILD Ref<EndlessScrollView> scrollView;
    CHILD Ref<SelectGroup> selectGroup;
    CHILD Ref<Widget> pointContainer;  // of the dots; the page nearest to it is the current one
    CHILD Ref<TouchArea> btnLeft;
    CHILD Ref<TouchArea> btnRight;
    Ref<StaticChuFaLiBaoVo> nowVo;
    int totalBarNum = 0;

    /// Makes the pages and turns to this pack.
    void Create(Ref<StaticChuFaLiBaoVo> staticChuFaLiBaoVo);
    void ShowView();
    void OnSelect(int index);
    void BtnClick(Ref<Node> clicked);
    void SpringOnFinished(Value);

    void OnCreate() override;
    void OnStart() override;
    void Remove() override;

private:
    void MakeDots();
    int CurrentPage();
};

/// Marks a node of the carousel, for scripts.
class XianShiLiBaoComponent : public Component {};
