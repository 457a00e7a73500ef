#pragma once

#include "client/ui/lists/EndlessScrollerBar.h"

/// A page of the carousel. It borrows the banner that it shows.
class TEMPLATE("UI/GameLevelPanel/AdComponent/AdCell") AdCell : public EndlessScrollerBar {
public:
    Ref<Node> goObj;

    /// Gets a list of the banner and the node to which the one before goes back.
    void Create(Value data) override;

    static void Hang(Ref<Node> banner, Ref<Node> parent);
};
