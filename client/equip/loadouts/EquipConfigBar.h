#pragma once

#include "client/ui/lists/EndlessScrollerBar.h"

class EquipConfigBodyCell;
class EquipNameEditPanel;
class EquipSaveVo;
class HeroVo;

/// One loadout in the list. Its data: the page, and the hero whom the list is about.
class TEMPLATE("UI/HeroPanel/EquipConfig/EquipConfigBar") EquipConfigBar : public EndlessScrollerBar {
public:
    CHILD Ref<Node> btnEquip;
    CHILD Ref<Node> btnUp;
    CHILD Ref<Node> btnDown;
    CHILD Ref<Node> btnConfig;
    CHILD Ref<Node> btnDelete;
    CHILD Ref<Label> txtName;
    CHILD Ref<Label> txtNowWare;
    CHILD Ref<Node> groupName;
    CHILD Ref<Node> imgChuanDaiZhong;  // the list's hero wears this page

    Ref<EquipNameEditPanel> editPanel;
    Ref<EquipSaveVo> saveVo;
    Ref<HeroVo> nowHero;
    RefList<EquipConfigBodyCell> equips = NewList();

    void Create(Value row) override;
    void Show();
    void BtnClick(Ref<Node> clicked) override;
    void OnDelete(Value page);
    void OnEditCall(Value);
    void ChangeName(Value);
    /// A wearer was chosen for the page.
    void CloseList(int heroIndex);

    void OnStart() override;

private:
    void PutOn(int heroIndex, std::string tip);
    void Move(bool up);
    void OpenEditor();

    Ref<EquipSaveVo> renamed;  // the row may show another page by the time the name is typed
};
