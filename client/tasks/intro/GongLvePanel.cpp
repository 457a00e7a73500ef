/*
 * Switches the guide's pages and keeps the choice to offer the guide in battle. The checkbox
 * passes its state to OfferInBattle, which is static and so works without an open panel.
 */
#include "client/tasks/intro/GongLvePanel.h"

#include "client/core/constants/GameEventTypeDefine.h"
#include "client/core/localStorage.h"
#include "client/model/DataPool.h"
#include "client/model/UIDataModel.h"
#include "client/prelude.h"
#include "client/ui/controls/SelectGroup.h"
#include "client/ui/controls/SelfCheckBox.h"
#include "engine/ui/ScrollView.h"

void GongLvePanel::OnStart() {
    // The box takes the stored choice before it has its callback, so opening the panel does not
    // store the choice again.
    checkBox->Selected(Data().uiData->showGongLveInBattle);
    checkBox->callback = Bind(this, &GongLvePanel::CheckChange);
    selectGroup->callBack = Bind(this, &GongLvePanel::ChangePage);
    selectGroup->SetIndex(0);
    ChangePage(0);
}

void GongLvePanel::ChangePage(int index) {
    for (int page = 0; page < objs->Count(); ++page) objs->At(page)->Active(page == index);
    scroller->ResetPosition();
}

void GongLvePanel::CheckChange(int) { OfferInBattle(checkBox->Selected()); }

void GongLvePanel::OfferInBattle(bool offered) {
    Data().uiData->showGongLveInBattle = offered;
    // The role's id leads the key, so roles on one device keep separate choices. The event comes
    // last, when the model already holds the new value.
    localStorage::setItem(std::to_string(Data().roleId) + "#showGongLveInBattle", offered ? "True" : "False");
    Events().CallEvent(GameEventTypeDefine::ShowGongLveBtn, offered);
}
