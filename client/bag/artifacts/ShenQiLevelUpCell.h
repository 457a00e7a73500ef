/*
 * Declares the cell that holds one slot's ids, the rows behind its labels and the lock on raising.
 */
#pragma once

#include "client/core/OpenRequest.h"
#include "engine/prelude.h"

class ShenQiVo;
class StaticShenQiLevelVo;
class StaticShenQiVo;

/// One attribute slot of an artifact: it is raised, or engraved anew.
class ShenQiLevelUpCell : public Component {
public:
    CHILD Ref<Sprite> imgIcon;
    CHILD Ref<Node> btnLevelUp;
    CHILD Ref<Node> btnLevelUpTen;
    CHILD Ref<Node> btnFlesh;
    CHILD Ref<Label> txtSuiPian;
    CHILD Ref<Label> txtJiBan;
    CHILD Ref<Label> txtNameLU;
    CHILD Ref<Label> txtAddLU;
    CHILD Ref<Label> txtLevel;
    int templateId = 0;  // of the hero
    int id = 0;          // of the artifact
    int pos = 0;
    // Null while the artifact is not owned; the buttons then do nothing.
    Ref<ShenQiVo> shenqiVo;
    Ref<StaticShenQiVo> staticShenQiVo;
    // The row for the slot's current level, read again by `Show`; it gives both the shown value
    // and the price of a raise.
    Ref<StaticShenQiLevelVo> staticShenQiLevelVo;

    void OnCreate() override;
    void Create(int artifactId, int slot);
    void Show();
    void BtnClick(Ref<Node> clicked);
    void ChangeImgIconBuyType(int kind);
    void OnFleshConfirm(Value data);

private:
    void Raise(int wanted);
    void AskToReroll();

    // Open from a sent raise until the next `Show`.
    OpenRequest raising;
};
