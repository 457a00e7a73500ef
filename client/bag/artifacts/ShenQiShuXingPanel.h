#pragma once

#include "client/ui/BasePanel.h"

class ShenQiVo;

/// What a set bonus of an artifact asks for and gives, step by step.
class PANEL(ShenQiShuXingPanel, "UI/ShenQiPanel/ShenQiShuXingPanel") ShenQiShuXingPanel : public BasePanel {
public:
    CHILD Ref<Node> group;
    CHILD Ref<Sprite> icon;
    CHILDREN(3) RefList<Label> adds = NewList();
    int heroTemplatedId = 0;  // the artifact's id
    int pos = 0;
    Ref<ShenQiVo> shenQiVo;

    void CreateDesc(int id, int bonus, Vector3 position, std::string spriteName);
    void Show(Value data);
};
