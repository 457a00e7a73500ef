#pragma once

#include "client/ui/BasePanel.h"

/// For scripts: a panel with an id, but with no template and no behaviour.
class HeroInfoDescPanel : public BasePanel {};
