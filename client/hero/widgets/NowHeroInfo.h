#pragma once

#include "client/core/ListeningComponent.h"
#include "engine/prelude.h"

class HeroVo;
class SpineHeroView;
class StaticHeroVo;

/// The hero whom a screen is about: figure, name, level, grade, stars and class. It follows the server's hero reports
/// by itself.
class TEMPLATE("UI/HeroPanel/NowHeroInfo") NowHeroInfo : public ListeningComponent {
public:
    CHILD Ref<Label> txtName;
    CHILD Ref<Label> txtJie;
    CHILD Ref<Label> txtLevel;
    CHILD_OR_NONE Ref<Label> txtXingXing;
    CHILD_OR_NONE Ref<Label> txtDingWei;
    CHILD Ref<Sprite> imgColor;
    CHILD_OR_NONE Ref<Sprite> imgNameBg;
    CHILD_OR_NONE Ref<Sprite> imgType;
    CHILDREN(6) RefList<Node> xx = NewList();
    CHILD Ref<Node> heroViewParent;
    bool nameCenter = false;  // off: the name begins where the quality badge ends
    Ref<SpineHeroView> heroView;
    Ref<HeroVo> heroVo;
    std::string masterName;  // of another player's main hero; empty for our own
    Ref<StaticHeroVo> staticHero;

    void Create(Ref<HeroVo> hero);
    void ShowView(Value message);
    /// Puts the figure at another depth.
    void ChangeRenderQ(int depth);

    void OnStart() override;

private:
    void ShowFigure();
    void ShowName();
    void ShowGrowth();
    void ShowClass();
};
