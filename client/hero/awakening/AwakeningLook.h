#pragma once

#include "engine/prelude.h"

class HeroVo;
class SpineHeroView;
class StaticHeroVo;
class StaticJueXingVo;

/// What the awakening screens draw and do alike.
class AwakeningLook {
public:
    /// The hero table's row for the awakened look: the skin's own, else the hero's. None without the skin.
    static Ref<StaticHeroVo> Template(Ref<StaticJueXingVo> awakening);
    /// None without the skin.
    static Ref<SpineHeroView> MakeFigure(Ref<Node> parent, Ref<StaticJueXingVo> awakening, int depth);
    /// The skill's name, its text at level 1 and its kind. What the tables lack stays as it is.
    static void ShowSkill(Ref<StaticJueXingVo> awakening, Ref<Label> name, Ref<Label> text, Ref<Label> kind);
    /// Shows the one of the four marks that holds for the template; `copy` is the player's, or none.
    static void ShowState(int templateId, Ref<HeroVo> copy, Ref<Node> unowned, Ref<Node> awakened, Ref<Node> running,
                          Ref<Node> asleep);
    /// Opens the awakening of an entry of the list, or tells why not.
    static bool Open(int templateId, Ref<HeroVo> copy);
};
