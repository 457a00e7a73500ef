#pragma once

#include "engine/prelude.h"

/// A tile of a home's grid, shown while the player arranges his furniture. The same tiles lie below a piece that he
/// carries.
class TEMPLATE("UI/JiaYuanPanel/JiaYuanZhuangBan/JiaYuanZhuangBanObj") JiaYuanZhuangBanObj : public Component {
public:
    CHILD Ref<Label> text;
    CHILD Ref<Widget> select;
    CHILD Ref<Widget> noSelect;
    CHILD Ref<Node> objSel;

    bool Enable() const;
    void Enable(bool enable);
    void Create(int x, int y);
    void Select(bool selected);
    void ChangeColor(Color color);

private:
    bool _enable = true;
};
