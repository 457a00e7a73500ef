#pragma once

#include "client/core/OpenRequest.h"
#include "engine/prelude.h"

/// One kind of the figure dungeon. Its second template is unfolded and offers the levels.
class TEMPLATE("UI/LaXiangGuanPanel/LaXiangFuBenBar")
    TEMPLATE("UI/LaXiangGuanPanel/LaXiangFuBenDifficultBar") LaXiangFuBenBar : public Component {
public:
    int fubenType = 0;
    int nowNanDu = 1;      // the level that was challenged last
    bool clicked = false;  // a challenge is out
    Ref<Widget> widget;
    CHILD Ref<Sprite> imgBg;
    CHILD Ref<Label> txtName;
    CHILD Ref<Label> txtReward;
    CHILD Ref<Label> txtNanDu;
    CHILD Ref<Node> btnTiaoZhan;
    CHILD Ref<Node> groupAtk;
    // By level, side by side. A button's name is its level.
    RefList<Node> NanDuObjs = NewList();
    RefList<Node> btnAtkObjs = NewList();
    RefList<Node> btnEftAtkObjs = NewList();

    void Create(Value kind);
    void Show();
    /// Unfolds this kind, or folds it again.
    void BtnChangeWid(Ref<Node>);
    void BtnNanDu(Ref<Node> button);
    // Empty for an unknown kind.
    static std::string GetDesc(int kind);
    static std::string GetReward(int kind);
    static std::string GetSpriteName(int kind);

    void OnCreate() override;
    void OnStart() override;

private:
    bool IsLocked();
    void ShowLevels();
    void AllowChallenge(Value);

    OpenRequest challenging;
};
