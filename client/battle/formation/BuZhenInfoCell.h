#pragma once

#include "client/battle/formation/FormationPlate.h"

/// The plate below a place of the formation: who stands there, and a dot when he can be improved.
class TEMPLATE("UI/BuZhenPanel/BuZhenInfoCell") BuZhenInfoCell : public FormationPlate {
public:
    CHILD Ref<Node> redPoint;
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
};
