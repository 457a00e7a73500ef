#pragma once

#include "engine/prelude.h"

class EquipVo;

/// One suit of a hero: which of its pieces he wears, and the bonuses that they reach.
class TEMPLATE("UI/HeroPanel/New/Equip/SuitAttributeBar")
    TEMPLATE("UI/HeroPanel/New/Equip/SuitAttributeBar2") SuitAttributeBar : public Component {
public:
    Ref<Widget> widget;  // gets the bar's height
    CHILD Ref<Label> txtName;
    CHILD Ref<Label> txtLevel;
    CHILDREN(8) RefList<Label> txtLineType = NewList();
    CHILD Ref<Node> AttributeStay;  // the bonuses
    CHILDREN(5) RefList<Label> txtSetAddType = NewList();
    CHILDREN(5) RefList<Label> txtSetAddValue = NewList();
    Ref<EquipVo> equipVo;
    Ref<List<int>> hadtypes;
    int ceng = 2;  // lines of text

    /// Replaces the children of `area` by a bar for each suit among the worn pieces, from `top` down. Empty entries are
    /// passed over. Tells how many bars there are.
    static int Stack(std::string barTemplate, Ref<Node> area, float top, RefList<EquipVo> worn);

    /// Gets the list [a worn piece, the wear types of all worn pieces of its suit].
    void Create(Value data);
    void ShowView();

private:
    /// Tells how many lines they take.
    int ShowPieces(int suitId);
};
