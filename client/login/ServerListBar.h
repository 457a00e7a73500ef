/*
 * Declares the scroller row whose data is a list of two entries, of which the second may be null.
 */
#pragma once

#include "client/ui/lists/EndlessScrollerBar.h"

class ServerListCell;

/// A row of two servers.
class TEMPLATE("UI/LoginPanel/SelectServerPanel/ServerListBar") ServerListBar : public EndlessScrollerBar {
public:
    CHILD Ref<ServerListCell> cell0;
    CHILD Ref<ServerListCell> cell1;

    void Create(Value data) override;
};
