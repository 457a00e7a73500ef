#pragma once

#include "client/core/ListeningComponent.h"

class YuanZhengEventCell;
class YuanZhengLineVo;

/// One line of the maze on the map.
class TEMPLATE("UI/YuanZhengPanel/YuanZhengEventBar") YuanZhengEventBar : public ListeningComponent {
public:
    static constexpr int Hidden = -1;

    CHILDREN(5) RefList<YuanZhengEventCell> cells;
    int line = 1;
    Ref<YuanZhengLineVo> yzVo;

    void Create(int line);
    /// A line that the server has not told of changes nothing.
    void Show(Value);

    void OnStart() override;
};
