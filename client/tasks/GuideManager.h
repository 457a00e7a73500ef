#pragma once

#include "engine/prelude.h"

class GuideMaskPanel;
class StaticGuideVo;

/// A button that the tutorial can point at.
class GuideBtnInfo : public Object {
public:
    int panelId = 0;
    Ref<Node> btn;
    bool active = false;  // lifted above the mask
};

/// The forced tutorial: a cursor over the rows of the tutorial table. It decides when a row runs, saves the progress
/// on the server and knows the buttons that rows can point at. `GuideMaskPanel` shows the rows.
class GuideManager : public Object {
public:
    static Ref<GuideManager> Instance();

    int nowStep = 0;                // the guide
    int nowIndex = 0;               // its row
    Ref<StaticGuideVo> nowGuideVo;  // set while a step is under way
    bool start = false;             // in this login
    bool guideOpen = true;          // false from the login until the start has run
    int nextOpenLevel = -1;         // the stage that the cursor waits for
    RefList<GuideBtnInfo> guideBtns = NewList();
    Ref<GuideMaskPanel> guideMaskPanel;

    /// After every login and relink: a step that was under way ends.
    void Init();
    /// Once a login, and never for a reborn role: goes on at the first row of the saved guide.
    void StartGuide();
    /// Takes the mask away and stops waiting. The cursor and `nowGuideVo` stay.
    void Destroy();
    /// Completes the row under the cursor and runs the next.
    void GoNextGuide();
    /// Runs the row under the cursor; running it twice does no harm.
    void OnGuideEvent(Value);

    /// Rows find a button by this id and its node's name; of several with one name the first counts. Once it leaves
    /// with its panel it is forgotten.
    void AddGuideBtns(int panelId, Ref<Node> btn);
    void RemoveGuideBtns(int panelId, Ref<Node> btn);
    /// The button that a row names, unless it is lifted; none while no panel offers it.
    Ref<GuideBtnInfo> ButtonOf(Ref<StaticGuideVo> row);
    /// Whether the node is gone, or about to go with its panel.
    static bool IsLeaving(Ref<Node> node);

    /// Whether the cursor is in guide `step` of the daily dungeons, the special dungeons or the arena.
    bool CheckFuBen(int step);
    bool CheckFuBenTeShu(int step);
    bool CheckPVP(int step);

private:
    Ref<StaticGuideVo> RowAtCursor();
    void UpdateGuideId();
    /// Shows the page on which a resumed guide begins; false when it needs none.
    bool JumpToPage();
    void AwaitDelay(Ref<StaticGuideVo> row);
    void OnPanelOpen(Value panel);
    void OnDelayEvent(Value);
    void StartRow(Value);
    void OnPanelClose(Value panel);
    void CloseMask();
    void ForgetLeavingButtons();

    bool awaitsResult = false;
    bool delayOver = false;  // what the row's start waited for has happened
    int delayEvent = 0;      // the event that `OnDelayEvent` listens for

    static Ref<GuideManager> _instance;
};
