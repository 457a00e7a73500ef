#pragma once

#include "engine/prelude.h"

/// What the parts of the formation editor draw alike.
class FormationLook {
public:
    /// The sprite of a family, as "buzhen_", in the colour of a quality.
    static void ShowGround(Ref<Sprite> ground, std::string family, int color);
    static void ShowClass(Ref<Sprite> sign, int type);
    /// A heart for each assist slot of the template; the group is hidden while nobody assists.
    static void ShowAssists(Ref<Node> group, RefList<Sprite> hearts, int templateId);
};
