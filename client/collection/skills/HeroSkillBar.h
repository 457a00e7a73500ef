#pragma once

#include "client/core/OpenRequest.h"
#include "client/ui/lists/EndlessScrollerBar.h"

class HeroVo;
class SkillVo;
class StaticSkillVo;

/// One skill of `UIDataModel::nowHeroPanelHero`, with the buttons that raise it. A tap beside them puts it into a slot.
class TEMPLATE("UI/SkillPanel/HeroSkillBar") TEMPLATE("UI/SkillPanel/HeroBeiDongSkillBar") HeroSkillBar
    : public EndlessScrollerBar {
public:
    CHILD Ref<Label> txtOpen;
    CHILD Ref<Label> txtName;
    CHILD Ref<Label> txtLevel;
    CHILD Ref<Label> txtDesc;
    CHILD Ref<Label> txtYingBi;
    CHILD Ref<Label> txtYiJian;
    CHILD_OR_NONE Ref<Label> txtJueXing;
    CHILD Ref<Image> imgIcon;
    CHILD_OR_NONE Ref<Sprite> imgType;
    CHILD Ref<Node> yzb;  // it is in a slot
    CHILD Ref<Node> redpoint;
    CHILD Ref<Node> btnUp;
    CHILD Ref<Node> btnYiJian;
    CHILD Ref<Node> btnBg;
    CHILD_OR_NONE Ref<Node> btnReset;
    Ref<SkillVo> skillVo;
    Ref<HeroVo> nowHeroVo;
    int maxPrice = 0;

    /// The data is a `SkillVo`; none hides the row.
    void Create(Value data) override;
    void Show();
    void BtnClick(Ref<Node> clicked) override;
    void LevelUp();
    void BtnYiJian();
    void ZhuangBei();
    void OnStart() override;

private:
    void ShowSigns();
    void ShowPrices();
    void ShowLock();
    float MasteryBonus();
    bool IsSlotted();
    /// The key of the text that says why the skill cannot rise for this price; empty when it can.
    std::string Refusal(int price);
    /// Tells the player when it cannot.
    bool CheckRaise(int price);
    void Raise(int operation);
    void OnSkillYiJian(Value templateId);
    void OpenBonds(Value);
    void Reset(Value skillId);

    Ref<StaticSkillVo> staticSkill;
    OpenRequest oneKey, slotting;
};
