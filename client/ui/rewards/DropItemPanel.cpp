/*
 * Shows one reward and closes itself after it has faded. SuperAwake prepares the tween, Create
 * rewinds it, Show fills the icon and plays it, and its end destroys the panel.
 */
#include "client/ui/rewards/DropItemPanel.h"

#include "client/prelude.h"
#include "client/ui/rewards/DropItem.h"

void DropItemPanel::SuperAwake() {
    if (ta) return;
    ta = dropItem->GetNode()->GetOrAdd<TweenAlpha>();
    ta->from = 1;
    ta->to = 0;
    ta->delay = 1;
    // Stays off until Show plays it.
    ta->Enabled(false);
}

void DropItemPanel::Create(std::string param, int type) {
    Make("Effects/MeiRiRenWu/MeiRiRenWu", tsEft);
    this->param = param;
    this->type = type;
    ta->ResetToBeginning();
    Show({});
}

void DropItemPanel::Show(Value) {
    ta->SetOnFinished(Bind(this, &DropItemPanel::onComplete));
    dropItem->Create(param);
    dropItem->ShowAudio();
    ta->PlayForward();
}

void DropItemPanel::onComplete() { Panels().Destroy(intPanelId); }
