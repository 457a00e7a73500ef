#pragma once

#include "client/core/ListeningComponent.h"
#include "engine/prelude.h"

class AttributeVo;
class HeroTuJianVo;
class HeroVo;
class SpineHeroView;
class StaticHeroTuJianVo;

/// A seat of a collection hall. A tap picks a hero for it, or asks the seated one to leave.
class TuJianGuanCell : public ListeningComponent {
public:
    CHILD Ref<Label> txtFen;
    CHILD Ref<Sprite> addType;
    CHILD Ref<Image> imgIcon;
    CHILD Ref<Sprite> imgColor;
    CHILD Ref<Sprite> imgColorBg;
    CHILD Ref<Node> heroViewTrans;  // an advanced hall shows figures in place of the icons
    CHILD Ref<Node> imgTip;
    Ref<SpineHeroView> heroView;
    Ref<HeroTuJianVo> nowTuJianVo;
    Ref<StaticHeroTuJianVo> staticVo;
    int guanPos = 0;
    int heroId = 0;  // the template that belongs here
    Ref<HeroVo> heroVo;
    bool ifUp = false;  // a hero of that template sits here
    bool showXiaZhenEft = false;

    /// The name of an attribute's sprite; the prefix alone for a kind that has none.
    static std::string GetAttribute(Ref<AttributeVo> att, std::string prefix);
    /// "+12+3%"; with `percent`, every value is one.
    static std::string GetAttString(RefList<AttributeVo> atts, bool percent);

    void Create(Ref<StaticHeroTuJianVo> vo, int pos, Ref<HeroTuJianVo> entry);
    void Show();
    void ChangeDepth(int depth);
    void BtnClick(Ref<Node> clicked);
    void OnStart() override;

private:
    void ShowBonus();
    void ShowHero();
    void ShowTint();
    void OpenPicker();
    void Leave(Value request);
    void OnHeroPicked(Value);
    void PlaySeating(Value);
};
