#pragma once

#include "client/core/ListeningComponent.h"
#include "engine/prelude.h"

class HeroVo;

/// A hero who can be chosen as material. A tap adds the hero to `UIDataModel::shengjiSelectHeros`, or drops it again.
class TEMPLATE("UI/HeroPanel/shengjiPanel/ShengJiPackageHero") ShengJiPackageHero : public ListeningComponent {
public:
    Ref<HeroVo> heroVo;
    CHILD Ref<Node> container;
    CHILD Ref<Node> bgSelect;
    CHILD Ref<Image> icon;
    CHILD Ref<Sprite> colorImage;
    CHILD_OR_NONE Ref<Sprite> colorBg;
    CHILD Ref<Label> txtLevel;
    CHILD Ref<Label> txtJie;
    CHILDREN(6) RefList<Node> xxs = NewList();

    void Create(Ref<HeroVo> hero);
    void Show();
    /// Marks the hero as chosen, or not.
    void SelectHero(Value changed);
    virtual void ClickBtn(Ref<Node> clicked);

    void OnStart() override;

private:
    /// The key of the text that says why the tap does not count; empty when it does.
    std::string Refusal();
};
