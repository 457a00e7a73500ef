#pragma once

#include "client/ui/BasePanel.h"

class EquipVo;
class FriendEquipCell;
class HeroShuXing;
class HeroVo;
class NowHeroInfo;
class OtherRoleInfo;

/// Another player's heroes, on side 0, beside those of the player's formation, on side 1.
class PANEL(FriendInfoPanel, "UI/FriendPanel/FriendInfoPanel/FriendInfoPanel") FriendInfoPanel : public BasePanel {
public:
    CHILDREN(8) RefList<FriendEquipCell> equips0 = NewList();
    CHILDREN(8) RefList<FriendEquipCell> equips1 = NewList();
    CHILD Ref<Label> txtName0;
    CHILD Ref<Label> txtName1;
    CHILD Ref<Image> bg0;
    CHILD Ref<Image> bg1;
    CHILD Ref<HeroShuXing> shuXingInfo0;
    CHILD Ref<HeroShuXing> shuXingInfo1;
    CHILD Ref<NowHeroInfo> heroInfo0;
    CHILD Ref<NowHeroInfo> heroInfo1;
    CHILD Ref<Node> btnLeft0;
    CHILD Ref<Node> btnRight0;
    CHILD Ref<Node> btnLeft1;
    CHILD Ref<Node> btnRight1;
    // The suits, and the marks for none.
    CHILD Ref<Node> ScrollViewFri;
    CHILD Ref<Node> scrollViewMe;
    CHILD Ref<Node> objKongFir;
    CHILD Ref<Node> objKongMe;
    Ref<OtherRoleInfo> otherRoleVo;
    int nowHeroPos0 = 0;  // among his heroes
    int nowHeroPos1 = 0;  // a slot of the formation
    // None on a side without heroes.
    Ref<HeroVo> nowHeroVo0;
    Ref<HeroVo> nowHeroVo1;
    // By place, with none for an empty one.
    RefList<EquipVo> equipVos0 = NewList();
    RefList<EquipVo> equipVos1 = NewList();

    void ShowView();
    void ShowSuitEquipView(int type);
    void BtnClick(Ref<Node> clicked);
    void EquipClick0(Ref<Node> btn);
    void EquipClick1(Ref<Node> btn);
    void OnStart() override;

private:
    void StepOwnHero(int step);
    void ShowEquip(int place, Ref<EquipVo> touched);
};
