/*
 * Fills the panel when it starts: the row template is loaded once, and each entry of the static
 * language table gets its own row in the scroller.
 */
#include "client/login/LanguageMenuPanel.h"

#include "client/config/StaticDataPool.h"
#include "client/config/StaticLanguagePool.h"
#include "client/core/resources/ResourceManager.h"
#include "client/prelude.h"
#include "client/ui/lists/SelfScrollView.h"
#include "engine/assets/Template.h"

void LanguageMenuPanel::OnStart() {
    Ref<Template> row = Cast<Template>(ResourceManager::instance->StartLoadResource("UI/SetPanel/LanguageMenuBar"));
    for (const Ref<StaticLanguageVo>& language : *Tables().staticLanguagePool->datapool)
        myScroller->AddChild(row, language, {0, 0, -1});
}
