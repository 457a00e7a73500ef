#pragma once

#include "client/ui/BasePanel.h"

/// Covers the screen while the connection is made anew.
class TEMPLATE("UI/PublicPanel/ReLinkPanel", "panelIdString=ReLinkPanel") ReLinkPanel : public BasePanel {};
