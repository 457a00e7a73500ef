#pragma once

#include "client/core/ListeningComponent.h"
#include "engine/prelude.h"

class StaticHeroTianFuLevelUpVo;
class StaticHeroTianFuVo;
class TianFuVo;

/// What the rows of the attribute and formation pages share: one talent that rises by one level or by up to ten.
class TalentRow : public ListeningComponent {
public:
    int nowId = 0;  // the talent; the page's template sets it
    CHILD Ref<Image> icon;
    CHILD Ref<Label> txtName;
    CHILD Ref<Label> txtAdd;
    CHILD Ref<Label> txtLevel;
    CHILD Ref<Label> txtPrice;
    CHILD Ref<Node> btnLevelUp;
    CHILD Ref<Node> btnMax;
    CHILD Ref<Node> levelUpTip;  // it has reached the player's level
    Ref<TianFuVo> tianfuVo;
    Ref<StaticHeroTianFuVo> staticTianFuVo;
    Ref<StaticHeroTianFuLevelUpVo> staticTianFuLevelUpVo;
    int skillLevel = 0;

protected:
    /// Reads the talent anew and shows all but what it gives. False when the table lacks it.
    bool ShowTalent(bool pageIsOpen);
    /// Shows `skillLevel` and the price of the next one.
    void ShowLevel();
    std::string AttributeText();
    // These two check, tell the player what stands in the way, and send one request for each level.
    bool RaiseOnce(std::string atPlayerLevelKey);
    /// Gives the number of levels; their points are taken from the model at once.
    int RaiseUpToTen();

private:
    bool CheckCap();
};
