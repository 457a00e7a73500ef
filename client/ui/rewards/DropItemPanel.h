#pragma once

#include "client/ui/BasePanel.h"

class DropItem;

/// One reward that shows for a moment and fades.
class PANEL(DropItemPanel, "UI/PublicPanel/DropItemPanel") DropItemPanel : public BasePanel {
public:
    CHILD Ref<DropItem> dropItem;
    Ref<TweenAlpha> ta;
    CHILD Ref<Node> tsEft;
    std::string param;
    int type = 0;

    void SuperAwake() override;
    void Create(std::string param, int type);
    void Show(Value);
    void onComplete();
};
