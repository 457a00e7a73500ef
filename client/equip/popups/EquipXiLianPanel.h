#pragma once

#include "client/ui/BasePanel.h"

class EquipVo;
class HeroVo;
class StaticEquipVo;
class StaticStrengPriceVo;

/// Reforging. The player chooses one secondary line of a piece and has it rolled anew, as often as the day allows;
/// choosing another line takes a paid reset.
class PANEL(EquipXiLianPanel, "UI/HeroPanel/Equip/EquipXiLianPanel") EquipXiLianPanel : public BasePanel {
public:
    static constexpr int ResetPrice = 1000;

    CHILD Ref<Label> txtLevel;
    CHILD Ref<Label> txtStrengLevel;
    CHILD Ref<Label> txtName;
    CHILD Ref<Sprite> iconBg;
    CHILD Ref<Image> skillIcon;
    CHILD Ref<Label> txtTodayTime;     // of all pieces; the price follows it
    CHILD Ref<Label> txtTodayOneTime;  // of this piece
    CHILD Ref<Label> txtPriceXiLian;
    CHILD Ref<Label> txtPriceReset;
    CHILD Ref<Node> btnChoose0;
    CHILD Ref<Node> btnChoose1;
    CHILD Ref<Node> btnChoose2;
    CHILD Ref<Node> btnChoose3;
    // The caption of a line that can be chosen.
    CHILD Ref<Node> imgXiLianWenZi0;
    CHILD Ref<Node> imgXiLianWenZi1;
    CHILD Ref<Node> imgXiLianWenZi2;
    CHILD Ref<Node> imgXiLianWenZi3;
    // The mark of the chosen line.
    CHILD Ref<Node> imgXiLianZhongWenZi0;
    CHILD Ref<Node> imgXiLianZhongWenZi1;
    CHILD Ref<Node> imgXiLianZhongWenZi2;
    CHILD Ref<Node> imgXiLianZhongWenZi3;
    CHILD Ref<Sprite> btnXiLian;
    CHILD Ref<Sprite> btnReset;
    CHILDREN(4) RefList<Label> citiao = NewList();
    CHILDREN(4) RefList<Label> citiaoValue = NewList();
    CHILDREN(4) RefList<Sprite> citiaoIcon = NewList();

    Ref<Node> tsEft;  // the line that was last reforged
    Ref<EquipVo> equipVo;
    Ref<HeroVo> nowHero;
    int heroIndex = 0;                             // of the wearer, or 0
    Ref<StaticStrengPriceVo> staticStrengPriceVo;  // of the next reforge; none beyond the table

    void Create(Ref<EquipVo> equip, int heroIndex);
    void Show(Value message);
    void BtnClick(Ref<Node> clicked);
    void OnChoose(Value line);
    void OnReset(Value);
    void OnBtnEnable(Value);

    void SuperAwake() override;

private:
    RefList<Node> ChooseButtons();
    bool HasChosenLine();
    int DailyLimit();
    void ShowHead(Ref<StaticEquipVo> row);
    void ShowChoice();
    void ShowLines();
    void Reforge();
    void AskToReset();
    void SendOperation(int operation, int line);
};
