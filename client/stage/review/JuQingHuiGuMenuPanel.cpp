/*
 * Fills the menu with one entry for each chapter up to the highest allowed, and gives every entry
 * the same callback.
 */
#include "client/stage/review/JuQingHuiGuMenuPanel.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticMiaoShuPool.h"
#include "client/prelude.h"
#include "client/ui/lists/EndlessScrollView.h"

void JuQingHuiGuMenuPanel::Create(Callback<void(Value)> cb, int maxCharpter) {
    this->cb = cb;
    this->maxCharpter = maxCharpter;
    ShowMenu();
}

void JuQingHuiGuMenuPanel::ShowMenu() {
    scroller->Remove();
    int last = 0;
    for (const Ref<StaticMiaoShuVo>& section : *Tables().staticMiaoShuPool->datapool) {
        // A chapter has one row per section, and only its first makes an entry. This needs rows in
        // rising order of chapters: 1, 1, 2, 3 with a maximum of 2 gives 1 and 2.
        if (section->charpterId <= last || section->charpterId > maxCharpter) continue;
        last = section->charpterId;
        scroller->AddChild("UI/JuQingPanel/JuQingHuiGuPanel/JuQingHuiGuMenuBar",
                           New<List<Value>>(std::initializer_list<Value>{last, cb}));
    }
    scroller->Init();
}
