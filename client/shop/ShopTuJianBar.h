#pragma once

#include "client/ui/lists/EndlessScrollerBar.h"

/// The pieces of one suit in the catalogue.
class TEMPLATE("UI/ShopPanel/ShopTuJianBar") ShopTuJianBar : public EndlessScrollerBar {
public:
    CHILD Ref<Label> title;
    CHILD Ref<Node> group;
    int color = 0;
    Ref<List<Value>> data;  // the pieces, then the catalogue's `func`, `param` and list

    void Create(Value data) override;
    void Show();

private:
    void FitGroup(int pieces);
};
