/*
 * Pops a line up in a bubble and hides it; Hide rewinds the tween for the next Say.
 */
#include "client/bag/assists/SpeechBubble.h"

#include "client/prelude.h"

void SpeechBubble::Say(Ref<Tween> bubble, Ref<Label> label, std::string line) {
    label->SetText(line);
    bubble->GetNode()->Active(true);
    bubble->PlayForward();
}

void SpeechBubble::Hide(Ref<Tween> bubble) {
    bubble->ResetToBeginning();
    bubble->GetNode()->Active(false);
}
