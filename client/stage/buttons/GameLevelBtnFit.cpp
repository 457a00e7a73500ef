/*
 * Slides a row of buttons between a folded and an unfolded place, both worked out by Fit from the
 * number of active buttons.
 */
#include "client/stage/buttons/GameLevelBtnFit.h"

#include "client/prelude.h"

void GameLevelBtnFit::OnCreate() {
    startPos = {tp->from.x, GetNode()->Position().y, GetNode()->Position().z};
    ShowToggle(false);
}

void GameLevelBtnFit::OnStart() { OnClick(Bind(this, &GameLevelBtnFit::BtnClick), btnOpen, btnClose); }

void GameLevelBtnFit::BtnClick(Ref<Node> clicked) {
    tp->Play(clicked == btnOpen);
    ShowToggle(clicked == btnOpen);
}

void GameLevelBtnFit::ShowToggle(bool open) {
    btnOpen->Active(!open);
    btnClose->Active(open);
}

void GameLevelBtnFit::SetStartY(float y) {
    Vector3 place = GetNode()->Position();
    // Fit copies startPos into the tween, so moving the node alone would bring the old height
    // back.
    place.y = startPos.y = tp->from.y = tp->to.y = y;
    GetNode()->Position(place);
}

void GameLevelBtnFit::Fit() {
    constexpr float Pitch = 90;
    int shown = 0;
    for (const Ref<Node>& button : *btns)
        if (button->Active()) button->Position({Pitch * static_cast<float>(shown++), 0, 0});
    tp->from = startPos;
    // Four active buttons unfold to 270 left of startPos; a single one needs no move, and its
    // toggles are hidden.
    tp->to = {startPos.x - Pitch * static_cast<float>(shown - 1), startPos.y, 0};
    groupBtns->Active(shown != 1);
    if (std::exchange(lastJ, shown) == shown) return;
    tp->ResetToBeginning();
    ShowToggle(false);
}
