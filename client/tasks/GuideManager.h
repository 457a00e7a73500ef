#pragma once

#include "engine/engine.h"

class GuideMaskPanel;
class StaticGuideVo;

/// A button that the tutorial can point at.
class GuideBtnInfo : public Object {
public:
    int panelId = 0;
    Ref<Node> btn;
    bool active = false; // lifted above the mask
};

/// The forced tutorial: leads a new player through the rows of the tutorial table and tells the server how far he
/// is. A guide has an id, its rows an index.
class GuideManager : public Object {
public:
    static Ref<GuideManager> Instance();

    int nowStep = 0;
    int nowIndex = 0;
    Ref<StaticGuideVo> nowGuideVo; // set while a step is under way
    bool start = false;
    bool guideOpen = true;
    int nextOpenLevel = -1; // the stage that the next row waits for
    Ref<List<Ref<GuideBtnInfo>>> guideBtns = New<List<Ref<GuideBtnInfo>>>();
    Ref<GuideMaskPanel> guideMaskPanel;

    /// After every login.
    void Init();
    void StartGuide();
    void Destroy();
    /// Ends the current row.
    void GoNextGuide();
    void AddGuideBtns(int panelId, Ref<Node> btn);
    void RemoveGuideBtns(int panelId, Ref<Node> btn);
    bool CheckFuBen(int step);
    bool CheckFuBenTeShu(int step);
    bool CheckPVP(int step);
    void OnGuideEvent(Value);

private:
    void UpdateGuideId();

    static Ref<GuideManager> _instance;
};
