#pragma once

#include "engine/prelude.h"

class StaticGuideVo;

/// A button that the tutorial can point at.
class GuideBtnInfo : public Object {
public:
    int panelId = 0;
    Ref<Node> btn;
};

/// Knows the tutorial's step and the buttons that its steps can point at.
class GuideManager : public Object {
public:
    static Ref<GuideManager> Instance();

    int nowStep = 0;
    int nowIndex = 0;
    Ref<StaticGuideVo> nowGuideVo;  // set while a step is under way
    RefList<GuideBtnInfo> guideBtns = NewList();

    /// After every login.
    void Init();
    void Destroy();
    /// A button is listed once for a panel.
    void AddGuideBtns(int panelId, Ref<Node> btn);
    void RemoveGuideBtns(int panelId, Ref<Node> btn);

private:
    int Find(int panelId, const Ref<Node>& btn);

    static Ref<GuideManager> _instance;
};
