#pragma once

#include "engine/prelude.h"

class Figure;
class HeroVo;
class SpineHeroView;
class StaticHeroVo;

/// What all views of a hero draw alike.
class HeroLook {
public:
    /// Shows the first `count` stars and hides the others.
    static void ShowStars(RefList<Node> stars, int count);
    // A quality or class that has no sprite leaves the old one.
    /// The letters of a quality, in their own size.
    static void ShowQuality(Ref<Sprite> badge, int color);
    static void ShowNamePlate(Ref<Sprite> plate, int color);
    static void ShowClass(Ref<Sprite> sign, int type);

    /// "Lv.12".
    static std::string LevelText(int level);
    /// "+3".
    static std::string GradeText(int grade);
    /// "Magic Support".
    static std::string ClassLine(Ref<StaticHeroVo> row);
    /// In the skin, when there is such a skin.
    static Ref<Picture> Portrait(Ref<StaticHeroVo> row, int pifuId);
    /// The land of the hero's race.
    static Ref<Picture> Background(Ref<StaticHeroVo> row);
    /// The quality of a hero's template; 0 when the table lacks it.
    static int ColorOf(Ref<HeroVo> hero);

    /// An idling figure, drawn at a depth among the widgets of its panel.
    static Ref<SpineHeroView> MakeFigure(Ref<Node> parent, int templateId, int pifuId, int depth);
    /// The large full-body art, playing; none when the hero has none.
    static Ref<Figure> MakeBigArt(Ref<Node> parent, Ref<StaticHeroVo> row);
};
