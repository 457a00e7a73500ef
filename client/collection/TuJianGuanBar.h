/*
 * Declares a list row that binds six seat cells and a name label and keeps the hall's static row,
 * from which Show redraws them after Create or a message.
 */
#pragma once

#include "client/ui/lists/EndlessScrollerBar.h"

class StaticHeroTuJianVo;
class TuJianGuanCell;

/// A normal hall with its six seats.
class TEMPLATE("UI/HeroTuJianPanel/TuJianGuanBar") TuJianGuanBar : public EndlessScrollerBar {
public:
    CHILD Ref<TuJianGuanCell> cell1;
    CHILD Ref<TuJianGuanCell> cell2;
    CHILD Ref<TuJianGuanCell> cell3;
    CHILD Ref<TuJianGuanCell> cell4;
    CHILD Ref<TuJianGuanCell> cell5;
    CHILD Ref<TuJianGuanCell> cell6;
    CHILD Ref<Label> txtGuanName;
    Ref<StaticHeroTuJianVo> staticVo;

    void Create(Value row) override;
    void Show(Value message);
    void OnStart() override;
};
