#pragma once

#include "client/ui/BasePanel.h"
#include "engine/reflect/State.h"

class LianZhiItem;
class PackageItem;
class SelfCheckBox;

/// Refining: four stills turn herbs into elixirs over time.
class PANEL(LianZhiPanel, "UI/LianZhiPanel/LianZhiPanel") LianZhiPanel : public BasePanel {
public:
    LIVES_WITH(Scene) static bool YiJianSelect;  // a tap on a material fills a still at once

    CHILD Ref<LianZhiItem> cell1;
    CHILD Ref<LianZhiItem> cell2;
    CHILD Ref<LianZhiItem> cell3;
    CHILD Ref<LianZhiItem> cell4;
    CHILD Ref<SelfCheckBox> selfCheckBox;
    CHILDREN(5) RefList<PackageItem> items = NewList();
    CHILD Ref<Node> btnYiJian;  // claims all

    void SuperAwake() override;
    void ShowView(Value data);
    void ShowOpenYiJian(Value data);
    void OnCheckBox(int index);
    void BtnClick(Ref<Node> clicked);
};
