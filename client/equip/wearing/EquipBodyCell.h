#pragma once

#include "client/core/ListeningComponent.h"

class EquipVo;
class HeroVo;
class StaticEquipVo;

/// One of a hero's eight slots on the equipment tab.
class EquipBodyCell : public ListeningComponent {
public:
    CHILD Ref<Image> skillIcon;
    CHILD Ref<Sprite> txtWare;  // the sign of the empty slot
    CHILD Ref<Label> txtName;
    CHILD Ref<Label> txtLevel;
    int pos = 0;
    CHILD_OR_NONE Ref<Node> objFuShouSuo;  // only the off hand has it
    Ref<HeroVo> nowHero;
    Ref<StaticEquipVo> staticEquipVo;
    Ref<EquipVo> equipVo;
    CHILD Ref<Label> txtZhuangDeng;
    // The piece shown last. When it leaves and a loadout holds it, it flies to the loadout button.
    std::string lastEquipSourse;
    bool ifEquipInConfig = false;
    int lastIndex = 0;
    bool firstInit = true;
    bool ifShowFly = true;
    CHILD Ref<Node> redPoint;
    CHILD Ref<Sprite> bg;
    CHILD Ref<Image> imgZhuanSheng;

    /// The piece may be none.
    void Create(Ref<EquipVo> piece, Ref<HeroVo> hero, bool showFly);
    void SetPos(int position);
    void Show();
    void UpdateRedPoint();
    void ShowEft(Value);
    /// For the off hand, while a two-handed weapon is worn.
    void Lock(bool locked);
    void ClickBtn(Ref<Node> clicked);

    void OnStart() override;

private:
    void FlyToLoadouts();
};
