#pragma once

#include "engine/prelude.h"

class StaticHeroVo;
enum class PANEL_ID : int;

/// Opens the screens that many features lead to. What a table lacks opens nothing.
class Shortcuts {
public:
    /// The card of a kind of hero, owned or not.
    static void OpenHero(Ref<StaticHeroVo> hero);
    static void OpenHero(int templateId);
    static void OpenStory(Ref<StaticHeroVo> hero);
    static void OpenStory(int templateId);
    /// The card of a piece as it drops.
    static void OpenEquip(int templateId);
    static void OpenRanking(int rankId);
    /// The formation editor, over the screen that asks for it.
    static void EditFormation(int formationId);
    /// A page that a popup leads to. The events and popups in the layers above would hide it, and close.
    static void OpenPage(PANEL_ID page);
    /// The layer in which a panel that opens by itself is hidden by no other.
    static int FrontLayer(PANEL_ID panel);
};
