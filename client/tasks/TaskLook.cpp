/*
 * Fills the labels, bars, pictures and bonus slots that the calling screen passes in, and keeps no
 * state of its own.
 */
#include "client/tasks/TaskLook.h"

#include "client/collection/TuJianGuanCell.h"
#include "client/config/StaticTitlePool.h"
#include "client/core/forms/OutOf.h"
#include "client/core/resources/ResourceManager.h"
#include "client/model/AttributeVo.h"
#include "client/prelude.h"

void TaskLook::ShowProgress(Ref<Label> label, Ref<Sprite> bar, int reached, int target) {
    label->SetText(OutOf(reached, target));
    // Without the casts the integer division would give 0 for 3 of 5 instead of 0.6.
    bar->FillAmount(target > 0 ? static_cast<float>(reached) / static_cast<float>(target) : 0);
}

void TaskLook::ShowTitle(Ref<Image> image, std::string picture) {
    image->SetPicture(ResourceManager::instance->GetChengJiu(picture));
    // Comes after the picture is set, as the size is taken from it.
    image->MakePixelPerfect();
}

void TaskLook::ShowBonuses(Ref<StaticTitleVo> title, RefList<Sprite> icons, RefList<Label> values) {
    for (int i = 0; i < icons->Count(); ++i) {
        Ref<AttributeVo> bonus = title && i < title->att->Count() ? title->att->At(i) : nullptr;
        const bool shown = bonus && bonus->attLogic != 0;  // the table writes "no bonus" as kind 0
        // Set on each call, so slots hidden for one title come back for the next.
        icons->At(i)->GetNode()->Active(shown);
        values->At(i)->GetNode()->Active(shown);
        if (!shown) continue;
        icons->At(i)->SpriteName(TuJianGuanCell::GetAttribute(bonus, "shuxing_lan_"));
        icons->At(i)->MakePixelPerfect();
        values->At(i)->SetText("+" + Number::ToText(bonus->attValue));
    }
}
