/*
 * Builds a carousel with one page and one dot for each pack that can still be bought. Create names
 * the pack to open on, and ShowView rebuilds pages and dots and moves to it. Dots and arrows both
 * start a spring movement of the scroll view; when it ends, SpringOnFinished works out the page
 * from the positions and updates dots and arrows to match. The static paying flag is shared with
 * the page bars.
 */
#include "client/shop/giftpack/XianShiLiBaoPanel.h"

#include "client/config/StaticChuFaLiBaoPool.h"
#include "client/config/StaticDataPool.h"
#include "client/core/constants/GameEventTypeDefine.h"
#include "client/model/ChuFaLiBaoModel.h"
#include "client/model/DataPool.h"
#include "client/model/PayModel.h"
#include "client/prelude.h"
#include "client/shop/giftpack/GiftPackPanel.h"
#include "client/ui/UITool.h"
#include "client/ui/WidgetTool.h"
#include "client/ui/controls/SelectBtn.h"
#include "client/ui/controls/SelectGroup.h"
#include "client/ui/lists/EndlessScrollView.h"
#include "client/ui/lists/EndlessScrollerBar.h"
#include "engine/ui/TouchArea.h"

bool XianShiLiBaoPanel::paying = false;

namespace {
constexpr float PageWidth = 720, TurnSeconds = 0.2f;

// Goes through the started packs in the model's order and keeps those that have a table entry,
// aren't bought and whose window ends later than the server's present time. A pack that ends
// exactly now is left out.
RefList<StaticChuFaLiBaoVo> PacksOnOffer() {
    const ChuFaLiBaoModel& model = *Data().chuFaLiBaoModel;
    RefList<StaticChuFaLiBaoVo> packs = NewList();
    for (int id : *model.progressingIDs) {
        Ref<StaticChuFaLiBaoVo> pack = Tables().staticChuFaLiBaoPool->GetStaticDataVo(id);
        const int64_t end = GiftPackPanel::WindowEnd(pack, model.progressingIDs, model.startTimes, 0);
        if (pack && !Data().payModel->IsBought(pack->chongzhiId) && Data().GetServerTime() < end) packs->Add(pack);
    }
    return packs;
}
}

void XianShiLiBaoPanel::OnCreate() {
    BasePanel::OnCreate();
    // The flag is static and outlives a panel, so one left over from an earlier panel would block
    // buying in this one.
    paying = false;
}

void XianShiLiBaoPanel::OnStart() {
    selectGroup->callBack = Bind(this, &XianShiLiBaoPanel::OnSelect);
    OnClick(Bind(this, &XianShiLiBaoPanel::BtnClick), btnLeft, btnRight);
}

// Doesn't take the panel down itself: it raises PnClose with the panel as argument and leaves the
// rest to the listeners.
void XianShiLiBaoPanel::Remove() { Events().CallEvent(GameEventTypeDefine::PnClose, this); }

void XianShiLiBaoPanel::Create(Ref<StaticChuFaLiBaoVo> staticChuFaLiBaoVo) {
    nowVo = staticChuFaLiBaoVo;
    ShowView();
}

void XianShiLiBaoPanel::ShowView() {
    RefList<StaticChuFaLiBaoVo> packs = PacksOnOffer();
    totalBarNum = packs->Count();
    // The old pages go first, otherwise a second ShowView would append to them.
    scrollView->Remove();
    for (const Ref<StaticChuFaLiBaoVo>& pack : *packs)
        scrollView->AddChild("UI/ChongZhiPanel/LiBaoPanel/XianShiLiBaoBar", pack);
    MakeDots();
    // IndexOf is negative when nowVo is no longer on offer, for example once it has been bought;
    // the first page is shown then.
    scrollView->MoveToIndex(std::max(0, packs->IndexOf(nowVo)));
    scrollView->SetSpringOnFinished(Bind(this, &XianShiLiBaoPanel::SpringOnFinished));
    // Called by hand as well, so that the dots and arrows are right before the player has turned a
    // page.
    SpringOnFinished({});
}

// Needs totalBarNum to be up to date. Each dot carries its page number as index, which is what the
// select group passes on to OnSelect as the page to turn to.
void XianShiLiBaoPanel::MakeDots() {
    Tools::ClearTransFormChild(pointContainer->GetNode());
    RefList<SelectBtn> dots = NewList();
    RefList<Widget> widgets = NewList();
    for (int page = 0; page < totalBarNum; ++page) {
        dots->Add(Make<SelectBtn>("UI/ChongZhiPanel/LiBaoPanel/XianShiLiBaoPoint", pointContainer->GetNode()));
        dots->Last()->index = page;
        widgets->Add(dots->Last()->GetNode()->Get<Widget>());
    }
    selectGroup->ExitStart(dots);
    UITool::SetWidgetCenter(pointContainer, widgets, true, 0);
}

// Picks the bar whose middle is horizontally closest to the dots' container. With bars at
// distances 720, 0 and 720 it is the second one. The page is read from the bar's own index, not
// from its place in the list; without bars the result is 0.
int XianShiLiBaoPanel::CurrentPage() {
    int page = 0;
    float nearest = 999999;
    for (const Ref<EndlessScrollerBar>& bar : *scrollView->bars) {
        const Vector3 middle = bar->GetNode()->WorldPosition();
        const float distance = std::abs(middle.x - pointContainer->GetNode()->WorldPosition().x);
        if (distance >= nearest) continue;
        nearest = distance;
        page = bar->index;
    }
    return page;
}

void XianShiLiBaoPanel::SpringOnFinished(Value) {
    const int page = CurrentPage();
    selectGroup->SetIndex(page);
    WidgetTool::SetUsable(btnLeft, page > 0);
    // With three pages the right arrow works on pages 0 and 1. With no pages or just one, both
    // arrows are unusable.
    WidgetTool::SetUsable(btnRight, page + 1 < totalBarNum);
}

void XianShiLiBaoPanel::OnSelect(int index) { scrollView->SpringToIndex(index, TurnSeconds); }

void XianShiLiBaoPanel::BtnClick(Ref<Node> clicked) {
    const bool back = clicked == btnLeft->GetNode();
    if (!back && clicked != btnRight->GetNode()) return;
    // Both arrows stay off while the page turns, since a second tap would add another offset in
    // mid-movement. SpringOnFinished sets them again for the page that was reached.
    btnLeft->Enabled(false);
    btnRight->Enabled(false);
    scrollView->SpringOffset({back ? -PageWidth : PageWidth, 0}, TurnSeconds);
}
