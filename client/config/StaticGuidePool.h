#pragma once

#include "client/config/CellForms.h"
#include "client/config/StaticPool.h"

/// One step of a tutorial.
class StaticGuideVo : public Object {
public:
    COLUMN(0) int id = 0;  // the tutorial
    COLUMN(1, Cell::Part{0}) int openType = 0;
    COLUMN(1, Cell::Part{1}) int openParam = 0;
    COLUMN(2) int system = 0;
    COLUMN(3) std::string btnName;  // the button that the step points at
    COLUMN(4) int guideType = 0;
    COLUMN(5, Cell::Escaped{"n,\""}) std::string desc;
    COLUMN(6) std::string reward;
    COLUMN(7, Cell::Items{'|'}) Ref<List<int>> param;
    COLUMN(8) int goIndex = 0;  // the place of the step in its tutorial
    COLUMN(9) int px = 0;
    COLUMN(10) int py = 0;
    COLUMN(11) int level = 0;
    COLUMN(12, Cell::Is{"TRUE"}) bool skipSend = false;  // the server is not told
    COLUMN(13) int delayType = 0;  // starts 0: at once, 1: after a panel opened, 2: after seconds, 3: after an event
    COLUMN(14) float delayParam = 0;
    COLUMN(15, Cell::Part{0}) int guideTipPos = 0;
    COLUMN(15, Cell::PartOrNone{1}) int guideTipPosAnchor = 0;
    COLUMN(16, Cell::UnlessEmpty) OPTIONAL int flyId = -1;  // the icon of a newly opened feature flies in
    COLUMN(17) OPTIONAL std::string flyIcon;
    COLUMN(18) OPTIONAL std::string flyDesc;
    COLUMN(19, Cell::Is{"TRUE"}) OPTIONAL bool showReturnTip = false;
};

/// The tutorials, step by step.
class StaticGuidePool : public TablePool<StaticGuideVo> {
public:
    /// Step `index` of tutorial `id`.
    Ref<StaticGuideVo> GetStaticDataVo(int id, int index);
    /// The first step of the tutorial that covers a stage level: one that begins at or below it and whose next line
    /// is at or above it. A tutorial whose first step ends the table covers every level.
    Ref<StaticGuideVo> GetStaticDataVoByLevel(int level);
};
