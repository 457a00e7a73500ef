#pragma once

#include "client/ui/lists/SelfScrollBar.h"

/// One of the heads that run by while an opponent is looked for. Its data is the name of a hero's icon.
class TEMPLATE("UI/XueZhanPanel/IconScrollCell") IconScrollCell : public SelfScrollBar {
public:
    CHILD Ref<Image> icon;

    void Create(Value data) override;
};
