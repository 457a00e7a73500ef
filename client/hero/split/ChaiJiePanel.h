#pragma once

#include "client/hero/split/ChaiJieView.h"

class StaticHeroVo;

/// Splitting takes one grade from a hero and gives it back as a new copy of him. This panel shows what would come of
/// it.
class PANEL(ChaiJiePanel, "UI/ChaiJiePanel/ChaiJiePanel") ChaiJiePanel : public ChaiJieView {
public:
    CHILD Ref<Image> bgTexture;
    CHILD Ref<Image> heroFull;
    CHILD Ref<HeroIcon> heroInfo;
    CHILD Ref<HeroIcon> heroNow;
    CHILD Ref<Node> btnInfo;
    CHILD Ref<Node> btnChaiFen;

    int index = 0;
    Ref<HeroVo> nowHero;
    Ref<StaticHeroVo> staticHeroVo;
    Ref<HeroVo> hero1;  // with a grade less, but with the attributes that he has now
    Ref<HeroVo> hero2;  // the new copy

    void Create(int index);
    void BtnClick(Ref<Node> clicked);
    /// What an attribute of the value `total` will be with a grade less. The types are "liliang", "minjie", "zhili",
    /// "tizhi" and "renxing".
    float lowLevelAttValue(std::string type, int total, Ref<HeroVo> nowHero, Ref<StaticHeroVo> staticHeroVo);

    void OnStart() override;

private:
    void ShowView();
    void ShowFullArt();
    void Split();
    void OpenResultPanel(Value message);
};
