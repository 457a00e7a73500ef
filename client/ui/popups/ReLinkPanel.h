#pragma once

#include "client/ui/BasePanel.h"

/// Covers the screen while the connection is made anew.
class PANEL(ReLinkPanel, "UI/PublicPanel/ReLinkPanel") ReLinkPanel : public BasePanel {};
