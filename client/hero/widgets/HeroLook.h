#pragma once

#include "engine/prelude.h"

class Figure;
class HeroIcon;
class HeroVo;
class SpineHeroView;
class StaticHeroVo;
class StaticSkillVo;

/// What all views of a hero draw alike.
class HeroLook {
public:
    /// Shows the first `count` stars and hides the others.
    static void ShowStars(RefList<Node> stars, int count);
    /// Lights the first `count` stars and greys the others.
    static void LightStars(RefList<Sprite> stars, int count);
    /// Greys the picture of a button whose feature is locked. It stays tappable, and its red dot stays red.
    static void Darken(Ref<Node> button, bool dark);
    // A quality or class that has no sprite leaves the old one.
    /// The letters of a quality, in their own size.
    static void ShowQuality(Ref<Sprite> badge, int color);
    static void ShowNamePlate(Ref<Sprite> plate, int color);
    static void ShowClass(Ref<Sprite> sign, int type);

    /// How full a bar is, 0 to 1; empty for a whole of 0.
    static float Share(int64_t part, int64_t whole);
    /// "Lv.12".
    static std::string LevelText(int level);
    /// "+3".
    static std::string GradeText(int grade);
    /// "Magic Support".
    static std::string ClassLine(Ref<StaticHeroVo> row);
    /// In the skin, when there is such a skin.
    static Ref<Picture> Portrait(Ref<StaticHeroVo> row, int pifuId);
    /// In the look of the hero's class, where the skill has one.
    static Ref<Picture> SkillIcon(Ref<StaticSkillVo> skill, int heroType);
    /// The land of the hero's race.
    static Ref<Picture> Background(Ref<StaticHeroVo> row);
    /// The quality of a hero's template; 0 when the table lacks it.
    static int ColorOf(Ref<HeroVo> hero);
    static int ColorOf(int templateId);
    /// Fills an icon for a hero of whom no record is at hand.
    static void ShowTemplate(Ref<HeroIcon> icon, int templateId, int star = 0, int grade = 0);

    /// An idling figure, drawn at a depth among the widgets of its panel.
    static Ref<SpineHeroView> MakeFigure(Ref<Node> parent, int templateId, int pifuId, int depth);
    /// An effect that is removed after so many seconds.
    static void PlayEffect(std::string path, Ref<Node> parent, float seconds);
    /// The large full-body art, playing; none when the hero has none.
    static Ref<Figure> MakeBigArt(Ref<Node> parent, Ref<StaticHeroVo> row);
};
