#include "client/ui/rewards/DropItemPanel.h"

#include "client/core/Tools.h"
#include "client/ui/rewards/DropItem.h"
#include "client/ui/UIManager.h"

void DropItemPanel::SuperAwake() {
    if (ta) return;
    ta = dropItem->GetNode()->GetOrAdd<TweenAlpha>();
    ta->from = 1;
    ta->to = 0;
    ta->delay = 1;
    ta->Enabled(false);
}

void DropItemPanel::Create(std::string param, int type) {
    Tools::CreateGameObject("Effects/MeiRiRenWu/MeiRiRenWu", tsEft, {}, {1, 1, 1});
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

void DropItemPanel::onComplete() { UIManager::instance->Destroy(intPanelId); }
