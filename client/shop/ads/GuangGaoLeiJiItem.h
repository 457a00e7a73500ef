#pragma once

#include "client/core/ListeningComponent.h"
#include "client/core/OpenRequest.h"
#include "engine/prelude.h"

class DropItem;

/// One of the seven rewards on the track of watched videos.
class GuangGaoLeiJiItem : public ListeningComponent {
public:
    CHILD Ref<Sprite> imgProgressBar;
    CHILD Ref<Label> LabelNeedTime;
    CHILD Ref<DropItem> item;
    CHILD Ref<Tween> lingQuTween;
    CHILD Ref<Node> btnLingQu;
    CHILD Ref<Node> objYiLingQu;
    int index = 0;  // from 1
    // Of the last one alone: it is a hero in the first round, and a box in later ones.
    RefList<DropItem> dropItems = NewList();
    CHILD_OR_NONE Ref<Node> groupLiHui;
    CHILD_OR_NONE Ref<Node> groupXueJing;
    CHILD_OR_NONE Ref<Node> btnLiHui;
    CHILD_OR_NONE Ref<Node> btnXiangQing;
    CHILD_OR_NONE Ref<Node> btnLiHui2;
    CHILD_OR_NONE Ref<Node> btnXueJing2;
    CHILD_OR_NONE Ref<Node> liHui2EftTrs;
    CHILD_OR_NONE Ref<Node> xueJing2EftTrs;
    float oldProgsPos_x = 0;  // the bar's fill when the player last looked

    void ShowView();
    void BtnClick(Ref<Node> clicked);
    /// The track moves on when the reward's popup is closed.
    void OnPanelClosed(Value panel);
    void ShowSparkle(Value);

    void OnStart() override;

private:
    void ShowGrandPrize();
    void Claim();

    OpenRequest claiming;
};
