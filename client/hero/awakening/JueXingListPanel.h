/*
 * Declares a panel on top of HeroClassList that replaces the hero filling and adds a second list.
 */
#pragma once

#include "client/hero/widgets/HeroClassList.h"

/// All heroes who can awaken.
class PANEL(JueXingListPanel, "UI/JueXingPanel/JueXingListPanel") JueXingListPanel : public HeroClassList {
public:
    CHILD Ref<Sprite> bgSprite;

    void Show(Value message);
    void UpdateHero(Value message) override;

    void OnStart() override;
    void Remove() override;
};
