/*
 * Draws a plate in white when open, else darkened with grey text and a fainter icon.
 */
#include "client/mainhub/MainBtnState.h"

void MainBtnState::SetStateOpen(bool bl) {
    Color tint = bl ? Color::White() : Color::Black();
    imgDi->Tint(tint);
    imgIcon->Tint(tint.WithAlpha(bl ? 1 : 0.55f));
    text->TextColor(bl ? Color::White() : Color::Bytes(152, 152, 152));
    text->Gradient(bl);
}
