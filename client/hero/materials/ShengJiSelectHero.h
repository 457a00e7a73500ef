#pragma once

#include "engine/prelude.h"

class HeroVo;

/// A slot for one hero who was chosen as material; a tap drops the hero. The wars' formations use it as a plain icon.
class TEMPLATE("UI/HeroPanel/shengjiPanel/ShengJiSelectHero") ShengJiSelectHero : public Component {
public:
    Ref<HeroVo> heroVo;
    bool showEft = false;
    CHILD_OR_NONE Ref<Node> container;
    CHILD_OR_NONE Ref<Node> bg;
    CHILD Ref<Image> icon;
    CHILD Ref<Sprite> colorImage;
    CHILD_OR_NONE Ref<Sprite> imgBg;
    CHILD Ref<Label> txtLevel;
    CHILD Ref<Label> txtJie;
    CHILDREN(6) RefList<Node> xxs = NewList();

    /// A relink replaces all heroes and empties the choice. Whom these slots still show is chosen again.
    static void ChooseAgain(RefList<ShengJiSelectHero> slots);

    /// None empties the slot.
    void Create(Ref<HeroVo> hero, bool showEft);
    void Show();
    /// For scripts: the hero was fed.
    void ShowEft();
    void BtnClick(Ref<Node> clicked);

    void OnStart() override;
};
