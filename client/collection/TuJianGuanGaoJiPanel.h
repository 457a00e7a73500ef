#pragma once

#include "client/ui/BasePanel.h"

class StaticHeroTuJianVo;
class TuJianGuanCell;

/// An advanced hall: six figures, and what two, four and six of them add to each other.
class PANEL(TuJianGuanGaoJiPanel, "UI/HeroTuJianPanel/TuJianGuanGaoJiPanel") TuJianGuanGaoJiPanel : public BasePanel {
public:
    CHILD Ref<TuJianGuanCell> cell1;
    CHILD Ref<TuJianGuanCell> cell2;
    CHILD Ref<TuJianGuanCell> cell3;
    CHILD Ref<TuJianGuanCell> cell4;
    CHILD Ref<TuJianGuanCell> cell5;
    CHILD Ref<TuJianGuanCell> cell6;
    CHILD Ref<Label> txtGuanName;
    CHILD Ref<Label> txtFangDa2;
    CHILD Ref<Label> txtFangDa4;
    CHILD Ref<Label> txtFangDa6;
    Color colorOpen;
    Color colorClose;
    Ref<StaticHeroTuJianVo> staticVo;

    void SuperAwake() override;
    void Create(Ref<StaticHeroTuJianVo> row);
    void ShowView(Value message);
};
