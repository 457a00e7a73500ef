#pragma once

#include "client/core/Listening.h"

class HeroVo;
class StaticHeroVo;

/// The plate below a place of the formation: who stands there, and a dot when he can be improved.
class TEMPLATE("UI/BuZhenPanel/BuZhenInfoCell") BuZhenInfoCell : public Component {
public:
    CHILD Ref<Node> container;
    CHILD Ref<Sprite> imgColor;
    CHILD Ref<Sprite> imgColorBg;
    CHILD Ref<Sprite> imgColorBgBuZhen;
    CHILD Ref<Sprite> imgType;
    CHILD Ref<Label> txtType;
    CHILD Ref<Label> txtName;
    CHILD Ref<Label> txtNameMain;
    CHILD Ref<Label> txtStarNum;
    CHILD Ref<Label> txtJie;
    CHILD Ref<Label> txtLevel;
    CHILD Ref<Label> txtLevelMain;
    CHILD Ref<Node> groupZhuZhan;
    CHILDREN(4) RefList<Sprite> imgZhuZhan = NewList();
    CHILD Ref<Node> redPoint;
    Ref<HeroVo> nowHero;
    Ref<StaticHeroVo> staticHeroVo;
    // The reasons for the dot.
    bool blSkill = false;
    bool blZhuangBeiStrength = false;
    bool blZhuangBeiUp = false;
    bool blJiBan = false;
    bool blShengJi = false;
    bool blDanYao = false;
    bool blShengXing = false;
    bool blShengJie = false;
    bool blShenQi = false;
    bool blZhuZhan = false;

    void Create(Ref<HeroVo> hero, Ref<StaticHeroVo> row);
    void ShowView();
    void OnRoleInfo(Value);
    void OnRoleHeroInfo(Value);
    void OnZhuZhan(Value);
    /// The dot follows with the next message.
    void OnPackage(Value);
    void OnEquip(Value);
    void OnShenQi(Value);
    void UpdateRedPoint();

    void OnStart() override;
    void OnDestroy() override;

private:
    Listening listening;
};
