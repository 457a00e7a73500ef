#pragma once

#include "client/ui/BasePanel.h"

class StaticYuanZhengEventVo;
class YuanZhengEventVo;
class YuanZhengLineVo;

/// The base of the panels that show one event of the maze. They follow each other: the next opens when one is
/// closed, and the last moves the map on.
class YuanZhengEventPanel : public BasePanel {
public:
    int pos = 0;
    int line = 0;
    // Looked up for every redraw: each message replaces the events.
    Ref<YuanZhengLineVo> lineVo;
    Ref<YuanZhengEventVo> eventVo;
    Ref<StaticYuanZhengEventVo> staticEventVo;

    static void Open(PANEL_ID panel, int pos, int line);
    static bool IsAnyOpen();
    void Create(int pos, int line);
    virtual void Show(Value);

    void RemovePanel() override;
    void Remove() override;

protected:
    /// False when the map has no such event any more.
    bool LookUp();
    /// 0 for one that this version does not know.
    int Kind();
    /// What follows the panel; by default the map, if the line is finished. Not called when the scene ends.
    virtual void Proceed();

private:
    /// A new day ended the run in the middle of this event.
    bool IsOver();
    void LeaveEndedRun(Value);

    bool closed = false;
};
