#pragma once

#include "client/core/ListeningComponent.h"
#include "engine/reflect/State.h"

class EndlessScrollView;
class EquipVo;
class SelfCheckBox;

/// Smelting at the forge: the player selects pieces of the bag by quality or one by one, and gets essence for them. The
/// selection is `UIDataModel::rongLianSelectEquips`.
class TEMPLATE("UI/EquipPanel/RongLianEquip") RongLianEquip : public ListeningComponent {
public:
    /// Off while the results of a hundredfold appraisal are shown: the list then stays as it is.
    LIVES_WITH(Scene) static inline bool ShowEquip = true;

    // By quality.
    CHILD Ref<SelfCheckBox> box1;
    CHILD Ref<SelfCheckBox> box2;
    CHILD Ref<SelfCheckBox> box3;
    CHILD Ref<SelfCheckBox> box4;
    CHILD Ref<SelfCheckBox> box5;
    CHILD Ref<SelfCheckBox> box6;
    CHILD Ref<SelfCheckBox> box7;
    RefList<SelfCheckBox> boxes = NewList();
    CHILD Ref<Label> txtRongLian;
    CHILD Ref<EndlessScrollView> myscroller;
    CHILD Ref<Node> btnRongLian;
    CHILD Ref<Node> btnSort;
    CHILD Ref<Node> btnOpen;
    CHILD Ref<Node> btnClose;
    // Forward they lift the list's sheet and make it taller.
    Ref<TweenPosition> tp;
    Ref<TweenHeight> th;
    Ref<Node> above;  // what the resting sheet reaches up to; on a screen of usual length it has this node's place

    RefList<EquipVo> allEquips = NewList();  // in the order shown
    bool click = false;                      // what was chosen burns and is not sent yet
    bool ifUp = false;                       // the next drawing starts at the top

    /// Takes in the payload of `EquipPackageUpdate`; without one it only draws.
    void ShowView(Value update);
    void OnSelect(int);
    void UpdateInfo(Value message);
    void ClickBtn(Ref<Node> clicked);
    void ConfirmOk(Value);
    void SendPkt(Value chosen);
    /// What is most readily smelted comes first.
    int SortEquipDesc(Ref<EquipVo> a, Ref<EquipVo> b);

    void OnCreate() override;
    void OnStart() override;
    void OnLateFrame() override;

private:
    void RestoreBoxes();
    void StoreBoxes();
    void FollowBag();
    void ShowRows(Vector2 place);
    void Expand(bool expanded);
    void FillScreen();
    /// Gives the list's window the height of the sheet at rest.
    void FitList();
    void AskToSmelt();

    int added = 0;       // to the sheet's height at rest
    int listMargin = 0;  // how much taller the sheet is than the list
};
