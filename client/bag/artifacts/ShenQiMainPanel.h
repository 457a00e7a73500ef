#pragma once

#include "client/bag/artifacts/ArtifactSheet.h"

/// The three artifacts of the main character, of which one is in use.
class PANEL(ShenQiMainPanel, "UI/ShenQiPanel/ShenQiMainPanel") ShenQiMainPanel : public ArtifactSheet {
public:
    CHILD Ref<Sprite> btnShenQi0;
    CHILD Ref<Sprite> btnShenQi1;
    CHILD Ref<Sprite> btnShenQi2;
    CHILD Ref<Node> btnUse;
    CHILD Ref<Node> btnUsing;
    int nowSelect = 0;  // the one shown
    int nowChoose = 0;  // the one that `btnUse` takes up

    void SuperAwake() override;
    void Create(int id);
    void Show(Value data);
    void BtnClick(Ref<Node> clicked);
    void OnChangeConfirm(Value data);

private:
    /// None for what is no main artifact.
    Ref<Node> ButtonOf(int id);
};
