#pragma once

#include "client/core/OpenRequest.h"
#include "client/events/days/DayTask.h"
#include "client/hero/widgets/HeroLook.h"
#include "client/ui/rewards/DropItem.h"
#include "engine/prelude.h"

class BuyPanel;

/// A chest on the points bar of a day-task event.
class DayTaskBox : public Component {
public:
    CHILD Ref<Node> kelingqu;
    CHILD_OR_NONE Ref<Node> yilingqu;
    CHILD_OR_NONE Ref<DropItem> dropItem;
    CHILD_OR_NONE Ref<Label> txtTarget;
    Ref<DayTask> task;

    void OnStart() override;
    /// Claims the chest when it is due, else shows what it holds.
    void ClickBtn(Ref<Node> clicked);

protected:
    /// The marks and the threshold.
    void ShowState(Ref<DayTask> chest);
    /// The same with the reward in `dropItem`.
    void ShowChest(Ref<DayTask> chest);
    virtual void Preview();
    /// Takes from an item's popup what only makes sense for an item of the bag.
    virtual void TrimItemPopup(Ref<BuyPanel> popup);

private:
    OpenRequest claiming;
};

/// Hands the chest rows to their widgets and fills the points bar. Gives the last chest, whose progress is the player's
/// points; none without chests.
template <class Box, class Row>
Ref<DayTask> ShowChests(const RefList<Box>& boxes, const RefList<Row>& rows, Ref<DayTask> (*taskOf)(Ref<Row>),
                        const Ref<Sprite>& bar, const Ref<Label>& points) {
    for (int i = 0; i < boxes->Count(); ++i) {
        boxes->At(i)->GetNode()->Active(i < rows->Count());
        if (i < rows->Count()) boxes->At(i)->Create(rows->At(i));
    }
    if (rows->IsEmpty()) return nullptr;
    Ref<DayTask> last = taskOf(rows->Last());
    bar->FillAmount(HeroLook::Share(last->num, last->target));
    points->SetText(Number::ToText(last->num));
    return last;
}
