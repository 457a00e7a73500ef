#pragma once

#include "client/ui/BasePanel.h"

class StaticHeroTianFuVo;
class TianFuVo;

/// One talent of a tree: what it gives, and the button that learns or raises it together with its prerequisites.
class PANEL(TianFuInfoPanel, "UI/TianFuPanel/TianFuInfoPanel") TianFuInfoPanel : public BasePanel {
public:
    CHILD Ref<Node> btnLevelUp;
    CHILD Ref<Widget> nameContainer;
    CHILD Ref<Label> txtName;
    CHILD Ref<Label> txtLevel;
    CHILD Ref<Label> txtPrice;
    CHILD Ref<Label> txtTiaoJianTF;
    // A talent that unlocks a skill.
    CHILD Ref<Node> groupNormal;
    CHILD Ref<Image> imgAdd;
    CHILD Ref<Label> txtDesc;
    CHILD Ref<Node> skillInfoGroup;
    CHILD Ref<Image> skillIcon;
    CHILD Ref<Sprite> imgSkillType;
    CHILD Ref<Label> txtSkillDesc;
    // One that only gives attributes.
    CHILD Ref<Node> groupNormalShuXing;
    CHILD Ref<Image> imgAdd1;
    CHILD Ref<Label> txtDesc1;
    // One of the fourth tree.
    CHILD Ref<Node> groupLingZhu;
    CHILD Ref<Image> imgAdd0;
    CHILD Ref<Label> txtDesc0;
    Ref<StaticHeroTianFuVo> staticVo;
    Ref<TianFuVo> tianfuVo;

    void SuperAwake() override;
    void Create(Ref<StaticHeroTianFuVo> talent);
    void ShowView(Value message);
    void BtnClick(Ref<Node> clicked);

private:
    void ShowAttributeIcon();
    void ShowPrerequisites(int level);
    void ShowLordTalent(int level);
    void ShowTreeTalent(int level);
    void LevelUp();
    /// Gives the points that all of them take, also those that could not be paid.
    int BuyPrerequisites();
    void TellLearned();
};
