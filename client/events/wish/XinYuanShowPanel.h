#pragma once

#include "client/ui/BasePanel.h"

/// One thing that a wish can bring, with its chance.
class XinYuanShowCell : public Component {
public:
    int thisId = 0;
    CHILD Ref<Image> itemIcon;
    CHILD Ref<Label> txtItemName;
    CHILD Ref<Sprite> imgColor;
    CHILD Ref<Label> txtNum;
    CHILD Ref<Label> txtGaiLv;

    void Create(int position);
};

/// What a wish can bring.
class PANEL(XinYuanShowPanel, "UI/ActivePanel/XinYuanPanel/XinYuanShowPanel") XinYuanShowPanel : public BasePanel {
public:
    CHILDREN(10) RefList<XinYuanShowCell> cells = NewList();

    void OnStart() override;
};
